/*
 * Maps a related article onto the card that other lists use, so the press handler gets the card's
 * own arguments.
 */
import { NormalImageItem } from '../../lists/cards/normalItem/NormalImageItem';
import { ArticleContentType } from '../../lists/listTypes';
import type { RelatedFeedItem } from '../renderObjects/articleRenderObject';
import { getMediaImageUrl, MediaSize } from '../renderObjects/mediaImages';
import type { ArticleContentCallbacks } from './articleContentCallbacks';

interface RelatedRowProps {
  item: RelatedFeedItem;
  index: number;
  onPress: ArticleContentCallbacks['onPressRelatedArticlesListItem'];
}

/**
 * The index is the item's place among the related articles, from 0, not its row in the page.
 * originalImage is preferred to mainImage, and the sponsored and featured flags count only as the
 * number 1, so a missing flag means no.
 */
export function RelatedRow({ item: { data }, index, onPress }: RelatedRowProps) {
  return (
    <NormalImageItem
      title={data.title}
      showImageCountBadge={data.contentType === ArticleContentType.PHOTOSTORY}
      imageUri={getMediaImageUrl(data.originalImage ?? data.mainImage, MediaSize.W320)}
      duration={data.video?.duration}
      imageCount={data.imageCount}
      showFooter
      hasSeparator
      publishTime={data.publishTime}
      mainCategory={data.mainCategory}
      mainCategoryId={data.mainCategoryId}
      isSponsored={data.isSponsored === 1}
      isFeatured={data.isFeatured === 1}
      listIndex={index}
      testIdScreenName="articleDetail-related"
      onPressItem={onPress}
    />
  );
}
