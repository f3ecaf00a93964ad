/*
 * Maps a token's type to its size, font and colour, for the article's text and its tables alike.
 * The size follows the reader's font level, and the font and colour are spread in after it, so
 * they win over the size style.
 */
import type { TextStyle } from 'react-native';
import type { Palette } from '../../design/kit/palette';
import { typography } from '../../design/kit/tokens';
import {
  type FontLevel,
  fontSizeStyleForDetail,
  fontSizeStyleForH2,
  fontSizeStyleForH3,
} from '../articleTextStyles';
import type { HtmlToken } from './articleBlock';

/**
 * Size and line height are required here, because callers subtract from the line height and build
 * pixel values.
 */
type TokenStyle = Pick<TextStyle, 'color' | 'fontFamily' | 'fontWeight'> & {
  fontSize: number;
  lineHeight: number;
};

export const isLinkToken = ({ type }: HtmlToken): boolean => type === 'link' || type === 'boldLink';

/** How a run of text looks, in the article and in its tables; table headers are set in the medium font. */
export function getTokenStyle(
  { type }: HtmlToken,
  fontLevel: FontLevel,
  { typographyAndIcon }: Palette,
  isTableHeader = false,
): TokenStyle {
  const { P1, F1 } = typographyAndIcon;
  const { medium } = typography.font;
  const body = fontSizeStyleForDetail(fontLevel);
  switch (type) {
    case 'h2':
      return { ...fontSizeStyleForH2(fontLevel), ...medium, color: P1 };
    case 'h3':
      return { ...fontSizeStyleForH3(fontLevel), ...medium, color: P1 };
    case 'text':
      return { ...body, ...(isTableHeader && medium), color: P1 };
    case 'boldText':
      return { ...body, ...medium, color: P1 };
    case 'link':
      return { ...body, ...(isTableHeader && medium), color: F1 };
    case 'boldLink':
      return { ...body, ...medium, color: F1 };
    default:
      // An unknown or missing type gets the body size without a colour or font being added; the
      // caller supplies those or does without.
      return body;
  }
}
