/*
 * Draws one full-width row with an icon, a translated title and an arrow, and hands the whole item
 * back to the caller when pressed. The item carries keys, not finished values: the icon is looked
 * up in Images and the title in the text table during rendering.
 */
import { Image, type StyleProp, StyleSheet, Text, TouchableOpacity, type ViewStyle } from 'react-native';
import { accessibilityLabels, spokenText, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import type { GeneralItem } from './meItems';

interface MeGeneralItemProps {
  item: GeneralItem;
  onPressCallback: (item: GeneralItem) => void;
  /**
   * Comes after the row's own style, so its values win where both set the same property.
   */
  styles?: StyleProp<ViewStyle>;
}

export function MeGeneralItem({ item, onPressCallback, styles }: MeGeneralItemProps) {
  // The test label is built from the untranslated title key and so stays the same in every
  // language, while the spoken text is the translation.
  const { style } = useAppDesign(createStyle);
  return (
    <TouchableOpacity
      {...testProps(`${accessibilityLabels.ME_SCREEN.GENERAL_ITEM}-${item.title}`)}
      {...spokenText(t(item.title))}
      accessibilityRole="button"
      style={[style.row, styles]}
      onPress={() => onPressCallback(item)}
    >
      <Image source={Images[item.icon]} style={style.icon} />
      <Text maxFontSizeMultiplier={1.5} style={style.title}>
        {t(item.title)}
      </Text>
      <Image source={Images.icoGo_new} style={style.arrow} />
    </TouchableOpacity>
  );
}

/**
 * A minimum height, not a fixed one, lets the row grow when the system enlarges the title, up to
 * 1.5 times. The title's flex takes the free width and keeps the arrow at the right edge.
 */
const createStyle = ({ sizing, spacing, stroke, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    row: {
      minHeight: 56,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.s,
      paddingVertical: spacing.s,
      borderTopWidth: stroke.s,
      borderTopColor: colors.stroke.S1,
    },
    icon: { width: sizing.m, height: sizing.m, resizeMode: 'contain' },
    title: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B2,
      flex: 1,
      color: colors.typographyAndIcon.P1,
    },
    arrow: { width: sizing.xs, height: sizing.xs, resizeMode: 'contain' },
  });
