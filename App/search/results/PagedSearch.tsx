import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import type { SearchClient, SearchRequest } from '../../../platform/searchClient';
import type { SearchHit } from '../resultList/resultSections';
import { runSearch, type SearchProgress } from './searchRun';

interface PagedResults {
  status: SearchProgress['status'];
  /** Of all pages so far. */
  hits: SearchHit[];
  /** How many there are on all pages. */
  count: number;
  pagesLoaded: number;
  isLastPage: boolean;
}

const NOTHING_YET: PagedResults = {
  status: 'loading',
  hits: [],
  count: 0,
  pagesLoaded: 0,
  isLastPage: false,
};

interface PagedSearchState extends PagedResults {
  /** Nothing is searched before it is set. */
  query?: string;
  setQuery: (query: string) => void;
  /** Loads the next page, or the one that failed once more. */
  loadPage: () => void;
}

const PagedSearchContext = createContext<PagedSearchState>({
  ...NOTHING_YET,
  setQuery: () => {},
  loadPage: () => {},
});
export const usePagedSearch = () => useContext(PagedSearchContext);

interface PagedSearchProps extends Omit<SearchRequest, 'query' | 'page'> {
  client: SearchClient;
  /** A search for the same words at another time is a new one. */
  searchTimeStamp: number;
  children: ReactNode;
}

/** A search of one index, page by page, for what is drawn inside. */
export function PagedSearch(props: PagedSearchProps) {
  const { client, indexName, filters, hitsPerPage, searchTimeStamp, children } = props;
  const [query, setQuery] = useState<string>();
  const [results, setResults] = useState(NOTHING_YET);
  const stopSearch = useRef<() => void>(undefined);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the time alone makes it another search
  const loadPageAt = useCallback(
    (page: number) => {
      if (query === undefined) return;
      stopSearch.current?.();
      const request = { indexName, query, filters, hitsPerPage, page };
      stopSearch.current = runSearch(client, [request], (progress) =>
        setResults((previous) => {
          if (progress.status !== 'idle') return { ...previous, status: progress.status };
          const [{ hits, nbHits, nbPages }] = progress.replies;
          return {
            status: 'idle',
            hits: page === 0 ? hits : [...previous.hits, ...hits],
            count: nbHits,
            pagesLoaded: page + 1,
            isLastPage: page + 1 >= nbPages,
          };
        }),
      );
    },
    [client, indexName, query, filters, hitsPerPage, searchTimeStamp],
  );

  useEffect(() => {
    setResults(NOTHING_YET);
    loadPageAt(0);
    return () => stopSearch.current?.();
  }, [loadPageAt]);

  const state = useMemo(
    () => ({ ...results, query, setQuery, loadPage: () => loadPageAt(results.pagesLoaded) }),
    [results, query, loadPageAt],
  );
  return <PagedSearchContext value={state}>{children}</PagedSearchContext>;
}
