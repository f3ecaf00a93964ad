import { useMemo, useState } from 'react';
import { isLoggedInSelector } from '../../session/sessionSelectors';
import { useAppSelector } from '../../shell/store/hooks';
import type { ListItem } from '../listTypes';
import { createCardActions } from './cardActions';
import type { ListHost } from './listHost';

const NO_ROWS: readonly ListItem[] = [];

/** What readers do with single cards, and what of it the screen remembers. */
export function useCardState(host: ListHost) {
  const [reactingRefId, setReactingRefId] = useState<string | null>(null);
  const [notInterestedList, setNotInterestedList] = useState(NO_ROWS);

  // Whoever has logged out is asked to log in again by any press that concerns reactions, closing them too.
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  if (reactingRefId !== null && !isLoggedIn) setReactingRefId(null);

  const routines = useMemo(
    () => ({
      forgetNotInterested: () => setNotInterestedList(NO_ROWS),
      cardViewCallBacks: createCardActions(host, {
        toggleReacting: (refId) => setReactingRefId((current) => (current === refId ? null : refId)),
        closeReacting: () => setReactingRefId(null),
        markNotInterested: (item) => setNotInterestedList((rows) => [...rows, item]),
      }),
    }),
    [host],
  );
  return { reactingRefId, notInterestedList, ...routines };
}
