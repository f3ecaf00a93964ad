import { getArticleSplashAdParams } from '../../ads/adTargeting';
import {
  cleanupAd,
  InterstitialAdTypeOptions,
  requestAdWithType,
  setArticleBackAdDismissCallBack,
  setArticleInAdDismissCallBack,
  showAd,
} from '../../ads/interstitials';
import { bottomTabRoutes } from '../../shell/navigation/tabRoutes';
import type { ArticleDetailScreenProps } from './articleScreenProps';

const { ArticleBack, ArticleIn } = InterstitialAdTypeOptions;
const FEEDS_WITH_ADS: (string | undefined)[] = [bottomTabRoutes.home, 'ChannelDetail'];

/** Full-screen ads come only between a feed and the articles opened from it. */
export const checkIfShowArticleSplashAd = ({ route }: Pick<ArticleDetailScreenProps, 'route'>): boolean =>
  FEEDS_WITH_ADS.includes(route.params.sourceListRouteName);

/**
 * Puts an ad before the article's text, if one may come; `onOver` runs when the text may show. Gives a
 * function that ends the waiting.
 */
export function showAdBeforeArticle(
  props: ArticleDetailScreenProps,
  onOver: () => void,
): (() => void) | undefined {
  const { article } = props;
  const isDue = !article.blockAd && checkIfShowArticleSplashAd(props);
  const isComing = isDue && requestAdWithType(ArticleIn, getArticleSplashAdParams(article));
  if (isComing) return setArticleInAdDismissCallBack(onOver);
  onOver();
  return undefined;
}

/** Loads the ad for the way back. */
export function prepareAdAfterArticle(props: ArticleDetailScreenProps): void {
  if (checkIfShowArticleSplashAd(props))
    requestAdWithType(ArticleBack, getArticleSplashAdParams(props.article));
}

/** Whether the ad for the way back is on screen now; `leave` runs at its end, unless the reader stays. */
export function showAdAfterArticle(props: ArticleDetailScreenProps, leave: (() => void) | null): boolean {
  if (!checkIfShowArticleSplashAd(props)) return false;
  const isShown = showAd(ArticleBack) === true;
  if (isShown) setArticleBackAdDismissCallBack(leave);
  return isShown;
}

export function dropAdAfterArticle(props: ArticleDetailScreenProps): void {
  if (checkIfShowArticleSplashAd(props)) cleanupAd(ArticleBack);
}
