/*
 * Sends the requests of several scopes in one `runSearch` call and shares the status and the
 * replies through a context. Replies are matched to scopes by position and then kept by scope id,
 * so the requests must stay in the order of `scopes`. Earlier results remain while a new search
 * loads or fails, until a complete set replaces them.
 */
import { createContext, type ReactNode, useCallback, useContext, useEffect, useRef, useState } from 'react';
import type { SearchClient, SearchReply, SearchRequest } from '../../../platform/searchClient';
import type { SearchHit } from '../resultList/resultSections';
import { runSearch, type SearchProgress } from './searchRun';

/** The reply of each scope by its id. */
export type ScopeResults = ReadonlyMap<string, SearchReply<SearchHit>>;

interface ScopedSearchState {
  status: SearchProgress['status'];
  results: ScopeResults;
}

const NOTHING_YET: ScopedSearchState = { status: 'loading', results: new Map() };

const ScopedSearchContext = createContext({ ...NOTHING_YET, retry: () => {} });
export const useScopedSearch = () => useContext(ScopedSearchContext);

interface ScopedSearchProps {
  client: SearchClient;
  /** Searched anew for each new list. */
  scopes: readonly (SearchRequest & { scopeId: string })[];
  children: ReactNode;
}

/** One search of several indexes at once, for what is drawn inside. */
export function ScopedSearch({ client, scopes, children }: ScopedSearchProps) {
  const [state, setState] = useState(NOTHING_YET);
  const stopSearch = useRef<() => void>(undefined);

  const search = useCallback(() => {
    // Stops the run before, so that a late answer for old scopes can't replace newer results.
    stopSearch.current?.();
    // The id is left out of the request; it serves just to file the reply.
    const requests = scopes.map(({ scopeId, ...request }) => request);
    stopSearch.current = runSearch(client, requests, (progress) =>
      setState(({ results }) => ({
        status: progress.status,
        results:
          progress.status === 'idle'
            ? new Map(scopes.map(({ scopeId }, index) => [scopeId, progress.replies[index]]))
            : results,
      })),
    );
  }, [client, scopes]);

  useEffect(() => {
    search();
    // Reads the ref at cleanup, so a run started by `retry` is stopped too.
    return () => stopSearch.current?.();
  }, [search]);

  return <ScopedSearchContext value={{ ...state, retry: search }}>{children}</ScopedSearchContext>;
}
