/*
 * Lays out the question and answer pairs of a block as two stacked boxes that read as one, and
 * sends both texts through Paragraph. Presses on links in either text go back to the caller's
 * callbacks.
 */
import { StyleSheet, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import type { FontLevel } from '../articleTextStyles';
import type { ArticleBlock } from './articleBlock';
import type { BlockCallbacks } from './blockProps';
import { Paragraph } from './Paragraph';

interface ArticleBlockFAQProps
  extends Partial<Pick<BlockCallbacks, 'onPressInsideArticleLink' | 'onTrackClickFAQLink'>> {
  block: ArticleBlock;
  fontScale: FontLevel;
}

/** Questions with their answers, each pair in one frame. */
export function ArticleBlockFAQ({
  block,
  fontScale,
  onPressInsideArticleLink,
  onTrackClickFAQLink,
}: ArticleBlockFAQProps) {
  const { style } = useAppDesign(createStyle);
  // The FAQ tracker is passed under the name that Paragraph uses for inside links, so a press here
  // is recorded as an FAQ link and not as an ordinary one.
  const text = {
    fontScale,
    onPressInsideArticleLink,
    onTrackClickInsideArticleLink: onTrackClickFAQLink,
  };
  // A missing question or answer becomes an empty token list, so both halves of the frame are
  // still drawn.
  return (
    <View style={style.block}>
      {(block.questionsAndAnswers ?? []).map(({ question, answer }, index) => (
        <View key={index} style={style.entry}>
          <View style={style.question}>
            <Paragraph {...text} htmlTokens={question?.htmlTokens ?? []} />
          </View>
          <View style={style.answer}>
            <Paragraph {...text} htmlTokens={answer?.htmlTokens ?? []} />
          </View>
        </View>
      ))}
    </View>
  );
}

const createStyle = ({ cornerRadius, spacing, stroke, theme: { colors } }: AppDesign) => {
  // Both halves share this border and padding. Each then drops the edge where they meet, the
  // question its bottom and the answer its top, so no line runs between them.
  const box = { borderWidth: stroke.s, borderColor: colors.stroke.S1, paddingVertical: spacing.xs };
  return StyleSheet.create({
    block: { marginHorizontal: spacing.m, marginBottom: spacing.m + 2 },
    entry: { marginBottom: spacing.s },
    question: {
      ...box,
      borderBottomWidth: 0,
      borderTopLeftRadius: cornerRadius.m,
      borderTopRightRadius: cornerRadius.m,
      backgroundColor: colors.background.L6,
    },
    answer: {
      ...box,
      borderTopWidth: 0,
      borderBottomLeftRadius: cornerRadius.m,
      borderBottomRightRadius: cornerRadius.m,
      backgroundColor: colors.background.L3,
    },
  });
};
