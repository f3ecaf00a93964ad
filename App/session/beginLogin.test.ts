/*
 * Checks what is left of one member's data when another login, a logout or a late answer follows.
 * The tests build a store with canned replies keyed by method and path, put a member's data in by
 * dispatching actions, run the real login or logout endpoints and then read the state. Gates hold
 * back chosen replies, so that answers can arrive in an order the test decides.
 */
import { LoginManager } from 'react-native-fbsdk-next';
import { addExternalUserId } from '../../platform/openWrap';
import { uid2Api } from '../ads/uid2Api';
import { createMemberStore } from '../member/memberTestSupport';
import { TicketsActions } from '../member/tickets/ticketingState';
import { AccountIdTokenActions } from '../member/wallet/walletV2State';
import { updateBookmark } from '../personal/bookmarkState';
import { addReactionRequest } from '../stories/reactionsState';
import { authApi } from './authApi';
import { accountIdSelector, gtmLoginMethodSelector } from './sessionSelectors';
import { loginSuccess } from './sessionState';
import { createGate, flushReplies, loginReply } from './sessionTestSupport';
import { TokenActions } from './tokens/tokensState';

jest.mock('../../platform/openWrap', () => ({
  addExternalUserId: jest.fn(),
  removeExternalUserId: jest.fn(),
}));

const AUTHENTICATE = 'POST /auth/v2/authenticate';
/**
 * Lets getAuthJwt obtain its token; without it a login would end before reaching AUTHENTICATE.
 */
const handshake = { 'POST /auth/v2/authorize': { body: { accessToken: 'handshake' } } };
const { login, logout } = authApi.endpoints;

const refId = 'article/1';
const reaction = { appId: 'zelopgc', increment: 1, rawTotalCount: 0, reactionId: '1', refId };

// The last column is the expected value of all five counts: 1 if the first member's data survives,
// 0 if not. With a null accountId the address decides: a reply sharing 7's email keeps the id '7',
// while an unknown member reads as '-1'.
test.each([
  ['of another member finds nothing of the first', { ...loginReply(8) }, '8', 0],
  ['of the same member keeps everything', { ...loginReply(7) }, '7', 1],
  [
    'of the same member as his address tells',
    { ...loginReply(7, '', ['phone', 'email']), accountId: null },
    '7',
    1,
  ],
  ['of another one as the address tells', { ...loginReply(8, '', ['email']), accountId: null }, '-1', 0],
  [
    "that doesn't say whose it is, finds nothing of the first",
    { ...loginReply(8), accountId: null },
    '-1',
    0,
  ],
])('a login without a logout before it, %s', async (_name, body, accountId, kept) => {
  // The bookmark reply is empty and generateTokens never answers, so a surviving bookmark or
  // wallet token can only be the one dispatched below.
  const { dispatch, getState } = await createMemberStore({
    ...handshake,
    [AUTHENTICATE]: { body },
    'GET /membership/member/bookmark': { body: { items: [] } },
    'POST /auth/v2/auth/generateTokens': () => new Promise(() => {}),
  });
  // Logs member 7 in directly and gives each checked slice one item, with no logout before the
  // next login.
  dispatch(loginSuccess(loginReply(7, '', ['email'])));
  dispatch(updateBookmark([{ id: 1, type: 'zelopgc_article' }]));
  dispatch(addReactionRequest(reaction));
  dispatch(TicketsActions.ticketsByUserSuccess([{ type: 'active', data: [{ sessionId: 'a' }] }]));
  dispatch(AccountIdTokenActions.setAccountIdToken('signed'));
  dispatch(TokenActions.generateTokensSuccess({ walletV2: { token: 'wallet' } }));

  await dispatch(login.initiate({ authId: 'token', method: 'google' }));
  const { bookmarkSlice, reactions, ticketing, tokens, walletV2 } = getState();
  expect(accountIdSelector(getState())).toBe(accountId);
  // Expected in every row: the method must survive even when the first member's data is dropped.
  expect(gtmLoginMethodSelector(getState())).toBe('Google');
  // Tokens are turned into 0 or 1 so that one comparison with kept covers the five slices and a
  // failure shows which differ.
  expect({
    bookmarks: bookmarkSlice.articles.length,
    reactions: reactions.myReactions[refId][0].pendingIncrement,
    tickets: ticketing.tickets.ticketsByUser.size,
    walletPages: Number(Boolean(walletV2.accountIdToken.token)),
    walletToken: Number(Boolean(tokens.getIn(['tokens', 'walletV2']))),
  }).toEqual({ bookmarks: kept, reactions: kept, tickets: kept, walletPages: kept, walletToken: kept });
});

