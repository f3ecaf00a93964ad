/*
 * Translates between the comment service's loose JSON and the complete records kept in the store.
 * Incoming comments, emoticons, stickers and report reasons go through keepShape with a table of
 * expected kinds, after which missing fields get defaults. Pages are split into an ordered list of
 * ids and maps of comments and threads by id, so order and content are stored apart. In the other
 * direction, fields are encoded as form data. The functions keep no state and dispatch nothing.
 */
import mapValues from 'lodash/mapValues';
import { isPlainRecord } from '../../session/profileDecoders';
import { encodeText } from '../../utilities/encodeText';
import { keepShape, type Shape } from '../../utilities/keepShape';
import type {
  CommentId,
  CommentRecord,
  Emoticon,
  EmoticonMap,
  ReplyInfo,
  ReportType,
  StickerSet,
} from '../commentTypes';

/** The comment service's own forms: nearly everything may be missing. */
type Loose<T> = { [Member in keyof T]?: T[Member] | null };

export type WireComment = Loose<{
  id: CommentId;
  commentParentId: string | number;
  commentUserId: string | number;
  commentContent: string;
  commentAttachment: string;
  commentCreatedAt: string | number;
  editSuccess: boolean;
  emoticon: Loose<{
    socialReactionNum: Loose<{ num: number; id: number; type: string }>[];
    socialReactionTotalNum: number;
    socialReactioning: number;
  }>;
  userimg: string;
  username: string;
  /**
   * The answers sent along with a comment, which may include nulls. They are read straight from
   * the sent comment by decodeComments and decodeReplyInfo, and don't become part of the decoded
   * record.
   */
  children: (WireComment | null)[];
  childrenCount: number;
}>;
type WireEmoticon = Loose<{ id: number; name: string; title: string; type: string }>;
type WireStickerSet = Loose<{
  stickerCategoryImage: string;
  stickerCategoryId: number;
  stickerCategoryDomain: string;
  stickerCategoryName: string;
  stickerCategoryType: string;
  stickerImgList: Loose<{ id: number; name: string; title: string; type: string; weight: number }>[];
}>;
type WireReportType = Loose<{ id: string | number; reportTypeTitle: string; reportTypeState: string }>;

/**
 * Tells keepShape which kind of value each field should have. The satisfies clause makes a name
 * that WireComment lacks fail to compile. children and childrenCount are absent here, so they have
 * to be read before a comment is decoded.
 */
const wireComment = {
  id: 'value',
  commentParentId: 'value',
  commentUserId: 'value',
  commentContent: 'text',
  commentAttachment: 'text',
  commentCreatedAt: 'value',
  editSuccess: 'flag',
  emoticon: {
    socialReactionNum: [{ num: 'number', id: 'number', type: 'text' }],
    socialReactionTotalNum: 'number',
    socialReactioning: 'number',
  },
  userimg: 'text',
  username: 'text',
} as const satisfies { [Field in keyof WireComment]: Shape };

/**
 * Serves the reactions and, with a weight added, the images of a sticker set.
 */
const wireEmoticon = { id: 'number', name: 'text', title: 'text', type: 'text' } as const;

const wireStickerSet = {
  stickerCategoryImage: 'text',
  stickerCategoryId: 'value',
  stickerCategoryDomain: 'text',
  stickerCategoryName: 'text',
  stickerCategoryType: 'text',
  stickerImgList: [{ ...wireEmoticon, weight: 'value' }],
} as const;

/**
 * reportTypeState is kept as text because decodeReportTypes compares it with '1' and drops reasons
 * in another state.
 */
const wireReportType = { id: 'value', reportTypeTitle: 'text', reportTypeState: 'text' } as const;

/** The readable members of a list that may be missing or have holes. */
const recordsOf = <T extends object>(list: readonly (T | null)[] | null | undefined): T[] =>
  Array.isArray(list) ? list.filter((member): member is T => isPlainRecord(member)) : [];

/**
 * The id may come as a number or as text. 0, '0', null and a missing value all give null, which
 * marks a top-level comment, while 42 gives '42'. getReplyTarget relies on that null.
 */
function decodeParentId(parentId: WireComment['commentParentId']): string | null {
  const text = String(parentId ?? '0');
  return text === '0' ? null : text;
}

export function decodeComment(sent: WireComment): CommentRecord {
  // If keepShape gives nothing back, the empty object lets each field take its default instead of
  // throwing.
  const wire = keepShape(sent, wireComment) ?? {};
  const { socialReactionNum, socialReactionTotalNum, socialReactioning } = wire.emoticon ?? {};
  // A date that is no number turns into NaN and so into 0, and a socialReactioning of 0 turns into
  // null, the same as having no reaction. The fields with ?? keep a 0 or false that was sent.
  return {
    id: wire.id ?? '',
    parentId: decodeParentId(wire.commentParentId),
    authorUserId: String(wire.commentUserId ?? ''),
    content: wire.commentContent ?? '',
    attachmentUrl: wire.commentAttachment ?? null,
    createdAt: Number(wire.commentCreatedAt) || 0,
    isEdited: wire.editSuccess ?? false,
    socialReactions: {
      reactionCounts: (socialReactionNum ?? []).map(({ id, num, type }) => ({
        count: num ?? 0,
        id: id ?? -1,
        type: type ?? '',
      })),
      totalCount: socialReactionTotalNum ?? 0,
      userReaction: socialReactioning || null,
    },
    userImageUrl: wire.userimg ?? '',
    userName: wire.username ?? '',
  };
}

/**
 * 0 and false count as present here, unlike in a plain truth test, so a field with the number 0 is
 * still sent.
 */
