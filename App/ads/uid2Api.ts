/*
 * Renews the UID2 identity and keeps the store and OpenWrap in step with it. The mutation posts
 * the stored refresh token, decrypts the reply with the stored key, and then saves a new identity,
 * clears it after an opt-out, or hands over the old advertising token again.
 */
import { gcm } from '@noble/ciphers/aes.js';
import { bytesToHex } from '@noble/ciphers/utils.js';
import { createApi } from '@reduxjs/toolkit/query/react';
import { createServiceBaseQuery } from '../network/serviceBaseQuery';
import { isSameMember } from '../session/sameMember';
import {
  uid2AdvertisingTokenSelector,
  uid2RefreshResponseKeySelector,
  uid2RefreshTokenSelector,
} from '../session/tokens/tokenSelectors';
import { TokenActions, type Uid2Identity } from '../session/tokens/tokensState';
import type { RootState } from '../shell/store/rootState';
import { keepShape, needed } from '../utilities/keepShape';
import { addPubmaticExternalUserId, removePubmaticExternalUserId } from './pubmaticExternalUserId';

const NONCE_BYTES = 12;

const uid2Reply = {
  status: 'text',
  body: { advertising_token: needed('name'), refresh_token: 'text', refresh_response_key: 'text' },
} as const;

type Uid2Reply = { status?: string; body?: Uid2Identity };

/**
 * The function atob gives one character per byte, so the character codes are the bytes.
 */
const fromBase64 = (text: string) => Uint8Array.from(atob(text.trim()), (char) => char.charCodeAt(0));

/** The reply is a nonce followed by the AES-GCM text, all in base64. */
export function getUid2Data(encrypted: string, key: string): Uid2Reply | null {
  // Bad base64, a key that doesn't fit and broken JSON all throw, and all end as null. GCM checks
  // its authentication tag, so a wrong key throws instead of giving garbage.
  try {
    const bytes = fromBase64(encrypted);
    // The plain bytes are then written as percent escapes, which decodeURIComponent reads as
    // UTF-8: e6 96 b0 becomes %e6%96%b0 and then 新.
    const plain = gcm(fromBase64(key), bytes.subarray(0, NONCE_BYTES)).decrypt(bytes.subarray(NONCE_BYTES));
    // The phone's script engine has no text decoder.
    const reply = JSON.parse(decodeURIComponent(bytesToHex(plain).replace(/../g, '%$&')));
    return keepShape(reply, uid2Reply) ?? null;
  } catch (error) {
    console.warn('Decryption failed:', error);
    return null;
  }
}

export const uid2Api = createApi({
  reducerPath: 'uid2Api',
  baseQuery: createServiceBaseQuery({ baseUrlKey: 'TTD_UID2_BASE_URL' }),
  endpoints: (build) => ({
    refreshToken: build.mutation<string, void>({
      queryFn: async (_argument, api, _options, request) => {
        const { dispatch } = api;
        const isCurrent = isSameMember(api);
        // Read once before the request, so that the reply is decrypted with the key that was
        // stored beside the token sent.
        const state = api.getState() as RootState;
        const { data, error } = await request({
          url: 'v2/token/refresh',
          method: 'POST',
          body: uid2RefreshTokenSelector(state),
          headers: { 'Content-Type': 'text/plain' },
          responseHandler: 'text',
        });
        // When the member has changed during the request, the reply must touch neither the store
        // nor OpenWrap.
        if (!isCurrent()) return error ? { error } : { data: String(data) };
        const reply = error ? null : getUid2Data(String(data), uid2RefreshResponseKeySelector(state) ?? '');
        if (reply?.body) {
          dispatch(TokenActions.getUnifiedIDSuccess(reply.body));
          addPubmaticExternalUserId(reply.body.advertising_token);
        } else if (reply?.status === 'optout') {
          // An empty identity replaces the old one, so the refresh key is gone from the store as
          // well.
          dispatch(TokenActions.getUnifiedIDSuccess({}));
          removePubmaticExternalUserId();
        } else {
          // This covers a failed request, an unreadable reply and one without a body. Without a
          // stored token the call does nothing.
          addPubmaticExternalUserId(uid2AdvertisingTokenSelector(state));
        }
        // The result is the reply as it was received, still encrypted; the identity itself is read
        // from the store.
        return error ? { error } : { data: String(data) };
      },
    }),
  }),
});

export const { useRefreshTokenMutation } = uid2Api;
