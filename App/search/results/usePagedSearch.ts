/*
 * Keeps the hits of a paged search in local state and lets at most one run of `runSearch` report
 * to it. A new `client` or `request` rebuilds `loadPage`, and the effect then clears the results
 * and asks for page 0. Later pages are appended through `loadMore`.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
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

/** Searches anew for each new `request` object and loads its pages one by one. */
export function usePagedSearch(client: SearchClient, request: SearchRequest) {
  const [results, setResults] = useState(NOTHING_YET);
  const stopSearch = useRef<() => void>(undefined);

  const loadPage = useCallback(
    (page: number) => {
      // Without this stop, a late reply to the former run could still be added to the list.
      stopSearch.current?.();
      stopSearch.current = runSearch(client, [{ ...request, page }], (progress) =>
        setResults((previous) => {
          // Hits gathered so far stay through loading and errors, so after a failed page
          // `loadMore` asks for the same page again.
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
    [client, request],
  );

  useEffect(() => {
    setResults(NOTHING_YET);
    loadPage(0);
    return () => stopSearch.current?.();
  }, [loadPage]);

  const isBusy = results.status === 'loading' || results.status === 'stalled';
  const canLoadMore = !isBusy && results.pagesLoaded > 0 && !results.isLastPage;
  // Pages count from 0: with pages 0 and 1 loaded, `pagesLoaded` is 2, which is also the next
  // page.
  return { ...results, canLoadMore, loadMore: () => loadPage(results.pagesLoaded) };
}
