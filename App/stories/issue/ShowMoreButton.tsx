/*
 * Draws a centred row of text and arrow that reports a press together with the block it belongs
 * to. It doesn't navigate itself; where the press leads is up to the caller.
 */
import { Image, Pressable, Text } from 'react-native';
import { spacing } from '../../design/kit/tokens';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { StyleFactory } from '../../design/theme/StyleFactory';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import type { ArticlesBlock } from '../issueRecord';

interface ShowMoreButtonProps {
  block: ArticlesBlock;
  blockIndex: number;
  /**
   * Receives both the index and the block, so a single handler can serve the buttons of several
   * blocks.
   */
  onPress: (blockIndex: number, block: ArticlesBlock) => void;
}

/** The way to all articles of an issue's block. */
export function ShowMoreButton({ block, blockIndex, onPress }: ShowMoreButtonProps) {
  const style = useThemeStyle(themeStyles);
  return (
    <Pressable accessibilityRole="button" onPress={() => onPress(blockIndex, block)} style={style.more}>
      <Text maxFontSizeMultiplier={getMultiplier(style.moreText, 6)} style={style.moreText}>
        {t('loadMoreArticle')}
      </Text>
      <Image source={Images.icoArrowRight} style={style.moreArrow} />
    </Pressable>
  );
}

/**
 * A minimum height in place of a fixed one lets the row grow when the reader's font size enlarges
 * the text. The arrow is tinted with the same highlight colour as the text, so both follow the
 * theme together.
 */
const themeStyles = StyleFactory.createStyle(({ colors }) => ({
  more: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xxs,
    borderTopWidth: 1,
    borderTopColor: colors.divider,
  },
  moreText: {
    fontSize: 14,
    lineHeight: 20,
    fontFamily: 'PingFangHK-Medium',
    fontWeight: '700',
    color: colors.highlight,
  },
  moreArrow: { width: 20, height: 20, tintColor: colors.highlight },
}));
