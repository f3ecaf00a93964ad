/*
 * Holds the length rules and the joined form of a phone number kept as two strings. One check
 * decides whether the reader may go on, the other whether a code may be requested; both count
 * characters and don't look for digits.
 */
import { getBuildConfig } from '../../Config/buildConfig';

export interface PhoneNumber {
  countryCode: string;
  nationalNumber: string;
}

const HONG_KONG = '852';
const MAX_COUNTRY_CODE_LENGTH = 5;
const SHORTEST_TO_CONTINUE = 7;
const SHORTEST_VALID = 8;
const LONGEST_IN_HONG_KONG = 8;

/**
 * Drops the plus, spaces and dashes alike: '+852' becomes '852'.
 */
export const keepDigits = (text: string): string => text.replace(/\D/g, '');

/** As the services know a number. */
export const toAuthId = ({ countryCode, nationalNumber }: PhoneNumber): string =>
  `+${countryCode}${nationalNumber}`;

/** Whether the number looks finished enough to go on. */
export function canContinueWith({ countryCode, nationalNumber }: PhoneNumber): boolean {
  const isTestNumber = getBuildConfig('ENV') === 'staging' && countryCode === '888';
  const shortest = isTestNumber ? 1 : SHORTEST_TO_CONTINUE;
  return (
    countryCode.length >= 1 &&
    countryCode.length <= MAX_COUNTRY_CODE_LENGTH &&
    nationalNumber.length >= shortest
  );
}

/**
 * For 852 the shortest and longest length meet, so exactly 8 is accepted; elsewhere 8 is only the
 * minimum. 123456789 therefore fails for 852 and passes for 886.
 */
export const isValidNumber = ({ countryCode, nationalNumber }: PhoneNumber): boolean =>
  countryCode !== '' &&
  nationalNumber.length >= SHORTEST_VALID &&
  (countryCode !== HONG_KONG || nationalNumber.length <= LONGEST_IN_HONG_KONG);
