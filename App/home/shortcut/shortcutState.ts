/*
 * Keeps the shortcut data in one Redux slice: the menu and services to choose from, the default
 * and pinned lists, and the reader's own list. The fetched lists are written through
 * `replaceIfChanged`, while the reader's list is assigned directly.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '../../shell/store/rootState';
import { replaceIfChanged } from '../../utilities/replaceIfChanged';

export const ShortcutDataTypeOptions = { DYNAMIC_MENU: 'DYNAMIC_MENU', SERVICES: 'SERVICES' } as const;

export type ShortcutData = {
  /**
   * Begins with a prefix for its source, as in `service_3` or `dynamicMenu_9`. Saved shortcuts are
   * matched with current ones by it.
   */
  id: string;
  title: string;
  imagePath: string;
  actionLink: string;
  /**
   * The target: an action and the id it applies to. `linkId` is a string even where the service
   * sends a number, and on a menu item with a custom URL it holds the whole link.
   */
  sourceData: { linkAction: string; linkId: string };
  type: (typeof ShortcutDataTypeOptions)[keyof typeof ShortcutDataTypeOptions];
  /** Only on items of the dynamic channel menu. */
  children?: ShortcutData[] | null;
};

export type ShortcutState = {
  /**
   * Starts empty like `services`, so an empty array here doesn't tell whether the menu has been
   * fetched.
   */
  menus: ShortcutData[];
  services: ShortcutData[];
  /** The lists are null until they are first fetched or saved. */
  defaultList: ShortcutData[] | null;
  pinnedShortCutList: ShortcutData[] | null;
  /**
   * An empty array is a choice of the reader's and is respected; only null brings in the default
   * list.
   */
  userList: ShortcutData[] | null;
  /**
   * Once true, the bar stops offering the first edit until `resetUserShortcutList` runs.
   */
  userEnteredShortcutScreen: boolean;
};

export const initialState: ShortcutState = {
  menus: [],
  services: [],
  defaultList: null,
  pinnedShortCutList: null,
  userList: null,
  userEnteredShortcutScreen: false,
};

const shortcutSlice = createSlice({
  name: 'shortcut',
  initialState,
  reducers: {
    updateDynamicMenuList: (state, { payload }: PayloadAction<ShortcutData[]>) => {
      replaceIfChanged(state, 'menus', payload);
    },
    updateServiceList: (state, { payload }: PayloadAction<ShortcutData[]>) => {
      replaceIfChanged(state, 'services', payload);
    },
    updateDefaultShortcutList: (state, { payload }: PayloadAction<ShortcutData[]>) => {
      replaceIfChanged(state, 'defaultList', payload);
    },
    updatePinnedShortcutList: (state, { payload }: PayloadAction<ShortcutData[]>) => {
      replaceIfChanged(state, 'pinnedShortCutList', payload);
    },
    // Null is accepted so that a refresh can write back a list that was never saved without
    // turning it into an empty one.
    updateUserShortcutList: (state, { payload }: PayloadAction<ShortcutData[] | null>) => {
      state.userList = payload;
    },
    userhadEnteredShortcutScreen: (state) => {
      state.userEnteredShortcutScreen = true;
    },
    // The list and the flag go back together: the default list shows again, and the first edit is
    // offered again if the configuration enables it.
    resetUserShortcutList: (state) => {
      state.userList = null;
      state.userEnteredShortcutScreen = false;
    },
  },
});

export const {
  updateDynamicMenuList,
  updateServiceList,
  updateDefaultShortcutList,
  updatePinnedShortcutList,
  updateUserShortcutList,
  userhadEnteredShortcutScreen,
  resetUserShortcutList,
} = shortcutSlice.actions;
export const { reducer } = shortcutSlice;

export const userListSelector = (state: RootState) => state.shortcut.userList;
