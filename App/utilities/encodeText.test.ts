/*
 * Checks that lone surrogates are dropped while a whole pair is still encoded.
 */
import { encodeText } from './encodeText';

test.each([
  ['a\uD83D', 'a'],
  ['ab\uDE00cd', 'abcd'],
  ['\uD83D\uD83D\uDE00\uDE00', '%F0%9F%98%80'],
  ['\uDE00\uDE00', ''],
])('only the half of an emoji is left out of %j', (text, encoded) => {
  expect(encodeText(text)).toBe(encoded);
});
