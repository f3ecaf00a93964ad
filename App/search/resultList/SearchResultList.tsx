/*
 * Draws search results as one vertical list of sections, each with a title, its rows and an
 * optional button below. A row is either a single item or a whole sideways list, told apart by its
 * type, and both kinds report presses and visibility through the same two handlers. When there are
 * no rows at all, the view for no results takes the place of the list.
 */
import type { ReactElement } from 'react';
import { Image, SectionList, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { Images } from '../../Images/images';
import { ListTypeOption } from '../searchConstants';
import { GridList } from './GridList';
import {
  keyExtractor,
  type ResultPressHandler,
  type SearchResultRow,
  type SearchResultSection,
  type ViewabilityHandler,
} from './resultSections';
import { SearchListItem } from './SearchListItem';
import { SearchNoResultView } from './SearchMessageView';

interface SearchResultListProps {
  /**
   * A section without rows still shows its header and footer as long as another section has rows.
   */
  sections: readonly SearchResultSection[];
  listHeader?: ReactElement;
  listFooter?: ReactElement;
  /**
   * Called when less than six visible lengths remain below, so for a list 800 high within 4800 of
   * the end. Short results can therefore trigger it right after the first render.
   */
  onEndReached?: () => void;
  /**
   * Gets the whole section, so the caller can read its tabId.
   */
  onFooterPress?: (section: SearchResultSection) => void;
  /**
   * The position counts within the section for a single item, and within the sideways list for an
   * item of a grid.
   */
  onItemPress: ResultPressHandler;
  /** Must stay the same function. */
  onViewableItemsChanged?: ViewabilityHandler;
}

/** In visible lengths from the end of the list. */
const LOAD_MORE_DISTANCE = 6;

export function SearchResultList(props: SearchResultListProps) {
  // The visibility handler goes to this list and to every nested grid. It therefore gets reports
  // of both kinds: from here a grid counts as one row of type 'list', from the grid itself come
  // the single items.
  const { sections, onFooterPress, onItemPress, onViewableItemsChanged } = props;
  const { style } = useAppDesign(createStyle);
  const { bottom } = useSafeAreaInsets();
  // This is also true for an empty array of sections, so the code below can rely on at least one.
  // The header and footer elements of the list are not shown in this case either. The hooks stand
  // above because they must run on every render.
  if (sections.every(({ data }) => data.length === 0)) return <SearchNoResultView />;

  // Sections are compared with this by the identity of their header object, not by its text, to
  // leave out the divider after the last one. Each section therefore needs a header object of its
  // own.
  const lastHeader = sections[sections.length - 1].header;
  // Separators are left out only when showSeparator is exactly false; a section that doesn't set
  // it gets them. Row keys include the position, and nested lists have a prefix that sets them
  // apart from items.
  return (
    <SectionList<SearchResultRow, SearchResultSection>
      contentContainerStyle={[style.content, { paddingBottom: bottom }]}
      initialNumToRender={6}
      ItemSeparatorComponent={({ section }: { section: SearchResultSection }) =>
        section.showSeparator === false ? null : <View style={style.separator} />
      }
      keyboardShouldPersistTaps="handled"
      keyExtractor={(row, position) =>
        row.type === 'list' ? `nested-list-${row.key}-${position}` : keyExtractor(row, position)
      }
      ListFooterComponent={props.listFooter}
      ListHeaderComponent={props.listHeader}
      onEndReached={props.onEndReached}
      onEndReachedThreshold={LOAD_MORE_DISTANCE}
      onViewableItemsChanged={onViewableItemsChanged}
      renderItem={({ item: row, index }) =>
        row.type === 'list' ? (
          <GridList
            data={row.data}
            onItemPressHandler={onItemPress}
            onViewableItemsChanged={onViewableItemsChanged}
          />
        ) : (
          <SearchListItem
            item={row}
            index={index}
            type={ListTypeOption.VERTICAL}
            onItemPressHandler={onItemPress}
          />
        )
      }
      renderSectionHeader={({ section: { header } }) => (
        <View style={style.header}>
          <Text
            accessibilityRole="header"
            maxFontSizeMultiplier={getMultiplier(style.title)}
            style={style.title}
          >
            {header.text}
            {header.supplementaryText && (
              <Text style={style.count}>
                {'  '}
                {header.supplementaryText}
              </Text>
            )}
          </Text>
        </View>
      )}
      renderSectionFooter={({ section }) => (
        <>
          {section.footer && (
            <TouchableOpacity
              accessibilityRole="button"
              onPress={() => onFooterPress?.(section)}
              style={style.more}
            >
              <Text maxFontSizeMultiplier={getMultiplier(style.moreText, 4)} style={style.moreText}>
                {section.footer.text}
              </Text>
              <Image source={Images.icoArrowRight} style={style.moreIcon} />
            </TouchableOpacity>
          )}
          {section.header !== lastHeader && <View style={style.divider} />}
        </>
      )}
      sections={sections}
      stickySectionHeadersEnabled={false}
    />
  );
}

/**
 * flexGrow lets the content fill the height of the list when there are only a few rows. The bottom
 * inset is added where the style is used, since it comes from the safe area and not from the
 * design.
 */
const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    content: { flexGrow: 1 },
    header: { paddingHorizontal: spacing.s, paddingTop: spacing.m, paddingBottom: spacing.xxs },
    title: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.title.H4,
      color: colors.typographyAndIcon.P1,
    },
    count: {
      ...typography.font.regular,
      fontSize: typography.sizeAndSpacing.body.B4.fontSize,
      color: colors.typographyAndIcon.S1,
    },
    separator: { height: 1, marginHorizontal: spacing.s, backgroundColor: colors.stroke.S1 },
    more: {
      minHeight: 40,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.xxs,
      marginVertical: spacing.s,
      marginHorizontal: spacing.s,
      borderRadius: 20,
      backgroundColor: colors.button.S1,
    },
    moreText: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      color: colors.typographyAndIcon.P2,
    },
    moreIcon: { width: 16, height: 16, resizeMode: 'contain', tintColor: colors.typographyAndIcon.P2 },
    divider: { height: spacing.xs, backgroundColor: colors.background.L0 },
  });
