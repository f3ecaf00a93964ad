import isPlainObject from 'lodash/isPlainObject';

/** The record that a page's message holds; nothing for any other text. */
export function parsePageMessage(text: string): Record<string, unknown> | undefined {
  try {
    const message = JSON.parse(text);
    return isPlainObject(message) ? message : undefined;
  } catch {
    return undefined;
  }
}
