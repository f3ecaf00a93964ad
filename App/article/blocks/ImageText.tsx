/*
 * Draws one of two things according to the block's type: a picture with a caption, or a paragraph
 * with links. A press on a picture opens the photo story, while presses on links go to the
 * callbacks. Blocks that hold both are split by the caller beforehand, since one call draws just
 * one half.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { ApplicationStyles } from '../../design/styles/ApplicationStyles';
import { Metrics } from '../../design/styles/Metrics';
import { useContentSize } from '../../design/styles/useContentSize';
import { FastImage } from '../../design/widgets/FastImage';
import { Images } from '../../Images/images';
import { pushAction, type ScreenNavigation } from '../../shell/navigation/navigation';
import { type FontLevel, fontSizeStyleForCaption } from '../articleTextStyles';
import { getFullScreenWidthDimensions, getMediaImageUrl, MediaSize } from '../renderObjects/mediaImages';
import { type ArticleBlock, ArticleBlockType } from './articleBlock';
import { Paragraph } from './Paragraph';
import type { InsideLinkProps } from './pressInsideLink';

interface ImageTextProps extends InsideLinkProps {
  articleId: string;
  block: ArticleBlock;
  fontScale: FontLevel;
  /**
   * Without it pictures are still drawn, but a press on them leads nowhere.
   */
  navigation?: ScreenNavigation;
}

/** A picture with its caption, or running text. */
export function ImageText({ articleId, block, fontScale, navigation, ...callbacks }: ImageTextProps) {
  // The link callbacks stay behind here, as the caption is plain text.
  if (block.blockType === ArticleBlockType.LARGE_IMAGE) {
    return <Picture articleId={articleId} block={block} fontScale={fontScale} navigation={navigation} />;
  }
  // Empty tokens are caught before the wrapping view, whose bottom margin would otherwise leave a
  // gap.
  if (block.blockType !== ArticleBlockType.TEXT || !block.htmlTokens?.length) return null;
  return (
    <View style={ApplicationStyles.block.marginBottom}>
      <Paragraph fontScale={fontScale} htmlTokens={block.htmlTokens} {...callbacks} />
    </View>
  );
}

/**
 * The image and the caption are independent: without an address for the image, the caption is
 * still drawn and can still be pressed.
 */
function Picture({ articleId, block: { image }, fontScale, navigation }: ImageTextProps) {
  const { style } = useAppDesign(createStyle);
  const { width } = useContentSize();
  if (!image) return null;
  // Missing sizes count as 0, so the calculation of the dimensions always gets numbers.
  const { caption, mediaId, originalWidth = 0, originalHeight = 0 } = image;
  const uri = getMediaImageUrl(image, MediaSize.W640);
  const openPhotoStory = () => {
    // The photo story needs a media id to know where to open, so a picture without one does not
    // react.
    if (mediaId) navigation?.dispatch(pushAction('PhotoStoryV3', { articleId, mediaId }));
  };
  // The role matches what a press does: a screen reader hears a button only when there is a media
  // id. An empty caption becomes undefined so that it does not serve as an empty label.
  return (
    <Pressable
      accessibilityLabel={caption || undefined}
      accessibilityRole={mediaId ? 'imagebutton' : 'image'}
      onPress={openPhotoStory}
      style={ApplicationStyles.block.marginBottom}
    >
      {uri && (
        <FastImage
          source={{ uri }}
          defaultSource={Images.thumbPlaceHolder_l}
          resizeMode="contain"
          style={[style.picture, getFullScreenWidthDimensions(originalWidth, originalHeight, width)]}
        />
      )}
      {caption ? (
        <Text allowFontScaling={false} style={[style.caption, fontSizeStyleForCaption(fontScale)]}>
          {caption}
        </Text>
      ) : null}
    </Pressable>
  );
}

/**
 * The background colour shows wherever a picture fitted with 'contain' does not fill its box.
 */
const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    picture: { alignSelf: 'center', backgroundColor: colors.background.L3 },
    caption: {
      ...typography.font.regular,
      marginTop: spacing.xs,
      marginHorizontal: Metrics.articleDetail.blockHorizontalMargin,
      color: colors.typographyAndIcon.P2,
    },
  });
