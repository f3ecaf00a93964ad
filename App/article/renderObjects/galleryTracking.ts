import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { APP_GTM_EVENT } from '../../analytics/gtmEvents';
import { Tracker } from '../../analytics/Tracker';
import type { ArticleRenderObject } from './articleRenderObject';
import type { IssueRenderObject } from './feedItems';
import { PHOTOSTORY_SUBVIEW, type PhotoStorySubview } from './mediaImages';

type Article = Partial<ArticleRenderObject> | null | undefined;
type Issue = IssueRenderObject | null | undefined;

const viewName = (subview: PhotoStorySubview, index: number) =>
  subview === PHOTOSTORY_SUBVIEW.PHOTOVIEW ? `${subview}/${index}` : subview;

export const getArticleScreenNameInPhotoStory = (
  article: Article,
  subview: PhotoStorySubview = PHOTOSTORY_SUBVIEW.PHOTOVIEW,
  index = 0,
): string | null =>
  article?.articleId && article.mainCategory
    ? `${article.mainCategory}/${article.articleId}/${article.title ?? ''}/${viewName(subview, index)}`
    : null;

export const getIssueScreenNameInPhotoStory = (
  issue: Issue,
  subview: PhotoStorySubview = PHOTOSTORY_SUBVIEW.PHOTOVIEW,
  index = 0,
): string | null =>
  issue?.issueId
    ? `${issue.issueType?.publishName ?? '議題'}/${issue.issueId}/${issue.title ?? ''}/${viewName(subview, index)}`
    : null;

export function trackGalleryScreenView(
  subview: PhotoStorySubview,
  index: number,
  article?: Article,
  issue?: Issue,
): void {
  const name = article
    ? getArticleScreenNameInPhotoStory(article, subview, index)
    : getIssueScreenNameInPhotoStory(issue, subview, index);
  if (name) Tracker.trackScreenView(name);
}

export function trackGalleryImageView(mediaId: string | number, article?: Article, issue?: Issue): void {
  Tracker.trackEvent(EVT_CATEGORY.ALBUM_VIEW, EVT_ACTION.ALBUM_VIEW_VIEW_IMAGE, {
    ...(article ? { article_id: article.articleId } : undefined),
    ...(issue ? { issue_id: String(issue.issueId) } : undefined),
    media_id: mediaId,
  });
}

export function trackGalleryPageView(contentType: string, article?: Article, issue?: Issue): void {
  Tracker.trackGtmEvent(APP_GTM_EVENT.PAGE_VIEW, {
    Content: article?.title ?? issue?.title ?? '',
    ContentID: article?.articleId ?? String(issue?.issueId ?? ''),
    ContentType: contentType,
  });
}
