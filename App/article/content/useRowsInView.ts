import { useMemo, useRef, useState } from 'react';
import type { ViewToken } from 'react-native';
import { NO_ROWS_IN_VIEW, type RowsInView } from './ArticlePageContext';
import type { ArticleContentCallbacks } from './articleContentCallbacks';
import type { ArticleRow } from './articleRows';
import { createReachReports, findCentredRows, isRelatedListDue, type VisibleRow } from './reachReports';

const keysOf = (visible: readonly VisibleRow[], ...types: ArticleRow['type'][]) =>
  visible.filter(({ item }) => types.includes(item.type)).map(({ item }) => item.key);

const isSame = (a: RowsInView, b: RowsInView) =>
  String(a.videos) === String(b.videos) && String(a.centredAds) === String(b.centredAds);

/** Follows what is on screen. The page is redrawn only when a video or an ad comes, goes or is centred. */
export function useRowsInView(
  rows: readonly ArticleRow[],
  isLoaded: boolean,
  callbacks: ArticleContentCallbacks,
  requestRelated: () => void,
) {
  const latest = useRef({ rows, isLoaded, requestRelated });
  latest.current = { rows, isLoaded, requestRelated };
  const [inView, setInView] = useState(NO_ROWS_IN_VIEW);

  const follow = useMemo(() => {
    const reportReach = createReachReports(callbacks);
    let isRelatedRequested = false;
    return {
      forgetRelatedRequest: () => {
        isRelatedRequested = false;
      },
      onViewableItemsChanged: ({ viewableItems }: { viewableItems: ViewToken<ArticleRow>[] }) => {
        if (viewableItems.length === 0) return;
        const visible = viewableItems as VisibleRow[];
        const next = {
          videos: keysOf(visible, 'topVideo', 'video'),
          centredAds: keysOf(findCentredRows(visible), 'ad'),
        };
        setInView((previous) => (isSame(previous, next) ? previous : next));

        const now = latest.current;
        if (!now.isLoaded) return;
        reportReach(visible, now.rows);
        if (isRelatedRequested || !isRelatedListDue(visible, now.rows)) return;
        isRelatedRequested = true;
        now.requestRelated();
      },
    };
  }, [callbacks]);
  return { rows: inView, ...follow };
}
