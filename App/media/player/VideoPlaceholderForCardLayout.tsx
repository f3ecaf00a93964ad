/*
 * Draws the cover of a video: a picture with a play icon in the middle, all of it one button. A
 * title lies over the top if the caller wants it shown; without one, a live stream gets a badge
 * there instead. Picture, title band and badge are positioned absolutely, so the icon alone takes
 * part in the layout and stays centred.
 */
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { gradientBackground } from '../../../platform/gradient';
import { darkColor, spacing, typography } from '../../design/kit';
import { FastImage } from '../../design/widgets/FastImage';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';

interface VideoPlaceholderForCardLayoutProps {
  height: number;
  /**
   * `null` and a missing value are alike: the image gets no address, with the placeholder as its
   * default source.
   */
  thumbnail?: string | null;
  title?: string;
  /**
   * Governs the band only; the title is part of the spoken label either way.
   */
  showVideoTitle?: boolean;
  /** "live" for a live stream. */
  videoType?: string | null;
  onPressThumbnail: () => void;
}

/** A video that doesn't play yet. */
export function VideoPlaceholderForCardLayout({
  height,
  thumbnail,
  title,
  showVideoTitle,
  videoType,
  onPressThumbnail,
}: VideoPlaceholderForCardLayoutProps) {
  // An empty title counts as none, so a live stream with `showVideoTitle` and the title "" still
  // shows its badge.
  const hasTitle = Boolean(showVideoTitle && title);
  return (
    <Pressable
      accessibilityLabel={`${t('videoPlayer.play')} ${title ?? ''}`.trim()}
      accessibilityRole="button"
      style={[styles.container, { height }]}
      onPress={onPressThumbnail}
    >
      <FastImage
        source={{ uri: thumbnail ?? undefined }}
        defaultSource={Images.thumbPlaceHolder_l}
        resizeMode="contain"
        style={styles.picture}
      />
      {hasTitle && (
        <View style={styles.titleBand}>
          <Text numberOfLines={2} maxFontSizeMultiplier={1.3} style={styles.title}>
            {title}
          </Text>
        </View>
      )}
      {!hasTitle && videoType === 'live' && (
        <Text allowFontScaling={false} style={styles.live}>
          {t('live')}
        </Text>
      )}
      <Image source={Images.btnPlayRound} style={styles.play} />
    </Pressable>
  );
}

const PLAY_ICON_SIZE = 72;
/**
 * Fixed, although the title may take two lines and grow with the reader's font size up to 1.3
 * times.
 */
const TITLE_BAND_HEIGHT = 72;

/**
 * The container has to cut off what stands out, because the picture is drawn slightly too large:
 * at a scale of 1.01, a width of 300 becomes 303, which is 1.5 over on each side.
 */
const styles = StyleSheet.create({
  container: { width: '100%', alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  picture: {
    position: 'absolute',
    width: '100%',
    height: '100%',
    backgroundColor: darkColor.static.black,
    // Frames are whole points high, which leaves a hairline beside the picture.
    transform: [{ scale: 1.01 }],
  },
  titleBand: {
    ...gradientBackground('linear-gradient(rgba(0, 0, 0, 0.6), rgba(0, 0, 0, 0))'),
    position: 'absolute',
    top: 0,
    width: '100%',
    height: TITLE_BAND_HEIGHT,
    padding: spacing.s,
  },
  title: {
    ...typography.font.medium,
    ...typography.sizeAndSpacing.title.H5,
    color: darkColor.static.white,
  },
  live: {
    ...typography.font.medium,
    fontSize: typography.size.xs,
    lineHeight: typography.lineHeight.xs,
    position: 'absolute',
    top: spacing.xs,
    left: spacing.xs,
    paddingHorizontal: spacing.xs,
    borderRadius: 4,
    overflow: 'hidden',
    color: darkColor.static.white,
    backgroundColor: darkColor.button.D1,
  },
  play: { width: PLAY_ICON_SIZE, height: PLAY_ICON_SIZE },
});
