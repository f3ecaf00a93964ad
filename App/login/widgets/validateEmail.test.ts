/*
 * Tries `validateEmail` on one text per rule: quoted names, numeric hosts, blanks and line ends
 * around the address, misplaced dots, and endings that are missing or too short.
 */
import { validateEmail } from './validateEmail';

test.each([
  ['reader@zelo.example', true],
  ['陳.大文@a-b.c.hk', true],
  ['"two words"@zelo.example', true],
  ['reader@[127.0.0.1]', true],
  ['', false],
  [' reader@zelo.example', false],
  ['reader@zelo.example\n', false],
  ['.reader@zelo.example', false],
  ['a..b@zelo.example', false],
  ['reader@zelo', false],
  ['reader@zelo.e', false],
  ['a@b@zelo.example', false],
])('%j is an address: %s', (text, isAddress) => {
  expect(validateEmail(text)).toBe(isAddress);
});
