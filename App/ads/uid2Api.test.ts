/*
 * Runs the token refresh against a real store, with the network and OpenWrap faked, and checks
 * what is handed to OpenWrap and what stays in the store. The replies are encrypted here in the
 * layout that getUid2Data reads.
 */
import { gcm } from '@noble/ciphers/aes.js';
import { addExternalUserId, removeExternalUserId } from '../../platform/openWrap';
import { uid2RefreshResponseKeySelector } from '../session/tokens/tokenSelectors';
import { TokenActions } from '../session/tokens/tokensState';
import { createAppStore } from '../shell/store/createAppStore';
import { uid2Api } from './uid2Api';

jest.mock('../../platform/openWrap', () => ({
  addExternalUserId: jest.fn(),
  removeExternalUserId: jest.fn(),
}));

const key = new Uint8Array(32).fill(7);
const toBase64 = (bytes: Uint8Array) => btoa(String.fromCharCode(...bytes));
/**
 * The nonce goes in front of the encrypted text, and the two are put in base64 together.
 */
const encrypt = (reply: object, withKey = key) => {
  const nonce = new Uint8Array(12).fill(1);
  const text = gcm(withKey, nonce).encrypt(Buffer.from(JSON.stringify(reply)));
  return toBase64(Buffer.concat([nonce, text]));
};
const identity = (token: string) => ({
  advertising_token: token,
  refresh_token: 'refresh',
  refresh_response_key: toBase64(key),
});

// The columns are the name, the reply, the tokens handed over, the number of removals and whether
// the stored key stays. The Chinese token checks the UTF-8 decoding; the last reply fails to
// decrypt, so the old token is handed over again.
it.each([
  ['a new identity', encrypt({ status: 'success', body: identity('新') }), ['新'], 0, true],
  ['an opting out', encrypt({ status: 'optout' }), [], 1, false],
  ['another key', encrypt({ body: identity('x') }, new Uint8Array(32)), ['old'], 0, true],
])('%s', async (_, reply, handedOver, removed, isKept) => {
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(reply));
  const { store, persistor } = createAppStore();
  // The identity is stored only after restoring has ended, so that restored state can't replace
  // it.
  await persistor.whenRestored;
  store.dispatch(TokenActions.getUnifiedIDSuccess(identity('old')));
  await store.dispatch(uid2Api.endpoints.refreshToken.initiate());
  expect(jest.mocked(addExternalUserId).mock.calls.flat()).toEqual(handedOver);
  expect(removeExternalUserId).toHaveBeenCalledTimes(removed);
  expect(Boolean(uid2RefreshResponseKeySelector(store.getState()))).toBe(isKept);
  store.dispatch(uid2Api.util.resetApiState());
});
