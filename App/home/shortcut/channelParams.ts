import { ChannelListType } from '../../article/renderObjects/articleRenderObject';
import type { ListInfo } from '../../lists/listTypes';
import { LinkActionType } from '../homeMenu/menuMapping';
import type { ShortcutData } from './shortcutState';

/** What the channel screen takes: the channel to open, inside its parent when there is one. */
export interface ChannelRouteParams {
  childListInfo?: ListInfo | null;
  listInfo?: ListInfo | null;
}

export const convertChannelRouteParams = (
  channel?: ListInfo | null,
  parent?: ListInfo | null,
): ChannelRouteParams => (parent ? { childListInfo: channel, listInfo: parent } : { listInfo: channel });

/** The channel that a shortcut points at. */
export function convertChannelDetailNextParams(shortcut?: ShortcutData | null): ListInfo | null {
  if (!shortcut) return null;
  const { imagePath, sourceData, title } = shortcut;
  const isCategory = sourceData.linkAction === LinkActionType.CATEGORY;
  return {
    listIcon: imagePath,
    listId: Number.parseInt(sourceData.linkId, 10),
    listName: title,
    listType: isCategory ? ChannelListType.CATEGORY : ChannelListType.ZONE,
  };
}
