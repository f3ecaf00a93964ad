/*
 * Turns a structured table into an HTML page and reads the messages that page sends back.
 * createTablePage walks the parts, renderPart and renderCell write the table markup, and
 * renderToken writes each run of text in the sizes and colours that getTokenStyle also gives the
 * article. Styles are joined by css and then pass through attributes, which does the escaping. A
 * tapped link posts a "LINK_PRESS" message, which readPressedLink turns back into an address.
 */
import type { Palette } from '../../design/kit/palette';
import { generateHtml } from '../../webview/generateHtml';
import {
  type FontLevel,
  fontSizeStyleForDetail,
  THEMED_HYPERLINK_LINE_HEIGHT_DIFF,
} from '../articleTextStyles';
import type { HtmlParagraph, HtmlToken, TableCell, TableData, TablePart } from './articleBlock';
import { escapeHtml } from './escapeHtml';
import { getTokenStyle, isLinkToken } from './tokenStyle';

interface TableLook {
  fontScale: FontLevel;
  isDark: boolean;
  colors: Palette;
}

/**
 * Spread in before the token's own style, so it shows only where getTokenStyle names no family or
 * weight.
 */
const PLAIN_FONT = { fontFamily: 'PingFangHK-Regular', fontWeight: 300 };

const CSS = `<style>
body { margin: 0; padding: 0; font-family: PingFangHK-Regular, sans-serif; font-size: 16px; line-height: 24px; }
table { width: 100%; border-spacing: 0; border-collapse: collapse; }
caption { padding: 8px 16px; border-radius: 8px 8px 0 0; text-align: left; }
th, td { position: relative; padding: 8px 16px; text-align: left; }
p { min-width: 2em; }
</style>`;

/**
 * Inside the app the message goes to the React Native web view; in a frame it goes to the parent
 * window. A top window is its own parent, so there nothing is sent.
 */
const SCRIPT = `<script>
function postMessage(text) {
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
  else if (window.parent && window.parent !== window) window.parent.postMessage(text, '*');
}
function handleLinkClick(url) {
  postMessage(JSON.stringify({ type: 'LINK_PRESS', url: url }));
}
</script>`;

/**
 * Leaves out undefined, null and empty values but keeps 0. A style without declarations is an
 * empty string and so adds no attribute at all.
 */
const attributes = (values: Record<string, unknown>): string =>
  Object.entries(values)
    .filter(([, value]) => value !== undefined && value !== null && value !== '')
    .map(([name, value]) => ` ${name}="${escapeHtml(value)}"`)
    .join('');

/**
 * A missing value drops its whole declaration: { margin: 0, color: undefined } becomes "margin:
 * 0".
 */
