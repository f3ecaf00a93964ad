import countCharacters from 'lodash/size';
import { i18n, t } from '../localisation/i18n';

const TEN_THOUSAND = 10_000;
const ABBREVIATIONS = ['', 'k', 'm', 'b'];

/** From ten thousand on, counts in 萬 with at most one decimal, never rounded up. */
export const formatBigNumber = (value: number): number | string =>
  value < TEN_THOUSAND ? value : `${Math.floor(value / 1000) / 10}${t('tenThousand')}`;

/** 1234 as "1.2k": cut off, never rounded up. */
export function convertAbbrNumber(value: number, decimals = 1): string {
  let exponent = 0;
  while (exponent < ABBREVIATIONS.length && value >= 1000 ** (exponent + 1)) {
    exponent += 1;
  }
  const suffix = ABBREVIATIONS[exponent];
  if (!suffix) {
    return String(value);
  }
  const scale = 10 ** decimals;
  return `${Math.floor((value * scale) / 1000 ** exponent) / scale}${suffix}`;
}

export const convertNumberWithCommas = (value: number): string => i18n.numberToDelimited(value);

/** Remote texts carry their line breaks as a backslash and an "n". */
export const parseStringWithNewLines = (text: string | null | undefined): string =>
  text ? text.replace(/\\n/g, '\n') : '';

export const containsSpaceEnds = (text: string): boolean => /^\s|\s$/.test(text);

/** Length as the membership service counts it: anything but printable ASCII and line feeds is double. */
export const stringBytes = (text: string): number =>
  text.length + (text.match(/[^\x20-\x7e\n]/g)?.length ?? 0);

/** Characters as a reader counts them: an emoji of several code points is one. */
export const charCount = (text: string): number => countCharacters(text);
