/*
 * Draws the bar for editing a list, with a select-all box on the left and a delete button on the
 * right. It holds no selection: the owner tells it whether everything is selected and whether
 * deleting is possible, and receives both presses.
 */
import { Pressable, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { t } from '../../localisation/i18n';
import { accessibilityLabels, spokenText, testProps } from '../accessibility/testProps';
import { type AppDesign, darkColor, useAppDesign } from '../kit';
import { CheckBox } from './CheckBox';

/**
 * Exported so that a layout leaving room for the bar can use the same height as the bar itself.
 */
export const EDIT_MODE_FOOTER_HEIGHT = 56;

const { DELETE, SELECT_ALL } = accessibilityLabels.EDIT_MODE;

interface EditModeFooterProps {
  isSelectedAll?: boolean;
  /**
   * Given to the check box and to the area around it. The innermost one touched takes the press,
   * so a tap on the box calls this once and not twice.
   */
  onPressSelectAll: () => void;
  /** Nothing is selected that could be deleted. */
  disabled?: boolean;
  /**
   * Not called while disabled is set, as the button then ignores presses.
   */
  onPressDelete: () => void;
}

export function EditModeFooter({
  isSelectedAll,
  onPressSelectAll,
  disabled,
  onPressDelete,
}: EditModeFooterProps) {
  const { style } = useAppDesign(createStyle);
  return (
    <View style={style.bar}>
      <Pressable style={style.selectAll} onPress={onPressSelectAll}>
        <CheckBox checked={isSelectedAll} testPropsId={SELECT_ALL} onToggle={onPressSelectAll} />
        <Text style={style.selectAllText}>{t('selectAll')}</Text>
      </Pressable>
      <TouchableOpacity
        {...testProps(DELETE)}
        {...spokenText(t('delete'))}
        accessibilityRole="button"
        disabled={disabled}
        style={[style.delete, disabled && style.deleteDisabled]}
        onPress={onPressDelete}
      >
        <Text style={[style.deleteText, disabled && style.deleteTextDisabled]}>{t('delete')}</Text>
      </TouchableOpacity>
    </View>
  );
}

/**
 * The delete caption takes its colour from the dark palette in both schemes, because it stands on
 * the coloured button. Once disabled, the button has a theme background, and the caption changes
 * to the theme's colour with it.
 */
const createStyle = ({ spacing, theme: { colors, colorScheme }, typography }: AppDesign) => {
  // Spread first in both captions, so that their own paddings and colours win.
  const text = { ...typography.font.regular, ...typography.sizeAndSpacing.body.B2 };
  return StyleSheet.create({
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      height: EDIT_MODE_FOOTER_HEIGHT,
    },
    selectAll: { flexDirection: 'row', alignItems: 'center', marginLeft: spacing.m },
    selectAllText: {
      ...text,
      paddingLeft: spacing.xxs,
      color: colorScheme === 'dark' ? colors.typographyAndIcon.P2 : 'rgb(26,30,40)',
    },
    delete: { marginRight: spacing.m, borderRadius: 24, backgroundColor: colors.button.D1 },
    deleteDisabled: { backgroundColor: colors.background.L4 },
    deleteText: {
      ...text,
      paddingHorizontal: 20,
      paddingVertical: spacing.xxs,
      color: darkColor.typographyAndIcon.P2,
    },
    deleteTextDisabled: { color: colors.typographyAndIcon.P2 },
  });
};
