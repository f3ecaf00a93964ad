/*
 * Shows a set of pictures as one or two rows, with a count over the last picture when the set is
 * larger than what fits. `Gallery` works out the rows from `imageCount`, gives each place its
 * shape and image size, and leaves the drawing and pressing of a picture to `GalleryItem`.
 * `MoreCount` writes the number of hidden pictures. They share one theme style and hold no state.
 */
import type { ReactNode } from 'react';
import {
  type ImageRequireSource,
  Pressable,
  type StyleProp,
  Text,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { darkColor, lightColor } from '../../design/kit/palette';
import { typography } from '../../design/kit/tokens';
import { StyleFactory } from '../../design/theme/StyleFactory';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { FastImage } from '../../design/widgets/FastImage';
import { Images } from '../../Images/images';
import type { Media } from '../renderObjects/media';
import { AppListViewModeOption, getMediaImageUrl, MediaSize } from '../renderObjects/mediaImages';

type MediaId = string | number | undefined;

interface GalleryProps {
  /**
   * May be missing or shorter than `imageCount`; the layout follows the count, and only pictures
   * given here fill it.
   */
  images?: readonly Media[];
  /** Of the whole set, which may hold more images than are given here. */
  imageCount: number;
  appListViewMode?: AppListViewModeOption;
  customStyle?: StyleProp<ViewStyle>;
  /** A screen reader stops at each picture. */
  isReadOut?: boolean;
  onPressImage?: (id: MediaId, position?: number) => void;
  /**
   * Without this, a press on the count goes to `onPressImage`.
   */
  onPressMore?: (id: MediaId, position: number) => void;
}

/**
 * Two pictures on top and three below. The rows and the place of the count are built around this
 * number, so changing it alone would break the layout.
 */
const MAX_IMAGES = 5;

/** How a picture is asked for and what stands in for it, by its place. */
const WIDE = {
  aspectRatio: 16 / 9,
  mediaSize: MediaSize.W640,
  imagePlaceholder: Images.thumbPlaceHolder_l,
} as const;
/**
 * Used only for a single picture in the small list mode: the wide shape with a smaller file.
 */
const SMALL_WIDE = {
  aspectRatio: 16 / 9,
  mediaSize: MediaSize.W320,
  imagePlaceholder: Images.thumbPlaceHolder_xs,
} as const;
/**
 * Used wherever a picture shares its row, and for the whole second row.
 */
const SQUARE = {
  aspectRatio: 1,
  mediaSize: MediaSize.W320,
  imagePlaceholder: Images.thumbPlaceHolder_square,
} as const;

/**
 * With the maximum below, this sets how far the count may grow with the system's font size: 36 /
 * 28, or about 1.29 times.
 */
export const moreImageCntDefaultFontSize = 28;
const MORE_MAX_FONT_SIZE = 36;

/**
 * Media come with either spelling of the id. Only null or undefined moves on to the second, so an
 * id of 0 is kept.
 */
const mediaIdOf = (image: Media): MediaId => image.mediaId ?? image.media_id;

/** Up to five pictures of a set; the last one counts those that don't show. */
export function Gallery(props: GalleryProps) {
  const {
    images = [],
    imageCount,
    appListViewMode,
    customStyle,
    isReadOut,
    onPressImage,
    onPressMore,
  } = props;
  const style = useThemeStyle(themeStyles);
  // This has to stay below the hook above, since React needs the same hooks to run on every
  // render.
  if (imageCount < 1) return null;

  const isSmall = appListViewMode === AppListViewModeOption.smallImage;
  const isOnlyImage = imageCount === 1;
  // A single picture that isn't given becomes an empty object, so its place is still drawn with
  // the placeholder. In larger sets, missing pictures just leave fewer places.
  const shown = isOnlyImage ? [images[0] ?? {}] : images.slice(0, Math.min(imageCount, MAX_IMAGES));
  // One picture stands alone, two share a row, three become 1 + 2, four 1 + 3, and five or more 2
  // + 3.
  const topCount = imageCount === 2 || imageCount >= MAX_IMAGES ? 2 : 1;
  // Eight pictures leave 3 hidden. Smaller sets go below zero, with four giving -1, so the overlay
  // checks for more than zero: four pictures also have a third place in the second row, but no
  // count there.
  const hiddenCount = imageCount - MAX_IMAGES;
  const pressMore = onPressMore ?? onPressImage;
  // With one or two pictures the second slice is empty; dropping it avoids an empty row and the
  // gap above it.
  const rows = [shown.slice(0, topCount), shown.slice(topCount)].filter((row) => row.length > 0);

  return (
    <View style={[style.rows, customStyle]}>
      {rows.map((row, rowIndex) => (
        <View key={rowIndex} style={style.row}>
          {row.map((image, index) => (
            <GalleryItem
              key={index}
              image={image}
              index={isOnlyImage ? undefined : index}
              name={
                isReadOut ? image.caption || `${rowIndex * topCount + index + 1}/${imageCount}` : undefined
              }
              {...(rowIndex > 0 || row.length > 1 ? SQUARE : isOnlyImage && isSmall ? SMALL_WIDE : WIDE)}
              onPressImage={onPressImage}
              overlay={
                rowIndex > 0 &&
                index === 2 &&
                hiddenCount > 0 && (
                  <TouchableOpacity
                    accessibilityRole="button"
                    activeOpacity={0.8}
                    onPress={() => pressMore?.(mediaIdOf(image), MAX_IMAGES - 1)}
                    style={style.more}
                  >
                    <MoreCount count={hiddenCount} isTight={isSmall && hiddenCount >= 10} />
                  </TouchableOpacity>
                )
              }
            />
          ))}
        </View>
      ))}
    </View>
  );
}

/** Two digits at full size are wider than a picture of the small grid. */
function MoreCount({ count, isTight }: { count: number; isTight: boolean }) {
  // Tight text takes the smaller size from the later style and doesn't grow with the system's font
  // size at all. In the small mode this starts at 15 pictures, which show as +10.
  const style = useThemeStyle(themeStyles);
  return (
    <Text
      maxFontSizeMultiplier={isTight ? 1 : MORE_MAX_FONT_SIZE / moreImageCntDefaultFontSize}
      style={[style.moreText, isTight && style.tightMoreText]}
    >
      +{count}
    </Text>
  );
}

interface GalleryItemProps {
  image: Media;
  /**
   * Pictures in a row share its width equally, and this turns each one's width into its height.
   */
  aspectRatio: number;
  mediaSize: MediaSize;
  imagePlaceholder: ImageRequireSource;
  index?: number;
  /**
   * Without a name the picture has no label or role and is marked as unimportant for
   * accessibility.
   */
  name?: string;
  /**
   * Applied last, so it can override the aspect ratio too.
   */
  customStyle?: StyleProp<ViewStyle>;
  onPressImage?: (id: MediaId, position?: number) => void;
  /**
   * Drawn after the image and therefore on top of it. A touchable placed here takes the press
   * instead of the picture below.
   */
  overlay?: ReactNode;
}

export function GalleryItem({
  image,
  aspectRatio,
  mediaSize,
  imagePlaceholder,
  index,
  name,
  customStyle,
  onPressImage,
  overlay,
}: GalleryItemProps) {
  const style = useThemeStyle(themeStyles);
  return (
    <Pressable
      accessibilityLabel={name}
      accessibilityRole={name ? 'imagebutton' : undefined}
      importantForAccessibility={name ? 'auto' : 'no'}
      onPress={() => onPressImage?.(mediaIdOf(image), index)}
      style={[style.item, { aspectRatio }, customStyle]}
    >
      <FastImage
        source={{ uri: getMediaImageUrl(image, mediaSize) }}
        defaultSource={imagePlaceholder}
        resizeMode="cover"
        style={style.image}
      />
      {overlay}
    </Pressable>
  );
}

const GAP = 3;

/**
 * The components above can use this constant because they read it only when they render, after the
 * module has been evaluated.
 */
const themeStyles = StyleFactory.createStyle(({ name }) => ({
  rows: { gap: GAP },
  row: { flexDirection: 'row', gap: GAP },
  item: { flex: 1 },
  image: {
    width: '100%',
    height: '100%',
    backgroundColor: (name === 'dark' ? darkColor : lightColor).background.L3,
  },
  more: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: lightColor.typographyAndIcon.S2,
  },
  moreText: {
    ...typography.font.regular,
    ...typography.sizeAndSpacing.title.H1,
    color: lightColor.static.white,
  },
  tightMoreText: typography.sizeAndSpacing.title.H5,
}));
