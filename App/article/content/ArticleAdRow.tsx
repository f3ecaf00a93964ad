/*
 * Places an ad in the article's list, filled from the page context and from the ad settings for
 * its slot. The ad counts as centred only while its row is in the middle and its page is the
 * current screen.
 */
import { useContext } from 'react';
import { ArticleDetailAdvertisement } from '../../ads/ArticleDetailAdvertisement';
import { useAppContext } from '../../shell/context/AppContext';
import { ArticlePageContext } from './ArticlePageContext';
import { type ArticleAdSlot, isVideoOnTop } from './articleRows';
import { useIsInView } from './rowsInView';

/**
 * Only undefined stays undefined; an id of 0 becomes "0".
 */
const toText = (id?: number) => (id === undefined ? undefined : String(id));

/** An ad between the parts of an article. It takes no room before it has come. */
export function ArticleAdRow({ slot, rowKey }: { slot: ArticleAdSlot; rowKey: string }) {
  const page = useContext(ArticlePageContext);
  const isCentred = useIsInView('centredAds', rowKey);
  const { adConfig } = useAppContext();
  // Stands after the hooks, which must run in the same order on every render.
  if (!page) return null;
  const { article, articleId, isCurrentScreen } = page;
  return (
    <ArticleDetailAdvertisement
      {...adConfig.BANNER[slot]}
      isVideoOnTop={isVideoOnTop(article)}
      isOnScreenCenter={isCurrentScreen && isCentred}
      articleId={articleId}
      tags={article.tags}
      mainCategoryId={toText(article.mainCategoryId)}
      categories={article.categories}
      zoneId={article.zone?.zoneId}
      tpChannel={article.mainCategoryId}
    />
  );
}
