import { I18n, type TranslateOptions } from 'i18n-js';
import { translationTable } from './translationTable';

/** The one locale, whatever the device speaks. Services key their own texts by the same name. */
const LOCALE = 'zh_hk';

export const i18n = new I18n(
  { [LOCALE]: translationTable },
  { locale: LOCALE, defaultLocale: LOCALE, placeholder: /%\{(.*?)\}/g },
);

// One pass with a replacer function: a value that itself holds "%{…}" or "$&" goes in as it stands.
i18n.interpolate = (lookup, message, options) =>
  message.replace(lookup.placeholder, (placeholder, name: string) =>
    options[name] === undefined || options[name] === null
      ? lookup.missingPlaceholder(lookup, placeholder, message, options)
      : String(options[name]),
  );

export const t = (key: string, options?: TranslateOptions): string => i18n.t(key, options);

export default i18n;
