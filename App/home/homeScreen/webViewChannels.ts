/*
 * Finds out which channels are shown as web pages and builds their addresses, and matches menu
 * items with channels. getWebViewChannelData checks list parameters against the configured id
 * lists and returns the page and placeholder addresses of a match. The matching helpers below
 * compare ids as text, so 12 and '12' count as the same channel.
 */
import { ChannelListType } from '../../article/renderObjects/articleRenderObject';
import { getBuildConfig } from '../../Config/buildConfig';
import { type ListId, type ListInfo, type ListParams, ListType } from '../../lists/listTypes';
import { MenuActionType, type MenuItem, WebViewChannelDataTypeOptions } from '../homeMenu/menuMapping';

/** A channel that is shown as a page of the service's web site. */
export type WebViewChannelData = {
  id: ListId;
  url: string;
  placeholderUrl: string;
  type: keyof typeof WebViewChannelDataTypeOptions;
};

const getSiteUrl = (path: string) => `https://www.${getBuildConfig('WEB_HOSTNAME')}/${path}`;

export const getChannelUrlById = (id: ListId) => getSiteUrl(`channel/${id}`);
export const getZoneUrlById = (id: ListId) => getSiteUrl(`zone/${id}`);
/**
 * The configured value is a prefix to which the id is joined directly, with no slash added: id 12
 * gives the prefix followed by '12.jpg'.
 */
export const getChannelPlaceholderUrlById = (id: ListId) =>
  `${getBuildConfig('WEBVIEW_CHANNEL_PLACEHOLDER_URL')}${id}.jpg`;
export const getZonePlaceholderUrlById = (id: ListId) =>
  `${getBuildConfig('WEBVIEW_ZONE_PLACEHOLDER_URL')}${id}.jpg`;

/** Menus and links carry ids as text, the configuration may carry them as numbers. */
export const isWebViewChannel = (ids: readonly ListId[] | null | undefined, id: ListId): boolean =>
  ids?.some((candidate) => String(candidate) === String(id)) ?? false;

export function getWebViewChannelData(
  channelIds: readonly ListId[] | undefined,
  zoneIds: readonly ListId[] | undefined,
  listParams?: ListParams,
): WebViewChannelData | undefined {
  // With no parameters listType is undefined, so neither branch below matches and the result is
  // undefined.
  const { categoryId = '', listType, zoneId = '' } = listParams ?? {};
  // The list type picks which id list is searched, so a category and a zone that share an id
  // aren't mixed up: category 7 is looked up in channelIds only, zone 7 in zoneIds only.
  if (listType === ListType.CATEGORY_ARTICLE && isWebViewChannel(channelIds, categoryId)) {
    return {
      id: categoryId,
      url: getChannelUrlById(categoryId),
      placeholderUrl: getChannelPlaceholderUrlById(categoryId),
      type: WebViewChannelDataTypeOptions.CHANNEL,
    };
  }
  if (listType === ListType.ZONE && isWebViewChannel(zoneIds, zoneId)) {
    return {
      id: zoneId,
      url: getZoneUrlById(zoneId),
      placeholderUrl: getZonePlaceholderUrlById(zoneId),
      type: WebViewChannelDataTypeOptions.ZONE,
    };
  }
  return undefined;
}

/**
 * Tags count as channels here, although getWebViewChannelData never gives a page for them.
 */
const CHANNEL_TYPES: Partial<Record<string, ChannelListType>> = {
  [MenuActionType.CATEGORY]: ChannelListType.CATEGORY,
  [MenuActionType.ZONE]: ChannelListType.ZONE,
  [MenuActionType.TAG]: ChannelListType.TAG,
};

/** The channel that a menu item stands for, if it is one. */
function getListInfo({ actionLink, actionType, name }: MenuItem): ListInfo | undefined {
  // Undefined for items such as the recommended feed or an issue, and the && passes that on as
  // "not a channel".
  const listType = CHANNEL_TYPES[actionType];
  return listType && { listId: actionLink, listName: name, listType };
}

/** Whether a menu item stands for the channel. */
export function isMenuItem(listInfo: ListInfo | null | undefined, menuItem: MenuItem): boolean {
  const itemInfo = getListInfo(menuItem);
  // Tests for null and undefined rather than for falsy values, so that an id of 0 is still
  // compared.
  if (!itemInfo || listInfo?.listId === undefined || listInfo.listId === null) return false;
  // Both type and id must agree: a tag and a zone with the id '5' are different channels.
  return itemInfo.listType === listInfo.listType && String(itemInfo.listId) === String(listInfo.listId);
}

/**
 * False for a missing name and for an empty one.
 */
export const isFullListInfo = (listInfo: ListInfo): boolean => Boolean(listInfo.listName);

/**
 * Compares the link alone, not the action type. The first match in menu order gives the name, and
 * undefined means that no item has this link.
 */
export const getChannelNameByChannelId = (
  channelId: ListId,
  menuItems: readonly MenuItem[],
): string | undefined => menuItems.find(({ actionLink }) => String(actionLink) === String(channelId))?.name;
