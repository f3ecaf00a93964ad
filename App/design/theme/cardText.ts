import type { TextStyle } from 'react-native';
import { typography } from '../kit/tokens';
import { getMultiplier } from './getMultiplier';

/** Chinese glyphs fill their line: without the platform's extra padding they sit in its middle. */
export const cardText = (
  fontSize: number,
  lineHeight: number,
  font: keyof typeof typography.font = 'regular',
): TextStyle => ({ ...typography.font[font], fontSize, lineHeight, includeFontPadding: false });

/** How far a headline grows with the text size of the phone. */
export const titleGrowth = getMultiplier({ fontSize: 16 });

/** The `maxFontSizeMultiplier` that lets a text grow up to a size. */
export const growthLimit = (defaultSize: number, maxSize: number) => maxSize / defaultSize;
