/*
 * Draws the search field and keeps the text being typed apart from the submitted term. Typing
 * changes just the local `text`. Submitting cleans it and hands it to `onSearch`, and a changed
 * `searchTerm` from the parent flows back over the draft.
 */
import { useEffect, useRef, useState } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, TextInput, View } from 'react-native';
import { focusField } from '../../../platform/focusField';
import { accessibilityLabels, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { ClearButton } from '../../design/widgets/FieldButton';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { cleanupQuery } from '../searchQuery';

interface SearchInputProps {
  /** Whether the keyboard opens with the screen. */
  autoFocus: boolean;
  placeholder?: string;
  searchIconImage?: ImageSourcePropType;
  searchTerm: string;
  /**
   * Gets a cleaned term that is never empty.
   */
  onSearch: (term: string) => void;
  /**
   * Also called when the cleared text was a draft that had never been submitted.
   */
  onClearSearchTerm: () => void;
  /**
   * Put before the test id of the field, so that fields on different screens can be told apart.
   */
  testIdScreenName: string;
}

export function SearchInput({
  autoFocus,
  placeholder = t('searchPlaceholder'),
  searchIconImage = Images.searchIcon.grey,
  searchTerm,
  onSearch,
  onClearSearchTerm,
  testIdScreenName,
}: SearchInputProps) {
  const { style, theme } = useAppDesign(createStyle);
  const input = useRef<TextInput>(null);
  const [text, setText] = useState(searchTerm);
  // Brings in a term that was set elsewhere, such as by a pressed label. It runs when `searchTerm`
  // changes and not when the same term is submitted again, so `submit` and `clear` set the text
  // themselves.
  useEffect(() => setText(searchTerm), [searchTerm]);

  const submit = () => {
    const term = cleanupQuery(text);
    // Blank text or mere punctuation such as "!!!" cleans to an empty string. The draft then stays
    // as typed and no search starts.
    if (!term) return;
    // Shows what is really searched for: "  typhoon " becomes "typhoon" in the field too.
    setText(term);
    onSearch(term);
  };
  const clear = () => {
    // A draft typed while `searchTerm` is already empty leaves that prop unchanged on clearing, so
    // the effect above wouldn't empty the field.
    setText('');
    focusField(input);
    onClearSearchTerm();
  };

  return (
    <View style={style.box}>
      <Image source={searchIconImage} style={style.icon} />
      <TextInput
        {...testProps(`${testIdScreenName}-${accessibilityLabels.SEARCH_BAR.INPUT}`)}
        ref={input}
        allowFontScaling={false}
        autoCorrect={false}
        autoFocus={autoFocus}
        onChangeText={setText}
        onSubmitEditing={submit}
        placeholder={placeholder}
        placeholderTextColor={theme.colors.typographyAndIcon.S2}
        returnKeyType="search"
        style={style.input}
        underlineColorAndroid="transparent"
        value={text}
      />
      {text !== '' && (
        <ClearButton onPress={clear}>
          <Image source={Images.clearGray} style={style.icon} />
        </ClearButton>
      )}
    </View>
  );
}

const createStyle = ({ sizing, spacing, theme: { colors, colorScheme }, typography }: AppDesign) =>
  StyleSheet.create({
    box: {
      flex: 1,
      height: sizing.l,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.xs,
      paddingHorizontal: spacing.s,
      borderRadius: 20,
      backgroundColor: colorScheme === 'dark' ? 'rgba(255,255,255,0.08)' : 'rgba(0,0,0,0.04)',
    },
    icon: { width: 16, height: 16, resizeMode: 'contain' },
    input: {
      ...typography.font.regular,
      fontSize: typography.sizeAndSpacing.body.B2.fontSize,
      flex: 1,
      minWidth: 0,
      height: '100%',
      padding: 0,
      color: colors.typographyAndIcon.P2,
    },
  });