const isPresent = <T>(value: T | null | undefined): value is T => value !== null && value !== undefined;
/**
 * Keeps the order of the comments and drops those without an id.
 */
const idsOf = (comments: readonly WireComment[]): CommentId[] =>
  comments.map(({ id }) => id).filter(isPresent);

/**
 * With two children and a childrenCount of 5, the thread isn't at its end and its loadMoreKey is
 * the id of the second child. A missing or unreadable count becomes 0, so the thread counts as
 * complete.
 */
function decodeReplyInfo({ children, childrenCount }: WireComment): ReplyInfo {
  const commentIds = idsOf(recordsOf(children));
  const count = Number(childrenCount) || 0;
  return {
    commentIds,
    count,
    isEndOfComments: commentIds.length >= count,
    isFetchingComments: false,
    loadMoreKey: String(commentIds.at(-1) ?? ''),
  };
}

/** The comments of a page and the answers that came with them. */
export function decodeComments(list: readonly WireComment[]) {
  // One level of answers is added to the list; the children of those answers are not.
  const children = list.flatMap((comment) => recordsOf(comment.children));
  // A comment without an id has no key to be stored under. Should an id occur twice, the later
  // entry wins, so an answer replaces a listed comment of the same id.
  const all = [...list, ...children].filter(({ id }) => isPresent(id));
  return {
    comments: Object.fromEntries(all.map((comment) => [comment.id, decodeComment(comment)])),
    replyInfos: Object.fromEntries(all.map((comment) => [comment.id, decodeReplyInfo(comment)])),
  };
}

type ListReply = Loose<{
  commentList: WireComment[];
  count: string | number;
  hasMore: boolean;
  loadMoreKey: string;
}>;

export function decodeCommentPage({ commentList, count, hasMore, loadMoreKey }: ListReply) {
  const list = recordsOf(commentList);
  const commentIds = idsOf(list);
  // Going through text treats 12 and '12' alike. A missing count becomes the text 'undefined' or
  // 'null', which parses to NaN and is dealt with below.
  const total = Number.parseInt(String(count), 10);
  return {
    ...decodeComments(list),
    commentInfo: {
      // Without a usable total there are at least as many as came.
      commentCount: Number.isNaN(total) ? commentIds.length : total,
      commentIds,
      hasMore: hasMore ?? false,
      loadMoreKey: String(loadMoreKey ?? ''),
    },
  };
}

type ReplyListReply = Loose<{ commentList: WireComment[]; sonHasMore: boolean; sonLoadMoreKey: string }>;

/** A page of answers comes with the last one first. */
export function decodeReplyPage({ commentList, sonHasMore, sonLoadMoreKey }: ReplyListReply) {
  // An answer with neither text nor attachment has nothing to show, and is left out of the replies
  // and of their ids.
  const list = recordsOf(commentList).filter(
    ({ id, commentAttachment, commentContent }) => id && (commentAttachment || commentContent),
  );
  // Ids sent as 9, 8, 7 come out as 7, 8, 9. The reversal works on the new array from idsOf, so
  // the service's list isn't changed. The key for the next page is the service's own here, not the
  // last id as in decodeReplyInfo.
  return {
    replies: decodeComments(list).comments,
    replyIds: idsOf(list).reverse(),
    hasMore: sonHasMore ?? false,
    loadMoreKey: String(sonLoadMoreKey ?? ''),
  };
}

/**
 * The service sends the image under name, and title holds the text that goes with it.
 */
const decodeEmoticon = ({ id, name, title, type }: WireEmoticon): Emoticon => ({
  id: id ?? -1,
  imageUrl: name ?? '',
  title: title ?? '',
  type: type ?? '',
});

/**
 * The default value covers undefined, but not null; a null goes on to keepShape, and the fallback
 * behind it gives an empty map if nothing comes back.
 */
export const decodeReactions = (list: Record<string, WireEmoticon> | null = {}): EmoticonMap =>
  mapValues(keepShape(list, { '*': wireEmoticon }) ?? {}, decodeEmoticon);

/**
 * The image domain is kept once on the set, while the cover and the stickers hold just their end
 * points. A missing id of a sticker or a missing weight becomes -1, a missing id of a set 0.
 */
export const decodeStickerSets = (sets: WireStickerSet[] | null = []): StickerSet[] =>
  (keepShape(sets, [wireStickerSet]) ?? []).map((set) => ({
    id: set.stickerCategoryId ?? 0,
    name: set.stickerCategoryName ?? '',
    type: set.stickerCategoryType ?? null,
    imageDomain: set.stickerCategoryDomain ?? '',
    coverImageEndPoint: set.stickerCategoryImage ?? '',
    stickers: (set.stickerImgList ?? []).map(({ id, name, title, type, weight }) => ({
      id: id ?? -1,
      imageEndPoint: name ?? '',
      title: title ?? '',
      type: type ?? '',
      weight: weight ?? -1,
    })),
  }));

/** The offered reasons: they stand among the other members of the reply. */
export const decodeReportTypes = (reply: object): ReportType[] =>
  (keepShape(Object.values(reply) as WireReportType[], [wireReportType]) ?? [])
    .filter(({ reportTypeState }) => reportTypeState === '1')
    .map(({ id, reportTypeTitle }) => ({ id: id ?? '', title: reportTypeTitle ?? '' }));

/**
 * null and undefined are allowed so that callers can pass optional fields as they are: an id of 7
 * with undefined content gives a single pair, for the id.
 */
type Field = string | number | null | undefined;

/** Fields without a value are left out. */
export const encodeCommentPostData = (fields: Record<string, Field>): string =>
  Object.entries(fields)
    .filter(([, value]) => isPresent(value))
    .map(([name, value]) => `${name}=${encodeText(value)}`)
    .join('&');
