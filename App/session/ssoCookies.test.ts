import { type Cookies, cookieStore } from '../../platform/cookies';
import { clearCookieOnLogout, filterArray } from './ssoCookies';

test.each([
  [['a_sid', 'b_sid'], ['sid'], ['a_sid']],
  [['sid_a'], ['sid'], []],
  [['my_login.id'], ['login.id', '.id'], ['my_login.id', 'my_login.id']],
  [[], ['sid'], []],
])('of %j the patterns %j pick %j', (names, patterns, picked) => {
  expect(filterArray(names, patterns)).toEqual(picked);
});

test('a logout removes the cookies that the configuration names', async () => {
  jest
    .spyOn(cookieStore, 'get')
    .mockImplementation(
      async (site): Promise<Cookies> =>
        site === 'https://me'
          ? { x_sid: { name: 'x_sid', value: '1' } }
          : { token: { name: 'token', value: '2' } },
    );
  const remove = jest.spyOn(cookieStore, 'removeByName').mockResolvedValue();
  const sso = {
    application: { cookie: { domain: ['https://me'], key: ['sid'] } },
    root: { cookie: { domain: ['https://root'], key: ['token', 'sid'] } },
  };
  await clearCookieOnLogout(sso, false);
  expect(remove.mock.calls).toEqual([
    ['https://me', 'x_sid', false],
    ['https://root', 'token', false],
  ]);
});
