import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

export type CommentUserInfo = { userId: string; userToken: string };

export type AppCommentState = {
  accessToken: string;
  apiDomain: string;
  appId: number | string;
  commentInfos: Record<string, unknown>;
  commentMap: Record<string, unknown>;
  emotionCategoryId: number;
  reactions: Record<string, unknown>;
  replyInfos: Record<string, unknown>;
  reportTypes: Record<string, unknown>;
  sortType: string;
  stickers: unknown[];
  userInfo: CommentUserInfo | null;
};
export type CommentsState = Record<string, AppCommentState>;

/** The app type under which the comment kit runs in this app. */
export const ZELO_COMMENT = 'zelo';
export const EMOTION_CATE_ID = 50;

export const INITIAL_APP_COMMENT_STATE: AppCommentState = {
  accessToken: '',
  apiDomain: '',
  appId: -1,
  commentInfos: {},
  commentMap: {},
  emotionCategoryId: EMOTION_CATE_ID,
  reactions: {},
  replyInfos: {},
  reportTypes: {},
  sortType: '0',
  stickers: [],
  userInfo: null,
};
export const initialState: CommentsState = {};

export type InitAppTypePayload = {
  appType: string;
  data: Partial<
    Pick<AppCommentState, 'accessToken' | 'apiDomain' | 'appId' | 'emotionCategoryId' | 'userInfo'>
  >;
};

const commentsSlice = createSlice({
  name: 'comments',
  initialState,
  reducers: {
    updateUserInfo: (
      state,
      { payload }: PayloadAction<{ appType: string; userInfo: CommentUserInfo | null }>,
    ) => {
      state[payload.appType] ??= freshAppCommentState();
      state[payload.appType].userInfo = payload.userInfo;
    },
    initAppTypeRequest: (state, { payload }: PayloadAction<InitAppTypePayload>) => {
      state[payload.appType] = { ...freshAppCommentState(), ...payload.data };
    },
  },
});

/** Every app type gets maps and lists of its own. */
function freshAppCommentState(): AppCommentState {
  return {
    ...INITIAL_APP_COMMENT_STATE,
    commentInfos: {},
    commentMap: {},
    reactions: {},
    replyInfos: {},
    reportTypes: {},
    stickers: [],
  };
}

export const { initAppTypeRequest, updateUserInfo } = commentsSlice.actions;
export const { reducer } = commentsSlice;

export const getCommentUserId = (appType: string, userId: string) =>
  appType === ZELO_COMMENT ? `${ZELO_COMMENT}_${userId}` : userId;
