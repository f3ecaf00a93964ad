import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import type { Dispatch } from '@reduxjs/toolkit';
import { getBuildConfig } from '../Config/buildConfig';
import { getAppVersionNumber, getBundleId, getDeviceId } from '../Config/deviceIdentity';
import { authApiPaths } from '../network/apiPaths';
import { errorCodeToErrorMessage, getErrorCode } from './memberErrorCodes';
import { errorToast, unreachedToast } from './sessionFeedback';
import { accessTokenReply } from './sessionReplies';
import type { SessionRequest } from './sessionRequest';

function sign(message: string): string {
  const key = getBuildConfig('AUTH_API_SECRET_KEY') ?? '';
  return bytesToHex(hmac(sha256, utf8ToBytes(key), utf8ToBytes(message)));
}

/**
 * The signed handshake: proves that the request comes from this app on this device.
 * Gives the access token for the one request that follows, or none. Tells the reader of a refusal, and of other
 * failures unless it `isInBackground`.
 */
export async function getAuthJwt(
  request: SessionRequest,
  dispatch: Dispatch,
  isInBackground = false,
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
  if (status === 400) {
    dispatch(errorToast(errorCodeToErrorMessage(getErrorCode(error))));
  }
  if (error && status !== 400 && !isInBackground) {
    dispatch(unreachedToast());
  }
  return (data as { accessToken: string } | undefined)?.accessToken;
}
