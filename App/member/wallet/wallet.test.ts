/*
 * Checks the wallet's token request through a member store: what is sent, what the store keeps of
 * each kind of answer, and when the page may show. One test goes without a service token and
 * watches the delay; another logs out while the answer is held back.
 */
import { logoutSuccess } from '../../session/sessionState';
import { createGate, flushReplies } from '../../session/sessionTestSupport';
import { TokenActions } from '../../session/tokens/tokensState';
import { createMemberStore } from '../memberTestSupport';
import { AccountIdTokenActions, accountIDTokenSelector, webViewVisibilitySelector } from './walletV2State';

const SIGN = 'POST /wallet/client/user/sign';
const serviceTokens = TokenActions.generateTokensSuccess({ walletV2: { token: 'service' } });

// Only the text reply yields a token. The refusal and the reply of an unexpected shape leave it
// empty, yet the page opens in all three cases, since an answer has come.
test.each([
  [{ text: 'signed-account' }, 'signed-account'],
  [{ status: 401, body: { errors: [2001] } }, ''],
  [{ body: { unexpected: true } }, ''],
])('the page opens once the answer %j has come', async (reply, token) => {
  const { dispatch, getState, sent } = await createMemberStore({ [SIGN]: reply });
  dispatch(serviceTokens);
  dispatch(AccountIdTokenActions.generatePavoToken());
  // Read before any reply is let through, so this shows that the request alone doesn't open the
  // page.
  expect(webViewVisibilitySelector(getState().walletV2)).toBe(false);
  await flushReplies();
  expect(webViewVisibilitySelector(getState().walletV2)).toBe(true);
  expect(accountIDTokenSelector(getState().walletV2)).toBe(token);
  // The fallback object makes a request that was never sent fail in the expectations below, not in
  // the destructuring.
  const { fields, headers } = sent.find(({ call }) => call === SIGN) ?? {};
  expect(fields).toEqual({ accountId: '7' });
  expect(headers?.get('authorization')).toBe('Bearer service');
});

test('without a service token the request goes out after a while, and names none', async () => {
  const { dispatch, sent } = await createMemberStore({ [SIGN]: { text: 'signed' } });
  // Set after the store has been created, so that only the wait for the service token runs on the
  // fake clock.
  jest.useFakeTimers();
  dispatch(AccountIdTokenActions.generatePavoToken());
  // Nothing may be sent by 1900 ms; another 200 ms bring the clock to 2100 ms, by which time the
  // request must be out.
  await jest.advanceTimersByTimeAsync(1900);
  const request = () => sent.find(({ call }) => call === SIGN);
  expect(request()).toBeUndefined();
  await jest.advanceTimersByTimeAsync(200);
  jest.useRealTimers();
  await flushReplies();
  expect(request()?.headers.has('authorization')).toBe(false);
});

test('a token that arrives after the logout is dropped', async () => {
  const { open, opened } = createGate();
  const { dispatch, getState } = await createMemberStore({
    // The reply waits for the gate, so the logout below happens while the request is still under
    // way.
    [SIGN]: () => opened.then(() => ({ text: 'signed' })),
  });
  dispatch(serviceTokens);
  dispatch(AccountIdTokenActions.generatePavoToken());
  dispatch(logoutSuccess());
  open();
  await flushReplies();
  // The token is null, not the signed text, and `isFetched` is false: the late answer has changed
  // nothing after the logout.
  expect(getState().walletV2.accountIdToken.toJS()).toEqual({
    isFetched: false,
    isLoggedIn: false,
    token: null,
  });
});
