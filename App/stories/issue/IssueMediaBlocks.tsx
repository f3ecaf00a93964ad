/*
 * Renders the media blocks of an issue: a single image, a gallery, a video and embedded code. Each
 * one puts the block header on top, keeps the same space below and leaves the display of its
 * content to a shared component. Touching a picture opens the photo story at that picture and
 * reports the touch; a touched video thumbnail is only reported from here. The components are
 * memoised, so a render is spared only while the caller passes the same props.
 */
import { type ComponentProps, memo } from 'react';
import { Pressable, View } from 'react-native';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { ArticleBlockThirdParty } from '../../article/blocks/ArticleBlockThirdParty';
import type { ArticleBlock } from '../../article/blocks/articleBlock';
import { Gallery } from '../../article/gallery/Gallery';
import { getVideoPlayerPropsFromVideoItem } from '../../article/renderObjects/articleRenderObject';
import {
  calculateHeightByDeviceWidth,
  getMediaImageUrl,
  MediaSize,
} from '../../article/renderObjects/mediaImages';
import { ApplicationStyles } from '../../design/styles/ApplicationStyles';
import { useContentSize } from '../../design/styles/useContentSize';
import { Images } from '../../Images/images';
import { VideoPlayer } from '../../media/player/VideoPlayer';
import { pushAction, type ScreenNavigation } from '../../shell/navigation/navigation';
import type { CodeBlock, GalleryBlock, ImageBlock, IssueRecord, VideoBlock } from '../issueRecord';
import { ProgressiveImage } from '../ProgressiveImage';
import { IssueBlockHeader } from './IssueBlockHeader';
import { issueIdText, trackIssueClick } from './issueEvents';

interface IssueBlockProps<Block> {
  issue: IssueRecord;
  block: Block;
  /**
   * Goes to the block header and, as text, into the events of images and videos.
   */
  blockIndex: number;
}

/**
 * Serves the blocks that push a screen of their own; video and code do without navigation.
 */
interface PressableBlockProps<Block> extends IssueBlockProps<Block> {
  navigation: ScreenNavigation;
}

/**
 * This is a style to hand to a view, not a number. Taking it from the shared block style keeps the
 * gap equal for all blocks here.
 */
const { marginBottom } = ApplicationStyles.block;
/**
 * Lives outside the component so that the gallery gets the same object on each render.
 */
const galleryStyle = { marginHorizontal: 15 };

export const IssueImage = memo(function IssueImage(props: PressableBlockProps<ImageBlock>) {
  const { issue, navigation, block, blockIndex } = props;
  const { image, title } = block;
  const { width: contentWidth } = useContentSize();
  // Has to come after the hook above, since React needs the same hooks in each render. Without an
  // address the block vanishes together with its header.
  if (!image?.cdnUrl) return null;
  const { media_id: mediaId, width, height } = image;

  function open() {
    // An image without an id opens nothing, but the press is still reported below.
    if (mediaId) navigation.dispatch(pushAction('PhotoStoryV3', { issueId: issue.issueId, mediaId }));
    trackIssueClick(issue.issueId, {
      click_position: 'gallery',
      mediaId,
      item_position: String(blockIndex),
      button: 'image',
    });
  }
  return (
    <Pressable
      accessibilityLabel={image.caption || title}
      accessibilityRole="imagebutton"
      onPress={open}
      style={marginBottom}
    >
      <IssueBlockHeader title={title} blockIndex={blockIndex} />
      <ProgressiveImage
        uri={getMediaImageUrl(image, MediaSize.W640)}
        thumbnailUri={getMediaImageUrl(image, MediaSize.W320)}
        defaultSource={Images.thumbPlaceHolder_l}
        resizeMode="contain"
        style={{ height: calculateHeightByDeviceWidth(width, height, contentWidth) }}
      />
    </Pressable>
  );
});

export const IssueGallery = memo(function IssueGallery(
  props: PressableBlockProps<GalleryBlock> & { bucketId?: string },
) {
  const { issue, navigation, block, blockIndex, bucketId } = props;
  const { images, appListViewMode, title } = block;
  return (
    <View style={marginBottom}>
      <IssueBlockHeader title={title} blockIndex={blockIndex} />
      <Gallery
        images={images}
        imageCount={images.length}
        appListViewMode={appListViewMode}
        customStyle={galleryStyle}
        isReadOut
        onPressImage={(mediaId, position = 0) => {
          navigation.dispatch(pushAction('PhotoStoryV3', { issueId: issue.issueId, mediaId }));
          // Here the position is that of the picture within the gallery, or 0 when none is given,
          // whereas a single image reports the index of its block.
          Tracker.trackEvent(EVT_CATEGORY.ISSUE_PAGE, EVT_ACTION.TAP_IMAGE, {
            issueId: issueIdText(issue),
            mediaId,
            itemPosition: String(position),
            appBucketId: bucketId,
          });
        }}
      />
    </View>
  );
});

/**
 * The focus of the screen is passed on as the permission to play, so the player learns when the
 * reader has moved to another screen. Only a blockAd of exactly true turns advertisements off; an
 * undefined flag leaves them on.
 */
export const IssueVideo = memo(function IssueVideo(
  props: IssueBlockProps<VideoBlock> & { isCurrentScreen: boolean },
) {
  const { issue, block, blockIndex, isCurrentScreen } = props;
  const { videoId, width, height, title } = block;
  return (
    <View style={marginBottom}>
      <IssueBlockHeader title={title} blockIndex={blockIndex} />
      <VideoPlayer
        {...getVideoPlayerPropsFromVideoItem(block)}
        isVideoCanPlay={isCurrentScreen}
        customParams={{
          issue_id: issue.issueId ?? '',
          video_id: videoId ?? '',
          screen: EVT_CATEGORY.ISSUE_PAGE,
          category: issue.zonePublishName ?? '',
        }}
        showAdvertisement={issue.blockAd !== true}
        originalWidth={width}
        originalHeight={height}
        onPressThumbnail={() =>
          trackIssueClick(issueIdText(issue), {
            video_id: videoId ?? -1,
            item_position: String(blockIndex),
            button: 'video',
          })
        }
      />
    </View>
  );
});

/**
 * Replaces the block type of the third-party component with CodeBlock and drops the issue, so
 * callers pass that component's other props directly.
 */
interface IssueCodeProps
  extends Omit<IssueBlockProps<CodeBlock>, 'issue'>,
    Omit<ComponentProps<typeof ArticleBlockThirdParty>, 'block'> {}

/**
 * All props except block and blockIndex are gathered in page and passed on unchanged. The cast
 * satisfies the type checker only and converts nothing, so the block must already carry the fields
 * that the third-party component reads.
 */
export const IssueCode = memo(function IssueCode({ block, blockIndex, ...page }: IssueCodeProps) {
  return (
    <View style={marginBottom}>
      <IssueBlockHeader title={block.title} blockIndex={blockIndex} />
      <ArticleBlockThirdParty {...page} block={block as ArticleBlock} />
    </View>
  );
});
