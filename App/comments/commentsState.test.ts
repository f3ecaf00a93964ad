/*
 * Runs the comments reducer on pages built from wire data and checks what a reader would see: the
 * order of threads, the counts, the failure flag and the reactions. The helpers make wire
 * comments, decode them with the service's own decoder and fold actions over the starting state,
 * so decoding, reducer and selectors are tested together. Most cases start from the same page, in
 * which comment 1 has five answers, two of them loaded, and comment 2 has none loaded.
 */
import { TokenTypes } from '../session/tokens/tokensState';
import type { RootState } from '../shell/store/rootState';
import { commentsSelector, hasFailedCommentsSelector } from './commentsSelectors';
import {
  addCommentReactionRequest,
  addCommentSuccess,
  addReplySuccess,
  type CommentsState,
  deleteCommentSuccess,
  getCommentRequest,
  getCommentSuccess,
  getReplySuccess,
  reducer,
  reportCommentSuccess,
} from './commentsState';
import { CommentDisplayMode, type CommentRecord } from './commentTypes';
import { decodeComment, decodeCommentPage, decodeComments, type WireComment } from './service/commentWire';

const appType = 'zelo';
const thread = { appType, mainId: '9' };

/**
 * Odd ids share one author and even ids another; the case of the reported reader relies on this.
 */
const wire = (id: number, more?: WireComment): WireComment => ({
  id,
  commentContent: `${id}`,
  commentUserId: `zelo_${id % 2}`,
  ...more,
});
const reply = (id: number, parentId: number) => wire(id, { commentParentId: parentId });

/**
 * The count is passed as text, so the decoder has to turn it into a number before the reducer
 * calculates with it.
 */
const page = (commentList: WireComment[], { count = 20, isReload = false } = {}) =>
  getCommentSuccess({
    ...thread,
    ...decodeCommentPage({ commentList, count: `${count}`, hasMore: true, loadMoreKey: 'k' }),
    displayMode: CommentDisplayMode.NORMAL,
    isReload,
    sortType: '1',
  });
/**
 * An action of no known type makes the reducer return its starting state, from which the given
 * actions are applied in order.
 */
const run = (...actions: Parameters<typeof reducer>[1][]) =>
  actions.reduce<CommentsState>(reducer, reducer(undefined, { type: '' }));

/**
 * One row for each top-level comment: its id, then those of its answers, as in [1, 11, 12].
 */
const shown = (comments: CommentsState) =>
  commentsSelector(
    appType,
    thread.mainId,
  )({ comments } as RootState).map(({ id, replies = [] }) => [id, ...replies.map((answer) => answer.id)]);
const countOf = (comments: CommentsState) => comments[appType].commentInfos[thread.mainId].count;
const recordOf = (comments: CommentsState, id: number): CommentRecord => comments[appType].commentMap[id];

const threaded = page([wire(1, { childrenCount: 5, children: [reply(11, 1), reply(12, 1)] }), wire(2)]);

it('shows each comment once, also when pages overlap', () => {
  // Answer 13 arrives twice, first as a sent one, which goes to the front, then in a page with 12.
  // Both keep the places they had: 13, 11, 12.
  const replies = decodeComments([reply(12, 1), reply(13, 1)]).comments;
  const state = run(
    threaded,
    page([wire(2), wire(3)]),
    addReplySuccess({ ...thread, comment: decodeComment(reply(13, 1)) }),
    getReplySuccess({ appType, commentId: 1, hasMore: false, loadMoreKey: '', replies, replyIds: [12, 13] }),
  );
  expect(shown(state)).toEqual([[1, 13, 11, 12], [2], [3]]);
});

it('takes a list that comes after all for no failed one', () => {
  // The token failure marks the list as failed because its request is still open; the page that
  // follows has to take the mark away.
  const state = run(
    getCommentRequest(thread),
    { type: TokenTypes.GET_COMMENT_ACCESS_TOKEN_FAILURE },
    page([wire(1)]),
  );
  expect(hasFailedCommentsSelector(appType, thread.mainId)({ comments: state } as RootState)).toBe(false);
});

