/*
 * Opens channels and translates channel links into the parameters of the channel screen.
 * navigateChannelDetail sends video channels to their bottom tab and the others to the channel
 * screen, with an interstitial when the channel differs from the current one. convertToListInfo
 * only computes: its result has the shape that navigateChannelDetail accepts.
 */
import { StackActions } from '@react-navigation/native';
import isEqual from 'lodash/isEqual';
import { InterstitialAdTypeOptions, setSplashAdCustomParam, showAd } from '../ads/interstitials';
import { ChannelListType } from '../article/renderObjects/articleRenderObject';
import type { ListId, ListInfo, ListParams } from '../lists/listTypes';
import type { ScreenNavigation } from '../shell/navigation/navigation';
import { bottomTabRoutes } from '../shell/navigation/tabRoutes';
import {
  type ChannelRouteParams,
  convertChannelDetailNextParams,
  convertChannelRouteParams,
} from './shortcut/channelParams';
import type { ShortcutData } from './shortcut/shortcutState';

interface ChannelDetailParams extends ChannelRouteParams {
  listParams?: ListParams;
}

/** A channel as links name it. */
export interface ChannelLinkParams {
  listType?: string;
  categoryId?: ListId;
  zoneId?: ListId;
  tagId?: ListId;
}

/**
 * Two channels count as the same when they share a non-empty name or have deeply equal list
 * params; ids inside listInfo are not compared.
 */
function isSameChannel(
  route: { name?: string; params?: object },
  { listInfo, listParams }: ChannelDetailParams,
) {
  if (route.name !== 'ChannelDetail') return false;
  const current = (route.params ?? {}) as ChannelDetailParams;
  const isSameName = Boolean(listInfo?.listName) && current.listInfo?.listName === listInfo?.listName;
  // The check for undefined keeps two routes without list params from passing as equal.
  return isSameName || (current.listParams !== undefined && isEqual(current.listParams, listParams));
}

/** Opens a channel, behind its interstitial unless the same channel is in front already. */
export function navigateChannelDetail(
  navigation: ScreenNavigation,
  currentRoute: { name?: string; params?: object },
  params: ChannelDetailParams,
): void {
  const { listInfo } = params;
  // Video stories have a bottom tab of their own, so this returns before any ad is prepared.
  if (listInfo?.listType === ChannelListType.VIDEO_STORY) {
    navigation.dispatch(StackActions.popTo('MainTab', { screen: bottomTabRoutes.video }));
    return;
  }
  if (!isSameChannel(currentRoute, params)) {
    // The targeting is set before showAd is called, so that it is in place for this ad. An unknown
    // channel gives empty strings.
    setSplashAdCustomParam(InterstitialAdTypeOptions.NavChannelDetail, {
      channelId: String(listInfo?.listId ?? ''),
      channelName: listInfo?.listName ?? '',
    });
    showAd(InterstitialAdTypeOptions.NavChannelDetail);
  }
  // Runs with or without an ad and does not wait for one to close.
  navigation.navigate('ChannelDetail', params);
}

/** The channel screen's parameters for a channel link; a category is shown inside the channel that holds it. */
export function convertToListInfo(
  linkParams: ChannelLinkParams | null | undefined,
  shortcuts: readonly ShortcutData[],
): ChannelRouteParams | null {
  if (!linkParams) return null;
  const { categoryId, listType, tagId, zoneId } = linkParams;
  switch (listType) {
    case ChannelListType.CATEGORY: {
      // Finds the first shortcut with a child that links to this category. Ids are compared as
      // text, so 7 matches '7'.
      const parent = shortcuts.find(({ children }) =>
        children?.some(({ sourceData }) => String(sourceData.linkId) === String(categoryId)),
      );
      const category: ListInfo = { listId: categoryId, listType };
      // parent is undefined when no shortcut holds the category.
      return convertChannelRouteParams(category, convertChannelDetailNextParams(parent));
    }
    case ChannelListType.TAG:
      return { listInfo: { listId: tagId, listType } };
    // Any other type, even a missing one, is treated as a zone.
    default:
      return { listInfo: { listId: zoneId, listType: ChannelListType.ZONE } };
  }
}
