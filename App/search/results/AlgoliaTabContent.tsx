import { useEffect, useMemo } from 'react';
import type { SearchClient } from '../../../platform/searchClient';
import { ArticleListSkeleton } from '../../design/skeletons';
import { getListSection, type ResultPressHandler } from '../resultList/resultSections';
import { SearchErrorView } from '../resultList/SearchMessageView';
import { SearchResultList } from '../resultList/SearchResultList';
import { DEFAULT_HITS_PER_PAGE, ListTypeOption } from '../searchConstants';
import { combineFilters } from '../searchQuery';
import { usePagedSearch } from './usePagedSearch';

interface AlgoliaTabContentProps {
  tabId: string;
  displayName?: string;
  index: string;
  filters: string;
  query: string;
  tagFilters: string;
  /** A search for the same words at another time is a new one. */
  searchTimeStamp: number;
  searchClient: SearchClient;
  handleItemClicked: ResultPressHandler;
  onLoadMore: (tabName: string) => void;
  onResult: (isEmpty: boolean) => void;
}

/** All that one index has for the keyword, page by page. */
export function AlgoliaTabContent(props: AlgoliaTabContentProps) {
  const { tabId, displayName, index, filters, query, tagFilters, searchTimeStamp, searchClient } = props;
  const { handleItemClicked, onLoadMore, onResult } = props;

  // biome-ignore lint/correctness/useExhaustiveDependencies: the time alone makes it another search
  const request = useMemo(
    () => ({
      indexName: index,
      query,
      filters: combineFilters(tagFilters, filters),
      hitsPerPage: DEFAULT_HITS_PER_PAGE,
    }),
    [index, query, tagFilters, filters, searchTimeStamp],
  );
  const { status, hits, count, pagesLoaded, canLoadMore, loadMore } = usePagedSearch(searchClient, request);

  useEffect(() => {
    if (pagesLoaded > 0) onResult(count <= 0);
  }, [pagesLoaded, count, onResult]);

  const sections = useMemo(
    () => [getListSection(displayName ?? '', hits, count, ListTypeOption.VERTICAL)],
    [displayName, hits, count],
  );

  if (pagesLoaded === 0) {
    if (status === 'error') return <SearchErrorView />;
    return status === 'stalled' ? <ArticleListSkeleton itemNumber={10} /> : null;
  }
  return (
    <SearchResultList
      sections={sections}
      onItemPress={handleItemClicked}
      onEndReached={() => {
        if (!canLoadMore) return;
        loadMore();
        onLoadMore(displayName || tabId);
      }}
      // The end is reported once: after a page that failed, the next touch asks for it again.
      onTouchStart={status === 'error' ? loadMore : undefined}
    />
  );
}