it("knows the reader's own reaction and adds up, also when numbers come as texts", () => {
  // Emoticon 5 falls from 3 to 2 when the reader leaves it, and 6, listed without a number, rises
  // from 0 to 1. The total goes from 3 to 2 and back to 3.
  const emoticon = {
    socialReactionNum: [{ id: '5', num: '3' }, { id: 6 }],
    socialReactionTotalNum: '3',
    socialReactioning: '5',
  };
  const state = run(
    page([wire(1, { emoticon } as object), wire(2, { emoticon: { socialReactioning: '0' } } as object)]),
    addCommentReactionRequest({ appType, commentId: 1, reactionId: 6 }),
  );
  expect(recordOf(state, 1).socialReactions).toMatchObject({
    reactionCounts: [
      { id: 5, count: 2 },
      { id: 6, count: 1 },
    ],
    totalCount: 3,
    userReaction: 6,
  });
  expect(recordOf(state, 2).socialReactions.userReaction).toBeNull();
});

it('counts a new comment once that a list has brought before its send is confirmed', () => {
  const listed = run(threaded);
  // Comment 1 and its answer 11 are in the page already, so their confirmations must change
  // neither the item's count nor the thread.
  const [comment, answer] = [1, 11].map((id) => recordOf(listed, id));
  const confirmed = run(
    threaded,
    addCommentSuccess({ ...thread, comment }),
    addReplySuccess({ ...thread, comment: answer }),
  );
  expect(countOf(confirmed)).toBe(countOf(listed));
  expect(confirmed[appType].replyInfos[1]).toEqual(listed[appType].replyInfos[1]);
});

it('counts what a deletion takes away, never below nothing', () => {
  const state = run(threaded);
  const withoutReply = reducer(state, deleteCommentSuccess({ ...thread, comment: recordOf(state, 11) }));
  expect([countOf(withoutReply), withoutReply[appType].replyInfos[1].count]).toEqual([19, 4]);
  // The comment would take itself and three answers from a count of 2, which gives -2 and is held
  // at 0.
  const few = run(page([wire(1, { childrenCount: 3 })], { count: 2 }));
  expect(countOf(reducer(few, deleteCommentSuccess({ ...thread, comment: recordOf(few, 1) })))).toBe(0);
});

it('hides all that a reported reader wrote, and counts it where it stood', () => {
  // The same author also wrote comment 5 under item 10, whose count must fall from 4 to 3 although
  // the report was made under item 9.
  const elsewhere = { ...page([wire(5)], { count: 4 }) };
  const state = run(threaded, { ...elsewhere, payload: { ...elsewhere.payload, mainId: '10' } });
  const comment = recordOf(state, 11);
  const reportType = { id: 1, title: '' };
  const after = reducer(state, reportCommentSuccess({ ...thread, comment, reportContent: '', reportType }));
  // Comment 1 has the same author as the reported answer 11, so its whole thread goes, including
  // 12 by someone else.
  expect(shown(after)).toEqual([[2]]);
  expect(after[appType].commentInfos[10].count).toBe(3);
});

it('moves the own reaction from one emoticon to another', () => {
  const socialReactionNum = [
    { id: 1, num: 3 },
    { id: 2, num: 1 },
  ];
  const emoticon = { socialReactionNum, socialReactionTotalNum: 4, socialReactioning: 1 };
  const state = run(page([wire(1, { emoticon })]));
  const react = (reactionId: number) =>
    recordOf(reducer(state, addCommentReactionRequest({ appType, commentId: 1, reactionId })), 1);
  expect(react(2).socialReactions).toMatchObject({
    reactionCounts: [{ count: 2 }, { count: 2 }],
    totalCount: 4,
    userReaction: 2,
  });
  // Emoticon 9 isn't listed for the comment: the old reaction is taken back, 4 to 3, and no new
  // one is set.
  expect(react(9).socialReactions).toMatchObject({ totalCount: 3, userReaction: null });
});
