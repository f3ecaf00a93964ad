/**
 * The parameters of every route, by its name; `undefined` for none. Each subsystem merges its own into this
 * list, in its `routeParams.ts`.
 */
export interface RouteParams {
  /** Pushed anew, it brings one screen of the main stack over whatever lies above that. */
  AppNavigator: NestedScreen<Omit<RouteParams, 'AppNavigator'>> | undefined;
}

export type RouteName = keyof RouteParams;

/** A route with its parameters, which may be left out where none is needed. */
export type RouteTarget<Name extends RouteName> = [
  name: Name,
  ...params: undefined extends RouteParams[Name] ? [params?: RouteParams[Name]] : [params: RouteParams[Name]],
];

/** A screen of the navigator that a route holds. */
export type NestedScreen<Screens> = {
  [Screen in keyof Screens]: undefined extends Screens[Screen]
    ? { screen: Screen; params?: Screens[Screen] }
    : { screen: Screen; params: Screens[Screen] };
}[keyof Screens];

declare global {
  namespace ReactNavigation {
    interface RootParamList extends RouteParams {}
  }
}
