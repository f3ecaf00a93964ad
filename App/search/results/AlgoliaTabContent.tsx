/*
 * Shows the hits of one index as a paged list. `VirtualSearchBox` puts the query part of the
 * keyword into the state that `PagedSearch` shares, and that starts the first page; the tag part
 * is merged with the tab's own filters. `LoadingStateResults` covers the time before the first
 * page and `InfiniteHits` the time after it, so at most one of the two draws something.
 */
import type { SearchClient } from '../../../platform/searchClient';
import type { ResultPressHandler } from '../resultList/resultSections';
import { DEFAULT_HITS_PER_PAGE } from '../searchConstants';
import { combineFilters } from '../searchQuery';
import { InfiniteHits } from './InfiniteHits';
import { LoadingStateResults } from './LoadingStateResults';
import { PagedSearch } from './PagedSearch';
import { useShownSearch } from './ShownSearch';
import { VirtualSearchBox } from './VirtualSearchBox';

interface AlgoliaTabContentProps {
  tabId: string;
  displayName?: string;
  index: string;
  filters?: string;
  /** As submitted; `query` and `tagFilters` are its parts. */
  keyword: string;
  query: string;
  tagFilters: string;
  searchClient: SearchClient;
  handleItemClicked: ResultPressHandler;
  /**
   * Gets the display name, or the tab id where that name is missing or empty.
   */
  onLoadMore: (tabName: string) => void;
  onResult: (isEmpty: boolean) => void;
}

/** All that one index has for the keyword. */
export function AlgoliaTabContent(props: AlgoliaTabContentProps) {
  const { tabId, displayName, index, filters, keyword, query, tagFilters, searchClient } = props;
  // Makes a repeat of the same keyword a new search, though `key` stays the same and nothing is
  // mounted anew.
  const { searchTimeStamp } = useShownSearch();
  return (
    <PagedSearch
      key={keyword}
      client={searchClient}
      indexName={index}
      filters={combineFilters(tagFilters, filters)}
      hitsPerPage={DEFAULT_HITS_PER_PAGE}
      searchTimeStamp={searchTimeStamp}
    >
      <VirtualSearchBox keyword={query} />
      <LoadingStateResults onResult={props.onResult} />
      <InfiniteHits
        tabLabel={displayName}
        onItemPress={props.handleItemClicked}
        onLoadMore={() => props.onLoadMore(displayName || tabId)}
      />
    </PagedSearch>
  );
}
