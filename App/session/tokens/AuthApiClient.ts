/*
 * Builds the client through which effect routines fetch the member's service tokens and the app's
 * own token for the comments. Device and app headers are fixed when the client is created, whereas
 * the member's token is read from the store when a request for service tokens runs. Both
 * operations pass through the wrappers for retries and for waiting on the network.
 */
import type { SagaIterator } from 'redux-saga';
import { call, select } from 'redux-saga/effects';
import { getBuildConfig } from '../../Config/buildConfig';
import { getAppVersionNumber, getBundleId, getDeviceId } from '../../Config/deviceIdentity';
import { authApiPaths } from '../../network/apiPaths';
import { callApiWhenNetworkAvailable, callApiWithRetry, wrapOperations } from '../../network/callWrappers';
import { type ApiResult, createHttpClient, DEFAULT_TIMEOUT_MS } from '../../network/httpClient';
import { accessTokenReply, serviceTokensReply } from '../sessionReplies';
import { userJwtSelector } from '../sessionSelectors';
import type { ServiceTokens } from './tokensState';

/** The services whose tokens the app reads, then those it only hands to the service's web pages. */
const TOKEN_SCOPE = [
  'comment',
  'walletV2',
  'eventCore',
  'pgcReaction',
  'notificationCenterV8',
  'uid2',
  'userJwt',
  'legacy',
  'getStreamV8',
  'account',
  'coupon',
  'eventTicket',
  'gift',
  'memberZone',
  'membership',
  'order',
  'points',
  'shop',
  'survey',
  'wallet',
];

interface GeneratedTokens extends ServiceTokens {
  /**
   * Any entry may be absent from a reply, as may the token within it, so readers have to allow for
   * both.
   */
  userJwt?: { token?: string; refreshToken?: string };
  legacy?: { token?: string };
  getStreamV8?: { token?: string };
}

export interface GenerateTokensReply {
  items?: GeneratedTokens;
}

export interface CommentAccessTokenReply {
  accessToken?: string;
}

function create(baseURL = getBuildConfig('AUTH_API_BASE_URL') ?? '') {
  const client = createHttpClient({
    baseURL,
    headers: {
      'Cache-Control': 'no-cache',
      'x-zelo-device-id': getDeviceId(),
      'x-zelo-app-id': getBundleId(),
      'x-zelo-app-version': String(getAppVersionNumber()),
      'x-zelo-app-platform': 'android',
    },
    timeout: DEFAULT_TIMEOUT_MS,
  });
  return wrapOperations(
    {
      *generateTokens(): SagaIterator<ApiResult<GenerateTokensReply>> {
        // Selecting here rather than in create lets a client built before a login send the token
        // of the member who is there now. Without one, null goes out in the body.
        const userJwt: string | null = yield select(userJwtSelector);
        return yield call(
          client.post,
          authApiPaths.generateTokens,
          { userJwt, scope: TOKEN_SCOPE },
          { reply: serviceTokensReply },
        );
      },
      getCommentAccessToken: () =>
        client.get<CommentAccessTokenReply>(authApiPaths.commentAccessToken, undefined, {
          reply: accessTokenReply,
        }),
    },
    callApiWithRetry(),
    callApiWhenNetworkAvailable(),
  );
}

/**
 * Derived from create, so it follows the wrapped operations. Type and value share a name, and one
 * import brings both.
 */
export type AuthApiClient = ReturnType<typeof create>;

/** The authorization service's client for effect routines. */
export const AuthApiClient = { create };
