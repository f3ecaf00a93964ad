import { getCurrentMSTimeStamp } from '../utilities/dateTime';

const PUNCTUATION = new Set('!"#$%&\'()*+,-./:;<>?@[]^_`{|}~£¥§€†‡‘’“”一');

const isPunctuation = (word: string) => word !== '' && [...word].every((sign) => PUNCTUATION.has(sign));

/** The trimmed text, or '' when it holds nothing to search for. */
export function cleanupQuery(text?: string | null): string {
  const trimmed = text?.trim() ?? '';
  return trimmed.split(' ').every(isPunctuation) ? '' : trimmed;
}

/** What would end a plain value of a filter early, and the words that join filters. */
const NEEDS_QUOTES = /[\s"'()\\]|^(AND|OR|NOT)$/i;

const filterValue = (value: string) =>
  NEEDS_QUOTES.test(value) ? `"${value.replace(/["\\]/g, '\\$&')}"` : value;

/** Splits a keyword into the words to search for and a filter expression of its tags. */
export function extractTagFiltersFromQuery(
  keyword: string,
  { name, prefix } = { name: 'tags', prefix: '#' },
) {
  const words = keyword.split(' ');
  const isTag = (word: string) => word.startsWith(prefix) && word.length > prefix.length;
  return {
    // The service takes a blank for "everything that passes the filters".
    query: words.filter((word) => !isTag(word)).join(' ') || ' ',
    tagFilters: words
      .filter(isTag)
      .map((word) => `${name}:${filterValue(word.slice(prefix.length))}`)
      .join(' AND '),
  };
}

export const combineFilters = (first: string, second?: string): string =>
  [first, second].filter(Boolean).join(' AND ');

/** Fills the "{name}" places of a filter template; a place without a value stays empty. */
export const parse = (
  template = '',
  params: Readonly<Record<string, string | number>> = { currentTs: getCurrentMSTimeStamp() },
): string => template.replace(/\{(.*?)\}/g, (_place, name: string) => String(params[name] || ''));
