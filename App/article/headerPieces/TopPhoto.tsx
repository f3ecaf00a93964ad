/*
 * Shows an article's main image across the full width, with a placeholder until it has loaded.
 * Without an address for the picture it renders nothing, so no empty box is left above the text.
 */
import { getHeight16To9 } from '../../design/styles/Metrics';
import { useContentSize } from '../../design/styles/useContentSize';
import { StyleFactory } from '../../design/theme/StyleFactory';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { FastImage } from '../../design/widgets/FastImage';
import { Images } from '../../Images/images';
import type { ArticleRenderObject } from '../renderObjects/articleRenderObject';
import { getMediaImageUrl, MediaSize } from '../renderObjects/mediaImages';

/** The main picture of an article, from edge to edge. */
export function TopPhoto({ article }: { article: Pick<ArticleRenderObject, 'mainImage'> }) {
  const style = useThemeStyle(themeStyles);
  // Read on each render, so the height is worked out again when the content width changes. Both
  // hooks come before the early return to keep their order fixed.
  const { width } = useContentSize();
  const uri = getMediaImageUrl(article.mainImage, MediaSize.W640);
  if (!uri) return null;
  return (
    <FastImage
      source={{ uri }}
      defaultSource={Images.thumbPlaceHolder_l}
      resizeMode="cover"
      style={[style.image, { height: getHeight16To9(width) }]}
    />
  );
}

const themeStyles = StyleFactory.createStyle(({ colors }) => ({
  image: { width: '100%', backgroundColor: colors.imageBackground },
}));
