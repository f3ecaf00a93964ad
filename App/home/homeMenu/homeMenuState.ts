/*
 * Holds the tabs of the home screen and whether a menu has arrived yet. `homeMenuSuccess` fills
 * both, and the selectors hand out either the raw list or one that is fit to draw.
 */
import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { t } from '../../localisation/i18n';
import { getHotTagsSelector } from '../../search/hotTagsState';
import type { RootState } from '../../shell/store/rootState';
import { replaceIfChanged } from '../../utilities/replaceIfChanged';
import { FIXED, MenuActionType, type MenuItem } from './menuMapping';

export type HomeMenuState = { isHomeMenuFetchedV2: boolean; menuItemsV2: MenuItem[] };

const RECOMMEND_TAB: MenuItem = {
  id: 1,
  name: t('recommend'),
  actionType: MenuActionType.RECOMMEND,
  actionLink: '',
  children: [],
  desc: FIXED,
};

/**
 * Gives the screen one tab before the first reply, and again whenever the stored list is empty.
 * The fallback is the same array each time, so it causes no needless redraw.
 */
export const initialState: HomeMenuState = { isHomeMenuFetchedV2: false, menuItemsV2: [RECOMMEND_TAB] };

const homeMenuSlice = createSlice({
  name: 'homeMenu',
  initialState,
  reducers: {
    // The flag is set for an empty or unchanged list too: it tells that a reply came, not that it
    // held tabs.
    homeMenuSuccess: (state, { payload }: PayloadAction<MenuItem[]>) => {
      replaceIfChanged(state, 'menuItemsV2', payload);
      state.isHomeMenuFetchedV2 = true;
    },
  },
});

export const { homeMenuSuccess } = homeMenuSlice.actions;
export const { reducer } = homeMenuSlice;

/** The list as stored: it may be empty. */
export const menuItemV2Selector = (state: RootState) => state.homeMenu.menuItemsV2;

/** The tabs to draw: the home screen needs at least one. */
export const homeTabsSelector = createSelector(menuItemV2Selector, (menuItems) =>
  menuItems?.length ? menuItems : initialState.menuItemsV2,
);

export const isHomeMenuFetchedSelector = (state: RootState) => state.homeMenu.isHomeMenuFetchedV2;

/**
 * The first hot tag, or undefined while there are none, which lets a caller fall back to its own
 * text.
 */
export const searchPlaceholderSelector = (state: RootState): string | undefined =>
  getHotTagsSelector(state)[0];
