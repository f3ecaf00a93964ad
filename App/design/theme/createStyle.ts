/*
 * Puts together the text, divider and list styles that a theme offers ready-made. Some text
 * entries come from `textStyle`, which fills in the family and the primary colour unless told
 * otherwise; the others are written out and take their colours straight from `colors`. The palette
 * is fixed at the call, so each theme needs a call of its own.
 */
import type { TextStyle, ViewStyle } from 'react-native';
import { Metrics } from '../styles/Metrics';
import {
  TextColorOptions,
  TextSizeOptions,
  type TextStyleFunction,
  TextWeightOptions,
} from './textStyleFactory';
import type { ThemeColors } from './themeColors';

/** The ready styles of a theme. */
export function createStyle(textStyle: TextStyleFunction, colors: ThemeColors) {
  const { h1, h3, p1, p2, p3 } = TextSizeOptions;
  // Two different palette roles: p1Dim gets `secondaryText`, while p2Dim and p3Dim get
  // `secondaryText2`.
  const { secondary, secondary2 } = TextColorOptions;
  // Where a `textStyle` result is spread, the keys after it win, so h1 ends up with the Medium
  // family instead of the Regular one. `link` sets neither family nor size; nested in another
  // Text, it takes both from there.
  return {
    h1: { ...textStyle({ size: h1 }), fontFamily: 'PingFangHK-Medium', fontWeight: 'bold' } as TextStyle,
    h3: textStyle({ size: h3 }),
    p1: { ...textStyle({ size: p1 }), textAlign: 'justify' } as TextStyle,
    p1Dim: { ...textStyle({ size: p1, color: secondary }), textAlign: 'justify' } as TextStyle,
    p1Heavy: textStyle({ size: p1, weight: TextWeightOptions.bold }),
    p2: textStyle({ size: p2 }),
    p3: textStyle({ size: p3 }),
    p2Dim: textStyle({ size: p2, color: secondary2 }),
    p3Dim: textStyle({ size: p3, color: secondary2 }),
    error: {
      fontFamily: 'PingFangHK-Regular',
      fontSize: 12,
      lineHeight: 16,
      color: colors.alert,
    } as TextStyle,
    body03ArticleLead: {
      fontFamily: 'PingFangHK-Light',
      fontSize: 18,
      lineHeight: 30,
      fontWeight: '300',
      textAlign: 'justify',
      color: colors.primaryText,
    } as TextStyle,
    link: { textAlign: 'justify', color: colors.highlight } as TextStyle,
    meta1: { fontSize: 14, lineHeight: 24, textAlign: 'justify', color: colors.secondaryText } as TextStyle,
    divider: { height: Metrics.dividerHeight, backgroundColor: colors.divider } as ViewStyle,
    listItem: {
      container: {
        flex: 1,
        borderBottomWidth: 2,
        borderBottomColor: colors.divider,
        paddingVertical: Metrics.listItem.containerVerticalMargin,
        backgroundColor: colors.foreground,
      } as ViewStyle,
    },
    menuBtn: {
      fontFamily: 'PingFangHK-Regular',
      fontSize: 16,
      lineHeight: 24,
      color: colors.primaryText,
    } as TextStyle,
  };
}
