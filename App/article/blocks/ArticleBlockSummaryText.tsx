/*
 * Shows the summary of an article as a column of paragraphs beside one coloured bar, in the
 * reader's text size.
 */
import { StyleSheet, Text, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { type FontLevel, fontSizeStyleForDetail } from '../articleTextStyles';
import type { ArticleBlock } from './articleBlock';

interface ArticleBlockSummaryTextProps {
  block: ArticleBlock;
  fontScale: FontLevel;
}

export function ArticleBlockSummaryText({ block, fontScale }: ArticleBlockSummaryTextProps) {
  const { style } = useAppDesign(createStyle);
  const summary = block.summary ?? [];
  // Joining tells whether any entry has text: ['', ''] gives an empty string and draws nothing,
  // while ['', 'a'] draws both entries.
  if (!summary.join('')) return null;
  return (
    <View style={style.block}>
      {summary.map((text, index) => (
        <Text
          key={`summary-para-${index}`}
          allowFontScaling={false}
          style={[style.text, fontSizeStyleForDetail(fontScale)]}
        >
          {text}
        </Text>
      ))}
    </View>
  );
}

/**
 * The bar is the left border of the block and not of the texts, so it runs unbroken past all the
 * paragraphs.
 */
const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    block: {
      marginBottom: spacing.xl,
      borderLeftWidth: spacing.xxs,
      borderLeftColor: colors.typographyAndIcon.F1,
    },
    text: {
      ...typography.font.regular,
      marginHorizontal: spacing.m,
      textAlign: 'justify',
      color: colors.typographyAndIcon.P1,
    },
  });
