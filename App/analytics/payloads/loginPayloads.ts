/*
 * Builds the payloads for a login view and a successful login by picking fixed keys from whatever
 * the caller hands in.
 */
import isPlainObject from 'lodash/isPlainObject';
import { getAppVersionNumber, getDeviceId } from '../../Config/deviceIdentity';
import type { Payload } from './payloadText';

const getPlatform = () => `android/${getDeviceId()}/${getAppVersionNumber()}`;

/**
 * Anything but a plain object counts as empty, so the result then holds only platform.
 */
const asRecord = (payload: unknown): Payload => (isPlainObject(payload) ? (payload as Payload) : {});

/** The keys in this order, without those that have no value. */
const pickFilled = (payload: Payload, keys: string[]): Payload =>
  Object.fromEntries(
    keys
      .map((key) => [key, payload[key]] as const)
      .filter(([, value]) => value !== null && value !== undefined),
  );

export const getLoginViewPayload = (payload?: unknown): Payload =>
  pickFilled({ ...asRecord(payload), platform: getPlatform() }, ['platform', 'service', 'campaign']);

export function getLoginSuccessPayload(payload?: unknown): Payload {
  const login = asRecord(payload);
  // platform and funnel follow the spread and replace the caller's values; without a source,
  // funnel is undefined and left out.
  return pickFilled({ ...login, platform: getPlatform(), funnel: login.source }, [
    'accountId',
    'type',
    'funnel',
    'login_medium',
    'platform',
    'service',
    'campaign',
  ]);
}
