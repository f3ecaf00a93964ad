import { useMemo, useState } from 'react';
import type { ListItem } from '../listTypes';
import { createCardActions } from './cardActions';
import type { ListHost } from './listHost';

const NO_ROWS: readonly ListItem[] = [];

/** What readers do with single cards, and what of it the screen remembers. */
export function useCardState(host: ListHost) {
  const [reactingRefId, setReactingRefId] = useState<string | null>(null);
  const [notInterestedRows, setNotInterestedRows] = useState(NO_ROWS);

  const routines = useMemo(
    () => ({
      forgetNotInterested: () => setNotInterestedRows(NO_ROWS),
      makeCallbacks: createCardActions(host, {
        toggleReacting: (refId) => setReactingRefId((current) => (current === refId ? null : refId)),
        closeReacting: () => setReactingRefId(null),
        markNotInterested: (item) => setNotInterestedRows((rows) => [...rows, item]),
      }),
    }),
    [host],
  );
  return { reactingRefId, notInterestedRows, ...routines };
}
