import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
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
} from '../resultList/resultSections';
import { SearchNoResultView } from '../resultList/SearchMessageView';
import { SearchResultList, type ViewabilityHandler } from '../resultList/SearchResultList';
import { StateResults } from './StateResults';

interface AllTabResultProps {
  algoliaClient: SearchClient;
  query: string;
  tagFilters: string;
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
  const [hasNoResult, setHasNoResult] = useState(false);

  const handleResult = useCallback(
    (tabIdsWithHits: string[]) => {
      if (tabIdsWithHits.length === 0) {
        trackEmptyResultEvent();
        setHasNoResult(true);
        dispatch(CommonListActions.clearList(RECOMMENDED_LIST));
        dispatchGetItemsAction(dispatch, ListType.RECOMMEND, RECOMMENDED_LIST, null, null);
      }
      onResult(tabIdsWithHits);
    },
    [dispatch, onResult, trackEmptyResultEvent],
  );

  if (tabConfigs.length === 0) return null;
  if (hasNoResult) return <RecommendedArticles {...props} />;
  return (
    <StateResults
      client={algoliaClient}
      query={props.query}
      tagFilters={props.tagFilters}
      tabConfigs={tabConfigs}
      onFooterPress={props.goToTabBySection}
      onItemPress={props.onItemPress}
      onResult={handleResult}
      onViewableItemsChanged={props.onViewableItemsChanged}
    />
  );
}

function RecommendedArticles({ onItemPress, onViewableItemsChanged, trackLoadMoreEvent }: AllTabResultProps) {
  const dispatch = useAppDispatch();
  const section = useAppSelector(recommendListDataSelector);
  const { nextOffset, error, fetching, isEndOfList } = useAppSelector(recommendListSelector);

  const isFocused = useIsFocused();
  const askAgain = useEffectEvent(() => {
    if (section.data.length > 0 || fetching || isEndOfList) return;
    dispatchGetItemsAction(dispatch, ListType.RECOMMEND, RECOMMENDED_LIST, null, null);
  });
  // Another list that the reader went to may have called the request off.
  useEffect(() => {
    if (isFocused) askAgain();
  }, [isFocused]);

  const loadMore = () => {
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
