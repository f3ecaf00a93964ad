/*
 * Shows a short list of comments under an article and sends the reader to the full list for more,
 * or to reply. It starts a request through `commentApi` but ignores what the call returns: what is
 * drawn comes from selectors on the store. A change of thread, order, user or access loads again,
 * and a parent can ask for the same through the ref. The item handlers are made once and reach the
 * current props through `latestProps`.
 */
import {
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { Image, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { useAppDispatch, useAppSelector, useAppStore } from '../../shell/store/hooks';
import {
  accessTokenSelector,
  commentCountSelector,
  commentsSelector,
  userIdSelector,
} from '../commentsSelectors';
import type { CommentThread } from '../commentsUIState';
import { CommentTrackingAction } from '../commentTracker';
import { CommentDisplayMode, type CommentRecord, SORT_BY_TIME } from '../commentTypes';
import { CommentItem } from '../list/CommentItem';
import { CommentRowView } from '../list/CommentRowView';
import { getCommentRows } from '../list/commentRows';
import { type CommentHost, createReactionHandlers } from '../screen/reactionHandlers';
import { commentApi } from '../service/commentApi';
import { useEmoticons } from '../service/emoticons';

export interface CommentPreviewHandle {
  /**
   * Asks for the comments again with the current props; `isReload` goes into both the request and
   * its tracking event.
   */
  onHandleCommentRequest: (isReload?: boolean) => void;
}
interface CommentPreviewProps extends CommentThread, CommentHost {
  ref?: Ref<CommentPreviewHandle>;
  commentUrl: string;
  formCategoryId: string;
  /**
   * When it is missing the heading says hottest first; only `SORT_BY_TIME` gives the other text.
   */
  sortType?: string;
  /** Opens all comments, to answer one of them when it is given. */
  onDisplayPopUpRequest: (comment?: CommentRecord) => void;
}

/** A few comments under an article, and the way to the others. */
export function CommentPreview(props: CommentPreviewProps) {
  const { appType, commentUrl, formCategoryId, mainId, sortType } = props;
  const { style } = useAppDesign(createStyle);
  const dispatch = useAppDispatch();
  const store = useAppStore();
  // Handlers that outlive a render read the props from here. The layout effect renews it after
  // each commit, so a press uses the props that are on show.
  const latestProps = useRef(props);
  useLayoutEffect(() => {
    latestProps.current = props;
  });

  // Only the presence of a token counts: swapping one token for another leaves this true and by
  // itself causes no new load.
  const hasAccess = Boolean(useAppSelector(accessTokenSelector(appType)));
  const userId = useAppSelector(userIdSelector(appType));
  const count = useAppSelector(commentCountSelector(appType, mainId));
  const reactions = useEmoticons(appType);
  // The memo keeps one selector per thread instead of making a new one at each render. The `true`
  // sets this call apart from that of the full screen, which leaves it out.
  const comments = useAppSelector(useMemo(() => commentsSelector(appType, mainId, true), [appType, mainId]));

  const onHandleCommentRequest = (isReload = false) => {
    const displayMode = CommentDisplayMode.PREVIEW;
    const wanted = { appType, commentUrl, displayMode, formCategoryId, isReload, mainId, sortType };
    // With `track: false` RTK Query keeps no record of this call's result in its own state, so
    // there is nothing to clean up at unmount.
    dispatch(commentApi.endpoints.getComments.initiate(wanted, { track: false }));
    props.tracker.trackEvent({
      action: CommentTrackingAction.FETCH_COMMENTS,
      displayMode,
      isReload,
      sortType,
    });
  };
  // Without a dependency list the handle is renewed at each render, so a parent's call never works
  // with an older thread or order.
  useImperativeHandle(props.ref, () => ({ onHandleCommentRequest }));
  // Being an effect event, it sees the latest props without being a dependency. The effect below
  // therefore runs for its listed values alone, not at each render because
  // `onHandleCommentRequest` is a new function.
  const load = useEffectEvent(() => onHandleCommentRequest());
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them stands for other comments
  useEffect(() => {
    load();
  }, [appType, commentUrl, formCategoryId, hasAccess, mainId, sortType, userId]);

  // Also serves as `getReplies` of the rows, so asking for replies opens the full list instead of
  // loading them here.
  const showAll = () => {
    latestProps.current.onDisplayPopUpRequest();
    latestProps.current.tracker.trackEvent({ action: CommentTrackingAction.SHOW_POPUP });
  };
  // The state initialiser runs once, which keeps the handlers' identity through all renders.
  const [handlers] = useState(() => ({
    ...createReactionHandlers(store, () => latestProps.current),
    // Stands after the spread so that it wins over a handler of the same name: a reply is written
    // in the full list, with this comment as its target.
    onPressReplyButton: (comment: CommentRecord) => latestProps.current.onDisplayPopUpRequest(comment),
  }));

  // Loading, failure and a thread without comments look alike here: an empty container, without
  // heading or button.
  if (comments.length === 0) return <View style={style.container} />;
  return (
    <View style={style.container}>
      <View style={style.header}>
        <Text maxFontSizeMultiplier={getMultiplier(style.count)} style={style.count}>
          {t('commentKit.commentCount', { count })}
        </Text>
        <Text maxFontSizeMultiplier={getMultiplier(style.sorting)} style={style.sorting}>
          {t(sortType === SORT_BY_TIME ? 'commentKit.showLatestFirst' : 'commentKit.showHottestFirst')}
        </Text>
      </View>
      {getCommentRows(comments).map((row) => (
        <CommentRowView
          key={row.key}
          row={row}
          renderComments={(comment, _isTopLevel, testPropsId) => (
            <View style={style.comment}>
              <CommentItem {...{ comment, reactions, testPropsId }} {...handlers} />
            </View>
          )}
          getReplies={showAll}
        />
      ))}
      <TouchableOpacity accessibilityRole="button" hitSlop={8} style={style.more} onPress={showAll}>
        <Image source={Images.refresh} style={style.moreIcon} />
        <Text allowFontScaling={false} style={style.moreText}>
          {t('commentKit.showMoreComments')}
        </Text>
      </TouchableOpacity>
    </View>
  );
}

const createStyle = ({ cornerRadius, spacing, theme: { colors }, typography }: AppDesign) => {
  const { P1, P2 } = colors.typographyAndIcon;
  return StyleSheet.create({
    container: { backgroundColor: colors.background.L1 },
    header: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'baseline',
      columnGap: spacing.xs,
      paddingHorizontal: spacing.s,
      paddingTop: spacing.s,
    },
    count: { ...typography.font.medium, ...typography.sizeAndSpacing.body.B2, color: P1 },
    sorting: {
      ...typography.font.regular,
      fontSize: typography.size.s,
      lineHeight: typography.lineHeight.s,
      color: P2,
    },
    comment: { paddingHorizontal: spacing.s },
    more: {
      flexDirection: 'row',
      alignItems: 'center',
      alignSelf: 'center',
      gap: spacing.xxs,
      marginVertical: spacing.xs,
      paddingHorizontal: 14,
      paddingVertical: 6,
      borderWidth: 1,
      borderRadius: cornerRadius.s,
      borderColor: colors.stroke.P1,
    },
    moreIcon: { width: 16, height: 16, tintColor: P1 },
    moreText: { ...typography.font.regular, fontSize: typography.size.s, color: P1 },
  });
};
