/*
 * Draws the article's running text. Paragraph makes one outer Text for each paragraph and nests
 * the runs in it, so that they wrap together as one flow; a link that brings a theme becomes a
 * LinkChip, a boxed view standing between the words. A press on either kind of link ends in
 * pressInsideLink with the callbacks from the props. Sizes follow fontScale through getTokenStyle,
 * and the system's own font scaling is switched off on the texts.
 */
import { memo } from 'react';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { inlineViewsStandOnBaseline } from '../../../platform/inlineViews';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { Metrics } from '../../design/styles/Metrics';
import {
  type FontLevel,
  getHyperLinkTransform,
  THEMED_HYPERLINK_LINE_HEIGHT_DIFF,
} from '../articleTextStyles';
import type { HtmlParagraph, HtmlToken } from './articleBlock';
import { type InsideLinkProps, pressInsideLink } from './pressInsideLink';
import { getTokenStyle, isLinkToken } from './tokenStyle';

interface ParagraphProps extends InsideLinkProps {
  fontScale: FontLevel;
  htmlTokens: readonly HtmlParagraph[];
}

/** Running text: one text flow for each paragraph. */
export const Paragraph = memo(function Paragraph({ fontScale, htmlTokens, ...callbacks }: ParagraphProps) {
  const { style, theme } = useAppDesign(createStyle);
  const onPressInsideLink = (url: string) => pressInsideLink(url, callbacks);
  return (
    <View style={style.column}>
      {htmlTokens.map((tokens, paragraphIndex) => (
        <Text key={`paras_${paragraphIndex}`} allowFontScaling={false} style={style.paragraph}>
          {tokens.map((token, index) => {
            const { content, link = '', theme: colours } = token;
            // Both conditions count: a run with a theme that isn't a link falls through to the
            // plain Text below, where its theme colours go unused.
            if (colours && isLinkToken(token)) {
              // Text around a box keeps the box's old height: another size is another box.
              const key = `${fontScale}para_${index}`;
              return <LinkChip key={key} token={token} fontScale={fontScale} onPress={onPressInsideLink} />;
            }
            return (
              <Text
                key={`para_${index}`}
                allowFontScaling={false}
                style={getTokenStyle(token, fontScale, theme.colors)}
                {...(isLinkToken(token) && {
                  accessibilityRole: 'link',
                  // The handler is spread in for links alone, so a press on ordinary words does
                  // nothing. A link without an address passes an empty string.
                  onPress: () => onPressInsideLink(link),
                })}
              >
                {content}
              </Text>
            );
          })}
        </Text>
      ))}
    </View>
  );
});

interface LinkChipProps {
  token: HtmlToken;
  fontScale: FontLevel;
  onPress: (url: string) => void;
}

/** A link with colours of its own, drawn as a pill in the text. */
function LinkChip({ token, fontScale = 1, onPress }: LinkChipProps) {
  const { style, theme } = useAppDesign(createStyle);
  // A theme may carry only one of the two schemes. The empty object then leaves both colours
  // undefined instead of failing on the destructuring.
  const { backgroundColor, fontColor } = token.theme?.[theme.colorScheme === 'dark' ? 'dark' : 'light'] ?? {};
  const text = getTokenStyle(token, fontScale, theme.colors);
  // The shift applies only where inline views stand on the baseline; elsewhere the style entry is
  // false, which React Native skips.
  return (
    <View style={[style.chipSpace, inlineViewsStandOnBaseline && getHyperLinkTransform(fontScale)]}>
      <TouchableOpacity
        accessibilityRole="link"
        onPress={() => onPress(token.link ?? '')}
        style={[style.chip, { backgroundColor }]}
      >
        <Text
          allowFontScaling={false}
          numberOfLines={1}
          style={[
            text,
            { color: fontColor, lineHeight: text.lineHeight - THEMED_HYPERLINK_LINE_HEIGHT_DIFF },
          ]}
        >
          {token.content}
        </Text>
      </TouchableOpacity>
    </View>
  );
}

const PARAGRAPH_GAP = 20;

const createStyle = ({ cornerRadius, screenSize, spacing }: AppDesign) =>
  StyleSheet.create({
    column: { gap: PARAGRAPH_GAP },
    paragraph: { marginHorizontal: spacing.m, textAlign: 'left' },
    chipSpace: {
      maxWidth: screenSize.width - 2 * Metrics.articleDetail.blockHorizontalMargin,
      paddingHorizontal: spacing.xxs,
    },
    chip: { borderRadius: cornerRadius.l, paddingHorizontal: spacing.s },
  });
