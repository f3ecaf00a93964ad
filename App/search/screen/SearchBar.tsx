/*
 * Lays out the top row of the search screen: the input, which takes the free width, and a cancel
 * button that goes back in the navigation. It holds no state of its own. The term and both
 * callbacks pass straight through to `SearchInput`, which does the cleaning and the clearing.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { accessibilityLabels, spokenText, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { t } from '../../localisation/i18n';
import { SearchInput } from './SearchInput';

interface SearchBarProps {
  /** Whether the keyboard opens with the screen. */
  autoFocus: boolean;
  /**
   * Handed in by the screen, whose own background changes between landing view and results, so
   * that the two stay alike.
   */
  backgroundColor: string;
  /**
   * The submitted term, not the text being typed, which `SearchInput` keeps to itself.
   */
  searchTerm: string;
  submitSearchRequest: (term: string) => void;
  onClearSearchTerm: () => void;
}

export function SearchBar({
  autoFocus,
  backgroundColor,
  searchTerm,
  submitSearchRequest,
  onClearSearchTerm,
}: SearchBarProps) {
  // `createStyle` is a constant declared further down. That works because it is read when the
  // component renders, after the module has run.
  const { style } = useAppDesign(createStyle);
  const navigation = useNavigation();
  return (
    <View style={[style.bar, { backgroundColor }]}>
      <SearchInput
        autoFocus={autoFocus}
        placeholder={t('searchPlaceholder')}
        searchTerm={searchTerm}
        testIdScreenName="searchResult"
        onSearch={submitSearchRequest}
        onClearSearchTerm={onClearSearchTerm}
      />
      <TouchableOpacity
        {...testProps(accessibilityLabels.SEARCH_BAR.CANCEL)}
        {...spokenText(t('cancel'))}
        accessibilityRole="button"
        onPress={navigation.goBack}
        style={style.cancel}
      >
        <Text maxFontSizeMultiplier={1.3} style={style.cancelText}>
          {t('cancel')}
        </Text>
      </TouchableOpacity>
    </View>
  );
}

const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    bar: { height: 64, flexDirection: 'row', alignItems: 'center', paddingHorizontal: spacing.s },
    cancel: { height: 48, justifyContent: 'center', marginLeft: 10 },
    cancelText: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      color: colors.button.P1,
    },
  });
