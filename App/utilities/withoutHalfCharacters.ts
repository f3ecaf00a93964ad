const HALF_CHARACTER = /[\uD800-\uDFFF]/gu;

/** Drops what is left of an emoji cut in half: it can't be encoded. */
export const withoutHalfCharacters = (text: string): string => text.replace(HALF_CHARACTER, '');
