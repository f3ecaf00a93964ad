import { useEffect, useRef, useState } from 'react';
import type { ListType } from '../listTypes';
import type { ListErrorHandler } from './commonListScreenProps';
import type { ShownList } from './shownList';

/** Whether the host's own error screen takes the list's place: it decides whenever the error changes. */
export function useErrorScreen(
  errorHandler: ListErrorHandler | undefined,
  listType: ListType,
  { error, fetching }: ShownList,
): boolean {
  const [isShown, setIsShown] = useState(false);
  const previousError = useRef(error);
  useEffect(() => {
    if (error === previousError.current) return;
    previousError.current = error;
    if (!errorHandler) return;
    const fetchingFromErrorScreen = isShown && fetching;
    setIsShown(errorHandler.shouldShowErrorScreen({ error, listType, fetchingFromErrorScreen }));
  }, [error, errorHandler, fetching, isShown, listType]);
  return isShown;
}
