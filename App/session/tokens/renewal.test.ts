/*
 * Checks token renewal from the outside: endpoints are dispatched on a member's store whose
 * services answer from a table keyed by method and path, then the tests count the calls and read
 * the resulting state. Most tests start from a login whose tokens the services refuse, so that a
 * first call fails, a renewal follows and the call is repeated. Where the order of events matters,
 * a gate, a flag or a replaced clock controls when a renewal succeeds or may be asked for.
 */
import { getBuildConfig } from '../../Config/buildConfig';
import { ZELO_COMMENT } from '../../comments/commentIdentity';
import { addCommentSuccess, initAppTypeRequest } from '../../comments/commentsState';
import { CommentDisplayMode, type CommentRecord } from '../../comments/commentTypes';
import { commentApi } from '../../comments/service/commentApi';
import { notificationCenterApi } from '../../engagement/notificationCenter/notificationCenterApi';
import { createMemberStore } from '../../member/memberTestSupport';
import { currencyApi } from '../../member/points/currencyApi';
import { bookmarkApi } from '../../personal/bookmarkApi';
import { zendeskApi } from '../../settings/feedback/zendeskApi';
import { renewServiceTokensIfNeeded } from '../../shell/root/appStateChanges';
import type { AppStore } from '../../shell/store/hooks';
import { reactionApi } from '../../stories/reactionApi';
import { loadReactionConfigsSuccess } from '../../stories/reactionsState';
import { authApi } from '../authApi';
import { membershipApi } from '../membershipApi';
import { nameSelector } from '../sessionSelectors';
import { loginSuccess, updateGetStreamFeedToken } from '../sessionState';
import { createGate, flushReplies, loginReply } from '../sessionTestSupport';
import { TokenActions } from './tokensState';

const RENEWAL = 'POST /auth/v2/auth/generateTokens';
const { getMyMembershipPoint } = currencyApi.endpoints;

/**
 * The member's token is a full three-part one with "-new" added to its last part, so its payload
 * and expiry can still be read while the fake services can tell it from the old one.
 */
const renewed = (accountId: number) => ({
  body: {
    items: {
      userJwt: { token: `${loginReply(accountId).tokens.member}-new`, refreshToken: 'refresh-new' },
      pgcReaction: { token: 'reaction-new' },
      getStreamV8: { token: 'feed-new' },
    },
  },
});

/** Services to which every token is too old that doesn't end in "-new". */
async function createExpiredLogin(renew: () => object | Promise<object> = () => renewed(7)) {
  // A request with no authorization header is refused as well, since the optional chain then
  // yields undefined.
  const withNewToken = (body: object) => (request: { headers: Headers }) =>
    request.headers.get('authorization')?.endsWith('-new')
      ? { body }
      : { status: 401, body: { errors: [2001] } };
  const store = await createMemberStore({
    [RENEWAL]: renew,
    'GET /currency/points/balances': withNewToken({ balance_amount: 1580 }),
    'POST /membership/member/profile_extra': withNewToken({ account_id: 7, nickname: '樂兒' }),
    'POST /membership/member/bookmark': withNewToken({}),
    'POST /reaction/reactions': withNewToken({}),
    'GET /activity-feed/feed/userfeed/7/': withNewToken({ results: [] }),
  });
  return store;
}

test('calls that are refused at the same time share one renewal, and are made again', async () => {
  const { count, dispatch, getState } = await createExpiredLogin();
  // Reactions and the feed have tokens of their own, so these are given old values too; otherwise
  // the two calls wouldn't start out with an expired token.
  dispatch(TokenActions.generateTokensSuccess({ pgcReaction: { token: 'reaction-old' } }));
  dispatch(updateGetStreamFeedToken({ getStreamFeedToken: 'feed-old' }));
  dispatch(loadReactionConfigsSuccess({ zelopgc: {} }));
  const reaction = { appId: 'zelopgc', increment: 1, rawTotalCount: 0, reactionId: '1', refId: 'article/1' };
  // Started together, so that the refusals overlap. Each call then either waits for the renewal's
  // success action or notices that the tokens have been updated since it was sent.
  await Promise.all([
    dispatch(getMyMembershipPoint.initiate()),
    dispatch(membershipApi.endpoints.updateProfile.initiate({ nickname: '樂兒' })),
    dispatch(bookmarkApi.endpoints.addBookmark.initiate([{ id: 1, type: 'zelopgc_article' }])),
    dispatch(reactionApi.endpoints.addReaction.initiate(reaction)),
    dispatch(notificationCenterApi.endpoints.getGetStreamNotifications.initiate({ feed: 'userfeed' })),
  ]);
  expect(count(RENEWAL)).toBe(1);
  const { bookmarkSlice, myMembershipPoint, reactions } = getState();
  expect(myMembershipPoint).toMatchObject({ balance: 1580, hasError: false });
  expect(nameSelector(getState())).toBe('樂兒');
  expect(bookmarkSlice.articles).toHaveLength(1);
  // The request goes out twice but the reaction counts once: the increment of 1 has moved from
  // pending to counted.
  expect(reactions.myReactions['article/1']).toMatchObject([{ count: 1, pendingIncrement: 0 }]);
  const notifications = notificationCenterApi.endpoints.getGetStreamNotifications.select({
    feed: 'userfeed',
  });
  expect(notifications(getState()).data).toEqual([]);
});

