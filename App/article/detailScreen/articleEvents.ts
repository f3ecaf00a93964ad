/*
 * Turns what happens on an article page into analytics events, adding the article's id, category
 * and level in the stack. Most functions only build a payload and send it. Screen views are
 * different: `reportScreenView` remembers in a map shared by the module what each route last
 * reported, and `forgetScreenView` clears that entry so the route can report again.
 */
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { APP_GTM_EVENT } from '../../analytics/gtmEvents';
import { trackArticleDetailData } from '../../analytics/payloads/articlePayload';
import { Tracker } from '../../analytics/Tracker';
import { getArticleLevel } from '../articleRoutes';
import { getScreenName } from '../renderObjects/articleDerivedRecords';
import type { ArticleDetailScreenProps } from './articleScreenProps';

type ScreenProps = Pick<ArticleDetailScreenProps, 'article' | 'navigation'>;

/**
 * Callers spread these fields first, so a field of the same name given by them wins.
 */
const articleFields = ({ article, navigation }: ScreenProps) => ({
  article_id: String(article.articleId),
  category: article.mainCategory,
  article_level: getArticleLevel({ navigation }),
});

/** A press on the article's page; `extra` says on what. */
export const trackArticleDetailClickEvent = (props: ScreenProps, extra: object): void =>
  Tracker.trackEvent(EVT_CATEGORY.ARTICLE, EVT_ACTION.CLICK, { ...articleFields(props), ...extra });

/**
 * Here the link press is the action itself and the button is 'FAQ', while other links in the text
 * are sent as a plain click with the link press as the button.
 */
export const trackClickFAQLink = (props: ScreenProps, url: string): void =>
  Tracker.trackEvent(EVT_CATEGORY.ARTICLE, EVT_ACTION.CLICK_INSIDE_ARTICLE_LINK, {
    ...articleFields(props),
    target_url: url,
    button: 'FAQ',
  });

export const trackViewArticle = (props: ScreenProps): void =>
  Tracker.trackEvent(EVT_CATEGORY.ARTICLE, EVT_ACTION.VIEW_ARTICLE, articleFields(props));

export function trackArticleBlock(
  { article, accountId, navigation }: ScreenProps & Pick<ArticleDetailScreenProps, 'accountId'>,
  blockNumber: number,
): void {
  // An article without blocks is reported with a total of 0.
  Tracker.trackEvent(EVT_CATEGORY.ARTICLE, EVT_ACTION.REACH_ARTICLE_BLOCK, {
    article_id: article.articleId,
    category: article.mainCategory ?? '',
    account_id: accountId,
    block_id: blockNumber,
    total_block: article.blocks?.length ?? 0,
    article_level: getArticleLevel({ navigation }),
  });
}

export function trackRelatedArticle(
  props: ArticleDetailScreenProps,
  index: number,
  action: string = EVT_ACTION.REACH,
): void {
  const { accountId, relatedArticlesFromApi: related } = props;
  const item = related[index];
  // An index outside the list sends nothing. Otherwise it is sent counted from one: index 1 in a
  // list of two becomes position 2 of 2.
  if (!item) return;
  Tracker.trackEvent(
    EVT_CATEGORY.RELATED_ARTICLE_LIST,
    action,
    trackArticleDetailData(accountId, item.data, item.source, index + 1, related.length, props),
  );
}

/** The screen name last reported of each route in front: a page is reported once each time it comes up. */
const reportedScreenNames = new Map<string, string>();

/**
 * Until this runs for a route, a further view under the same name is taken as already reported.
 */
export const forgetScreenView = (routeKey: string): void => {
  reportedScreenNames.delete(routeKey);
};

/** Whether the view was new and the article complete enough to report it. */
export function reportScreenView({ article, route }: ArticleDetailScreenProps): boolean {
  const name = getScreenName(article);
  // Without a name nothing is stored, so a later call can still report the view once the article
  // is filled in. A name that has changed on the same route counts as a new view.
  if (!name || reportedScreenNames.get(route.key) === name) return false;
  reportedScreenNames.set(route.key, name);
  // Where both hold the same key, the value from `trackingData` is sent.
  const { deepLinkQuery, trackingData } = route.params;
  Tracker.trackScreenView(name, { ...deepLinkQuery, ...trackingData });
  Tracker.trackGtmEvent(APP_GTM_EVENT.PAGE_VIEW, {
    ContentID: article.articleId,
    ContentType: article.mainCategory,
    Content: name,
  });
  // Reached only after both the screen view and the page view have been sent.
  return true;
}
