/*
 * Renders the lead paragraphs of an article beside a coloured bar, in the font size the reader has
 * chosen. Carriage returns in the paragraphs are treated as leftovers: a paragraph that is nothing
 * else is skipped, and the first one in any other is removed.
 */
import { type ColorValue, Text, View } from 'react-native';
import { Metrics } from '../../design/styles/Metrics';
import { StyleFactory } from '../../design/theme/StyleFactory';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { type FontLevel, fontSizeStyleForDetail } from '../articleTextStyles';

interface ArticleDetailTeaserProps {
  teasers?: readonly string[];
  fontScale: FontLevel;
  /**
   * Replaces the theme's highlight colour only when given.
   */
  borderLeftColor?: ColorValue;
}

/** The lead of an article, set off from its text. */
export function ArticleDetailTeaser({ teasers = [], fontScale, borderLeftColor }: ArticleDetailTeaserProps) {
  const style = useThemeStyle(themeStyles);
  // Catches an empty list as well as one of empty strings, so no bare bar is left standing.
  if (teasers.join('') === '') return null;
  // Of three paragraphs, those at 0 and 1 get a gap below and the one at 2 doesn't.
  const last = teasers.length - 1;
  return (
    <View style={[style.block, borderLeftColor !== undefined && { borderLeftColor }]}>
      {teasers.map(
        (teaser, index) =>
          teaser !== '\r' && (
            <Text
              key={index}
              allowFontScaling={false}
              style={[style.text, fontSizeStyleForDetail(fontScale), index < last && style.gap]}
            >
              {teaser.replace('\r', '')}
            </Text>
          ),
      )}
    </View>
  );
}

const themeStyles = StyleFactory.createStyle(({ colors, style: styles }) => ({
  block: { marginBottom: 30, borderLeftWidth: 4, borderLeftColor: colors.highlight },
  text: {
    ...styles.body03ArticleLead,
    marginHorizontal: Metrics.articleDetail.blockHorizontalMargin,
    opacity: 0.9,
  },
  gap: { marginBottom: 20 },
}));