test('a failed renewal ends the call; a return to the app and the next call ask for a renewal again', async () => {
  let isRefused = true;
  const { count, dispatch, getState } = await createExpiredLogin(() =>
    isRefused ? { status: 401, body: { errors: [20003] } } : renewed(7),
  );
  await dispatch(getMyMembershipPoint.initiate());
  // The balance is asked for once only, because a renewal that brings no tokens gives no reason to
  // send the call again.
  expect([count(RENEWAL), count('GET /currency/points/balances')]).toEqual([1, 1]);
  expect(getState().myMembershipPoint.hasError).toBe(true);
  renewServiceTokensIfNeeded({ dispatch, getState } as AppStore);
  // The renewal was set off without a promise to await, so its reply is given time to arrive.
  await flushReplies();
  expect(count(RENEWAL)).toBe(2);

  isRefused = false;
  const reaction = { appId: 'zelopgc', increment: 1, rawTotalCount: 0, reactionId: '1', refId: 'article/1' };
  await dispatch(reactionApi.endpoints.addReaction.initiate(reaction));
  // The failed renewals haven't started a pause, since one is noted only after a call has been
  // repeated with new tokens. The third renewal succeeds, and the reaction is sent once before it
  // and once after.
  expect([count(RENEWAL), count('POST /reaction/reactions')]).toEqual([3, 2]);
  expect(getState().reactions.myReactions['article/1']).toMatchObject([{ pendingIncrement: 0 }]);
});

test('a service that refuses new tokens too brings about one renewal, until a growing pause is over', async () => {
  let isRefused = true;
  let now = Date.now();
  // Only the reading of the clock is replaced; timers still run in real time, so minutes pass here
  // without any waiting.
  jest.spyOn(Date, 'now').mockImplementation(() => now);
  const { count, dispatch } = await createMemberStore({
    [RENEWAL]: () => renewed(7),
    'GET /currency/points/balances': () => (isRefused ? { status: 401 } : { body: { balance_amount: 1 } }),
  });
  const askAfter = async (minutes: number) => {
    now += minutes * 60_000;
    await dispatch(getMyMembershipPoint.initiate());
    return count(RENEWAL);
  };
  // The first refusal brings a renewal, and the repeated call is refused too, which starts the
  // pause. It still holds after 15 seconds and is over after 33, when the second renewal comes.
  expect([await askAfter(0), await askAfter(0.25), await askAfter(0.3)]).toEqual([1, 1, 2]);
  // Counted from the second renewal, the pause now holds at 45 seconds and is over at 63, so it
  // has grown.
  expect([await askAfter(0.75), await askAfter(0.3)]).toEqual([2, 3]);
  // A clock that is set back doesn't lengthen it.
  expect(await askAfter(-300)).toBe(4);
  // Another member's tokens are another matter.
  await dispatch(authApi.endpoints.logout.initiate());
  // No time passes before the next call, yet it brings a renewal: the pause ends with the login it
  // belonged to.
  dispatch(loginSuccess(loginReply(7)));
  expect(await askAfter(0)).toBe(5);
  isRefused = false;
  // The service now accepts the token at the first attempt, so the count stays at 5.
  expect(await askAfter(0)).toBe(5);
  // Gives the following tests the real clock back.
  jest.mocked(Date.now).mockRestore();
});

