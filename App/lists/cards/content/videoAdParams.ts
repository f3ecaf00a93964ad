/*
 * Builds the flat set of parameters for a video's ad request from the article, the card's props
 * and a category.
 */
import { getAdVastUrlCustomParams } from '../../../ads/videoAdUrl';
import type { ArticleRenderObject } from '../../../article/renderObjects/articleRenderObject';
import type { CardVideoProps } from '../cardItemProps';

/** Targeting of the ad before a video; absent values aren't sent. */
export function videoAdParams(
  article: ArticleRenderObject,
  { adUnit, screen, tabLabel, adSegments }: CardVideoProps & { adUnit?: string },
  category: string,
): object {
  // The custom parameters are spread last, so one with the same name replaces the value above it.
  const params = {
    adUnit: adUnit ?? '',
    article_id: article.articleId ?? '',
    category,
    channel_id: '',
    video_channel_id: '',
    video_id: article.video?.videoId ?? '',
    screen,
    tab: tabLabel ?? '',
    main_category_id: article.mainCategoryId,
    description_url: article.publishUrl,
    ...getAdVastUrlCustomParams(article.tags, adSegments),
  };
  // Drops just null and undefined; an empty string stays, so a missing tab label is still sent as
  // an empty value.
  return Object.fromEntries(
    Object.entries(params).filter(([, value]) => value !== undefined && value !== null),
  );
}
