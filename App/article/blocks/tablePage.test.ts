/*
 * Checks the table page from both ends: that a link survives the way through the markup into the
 * click handler, that values from the feed stay text, and that only a well-formed link message
 * yields an address.
 */
import { lightColor } from '../../design/kit/palette';
import type { HtmlToken } from './articleBlock';
import { createTablePage, readPressedLink } from './tablePage';

const ENTITIES: Record<string, string> = { lt: '<', gt: '>', quot: '"', amp: '&', '#39': "'", '#47': '/' };
/**
 * One pass over the text, so nothing is decoded twice: "&amp;lt;" becomes "&lt;" and not "<".
 */
const decode = (text: string) => text.replace(/&([^;]+);/g, (_match, name) => ENTITIES[name]);

const createPage = (token: HtmlToken, cell = {}) =>
  createTablePage(
    { children: [{ type: 'row', children: [{ type: 'td', htmlTokens: [[token]], ...cell }] }] },
    { fontScale: 1, isDark: false, colors: lightColor },
  );

test.each([
  'https://www.zelo.example/article/1?a="b"&c=\'d\'',
  'http://plain.example/a',
  '//no.scheme.example',
  '"); alert(1); ("',
  '</a><script>alert(1)</script>',
])('the exact link reaches the app: %s', (link) => {
  const page = createPage({ type: 'link', content: 'go', link });
  // The match may stop at the first double quote, since those inside the value are written as
  // entities.
  const code = decode(/onclick="([^"]*)"/.exec(page)?.[1] ?? '');
  const handleLinkClick = jest.fn();
  // Runs the handler as a browser would, with the mock in the place of the page's handleLinkClick.
  new Function('handleLinkClick', code)(handleLinkClick);
  expect(handleLinkClick.mock.calls).toEqual([[link]]);
});

test('texts and values of the service add no markup', () => {
  const hostile = '"><img src=x onerror=alert(1)>';
  const page = createPage(
    { type: 'text', content: hostile, theme: { light: { fontColor: hostile } } },
    { type: 'script', colSpan: hostile, backgroundColor: hostile },
  );
  expect(page).not.toContain('<img');
  // The unknown cell type "script" comes out as a plain td.
  expect(page).toMatch(/<tr><td colspan="&quot;/);
});

test.each([
  ['{"type":"LINK_PRESS","url":"https://a"}', 'https://a'],
  ['{"type":"LINK_PRESS","url":""}', undefined],
  ['{"type":"OTHER","url":"https://a"}', undefined],
  ['null', undefined],
  ['not JSON', undefined],
])('of the message %s the app takes %s', (message, link) => {
  expect(readPressedLink(message)).toBe(link);
});
