/*
 * Runs logouts and logins on a session store with faked services, and checks that a logout clears
 * the member's data and leaves a later login alone. Several tests hold a reply back with
 * createGate, let another logout or login pass, and then open the gate so that the old reply
 * arrives last. Where requests are counted, the number tells whether one was sent again or
 * answered from the cache.
 */
import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { LoginManager } from 'react-native-fbsdk-next';
import { updateBookmark } from '../../personal/bookmarkState';
import { reactionApi } from '../../stories/reactionApi';
import { loadReactionConfigsSuccess } from '../../stories/reactionsState';
import { accountsApi } from '../accountsApi';
import { authApi } from '../authApi';
import { performCommonActionsUponSuccessfulLogin } from '../loginFollowUp';
import { membershipApi } from '../membershipApi';
import { isLoggedInSelector, profileSelector } from '../sessionSelectors';
import { loginSuccess } from '../sessionState';
import {
  createGate,
  createSessionStore,
  fakeServices,
  flushReplies,
  loginReply,
} from '../sessionTestSupport';
import { TokenActions } from '../tokens/tokensState';

const { checkForceLogoutStatus, logout } = authApi.endpoints;

it('clears what belongs to the member although the service is out of reach', async () => {
  const { count } = fakeServices({
    'DELETE /auth/api/v3/session': () => Promise.reject(new TypeError('offline')),
  });
  const store = createSessionStore();
  store.dispatch(loginSuccess(loginReply(7, 'refresh', ['google', 'facebook'])));
  // Tokens and a bookmark are stored first, or the checks below would pass without any clearing.
  store.dispatch(TokenActions.generateTokensSuccess({ walletV2: { token: 'wallet' } }));
  store.dispatch(updateBookmark([{ id: 1, type: 'zelopgc_article' }]));

  await store.dispatch(logout.initiate());

  expect(count('DELETE /auth/api/v3/session')).toBe(1);
  const { bookmarkSlice, session, tokens } = store.getState();
  expect(session.profile).toBeUndefined();
  expect(tokens.get('tokens')).toEqual({ comment: null, getStream: null, ticketing: null });
  expect(bookmarkSlice.articles).toEqual([]);
  expect(GoogleSignin.signOut).toHaveBeenCalledTimes(1);
  expect(LoginManager.logOut).toHaveBeenCalledTimes(1);
});

// Only logoutRequired: true ends the login; a refused check doesn't, even with an error code in
// its body.
it.each([
  [{ body: { logoutRequired: true } }, false],
  [{ body: { logoutRequired: false } }, true],
  [{ status: 403, body: { errors: [20003] } }, true],
])('a status check answered by %j leaves the member logged in: %s', async (reply, isLoggedIn) => {
  fakeServices({ 'GET /auth/api/v3/session/status': reply });
  const store = createSessionStore();
  store.dispatch(loginSuccess(loginReply(7)));
  await store.dispatch(checkForceLogoutStatus.initiate(undefined, { forceRefetch: true }));
  await flushReplies();
  expect(isLoggedInSelector(store.getState())).toBe(isLoggedIn);
});

it('asks for the data of the next member, and drops what still arrives for the last one', async () => {
  const { open, opened } = createGate();
  const first = loginReply(7);
  const { count } = fakeServices({
    'GET /membership/member/profile_extra': async ({ headers }) => {
      // The bearer token tells whose request this is, whatever the order of arrival.
      const isFirst = headers.get('authorization') === `Bearer ${first.tokens.member}`;
      if (isFirst) {
        await opened;
      }
      return { body: { account_id: isFirst ? 7 : 8, nickname: isFirst ? '甲' : '乙' } };
    },
    'GET /accounts/v2/member/status': { body: { accountStatus: 1 } },
  });
  const store = createSessionStore();
  const logIn = (reply: ReturnType<typeof loginReply>) => {
    store.dispatch(loginSuccess(reply));
    performCommonActionsUponSuccessfulLogin(store.dispatch, store.getState());
    return store.dispatch(accountsApi.endpoints.getAccountStatus.initiate());
  };
  await logIn(first);
  await store.dispatch(logout.initiate());
  await logIn(loginReply(8));
  // Member 7's profile is answered only now, with member 8 logged in.
  open();
  await flushReplies();

  expect(profileSelector(store.getState())).toMatchObject({ accountId: 8, name: '乙' });
  // One request for each login: the endpoint takes no argument, so without the reset in
  // dropMemberResults member 8 would be given the cached status of member 7.
  expect(count('GET /accounts/v2/member/status')).toBe(2);
  // Within one login the answer is kept.
  await store.dispatch(membershipApi.endpoints.getProfile.initiate());
  // One for member 7 and one for member 8, so the call above sent none.
  expect(count('GET /membership/member/profile_extra')).toBe(2);
});

