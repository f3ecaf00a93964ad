/*
 * Draws the last line of an article row: the feature badge, then category and time, then a shop or
 * sponsor mark at the right. Grid mode stacks category over time; any other mode, or none given,
 * sets them side by side.
 */
import { Text, View } from 'react-native';
import { shopArticleId } from '../../../article/renderObjects/articleRenderObject';
import { spacing } from '../../../design/kit/tokens';
import { cardText, growthLimit } from '../../../design/theme/cardText';
import { StyleFactory } from '../../../design/theme/StyleFactory';
import { useThemeStyle } from '../../../design/theme/useThemeStyle';
import { FeatureBadge, ShopContent, SponsorContent } from '../badges';

/**
 * Worked out for a text size of 12, the same size the text style below uses, so the two have to
 * change together.
 */
export const maxFontSizeMultiplier = growthLimit(12, 20);

export interface ArticleFooterProps {
  displayMode?: 'grid' | 'vertical' | 'verticalIcon';
  isFeatured?: boolean;
  isSponsored?: boolean;
  mainCategory?: string;
  mainCategoryId?: number;
  /** As text. */
  publishTime?: string;
}

export function ArticleFooter({
  displayMode,
  isFeatured,
  isSponsored,
  mainCategory,
  mainCategoryId,
  publishTime,
}: ArticleFooterProps) {
  const style = useThemeStyle(themeStyles);
  // The shop category outranks sponsorship: for an item that is both, ShopContent is drawn and
  // SponsorContent is not.
  const isShop = mainCategoryId === shopArticleId;
  return (
    <View style={style.row}>
      <View style={style.badge}>{isFeatured && <FeatureBadge />}</View>
      <View style={[style.info, displayMode !== 'grid' && style.sideBySide]}>
        {Boolean(mainCategory) && (
          <Text
            numberOfLines={1}
            maxFontSizeMultiplier={maxFontSizeMultiplier}
            style={[style.text, style.category]}
          >
            {mainCategory}
          </Text>
        )}
        {Boolean(publishTime) && (
          <Text maxFontSizeMultiplier={maxFontSizeMultiplier} style={style.text}>
            {publishTime}
          </Text>
        )}
      </View>
      {(isSponsored || isShop) && (
        <View style={style.mark}>{isShop ? <ShopContent /> : <SponsorContent />}</View>
      )}
    </View>
  );
}

/**
 * The category shrinks and the time does not, so side by side a long category is cut first. The
 * info box takes the spare width, which holds the mark at the right edge.
 */
const themeStyles = StyleFactory.createStyle(({ colors }) => ({
  row: { flexDirection: 'row' },
  badge: { justifyContent: 'center', paddingTop: 2 },
  info: { flex: 1 },
  sideBySide: { flexDirection: 'row', alignItems: 'center' },
  text: { ...cardText(12, 18), marginRight: spacing.xs, color: colors.secondaryText },
  category: { flexShrink: 1 },
  mark: { justifyContent: 'flex-end' },
}));
