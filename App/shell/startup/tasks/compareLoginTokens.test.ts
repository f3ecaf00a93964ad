/*
 * Runs the comparison against a session store and the keychain helpers, and checks what the
 * keychain holds afterwards and which reports were made. A second test changes the store while the
 * comparison is waiting.
 */
import { crashReporter } from '../../../../platform/crashReporter';
import {
  clearLoginTokensFromKeyChain,
  getLoginTokensFromKeyChain,
  storeLoginTokensToKeyChain,
} from '../../../session/loginTokenKeychain';
import { refreshTokenSelector, userJwtSelector } from '../../../session/sessionSelectors';
import { loginSuccess, refreshTokenSuccess, setIsTokenSyncToKeychain } from '../../../session/sessionState';
import { createSessionStore, flushReplies } from '../../../session/sessionTestSupport';
import { compareLoginTokens } from './compareLoginTokens';

/**
 * Builds the three dot-separated parts of a JWT, of which only `exp`, in seconds, carries meaning
 * here.
 */
const token = (expiresInS: number) => {
  const exp = Math.floor(Date.now() / 1000) + expiresInS;
  return ['header', { exp }, 'signature'].map((part) => btoa(JSON.stringify(part))).join('.');
};
const reply = (expiresInS: number) => ({
  accountId: 7,
  tokens: { member: token(expiresInS), refreshToken: token(expiresInS + 1000) },
});
const tokensOf = ({ tokens }: ReturnType<typeof reply>) => ({
  userJwt: tokens.member,
  refreshToken: tokens.refreshToken,
});

/**
 * Both are still valid, and their expiries, 100 and 5000 seconds ahead, tell which is the earlier
 * one.
 */
const OLD = reply(100);
const NEW = reply(5000);

let reported: string[];
beforeEach(async () => {
  await clearLoginTokensFromKeyChain();
  reported = [];
  // The first four characters are enough to tell the reports apart.
  jest.spyOn(crashReporter, 'recordError').mockImplementation(({ message }) => {
    reported.push(message.slice(0, 4));
  });
});

// An older keychain copy is reported but left as it is, and a newer one is left without a report.
// When the store is empty the keychain is cleared, and that is reported only if the tokens had
// been marked as copied.
it.each([
  { store: null, keychain: null, after: null, reports: [] },
  { store: NEW, keychain: null, after: NEW, reports: [] },
  { store: NEW, keychain: NEW, after: NEW, reports: [] },
  { store: NEW, keychain: OLD, after: OLD, reports: ['2.1.'] },
  { store: OLD, keychain: NEW, after: NEW, reports: [] },
  { store: null, keychain: OLD, after: null, reports: [] },
  { store: null, keychain: OLD, wasCopied: true, after: null, reports: ['3. k'] },
])('mends and reports a difference between store and keychain, case %#', async (testCase) => {
  const { dispatch, getState } = createSessionStore();
  if (testCase.store) dispatch(loginSuccess(testCase.store as never));
  if (testCase.wasCopied) dispatch(setIsTokenSyncToKeychain());
  if (testCase.keychain) await storeLoginTokensToKeyChain(tokensOf(testCase.keychain));

  await compareLoginTokens(dispatch, getState);
  expect(await getLoginTokensFromKeyChain()).toEqual(
    testCase.after ? tokensOf(testCase.after) : { userJwt: null, refreshToken: null },
  );
  expect(reported).toEqual(testCase.reports);
});

it('copies the tokens that a refresh has brought meanwhile, not the older ones', async () => {
  const { dispatch, getState } = createSessionStore();
  dispatch(loginSuccess(OLD as never));
  // The comparison has read OLD from the store and now waits for the keychain, so the refresh
  // below falls between reading and copying.
  const comparison = compareLoginTokens(dispatch, getState);
  dispatch(refreshTokenSuccess(NEW as never));
  await comparison;
  // The copy is not awaited by the comparison, so it needs time to finish.
  await flushReplies();
  expect([userJwtSelector(getState()), refreshTokenSelector(getState())]).toEqual(
    Object.values(tokensOf(NEW)),
  );
  expect(await getLoginTokensFromKeyChain()).toEqual(tokensOf(NEW));
});
