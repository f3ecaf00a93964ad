/*
 * Tests the navigation helpers without a running navigator. The tab readers get hand-made state
 * trees; `openURL` runs against a spied `Linking`, whose recorded calls show which links were
 * tried and in what order.
 */
import { Linking } from 'react-native';
import { getActiveTabName, getActiveTabStackCount, openURL } from './navigation';

/**
 * Home holds two tabs of its own, hence the count of 2 below; Video has no nested state and counts
 * 0.
 */
const tabs = (index: number) => ({
  type: 'tab',
  index,
  routes: [
    { name: 'Home', state: { type: 'tab', index: 0, routes: [{ name: 'top-1' }, { name: 'top-2' }] } },
    { name: 'Video' },
  ],
});
/**
 * Both routes are listed in either case; just the `index` tells whether the article covers the
 * tabs.
 */
const root = (tabIndex: number, isCovered = false) => ({
  routes: [
    {
      name: 'AppNavigator',
      state: {
        index: isCovered ? 1 : 0,
        routes: [{ name: 'MainTab', state: tabs(tabIndex) }, { name: 'ArticleDetail' }],
      },
    },
  ],
});

// `toBe` keeps two cases apart: `undefined` when another screen covers the tabs, `null` when there
// is no state at all.
it.each([
  ['Home', root(0), 'Home', 2],
  ['Video', root(1), 'Video', 0],
  ['an article over the tabs', root(0, true), undefined, 0],
  ['nothing', undefined, null, 0],
])('reads the focused tab with %s in front', (_front, state, name, count) => {
  expect(getActiveTabName(state)).toBe(name);
  expect(getActiveTabStackCount(state)).toBe(count);
});

it('opens the other link when no app takes the first, and never fails', async () => {
  // The system denies knowing apps that the host application doesn't list.
  const canOpen = jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(false);
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  await openURL('whatsapp://send', 'b://');
  open.mockRejectedValue(new Error('no app'));
  await openURL('a://', 'b://');
  await openURL('a://');
  expect(open.mock.calls.flat()).toEqual(['whatsapp://send', 'a://', 'b://', 'a://']);
  expect(canOpen).not.toHaveBeenCalled();
});

// In the first row the target keeps its own "#top", since the options start at the last
// "#Intent;", and the component is ignored. "FILE" is caught despite its capitals, because a
// parsed protocol is in lower case. Without an "#Intent;" part there is nothing to try.
it.each([
  ['intent://scan/?a=1#top#Intent;scheme=zxing;component=com.x/.Secret;end', ['zxing://scan/?a=1#top']],
  [
    'intent://scan#Intent;scheme=zxing;S.browser_fallback_url=https%3A%2F%2Fx.example%2F%3Fa%3D1;end',
    ['zxing://scan', 'https://x.example/?a=1'],
  ],
  ['intent:#Intent;package=com.x;S.browser_fallback_url=file%3A%2F%2F%2Fsdcard;end', []],
  ['intent://contacts/1#Intent;scheme=content;end', []],
  ['intent:/data/secret#Intent;scheme=FILE;end', []],
  ['intent://scan', []],
])('tries for %s only what a browser would open', async (address, links) => {
  // Each attempt is refused, so that the calls show the whole list and not just its first link.
  const open = jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('no app'));
  await openURL(address);
  expect(open.mock.calls.flat()).toEqual(links);
});
