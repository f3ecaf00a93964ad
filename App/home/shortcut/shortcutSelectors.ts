import { createSelector } from '@reduxjs/toolkit';
import isEmpty from 'lodash/isEmpty';
import {
  excludedInvalidShortcutIdsSelector,
  isEnableShortcutFirstEditSelector,
} from '../../Config/configSelectors';
import type { RootState } from '../../shell/store/rootState';
import { getSelectableShortcuts, getShortcutIdMapping } from './shortcutMapping';
import { type ShortcutData, ShortcutDataTypeOptions, userListSelector } from './shortcutState';

/** The sections of the home screen's shortcut bar. */
export const SHORTCUT_KEY = { ORIGINAL: 'shortcut', PINNED: 'pinned_shortcut' } as const;

/** The tabs of the shortcut editor. */
export const TAB_INDEX = { ALL_SHORT_CUT: 0, MY_SHORT_CUT: 1 } as const;
/** How analytics know a visit of the editor. */
export const MODE_STATE = { FIRST_TIME: 'first_time', SELF_EDIT: 'self_edit' } as const;

/** Stands for a shortcut that is still on its way. */
export type ShortcutPlaceholder = Partial<Record<keyof ShortcutData, undefined>>;
export type ShortcutBarSection = {
  key: (typeof SHORTCUT_KEY)[keyof typeof SHORTCUT_KEY];
  data: readonly (ShortcutData | ShortcutPlaceholder)[];
};

const NONE: ShortcutData[] = [];
const PLACEHOLDERS: ShortcutPlaceholder[] = [{}, {}, {}, {}];

export const defaultListSelector = (state: RootState) => state.shortcut.defaultList;
export const dynamicMenuSelector = (state: RootState) => state.shortcut.menus;
export const servicesSelector = (state: RootState) => state.shortcut.services;
export const pinnedShortcutSelector = (state: RootState) => state.shortcut.pinnedShortCutList ?? NONE;

/** The reader's own list, even an empty one, or the default list until the reader saves one. */
export const homeShortcutBarSelector = (state: RootState) =>
  userListSelector(state) ?? defaultListSelector(state);

export const userEnteredShortcutScreenSelector = (state: RootState): boolean =>
  state.shortcut.userEnteredShortcutScreen ?? false;

export const isShortcutFirstEditSelector = (state: RootState): boolean =>
  !userEnteredShortcutScreenSelector(state) && isEnableShortcutFirstEditSelector(state);

/** Shortcuts that are still on their way take the same room as those that are there. */
export const isShortcutListEmptySelector = (state: RootState): boolean =>
  homeShortcutBarSelector(state)?.length === 0 && pinnedShortcutSelector(state).length === 0;

export const shortcutBarSectionsSelector = createSelector(
  pinnedShortcutSelector,
  homeShortcutBarSelector,
  (pinned, home): ShortcutBarSection[] => {
    const data = home ?? PLACEHOLDERS;
    return [
      ...(pinned.length > 0 ? [{ key: SHORTCUT_KEY.PINNED, data: pinned }] : []),
      ...(data.length > 0 ? [{ key: SHORTCUT_KEY.ORIGINAL, data }] : []),
    ];
  },
);

/** Whatever the reader can choose. */
export const allShortcutsSelector = createSelector(
  servicesSelector,
  dynamicMenuSelector,
  getSelectableShortcuts,
);

export interface ShortcutSection {
  category: 'channel' | 'service';
  items: readonly ShortcutData[];
}

/** The sections of the editor's tab with everything. */
export const shortcutSectionSelector = createSelector(
  dynamicMenuSelector,
  servicesSelector,
  (menus, services): ShortcutSection[] =>
    [
      { category: 'channel' as const, items: menus ?? NONE },
      { category: 'service' as const, items: services ?? NONE },
    ].filter(({ items }) => items.length > 0),
);

/** Shortcuts whose service or channel is nowhere. */
const invalidShortcutsSelector = createSelector(
  homeShortcutBarSelector,
  servicesSelector,
  dynamicMenuSelector,
  (home, services, menu) => {
    const existing = getShortcutIdMapping(services, menu);
    return home?.filter(({ id }) => !existing.has(id)) ?? NONE;
  },
);

/** A shortcut is gone only from a list that has come: an empty one tells nothing. */
const isReportedSelector = createSelector(
  excludedInvalidShortcutIdsSelector,
  servicesSelector,
  dynamicMenuSelector,
  (excluded, services, menus) =>
    ({ sourceData, type }: ShortcutData) => {
      const list = type === ShortcutDataTypeOptions.SERVICES ? services : menus;
      return !isEmpty(list) && !excluded.includes(sourceData.linkId);
    },
);

/** The ones that the reader is told about. */
export const filteredInvalidShortcutsSelector = createSelector(
  invalidShortcutsSelector,
  isReportedSelector,
  (invalid, isReported) => invalid.filter(isReported),
);

/** The ones that stay without notice. */
export const excludedInvalidShortcutSelector = createSelector(
  invalidShortcutsSelector,
  isReportedSelector,
  (invalid, isReported) => invalid.filter((shortcut) => !isReported(shortcut)),
);
