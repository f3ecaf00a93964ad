/*
 * Searches the indexes of the given tabs together and shows the first hits of each, or a
 * recommended list when none has a hit. `ScopedSearch` runs the requests, and `StateResults` draws
 * the replies and hands the ids of the tabs with hits to `handleResult`. An empty array there
 * switches to `RecommendedArticles`, which reads its rows and paging state from the store.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import type { SearchClient } from '../../../platform/searchClient';
import type { SearchTabConfig } from '../../Config/defaultAppConfig';
import { CommonListActions } from '../../lists/commonListActions';
import { dispatchGetItemsAction } from '../../lists/listAddressing';
import { ListType } from '../../lists/listTypes';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import {
  RECOMMENDED_LIST,
  type ResultPressHandler,
  recommendListDataSelector,
  recommendListSelector,
  type SearchResultSection,
  type ViewabilityHandler,
} from '../resultList/resultSections';
import { SearchNoResultView } from '../resultList/SearchMessageView';
import { SearchResultList } from '../resultList/SearchResultList';
import { DEFAULT_HITS_PER_PAGE } from '../searchConstants';
import { combineFilters } from '../searchQuery';
import { ScopedSearch } from './ScopedSearch';
import { useShownSearch } from './ShownSearch';
import { StateResults } from './StateResults';

interface AllTabResultProps {
  algoliaClient?: SearchClient;
  tabConfigs: readonly SearchTabConfig[];
  goToTabBySection: (section: SearchResultSection) => void;
  onItemPress: ResultPressHandler;
  onResult: (tabIdsWithHits: string[]) => void;
  onViewableItemsChanged: ViewabilityHandler;
  trackEmptyResultEvent: () => void;
  trackLoadMoreEvent: (title: string) => void;
}

/** The best of all tabs or, where none has anything, what the reader may like instead. */
export function AllTabResult(props: AllTabResultProps) {
  const { algoliaClient, tabConfigs, onResult, trackEmptyResultEvent } = props;
  const dispatch = useAppDispatch();
  // Not set back while mounted. `ResultScreen` keys this component by keyword, so another keyword
  // starts with false.
  const [hasNoResult, setHasNoResult] = useState(false);

  const { query, tagFilters } = useShownSearch();

  // Memoised because `ScopedSearch` searches again for each new array; a fresh one in every render
  // would send the requests over and over. A `hitsPerPage` of 0 falls back to the default here,
  // just as a missing one does.
  const scopes = useMemo(
    () =>
      tabConfigs.map(({ tabId, index, filters, hitsPerPage }) => ({
        scopeId: tabId,
        indexName: index,
        query,
        filters: combineFilters(tagFilters, filters),
        hitsPerPage: hitsPerPage || DEFAULT_HITS_PER_PAGE,
      })),
    [tabConfigs, query, tagFilters],
  );

  const handleResult = (tabIdsWithHits: string[]) => {
    if (tabIdsWithHits.length === 0) {
      trackEmptyResultEvent();
      setHasNoResult(true);
      // Cleared before the first page is asked for, since the list lives in the store and may
      // still hold rows of an earlier search.
      dispatch(CommonListActions.clearList(RECOMMENDED_LIST));
      dispatchGetItemsAction(dispatch, ListType.RECOMMEND, RECOMMENDED_LIST, null, null);
    }
    // Told for an empty result too, so the parent forgets the rows reached before in either case.
    onResult(tabIdsWithHits);
  };

  // The early returns come after the hooks, whose order must be the same in every render.
  if (!algoliaClient || tabConfigs.length === 0) return null;
  if (hasNoResult) return <RecommendedArticles {...props} />;
  return (
    <ScopedSearch client={algoliaClient} scopes={scopes}>
      <StateResults
        query={query}
        tabConfigs={tabConfigs}
        onFooterPress={props.goToTabBySection}
        onItemPress={props.onItemPress}
        onResult={handleResult}
        onViewableItemsChanged={props.onViewableItemsChanged}
      />
    </ScopedSearch>
  );
}

function RecommendedArticles({ onItemPress, onViewableItemsChanged, trackLoadMoreEvent }: AllTabResultProps) {
  const dispatch = useAppDispatch();
  const section = useAppSelector(recommendListDataSelector);
  const { nextOffset, error, fetching, isEndOfList } = useAppSelector(recommendListSelector);

  const isFocused = useIsFocused();
  // An effect event, so that the effect runs on a change of focus alone and still reads the latest
  // rows and flags.
  const askAgain = useEffectEvent(() => {
    if (section.data.length > 0 || fetching || isEndOfList) return;
    dispatchGetItemsAction(dispatch, ListType.RECOMMEND, RECOMMENDED_LIST, null, null);
  });
  // Another list that the reader went to may have called the request off.
  useEffect(() => {
    if (isFocused) askAgain();
  }, [isFocused]);

  const loadMore = () => {
    // The end can be reached several times during one load; `fetching` keeps the same offset from
    // being asked for twice. After an error, scrolling doesn't ask again.
    if (!nextOffset || error || fetching || isEndOfList) return;
    trackLoadMoreEvent(section.header.text);
    dispatchGetItemsAction(dispatch, ListType.RECOMMEND, RECOMMENDED_LIST, null, nextOffset);
  };
  return (
    <SearchResultList
      listHeader={<SearchNoResultView />}
      sections={[section]}
      onEndReached={loadMore}
      onItemPress={onItemPress}
      onViewableItemsChanged={onViewableItemsChanged}
    />
  );
}
