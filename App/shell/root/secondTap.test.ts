/*
 * Swaps a hand-made stack state between two taps, as a navigation would, and checks the verdict on
 * the second and third. Each row gives the state before and after, the delay, the distance and
 * that verdict.
 */
import { createSecondTapCheck } from './secondTap';

const stack = (...keys: string[]) => ({
  type: 'stack',
  index: keys.length - 1,
  routes: keys.map((key) => ({ key, name: key })),
});
const article = stack('tabs', 'article');
const login = stack('tabs', 'article', 'login');

it.each([
  ['reaches the screen that it opened', article, login, 200, 0, true],
  ['comes later', article, login, 500, 0, false],
  ['lands elsewhere', article, login, 200, 60, false],
  ['stays on the screen', article, article, 200, 0, false],
  ['goes back again', login, article, 200, 0, false],
])('a second tap that %s', (_case, before, after, laterInMs, distance, isIgnored) => {
  // The check reads this through its getter at each tap, so a later assignment stands for what the
  // first tap opened.
  let state = before;
  const isSecondTap = createSecondTapCheck(() => state);
  expect(isSecondTap({ x: 100, y: 100, timeInMs: 1000 })).toBe(false);
  state = after;
  expect(isSecondTap({ x: 100, y: 100 + distance, timeInMs: 1000 + laterInMs })).toBe(isIgnored);
  // And so does a third.
  expect(isSecondTap({ x: 100, y: 100 + distance, timeInMs: 1100 + laterInMs })).toBe(isIgnored);
});
