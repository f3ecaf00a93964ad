/*
 * Puts the feed together from hooks, each of which owns one concern, and draws one of three
 * things: the host's error screen, a placeholder or the list. The props become a `host` that
 * callbacks can ask for its current state, and an identity that selects the list from the store.
 * The selected items become drawn rows, which the list view and the jump to the next video share.
 * Scrolling, cards, lifecycle and video are wired together here, and what the rows need goes down
 * through ListContext.
 */
import { useIsFocused } from '@react-navigation/native';
import { type Ref, useCallback, useImperativeHandle, useMemo } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { shallowEqual } from 'react-redux';
import { RefreshControl } from '../../../platform/refreshControl';
import { drawDistanceSelector } from '../../Config/configSelectors';
import { defaultAppConfig } from '../../Config/defaultAppConfig';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { isInternetReachableSelector } from '../../network/networkSelectors';
import { useAppContext } from '../../shell/context/AppContext';
import { bottomTabRoutes } from '../../shell/navigation/tabRoutes';
import { useAppSelector } from '../../shell/store/hooks';
import { CommonListHeader } from './CommonListHeader';
import type { CommonListScreenHandle, CommonListScreenProps } from './commonListScreenProps';
import { getDrawnRows } from './drawnRows';
import { ListContext } from './ListContext';
import { ListFooter } from './ListFooter';
import { ListPlaceholder } from './ListPlaceholder';
import { ListView } from './ListView';
import { getListIdentity, useListHost } from './listHost';
import { getListOutlook } from './listOutlook';
import { retryRequest } from './listRequests';
import { RedrawGate } from './RedrawGate';
import { refreshStyle } from './refreshStyle';
import { shownListSelector } from './shownList';
import { useCardState } from './useCardState';
import { useEmptyPages } from './useEmptyPages';
import { useErrorScreen } from './useErrorScreen';
import { useFeatureIntro } from './useFeatureIntro';
import { useListContextValue } from './useListContextValue';
import { useListLifecycle } from './useListLifecycle';
import { useListScroll } from './useListScroll';
import { useNextPage } from './useNextPage';
import { useNextVideo } from './useNextVideo';
import { useViewability } from './useViewability';
import { useVideoAutoplay } from './videoAutoplay';

export { getAdCustomParams } from './adCustomParams';
export type { CommonListScreenHandle, CommonListScreenProps } from './commonListScreenProps';

/** Routes that cover the list they were opened from. */
const COVERING_ROUTES: readonly (string | undefined)[] = ['ArticleDetail', 'PhotoStory', 'IssueDetail'];

