/*
 * Adds this folder's screens, with the params each one accepts, to the app's shared route types by
 * declaration merging.
 */
import type { DeepLinkQuery } from '../shell/deepLink/parseDeepLink';

declare module '../shell/navigation/routeParams' {
  interface RouteParams {
    Bookmark: undefined;
    BrowsingHistory: { fromScreen?: string } | undefined;
    MyContentSubscriptionManagement: undefined;
    ShortCut: { editMode?: boolean; deepLinkQuery?: DeepLinkQuery } | undefined;
  }
}
