/*
 * Pins how numbers are shortened and texts measured: numbers are cut off rather than rounded, and
 * a text's length differs by whether width or visible characters are counted.
 */
import {
  charCount,
  containsSpaceEnds,
  convertAbbrNumber,
  convertNumberWithCommas,
  formatBigNumber,
  parseStringWithNewLines,
  stringBytes,
} from './numberText';

test.each([
  [0, '0'],
  [999, '999'],
  [1099, '1k'],
  [1999, '1.9k'],
  [999_999, '999.9k'],
  [25_400_000, '25.4m'],
  [1e9, '1b'],
  [1e12, '1000000000000'],
])('%d in short', (value, text) => {
  expect(convertAbbrNumber(value)).toBe(text);
});

test('cuts off without rounding faults', () => {
  // Scaling comes before dividing: 4350 * 100 / 1000 is exactly 435, while 4.35 * 100 is
  // 434.99999999999994 and would be cut off to 4.34.
  expect(convertAbbrNumber(4350, 2)).toBe('4.35k');
  expect([9999, 10_999, 12_345, 15_000, 20_999].map(formatBigNumber)).toEqual([
    9999,
    '1萬',
    '1.2萬',
    '1.5萬',
    '2萬',
  ]);
  expect(convertNumberWithCommas(1_234_567)).toBe('1,234,567');
});

test('text measures', () => {
  // Each '字' weighs two, so 17 give 34; the emoji is two halves of two each; the tab counts
  // double, the line feed once.
  expect(['a'.repeat(32), '字'.repeat(17), '😀', '\t\n'].map(stringBytes)).toEqual([32, 34, 4, 3]);
  expect(['👨‍👩‍👧', '🇭🇰', '👍🏽', 'é', '港人'].map(charCount)).toEqual([1, 1, 1, 1, 2]);
  expect([' a', 'a\u3000', 'a b'].map(containsSpaceEnds)).toEqual([true, true, false]);
  expect(parseStringWithNewLines('一\\n二\n三')).toBe('一\n二\n三');
  expect(parseStringWithNewLines(undefined)).toBe('');
});
