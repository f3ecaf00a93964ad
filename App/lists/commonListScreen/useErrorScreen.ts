import { useEffect, useRef, useState } from 'react';
import type { ListType } from '../listTypes';
import type { ListErrorHandler } from './commonListScreenProps';
import type { ShownList } from './shownList';

/**
 * Whether the host's own error screen takes the list's place. The host decides when the error changes
 * and, while the screen shows, when a request from there begins or ends.
 */
export function useErrorScreen(
  errorHandler: ListErrorHandler | undefined,
  listType: ListType,
  { error, fetching }: ShownList,
): boolean {
  const [isShown, setIsShown] = useState(false);
  const previous = useRef({ error, fetching });
  useEffect(() => {
    const isNewError = error !== previous.current.error;
    const isRetryStep = isShown && fetching !== previous.current.fetching;
    previous.current = { error, fetching };
    if (!errorHandler || !(isNewError || isRetryStep)) return;
    const fetchingFromErrorScreen = isShown && fetching;
    setIsShown(errorHandler.shouldShowErrorScreen({ error, listType, fetchingFromErrorScreen }));
  }, [error, errorHandler, fetching, isShown, listType]);
  return isShown;
}
