/*
 * Turns a link into a move through the app. `routeLink` has it parsed into a route, and
 * `openRoute` picks by the route's name what happens: back to a tab, on to a screen, or an action
 * that opens no screen at all. The navigating helpers call `uncover` before they dispatch, because
 * the main stack must be in reach by then. Login state, menus and domain lists are read from the
 * store at the moment of the call. A link without a route falls through to the web view, the phone
 * or the home tab.
 */
import { type NavigationState, StackActions } from '@react-navigation/native';
import { openNotificationSetting } from '../../../platform/hostApp';
import { isPhoneLink } from '../../../platform/isPhoneLink';
import { openPopUpAlert } from '../../design/popUpAlert/popUpAlertState';
import { addToast } from '../../design/toast/toastrState';
import { isAppNotificationsEnabled } from '../../engagement/notificationSettings';
import { type ChannelLinkParams, convertToListInfo } from '../../home/channelNavigation';
import { menuItemV2Selector } from '../../home/homeMenu/homeMenuState';
import { t } from '../../localisation/i18n';
import { referralsRequest } from '../../member/points/myMembershipPointState';
import { getReferralAlertPropsByLoginState } from '../../member/referral/referralPopUps';
import { authApi } from '../../session/authApi';
import { isLoggedInSelector } from '../../session/sessionSelectors';
import {
  dispatch as dispatchNavigation,
  getNavigationRootState,
  navigateAction,
  openURL,
  pushAction,
} from '../navigation/navigation';
import type { RouteName, RouteTarget } from '../navigation/routeParams';
import { type BottomTabRoute, bottomTabRoutes } from '../navigation/tabRoutes';
import type { AppStore } from '../store/hooks';
import type { RootState } from '../store/rootState';
import {
  applyCouponWebSelector,
  domainDeeplinkWebviewSelector,
  phoneSelector,
  shortcutsSelector,
} from './deepLinkSelectors';
import { DeepLinkActionType, type DeepLinkSource, DeepLinkSourceOption } from './deepLinkState';
import { type DeepLinkRoute, parseDeepLink } from './parseDeepLink';
import { isHttpProtocol, isInDomainList, isOwnScheme, parseLink } from './webLink';

/** From a screen that lies over the main stack none of the main stack's can be reached: it closes first. */
function uncover(name: string) {
  const root = getNavigationRootState();
  // A name that the root stack lists itself can be opened from where the reader is, so nothing
  // closes for it. With `AppNavigator` and `Comment` in the root (index 1), a target such as
  // `ArticleDetail` that the root doesn't list makes the cover close first.
  if (root && root.index > 0 && !root.routeNames.includes(name)) {
    // The `target` binds the action to the root stack; without it, the focused navigator further
    // in could take it and pop its own screens.
    dispatchNavigation({ ...StackActions.popToTop(), target: root.key });
  }
}

function push<Name extends RouteName>(...target: RouteTarget<Name>) {
  uncover(target[0]);
  dispatchNavigation(pushAction(...target));
}

function navigate<Name extends RouteName>(...target: RouteTarget<Name>) {
  uncover(target[0]);
  dispatchNavigation(navigateAction(...target));
}

/** Closes every screen above the tabs. */
function popToTab(screen: BottomTabRoute, params?: object) {
  uncover('MainTab');
  // `popTo` goes back to the `MainTab` already in the stack, and the tab navigator takes `screen`
  // and `params` as the nested screen to focus.
  dispatchNavigation(StackActions.popTo('MainTab', { screen, params }));
}

function closeComments() {
  // For a target that the root stack lists itself `uncover` pops nothing, so without this step the
  // comments would stay beneath the new screen.
  if (getNavigationRootState()?.routes.at(-1)?.name === 'Comment') dispatchNavigation(StackActions.pop());
}

async function checkNotificationPermission({ dispatch }: AppStore) {
  if (await isAppNotificationsEnabled()) {
    dispatch(addToast({ title: t('notificationReminderSuccess'), toastrType: 'SUCCESS' }));
  } else {
    openNotificationSetting();
  }
}

function submitReferralCode(code: string, { dispatch, getState }: AppStore) {
  const isLoggedIn = isLoggedInSelector(getState());
  // The code is submitted only for a logged-in member with a phone number. Anyone else gets a
  // pop-up, which is built from the login state and keeps the code.
  dispatch(
    isLoggedIn && phoneSelector(getState())
      ? referralsRequest(code)
      : openPopUpAlert(getReferralAlertPropsByLoginState(isLoggedIn, code)),
  );
}

function openHomeTab({ targetMenuItem, targetMenuLink }: Record<string, unknown>, state: RootState) {
  const menu = menuItemV2Selector(state) ?? [];
  // The item's name takes precedence over its link. With menu names "News" and "Sport", a
  // `targetMenuItem` of "Sport" gives 1. When the link names neither, no entry matches and the
  // result is -1.
  const targetTab = menu.findIndex(({ actionLink, name }) =>
    targetMenuItem ? name === targetMenuItem : targetMenuLink && String(actionLink) === targetMenuLink,
  );
  // At -1 the home tab opens without params. The timestamp makes the params of two links to the
  // same tab differ.
  popToTab(bottomTabRoutes.home, targetTab < 0 ? undefined : { targetTab, timestamp: Date.now() });
}

