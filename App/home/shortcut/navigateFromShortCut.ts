/*
 * Sorts a pressed shortcut into link or channel. Links go to the caller's `openLink`, so nothing
 * here touches the store, and channels are converted to route parameters first.
 */
import type { ScreenNavigation } from '../../shell/navigation/navigation';
import { navigateChannelDetail } from '../channelNavigation';
import { LinkActionType } from '../homeMenu/menuMapping';
import { convertChannelDetailNextParams, convertChannelRouteParams } from './channelParams';
import { type ShortcutData, ShortcutDataTypeOptions } from './shortcutState';

const CHANNEL_ACTIONS: string[] = [LinkActionType.CATEGORY, LinkActionType.ZONE];

/** Opens a channel in its own screen and anything else by its link. */
export function navigateFromShortCut(
  navigation: ScreenNavigation,
  shortcut: ShortcutData,
  openLink: (link: string) => void,
  parent?: ShortcutData,
): void {
  const { actionLink, sourceData, type } = shortcut;
  // Services go by link whatever their action. A menu shortcut with an action other than zone,
  // category or custom URL does so only if it has a link; without one it is treated as a channel.
  const isLink =
    type !== ShortcutDataTypeOptions.DYNAMIC_MENU ||
    sourceData.linkAction === LinkActionType.CUSTOM_URL ||
    (Boolean(actionLink) && !CHANNEL_ACTIONS.includes(sourceData.linkAction));
  if (isLink) {
    openLink(actionLink ?? '');
    return;
  }
  const channel = convertChannelDetailNextParams(shortcut);
  // Null without a parent, and the channel is then opened on its own.
  const parentChannel = convertChannelDetailNextParams(parent);
  navigateChannelDetail(navigation, {}, convertChannelRouteParams(channel, parentChannel));
}
