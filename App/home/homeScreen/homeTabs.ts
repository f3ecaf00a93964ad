/*
 * Decides what each home tab shows. getTabScene takes a menu item and what is known of the reader,
 * and returns a tagged scene that tells the renderer which page to draw and with what data. It
 * settles fixed kinds first, then looks for channels shown as web pages, and falls back to a
 * native feed.
 */
import { type ListParams, ListType } from '../../lists/listTypes';
import { MenuActionType, type MenuItem } from '../homeMenu/menuMapping';
import { getWebViewChannelData, type WebViewChannelData } from './webViewChannels';

/** What a tab holds under the header. */
export type HomeTabScene =
  | { kind: 'feed'; listType: ListType }
  | { kind: 'guest' | 'emptySubscription' | 'issue' | 'webPage' | 'nothing' }
  | { kind: 'webViewChannel'; channel: WebViewChannelData };

export interface HomeReader {
  isLoggedIn: boolean;
  hasMyContentSubscriptions: boolean;
  webViewChannelIds: readonly string[];
  webViewZoneIds: readonly string[];
}

/** Names may repeat in a menu, routes may not. */
export const getTabRouteName = ({ name }: MenuItem, index: number): string => `${name}${index}`;

/**
 * Action types without an entry give undefined, which getTabScene turns into the 'nothing' scene.
 * ISSUE and CUSTOM_URL need no entry, since they return before the lookup.
 */
const FEEDS: Partial<Record<string, ListType>> = {
  [MenuActionType.RECOMMEND]: ListType.RECOMMEND,
  [MenuActionType.POPULAR]: ListType.HOT_ARTICLE,
  [MenuActionType.CATEGORY]: ListType.CATEGORY_ARTICLE,
  [MenuActionType.ZONE]: ListType.ZONE,
  [MenuActionType.TAG]: ListType.TAG,
  [MenuActionType.MY_CONTENT]: ListType.MY_CONTENT,
};

/**
 * Only categories and zones can be web view channels, so the other types get undefined and match
 * no configured id.
 */
function getListParams({ actionLink, actionType }: MenuItem): ListParams | undefined {
  switch (actionType) {
    case MenuActionType.CATEGORY:
      return { categoryId: actionLink, listType: ListType.CATEGORY_ARTICLE };
    case MenuActionType.ZONE:
      return { zoneId: actionLink, listType: ListType.ZONE };
    default:
      return undefined;
  }
}

export function getTabScene(item: MenuItem, reader: HomeReader): HomeTabScene {
  const { actionType } = item;
  if (actionType === MenuActionType.ISSUE) return { kind: 'issue' };
  if (actionType === MenuActionType.CUSTOM_URL) return { kind: 'webPage' };
  // A logged-in reader with subscriptions falls through: getListParams gives nothing for this
  // type, so the scene ends up as the MY_CONTENT feed.
  if (actionType === MenuActionType.MY_CONTENT) {
    if (!reader.isLoggedIn) return { kind: 'guest' };
    if (!reader.hasMyContentSubscriptions) return { kind: 'emptySubscription' };
  }
  // Must come before the feed lookup, because CATEGORY and ZONE have feeds too. A ZONE item with
  // link '12' becomes a web view channel if webViewZoneIds holds '12', and a ZONE feed if not.
  const channel = getWebViewChannelData(reader.webViewChannelIds, reader.webViewZoneIds, getListParams(item));
  if (channel) return { kind: 'webViewChannel', channel };
  const listType = FEEDS[actionType];
  return listType ? { kind: 'feed', listType } : { kind: 'nothing' };
}
