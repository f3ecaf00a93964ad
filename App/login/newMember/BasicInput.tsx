import { type KeyboardTypeOptions, TextInput, TouchableOpacity, View } from 'react-native';
import { type AppDesign, ThemedImage, ThemeImages, useAppDesign } from '../../design/kit';
import { t } from '../../localisation/i18n';

interface BasicInputProps {
  hint?: string;
  input?: string;
  keyboardType?: KeyboardTypeOptions;
  maxLength?: number;
  handleTextChange: (text: string) => void;
  handleClearPress: () => void;
}

export function BasicInput(props: BasicInputProps) {
  const { hint = '', input = '', keyboardType = 'default', maxLength } = props;
  const { style, theme } = useAppDesign(createStyle);
  return (
    <View style={style.row}>
      <TextInput
        accessibilityLabel={hint}
        autoCorrect={false}
        keyboardType={keyboardType}
        maxLength={maxLength}
        placeholder={hint}
        placeholderTextColor={theme.colors.typographyAndIcon.S2}
        style={style.field}
        underlineColorAndroid="transparent"
        value={input}
        onChangeText={props.handleTextChange}
      />
      <TouchableOpacity
        accessibilityLabel={t('clear')}
        accessibilityRole="button"
        hitSlop={12}
        onPress={props.handleClearPress}
      >
        <ThemedImage source={ThemeImages.clear} style={style.clear} />
      </TouchableOpacity>
    </View>
  );
}

const createStyle = ({ theme: { colors }, typography }: AppDesign) => ({
  row: {
    flexDirection: 'row' as const,
    alignItems: 'center' as const,
    borderBottomWidth: 1,
    borderBottomColor: colors.button.P1,
  },
  field: {
    ...typography.font.regular,
    ...typography.sizeAndSpacing.body.B2,
    flex: 1,
    minHeight: 48,
    padding: 0,
    color: colors.typographyAndIcon.P1,
  },
  clear: { width: 16, height: 16 },
});
