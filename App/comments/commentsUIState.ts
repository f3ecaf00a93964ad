import { createSlice } from '@reduxjs/toolkit';

export type AppCommentUIState = {
  editorState: Record<string, unknown>;
  latestComment: Record<string, unknown>;
};
export type CommentsUIState = Record<string, AppCommentUIState>;

export const initialState: CommentsUIState = {};

export const { reducer } = createSlice({ name: 'commentsUI', initialState, reducers: {} });