/** The one news feed of the app: home tabs, channels, the video tab and issue blocks embed it. */
export function CommonListScreen({
  ref,
  ...props
}: CommonListScreenProps & { ref?: Ref<CommonListScreenHandle> }) {
  const { routeName, collapsibleAnimation, errorHandler, blockAd } = props;
  const contentPaddingTop = collapsibleAnimation?.contentPaddingTop ?? 0;
  const isCurrentScreen = useIsFocused();
  const { appConfig } = useAppContext();
  const drawDistance = useAppSelector(drawDistanceSelector);
  const isInternetReachable = useAppSelector(isInternetReachableSelector);
  const { spinner } = useThemeStyle(refreshStyle);

  const host = useListHost(props, isCurrentScreen);
  const { listType, listParams, isChannelDetail } = getListIdentity(props);
  // With `shallowEqual` the screen redraws when a field of the selected list changes, not whenever
  // the selector returns a new object around the same fields.
  const list = useAppSelector((state) => shownListSelector(state, listParams, isChannelDetail), shallowEqual);
  const outlook = getListOutlook(list, isInternetReachable);

  const scroll = useListScroll();
  const cards = useCardState(host);
  // Comes after the scroll and card hooks, because it scrolls the list and makes the cards forget
  // the hidden rows.
  const lifecycle = useListLifecycle(host, scroll, isCurrentScreen, cards.forgetNotInterested);
  const { isActive, refreshing, pullToRefresh, reach } = lifecycle;
  // Passes the lifecycle's own handle on, so the host's ref changes only when that handle does.
  useImperativeHandle(ref, () => lifecycle.handle, [lifecycle.handle]);
  useEmptyPages(host, list);
  useFeatureIntro(host, isCurrentScreen);
  const isErrorScreenShown = useErrorScreen(errorHandler, listType, list);

  // Only the home tab has this limit. `??` keeps a configured 0, which `||` would replace with the
  // default.
  const maxRowsBeforeAd =
    routeName === bottomTabRoutes.home
      ? (appConfig.rFeedAnchorAdIndexThreshold ?? defaultAppConfig.rFeedAnchorAdIndexThreshold)
      : undefined;
  // Keeps the same array while its inputs are unchanged, so a redraw for another reason, such as
  // the refresh spinner, does not hand the list new rows.
  const rows = useMemo(
    () => getDrawnRows(list.listItems, { blockAd, maxRowsBeforeAd }),
    [list.listItems, blockAd, maxRowsBeforeAd],
  );
  const video = useVideoAutoplay(host);
  // Gets the drawn rows rather than the stored items, since scrolling to a video needs its index
  // among the rows on screen.
  const onVideoEnd = useNextVideo(host, scroll.listRef, rows);
  const viewability = useViewability(host, reach, video.onViewableRowsChanged);
  // A video may play only while the list is active and its screen has the focus; either one alone
  // is not enough.
  const listContext = useListContextValue(props, {
    cards,
    video,
    onVideoEnd,
    canPlayVideo: isActive && isCurrentScreen,
  });

  const { onOffsetChange } = scroll;
  const { onScroll: followVideos } = video;
  const onScroll = useCallback(
    ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      // Read at the moment of scrolling, so the handler need not be made anew when the host's
      // animation changes.
      const header = host.now().props.collapsibleAnimation;
      // A header without a `scrollY` is not told of the scrolling, while the offset and the videos
      // are followed in either case.
      if (header?.scrollY) header.onScroll(nativeEvent);
      onOffsetChange(nativeEvent.contentOffset.y);
      followVideos();
    },
    [host, onOffsetChange, followVideos],
  );
  const onEndReached = useNextPage(host, list, isCurrentScreen);
  const retry = useCallback(() => retryRequest(host), [host]);

  // One element serves the error screen, the placeholder and the list. Its key is the route's
  // name, so another name mounts a new control, and the offset places the spinner below a
  // collapsible header.
  const refreshControl = (
    <RefreshControl
      key={props.route?.name}
      refreshing={refreshing}
      onRefresh={pullToRefresh}
      progressViewOffset={contentPaddingTop}
      colors={[spinner.color]}
      progressBackgroundColor={spinner.backgroundColor}
    />
  );

  // A plain function called during the render, so it must not use hooks. Drawn as a component it
  // would be a new type at each render, and the list would be mounted again and lose its scroll
  // position.
  const drawList = () => {
    // Comes before the check for rows, so the error screen also replaces a list that still has
    // some.
    if (isErrorScreenShown && errorHandler) return errorHandler.renderErrorScreen(() => refreshControl);
    // Tests the drawn rows, not the stored items; the outlook tells the placeholder what to say
    // about the emptiness.
    if (rows.length === 0) {
      return (
        <ListPlaceholder
          listType={listType}
          outlook={outlook}
          contentPaddingTop={contentPaddingTop}
          refreshControl={refreshControl}
          onRetry={retry}
        />
      );
    }
    return (
      <ListView
        listRef={scroll.listRef}
        rows={rows}
        header={
          <CommonListHeader host={host} listType={listType} isActive={isActive} refreshing={refreshing}>
            {props.header}
          </CommonListHeader>
        }
        footer={<ListFooter outlook={outlook} onRetry={retry} />}
        refreshControl={refreshControl}
        contentPaddingTop={contentPaddingTop}
        drawDistance={drawDistance}
        style={props.style}
        viewability={viewability}
        onScroll={onScroll}
        onScrollEndDrag={collapsibleAnimation?.onScrollEndDrag}
        onEndReached={onEndReached}
      />
    );
  };

  // While the host delays its loading, the list does not count as covered, even on a covering
  // route: 'ArticleDetail' is covered without the delay and not with it, 'Home' in neither case.
  return (
    <RedrawGate
      isCurrentScreen={isCurrentScreen}
      isCovered={!props.shouldDelayApiLoad && COVERING_ROUTES.includes(routeName)}
    >
      <ListContext value={listContext}>{drawList()}</ListContext>
    </RedrawGate>
  );
}