test.each([
  ['another member finds nothing', 9, 0],
  ['the same one keeps everything, as the address tells', 8, 1],
])('after a login that did not say whose it was, %s', async (_name, next, kept) => {
  const first = { ...loginReply(8, '', ['email']), accountId: null };
  const { dispatch, getState } = await createMemberStore({
    ...handshake,
    // Answers by the authId sent: 'first' gets the reply without an account id, any other gets the
    // member under test.
    [AUTHENTICATE]: ({ fields }) => ({
      body: fields.authId === 'first' ? first : loginReply(next, '', ['email']),
    }),
  });
  await dispatch(login.initiate({ authId: 'first', method: 'google' }));
  dispatch(addReactionRequest(reaction));
  await dispatch(login.initiate({ authId: 'second', method: 'google' }));
  expect(accountIdSelector(getState())).toBe(String(next));
  // The reaction was added with an increment of 1, so a count of 1 means kept and 0 means dropped.
  expect(getState().reactions.myReactions[refId][0].count).toBe(kept);
});

test('a sign-in service that fails keeps no member in the place of the next one', async () => {
  const { count, dispatch, getState } = await createMemberStore({
    ...handshake,
    [AUTHENTICATE]: { body: loginReply(8) },
  });
  // Member 7 has a Facebook address, which brings LoginManager.logOut into the logout.
  dispatch(loginSuccess(loginReply(7, 'refresh', ['facebook'])));
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  jest.mocked(LoginManager.logOut).mockImplementation(() => {
    // Without an end to it the test would hang.
    if (count('DELETE /auth/api/v3/session') < 5) throw new Error('not initialised');
  });
  await dispatch(login.initiate({ authId: 'token', method: 'google' }));
  expect(accountIdSelector(getState())).toBe('8');
  // One deletion shows that the failing service didn't cause the logout to be repeated.
  expect(count('DELETE /auth/api/v3/session')).toBe(1);
});

test('of two overlapping logins the later one wins, whichever answer comes last', async () => {
  const { open, opened } = createGate();
  const { dispatch, getState } = await createMemberStore({
    ...handshake,
    [AUTHENTICATE]: async ({ fields }) => {
      // Only the answer for 8 waits at the gate; 9 is answered at once.
      if (fields.authId === '8') await opened;
      return { body: loginReply(Number(fields.authId)) };
    },
  });
  // Deliberately not awaited: it must start first and still be pending when 9 has finished.
  const earlier = dispatch(login.initiate({ authId: '8', method: 'google' }));
  await dispatch(login.initiate({ authId: '9', method: 'google' }));
  open();
  await earlier;
  expect(accountIdSelector(getState())).toBe('9');
});

test("a late answer doesn't give the ad SDK the identity of a member who has logged out", async () => {
  const { open, opened } = createGate();
  // Holds the refresh open so that the logout can happen while it is pending.
  const { dispatch, getState } = await createMemberStore({
    'POST /uid2/v2/token/refresh': () => opened.then(() => ({ text: '' })),
  });
  dispatch(TokenActions.getUnifiedIDSuccess({ advertising_token: 'first', refresh_token: '1' }));
  const refreshing = dispatch(uid2Api.endpoints.refreshToken.initiate());
  await dispatch(logout.initiate());
  open();
  await refreshing;
  // Lets work that outlasts the refresh call finish; otherwise the check that nothing was called
  // could pass too early.
  await flushReplies();
  expect(addExternalUserId).not.toHaveBeenCalled();
  expect(getState().tokens.getIn(['tokens', 'uid2'])).toBeUndefined();
});
