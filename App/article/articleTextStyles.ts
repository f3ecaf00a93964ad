import { typography } from '../design/kit/tokens';

/** The reader's text size for article bodies, 0 to 4, which replaces the system's font scale there. */
export type FontLevel = number | undefined;

interface TextSize {
  fontSize: number;
  lineHeight: number;
}

const { B1, H2, H3 } = typography.sizeAndSpacing.article;
const NORMAL_LEVEL = 1;

/** Text sizes by font level; a level outside the table gets the normal one. */
const byLevel = (...sizes: TextSize[]) => {
  return (level: FontLevel): TextSize => sizes[level ?? NORMAL_LEVEL] ?? sizes[NORMAL_LEVEL];
};

const size = (fontSize: number, lineHeight: number): TextSize => ({ fontSize, lineHeight });

export const fontSizeStyleForDetail = byLevel(size(16, 29), B1, size(22, 40), size(25, 45), size(30, 54));
export const fontSizeStyleForH2 = byLevel(size(19, 29), H2, size(24, 36), size(28, 42), size(32, 48));
export const fontSizeStyleForH3 = byLevel(size(18, 27), H3, size(23, 35), size(27, 41), size(31, 47));
export const fontSizeStyleForCaption = byLevel(
  size(12, 18),
  size(14, 21),
  size(16, 24),
  size(18, 27),
  size(21, 32),
);
export const fontSizeStyleForAuth = fontSizeStyleForCaption;

const MARKER_TOPS = [9, 10, 13, 16, 18];

/** Aligns a marker with the first line of the text beside it. */
export const fontSizeStyleForTop = (level: FontLevel) => ({
  marginTop: MARKER_TOPS[level ?? NORMAL_LEVEL] ?? MARKER_TOPS[NORMAL_LEVEL],
});

/** By how much the text of a coloured link is lower than the lines of its paragraph. */
export const THEMED_HYPERLINK_LINE_HEIGHT_DIFF = 4;

/** Puts a coloured link on the text line. */
export const getHyperLinkTransform = (level: number) => ({ transform: [{ translateY: 5.5 + 1.2 * level }] });
