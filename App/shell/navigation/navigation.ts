import {
  createNavigationContainerRef,
  type NavigationAction,
  type NavigationState,
  type ParamListBase,
  type PartialState,
  type Route,
  StackActions,
} from '@react-navigation/native';
import isEqual from 'lodash/isEqual';
import { linking } from '../../../platform/linking';
import { InterstitialAdTypeOptions, setSplashAdCustomParam, showAd } from '../../ads/interstitials';
import { ChannelListType } from '../../article/renderObjects/articleRenderObject';
import {
  type ChannelRouteParams,
  convertChannelDetailNextParams,
  convertChannelRouteParams,
} from '../../home/shortcut/channelParams';
import type { ShortcutData } from '../../home/shortcut/shortcutState';
import type { ListId, ListInfo, ListParams } from '../../lists/listTypes';
import { bottomTabRoutes } from './tabRoutes';

export { bottomTabRoutes, isBottomTabRoute } from './tabRoutes';

declare global {
  namespace ReactNavigation {
    /** Any route can be named from anywhere: each screen says itself which parameters it takes. */
    interface RootParamList extends ParamListBase {}
  }
}

/** What the functions here need of a screen's navigation object. */
export interface ScreenNavigation {
  dispatch(action: NavigationAction): void;
  navigate(name: string, params?: object): void;
}

export interface ChannelDetailParams extends ChannelRouteParams {
  listParams?: ListParams;
}

/** A channel as links name it. */
export interface ChannelLinkParams {
  listType?: string;
  categoryId?: ListId;
  zoneId?: ListId;
  tagId?: ListId;
}

type AnyNavigationState = NavigationState | PartialState<NavigationState>;

/** The app's one navigation container. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

/** Does nothing while navigation isn't ready. */
export function navigate(name: string, params?: object): void {
  if (navigationRef.isReady()) navigationRef.navigate(name, params);
}

/** Does nothing while navigation isn't ready. */
export function dispatch(action: NavigationAction): void {
  if (navigationRef.isReady()) navigationRef.dispatch(action);
}

export const getNavigationRootState = (): NavigationState | undefined =>
  navigationRef.isReady() ? navigationRef.getRootState() : undefined;

export const getActiveRoute = (): Route<string, object | undefined> | null =>
  navigationRef.current?.getCurrentRoute() ?? null;

/** The bottom-tab navigator, when a tab is in front. */
function findTabState(state: AnyNavigationState | undefined | null): AnyNavigationState | undefined {
  if (!state || state.type === 'tab') return state ?? undefined;
  return findTabState(state.routes[state.index ?? 0]?.state);
}

/** null without a state; nothing while another screen covers the tabs. */
export function getActiveTabName(state: AnyNavigationState | undefined | null): string | null | undefined {
  if (!state) return null;
  const tabs = findTabState(state);
  return tabs?.routes[tabs.index ?? 0]?.name;
}

/** How many routes the focused tab's own navigator holds. */
export function getActiveTabStackCount(state: AnyNavigationState | undefined | null): number {
  const tabs = findTabState(state);
  return tabs?.routes[tabs.index ?? 0]?.state?.routes.length ?? 0;
}

export const isTabHomeRoute = (state: AnyNavigationState | undefined | null): boolean =>
  getActiveTabStackCount(state) > 0;

/** Opens a link outside the app, or the other one when no app takes it. Never fails. */
export async function openURL(url: string, fallbackUrl?: string): Promise<void> {
  try {
    if (await linking.canOpenURL(url)) {
      await linking.openURL(url);
    } else if (fallbackUrl) {
      await linking.openURL(fallbackUrl);
    }
  } catch {
    // Nobody waits for the outcome.
  }
}

function isSameChannel(
  route: { name?: string; params?: object },
  { listInfo, listParams }: ChannelDetailParams,
) {
  if (route.name !== 'ChannelDetail') return false;
  const current = (route.params ?? {}) as ChannelDetailParams;
  const isSameName = Boolean(listInfo?.listName) && current.listInfo?.listName === listInfo?.listName;
  return isSameName || (current.listParams !== undefined && isEqual(current.listParams, listParams));
}

/** Opens a channel, behind its interstitial unless the same channel is in front already. */
export function navigateChannelDetail(
  navigation: ScreenNavigation,
  currentRoute: { name?: string; params?: object },
  params: ChannelDetailParams,
): void {
  const { listInfo } = params;
  if (listInfo?.listType === ChannelListType.VIDEO_STORY) {
    navigation.dispatch(StackActions.popTo('MainTab', { screen: bottomTabRoutes.video }));
    return;
  }
  if (!isSameChannel(currentRoute, params)) {
    setSplashAdCustomParam(InterstitialAdTypeOptions.NavChannelDetail, {
      channelId: String(listInfo?.listId ?? ''),
      channelName: listInfo?.listName ?? '',
    });
    showAd(InterstitialAdTypeOptions.NavChannelDetail);
  }
  navigation.navigate('ChannelDetail', params);
}

/** Runs the action for a member, and opens the login stack for anyone else. */
export function navigateToLoginHandler(
  navigation: Pick<ScreenNavigation, 'navigate'>,
  isLoggedIn: boolean,
  successAction?: () => void,
  payload?: object,
): void {
  if (isLoggedIn) {
    successAction?.();
  } else {
    navigation.navigate('Auth', { screen: 'Login', params: { successAction, payload } });
  }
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
      const parent = shortcuts.find(({ children }) =>
        children?.some(({ sourceData }) => String(sourceData.linkId) === String(categoryId)),
      );
      const category: ListInfo = { listId: categoryId, listType };
      return convertChannelRouteParams(category, convertChannelDetailNextParams(parent));
    }
    case ChannelListType.TAG:
      return { listInfo: { listId: tagId, listType } };
    default:
      return { listInfo: { listId: zoneId, listType: ChannelListType.ZONE } };
  }
}
