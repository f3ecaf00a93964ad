/*
 * Keeps the bookmarked articles in a Redux slice, as pairs of id and type without duplicates.
 * Incoming ids are turned into strings both when adding and when removing, so that 12 and "12"
 * name the same bookmark.
 */
import { createSlice, current, type PayloadAction } from '@reduxjs/toolkit';
import uniqBy from 'lodash/uniqBy';

export type BookmarkItem = { id: string | number; type: string };
export type StoredBookmark = { id: string; type: string };
export type BookmarkState = { articles: StoredBookmark[] };

export const initialState: BookmarkState = { articles: [] };

export const toArticle = ({ id, type }: BookmarkItem): StoredBookmark => ({ id: String(id), type });

const bookmarkKey = ({ id, type }: StoredBookmark) => `${type}/${id}`;

const bookmarkSlice = createSlice({
  name: 'bookmarkSlice',
  initialState,
  reducers: {
    updateBookmark: (state, { payload }: PayloadAction<BookmarkItem[]>) => {
      // uniqBy keeps the first of equal keys: a bookmark stored before holds its place, and new
      // ones go to the end.
      state.articles = uniqBy([...current(state).articles, ...payload.map(toArticle)], bookmarkKey);
    },
    removeBookmark: (state, { payload }: PayloadAction<BookmarkItem[]>) => {
      const removed = new Set(payload.map(toArticle).map(bookmarkKey));
      state.articles = current(state).articles.filter((article) => !removed.has(bookmarkKey(article)));
    },
    removeAllBookmark: (state) => {
      state.articles = [];
    },
  },
});

export const { updateBookmark, removeBookmark, removeAllBookmark } = bookmarkSlice.actions;
export const { reducer } = bookmarkSlice;
