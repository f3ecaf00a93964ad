import { useCallback, useEffect, useRef } from 'react';
import type { ListHost } from './listHost';
import { requestNextPage } from './listRequests';
import type { ShownList, ShownRow } from './shownList';

/**
 * Gives what asks for the next page. The request of another list may end that one, and the list view tells
 * only once that its end is near: the list asks again as soon as it is in view.
 */
export function useNextPage(
  host: ListHost,
  { error, fetching, listItems }: ShownList,
  isCurrentScreen: boolean,
) {
  const rowsBefore = useRef<readonly ShownRow[]>(undefined);
  const askForNextPage = useCallback(() => {
    rowsBefore.current = host.now().list.listItems;
    requestNextPage(host);
  }, [host]);
  useEffect(() => {
    const isStillMissing = !fetching && !error && rowsBefore.current === listItems;
    if (isCurrentScreen && isStillMissing) askForNextPage();
  }, [askForNextPage, error, fetching, isCurrentScreen, listItems]);
  return askForNextPage;
}
