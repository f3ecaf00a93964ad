/**
 * Hands on the browser's own URL classes under their usual names.
 */
const { URL: BrowserURL, URLSearchParams: BrowserURLSearchParams } = globalThis;

export { BrowserURL as URL, BrowserURLSearchParams as URLSearchParams };
