import clamp from 'lodash/clamp';
import uniqBy from 'lodash/uniqBy';
import { useCallback, useEffect, useRef, useState } from 'react';
import type { ListItem } from '../../lists/listTypes';
import { useAppDispatch } from '../../shell/store/hooks';
import { bookmarkApi, PAGE_SIZE } from '../bookmarkApi';
import { bookmarkKey } from './bookmarkRows';

const { getBookmarkList, getSimpleBookmarkList } = bookmarkApi.endpoints;
const FRESH = { forceRefetch: true, subscribe: false };
const END = -1;
/** The most bookmarks that are asked for in one go. */
const MAX_RELOADED = 100;

interface Pages {
  items: readonly ListItem[];
  /** Where the next page begins; below 0 at the end. */
  nextOffset: number;
  status: 'loading' | 'failed' | 'loaded';
}

/** The bookmarked articles, page by page. */
export function useBookmarkPages() {
  const dispatch = useAppDispatch();
  const [pages, setPages] = useState<Pages>({ items: [], nextOffset: 0, status: 'loading' });
  const lastRequest = useRef(0);

  const loadPage = useCallback(
    async (offset?: number, limit?: number) => {
      lastRequest.current += 1;
      const request = lastRequest.current;
      setPages((current) => ({ ...current, status: 'loading' }));
      const { data, error } = await dispatch(getBookmarkList.initiate({ limit, offset }, FRESH));
      // After a failure the data are those of an earlier answer.
      const page = error ? undefined : data;
      if (request !== lastRequest.current) return;
      setPages(({ items, nextOffset }) =>
        page
          ? {
              items: uniqBy([...(page.isFirstFetch ? [] : items), ...page.listItemInfos], bookmarkKey),
              nextOffset: page.nextOffset,
              status: 'loaded',
            }
          : { items, nextOffset, status: 'failed' },
      );
    },
    [dispatch],
  );

  const latest = useRef(pages);
  useEffect(() => {
    latest.current = pages;
  });

  /** As much as was listed, so that a reader who returns finds his place. */
  const reload = useCallback(() => {
    dispatch(getSimpleBookmarkList.initiate(undefined, FRESH));
    return loadPage(undefined, clamp(latest.current.items.length, PAGE_SIZE, MAX_RELOADED));
  }, [dispatch, loadPage]);

  /** Also the retry of a reload that has failed below a whole list. */
  const loadMore = useCallback(() => {
    const { nextOffset } = latest.current;
    return nextOffset < 0 ? reload() : loadPage(nextOffset || undefined);
  }, [loadPage, reload]);

  /** Takes rows out that the service has deleted. */
  const dropItems = useCallback(
    (isDropped: (item: ListItem) => boolean) => {
      const { items, nextOffset, status } = latest.current;
      const kept = items.filter((item) => !isDropped(item));
      // What follows has moved up by as many places.
      const next = nextOffset < 0 ? END : Math.max(0, nextOffset - (items.length - kept.length));
      setPages({ items: kept, nextOffset: next, status });
      // A page on its way may still hold them, and an empty list can't be scrolled to its next page.
      if (status === 'loading' || (kept.length === 0 && next >= 0)) loadPage();
    },
    [loadPage],
  );
  const dropAll = useCallback(() => {
    lastRequest.current += 1;
    setPages({ items: [], nextOffset: END, status: 'loaded' });
  }, []);

  const { items, nextOffset, status } = pages;
  return { items, status, isEndOfList: nextOffset < 0, reload, loadMore, dropItems, dropAll };
}
