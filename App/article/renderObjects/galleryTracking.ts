/*
 * Reports to analytics what a reader looks at in a photo story: the screen, the single image and
 * the page. Each function takes an optional article and an optional issue, since a gallery can
 * belong to either. For the screen name and the page the article goes before the issue, while an
 * image view carries the ids of both when both are given.
 */
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { APP_GTM_EVENT } from '../../analytics/gtmEvents';
import { Tracker } from '../../analytics/Tracker';
import {
  type ArticleRenderObject,
  getScreenNameInPhotoStory as getArticleScreenName,
} from './articleRenderObject';
import { getScreenNameInPhotoStory as getIssueScreenName } from './feedItems';
import type { IssueRenderObject } from './feedRecords';
import type { PhotoStorySubview } from './mediaImages';

type Article = Partial<ArticleRenderObject> | null | undefined;
type Issue = IssueRenderObject | null | undefined;

export function trackGalleryScreenView(
  subview: PhotoStorySubview,
  index: number,
  article?: Article,
  issue?: Issue,
): void {
  const name = article
    ? getArticleScreenName(article, subview, index)
    : getIssueScreenName(issue, subview, index);
  // An empty name sends no screen view at all.
  if (name) Tracker.trackScreenView(name);
}

export function trackGalleryImageView(mediaId: string | number, article?: Article, issue?: Issue): void {
  Tracker.trackEvent(EVT_CATEGORY.ALBUM_VIEW, EVT_ACTION.ALBUM_VIEW_VIEW_IMAGE, {
    ...(article ? { article_id: article.articleId } : undefined),
    ...(issue ? { issue_id: String(issue.issueId) } : undefined),
    media_id: mediaId,
  });
}

/**
 * An empty article title is kept, because ?? passes over null and undefined only. Without an
 * article, an issue with the id 12 and no title is sent as Content '' and ContentID '12'.
 */
export function trackGalleryPageView(contentType: string, article?: Article, issue?: Issue): void {
  Tracker.trackGtmEvent(APP_GTM_EVENT.PAGE_VIEW, {
    Content: article?.title ?? issue?.title ?? '',
    ContentID: article?.articleId ?? String(issue?.issueId ?? ''),
    ContentType: contentType,
  });
}
