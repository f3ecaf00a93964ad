/*
 * Lays out the comment list and the editor of one item and connects both to the store. Data comes
 * in through selectors, while loading, sending, editing and reporting go through `actions`, which
 * is made once and reads the latest props from a ref. A layout effect asks for the comments at
 * mount and again when the thread, the order or the access changes. The state of the list then
 * decides between skeleton, invitation, failure notice and footer.
 */
import {
  type ReactElement,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { spacing } from '../../design/kit/tokens';
import { ListNotice } from '../../design/widgets/ListNotice';
import { useThrottle } from '../../design/widgets/useThrottle';
import { Images } from '../../Images/images';
import { ListFooter } from '../../lists/commonListScreen/ListFooter';
import { t } from '../../localisation/i18n';
import { useAppSelector, useAppStore } from '../../shell/store/hooks';
import {
  accessTokenSelector,
  commentInfosSelector,
  commentsSelector,
  sortTypeSelector,
  stickersSelector,
  userIdSelector,
} from '../commentsSelectors';
import { editorStateSelector, latestCommentSelector } from '../commentsUIState';
import { CommentEditor } from '../editor/CommentEditor';
import { EditorAction, EditorMode } from '../editor/editorState';
import { CommentBackdrop } from '../list/CommentBackdrop';
import { CommentEmptyList } from '../list/CommentEmptyList';
import { CommentItem } from '../list/CommentItem';
import { CommentList } from '../list/CommentList';
import { CommentSkeleton } from '../list/CommentSkeleton';
import { useEmoticons } from '../service/emoticons';
import { type CommentScreenHost, createCommentActions } from './commentActions';
import { WrappedReportTypeFetcher } from './WrappedReportTypeFetcher';

export interface CommentScreenHandle {
  /**
   * The promise lets a caller wait for the reload, as `CommentContainer` does after a login.
   */
  onHandleRefreshComments: () => Promise<unknown>;
}
interface CommentScreenProps extends CommentScreenHost {
  ref?: Ref<CommentScreenHandle>;
  /** From the top of the window to that of the screen. */
  keyboardVerticalOffset?: number;
  renderHeader?: () => ReactElement | null;
  renderExtraBar?: () => ReactNode;
  /** The one reader who may write here, where there is only one. */
  puaAuthorId?: string;
}

/** The comments of one item, and the editor under them. */
export function CommentScreen(props: CommentScreenProps) {
  const { appType, formCategoryId, keyboardVerticalOffset = 0, mainId, puaAuthorId, sortType } = props;
  const store = useAppStore();
  const latestProps = useRef(props);
  // Must stay above the effect that calls `actions.reload`. Layout effects of a component run in
  // the order they are declared, so the reload already finds the new `mainId` and `sortType` in
  // the ref.
  useLayoutEffect(() => {
    latestProps.current = props;
  });
  // One set for the life of the screen: another thread reaches it through `latestProps`, not
  // through a new object.
  const [actions] = useState(() => createCommentActions(store, () => latestProps.current));

  const comments = useAppSelector(useMemo(() => commentsSelector(appType, mainId), [appType, mainId]));
  // Undefined until the store has an entry for this item; the empty list then shows the skeleton.
  const list = useAppSelector((state) => commentInfosSelector(appType)(state)?.[mainId]);
  const editorState = useAppSelector(editorStateSelector(appType, mainId));
  const latestComment = useAppSelector(latestCommentSelector(appType, mainId));
  const reactions = useEmoticons(appType);
  const shownSortType = useAppSelector(sortTypeSelector(appType));
  const stickers = useAppSelector(stickersSelector(appType));
  const userId = useAppSelector(userIdSelector(appType));
  // Gaining or losing access reloads the list, while replacing one token with another doesn't.
  const hasAccess = Boolean(useAppSelector(accessTokenSelector(appType)));

  useImperativeHandle(props.ref, () => ({ onHandleRefreshComments: actions.reload }));
  const isFetching = list?.isFetchingComments ?? false;
  // The order at the last run of the effect below. It tells a change of order from a change of
  // thread or access, which has to reload even though the order matches the list.
  const lastSortType = useRef(sortType);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the order and the service's access call for the first page anew
  useLayoutEffect(() => {
    // After a failure the order goes back to that of the comments on show.
    const isBack = sortType !== lastSortType.current && sortType === list?.sortType && !isFetching;
    // Suppose popular comments are on show and the reader picks another order: it differs from
    // `list.sortType`, so a reload follows. If that fails, the parent sets popular back, which
    // matches the list while nothing is being fetched, and no request goes out. At mount the ref
    // equals the prop, so the first load isn't skipped. The ref has to be updated in both cases,
    // or the next comparison would use an older order.
    lastSortType.current = sortType;
    if (!isBack) actions.reload();
  }, [hasAccess, actions, appType, mainId, sortType]);
  const getReplies = useThrottle(actions.getReplies);

  // With no comments to draw, the end of the list is checked first, so a finished empty list keeps
  // its invitation even while it is fetched again. Next comes the skeleton, for a running load or
  // a missing entry, and what remains is the notice with a retry. The editor's `hasComments` is
  // false only once the list is empty and known to have ended; before that it is true.
  return (
    <KeyboardAvoidingView
      behavior="padding"
      keyboardVerticalOffset={
        editorState.lastAction === EditorAction.DismissKeyboard ? 0 : keyboardVerticalOffset
      }
      style={style.screen}
    >
      <CommentList
        comments={comments}
        renderComments={(comment, isTopLevel, testPropsId) => (
          <View style={style.comment}>
            <CommentBackdrop {...{ comment, latestComment }} disabled={!isTopLevel} />
            <CommentItem {...{ comment, reactions, testPropsId }} {...actions.item} />
          </View>
        )}
        getReplies={getReplies}
        isFetchingComments={isFetching}
        hasFailed={list?.hasFailed}
        isReordering={comments.length > 0 && sortType !== list?.sortType}
        loadMoreComments={actions.loadMore}
        refreshComments={actions.refresh}
        latestComment={latestComment}
        onScrollToLatestComment={actions.endHighlight}
        replyingToComment={editorState.mode === EditorMode.Reply ? (editorState.comment ?? null) : null}
        sortType={shownSortType}
        renderHeader={props.renderHeader}
        renderFooter={() =>
          comments.length === 0 || list?.isEndOfComments ? null : (
            <ListFooter outlook={list?.hasFailed ? 'failed' : 'loading'} onRetry={actions.loadMore} />
          )
        }
        renderListEmptyComponent={() =>
          list?.isEndOfComments ? (
            <CommentEmptyList message={t('commentKit.firstComment')} />
          ) : isFetching || !list ? (
            <CommentSkeleton />
          ) : (
            <ListNotice icon={Images.icoInfo} text={t('errorHappenRetry')} onRetry={actions.refresh} />
          )
        }
      />
      <CommentEditor
        {...props}
        hasComments={comments.length > 0 || !list?.isEndOfComments}
        isLoggedIn={userId !== null}
        isPuaOwner={Boolean(puaAuthorId) && puaAuthorId === userId}
        stickers={stickers}
        onSendRequest={actions.onSendRequest}
        onSendStickerRequest={actions.onSendStickerRequest}
        onEditCommentRequest={actions.onEditCommentRequest}
        onReportCommentRequest={actions.onReportCommentRequest}
      />
      <WrappedReportTypeFetcher {...{ appType, formCategoryId }} />
    </KeyboardAvoidingView>
  );
}

/**
 * Nothing here depends on the theme, so one sheet made at import serves each render.
 */
const style = StyleSheet.create({
  screen: { flex: 1 },
  comment: { paddingHorizontal: spacing.s },
});
