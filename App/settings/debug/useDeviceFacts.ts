/*
 * Asks the device five questions on mount and gathers the answers in one state object, starting
 * from blank values.
 */
import { useEffect, useState } from 'react';
import { getOneSignalSubscriptionId } from '../../../platform/pushService';
import { getAdvertisingId, getGoogleMobileAdsVersion, hasGms, hasHms } from '../../Config/deviceIdentity';

const UNKNOWN = {
  subscriptionId: '',
  advertisingId: '',
  adsSdkVersion: '',
  isGmsPresent: false,
  isHmsPresent: false,
};

/** What the device tells about itself, each fact as its answer arrives. */
export function useDeviceFacts() {
  const [facts, setFacts] = useState(UNKNOWN);
  useEffect(() => {
    // Null, empty or false answers and rejected promises leave the starting value, so false can
    // also mean not yet known. The functional update matters because answers come in any order:
    // spreading a captured object would wipe out earlier ones.
    const learn = <Fact extends keyof typeof UNKNOWN>(
      fact: Fact,
      answer: Promise<(typeof UNKNOWN)[Fact] | null>,
    ) =>
      answer.then(
        (value) => value && setFacts((known) => ({ ...known, [fact]: value })),
        () => undefined,
      );
    learn('subscriptionId', getOneSignalSubscriptionId());
    learn('advertisingId', getAdvertisingId());
    learn('adsSdkVersion', getGoogleMobileAdsVersion());
    learn('isGmsPresent', hasGms());
    learn('isHmsPresent', hasHms());
  }, []);
  return facts;
}