test("a refusal of the app's own credential leaves the member's tokens alone", async () => {
  const { count, dispatch } = await createMemberStore({ 'POST /support/requests.json': { status: 401 } });
  const feedback = { contact: 'a@b.hk', message: '好', requestType: 'other', requesterName: '' };
  await dispatch(zendeskApi.endpoints.submitZendesk.initiate(feedback));
  // Shows that the request really went out, without which the absence of a renewal would prove
  // nothing. How often it was sent is left open.
  expect(count('POST /support/requests.json')).toBeGreaterThan(0);
  expect(count(RENEWAL)).toBe(0);
});

test("a call isn't made again for a member who has come meanwhile", async () => {
  const { open, opened } = createGate();
  // The gate holds back the renewal's reply until the other member has logged in.
  const { count, dispatch } = await createExpiredLogin(() => opened.then(() => renewed(7)));
  const saving = dispatch(membershipApi.endpoints.updateProfile.initiate({ nickname: '樂兒' }));
  // Lets the refusal arrive and the renewal begin. Without this wait the login below could come
  // before the first reply, and another check would end the call.
  await flushReplies();
  dispatch(loginSuccess(loginReply(8)));
  open();
  await saving;
  // The renewal itself succeeds, but its tokens were asked for on behalf of account 7, so the
  // profile change isn't sent again under account 8.
  expect(count('POST /membership/member/profile_extra')).toBe(1);
});

test("a comment goes out again when the app's token and the member's have both run out", async () => {
  const { dispatch, getState } = await createMemberStore({
    [RENEWAL]: { body: { items: { comment: { token: 'reader-new' } } } },
    'GET /auth/v2/comment/accessToken': { body: { accessToken: 'app-new' } },
    'POST /comment/api': ({ fields }) => {
      // The app's token is checked first and refused with a 401. Once that is new, an old member's
      // token still gets a reply without an error status, whose body holds a code instead of the
      // comment. The two refusals thus come one after the other, each needing its own renewal.
      if (fields.access_token !== 'app-new') return { status: 401 };
      const isKnown = fields.user_id === 'reader-new';
      return { body: isKnown ? { comment: { id: 5, commentContent: '好' } } : { applicationCode: 'P0026' } };
    },
  });
  const data = {
    accessToken: 'app-old',
    apiDomain: getBuildConfig('COMMENT_API_BASE_URL'),
    userInfo: { userId: 'zelo_7', userToken: 'reader-old' },
  };
  dispatch(initAppTypeRequest({ appType: ZELO_COMMENT, data }));
  // An earlier comment makes the final list telling: 5 stands before 4 and appears once, although
  // the request was sent more than once.
  dispatch(addCommentSuccess({ appType: ZELO_COMMENT, mainId: '9', comment: { id: 4 } as CommentRecord }));
  const comment = { commentContent: '好', commentTitle: '題', commentUrl: '/a/9', formCategoryId: '5' };
  const { addComment } = commentApi.endpoints;
  await dispatch(addComment.initiate({ appType: ZELO_COMMENT, mainId: '9', ...comment }));
  expect(getState().comments[ZELO_COMMENT].commentInfos['9'].commentIds).toEqual([5, 4]);
});

test.each([404, 503])(
  'access to the comments that was once not renewed (%d) is so when the reader tries again',
  async (status) => {
    // Changed between the two attempts, so the second can succeed only by asking for the token
    // again. The failed request is no longer remembered once it has settled, and no pause was
    // noted, as the list wasn't sent a second time.
    let isDown = true;
    const { dispatch, getState } = await createMemberStore({
      'GET /auth/v2/comment/accessToken': () => (isDown ? { status } : { body: { accessToken: 'app-new' } }),
      'GET /comment/comments': ({ headers }) =>
        headers.get('authorization') === 'Bearer app-new' ? { body: { count: '3' } } : { status: 401 },
    });
    const data = { accessToken: 'app-old', apiDomain: getBuildConfig('COMMENT_API_BASE_URL') };
    dispatch(initAppTypeRequest({ appType: ZELO_COMMENT, data }));
    const open = async (displayMode: CommentDisplayMode) => {
      const list = { displayMode, commentUrl: '/a/9', formCategoryId: '5', mainId: '9' };
      await dispatch(commentApi.endpoints.getComments.initiate({ appType: ZELO_COMMENT, ...list }));
      // The optional chain allows for an article that has no entry yet, as may be the case after a
      // failed first load.
      return getState().comments[ZELO_COMMENT].commentInfos['9']?.count;
    };
    await open(CommentDisplayMode.NORMAL);
    isDown = false;
    // The service sends the count as the string '3', and the state holds it as a number.
    expect(await open(CommentDisplayMode.NORMAL)).toBe(3);
  },
);
