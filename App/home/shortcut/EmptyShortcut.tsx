/*
 * Draws one pressable row with a menu icon and a translated title, on the same tray style as the
 * bar with shortcuts. It keeps no state: a press goes straight to `onClick`, so the parent decides
 * what opens and what is tracked.
 */
import { Image, type StyleProp, StyleSheet, Text, TouchableOpacity, type ViewStyle } from 'react-native';
import { accessibilityLabels, spokenText, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { getTrayStyle } from './trayStyle';

interface EmptyShortcutProps {
  /**
   * Comes after the row's own style, so it wins where both set the same property.
   */
  customStyle?: StyleProp<ViewStyle>;
  onClick: () => void;
}

/** Stands in for a bar without shortcuts and leads to where they are chosen. */
export function EmptyShortcut({ customStyle, onClick }: EmptyShortcutProps) {
  const { style } = useAppDesign(createStyle);
  return (
    <TouchableOpacity
      {...testProps(accessibilityLabels.SHORTCUT.MENU_BUTTON)}
      {...spokenText(t('shortCut.title'))}
      accessibilityRole="button"
      activeOpacity={0.7}
      onPress={onClick}
      style={[style.row, customStyle]}
    >
      <Image source={Images.icoMenu} style={style.icon} />
      <Text maxFontSizeMultiplier={getMultiplier(style.text)} style={style.text}>
        {t('shortCut.title')}
      </Text>
    </TouchableOpacity>
  );
}

const createStyle = (design: AppDesign) => {
  // The tray style is spread first in `row`, so the height and layout after it override whatever
  // it sets under the same names. The row is 48 high, against 72 for the bar with shortcuts.
  const { sizing, spacing, theme, typography } = design;
  return StyleSheet.create({
    row: {
      ...getTrayStyle(design),
      height: 48,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
    },
    icon: {
      width: sizing.s,
      height: sizing.s,
      marginRight: spacing.xs,
      tintColor: theme.colors.typographyAndIcon.P2,
    },
    text: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      color: theme.colors.typographyAndIcon.P2,
    },
  });
};
