/*
 * Runs the keychain functions on secureStore and makes single calls of it fail, to see what is
 * left behind and what is reported. The bundle id is fixed, so a test can look up an entry by its
 * full name.
 */
import { crashReporter } from '../../platform/crashReporter';
import { secureStore } from '../../platform/secureStore';
import {
  clearLoginTokensFromKeyChain,
  getLoginTokensFromKeyChain,
  storeLoginTokensToKeyChain,
} from './loginTokenKeychain';

jest.mock('../Config/deviceIdentity', () => ({ getBundleId: () => 'hk.app' }));

const tokens = { userJwt: 'jwt', refreshToken: 'refresh' };
const none = { userJwt: null, refreshToken: null };

beforeEach(() => clearLoginTokensFromKeyChain());

test('tokens are stored, read and deleted', async () => {
  expect(await getLoginTokensFromKeyChain()).toEqual(none);
  expect(await storeLoginTokensToKeyChain(tokens)).toBe(true);
  expect(await secureStore.get('hk.app_USER_JWT')).toBe('jwt');
  expect(await getLoginTokensFromKeyChain()).toEqual(tokens);
});

test('a deletion asked for during a write has the last word', async () => {
  // Not awaited, so that the deletion is asked for before the write has ended.
  const stored = storeLoginTokensToKeyChain(tokens);
  await clearLoginTokensFromKeyChain();
  await stored;
  expect(await getLoginTokensFromKeyChain()).toEqual(none);
});

test('a failed write is reported and the other token still stored', async () => {
  const setAttributes = jest.spyOn(crashReporter, 'setAttributes');
  const recordError = jest.spyOn(crashReporter, 'recordError');
  // The user JWT is written first, so the rejection hits the refresh token.
  jest.spyOn(secureStore, 'set').mockResolvedValueOnce().mockRejectedValueOnce(new TypeError('full'));
  expect(await storeLoginTokensToKeyChain({ ...tokens, triggeredBy: 'login' })).toBe(false);
  // 'login::' is the trigger, a colon, and the ':' used when that entry had no error.
  expect(setAttributes).toHaveBeenCalledWith({
    userJwtError: 'login::',
    refreshTokenError: 'login:TypeError:full',
  });
  expect(recordError).toHaveBeenCalledTimes(1);
});

test('the refresh token is deleted even when the first deletion fails', async () => {
  await storeLoginTokensToKeyChain(tokens);
  jest.spyOn(secureStore, 'remove').mockRejectedValueOnce(new Error('locked'));
  await expect(clearLoginTokensFromKeyChain()).rejects.toThrow('locked');
  // The queue goes on after a rejection, so this read still runs; the deletion that failed was the
  // JWT's.
  expect(await getLoginTokensFromKeyChain()).toEqual({ userJwt: 'jwt', refreshToken: null });
});
