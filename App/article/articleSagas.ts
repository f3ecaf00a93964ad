/*
 * Loads articles and their related items and deals with articles that are gone or have moved. The
 * watcher connects request actions to workers, which call the client, repair the reply and put
 * success or failure actions for the reducer. A stored article triggers a clean-up in turn. After
 * a failure the article worker may also close the page, show a toast, trim the history and open a
 * new address.
 */
import type { SagaIterator } from 'redux-saga';
import { all, call, delay, put } from 'redux-saga/effects';
import { addToast } from '../design/toast/toastrState';
import { NewsfeedApiClient } from '../lists/NewsfeedApiClient';
import { t } from '../localisation/i18n';
import type { ApiResult } from '../network/httpClient';
import { latest } from '../network/latest';
import { removeTargetHistory } from '../personal/browsingHistoryState';
import { updateInternalDeepLink } from '../shell/deepLink/deepLinkState';
import { getActiveRoute, navigationRef } from '../shell/navigation/navigation';
import { getArticleRefId, updateArticleReactionTotalCount } from '../stories/reactionsState';
import { keepShape } from '../utilities/keepShape';
import { articleRoutes } from './articleRoutes';
import { ArticleActions, ArticleTypes } from './articleState';
import type { FeedArticle, RelatedFeedItem } from './renderObjects/articleRenderObject';
import { readArticle } from './renderObjects/readReply';

/** Lets the page finish opening before it closes again. */
const LEAVE_DELAY_MS = 500;

const HTTP_NOT_FOUND = 404;

type ArticleRequest = ReturnType<typeof ArticleActions.articleRequest>;
type RelatedArticleRequest = ReturnType<typeof ArticleActions.relatedArticleRequest>;

function isArticleInView(articleId: string): boolean {
  const route = getActiveRoute();
  const params = route?.params as { articleId?: string | number } | undefined;
  // The id in the route may be a number, so both sides are compared as text.
  return articleRoutes.includes(route?.name ?? '') && String(params?.articleId) === articleId;
}

/** Leaves the article's page, unless the reader has left it already. */
function leaveArticle(articleId: string): boolean {
  // Read before going back, since the current route is another one afterwards. The result tells
  // whether the page was in view, even when there was nothing to go back to.
  const isInView = isArticleInView(articleId);
  if (isInView && navigationRef.canGoBack()) navigationRef.goBack();
  return isInView;
}

export function* getArticle(client: NewsfeedApiClient, { articleId }: ArticleRequest): SagaIterator<void> {
  const { ok, status, problem, data }: ApiResult<FeedArticle> = yield call(client.getArticle, articleId);
  // A successful reply that can't be read as an article takes the failure path too.
  const article = ok && readArticle(data);
  if (article) {
    yield put(ArticleActions.articleSuccess(articleId, article));
    const reactions = article.socialReactions ?? [];
    yield put(updateArticleReactionTotalCount({ refId: getArticleRefId(articleId), reactions }));
    return;
  }
  yield put(ArticleActions.articleFailure(articleId, problem));

  const { redirectUrl } = (data as { data?: { redirectUrl?: string } } | null | undefined)?.data ?? {};
  // Remembers that the 404 branch closed the page. A second leaveArticle would find the article no
  // longer in view and return false, and the new address would never open.
  let hasLeft = false;
  if (status === HTTP_NOT_FOUND) {
    yield delay(LEAVE_DELAY_MS);
    hasLeft = yield call(leaveArticle, articleId);
    yield put(addToast({ title: t('pageRemoved'), toastrType: 'SUCCESS' }));
    // Done whether or not the reader was still on the page, as is the toast.
    yield put(removeTargetHistory({ itemType: 'article', itemId: articleId }));
  }
  if (!redirectUrl) return;
  // A reader who has moved on isn't taken to the new address.
  if (hasLeft || (yield call(leaveArticle, articleId))) yield put(updateInternalDeepLink(redirectUrl));
}

export function* getRelatedArticles(
  client: NewsfeedApiClient,
  { articleId }: RelatedArticleRequest,
): SagaIterator<void> {
  const { ok, problem, data }: ApiResult<{ items?: RelatedFeedItem[] }> = yield call(
    client.getRelatedArticles,
    articleId,
  );
  // A success without a body counts as a failure.
  if (!ok || !data) {
    yield put(ArticleActions.relatedArticleFailure(articleId, problem));
    return;
  }
  // Without an id there is nothing to open.
  const items = (keepShape(data.items, [{ source: 'text' }]) ?? [])
    .map((item) => ({ ...item, data: readArticle(item.data) }))
    .filter((item): item is RelatedFeedItem => Boolean(item.data?.articleId));
  // May be an empty list, when the reply has no usable items.
  yield put(ArticleActions.relatedArticleSuccess(articleId, items));
}

/** Each loaded article may push older ones out of the store. */
export function* cleanUpArticle(): SagaIterator<void> {
  yield put(ArticleActions.articleCleanUp());
}

export function* articleWatcher(): SagaIterator<void> {
  const newsfeed = NewsfeedApiClient.create();
  // The clean-up hangs on the success action, so the reducer has already put the new article in
  // the list of recent ones when it runs.
  yield all([
    latest(ArticleTypes.ARTICLE_REQUEST, (action) => getArticle(newsfeed, action)),
    latest(ArticleTypes.ARTICLE_SUCCESS, cleanUpArticle),
    latest(ArticleTypes.RELATED_ARTICLE_REQUEST, (action) => getRelatedArticles(newsfeed, action)),
  ]);
}
