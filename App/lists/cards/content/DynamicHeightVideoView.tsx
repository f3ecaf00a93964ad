/*
 * Draws a list card with a video that plays in place, the article's title under it and, on the
 * video tab, a line about the item. The width comes from the current content size and the height
 * from the video's proportions; frame and player get the same pair. Presses on the thumbnail and
 * the title reach onPress with the area that was hit, while the remaining card props feed the
 * player and its ad parameters.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { getVideoPlayerPropsFromVideoItem } from '../../../article/renderObjects/articleRenderObject';
import { type ArticleVideo, VideoSourceType } from '../../../article/renderObjects/media';
import { spacing } from '../../../design/kit/tokens';
import { CARD_VIEW_PADDING_HORIZONTAL } from '../../../design/skeletons/cardViewStyle';
import { getHeight16To9, Metrics } from '../../../design/styles/Metrics';
import { useContentSize } from '../../../design/styles/useContentSize';
import { cardText, titleGrowth } from '../../../design/theme/cardText';
import { StyleFactory } from '../../../design/theme/StyleFactory';
import { useThemeStyle } from '../../../design/theme/useThemeStyle';
import { VideoPlayer } from '../../../media/player/VideoPlayer';
import type { ArticleListItem, ListInfo } from '../../listTypes';
import type { CardVideoProps } from '../cardItemProps';
import { type CardPressHandler, PressArea } from '../cardPresses';
import { InfoView } from '../identity/InfoView';
import { useIsVideoTab } from '../useIsVideoTab';
import { videoAdParams } from './videoAdParams';

/** The player's size in the window that the app started in. */
export const playerWidth = Metrics.screenWidth - 2 * CARD_VIEW_PADDING_HORIZONTAL;
/**
 * Computed once when the module loads, so a later change of window size doesn't reach it; the
 * component below measures for itself when it renders.
 */
export const playerHeight = getHeight16To9(playerWidth);

/**
 * Scales the video's size to the shown width: 1080 by 1920 shown 360 wide gives 360 * 1920 / 1080
 * = 640. A missing or zero side falls back to 16:9, which also keeps zero out of the division.
 */
const videoHeight = ({ width, height }: Pick<ArticleVideo, 'width' | 'height'>, shownWidth = playerWidth) =>
  width && height ? Math.ceil((shownWidth * height) / width) : getHeight16To9(shownWidth);

interface DynamicHeightVideoViewProps extends CardVideoProps {
  /** The ad unit of the ad before the video. */
  adUnit?: string;
  listInfo: ListInfo | null;
  listItem: ArticleListItem;
  onPress: CardPressHandler;
}

/** A video as tall as its own proportions ask. */
export const DynamicHeightVideoView = memo(function DynamicHeightVideoView({
  listItem,
  listInfo,
  onPress,
  ...videoProps
}: DynamicHeightVideoViewProps) {
  const style = useThemeStyle(themeStyles);
  const isVideoTab = useIsVideoTab();
  const width = useContentSize().width - 2 * CARD_VIEW_PADDING_HORIZONTAL;
  const article = listItem.data;
  // Stays below the hooks, since React needs the same hooks to run on each render, with or without
  // data.
  if (!article) return null;
  const video = article.video ?? {};
  const height = videoHeight(video, width);
  // The spread comes first in the player, so the props after it win over what the video item
  // supplies. The ad category is a fixed word here, not the article's main category. Just items of
  // type 'article' get round top corners.
  return (
    <View>
      <View style={[style.frame, { maxWidth: width, height }, listItem.type === 'article' && style.roundTop]}>
        <VideoPlayer
          {...getVideoPlayerPropsFromVideoItem(video)}
          type={VideoSourceType.ZELOVIDEO}
          thumbnailUrl={video.thumbnails?.defaultQuality}
          title={article.title}
          width={width}
          height={height}
          originalWidth={video.width}
          originalHeight={video.height}
          isAutoPlayComponent={videoProps.isAutoPlayComponent ?? false}
          isFromListing={videoProps.isFromListing ?? false}
          isVideoCanPlay={videoProps.isVideoCanPlay}
          showVideoTitle={videoProps.showVideoTitle ?? false}
          showAdvertisement={!article.blockAd}
          customParams={videoAdParams(article, videoProps, 'ZeloTV')}
          onVideoEnd={videoProps.onVideoEnd}
          onPressThumbnail={() => onPress(PressArea.THUMBNAIL)}
        />
      </View>
      <Text maxFontSizeMultiplier={titleGrowth} onPress={() => onPress(PressArea.TITLE)} style={style.title}>
        {article.title}
      </Text>
      {isVideoTab && (
        <View style={style.info}>
          <InfoView listInfo={listInfo} listItem={listItem} />
        </View>
      )}
      <View style={style.divider} />
    </View>
  );
});

export default DynamicHeightVideoView;

/**
 * The frame hides its overflow, as otherwise the player's square corners would cover the rounded
 * ones.
 */
const themeStyles = StyleFactory.createStyle(({ colors, style }) => ({
  frame: { overflow: 'hidden' },
  roundTop: { borderTopLeftRadius: 10, borderTopRightRadius: 10 },
  title: {
    ...cardText(16, 24, 'medium'),
    paddingHorizontal: spacing.s,
    paddingTop: spacing.s,
    color: colors.primaryText,
  },
  info: { paddingHorizontal: spacing.s, paddingTop: spacing.xxs },
  divider: { ...style.divider, marginTop: spacing.xs },
}));
