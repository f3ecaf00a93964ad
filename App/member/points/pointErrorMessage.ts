/*
 * Maps an error code to a translated text; no code, 0 or a code without an entry, such as 6006,
 * gives the general retry message.
 */
import { t } from '../../localisation/i18n';

const TEXT_KEYS: Partial<Record<number, string>> = {
  2000: 'currencyErrorAccessTokenInvalid',
  2001: 'currencyErrorAccessTokenExpired',
  6001: 'currencyErrorCreateAccountTokenFailed',
  6003: 'currencyErrorAccountPhoneNotBinded',
  6004: 'currencyErrorCollectNotEnoughBalance',
  6005: 'currencyErrorPayNotEnoughBalance',
  6007: 'currencyErrorAccountTokenExpired',
};

/** What the points service's error code means to the reader. */
export const errorMessageFromCode = (code?: number): string =>
  t((code && TEXT_KEYS[code]) || 'errorHappenRetry');
