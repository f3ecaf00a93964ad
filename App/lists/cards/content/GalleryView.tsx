/*
 * Shows an article's pictures with its title, either stacked or, in the small image mode, side by
 * side. The view mode picks one of two style sets with the same keys, so a single layout serves
 * both. Presses go to onPress, with the media id when a picture was hit.
 */
import { Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Gallery } from '../../../article/gallery/Gallery';
import { AppListViewModeOption } from '../../../article/renderObjects/mediaImages';
import { pressAction } from '../../../design/accessibility/pressAction';
import { cornerRadius, spacing } from '../../../design/kit/tokens';
import { cardText, titleGrowth } from '../../../design/theme/cardText';
import { StyleFactory } from '../../../design/theme/StyleFactory';
import { useThemeStyle } from '../../../design/theme/useThemeStyle';
import type { ArticleListItem } from '../../listTypes';
import { type CardPressHandler, PressArea } from '../cardPresses';

interface GalleryViewProps {
  listItem: ArticleListItem;
  onPress: CardPressHandler;
}

/** The pictures and the title of an ordinary article. */
export function GalleryView({ listItem, onPress }: GalleryViewProps) {
  // An item without data leaves these undefined, and the card then renders with no pictures and an
  // empty title.
  const { appListViewMode, gallery, imageCount = 0, mainImage, title } = listItem.data ?? {};
  const isSmall = appListViewMode === AppListViewModeOption.smallImage;
  const style = useThemeStyle(isSmall ? smallImageStyle : largeImageStyle);
  // Shared by the touch handler and the accessibility props, so both ways of opening report the
  // same area.
  const openArticle = () => onPress(PressArea.TITLE);
  // An empty gallery counts as none: the main image then stands in as a list of one, and the count
  // passed on is 1 whatever imageCount says.
  const hasGallery = Boolean(gallery?.length);
  return (
    <View style={style.container}>
      <Gallery
        appListViewMode={appListViewMode}
        customStyle={style.gallery}
        images={hasGallery ? gallery : mainImage ? [mainImage] : []}
        imageCount={hasGallery ? imageCount : 1}
        onPressImage={(mediaId) => onPress(PressArea.GALLERY_IMAGE, mediaId)}
        onPressMore={(mediaId) => onPress(PressArea.GALLERY_MORE, mediaId)}
      />
      <Text
        maxFontSizeMultiplier={titleGrowth}
        numberOfLines={isSmall ? 3 : undefined}
        onPress={openArticle}
        {...pressAction(openArticle)}
        style={style.title}
      >
        {title}
      </Text>
    </View>
  );
}

interface GalleryViewStyle {
  container: ViewStyle;
  gallery: ViewStyle;
  title: TextStyle;
}

/**
 * The video card with a fixed 16:9 player takes its title style from here too, so a change to the
 * title shows on both cards.
 */
export const largeImageStyle = StyleFactory.createStyle<GalleryViewStyle>(({ colors }) => ({
  container: {},
  gallery: { alignSelf: 'center', width: '100%' },
  title: {
    ...cardText(16, 24, 'medium'),
    paddingHorizontal: spacing.s,
    paddingTop: spacing.s,
    paddingBottom: spacing.xs,
    color: colors.primaryText,
  },
}));

/**
 * The pictures keep a width of 128 and the title's flex takes what is left of the row.
 */
export const smallImageStyle = StyleFactory.createStyle<GalleryViewStyle>(({ colors }) => ({
  container: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: spacing.s,
    paddingHorizontal: spacing.s,
    paddingBottom: spacing.xs,
  },
  gallery: { width: 128, borderRadius: cornerRadius.m, overflow: 'hidden' },
  title: { ...cardText(16, 24), flex: 1, color: colors.primaryText },
}));
