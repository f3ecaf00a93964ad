/*
 * Checks by length and digits that decide when a code may be requested or submitted.
 */
import { getBuildConfig } from '../../Config/buildConfig';

const LONGEST: Partial<Record<string, number>> = { '852': 8, '888': 17 };
const SHORTEST_IN_PRODUCTION = 8;

/**
 * Looks at the length alone. In production '852' therefore needs exactly 8 characters and '888'
 * from 8 to 17; elsewhere one character is enough. Other country codes have no upper limit.
 */
export function isPhoneValid(countryCode: string, number: string): boolean {
  const shortest = getBuildConfig('ENV') === 'production' ? SHORTEST_IN_PRODUCTION : 1;
  return number.length >= shortest && number.length <= (LONGEST[countryCode] ?? Number.POSITIVE_INFINITY);
}

export const isCountryCodeValid = (countryCode: string): boolean => /^\d{1,5}$/.test(countryCode);

export const isCodeComplete = (code: string): boolean => /^\d{6}$/.test(code);
