import { ChannelListType } from '../../article/renderObjects/articleRenderObject';
import { type ListInfo, type ListParams, ListType } from '../../lists/listTypes';
import { MenuActionType, type MenuItem } from '../homeMenu/menuMapping';
import { isMenuItem } from '../homeScreen/webViewChannels';

const FEEDS: Partial<Record<string, ListType>> = {
  [MenuActionType.CATEGORY]: ListType.CATEGORY_ARTICLE,
  [MenuActionType.ZONE]: ListType.ZONE,
  [MenuActionType.TAG]: ListType.TAG,
};

/** The feed of a tab; a zone inside a channel is always the channel itself. */
export const getFeedParams = (item: MenuItem, channel?: ListInfo | null): ListParams => ({
  listType: FEEDS[item.actionType],
  categoryId: item.actionLink,
  tagId: item.actionLink,
  zoneId: channel?.listId,
});

/** A channel page has no place for the reader's own feeds. */
export const canShowInChannel = ({ actionType }: MenuItem): boolean =>
  actionType === MenuActionType.CUSTOM_URL || actionType === MenuActionType.ISSUE || actionType in FEEDS;

/** The tab that stands for a channel, or -1. */
export const findTab = (menuItems: readonly MenuItem[], channel?: ListInfo | null): number =>
  menuItems.findIndex((item) => isMenuItem(channel, item));

/** The ad targeting of a channel's page. */
export function getAdCustomParams(channel?: ListInfo | null) {
  const { listId, listName, listType } = channel ?? {};
  switch (listType) {
    case ChannelListType.ZONE:
      return { zoneId: listId };
    case ChannelListType.TAG:
      return { tags: [{ tagId: listId, tagName: listName }] };
    default:
      return { channelId: listId, channelName: listName };
  }
}
