import type { RootState } from '../shell/store/rootState';
import type { Profile } from './profileDecoders';
import {
  gtmLoginMethodSelector,
  isLoggedInSelector,
  isUserJwtExpiredSelector,
  loggedInEmailAddressSelector,
  loggedInPhoneSelector,
  profileSelector,
} from './sessionSelectors';
import { initialState, type SessionState } from './sessionState';

const state = (profile: Profile, fields: Partial<SessionState> = {}) =>
  ({ session: { ...initialState, ...fields, profile } }) as RootState;

const jwtExpiringAt = (ms: number) =>
  `h.${Buffer.from(JSON.stringify({ exp: ms / 1000 })).toString('base64url')}.s`;

test('a login holds after its token expires, whatever changes in the profile', () => {
  const now = 1_700_000_000_000;
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now);
  const profile = { userJwt: jwtExpiringAt(now + 1000) };
  expect(isLoggedInSelector(state(profile))).toBe(true);
  clock.mockReturnValue(now + 2000);
  expect(isLoggedInSelector(state({ ...profile, name: '樂兒' }))).toBe(true);
  expect(isUserJwtExpiredSelector(state(profile))).toBe(false);
  const expired = { userJwt: jwtExpiringAt(now) };
  expect(isLoggedInSelector(state(expired))).toBe(false);
  expect(isUserJwtExpiredSelector(state(expired))).toBe(true);
  expect(isUserJwtExpiredSelector(state({}))).toBe(false);
  clock.mockRestore();
});

test('what an older release has saved as null is not there', () => {
  const saved = { phone: null, residence: null, email: { address: null } } as unknown as Profile;
  expect(loggedInPhoneSelector(state(saved))).toBeUndefined();
  expect(profileSelector(state(saved))?.residence).toBeUndefined();
  expect(loggedInEmailAddressSelector(state(saved))).toBeUndefined();
});

test('a social sign-in names the login method before the bound e-mail and phone do', () => {
  const profile = { email: { address: 'a@b.hk' }, phone: {} };
  expect(gtmLoginMethodSelector(state(profile, { googleToken: 'google' }))).toBe('Google');
  expect(gtmLoginMethodSelector(state(profile))).toBe('Email');
  expect(gtmLoginMethodSelector(state({}))).toBeNull();
});
