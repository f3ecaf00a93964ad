import { TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { keepsFocus } from '../../../platform/keepsFocus';
import { t } from '../../localisation/i18n';
import { ThemedImage, ThemeImages } from '../kit';

/** A button of a text field, which keeps its focus and the keyboard. */
export function FieldButton(props: TouchableOpacityProps) {
  return <TouchableOpacity accessibilityRole="button" hitSlop={12} {...keepsFocus} {...props} />;
}

const CLEAR_SIZE = { width: 16, height: 16 };

/** Empties a text field; `children` take the place of its picture. */
export function ClearButton({
  children = <ThemedImage source={ThemeImages.clear} style={CLEAR_SIZE} />,
  ...props
}: TouchableOpacityProps) {
  return (
    <FieldButton accessibilityLabel={t('clear')} {...props}>
      {children}
    </FieldButton>
  );
}
