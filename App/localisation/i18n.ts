import { I18n, type TranslateOptions } from 'i18n-js';
import { translationTable } from './translationTable';

/** The one locale, whatever the device speaks. Services key their own texts by the same name. */
const LOCALE = 'zh_hk';

export const i18n = new I18n({}, { locale: LOCALE, defaultLocale: LOCALE, placeholder: /%\{(.*?)\}/g });
// Set and not handed to the constructor, which copies the whole table text by text at every start.
i18n.translations = { [LOCALE]: translationTable };

// One pass with a replacer function: a value that itself holds "%{…}" or "$&" goes in as it stands.
i18n.interpolate = (lookup, message, options) =>
  message.replace(lookup.placeholder, (placeholder, name: string) =>
    options[name] === undefined || options[name] === null
      ? lookup.missingPlaceholder(lookup, placeholder, message, options)
      : String(options[name]),
  );

/** Texts without placeholders, once looked up: a scrolling list asks for the same ones all the time. */
const plainTexts = new Map<string, string>();

export function t(key: string, options?: TranslateOptions): string {
  if (options) return i18n.t(key, options);
  const known = plainTexts.get(key);
  if (known !== undefined) return known;
  const text = i18n.t(key);
  plainTexts.set(key, text);
  return text;
}

export default i18n;
