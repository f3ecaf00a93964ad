/*
 * Draws a text field with a clear button beside it. It keeps no text itself: the value comes in as
 * input and each change goes out through handleTextChange, so typing shows only if the parent
 * stores it.
 */
import { type KeyboardTypeOptions, TextInput, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { ClearButton } from '../../design/widgets/FieldButton';

interface BasicInputProps {
  /**
   * Serves as placeholder and as accessibility label, so the field keeps its name for a screen
   * reader once text hides the placeholder.
   */
  hint?: string;
  input?: string;
  keyboardType?: KeyboardTypeOptions;
  maxLength?: number;
  handleTextChange: (text: string) => void;
  /**
   * Only reports the press. The parent empties the text, as NewMember does with edit('').
   */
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
      <ClearButton onPress={props.handleClearPress} />
    </View>
  );
}

/**
 * The row draws the line below the field, which is why the input's own Android underline is
 * transparent.
 */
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
});
