/*
 * Draws one row with two phone-pad fields, the country code and the national number, followed by a
 * button that clears. Both values belong to the parent; the row keeps only which field has the
 * focus and hands each edit up as raw text. That focus, with the pending and error flags, decides
 * the colour and thickness of the line beneath.
 */
import { useState } from 'react';
import { TextInput, View } from 'react-native';
import { type AppDesign, ThemedImage, ThemeImages, useAppDesign } from '../../design/kit';
import { ClearButton } from '../../design/widgets/FieldButton';
import { t } from '../../localisation/i18n';

interface PhoneNumberInputProps {
  /**
   * Comes without the plus sign, which is added for display. The handler gets the field's whole
   * text, usually with that plus in it, so it can't be taken as bare digits.
   */
  code: string;
  number: string;
  isPending: boolean;
  isPhoneError: boolean;
  handleCountryCodeInputChange: (text: string) => void;
  handleNationalNumberChange: (text: string) => void;
  handleClearPhoneNumberPress: () => void;
}

export function PhoneNumberInput(props: PhoneNumberInputProps) {
  const { code, isPending, isPhoneError, number } = props;
  const { style, theme } = useAppDesign(createStyle);
  const { button, typographyAndIcon } = theme.colors;
  const [focused, setFocused] = useState<'code' | 'number'>();

  // An error outranks the rest, so its colour stays even while the row is pending.
  const lineColor = () => {
    if (isPhoneError) return button.D1;
    return isPending || focused ? button.P1 : typographyAndIcon.S2;
  };
  // Here pending wins instead: with isPending and isPhoneError both true, the line has the error
  // colour but a width of 1.
  const isThick = !isPending && (isPhoneError || focused !== undefined);
  const fieldProps = (name: 'code' | 'number') => ({
    allowFontScaling: false,
    editable: !isPending,
    keyboardType: 'phone-pad' as const,
    placeholder: t('phoneNumber'),
    placeholderTextColor: typographyAndIcon.S2,
    underlineColorAndroid: 'transparent',
    onFocus: () => setFocused(name),
    // The blur of one field can come after the focus of the other. Only the field still recorded
    // may clear the value, so a late blur of 'code' leaves 'number' in place.
    onBlur: () => setFocused((current) => (current === name ? undefined : current)),
  });

  return (
    <View style={[style.row, { borderBottomColor: lineColor(), borderBottomWidth: isThick ? 2 : 1 }]}>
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
        accessibilityLabel={t('phoneNumber')}
        autoFocus
        style={[style.field, style.number]}
        value={number}
        onChangeText={props.handleNationalNumberChange}
      />
      <ClearButton disabled={isPending} style={style.clear} onPress={props.handleClearPhoneNumberPress}>
        {number !== '' && <ThemedImage source={ThemeImages.clear} style={style.clear} />}
      </ClearButton>
    </View>
  );
}

const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  ({
    row: { flexDirection: 'row', alignItems: 'center' },
    field: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B2,
      height: 48,
      padding: 0,
      color: colors.typographyAndIcon.P1,
    },
    code: { width: 60 },
    separator: { width: 1, height: 20, marginRight: spacing.s, backgroundColor: colors.stroke.S1 },
    number: { flex: 1 },
    clear: { width: 16, height: 16 },
  }) as const;
