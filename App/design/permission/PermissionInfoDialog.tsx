/*
 * Draws the bottom sheet that explains a permission: an optional picture, a title, a description
 * and two buttons of equal width. It keeps no state and doesn't close itself; a press only calls
 * back, and the owner decides what follows. The styles are built from the current design, so they
 * follow the colour scheme and the window size.
 */
import { Image, type ImageSourcePropType, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '../../localisation/i18n';
import { type AppDesign, useAppDesign } from '../kit';

interface PermissionInfoDialogProps {
  title: string;
  description: string;
  imageSource?: ImageSourcePropType;
  confirmCaption?: string;
  dismissCaption?: string;
  onConfirm: () => void;
  onDismiss: () => void;
}

/**
 * The default captions are looked up on each render, not once at load. They apply only to
 * `undefined`, so the owner can pass on a caption that isn't set.
 */
export function PermissionInfoDialog({
  title,
  description,
  imageSource,
  confirmCaption = t('permission.prompt.confirm'),
  dismissCaption = t('permission.prompt.dismiss'),
  onConfirm,
  onDismiss,
}: PermissionInfoDialogProps) {
  const { spacing, style } = useAppDesign(createStyle);
  // The bottom inset is added to the padding and doesn't replace it: an inset of 34 gives 24 + 34
  // = 58, which keeps the buttons clear of the system's area.
  const { bottom } = useSafeAreaInsets();
  return (
    <View
      accessibilityLiveRegion="polite"
      accessibilityViewIsModal
      style={[style.sheet, { paddingBottom: spacing.l + bottom }]}
    >
      {imageSource && <Image source={imageSource} style={style.icon} />}
      <Text allowFontScaling={false} style={style.title}>
        {title}
      </Text>
      <Text allowFontScaling={false} style={style.description}>
        {description}
      </Text>
      <View style={style.buttons}>
        <TouchableOpacity accessibilityRole="button" style={style.button} onPress={onDismiss}>
          <Text allowFontScaling={false} style={[style.caption, style.dismissCaption]}>
            {dismissCaption}
          </Text>
        </TouchableOpacity>
        <TouchableOpacity
          accessibilityRole="button"
          style={[style.button, style.confirmButton]}
          onPress={onConfirm}
        >
          <Text allowFontScaling={false} style={[style.caption, style.confirmCaption]}>
            {confirmCaption}
          </Text>
        </TouchableOpacity>
      </View>
    </View>
  );
}

/**
 * Serves both as the gap in the button row and in the width calculation, which must agree.
 */
const BUTTON_GAP = 8;
const SIDE_MARGIN = 16;

/**
 * The button width shares out what the margins and the gap leave: in a window 390 wide, (390 - 2 *
 * 16 - 8) / 2 = 175, so two buttons and the gap fill the 358 between the margins. The confirm
 * caption takes the sheet's background colour, which makes it light on the light scheme's blue and
 * dark on the paler blue of the dark scheme.
 */
const createStyle = ({
  cornerRadius,
  screenSize,
  spacing,
  stroke,
  theme: { colors },
  typography,
}: AppDesign) =>
  StyleSheet.create({
    sheet: {
      alignItems: 'center',
      paddingTop: spacing.l,
      paddingHorizontal: SIDE_MARGIN,
      borderTopLeftRadius: cornerRadius.l,
      borderTopRightRadius: cornerRadius.l,
      backgroundColor: colors.background.L0,
    },
    icon: { width: 64, height: 64, marginBottom: spacing.m },
    title: {
      ...typography.font.heavy,
      ...typography.sizeAndSpacing.title.H2,
      textAlign: 'center',
      color: colors.typographyAndIcon.P2,
    },
    description: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B2,
      marginTop: spacing.xs,
      textAlign: 'center',
      color: colors.typographyAndIcon.P2,
    },
    buttons: { flexDirection: 'row', gap: BUTTON_GAP, marginTop: spacing.l },
    button: {
      width: (screenSize.width - 2 * SIDE_MARGIN - BUTTON_GAP) / 2,
      height: 40,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: cornerRadius.m,
      borderWidth: stroke.s,
      borderColor: colors.button.P1,
    },
    confirmButton: { backgroundColor: colors.button.P1 },
    caption: { ...typography.font.medium, ...typography.sizeAndSpacing.body.B2 },
    dismissCaption: { color: colors.button.P1 },
    confirmCaption: { color: colors.background.L0 },
  });
