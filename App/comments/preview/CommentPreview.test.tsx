/*
 * Checks how often comment loading asks the server when it is refused or fails, using faked
 * replies and the number of requests per route. The first test renders the preview together with
 * other parts that ask for comment data, and expects the requests to stop until another member
 * logs in. The second dispatches the endpoint directly and moves the clock to show that failed
 * access requests are held back for a while.
 */
import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createMemberStore } from '../../member/memberTestSupport';
import { loginSuccess } from '../../session/sessionState';
import { flushReplies, loginReply } from '../../session/sessionTestSupport';
import { forgetRefusedTokens } from '../../session/tokens/tokenPauses';
import { TokenActions } from '../../session/tokens/tokensState';
import { ZELO_COMMENT } from '../commentIdentity';
import { CommentDisplayMode } from '../commentTypes';
import type { CommentHost } from '../screen/reactionHandlers';
import { WrappedReportTypeFetcher } from '../screen/WrappedReportTypeFetcher';
import { commentApi } from '../service/commentApi';
import { ZeloCommentUserInfoNotifier } from '../ZeloCommentUserInfoNotifier';
import { CommentPreview } from './CommentPreview';

const ACCESS = 'GET /auth/v2/comment/accessToken';
const RENEWAL = 'POST /auth/v2/auth/generateTokens';
const LIST = 'GET /comment/comments';

const thread = { appType: ZELO_COMMENT, commentUrl: '/a/9', formCategoryId: '5', mainId: '9' };

// Refusals are remembered apart from the store that each test creates, so they would otherwise
// carry over.
beforeEach(forgetRefusedTokens);

test.each([
  ["the app's token", { status: 401, body: {} }],
  ["the member's token", { body: { applicationCode: 'P0026' } }],
])(
  'a service that refuses every one of %s is left alone; the next member loads anew',
  async (_name, refusal) => {
    // Each token handed out is new, such as `app-1` and then `reader-2`, so the code can't stop
    // merely because it meets the same token again.
    let tokens = 0;
    const { count, dispatch, store } = await createMemberStore({
      [ACCESS]: () => ({ body: { accessToken: `app-${++tokens}` } }),
      [RENEWAL]: () => ({ body: { items: { comment: { token: `reader-${++tokens}` } } } }),
      [LIST]: refusal,
      'POST /comment/api': refusal,
    });
    dispatch(TokenActions.generateTokensSuccess({ comment: { token: 'reader-0' } }));
    const host = { tracker: { trackEvent: () => {} } } as unknown as CommentHost;
    await render(
      <Provider store={store}>
        <ZeloCommentUserInfoNotifier />
        <CommentPreview {...thread} {...host} onDisplayPopUpRequest={() => {}} />
        <WrappedReportTypeFetcher {...thread} />
      </Provider>,
    );
    await act(flushReplies);
    await act(flushReplies);
    // At most 3 requests for tokens of both kinds together and at most 3 for the list may have
    // gone out by now. The flush after these checks must add none, which would expose a loop that
    // is merely slow.
    const asked = [ACCESS, RENEWAL, LIST].map(count);
    expect(asked[0] + asked[1]).toBeLessThan(4);
    expect(asked[2]).toBeLessThan(4);
    await act(flushReplies);
    expect([ACCESS, RENEWAL, LIST].map(count)).toEqual(asked);

    await act(async () => {
      dispatch(loginSuccess(loginReply(8)));
      await flushReplies();
    });
    expect(count(LIST)).toBeGreaterThan(asked[2]);
  },
);

test('while no access is to be had, a visit to an article asks for it only after a pause', async () => {
  const { count, dispatch } = await createMemberStore({ [ACCESS]: { status: 503, body: {} } });
  const visit = async () => {
    await dispatch(
      commentApi.endpoints.getComments.initiate({ ...thread, displayMode: CommentDisplayMode.PREVIEW }),
    );
    await flushReplies();
    return count(ACCESS);
  };
  // The first visit makes 6 access requests, all answered with 503, and the second adds none. With
  // the clock 61 seconds on, a third visit makes 6 more, hence 12.
  expect([await visit(), await visit()]).toEqual([6, 6]);
  const now = Date.now();
  jest.spyOn(Date, 'now').mockReturnValue(now + 61_000);
  expect(await visit()).toBe(12);
  jest.mocked(Date.now).mockRestore();
});
