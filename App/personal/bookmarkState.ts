import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import uniqBy from 'lodash/uniqBy';

export type BookmarkItem = { id: string | number; type: string };
export type StoredBookmark = { id: string; type: string };
export type BookmarkState = { articles: StoredBookmark[] };

export const initialState: BookmarkState = { articles: [] };

export const toArticle = ({ id, type }: BookmarkItem): StoredBookmark => ({ id: String(id), type });

const isSameBookmark = (a: StoredBookmark, b: StoredBookmark) => a.id === b.id && a.type === b.type;

const bookmarkSlice = createSlice({
  name: 'bookmarkSlice',
  initialState,
  reducers: {
    updateBookmark: (state, { payload }: PayloadAction<BookmarkItem[]>) => {
      state.articles = uniqBy(
        [...state.articles, ...payload.map(toArticle)],
        ({ id, type }) => `${type}/${id}`,
      );
    },
    removeBookmark: (state, { payload }: PayloadAction<BookmarkItem[]>) => {
      const removed = payload.map(toArticle);
      state.articles = state.articles.filter(
        (article) => !removed.some((item) => isSameBookmark(item, article)),
      );
    },
    removeAllBookmark: (state) => {
      state.articles = [];
    },
  },
});

export const { updateBookmark, removeBookmark, removeAllBookmark } = bookmarkSlice.actions;
export const { reducer } = bookmarkSlice;
