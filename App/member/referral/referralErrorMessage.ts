/*
 * Turns a referral error code into a translated text: 8002 reads
 * referral.alreadyReferred.errorMsg, while undefined or an unlisted code reads errorHappenRetry.
 */
import { t } from '../../localisation/i18n';

const REFERRAL_ERROR_NAMES: Partial<Record<number, string>> = {
  8000: 'referralCodeInvalid',
  8001: 'redemptionPeriodExceeded',
  8002: 'alreadyReferred',
  8003: 'phoneNotBinded',
  8004: 'phoneBlacklisted',
  8005: 'referralFail',
};

export function getReferralErrorMessage(code?: number): string {
  const name = code === undefined ? undefined : REFERRAL_ERROR_NAMES[code];
  return t(name ? `referral.${name}.errorMsg` : 'errorHappenRetry');
}
