import { useMemo, useState } from 'react';
import type { ListItem } from '../listTypes';
import { createCardActions } from './cardActions';
import type { ListHost } from './listHost';

const NO_ROWS: readonly ListItem[] = [];

/** What readers do with single cards, and what of it the screen remembers. */
export function useCardState(host: ListHost) {
  const [reactingRefId, setReactingRefId] = useState<string | null>(null);
  const [notInterestedList, setNotInterestedList] = useState(NO_ROWS);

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
