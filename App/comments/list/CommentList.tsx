import { type ReactElement, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import {
  FlatList,
  type ListRenderItem,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
} from 'react-native';
import { RefreshControl } from '../../../platform/refreshControl';
import { unheldRows } from '../../../platform/unheldRows';
import { spacing } from '../../design/kit/tokens';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { refreshStyle } from '../../lists/commonListScreen/refreshStyle';
import type { CommentId, CommentRecord, SelectedComment } from '../commentTypes';
import { type CommentRowProps, CommentRowView } from './CommentRowView';
import { type CommentRow, findRowAbove, getCommentRows } from './commentRows';

interface CommentListProps extends Pick<CommentRowProps, 'getReplies' | 'renderComments'> {
  comments: SelectedComment[];
  isFetchingComments: boolean;
  /** The last request failed: the next page waits for the reader to move on. */
  hasFailed?: boolean;
  /** Comments in another order are on their way. */
  isReordering?: boolean;
  loadMoreComments?: () => void;
  /** Without it the list can't be pulled. */
  refreshComments?: () => void;
  /** The comment that was just sent: the list shows it and marks it. */
  latestComment?: CommentRecord;
  onScrollToLatestComment?: (comment: CommentRecord) => void;
  replyingToComment: CommentRecord | null;
  /** Of the comments on show. */
  sortType: string;
  renderHeader?: () => ReactElement | null;
  renderFooter?: () => ReactElement | null;
  renderListEmptyComponent?: () => ReactElement | null;
}

const keyOf = ({ key }: CommentRow) => key;

export function CommentList(props: CommentListProps) {
  const { comments, getReplies, hasFailed, isFetchingComments, isReordering = false } = props;
  const { latestComment, refreshComments, renderComments, replyingToComment, sortType } = props;
  const { spinner } = useThemeStyle(refreshStyle);
  const listRef = useRef<FlatList<CommentRow>>(null);
  const rows = useMemo(() => getCommentRows(comments), [comments]);

  const [isPulled, setIsPulled] = useState(false);
  useEffect(() => {
    if (!isFetchingComments) setIsPulled(false);
  }, [isFetchingComments]);

  const scrollTo = (id: CommentId) => {
    const index = findRowAbove(rows, id);
    if (index >= 0) listRef.current?.scrollToIndex({ index, viewPosition: 0 });
  };
  const showLatest = useEffectEvent((latest: CommentRecord) => {
    // A new answer is the first one under the comment it belongs to.
    const isEdited = rows.some(({ comment }) => comment.id === latest.id && comment.isEdited);
    scrollTo(isEdited ? latest.id : (latest.parentId ?? latest.id));
    props.onScrollToLatestComment?.(latest);
  });
  const showReplied = useEffectEvent(({ id }: CommentRecord) => scrollTo(id));

  const shown = useRef({ isReordering, latestComment, replyingToComment, sortType });
  useEffect(() => {
    const before = shown.current;
    shown.current = { isReordering, latestComment, replyingToComment, sortType };
    // Back to the former order before the other one came: the list begins anew, too.
    const isBack = before.isReordering && !isReordering && !hasFailed;
    if (latestComment && latestComment !== before.latestComment) showLatest(latestComment);
    else if (replyingToComment && replyingToComment !== before.replyingToComment)
      showReplied(replyingToComment);
    else if (sortType !== before.sortType || isBack)
      listRef.current?.scrollToOffset({ offset: 0, animated: false });
  }, [hasFailed, isReordering, latestComment, replyingToComment, sortType]);

  const isNewAtEnd = useRef(true);
  const askForMore = () => {
    isNewAtEnd.current = false;
    props.loadMoreComments?.();
  };
  const reachEnd = () => {
    // The notice of a failure changes the list's height, which brings its end near once more.
    if (!hasFailed || isNewAtEnd.current) askForMore();
  };
  // Where all rows of a list that was empty are drawn at once, it doesn't tell that they leave room for more.
  const wasEmpty = useRef(rows.length === 0);
  const fillUp = useEffectEvent(reachEnd);
  useEffect(() => {
    if (wasEmpty.current && rows.length > 0 && rows.length <= ROWS_AT_ONCE) fillUp();
    wasEmpty.current = rows.length === 0;
  }, [rows.length]);

  const drawRow: ListRenderItem<CommentRow> = ({ item }) => (
    <CommentRowView row={item} {...{ getReplies, latestComment, renderComments }} />
  );
  return (
    <FlatList
      ref={listRef}
      data={rows}
      extraData={latestComment}
      renderItem={drawRow}
      keyExtractor={keyOf}
      keyboardShouldPersistTaps="handled"
      style={unheldRows}
      contentContainerStyle={style.content}
      ListHeaderComponent={props.renderHeader?.()}
      ListFooterComponent={props.renderFooter?.()}
      ListEmptyComponent={props.renderListEmptyComponent?.()}
      initialNumToRender={ROWS_AT_ONCE}
      onEndReached={reachEnd}
      onEndReachedThreshold={END_REACHED_THRESHOLD}
      onScroll={(event) => {
        if (!isEndNear(event)) isNewAtEnd.current = true;
      }}
      onMomentumScrollBegin={(event) => {
        if (!isFetchingComments && isEndNear(event)) askForMore();
      }}
      onScrollToIndexFailed={ignoreRowsOutOfReach}
      refreshControl={
        refreshComments && (
          <RefreshControl
            refreshing={isFetchingComments && (isPulled || isReordering)}
            colors={[spinner.color]}
            progressBackgroundColor={spinner.backgroundColor}
            onRefresh={() => {
              setIsPulled(true);
              refreshComments();
            }}
          />
        )
      }
    />
  );
}

const ROWS_AT_ONCE = 10;
/** In heights of the list. */
const END_REACHED_THRESHOLD = 1;
const isEndNear = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
  const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
  const seen = contentOffset.y + layoutMeasurement.height;
  return contentSize.height - seen <= END_REACHED_THRESHOLD * layoutMeasurement.height;
};

const ignoreRowsOutOfReach = () => undefined;

const style = StyleSheet.create({ content: { paddingBottom: spacing.l } });