// Member 7 again is the harder case, since the account id alone can't tell the new login from the
// one being logged out.
it.each([7, 8])('a second logout that ends late leaves the next login alone, of member %i', async (next) => {
  const { open, opened } = createGate();
  let deletions = 0;
  fakeServices({
    'DELETE /auth/api/v3/session': async () => {
      deletions += 1;
      // The first logout hangs in its request while the second runs through.
      if (deletions === 1) {
        await opened;
      }
      return {};
    },
  });
  const store = createSessionStore();
  store.dispatch(loginSuccess(loginReply(7)));
  const late = store.dispatch(logout.initiate());
  await store.dispatch(logout.initiate());
  store.dispatch(loginSuccess(loginReply(next)));
  open();
  // Its check for the same login now fails, so it returns without clearing anything.
  await late;
  expect(profileSelector(store.getState())?.accountId).toBe(next);
});

it('the logout of an expired login leaves a login alone that comes before its end', async () => {
  const { open, opened } = createGate();
  fakeServices({ 'DELETE /auth/api/v3/session': () => opened.then(() => ({})) });
  const store = createSessionStore();
  // The same account with other tokens and no logout in between, as when a member logs in again
  // after an expiry.
  store.dispatch(loginSuccess({ ...loginReply(7), tokens: { member: 'expired', refreshToken: 'old' } }));
  const late = store.dispatch(logout.initiate());
  store.dispatch(loginSuccess(loginReply(7)));
  open();
  await late;
  expect(isLoggedInSelector(store.getState())).toBe(true);
});

it("loads the next member's reactions while the last one's, and a change of them, are unanswered", async () => {
  const { open, opened } = createGate();
  let requests = 0;
  // The POST is never answered, so member 7's change is still under way when member 8 logs in.
  fakeServices({
    'POST /reaction/reactions': () => new Promise(() => {}),
    'GET /reaction/reactions/me/recent': async () => {
      requests += 1;
      // Copied before the wait: when the gate opens, requests is already 2, and the first reply
      // would pass for the second.
      const count = requests;
      if (count === 1) await opened;
      return { body: { reactions: { 'article/1': [{ reactionId: 'like', count }] } } };
    },
  });
  const store = createSessionStore();
  store.dispatch(loadReactionConfigsSuccess({ app: { mode: '', allowedReactions: [] } }));
  const loadReactions = () =>
    store.dispatch(reactionApi.endpoints.loadMyReactions.initiate(undefined, { forceRefetch: true }));
  store.dispatch(loginSuccess(loginReply(7)));
  loadReactions();
  const like = { appId: 'app', increment: 1, rawTotalCount: 0, reactionId: 'like', refId: 'article/1' };
  store.dispatch(reactionApi.endpoints.addReaction.initiate(like));
  await store.dispatch(logout.initiate());
  store.dispatch(loginSuccess(loginReply(8)));
  // A second load that shared the held request couldn't end before open(), so the race lets the
  // test go on to its check instead of hanging.
  await Promise.race([loadReactions(), flushReplies()]);
  open();
  await flushReplies();
  // Count 2 comes from the second request; the first one was aborted at the logout, so its later
  // reply with count 1 must not show.
  expect(store.getState().reactions.myReactions['article/1']?.[0].count).toBe(2);
});

it("an account status that arrives late leaves the next member's alone", async () => {
  const { open, opened } = createGate();
  let requests = 0;
  fakeServices({
    'GET /accounts/v2/member/status': async () => {
      requests += 1;
      // Member 7's request waits while member 8's is answered at once, so the late reply comes in
      // last.
      if (requests === 1) await opened;
      return { body: { accountStatus: requests, forceLogout: true } };
    },
  });
  const store = createSessionStore();
  const askForStatus = () => store.dispatch(accountsApi.endpoints.getAccountStatus.initiate());
  store.dispatch(loginSuccess(loginReply(7)));
  askForStatus();
  await store.dispatch(logout.initiate());
  store.dispatch(loginSuccess(loginReply(8)));
  await askForStatus();
  open();
  await flushReplies();
  expect(store.getState().session.accountStatus).toMatchObject({ accountStatusCode: 2, forceLogout: true });
});
