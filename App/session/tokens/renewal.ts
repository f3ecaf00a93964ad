import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import { startAppListening } from '../../shell/store/listenerMiddleware';
import type { RootState } from '../../shell/store/rootState';
import { isSameMember } from '../sameMember';
import { requestOwnerSelector } from '../sessionSelectors';
import { COMMENT_ACCESS, mayAskForToken, noteNewToken } from './tokenPauses';
import { hasExpiredTokens, tokensLastUpdatedSelector } from './tokenSelectors';
import { TokenActions, TokenTypes } from './tokensState';

export type RequestApi = Pick<BaseQueryApi, 'dispatch' | 'getState' | 'signal'>;

/** A renewal waits for the network; whoever has asked for something shouldn't wait that long. */
const LONGEST_WAIT_MS = 30_000;
/** A web page can do without the member at first. */
const LONGEST_WAIT_OF_PAGES_MS = 3000;

/** Sets off a token request of the effect routines; resolves with whether it has brought new ones. */
function requestTokens(
  { dispatch }: Pick<RequestApi, 'dispatch'>,
  request: { type: string },
  { success, failure }: { success: string; failure: string },
  longestWaitMs = LONGEST_WAIT_MS,
): Promise<boolean> {
  return new Promise((resolve) => {
    const finish = (hasSucceeded: boolean) => {
      stopListening();
      clearTimeout(timer);
      resolve(hasSucceeded);
    };
    const stopListening = startAppListening({
      predicate: ({ type }) => type === success || type === failure,
      effect: ({ type }) => finish(type === success),
    });
    const timer = setTimeout(() => finish(false), longestWaitMs);
    dispatch(request);
  });
}

let commentRenewal: Promise<boolean> | undefined;

/** For all requests that are refused at the same time. */
function renewCommentAccessToken(api: RequestApi): Promise<boolean> {
  commentRenewal ??= requestTokens(api, TokenActions.getCommentAccessTokenRequest(), {
    success: TokenTypes.GET_COMMENT_ACCESS_TOKEN_SUCCESS,
    failure: TokenTypes.GET_COMMENT_ACCESS_TOKEN_FAILURE,
  }).finally(() => {
    commentRenewal = undefined;
  });
  return commentRenewal;
}

const renewServiceTokens = (api: Pick<RequestApi, 'dispatch'>, longestWaitMs?: number) =>
  requestTokens(
    api,
    TokenActions.generateTokensRequest(),
    { success: TokenTypes.GENERATE_TOKENS_SUCCESS, failure: TokenTypes.GENERATE_TOKENS_FAILURE },
    longestWaitMs,
  );

/** Sends a request of the comments, and once more with a new token when the service refuses the app's own. */
export async function sendWithCommentAccess<Result>(
  api: RequestApi,
  send: () => Result | PromiseLike<Result>,
  isTokenRefused: (result: Result) => boolean,
): Promise<Result> {
  const result = await send();
  if (!isTokenRefused(result) || !mayAskForToken(COMMENT_ACCESS) || !(await renewCommentAccessToken(api))) {
    return result;
  }
  const secondResult = await send();
  noteNewToken(COMMENT_ACCESS, isTokenRefused(secondResult));
  return secondResult;
}

/** Called before a web page is given tokens, since it can't renew them: waits only for those that have run out. */
export async function renewTokensForPage(api: Pick<RequestApi, 'dispatch' | 'getState'>): Promise<void> {
  const state = api.getState() as RootState;
  if (requestOwnerSelector(state) !== undefined && hasExpiredTokens(state)) {
    await renewServiceTokens(api, LONGEST_WAIT_OF_PAGES_MS);
  }
}

/**
 * Sends a request, and once more with new tokens when the service refuses the member's. Requests refused at the
 * same time share one renewal, and a service that has refused a new token brings none about for a while. Nothing
 * is sent again for a member who is gone by then.
 */
export async function sendWithRenewal<Result>(
  api: RequestApi,
  service: string,
  send: () => Result | PromiseLike<Result>,
  isTokenRefused: (result: Result) => boolean,
): Promise<Result> {
  const getState = () => api.getState() as RootState;
  const hasMember = requestOwnerSelector(getState()) !== undefined;
  const isSamePerson = isSameMember(api);
  const heldSince = tokensLastUpdatedSelector(getState());
  const result = await send();
  if (!hasMember || !isTokenRefused(result) || !isSamePerson()) return result;
  const isRenewed =
    tokensLastUpdatedSelector(getState()) !== heldSince ||
    (mayAskForToken(service) && (await renewServiceTokens(api)));
  if (!isRenewed || !isSamePerson()) return result;
  const secondResult = await send();
  if (isSamePerson()) noteNewToken(service, isTokenRefused(secondResult));
  return secondResult;
}
