import {
  type ChannelSection,
  type ExpandStatus,
  filterData,
  getIsExpand,
} from '../../home/shortcut/channelMenuSelectors';
import type { ShortcutData } from '../../home/shortcut/shortcutState';
import { isSubscribed } from '../../home/shortcut/subscribedChannels';

interface FollowedIds {
  zone: readonly number[];
  category: readonly number[];
}

/** One channel; the rows of a section stand together as a card. */
export interface ChannelRow {
  /** A channel may stand in several sections: its id names no row. */
  key: string;
  channel: ShortcutData;
  section: ChannelSection;
  isFirst: boolean;
  isLast: boolean;
  /** Whether the rows below the first are shown; undefined where there is no choice. */
  isExpanded?: boolean;
  /** Undefined for an entry that can't be followed: a web page or a tag. */
  isFollowed?: boolean;
}

function getIsFollowed({ sourceData }: ShortcutData, followed: FollowedIds): boolean | undefined {
  const channelType = sourceData.linkAction.toLowerCase();
  if (channelType !== 'zone' && channelType !== 'category') return undefined;
  return isSubscribed(sourceData.linkId, followed[channelType]);
}

export function getChannelRows(
  sections: readonly ChannelSection[],
  followed: FollowedIds,
  expandStatuses: readonly ExpandStatus[],
  isFollowedOnly: boolean,
): ChannelRow[] {
  return sections.flatMap((section, sectionIndex) => {
    const isExpandable = section.hasMore && !isFollowedOnly;
    const isExpanded = getIsExpand(section, expandStatuses);
    const channels = filterData({
      channel: section,
      filterSubscribedOnly: isFollowedOnly,
      zoneSubscriptions: followed.zone,
      categorySubscriptions: followed.category,
    });
    const shown = isExpandable && !isExpanded ? channels.slice(0, 1) : channels;
    return shown.map((channel, index) => ({
      key: `${sectionIndex}-${section.data.indexOf(channel)}`,
      channel,
      section,
      isFirst: index === 0,
      isLast: index === shown.length - 1,
      isExpanded: isExpandable && index === 0 ? isExpanded : undefined,
      isFollowed: getIsFollowed(channel, followed),
    }));
  });
}
