/*
 * Adds the parameters of five story and issue screens to the app's shared table of routes, by
 * merging into an interface that another module declares. It holds types only, so nothing here
 * runs.
 */
import type { ArticleEntry } from '../article/articleState';
import type { ListParams } from '../lists/listTypes';
import type { DeepLinkQuery } from '../shell/deepLink/parseDeepLink';
import type { IssueRecord } from './issueRecord';
import type { PhotoStoryMedia } from './photoStory/photoStoryMedia';

/**
 * The imports above make this file a module, so the block extends the named one instead of
 * declaring it anew. The path must keep pointing at the module that holds `RouteParams`.
 */
declare module '../shell/navigation/routeParams' {
  interface RouteParams {
    IssueDetail: {
      issueId: number;
      issueUrl?: string;
      /** The opener's bucket of readers. */
      bucketId?: string;
      listParams?: ListParams;
      sourceListRouteName?: string;
      mediaId?: string | number;
      needScrollToMenuId?: string;
      /** Added to the screen view. */
      trackingData?: Readonly<Record<string, unknown>>;
      deepLinkQuery?: DeepLinkQuery;
    };
    IssueMore: {
      issueId: number;
      blockIndex: number;
      blockId?: string | number;
      blockAd?: boolean;
      title?: string;
      listParams?: ListParams;
    };
    PhotoStoryDetail: {
      article?: ArticleEntry;
      issue?: IssueRecord;
      imageItem: { caption?: string; height: number; width: number; imageUrl: string; mediaId: string };
      /** The picture's place in its story. */
      index: number;
      numberOfItems: number;
      showLCSBar?: boolean;
    };
    PhotoStoryGrid: {
      items: readonly PhotoStoryMedia[];
      itemsPerRow: number;
      /**
       * Gets the grid's own navigation too, so that the opener's handler can close the grid with
       * `goBack`.
       */
      onItemPress: (index: number, gridNavigation: { goBack(): void }) => void;
    };
    PhotoStoryV3: {
      articleId?: string;
      issueId?: number;
      mediaId?: string | number;
      deepLinkQuery?: DeepLinkQuery;
    };
  }
}
