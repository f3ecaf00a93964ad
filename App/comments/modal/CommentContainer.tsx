/*
 * Fills the `Comment` route with the comments of one item: it reads what to show from the route
 * params, hands it to `CommentScreen`, and puts a close and a sorting button into the navigation
 * header. The order the reader picks lives here and flows down as `sortType`; the screen loads
 * when it changes. Closing first consults the editor state in the store, so an unsaved edit can
 * hold it up. Opening the editor at once and reloading after a login both wait for the reader's
 * session.
 */
import { useHeaderHeight } from '@react-navigation/elements';
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { ToastrBar } from '../../design/toast/ToastrBar';
import { useAndroidBackHandler } from '../../design/widgets/useAndroidBackHandler';
import { useThemedActionSheet } from '../../design/widgets/useThemedActionSheet';
import { pushAction } from '../../shell/navigation/navigation';
import type { RouteParams } from '../../shell/navigation/routeParams';
import { useAppDispatch, useAppSelector, useAppStore } from '../../shell/store/hooks';
import { ZELO_COMMENT } from '../commentIdentity';
import { getSortTrackingId, showCommentSortingOption } from '../commentOptions';
import {
  commentInfosSelector,
  hasFailedCommentsSelector,
  listedSortTypeSelector,
} from '../commentsSelectors';
import { editorStateSelector, tellEditor } from '../commentsUIState';
import { getCommentTracker } from '../commentTracker';
import { CommentSortType } from '../commentTypes';
import { hasUnsavedEdit } from '../editor/editorState';
import { loginForComments, waitForCommenter } from '../loginForComments';
import { CommentScreen, type CommentScreenHandle } from '../screen/CommentScreen';
import { CloseHeaderButton } from './CloseHeaderButton';
import { CommentHeader } from './CommentHeader';
import { CommentSortingButton } from './CommentSortingButton';
import { useCommentSheet } from './useCommentSheet';

/** Room for the editor under the toasts. */
const TOAST_LIFT = 52;
/** The list is asked for anew after a login; what the reader wanted doesn't wait longer for it. */
const REFRESH_WAIT_MS = 3000;

