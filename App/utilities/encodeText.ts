const HALF_CHARACTER = /[\uD800-\uDFFF]/gu;

/** A value as a part of an address, without what is left of an emoji cut in half: it can't be encoded. */
export const encodeText = (value: unknown): string =>
  encodeURIComponent(String(value).replace(HALF_CHARACTER, ''));