const css = (declarations: Record<string, unknown>): string =>
  Object.entries(declarations)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${name}: ${value}`)
    .join('; ');

function renderToken(token: HtmlToken, look: TableLook, isHeader: boolean): string {
  const { fontScale, isDark, colors } = look;
  const style = { ...PLAIN_FONT, ...getTokenStyle(token, fontScale, colors, isHeader) };
  // Colours for the current scheme win over the palette. Unlike in the running text, they count
  // here for runs that aren't links too.
  const own = token.theme?.[isDark ? 'dark' : 'light'];
  const isLink = isLinkToken(token);
  const text = {
    color: own?.fontColor ?? style.color,
    'font-family': `${style.fontFamily}, sans-serif`,
    'font-size': `${style.fontSize}px`,
    'font-weight': style.fontWeight,
    'line-height': `${style.lineHeight - (isLink ? THEMED_HYPERLINK_LINE_HEIGHT_DIFF : 0)}px`,
    'background-color': own?.backgroundColor ?? 'transparent',
  };
  const content = escapeHtml(token.content);
  if (!isLink) {
    return `<p${attributes({ style: css({ margin: 0, 'white-space': 'pre-line', ...text }) })}>${content}</p>`;
  }
  // The address is written twice over: JSON.stringify makes it a script string, then attributes
  // escapes its quotes for the markup. The browser undoes the second step before it runs the
  // handler, so the exact address arrives. Without a link the handler sends an empty one, which
  // readPressedLink ignores.
  return `<a${attributes({
    style: css({ 'border-radius': '30px', padding: '0 12px', ...text }),
    onclick: `handleLinkClick(${JSON.stringify(token.link ?? '')})`,
  })}>${content}</a>`;
}

const renderTokens = (
  paragraphs: readonly HtmlParagraph[] | undefined,
  look: TableLook,
  isHeader: boolean,
): string =>
  (paragraphs ?? []).flatMap((tokens) => tokens.map((t) => renderToken(t, look, isHeader))).join('');

/**
 * The page stands still: what is too wide for the phone moves sideways in a frame of its own. Chinese text would
 * rather break after every character, so columns have a least width.
 */
export const frameTable = (table: string, leastWidth = '3em'): string =>
  `<style>th, td { min-width: ${leastWidth}; }</style><div style="overflow-x: auto">${table}</div>`;

/** The page of a structured table. Its links reach the app as "LINK_PRESS" messages. */
export function createTablePage({ children = [], settings }: TableData, look: TableLook): string {
  const colours = settings?.theme?.[look.isDark ? 'dark' : 'light'];
  const border = `1px solid ${look.isDark ? '#D9D9D9' : '#E1E2E6'}`;

  function renderCell({ type, colSpan, rowSpan, backgroundColor, htmlTokens }: TableCell): string {
    const isHeader = type === 'th';
    const name = isHeader ? 'th' : 'td';
    // The cell's value works as a switch: with "red" on the cell and "#EEE" in the table's theme,
    // the cell turns "#EEE". If either is missing, it stays transparent.
    const background = (backgroundColor && colours?.cellBackgroundColor) || 'transparent';
    const style = css({ 'background-color': background, border, 'word-break': 'break-word' });
    // Used in header cells only. It is placed against the cell, which the page's CSS makes
    // position: relative, and starts 1 pixel to the left, over the border. Without a highlight
    // colour it can't be seen.
    const bar = css({
      position: 'absolute',
      top: 0,
      left: '-1px',
      width: '4px',
      height: '100%',
      'background-color': colours?.highlightLineColor,
    });
    return (
      `<${name}${attributes({ colspan: colSpan, rowspan: rowSpan, style })}>` +
      `${isHeader ? `<div${attributes({ style: bar })}></div>` : ''}` +
      `${renderTokens(htmlTokens, look, isHeader)}</${name}>`
    );
  }

  function renderPart({ type, children: cells = [], height, htmlTokens }: TablePart): string {
    switch (type) {
      case 'caption': {
        const style = css({ 'background-color': colours?.captionBackgroundColor });
        return `<caption${attributes({ style })}>${renderTokens(htmlTokens, look, true)}</caption>`;
      }
      case 'colgroup': {
        const columns = cells.map(({ width }) => `<col${attributes({ style: css({ width }) })}>`);
        return `<colgroup>${columns.join('')}</colgroup>`;
      }
      case 'row': {
        // A height of 40 gives "height: 40px"; without one the row has no style attribute.
        const style = css({ height: height && `${height}px` });
        return `<tr${attributes({ style })}>${cells.map(renderCell).join('')}</tr>`;
      }
      // A part of an unknown type is left out and the rest of the table still shows.
      default:
        return '';
    }
  }

  // Two characters stand side by side at every text size; headings, which are larger, see to it themselves.
  const leastWidth = Math.max(48, 2 * fontSizeStyleForDetail(look.fontScale).fontSize);
  // 48 pixels is the floor: a text size of 18 would ask for 36 and gets 48, a size of 30 gets 60.
  const table = frameTable(`<table>${children.map(renderPart).join('')}</table>`, `${leastWidth}px`);
  return generateHtml(table, false, { css: CSS, script: SCRIPT });
}

/** The link that a message of the page reports, if it does. */
export function readPressedLink(message: string): string | undefined {
  try {
    // The text "null" is valid JSON, so the empty object stands in for it; text that isn't JSON
    // ends in the catch.
    const { type, url } = JSON.parse(message) ?? {};
    return type === 'LINK_PRESS' && typeof url === 'string' && url ? url : undefined;
  } catch {
    return undefined;
  }
}
