/*
 * Builds the list that stands in place of results before a search. getLandingRows merges the
 * fetched hot news, the stored tags and the earlier search terms into one flat list of rows, and
 * renderRow picks the view by each row's kind. Presses go to the handlers from the props or, for
 * clearing history, to the store. Rows that come into view pass through one reporter that lasts as
 * long as the screen.
 */
import { useEffect, useState } from 'react';
import { FlatList, Keyboard, type ViewToken } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TRACKING_LIST_CONFIG } from '../../analytics/events';
import { getItemId } from '../../analytics/payloads/listItemPayloads';
import { hotSearchKeywordCountSelector } from '../../Config/configSelectors';
import { accessibilityLabels } from '../../design/accessibility/testProps';
import { spacing } from '../../design/kit';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import { getHotTagsSelector } from '../hotTagsState';
import { useGetHotNewsListQuery } from '../searchApi';
import { getPreviousSearchTermsSelector, searchHistoryClear } from '../searchHistoryState';
import { BuCardView } from './BuCardView';
import { HotNewsView } from './HotNewsView';
import { LabelList } from './LabelList';
import { ListHeader } from './ListHeader';
import { getLandingRows, type LandingRow } from './landingRows';
import { SearchHistory } from './SearchHistory';
import type { LandingHandlers } from './useLandingHandlers';

interface InitialScreenProps extends LandingHandlers {
  /**
   * Gets tapped tags and earlier search terms alike.
   */
  onPressLabel: (term: string) => void;
}

/**
 * Kept outside the component so that each render passes the same object, as FlatList does not
 * support changing it on the fly.
 */
const VIEWABILITY = {
  itemVisiblePercentThreshold: TRACKING_LIST_CONFIG.ITEM_VISIBLE_PERCENT_THRESHOLD,
  minimumViewTime: TRACKING_LIST_CONFIG.MINIMUM_VIEW_TIME,
};

/** Reports each item and section once, however often it comes into view. */
function createReachReporter({ onReachHotItem, onReachSectionHeader }: LandingHandlers) {
  // Ids, row keys and section titles share this set. It lasts as long as the reporter, so a newly
  // mounted screen reports everything again.
  const reached = new Set<unknown>();
  // add returns the set itself, which is truthy, so the first call with a mark records it and
  // gives true, and later calls give false.
  const isNew = (mark: unknown) => !reached.has(mark) && Boolean(reached.add(mark));

  return ({ changed }: { changed: ViewToken<LandingRow>[] }) => {
    for (const { index, isViewable, item: row } of changed) {
      // The changed rows include those that have just left the view.
      if (!isViewable) continue;
      if (row.kind === 'header') {
        if (isNew(row.data)) onReachSectionHeader(row.data);
      } else if (row.kind === 'hotItems' || row.kind === 'hotBuCards') {
        const item = row.kind === 'hotItems' ? row.data.hotItem : row.data.hotBuCard;
        // With -1 as the mark, all items without an id would count as one and only the first would
        // be reported, so the row's key takes its place.
        const id = getItemId(item);
        // Cards of business units have no id among their data.
        if (isNew(id === -1 ? row.key : id)) onReachHotItem(index ?? 0, item, row.data.tab);
      }
    }
  };
}

/** What there is to look at before a search. */
export function InitialScreen(props: InitialScreenProps) {
  const { onPressBuCards, onPressHotItems, onPressLabel } = props;
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  // Undefined until the query has an answer. Spreading undefined into the rows' input adds
  // nothing, so tags and earlier terms can show before the news arrives.
  const { data: prediction } = useGetHotNewsListQuery();
  const hotTags = useAppSelector(getHotTagsSelector);
  const hotTagLimit = useAppSelector(hotSearchKeywordCountSelector);
  const previousSearchTerms = useAppSelector(getPreviousSearchTermsSelector);
  // Created once, because a new reporter would forget what it has reported and FlatList does not
  // accept a changed onViewableItemsChanged. It therefore goes on calling the handlers of the
  // first render.
  const [reportReached] = useState(() => createReachReporter(props));

  // The effect does nothing but return its cleanup, which closes the keyboard when the screen goes
  // away.
  useEffect(() => () => Keyboard.dismiss(), []);

  // The index is the row's place in the whole list, while row.data.index is the item's place in
  // its own block.
  const renderRow = ({ item: row, index }: { item: LandingRow; index: number }) => {
    switch (row.kind) {
      case 'header':
        return <ListHeader title={row.data} />;
      case 'hotItems':
        return (
          <HotNewsView
            item={row.data.hotItem}
            itemCount={row.data.length}
            itemIndex={row.data.index}
            listIndex={index}
            tab={row.data.tab}
            onPressItem={onPressHotItems}
          />
        );
      case 'hotBuCards':
        return (
          <BuCardView
            item={row.data.hotBuCard}
            listIndex={index}
            tab={row.data.tab}
            onPressItem={onPressBuCards}
          />
        );
      case 'limitedHotTags':
        return <LabelList items={row.data} onItemTapped={onPressLabel} />;
      case 'previousSearchTerms':
        return (
          <SearchHistory
            previousSearchTerms={row.data}
            submitSearchRequest={onPressLabel}
            clearSearchHistory={(term) => dispatch(searchHistoryClear(term))}
          />
        );
    }
  };

  // With taps set to handled, a label reacts to the first tap while the keyboard is open, instead
  // of that tap only closing the keyboard.
  return (
    <FlatList
      accessibilityLabel={accessibilityLabels.UNIVERSAL_SEARCH_INITIAL_SCREEN}
      contentContainerStyle={{ paddingBottom: spacing.l + bottom }}
      data={getLandingRows({ ...prediction, hotTags, hotTagLimit, previousSearchTerms })}
      initialNumToRender={8}
      keyboardShouldPersistTaps="handled"
      keyExtractor={({ key }) => key}
      onViewableItemsChanged={reportReached}
      renderItem={renderRow}
      viewabilityConfig={VIEWABILITY}
    />
  );
}
