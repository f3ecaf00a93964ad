/** An opaque value from the comment service; maps are keyed by its text. */
export type CommentId = string | number;

export const EMOTION_CATE_ID = 50;

/** How the comment service orders a list. */
export const SORT_BY_POPULARITY = '1';
export const SORT_BY_TIME = '0';
/** In the order they are offered. */
export const CommentSortType = { SORT_BY_POPULARITY, SORT_BY_TIME } as const;
export type CommentSortType = (typeof CommentSortType)[keyof typeof CommentSortType];

/** The list of all comments, and the short one under an article. */
export const CommentDisplayMode = { NORMAL: 'normal', PREVIEW: 'preview' } as const;
export type CommentDisplayMode = (typeof CommentDisplayMode)[keyof typeof CommentDisplayMode];

export const NORMAL_PAGE_SIZE = 10;
export const PREVIEW_PAGE_SIZE = 3;

/** How long a comment stays marked after it was sent, in milliseconds. */
export const HIGHLIGHT_COMMENT_STYLE_TIME = 3000;

export interface CommentReactions {
  /** One entry for each emoticon the service lists for the comment. */
  reactionCounts: { count: number; id: number; type: string }[];
  totalCount: number;
  /** The reader's own emoticon. */
  userReaction: number | null;
}

export interface CommentRecord {
  id: CommentId;
  /** The top-level comment that this one answers. */
  parentId: string | null;
  authorUserId: string;
  /** Empty for a sticker. */
  content: string;
  attachmentUrl: string | null;
  /** Seconds since 1970. */
  createdAt: number;
  isEdited: boolean;
  socialReactions: CommentReactions;
  userImageUrl: string;
  userName: string;
}

/** How far a list has been loaded. */
interface ListProgress {
  commentIds: CommentId[];
  count: number;
  isEndOfComments: boolean;
  isFetchingComments: boolean;
  /** Empty for the first page. */
  loadMoreKey: string;
}
export interface CommentListInfo extends ListProgress {
  previewCommentIds?: CommentId[];
  /** Of the comments that are listed. */
  sortType?: string;
  /** The last request brought nothing. */
  hasFailed?: boolean;
}
export type ReplyInfo = ListProgress;

/** A comment with what is loaded of its answers. */
export interface SelectedComment extends CommentRecord {
  replyInfo?: ReplyInfo;
  replies?: SelectedComment[];
}

export interface Emoticon {
  id: number;
  imageUrl: string;
  title: string;
  type: string;
}
export type EmoticonMap = Record<string, Emoticon>;

export interface Sticker {
  id: number;
  imageEndPoint: string;
  title: string;
  type: string;
  weight: number;
}
export interface StickerSet {
  id: number;
  name: string;
  type: string | null;
  /** Stands before the end points of the set's pictures. */
  imageDomain: string;
  coverImageEndPoint: string;
  stickers: Sticker[];
}

export interface ReportType {
  id: string | number;
  title: string;
}

export interface CommentUserInfo {
  userId: string;
  userToken: string;
}
