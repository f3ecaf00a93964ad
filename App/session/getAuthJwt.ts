import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import type { Dispatch } from '@reduxjs/toolkit';
import type { FetchBaseQueryError } from '@reduxjs/toolkit/query/react';
import { getBuildConfig } from '../Config/buildConfig';
import { getAppVersionNumber, getBundleId, getDeviceId } from '../Config/deviceIdentity';
import { authApiPaths } from '../network/apiPaths';
import { CLOCK_OUT_OF_SYNC, errorCodeToErrorMessage, getErrorCode } from './memberErrorCodes';
import { errorToast, unreachedToast } from './sessionFeedback';
import { accessTokenReply } from './sessionReplies';
import type { SessionRequest } from './sessionRequest';

function sign(message: string): string {
  const key = getBuildConfig('AUTH_API_SECRET_KEY') ?? '';
  return bytesToHex(hmac(sha256, utf8ToBytes(key), utf8ToBytes(message)));
}

/** Whether the phone's clock has made the handshake fail: no login is refused by that. */
export const isClockRefused = (error?: FetchBaseQueryError) => getErrorCode(error) === CLOCK_OUT_OF_SYNC;

/**
 * The signed handshake: proves that the request comes from this app on this device.
 * Gives the access token for the one request that follows, or none. Tells the reader why. In the background it
 * tells of refusals only, and when it is tried again there, no more of the phone's clock.
 */
export async function getAuthJwt(
  request: SessionRequest,
  dispatch: Dispatch,
  background?: 'first' | 'again',
): Promise<string | undefined> {
  const deviceId = getDeviceId();
  const appId = getBundleId();
  const version = String(getAppVersionNumber());
  const timestamp = String(Math.floor(Date.now() / 1000));
  const { data, error } = await request({
    url: authApiPaths.authorize,
    reply: accessTokenReply,
    method: 'POST',
    headers: {
      'x-zelo-app-id': appId,
      'x-zelo-app-version': version,
      'x-zelo-device-id': deviceId,
      'x-zelo-signature': sign([deviceId, appId, version, timestamp].join('-')),
      'x-zelo-timestamp': timestamp,
    },
  });
  const status = error?.status === 'PARSING_ERROR' ? error.originalStatus : error?.status;
  if (status === 400 && !(background === 'again' && isClockRefused(error))) {
    dispatch(errorToast(errorCodeToErrorMessage(getErrorCode(error))));
  }
  if (error && status !== 400 && !background) {
    dispatch(unreachedToast());
  }
  return (data as { accessToken: string } | undefined)?.accessToken;
}
