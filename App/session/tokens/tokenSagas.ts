import type { Action } from '@reduxjs/toolkit';
import omit from 'lodash/omit';
import type { SagaIterator, Task } from 'redux-saga';
import { call, cancel, fork, put, select, take, takeLeading } from 'redux-saga/effects';
import { addPubmaticExternalUserId } from '../../ads/pubmaticExternalUserId';
import { getBuildConfig } from '../../Config/buildConfig';
import { getCommentUserId, ZELO_COMMENT } from '../../comments/commentIdentity';
import { accessTokenSelector } from '../../comments/commentsSelectors';
import { initAppTypeRequest } from '../../comments/commentsState';
import { EMOTION_CATE_ID } from '../../comments/commentTypes';
import { silenceSaga } from '../../network/callWrappers';
import type { ApiResult } from '../../network/httpClient';
import { isRefusal } from '../../network/shapedReply';
import { reactionApi } from '../../stories/reactionApi';
import { storeLoginTokensToKeyChain } from '../loginTokenKeychain';
import {
  isOwnerPresent,
  isTokenSyncToKeychainSelector,
  requestOwnerSelector,
  userIdSelector,
  userJwtSelector,
} from '../sessionSelectors';
import {
  setIsTokenSyncToKeychain,
  updateAccessToken,
  updateGetStreamFeedToken,
  updateProfileFields,
} from '../sessionState';
import type { AuthApiClient, CommentAccessTokenReply, GenerateTokensReply } from './AuthApiClient';
import { COMMENT_ACCESS, endAskingForToken, LONGEST_PAUSE_UNASKED_MS, noteNewToken } from './tokenPauses';
import { commentTokenSelector } from './tokenSelectors';
import { TokenActions, TokenTypes } from './tokensState';

const KEPT_IN_SESSION = ['userJwt', 'legacy', 'getStream', 'getStreamV8'];

export function* generateTokens(client: AuthApiClient): SagaIterator<void> {
  const owner: string | undefined = yield select(requestOwnerSelector);
  const result: ApiResult<GenerateTokensReply> = yield call(client.generateTokens);
  const items = result.data?.items;
  if (!result.ok || !items) {
    const { errors } = (result.data ?? {}) as { errors?: unknown };
    yield put(TokenActions.generateTokensFailure(errors ?? ''));
    return;
  }
  // The member may have logged out, or another one in, while the request was unanswered.
  if (!(yield select(isOwnerPresent, owner))) {
    yield put(TokenActions.generateTokensFailure(''));
    return;
  }

  // Calls that wait for a renewal go on from here.
  yield put(TokenActions.generateTokensSuccess(omit(items, KEPT_IN_SESSION)));
  const userJwt = items.userJwt?.token;
  const refreshToken = items.userJwt?.refreshToken;
  if (userJwt && refreshToken) {
    yield put(updateProfileFields({ userJwt, refreshToken }));
  }
  if (items.legacy?.token) {
    yield put(updateAccessToken({ accessToken: items.legacy.token }));
  }
  if (items.getStreamV8?.token) {
    yield put(updateGetStreamFeedToken({ getStreamFeedToken: items.getStreamV8.token }));
  }
  yield call(addPubmaticExternalUserId, items.uid2?.advertising_token);
  yield call(loadMyReactions);

  // Last, since the member may log out while the secure store writes.
  if (userJwt && refreshToken) {
    yield call(mirrorInKeychain, userJwt, refreshToken);
  }
}

function* loadMyReactions(): SagaIterator<void> {
  const load = reactionApi.endpoints.loadMyReactions.initiate(undefined, { forceRefetch: true });
  yield put(load as unknown as Action);
}

function* mirrorInKeychain(userJwt: string, refreshToken: string): SagaIterator<void> {
  const isStored: boolean = yield call(storeLoginTokensToKeyChain, {
    refreshToken,
    userJwt,
    triggeredBy: 'login',
  });
  const isStillHeld = (yield select(userJwtSelector)) === userJwt;
  if (isStored && isStillHeld && !(yield select(isTokenSyncToKeychainSelector))) {
    yield put(setIsTokenSyncToKeychain());
  }
}

export function* getCommentAccessToken(client: AuthApiClient): SagaIterator<void> {
  const wasLetIn = Boolean(yield select(accessTokenSelector(ZELO_COMMENT)));
  const result: ApiResult<CommentAccessTokenReply> = yield call(client.getCommentAccessToken);
  if (!result.ok) {
    // Once let in, the app needs the next token for whatever the reader does there.
    if (wasLetIn) noteNewToken(COMMENT_ACCESS, true);
    else if (isRefusal(result.status)) endAskingForToken(COMMENT_ACCESS);
    else noteNewToken(COMMENT_ACCESS, true, LONGEST_PAUSE_UNASKED_MS);
    yield put(TokenActions.getCommentAccessTokenFailure());
    return;
  }
  const accessToken = result.data?.accessToken;
  yield put(TokenActions.getCommentAccessTokenSuccess(accessToken));
  // A renewal leaves the comments that are on screen alone.
  if (wasLetIn) return;
  noteNewToken(COMMENT_ACCESS, false);
  const userId: string | undefined = yield select(userIdSelector);
  const userToken: string | undefined = yield select(commentTokenSelector);
  yield put(
    initAppTypeRequest({
      appType: ZELO_COMMENT,
      data: {
        apiDomain: getBuildConfig('COMMENT_API_BASE_URL'),
        appId: getBuildConfig('COMMENT_API_APP_ID'),
        accessToken,
        emotionCategoryId: EMOTION_CATE_ID,
        ...(userId && userToken
          ? { userInfo: { userId: getCommentUserId(ZELO_COMMENT, userId), userToken } }
          : undefined),
      },
    }),
  );
}

/**
 * Runs one generation at a time. Requests made for the same login meanwhile share its outcome, so that several
 * calls with an expired token cost one renewal; a request for another login takes its place.
 */
function* watchGenerateTokens(client: AuthApiClient): SagaIterator<void> {
  let generation: Task | undefined;
  let awaitedFor: string | null | undefined;
  while (true) {
    const { type }: Action = yield take([
      TokenTypes.GENERATE_TOKENS_REQUEST,
      TokenTypes.GENERATE_TOKENS_SUCCESS,
      TokenTypes.GENERATE_TOKENS_FAILURE,
    ]);
    if (type !== TokenTypes.GENERATE_TOKENS_REQUEST) {
      awaitedFor = undefined;
      continue;
    }
    const userJwt: string | null = yield select(userJwtSelector);
    if (awaitedFor === userJwt && generation?.isRunning()) {
      continue;
    }
    if (generation) {
      yield cancel(generation);
    }
    awaitedFor = userJwt;
    generation = yield fork(silenceSaga(generateTokens), client);
  }
}

/** Renews the service tokens and the comment access token on request. */
export function* tokenSagas(client: AuthApiClient): SagaIterator<void> {
  yield fork(watchGenerateTokens, client);
  // Whoever asks meanwhile gets the same answer: begun anew, a slow service would keep them waiting.
  yield takeLeading(TokenTypes.GET_COMMENT_ACCESS_TOKEN_REQUEST, silenceSaga(getCommentAccessToken), client);
}
