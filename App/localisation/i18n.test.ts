/*
 * Checks the translation table against the source code that uses it, and the lookup functions
 * against expected results. The table is flattened into dotted keys, the form in which the code
 * asks for texts. The remaining tests cover placeholder filling, missing entries, the locale name
 * and the formatting of amounts.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { i18n, t } from './i18n';
import { translationTable } from './translationTable';

type Table = { [key: string]: string | Table };

/**
 * Walks the table depth first and carries the path along: { my: { point: 'x' } } becomes
 * [['my.point', 'x']].
 */
const textsOf = (table: Table, path = ''): [string, string][] =>
  Object.entries(table).flatMap(([key, value]): [string, string][] =>
    typeof value === 'string' ? [[path + key, value]] : textsOf(value, `${path}${key}.`),
  );

test('no text is empty', () => {
  expect(textsOf(translationTable).filter(([, text]) => !text.trim())).toEqual([]);
});

test('every text the app names in its code exists', () => {
  const app = join(__dirname, '..');
  // Finds only keys written as a literal in single quotes directly after t(. Keys built at run
  // time or written in other quotes go unchecked. The \b keeps out calls such as format('…'),
  // whose name merely ends in t.
  const named = readdirSync(app, { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.tsx?$/.test(file) && !/\.test\./.test(file))
    .flatMap((file) => [...readFileSync(join(app, file), 'utf8').matchAll(/\bt\(\s*'([^']+)'/g)])
    .map(([, key]) => key);
  const keys = new Set(textsOf(translationTable).map(([key]) => key));

  // Proves that the scan found something; with an empty list the next check would pass without
  // testing anything.
  expect(named).toContain('justNow');
  expect(named.filter((key) => !keys.has(key))).toEqual([]);
});

// The values holding $& or %{title} must come out unchanged, which a plain replacement string or a
// second pass would not give.
test.each([
  ['minute', { count: 5 }, ' 5 分鐘'],
  ['hello!', undefined, '你好！'],
  ['editProfile.childUnder18.mapping.true', undefined, '是'],
  ['viewDetails', { type: "$& $1 $'" }, "查看$& $1 $'"],
  ['ugcNotiReplyCommentMessage', { name: '%{title}', title: '早晨' }, '%{title}回應了你的帖文 “早晨”'],
  ['commentKit.errorCodeMap.P0027', { defaultValue: '%{code}', code: 'P0027' }, 'P0027'],
])('looks up %s', (key, options, text) => {
  expect(t(key, options)).toBe(text);
  expect(i18n.t(key, options)).toBe(text);
});

test('a missing text or value shows which one', () => {
  // Only the key is checked, so the wording around it may change.
  expect(t('nowhere')).toContain('nowhere');
  expect(t('minute')).toContain('count');
});

test('picks no foreign text from maps that services key by locale', () => {
  const content: Record<string, string> = { en: 'Hello', zh_hk: '你好' };
  expect(content[i18n.locale]).toBe('你好');
});

test('amounts', () => {
  expect(i18n.numberToCurrency(1234.56, { precision: 1 })).toBe('$1,234.6');
  expect(i18n.numberToCurrency(-0.125)).toBe('-$0.13');
  expect(i18n.numberToCurrency(12, { precision: 1 })).toBe('$12.0');
  expect(i18n.numberToDelimited(30000.5)).toBe('30,000.5');
});
