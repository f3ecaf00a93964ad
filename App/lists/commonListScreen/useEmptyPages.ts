import { useEffect, useRef } from 'react';
import type { ListOffset } from '../commonListState';
import type { ListHost } from './listHost';
import { getListItemsFromApi } from './listRequests';
import type { ShownList } from './shownList';

/** A page may hold nothing that the app can show: the next ones are asked for until there is a row. */
export function useEmptyPages(host: ListHost, { listItems, fetching, error, nextOffset }: ShownList) {
  const askedOffset = useRef<ListOffset>(null);
  const hasRows = listItems.length > 0;
  useEffect(() => {
    if (hasRows) askedOffset.current = null;
    if (hasRows || fetching || error || nextOffset === null || nextOffset === undefined) return;
    // A feed that gives the same offset again leads nowhere.
    if (nextOffset === askedOffset.current) return;
    askedOffset.current = nextOffset;
    getListItemsFromApi(host, 1, nextOffset);
  }, [host, hasRows, fetching, error, nextOffset]);
}
