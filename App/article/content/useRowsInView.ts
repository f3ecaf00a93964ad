/*
 * Turns the list's visibility events into three things: the keys of rows whose videos may play,
 * the reach reports, and a single request for related articles. The handlers and their memory live
 * as long as the `callbacks` object stays the same.
 */
import { useMemo, useRef } from 'react';
import type { ViewToken } from 'react-native';
import type { ArticleContentCallbacks } from './articleContentCallbacks';
import type { ArticleRow } from './articleRows';
import { createReachReports, findCentredRows, isRelatedListDue, type VisibleRow } from './reachReports';
import { createRowsInView } from './rowsInView';

const keysOf = (visible: readonly VisibleRow[], ...types: ArticleRow['type'][]) =>
  visible.filter(({ item }) => types.includes(item.type)).map(({ item }) => item.key);

/** Follows what is on screen. */
export function useRowsInView(
  rows: readonly ArticleRow[],
  isLoaded: boolean,
  callbacks: ArticleContentCallbacks,
  requestRelated: () => void,
) {
  // The memoised handlers read current values through this ref. As dependencies of `useMemo`, they
  // would rebuild the handlers and forget what was already reached or requested.
  const latest = useRef({ rows, isLoaded, requestRelated });
  latest.current = { rows, isLoaded, requestRelated };

  return useMemo(() => {
    const reportReach = createReachReports(callbacks);
    const inView = createRowsInView();
    let isRelatedRequested = false;
    return {
      rows: inView,
      forgetRelatedRequest: () => {
        isRelatedRequested = false;
      },
      /** Does nothing before the first request. */
      repeatRelatedRequest: () => {
        if (isRelatedRequested) latest.current.requestRelated();
      },
      onViewableItemsChanged: ({ viewableItems }: { viewableItems: ViewToken<ArticleRow>[] }) => {
        // An empty event keeps the last rows in view and doesn't report the bottom as left.
        if (viewableItems.length === 0) return;
        const visible = viewableItems as VisibleRow[];
        inView.set({
          videos: keysOf(visible, 'topVideo', 'video'),
          centredAds: keysOf(findCentredRows(visible), 'ad'),
        });

        const now = latest.current;
        // Until the article is loaded, no place is marked as reached, so its first report isn't
        // used up early.
        if (!now.isLoaded) return;
        reportReach(visible, now.rows);
        if (isRelatedRequested || !isRelatedListDue(visible, now.rows)) return;
        isRelatedRequested = true;
        now.requestRelated();
      },
    };
  }, [callbacks]);
}
