/*
 * Draws the country code and the national number as two text fields on one underlined row. The
 * values belong to the parent: each edit is handed up through a callback and comes back as a prop.
 * The one state kept here is which field has the focus, and it sets the colour and thickness of
 * the shared line.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { TextInput, View } from 'react-native';
import { focusField } from '../../../platform/focusField';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { ClearButton } from '../../design/widgets/FieldButton';
import { t } from '../../localisation/i18n';

export interface PhoneNumberInputHandle {
  focusPhoneNumber: () => void;
}

interface PhoneNumberInputProps {
  ref?: Ref<PhoneNumberInputHandle>;
  code: string;
  number: string;
  isPending: boolean;
  isPhoneError: boolean;
  /**
   * Gets the field's whole text with the leading plus sign, so for code 852 with a 1 typed after
   * it the text is "+8521". The parent has to strip it.
   */
  handleCountryCodeInputChange: (text: string) => void;
  handleNationalNumberChange: (text: string) => void;
  handleClearPhoneNumberPress: () => void;
}

export function PhoneNumberInput({ ref, ...props }: PhoneNumberInputProps) {
  const { code, isPending, isPhoneError, number } = props;
  const { style, theme } = useAppDesign(createStyle);
  const { button, typographyAndIcon } = theme.colors;
  const numberField = useRef<TextInput>(null);
  const [focused, setFocused] = useState<'code' | 'number'>();
  // Lets the parent focus the number without handing it the TextInput itself. The empty dependency
  // list is fine because the ref object stays the same.
  useImperativeHandle(ref, () => ({ focusPhoneNumber: () => focusField(numberField) }), []);

  // An error outranks the focus, so the line keeps its error colour while the number is being
  // corrected.
  const lineColor = () => {
    if (isPhoneError) return button.D1;
    return focused ? button.P1 : typographyAndIcon.P2;
  };
  const fieldProps = (name: 'code' | 'number') => ({
    allowFontScaling: false,
    editable: !isPending,
    keyboardType: 'phone-pad' as const,
    underlineColorAndroid: 'transparent',
    onFocus: () => setFocused(name),
    // Clears the focus only if it is still this field's. When the other field's focus event
    // arrives first, a late blur must not wipe it out.
    onBlur: () => setFocused((current) => (current === name ? undefined : current)),
  });

  return (
    <View
      style={[
        style.row,
        { borderBottomColor: lineColor(), borderBottomWidth: focused && !isPhoneError ? 2 : 1 },
      ]}
    >
      <TextInput
        {...fieldProps('code')}
        accessibilityLabel={t('countryCode')}
        style={[style.field, style.code]}
        value={`+${code}`}
        onChangeText={props.handleCountryCodeInputChange}
      />
      <View style={style.separator} />
      <TextInput
        {...fieldProps('number')}
        ref={numberField}
        accessibilityLabel={t('phoneNumber')}
        placeholder={t('newLogin.phonePlaceholder')}
        placeholderTextColor={typographyAndIcon.S2}
        style={[style.field, style.number]}
        value={number}
        onChangeText={props.handleNationalNumberChange}
      />
      {number !== '' && !isPending && <ClearButton onPress={props.handleClearPhoneNumberPress} />}
    </View>
  );
}

/**
 * The row is 33 high and its line at most 2, which leaves the 31 that the fields take, so the
 * thicker line on focus does not move the text.
 */
const createStyle = ({ spacing, theme: { colorScheme, colors }, typography }: AppDesign) =>
  ({
    row: { flexDirection: 'row', alignItems: 'center', height: 33 },
    field: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      height: 31,
      padding: 0,
      color: colors.typographyAndIcon.P1,
    },
    code: {
      width: 52,
      color: colorScheme === 'dark' ? colors.static.white : colors.typographyAndIcon.P2,
    },
    separator: { width: 1, height: 16, marginRight: spacing.s, backgroundColor: colors.stroke.S1 },
    number: { flex: 1 },
  }) as const;
