/*
 * Draws a pressable card with the article's category icon and name above its title, and its main
 * image on the right. Presses go out through the single onClick callback, which gets 'title' for
 * the card as a whole and 'thumbnail' for the image; nothing here navigates by itself. The text
 * styles built at module level feed both the themed styles and the limits on font growth, so both
 * work from the same numbers.
 */
import { Pressable, Text, View } from 'react-native';
import type { ArticleRenderObject } from '../../article/renderObjects/articleRenderObject';
import { getMediaImageUrl, MediaSize } from '../../article/renderObjects/mediaImages';
import { cornerRadius, sizing, spacing, stroke } from '../../design/kit/tokens';
import { cardText } from '../../design/theme/cardText';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { StyleFactory } from '../../design/theme/StyleFactory';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { FastImage } from '../../design/widgets/FastImage';
import { Images } from '../../Images/images';
import { CLICK_POSITIONS } from './cardPresses';

interface ArticleCustomHeaderProps {
  /**
   * Partial, so a field may be missing: a text without its value draws nothing, and each image has
   * a defaultSource beside its uri.
   */
  article: Partial<ArticleRenderObject>;
  onClick: (position: 'thumbnail' | 'title') => void;
}

/** Heads the comments of an article that were opened from a list. */
export function ArticleCustomHeader({ article, onClick }: ArticleCustomHeaderProps) {
  const style = useThemeStyle(themeStyles);
  // The two Pressables are nested. A touch on the image goes to the inner one alone, so onClick
  // runs once with 'thumbnail'; a touch elsewhere in the box gives 'title'. The inner one is not
  // accessible, which leaves the box as the element that a screen reader activates.
  return (
    <Pressable onPress={() => onClick(CLICK_POSITIONS.TITLE)} style={style.box}>
      <View style={style.texts}>
        <View style={style.categoryLine}>
          <FastImage
            source={{ uri: article.mainCategoryIcon }}
            defaultSource={Images.thumbPlaceHolder_s}
            style={style.categoryIcon}
          />
          <Text numberOfLines={1} maxFontSizeMultiplier={getMultiplier(categoryText)} style={style.category}>
            {article.mainCategory}
          </Text>
        </View>
        <Text numberOfLines={2} maxFontSizeMultiplier={getMultiplier(titleText, 6)} style={style.title}>
          {article.title}
        </Text>
      </View>
      <Pressable accessible={false} onPress={() => onClick(CLICK_POSITIONS.THUMBNAIL)}>
        <FastImage
          source={{ uri: getMediaImageUrl(article.mainImage, MediaSize.W320) }}
          defaultSource={Images.bgGrey1Px}
          resizeMode="cover"
          style={style.thumbnail}
        />
      </Pressable>
    </Pressable>
  );
}

const categoryText = cardText(16, 24, 'medium');
const titleText = cardText(14, 21, 'medium');

/**
 * Only the dark theme draws a border; elsewhere its width is 0 and the colour set beside it has no
 * effect.
 */
const themeStyles = StyleFactory.createStyle(({ name, colors }) => ({
  box: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: spacing.xs,
    marginHorizontal: spacing.s,
    marginTop: spacing.xs,
    paddingHorizontal: spacing.s,
    paddingVertical: spacing.xs,
    borderRadius: cornerRadius.l,
    borderWidth: name === 'dark' ? stroke.s : 0,
    borderColor: colors.divider,
    backgroundColor: colors.foreground,
  },
  texts: { flex: 1 },
  categoryLine: { flexDirection: 'row', alignItems: 'center', marginBottom: spacing.xxs },
  categoryIcon: {
    width: sizing.s,
    height: sizing.s,
    marginRight: spacing.xs,
    borderRadius: cornerRadius.s,
  },
  category: { ...categoryText, flexShrink: 1, color: colors.primaryText },
  title: { ...titleText, color: colors.primaryText },
  thumbnail: { width: 109, height: 60, marginVertical: spacing.xxs, borderRadius: cornerRadius.m },
}));
