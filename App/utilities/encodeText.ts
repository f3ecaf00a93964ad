// Without the flag `u`: the build for the phone would turn it into a pattern that takes a neighbour along.
const HALF_CHARACTER = /[\uD800-\uDBFF](?![\uDC00-\uDFFF])|(?<![\uD800-\uDBFF])[\uDC00-\uDFFF]/g;

/** A value as a part of an address, without what is left of an emoji cut in half: it can't be encoded. */
export const encodeText = (value: unknown): string =>
  encodeURIComponent(String(value).replace(HALF_CHARACTER, ''));
