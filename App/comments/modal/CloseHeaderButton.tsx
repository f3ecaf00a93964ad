/*
 * Draws a close icon as a pressable header button and hands each press to its parent's callback;
 * it closes nothing itself. The icon is only 24 wide, so a hit slop of 12 per side asks for a
 * touch area of 48.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';
import { accessibilityLabels, spokenText, testProps } from '../../design/accessibility/testProps';
import { ThemedImage, ThemeImages } from '../../design/kit';
import { t } from '../../localisation/i18n';

export function CloseHeaderButton({ onCloseButtonPress }: { onCloseButtonPress: () => void }) {
  return (
    <TouchableOpacity
      {...testProps(accessibilityLabels.HEADER.LEFT_BTN)}
      {...spokenText(t('close'))}
      accessibilityRole="button"
      hitSlop={12}
      style={style.button}
      onPress={onCloseButtonPress}
    >
      <ThemedImage source={ThemeImages.commentPopupClose} style={style.icon} />
    </TouchableOpacity>
  );
}

const style = StyleSheet.create({ button: { marginLeft: 12 }, icon: { width: 24, height: 24 } });
