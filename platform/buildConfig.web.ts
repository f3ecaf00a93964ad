declare global {
  /** Put into the page by the browser host before the app loads. */
  var __ZELO_BUILD_CONFIG__: Record<string, string | undefined> | undefined;
}

/** The named text values fixed when the app was built. */
export const buildConfig: Readonly<Record<string, string | undefined>> =
  globalThis.__ZELO_BUILD_CONFIG__ ?? {};
