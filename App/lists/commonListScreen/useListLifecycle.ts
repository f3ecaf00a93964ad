import { useEffect, useMemo, useRef, useState } from 'react';
import { AppState } from '../../../platform/appState';
import { AppActions } from '../../Config/appState';
import { startToReloadSelector } from '../../Config/userSetting';
import { isHomeMenuFetchedSelector } from '../../home/homeMenu/homeMenuState';
import { isBottomTabRoute } from '../../shell/navigation/tabRoutes';
import { useAppSelector } from '../../shell/store/hooks';
import { CommonListActions } from '../commonListState';
import { ListType } from '../listTypes';
import type { CommonListScreenHandle } from './commonListScreenProps';
import { itemPosition, trackPullToRefreshEvent, trackReachEvent } from './listEvents';
import type { ListHost } from './listHost';
import { getListItemsFromApi } from './listRequests';
import { ReachTimes } from './reachTimes';
import type { ListScroll } from './useListScroll';

const SPINNER_MS = 500;

/** Loads, refreshes, leaves and reloads the list as its host, the reader and the device ask. */
export function useListLifecycle(
  host: ListHost,
  scroll: ListScroll,
  isCurrentScreen: boolean,
  onRefresh: () => void,
) {
  const [isActive, setIsActive] = useState(true);
  const [refreshing, setRefreshing] = useState(false);
  const reach = useMemo(
    () =>
      new ReachTimes(
        (item) => itemPosition(host.now(), item),
        (record, seconds) => trackReachEvent(host, record, seconds),
      ),
    [host],
  );

  const wasAskedFor = useRef(false);
  const routines = useMemo(() => {
    const pullToRefresh = () => {
      getListItemsFromApi(host);
      trackPullToRefreshEvent(host);
      setRefreshing(true);
      onRefresh();
    };
    const handle: CommonListScreenHandle = {
      clearList: () => {
        const { list, listParams, isChannelDetail } = host.now();
        // Reported first: the events tell each item's place in the list.
        reach.clear();
        if (list.source === 'API' && list.listItems.length > 0) {
          host.dispatch(CommonListActions.clearList(listParams, isChannelDetail));
        }
        setIsActive(false);
      },
      regenerateList: () => {
        scroll.scrollToTop();
        getListItemsFromApi(host);
        wasAskedFor.current = true;
        setIsActive(true);
      },
      scrollToTopAndRefresh: () => {
        scroll.scrollToTop();
        scroll.whenAtTop(() => {
          // After the reader has moved on, it would end the request of the list in view.
          if (host.now().isCurrentScreen) pullToRefresh();
        });
      },
      scrollToTop: scroll.scrollToTop,
      scrollToOffset: scroll.scrollToOffset,
    };
    return { pullToRefresh, handle };
  }, [host, reach, onRefresh, scroll.scrollToTop, scroll.scrollToOffset, scroll.whenAtTop]);
  const { handle } = routines;

  // Only a list in view asks for its first page: a pager draws the next tab's as soon as a finger moves, and
  // each request ends that of another list. One that was ended so, or failed, is made again on the next visit, or
  // when the first menu comes: it tells that the outage of a first start is over.
  const hasMenu = useAppSelector(isHomeMenuFetchedSelector);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the first menu asks anew
  useEffect(() => {
    if (!isCurrentScreen || !isActive) return;
    const { fetching, error, isEndOfList, listItems, source } = host.now().list;
    const isEmpty = listItems.length === 0 && (!isEndOfList || Boolean(error));
    const isMissing = !fetching && (source === 'CACHE' || isEmpty);
    if (!wasAskedFor.current || isMissing) getListItemsFromApi(host);
    wasAskedFor.current = true;
  }, [host, isCurrentScreen, isActive, hasMenu]);

  useEffect(() => {
    if (host.now().listType === ListType.RECOMMEND) host.dispatch(AppActions.getFeatureIntro());

    const handleReturn = () => {
      const { state, isCurrentScreen: isCurrent } = host.now();
      // What is on screen may be there again after the reload.
      reach.restart();
      if (startToReloadSelector(state) && isCurrent) handle.regenerateList();
    };
    const subscription = AppState.addEventListener('change', (next) => {
      // Whoever decides about the reload flag hears of the same change.
      if (next === 'active') queueMicrotask(handleReturn);
      else if (next === 'background') reach.pause();
    });
    return () => subscription.remove();
  }, [host, handle, reach]);

  const wasCurrentScreen = useRef(isCurrentScreen);
  useEffect(() => {
    const isChanged = isCurrentScreen !== wasCurrentScreen.current;
    wasCurrentScreen.current = isCurrentScreen;
    if (!isChanged || isBottomTabRoute(host.now().props.routeName)) return;
    if (isCurrentScreen) reach.restart();
    else reach.pause();
  }, [host, reach, isCurrentScreen]);

  const { scrollToTop } = scroll;
  useEffect(() => {
    if (!refreshing) return undefined;
    const timer = setTimeout(() => {
      setRefreshing(false);
      scrollToTop();
    }, SPINNER_MS);
    return () => clearTimeout(timer);
  }, [refreshing, scrollToTop]);

  return { ...routines, isActive, refreshing, reach };
}
