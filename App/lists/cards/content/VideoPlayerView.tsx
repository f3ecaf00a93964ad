import { Text, TouchableOpacity, View } from 'react-native';
import { useSelector } from 'react-redux';
import { getVideoPlayerPropsFromVideoItem } from '../../../article/renderObjects/articleRenderObject';
import { enableShowImageInsteadOfVideoInListSelector } from '../../../Config/configSelectors';
import { Metrics } from '../../../design/styles/Metrics';
import { titleGrowth } from '../../../design/theme/cardText';
import { useThemeStyle } from '../../../design/theme/useThemeStyle';
import { VideoPlaceholderForCardLayout } from '../../../media/player/VideoPlaceholderForCardLayout';
import { VideoPlayer } from '../../../media/player/VideoPlayer';
import type { ArticleListItem } from '../../listTypes';
import type { CardVideoProps } from '../cardItemProps';
import { type CardPressHandler, PressArea } from '../cardPresses';
import { largeImageStyle } from './GalleryView';
import { videoAdParams } from './videoAdParams';

export const playerWidth = Metrics.screenWidth - 2 * 8;
export const playerHeight = (playerWidth * 9) / 16;

interface VideoPlayerViewProps extends CardVideoProps {
  /** The ad unit of the ad before the video. */
  adUnit?: string;
  listItem: ArticleListItem;
  onPress: CardPressHandler;
}

/** An article whose page opens on its video. */
export function VideoPlayerView({ listItem, onPress, ...videoProps }: VideoPlayerViewProps) {
  const style = useThemeStyle(largeImageStyle);
  const showsImage = useSelector(enableShowImageInsteadOfVideoInListSelector);
  const article = listItem.data;
  const video = article.video ?? {};
  const player = getVideoPlayerPropsFromVideoItem(video);
  const thumbnailUrl = article.mainImage?.cdnUrl || player.thumbnailUrl;
  return (
    <View>
      <View style={{ maxWidth: playerWidth, height: playerHeight }}>
        {showsImage ? (
          <VideoPlaceholderForCardLayout
            height={playerHeight}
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
            width={playerWidth}
            height={playerHeight}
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