/** Whether the article or issue is the screen in front, with nothing over the main stack. */
function isInFront({ name, params }: DeepLinkRoute): boolean {
  const front = getNavigationRootState()?.routes.at(-1);
  // A nested navigator has no `state` until it has rendered; the screen then counts as not in
  // front.
  const screen = front?.name === 'AppNavigator' && (front.state as NavigationState)?.routes.at(-1);
  if (!screen || screen.name !== name) return false;
  const idName = name === 'ArticleDetail' ? 'articleId' : 'issueId';
  // Links bring ids as text where menus and lists may bring numbers.
  return String((screen.params as Record<string, unknown> | undefined)?.[idName]) === String(params[idName]);
}

function openRoute(route: DeepLinkRoute, store: AppStore) {
  const { name, params } = route;
  // Its values come from outside: each screen reads them with care.
  const screenParams = params as never;
  const isLoggedIn = isLoggedInSelector(store.getState());
  switch (name) {
    case bottomTabRoutes.home:
      // A referral code ends here without a change of tab.
      if (params.referralCode) return submitReferralCode(String(params.referralCode), store);
      return openHomeTab(params, store.getState());
    case bottomTabRoutes.member: {
      const { deepLinkQuery, targetMenuItem } = params;
      // The params are nested twice: `popToTab` selects the member tab, and the `screen` in here
      // selects the screen inside it. Without a `targetMenuItem` the query is left out as well.
      return popToTab(name, targetMenuItem ? { deepLinkQuery, screen: targetMenuItem } : undefined);
    }
    case 'Service': {
      const { targetServiceItem } = params;
      return popToTab(bottomTabRoutes.services, targetServiceItem ? { targetServiceItem } : undefined);
    }
    case 'Login':
      // A login link has nothing to offer a reader who is logged in already, so it shows the
      // profile instead.
      return isLoggedIn
        ? navigate('Profile', screenParams)
        : navigate('Auth', { screen: 'Login', params: screenParams });
    case 'Profile':
    case 'MyTicketOrdersScreen':
    case 'MyMembershipPoint':
    case 'Bookmark':
      if (isLoggedIn) return navigate(name, screenParams);
      // These screens need a login. `successAction` hands the login screen an action that leads on
      // to the screen asked for, by its name alone.
      return navigate('Auth', {
        screen: 'Login',
        params: { successAction: navigateAction(name) },
      });
    case 'NewMember':
      // The token is sent off for verification and no screen opens; without a token nothing
      // happens.
      if (params.token) {
        const { verifyEmailOtpRequest } = authApi.endpoints;
        store.dispatch(verifyEmailOtpRequest.initiate({ token: String(params.token) }));
      }
      return;
    case 'ChannelDetail': {
      const shortcuts = shortcutsSelector(store.getState());
      // If the conversion finds no list for the link, the screen still opens, with empty params.
      return navigate(name, convertToListInfo(params as ChannelLinkParams, shortcuts) ?? {});
    }
    case 'WebView': {
      const { deepLinkQuery, url } = params as { deepLinkQuery: object; url?: string };
      const isAllowed = isInDomainList(domainDeeplinkWebviewSelector(store.getState()), url);
      if (isAllowed && isHttpProtocol(url)) push(name, { url, deepLinkQuery });
      return;
    }
    case bottomTabRoutes.video:
    case bottomTabRoutes.services:
    case bottomTabRoutes.me:
      return popToTab(name, params);
    case 'ArticleDetail':
    case 'IssueDetail':
      // With article 7 in front, a link to article 7 with a `mediaId` opens the photo story over
      // it. With any other screen in front the article itself is pushed, with the `mediaId` among
      // its params.
      return push(params.mediaId && isInFront(route) ? 'PhotoStoryV3' : name, screenParams);
    case 'Comment':
      // No link can say what the comments are about, and the screen can't do without.
      return;
    default:
      // A route may come without a name; then no screen opens.
      if (name) push(name, screenParams);
  }
}

/** Takes the reader to where the link leads. */
export function routeLink(link: string, source: DeepLinkSource, store: AppStore): void {
  const state = store.getState();
  const route = parseDeepLink(link, source, {
    applyCouponWeb: applyCouponWebSelector(state),
    isLoggedIn: isLoggedInSelector(state),
  });
  if (route) {
    closeComments();
    // Not awaited: the route opens while the permission is still being looked up.
    if (route.params.action === DeepLinkActionType.Setting) checkNotificationPermission(store);
    openRoute(route, store);
  } else if (isHttpProtocol(link)) {
    push('WebView', { url: link });
  } else if (isPhoneLink(link)) {
    openURL(link);
    // Nothing that stands in an article takes its reader away from it for nothing.
  } else if (source !== DeepLinkSourceOption.Internal && !isOwnScheme(parseLink(link)?.protocol ?? '')) {
    // An empty or unreadable link counts as having the protocol "", which isn't the app's own, so
    // from outside the article it leads home.
    popToTab(bottomTabRoutes.home);
  }
}
