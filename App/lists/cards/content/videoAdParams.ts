import type { ArticleRenderObject } from '../../../article/renderObjects/articleRenderObject';
import type { CardVideoProps } from '../cardItemProps';

const joined = (values?: readonly (string | number | undefined)[]) => values?.filter(Boolean).join(',');

export const getAdVastUrlCustomParams = (
  tags: ArticleRenderObject['tags'],
  adSegments: CardVideoProps['adSegments'],
) => ({
  Segment_Id: joined(adSegments?.segmentIds) || undefined,
  tag_id: joined(tags?.map(({ tagId }) => tagId)),
  tag_name: joined(tags?.map(({ tagName }) => tagName)),
});

/** Targeting of the ad before a video; absent values aren't sent. */
export function videoAdParams(
  article: ArticleRenderObject,
  { videoAdUnit, screen, tabLabel, adSegments }: CardVideoProps,
  category: string,
): object {
  const params = {
    adUnit: videoAdUnit ?? '',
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
  return Object.fromEntries(
    Object.entries(params).filter(([, value]) => value !== undefined && value !== null),
  );
}
