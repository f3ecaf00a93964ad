/*
 * Draws a pill-shaped button with an icon and the translated word for sharing, and leaves the
 * sharing itself to the `onPress` of its owner. It keeps no state. The theme supplies the
 * background, while icon and text take one tint fixed at module level.
 */
import { Image, type StyleProp, StyleSheet, Text, TouchableOpacity, type ViewStyle } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { darkColor } from '../../design/kit/palette';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';

interface LCSShareButtonProps {
  onPress: () => void;
  /**
   * Laid over the button's own style, so a screen can replace the background or size, but not the
   * tint of icon and text.
   */
  shareButtonStyle?: StyleProp<ViewStyle>;
}

export function LCSShareButton({ onPress, shareButtonStyle }: LCSShareButtonProps) {
  const { style } = useAppDesign(createStyle);
  return (
    <TouchableOpacity
      accessibilityLabel={t('share')}
      accessibilityRole="button"
      hitSlop={HIT_SLOP}
      onPress={onPress}
      style={[style.button, shareButtonStyle]}
    >
      <Image source={Images.icoBtnSharefilled} style={style.icon} />
      <Text allowFontScaling={false} numberOfLines={1} style={style.text}>
        {t('share')}
      </Text>
    </TouchableOpacity>
  );
}

/**
 * Adds touch area above and below only: a height of 32 plus 8 and 8 gives 48 to press.
 */
const HIT_SLOP = { top: 8, bottom: 8 };
/** The button keeps its colour in both modes, and with it its text. */
const textColor = darkColor.typographyAndIcon.P2;

const createStyle = ({ sizing, spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    button: {
      width: 76,
      height: 32,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.xxs,
      borderRadius: 16,
      backgroundColor: colors.button.P1,
    },
    icon: { width: sizing.s, height: sizing.s, tintColor: textColor },
    text: { ...typography.font.medium, ...typography.sizeAndSpacing.body.B3, color: textColor },
  });
