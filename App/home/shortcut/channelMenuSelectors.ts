/*
 * Prepares the channel menu and the reader's subscriptions for lists that show channels in
 * sections. Each top-level channel becomes a section, whose open state is looked up by
 * `getIsExpand` and whose rows `filterData` narrows to the followed ones. Channels are matched by
 * `sourceData`, the link action together with the link id, and not by shortcut id.
 */
import { createSelector } from '@reduxjs/toolkit';
import { ListType } from '../../lists/listTypes';
import {
  categorySubscriptionsSelector,
  isSubscriptionListFetched,
  myContentSubscriptionByChannelTypeSelector,
  zoneSubscriptionsSelector,
} from '../../personal/myContentState';
import type { RootState } from '../../shell/store/rootState';
import { LinkActionType } from '../homeMenu/menuMapping';
import { dynamicMenuSelector } from './shortcutSelectors';
import type { ShortcutData } from './shortcutState';
import { isSubscribed } from './subscribedChannels';

type SourceData = ShortcutData['sourceData'];

/** One top-level channel with what lies under it. */
export type ChannelSection = {
  title: string;
  data: ShortcutData[];
  hasMore: boolean;
  sourceData: SourceData;
};
export type ExpandStatus = { sourceData: SourceData; isExpand: boolean };

/**
 * The channel is the first row of its own section, so `data` is never empty: a channel with two
 * children gives three rows. `children` is taken off that first row, since they follow it as rows
 * themselves.
 */
export const channelSectionsSelector = createSelector(dynamicMenuSelector, (menu): ChannelSection[] =>
  menu.map(({ children, ...channel }) => ({
    title: channel.title,
    data: [channel, ...(children ?? [])],
    hasMore: Boolean(children?.length),
    sourceData: channel.sourceData,
  })),
);

/**
 * Each call builds a new selector for one channel; `channelType` decides which subscriptions are
 * searched for the id.
 */
export const myContentIsSubscribedSelector =
  ({ channelId, channelType }: { channelId: string | number; channelType: string }) =>
  (state: RootState): boolean =>
    isSubscribed(channelId, myContentSubscriptionByChannelTypeSelector({ channelType })(state));

/**
 * The action must match as well as the id, so that zone 5 doesn't count as followed because
 * category 5 is. A channel with an empty link id is never followed.
 */
const isFollowedChannel = (
  { linkAction, linkId }: SourceData,
  action: string,
  followedIds: readonly number[],
) => linkAction === action && linkId !== '' && isSubscribed(linkId, followedIds);

export const myContentSubscriptionsCountSelector = (state: RootState): number =>
  zoneSubscriptionsSelector(state).length + categorySubscriptionsSelector(state).length;

/** Until the service has told, nobody knows that there are none. */
export const hasMyContentSubscriptionsSelector = (state: RootState): boolean =>
  myContentSubscriptionsCountSelector(state) > 0 || !isSubscriptionListFetched(state);

export const isSubscribedListType = (listType: ListType): boolean =>
  listType === ListType.CATEGORY_ARTICLE || listType === ListType.ZONE;

/**
 * A section without a recorded status counts as closed, and the first status that matches in both
 * action and id decides.
 */
export const getIsExpand = ({ sourceData }: ChannelSection, statuses: readonly ExpandStatus[]): boolean =>
  statuses.find(
    (status) =>
      status.sourceData.linkAction === sourceData.linkAction &&
      status.sourceData.linkId === sourceData.linkId,
  )?.isExpand ?? false;

/** The channels of a section, only the followed ones when asked. */
export function filterData({
  categorySubscriptions,
  channel,
  filterSubscribedOnly,
  zoneSubscriptions,
}: {
  channel: ChannelSection;
  filterSubscribedOnly: boolean;
  zoneSubscriptions: readonly number[];
  categorySubscriptions: readonly number[];
}): ShortcutData[] {
  // Hands out the section's own array, not a copy, so callers mustn't change it.
  if (!filterSubscribedOnly) return channel.data;
  // The section's own channel is tested like its children: it drops out when only a child is
  // followed, and the result can be empty.
  return channel.data.filter(
    ({ sourceData }) =>
      isFollowedChannel(sourceData, LinkActionType.ZONE, zoneSubscriptions) ||
      isFollowedChannel(sourceData, LinkActionType.CATEGORY, categorySubscriptions),
  );
}
