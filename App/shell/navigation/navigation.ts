import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationAction,
  type NavigationState,
  type ParamListBase,
  type PartialState,
  type Route,
  StackActions,
} from '@react-navigation/native';
import { openOutside } from './openOutside';
import type { RouteName, RouteTarget } from './routeParams';

export { bottomTabRoutes, isBottomTabRoute } from './tabRoutes';

/** What the functions here need of a screen's navigation object. */
export interface ScreenNavigation {
  dispatch(action: NavigationAction): void;
  navigate<Name extends RouteName>(...target: RouteTarget<Name>): void;
}

type AnyNavigationState = NavigationState | PartialState<NavigationState>;

/** The app's one navigation container. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

/** Does nothing while navigation isn't ready. */
export function navigate<Name extends RouteName>(...target: RouteTarget<Name>): void {
  dispatch(navigateAction(...target));
}

/** The request to open a route in a screen of its own, for a navigator to carry out. */
export const pushAction = <Name extends RouteName>(...[name, params]: RouteTarget<Name>): NavigationAction =>
  StackActions.push(name, params);

/**
 * The request to open a route in the place of the screen whose navigation object dispatches it, also while
 * others lie over that screen. The key is that of its stack.
 */
export const replaceAction = <Name extends RouteName>(
  stackKey: string,
  ...[name, params]: RouteTarget<Name>
): NavigationAction => ({ ...StackActions.replace(name, params), target: stackKey });

/** The request to open a route, for a navigator to carry out. */
export const navigateAction = <Name extends RouteName>(
  ...[name, params]: RouteTarget<Name>
): NavigationAction => CommonActions.navigate(name, params);

/** Does nothing while navigation isn't ready. */
export function push<Name extends RouteName>(...target: RouteTarget<Name>): void {
  dispatch(pushAction(...target));
}

/** Does nothing while navigation isn't ready. */
export function dispatch(action: NavigationAction): void {
  if (navigationRef.isReady()) navigationRef.dispatch(action);
}

export const getNavigationRootState = (): NavigationState | undefined =>
  navigationRef.isReady() ? navigationRef.getRootState() : undefined;

export const getActiveRoute = (): Route<string, object | undefined> | null =>
  navigationRef.current?.getCurrentRoute() ?? null;

/** Names the screen in front; which of its own tabs is open plays no part. */
export function getFrontScreenKey(
  state: AnyNavigationState | undefined = getNavigationRootState(),
): string | undefined {
  const route = state?.routes[state.index ?? 0];
  return route?.state?.type === 'stack' ? getFrontScreenKey(route.state) : route?.key;
}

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
  const isOpened = await openOutside(url);
  if (!isOpened && fallbackUrl) await openOutside(fallbackUrl);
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
