import type { ListParams } from '../lists/listTypes';
import type { DeepLinkQuery } from '../shell/deepLink/parseDeepLink';

declare module '../shell/navigation/routeParams' {
  interface RouteParams {
    IssueDetail: {
      issueId: number;
      issueUrl?: string;
      listParams?: ListParams;
      sourceListRouteName?: string;
      mediaId?: string | number;
      needScrollToMenuId?: string;
      deepLinkQuery?: DeepLinkQuery;
    };
    IssueMore: { title?: string } & Readonly<Record<string, unknown>>;
    PhotoStoryDetail: { imageItem: { mediaId?: string | number } } & Readonly<Record<string, unknown>>;
    PhotoStoryGrid: Readonly<Record<string, unknown>>;
    PhotoStoryV3: {
      articleId?: string;
      issueId?: number;
      mediaId?: string | number;
      deepLinkQuery?: DeepLinkQuery;
    };
  }
}
