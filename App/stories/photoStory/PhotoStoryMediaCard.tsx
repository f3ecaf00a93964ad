/*
 * Draws one card of the story list: a video player or a pressable picture, with its text below.
 * The list steers a mounted card through the handle in `ref`, which can make it blink and tell it
 * whether it is in view, without passing new props. Presses go back up with the item's own index.
 * The text has a fixed height except on the first card of an article, which can grow and reports
 * its height.
 */
import { memo, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Animated, Easing, Image, Pressable, StyleSheet, View } from 'react-native';
import { motionMs } from '../../../platform/motion';
import { EVT_CATEGORY } from '../../analytics/events';
import type { ArticleEntry } from '../../article/articleState';
import { getVideoPlayerPropsFromVideoItem } from '../../article/renderObjects/articleRenderObject';
import type { ArticleVideo, Media } from '../../article/renderObjects/media';
import { getMediaImageUrl, MediaSize } from '../../article/renderObjects/mediaImages';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { useContentSize } from '../../design/styles/useContentSize';
import { Images } from '../../Images/images';
import { VideoPlayer } from '../../media/player/VideoPlayer';
import { ExpandableTextView } from './ExpandableTextView';
import { getCaption, isVideoMedia, type PhotoStoryMedia } from './photoStoryMedia';
import { CAPTION_HEIGHT, getMediaSize, INFO_CAPTION_HEIGHT } from './photoStoryRows';
import { placeholderTint } from './placeholderTint';

export interface MediaCardHandle {
  /** Shows the reader which card was asked for. */
  blink(): void;
  /** A video plays only in view. */
  setInView(isInView: boolean): void;
}

interface PhotoStoryMediaCardProps {
  ref?: Ref<MediaCardHandle>;
  /**
   * Missing when the story belongs to an issue alone; the first card then shows its caption like
   * the others.
   */
  data?: ArticleEntry;
  /** Its place in the list. */
  index: number;
  item: PhotoStoryMedia;
  numberOfItems: number;
  /** Before its video. */
  showAdvertisement?: boolean;
  /**
   * Gets `media.index`, the number that the counter shows too, and not the card's place in the
   * list.
   */
  onPressImage: (originalIndex: number) => void;
  /** Told how high the text of the first card is, which tells about the article. */
  onInfoHeight?: (height: number) => void;
}

const BLINK_MS = 1000;

/**
 * `memo` helps only as long as the list passes the same callbacks and objects; a new function at
 * each drawing would redraw every card.
 */
export const PhotoStoryMediaCard = memo(function PhotoStoryMediaCard({
  ref,
  data,
  index,
  item: media,
  numberOfItems,
  showAdvertisement = true,
  onPressImage,
  onInfoHeight,
}: PhotoStoryMediaCardProps) {
  const { style } = useAppDesign(createStyle);
  // Starts as false, so a video waits until the list calls `setInView`.
  const [isInView, setIsInView] = useState(false);
  // Kept in a ref so that a redraw in the middle of a blink goes on with the same value.
  const blinking = useRef(new Animated.Value(0)).current;
  const size = getMediaSize(media, useContentSize());
  const caption = getCaption(media);
  // Both the reporting of the height and the choice of text hang on this, so that only a card
  // telling about the article is measured.
  const hasArticleInfo = index === 0 && data !== undefined;

  // Sets the value back to 0 when the animation ends, ready for the next blink. The reset can't be
  // seen after a full run, as 0 and 1 both stand for full opacity.
  useImperativeHandle(ref, () => ({
    blink: () =>
      Animated.timing(blinking, {
        toValue: 1,
        duration: motionMs(BLINK_MS),
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: true,
      }).start(() => blinking.setValue(0)),
    setInView: setIsInView,
  }));

  // Dims to 0.7 at the middle and returns: a value of 0.125 lies halfway between the first two
  // points and gives 0.9. Only the opacity changes, which the native driver can animate.
  const opacity = blinking.interpolate({
    inputRange: [0, 0.25, 0.5, 0.75, 1],
    outputRange: [1, 0.8, 0.7, 0.8, 1],
  });
  // The placeholder lies behind the picture and shows until that covers it. Ordinary cards have
  // `CAPTION_HEIGHT` and at most two lines of caption, so their height is known without measuring.
  // The first card has only a minimum height, and `onLayout` tells the list the real one.
  return (
    <Animated.View style={[style.card, { opacity }]}>
      {isVideoMedia(media) ? (
        <VideoPlayer
          {...getVideoPlayerPropsFromVideoItem(media as ArticleVideo)}
          inPhotoStory
          isVideoCanPlay={isInView}
          showAdvertisement={showAdvertisement}
          width={size.width}
          height={size.height}
          originalWidth={media.width}
          originalHeight={media.height}
          customParams={{
            article_id: data?.articleId ?? '',
            category: data?.mainCategory ?? '',
            channel_id: data?.mainCategoryId ?? '',
            screen: EVT_CATEGORY.GALLERY,
            video_id: media.videoId ?? '',
          }}
        />
      ) : (
        <Pressable
          accessibilityLabel={caption || `${media.index + 1}/${numberOfItems}`}
          accessibilityRole="imagebutton"
          onPress={() => onPressImage(media.index)}
          style={[style.picture, { height: size.height }]}
        >
          <View style={[StyleSheet.absoluteFill, style.behind]}>
            <Image source={Images.thumbPlaceHolder_l} style={style.placeholder} />
          </View>
          <Image source={{ uri: getMediaImageUrl(media as Media, MediaSize.W480) }} style={size} />
        </Pressable>
      )}
      <View
        onLayout={hasArticleInfo ? ({ nativeEvent }) => onInfoHeight?.(nativeEvent.layout.height) : undefined}
        style={hasArticleInfo ? { minHeight: INFO_CAPTION_HEIGHT } : { height: CAPTION_HEIGHT }}
      >
        <ExpandableTextView
          caption={caption}
          data={data}
          expandable={false}
          index={media.index}
          numberOfItems={numberOfItems}
          numberOfLines={2}
          linesOfAuthor={1}
          showTitle={hasArticleInfo}
        />
      </View>
    </Animated.View>
  );
});

/**
 * The card is set off from the page by its shadow, and in dark mode by another background level
 * too.
 */
const createStyle = ({ shadow, theme }: AppDesign) => {
  const { colors, colorScheme } = theme;
  return StyleSheet.create({
    card: {
      ...shadow.m,
      backgroundColor: colorScheme === 'dark' ? colors.background.L3 : colors.background.L1,
    },
    picture: {
      alignItems: 'center',
      justifyContent: 'center',
      overflow: 'hidden',
      backgroundColor: colors.stroke.S1,
    },
    behind: { alignItems: 'center', justifyContent: 'center' },
    placeholder: { width: 120, height: 120, resizeMode: 'contain', tintColor: placeholderTint(theme) },
  });
};
