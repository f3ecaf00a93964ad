/*
 * Adds the ArticleDetail route to the navigation's shared RouteParams by declaration merging.
 * Every parameter is optional, so the screen has to cope without an article id.
 */
import type { ListParams } from '../lists/listTypes';
import type { DeepLinkQuery } from '../shell/deepLink/parseDeepLink';

declare module '../shell/navigation/routeParams' {
  interface RouteParams {
    ArticleDetail: {
      articleId?: string | number;
      itemIndex?: number;
      listParams?: ListParams;
      sourceListRouteName?: string;
      mediaId?: string | number;
      deepLinkQuery?: DeepLinkQuery;
      /** Further parameters of the screen view, from the opener. */
      trackingData?: object;
    };
  }
}
