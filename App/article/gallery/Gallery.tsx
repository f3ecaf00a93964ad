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
import { lightColor } from '../../design/kit/palette';
import { typography } from '../../design/kit/tokens';
import { StyleFactory } from '../../design/theme/StyleFactory';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { FastImage } from '../../design/widgets/FastImage';
import { Images } from '../../Images/images';
import type { Media } from '../renderObjects/articleRenderObject';
import { AppListViewModeOption, getMediaImageUrl, MediaSize } from '../renderObjects/mediaImages';

type MediaId = string | number | undefined;

interface GalleryProps {
  images?: readonly Media[];
  /** Of the whole set, which may hold more images than are given here. */
  imageCount: number;
  appListViewMode?: AppListViewModeOption;
  customStyle?: StyleProp<ViewStyle>;
  onPressImage?: (id: MediaId, position?: number) => void;
  onPressMore?: (id: MediaId, position: number) => void;
}

const MAX_IMAGES = 5;
const WIDE = 16 / 9;
export const moreImageCntDefaultFontSize = 28;
const MORE_MAX_FONT_SIZE = 36;

const mediaIdOf = (image: Media): MediaId => image.mediaId ?? image.media_id;

/** Up to five pictures of a set; the last one counts those that don't show. */
export function Gallery(props: GalleryProps) {
  const { images = [], imageCount, appListViewMode, customStyle, onPressImage, onPressMore } = props;
  const style = useThemeStyle(themeStyles);
  if (imageCount < 1) return null;

  if (imageCount === 1) {
    const isSmall = appListViewMode === AppListViewModeOption.smallImage;
    return (
      <View style={customStyle}>
        <View style={style.row}>
          <GalleryItem
            image={images[0] ?? {}}
            aspectRatio={WIDE}
            mediaSize={isSmall ? MediaSize.W320 : MediaSize.W640}
            imagePlaceholder={isSmall ? Images.thumbPlaceHolder_xs : Images.thumbPlaceHolder_l}
            onPressImage={onPressImage}
          />
        </View>
      </View>
    );
  }

  const topCount = imageCount === 2 || imageCount >= MAX_IMAGES ? 2 : 1;
  const hiddenCount = imageCount - MAX_IMAGES;
  const bottomImages = imageCount > topCount ? images.slice(topCount, MAX_IMAGES) : [];
  const pressMore = (id: MediaId) => (onPressMore ?? onPressImage)?.(id, MAX_IMAGES - 1);

  return (
    <View style={customStyle}>
      <View style={style.row}>
        {images.slice(0, topCount).map((image, index) => (
          <GalleryItem
            key={index}
            image={image}
            index={index}
            aspectRatio={topCount === 1 ? WIDE : 1}
            mediaSize={topCount === 1 ? MediaSize.W640 : MediaSize.W320}
            imagePlaceholder={topCount === 1 ? Images.thumbPlaceHolder_l : Images.thumbPlaceHolder_square}
            onPressImage={onPressImage}
          />
        ))}
      </View>
      {bottomImages.length > 0 && (
        <View style={[style.row, style.bottomRow]}>
          {bottomImages.map((image, index) => (
            <GalleryItem
              key={index}
              image={image}
              index={index}
              aspectRatio={1}
              mediaSize={MediaSize.W320}
              imagePlaceholder={Images.thumbPlaceHolder_square}
              onPressImage={onPressImage}
              overlay={
                index === 2 &&
                hiddenCount > 0 && (
                  <TouchableOpacity
                    accessibilityRole="button"
                    activeOpacity={0.8}
                    onPress={() => pressMore(mediaIdOf(image))}
                    style={style.more}
                  >
                    <Text
                      maxFontSizeMultiplier={MORE_MAX_FONT_SIZE / moreImageCntDefaultFontSize}
                      style={style.moreText}
                    >
                      +{hiddenCount}
                    </Text>
                  </TouchableOpacity>
                )
              }
            />
          ))}
        </View>
      )}
    </View>
  );
}

interface GalleryItemProps {
  image: Media;
  aspectRatio: number;
  mediaSize: MediaSize;
  imagePlaceholder: ImageRequireSource;
  index?: number;
  customStyle?: StyleProp<ViewStyle>;
  onPressImage?: (id: MediaId, position?: number) => void;
  overlay?: ReactNode;
}

export function GalleryItem({
  image,
  aspectRatio,
  mediaSize,
  imagePlaceholder,
  index,
  customStyle,
  onPressImage,
  overlay,
}: GalleryItemProps) {
  const style = useThemeStyle(themeStyles);
  const address = getMediaImageUrl(image, mediaSize);
  return (
    <Pressable
      accessible={false}
      onPress={() => onPressImage?.(mediaIdOf(image), index)}
      style={[style.item, { aspectRatio }, customStyle]}
    >
      <FastImage
        key={address}
        source={{ uri: address }}
        defaultSource={imagePlaceholder}
        resizeMode="cover"
        style={style.image}
      />
      {overlay}
    </Pressable>
  );
}

const GAP = 3;

const themeStyles = StyleFactory.createStyle(({ colors }) => ({
  row: { flexDirection: 'row', gap: GAP },
  bottomRow: { marginTop: GAP },
  item: { flex: 1 },
  image: { width: '100%', height: '100%', backgroundColor: colors.imageBackground },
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
}));
