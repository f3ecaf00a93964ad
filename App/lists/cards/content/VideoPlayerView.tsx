/*
 * Draws an article card with a 16:9 video above the title. A setting in the Redux store decides
 * whether the video part is a real player or a still placeholder; both get the same height, so the
 * switch doesn't move the title. Presses go to onPress, and their area differs between placeholder
 * and player.
 */
import { Text, TouchableOpacity, View } from 'react-native';
import { useSelector } from 'react-redux';
import { getVideoPlayerPropsFromVideoItem } from '../../../article/renderObjects/articleRenderObject';
import { enableShowImageInsteadOfVideoInListSelector } from '../../../Config/configSelectors';
import { CARD_VIEW_PADDING_HORIZONTAL } from '../../../design/skeletons/cardViewStyle';
import { Metrics } from '../../../design/styles/Metrics';
import { useContentSize } from '../../../design/styles/useContentSize';
import { titleGrowth } from '../../../design/theme/cardText';
import { useThemeStyle } from '../../../design/theme/useThemeStyle';
import { VideoPlaceholderForCardLayout } from '../../../media/player/VideoPlaceholderForCardLayout';
import { VideoPlayer } from '../../../media/player/VideoPlayer';
import type { ArticleListItem } from '../../listTypes';
import type { CardVideoProps } from '../cardItemProps';
import { type CardPressHandler, PressArea } from '../cardPresses';
import { largeImageStyle } from './GalleryView';
import { videoAdParams } from './videoAdParams';

/** The player's size in the window that the app started in. */
export const playerWidth = Metrics.screenWidth - 2 * CARD_VIEW_PADDING_HORIZONTAL;
/**
 * Fixed when the module loads and not rounded: a width of 360 gives 202.5. The component works out
 * its own height from the current content size instead.
 */
export const playerHeight = (playerWidth * 9) / 16;

interface VideoPlayerViewProps extends CardVideoProps {
  /** The ad unit of the ad before the video. */
  adUnit?: string;
  listItem: ArticleListItem;
  onPress: CardPressHandler;
}

/** An article whose page opens on its video. */
export function VideoPlayerView({ listItem, onPress, ...videoProps }: VideoPlayerViewProps) {
  // Borrowed from the large gallery card for its title alone, so that both kinds of card show
  // titles alike.
  const style = useThemeStyle(largeImageStyle);
  const showsImage = useSelector(enableShowImageInsteadOfVideoInListSelector);
  // The item must carry its data, as the lines below read from it without a check.
  const article = listItem.data;
  const width = useContentSize().width - 2 * CARD_VIEW_PADDING_HORIZONTAL;
  const height = (width * 9) / 16;
  // An article without a video gets an empty one, which leaves the size and type undefined.
  const video = article.video ?? {};
  const player = getVideoPlayerPropsFromVideoItem(video);
  // The article's main image goes before the video's own thumbnail. An empty URL also falls
  // through to the thumbnail, which a test for null alone wouldn't do.
  const thumbnailUrl = article.mainImage?.cdnUrl || player.thumbnailUrl;
  // The player's thumbnailUrl must stay after the spread, or the video's own thumbnail would
  // replace the one chosen above. The placeholder gets the main image with no such fallback, and
  // pressing it reports the gallery image area, not the thumbnail area.
  return (
    <View>
      <View style={{ maxWidth: width, height }}>
        {showsImage ? (
          <VideoPlaceholderForCardLayout
            height={height}
            thumbnail={article.mainImage?.cdnUrl}
            title={article.title}
            showVideoTitle={videoProps.showVideoTitle}
            videoType={video.videoType}
            onPressThumbnail={() => onPress(PressArea.GALLERY_IMAGE)}
          />
        ) : (
          <VideoPlayer
            {...player}
            thumbnailUrl={thumbnailUrl}
            width={width}
            height={height}
            originalWidth={video.width}
            originalHeight={video.height}
            isAutoPlayComponent={videoProps.isAutoPlayComponent ?? false}
            isFromListing={videoProps.isFromListing ?? false}
            isVideoCanPlay={videoProps.isVideoCanPlay}
            showVideoTitle={videoProps.showVideoTitle ?? false}
            showAdvertisement={!article.blockAd}
            customParams={videoAdParams(article, videoProps, article.mainCategory ?? '')}
            onVideoEnd={videoProps.onVideoEnd}
            onFullScreen={videoProps.onVideoFullScreen}
            onPressThumbnail={() => onPress(PressArea.THUMBNAIL)}
          />
        )}
      </View>
      <TouchableOpacity onPress={() => onPress(PressArea.TITLE)}>
        <Text maxFontSizeMultiplier={titleGrowth} style={style.title}>
          {article.title}
        </Text>
      </TouchableOpacity>
    </View>
  );
}
