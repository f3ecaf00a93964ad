/*
 * Draws one row for each earlier search term, with two touch areas side by side: the wide one
 * searches for the term again, the narrow one asks for its removal. It keeps no state. Both
 * presses hand the plain term to the caller, and a row goes away only when the caller passes a
 * list without it.
 */
import { Image, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';

interface SearchHistoryProps {
  /**
   * The term itself is the React key of its row, so the terms must be distinct. An empty list
   * draws nothing.
   */
  previousSearchTerms: readonly string[];
  submitSearchRequest: (term: string) => void;
  /**
   * Gets the one term whose cross was pressed. That button shows only a picture, so its spoken
   * label joins the translated word with the term to tell the rows apart.
   */
  clearSearchHistory: (term: string) => void;
}

export function SearchHistory({
  previousSearchTerms,
  submitSearchRequest,
  clearSearchHistory,
}: SearchHistoryProps) {
  const { style } = useAppDesign(createStyle);
  return previousSearchTerms.map((term) => (
    <View key={term} style={style.row}>
      <TouchableOpacity
        accessibilityRole="button"
        onPress={() => submitSearchRequest(term)}
        style={style.search}
      >
        <Image source={Images.icoSearchHistory} style={style.icon} />
        <Text numberOfLines={1} maxFontSizeMultiplier={getMultiplier(style.term)} style={style.term}>
          {term}
        </Text>
      </TouchableOpacity>
      <TouchableOpacity
        accessibilityLabel={`${t('clear')} ${term}`}
        accessibilityRole="button"
        onPress={() => clearSearchHistory(term)}
        style={style.clear}
      >
        <Image source={Images.icoSearchHistoryCross} style={style.icon} />
      </TouchableOpacity>
    </View>
  ));
}

/**
 * The search area takes the width that the 44 wide clear area leaves, and its minimum height of 48
 * sets the height of both.
 */
const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      marginHorizontal: spacing.s,
      borderBottomWidth: 1,
      borderBottomColor: colors.stroke.S1,
    },
    search: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.xs, minHeight: 48 },
    term: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B2,
      flex: 1,
      color: colors.typographyAndIcon.P2,
    },
    icon: { width: 20, height: 20, resizeMode: 'contain', tintColor: colors.typographyAndIcon.S1 },
    clear: { width: 44, alignItems: 'flex-end', justifyContent: 'center' },
  });
