import { createSelector } from '@reduxjs/toolkit';
import { myContentSubscriptionByChannelTypeSelector } from '../../personal/myContentState';
import type { RootState } from '../../shell/store/rootState';

/** Whether a channel, whose id may be a text, is among the followed ones. */
export const isSubscribed = (id: string | number, ids: readonly number[]) => ids.includes(Number(id));

export const flattenShortCutSelector = createSelector(
  ({ shortcut }: RootState) => shortcut.menus,
  (menus) =>
    menus
      .flatMap((menu) => [menu, ...(menu.children ?? [])])
      .map(({ title, sourceData }) => ({ title, sourceData })),
);

/** The titles of the followed channels that the channel menu holds: zones first, then categories. */
export const getSubsribedChannelTitleSelector = createSelector(
  flattenShortCutSelector,
  myContentSubscriptionByChannelTypeSelector({ channelType: 'zone' }),
  myContentSubscriptionByChannelTypeSelector({ channelType: 'category' }),
  (channels, zones, categories) => {
    const titlesOf = (channelType: string, ids: readonly number[]) =>
      channels
        .filter(
          ({ sourceData: { linkAction, linkId } }) =>
            linkAction.toLowerCase() === channelType && isSubscribed(linkId || -1, ids),
        )
        .map(({ title }) => title);
    return [...titlesOf('zone', zones), ...titlesOf('category', categories)];
  },
);