/** All reading and writing of comments, over any other screen. */
export function CommentContainer() {
  const { params } = useRoute<RouteProp<Pick<RouteParams, 'Comment'>>>();
  const { commentInfo, onCloseCommentPanel, shouldOpenKeyboard, targetComment } = params;
  const { appType = ZELO_COMMENT, commentTitle = '', commentUrl = '', mainId = '' } = commentInfo;
  const { trackingValues } = commentInfo;
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const { style } = useAppDesign(createStyle);
  const { bottom } = useSafeAreaInsets();
  const { showThemedActionSheetWithOptions } = useThemedActionSheet();
  const headerHeight = useHeaderHeight();
  const screen = useRef<CommentScreenHandle>(null);
  // The order the reader asked for, which may differ from the one on show until its comments
  // arrive.
  const [sortBy, setSortBy] = useState<CommentSortType>(CommentSortType.SORT_BY_POPULARITY);

  // The header tells the order of what is on show; a change that failed leaves it as it was.
  const listedSortType = useAppSelector(listedSortTypeSelector(appType, mainId));
  const shownSortType = listedSortType ?? sortBy;
  const list = useAppSelector((state) => commentInfosSelector(appType)(state)?.[mainId]);
  // Puts the wanted order back to the one on show when the list object has changed and its load
  // failed. Say popular comments are listed and the reader picks another order: after the failure
  // `sortBy` is popular again, so picking the other order once more is a real change of state and
  // loads anew. As an effect event it reads the latest shown order without making that order a
  // trigger.
  const keepShownOrder = useEffectEvent(() => {
    // As it is now: the comments may have been asked for anew since they were drawn.
    if (hasFailedCommentsSelector(appType, mainId)(store.getState())) setSortBy(shownSortType);
  });
  useEffect(() => {
    if (list) keepShownOrder();
  }, [list]);

  const trackClick = useCallback(
    (click: object) =>
      Tracker.trackEvent(EVT_CATEGORY.COMMENT, EVT_ACTION.CLICK, { ...trackingValues, ...click }),
    [trackingValues],
  );
  const tracker = useMemo(() => getCommentTracker(trackClick), [trackClick]);
  // Counts a view at mount, and another whenever `trackingValues` becomes a different object.
  useEffect(() => {
    Tracker.trackEvent(EVT_CATEGORY.COMMENT, EVT_ACTION.VIEW, { ...trackingValues });
  }, [trackingValues]);

  const close = () => {
    onCloseCommentPanel?.();
    navigation.goBack();
  };
  const wantToClose = () => {
    // Read before the dispatch, since `closeWanted` may change the editor state. With an unsaved
    // edit the panel stays open here; it then closes through a sheet entry marked
    // `isCloseComment`.
    const isAsking = hasUnsavedEdit(editorStateSelector(appType, mainId)(store.getState()));
    dispatch(tellEditor({ appType, mainId }, 'closeWanted'));
    if (!isAsking) close();
  };
  // Entries do their own work first; the flags add what needs this screen's navigation.
  // `isOpenComment` pushes a further `Comment` route with the same `commentInfo` on top of this
  // one.
  const showActionSheet = useCommentSheet(({ isCloseComment, isOpenComment }) => {
    if (isCloseComment) close();
    if (isOpenComment) navigation.dispatch(pushAction('Comment', { commentInfo }));
  });
  const chooseSorting = () =>
    showCommentSortingOption(showThemedActionSheetWithOptions, (sortType) => {
      // Setting the order is the whole request: `CommentScreen` gets it as `sortType` and reloads.
      setSortBy(sortType);
      trackClick({ button: 'sorting', button_id: getSortTrackingId(sortType) });
    });

  // Effect events run with the values of the latest render, so the header buttons and the back
  // handler can stay registered without calling outdated closures.
  const pressClose = useEffectEvent(wantToClose);
  const pressSorting = useEffectEvent(chooseSorting);
  // Depends on the shown order, so the sorting button is replaced when its title has to change.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => <CloseHeaderButton onCloseButtonPress={() => pressClose()} />,
      headerRight: () => (
        <CommentSortingButton sortBy={shownSortType} onPressSortType={() => pressSorting()} />
      ),
    });
  }, [navigation, shownSortType]);
  useAndroidBackHandler(
    useCallback(() => {
      // Android's back button takes the same way as the close button. Returning true marks the
      // press as handled; otherwise the default back action would follow and leave even with an
      // unsaved edit.
      pressClose();
      return true;
    }, []),
  );

  // Waits until the commenter is known, then tells the editor to open, with `targetComment` as the
  // one to answer. The cleanup covers both stages: `clearTimeout` stops a start that is still
  // pending, and `isGone` stops the dispatch when the screen goes away during the wait.
  useEffect(() => {
    if (!shouldOpenKeyboard) return undefined;
    let isGone = false;
    const open = async () => {
      const isKnown = await waitForCommenter(store, appType);
      if (isKnown && !isGone) dispatch(tellEditor({ appType, mainId }, 'openedToWrite', targetComment));
    };
    const timer = setTimeout(open);
    return () => {
      isGone = true;
      clearTimeout(timer);
    };
  }, [appType, dispatch, mainId, shouldOpenKeyboard, store, targetComment]);

  const onLoginRequest = async () => {
    await loginForComments(navigation, store, appType);
    // The race bounds the wait, not the load: if the reload takes 5 seconds, the caller goes on
    // after 3 and the reload continues. Without a mounted screen the optional call gives
    // undefined, and the race settles at once.
    const patience = new Promise((resolve) => setTimeout(resolve, REFRESH_WAIT_MS));
    await Promise.race([screen.current?.onHandleRefreshComments(), patience]);
  };

  const { adParams, renderHeader } = commentInfo;
  return (
    <View style={[style.screen, { paddingBottom: bottom }]}>
      <CommentScreen
        ref={screen}
        appType={appType}
        mainId={mainId}
        commentTitle={commentTitle}
        commentUrl={commentUrl}
        formCategoryId={String(commentInfo.formCategoryId ?? '')}
        puaAuthorId={commentInfo.puaAuthorId}
        renderExtraBar={commentInfo.renderExtraBar}
        addCommentSuccessCallback={commentInfo.addCommentSuccessCallback}
        keyboardVerticalOffset={headerHeight}
        renderHeader={() => <CommentHeader adParams={adParams} renderHeader={renderHeader} />}
        showActionSheet={showActionSheet}
        sortType={sortBy}
        tracker={tracker}
        onLoginRequest={onLoginRequest}
      />
      <ToastrBar containerStyle={{ bottom: bottom + TOAST_LIFT }} />
    </View>
  );
}

const createStyle = ({ theme: { colors } }: AppDesign) =>
  StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.background.L1 } });
