/*
 * Merges the MainTab entry into the shared RouteParams interface; it only adds types.
 */
import type { BottomTabRoute } from './navigation/tabRoutes';

declare module './navigation/routeParams' {
  interface RouteParams {
    MainTab: { screen: BottomTabRoute; params?: object } | undefined;
  }
}
