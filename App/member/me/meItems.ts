/*
 * Defines what the member page consists of: its sections and their order, the pictures for tiles
 * and services, the fixed general rows and the selectors for the configured items. Items from the
 * configuration are matched to the pictures here by their key. The selectors fall back to defaults
 * while the configuration has no such part.
 */
import { createSelector } from '@reduxjs/toolkit';
import type { ImageSourcePropType } from 'react-native';
import { appConfigSelector } from '../../Config/configSelectors';
import type { MeItemConfig } from '../../Config/defaultAppConfig';
import { Images } from '../../Images/images';

/**
 * The values serve as React keys and as the keys of the section table in MeScreen, so they must
 * differ from each other.
 */
export const MeScreenItems = {
  Header: 'member_header',
  Operations: 'member_operations',
  Services: 'service_items',
  General: 'general_items',
} as const;

/** The sections of the screen, from top to bottom. */
export const ME_SCREEN_FLAT_LIST_ITEMS = [
  MeScreenItems.Header,
  MeScreenItems.Operations,
  MeScreenItems.Services,
  MeScreenItems.General,
] as const;

/**
 * The values are compared with the keys of configured items. Changing one here breaks the match,
 * and that tile loses its icon.
 */
export const MEMBER_OPERATIONS = {
  BOOK_MARK: 'bookMark',
  COUPON: 'coupon',
  DONATE: 'donate',
  EVENT: 'event',
  FRONT_END: 'frontEnd',
  POST: 'post',
  SERVICE_BOOK: 'serviceBook',
  SHOPPING: 'shopping',
  WALLET: 'wallet',
} as const;

/** The icon of each tile; a key that isn't here has none. */
export const OPERATION_ITEMS_MAP: Partial<Record<string, ImageSourcePropType>> = {
  [MEMBER_OPERATIONS.BOOK_MARK]: Images.icoMemberBookMark,
  [MEMBER_OPERATIONS.COUPON]: Images.icoMemberCoupon,
  [MEMBER_OPERATIONS.DONATE]: Images.icoMemberDonate,
  [MEMBER_OPERATIONS.EVENT]: Images.icoMemberEvent,
  [MEMBER_OPERATIONS.FRONT_END]: Images.icoMemberPoint,
  [MEMBER_OPERATIONS.POST]: Images.icoMemberPost,
  [MEMBER_OPERATIONS.SERVICE_BOOK]: Images.icoMemberServiceBook,
  [MEMBER_OPERATIONS.SHOPPING]: Images.icoMemberShopping,
  [MEMBER_OPERATIONS.WALLET]: Images.icoMemberWalletAngled,
};

/** Where events call a tile otherwise than its key does. */
export const trackButtonLabels: Partial<Record<string, string>> = {
  [MEMBER_OPERATIONS.FRONT_END]: 'member_centre',
  [MEMBER_OPERATIONS.POST]: 'social_profile',
};

/** The banner of each service, with its name in the picture. */
export const SERVICE_MATERIALS_MAP: Partial<Record<string, ImageSourcePropType>> = {
  hotline: Images.serviceBanner.hotline,
  radio: Images.serviceBanner.radio,
  tour: Images.serviceBanner.tour,
};

export const GENERAL_OPERATIONS = { HELP_CENTER: 'helpCenter', SETTINGS: 'settings' } as const;

/**
 * Key and icon are closed unions, so a new row needs its names added to the types first.
 */
export interface GeneralItem {
  key: (typeof GENERAL_OPERATIONS)[keyof typeof GENERAL_OPERATIONS];
  icon: 'icoHelpCenter' | 'icoSettingCenter';
  /** Of the text table. */
  title: string;
}
export const GENERAL_ITEMS: readonly GeneralItem[] = [
  { key: GENERAL_OPERATIONS.HELP_CENTER, icon: 'icoHelpCenter', title: 'gotoHelpCenter' },
  { key: GENERAL_OPERATIONS.SETTINGS, icon: 'icoSettingCenter', title: 'gotoSettings' },
];

/**
 * Shared so that the fallback is the same array each time. A new empty array on each recomputation
 * would look like a change to the components that select it.
 */
const NO_ITEMS: MeItemConfig[] = [];

/**
 * Each field has its own fallback, so a partly filled configuration works as well as an absent
 * one.
 */
const meSelector = createSelector(appConfigSelector, ({ me }) => ({
  accountIdPlaceholder: me?.accountIdPlaceholder ?? '',
  operationItems: me?.operationItems ?? NO_ITEMS,
  serviceItems: me?.serviceItems ?? NO_ITEMS,
}));
export const meAccountIdPlaceholderSelector = createSelector(meSelector, (me) => me.accountIdPlaceholder);
/**
 * Picks out a single field, so a component renders again only when that list changes, although
 * meSelector builds a new object whenever the configuration does.
 */
export const meOperationItemsSelector = createSelector(meSelector, (me) => me.operationItems);
export const meServiceItemsSelector = createSelector(meSelector, (me) => me.serviceItems);
