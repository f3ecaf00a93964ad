/*
 * Covers the picking of cookie names by their ending and the removal at logout, which asks each
 * site for its cookies and removes the picked ones site by site.
 */
import CookieManager from '@preeternal/react-native-cookie-manager';
import { cookieStore } from '../../platform/cookies';
import { clearCookieOnLogout, filterArray } from './ssoCookies';

test.each([
  [['a_sid', 'b_sid'], ['sid'], ['a_sid']],
  [['sid_a'], ['sid'], []],
  [['my_login.id'], ['login.id', '.id'], ['my_login.id', 'my_login.id']],
  [[], ['sid'], []],
])('of %j the patterns %j pick %j', (names, patterns, picked) => {
  expect(filterArray(names, patterns)).toEqual(picked);
});

test('a logout removes the cookies that the configuration names, whatever else a page or a site does', async () => {
  jest.mocked(CookieManager.getCookieHeader).mockImplementation(async (site) => {
    if (site === 'https://down') throw new Error('storage_error');
    // old_sid comes first and also ends in "sid", so it would be picked if cookies with an empty
    // value counted. The expected x_sid shows that they don't. In the other header, the value
    // "a=2" keeps its own equals sign.
    return site === 'https://me' ? 'test; =odd; old_sid=; x_sid=1' : 'theme=dark; token=a=2';
  });
  const remove = jest.spyOn(cookieStore, 'removeByName').mockResolvedValue();
  const sso = {
    application: { cookie: { domain: ['https://down', 'https://me'], key: ['sid'] } },
    root: { cookie: { domain: ['https://root'], key: ['token', 'sid'] } },
  };
  await clearCookieOnLogout(sso, false);
  expect(remove.mock.calls).toEqual([
    ['https://me', 'x_sid', false],
    ['https://root', 'token', false],
  ]);
});
