const ENTITIES: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
  // Keeps addresses in a text from being taken for those of the page.
  '/': '&#47;',
};

/** For texts and for attribute values in quotes. */
export const escapeHtml = (text: unknown): string =>
  String(text ?? '').replace(/[&<>"'/]/g, (character) => ENTITIES[character]);
