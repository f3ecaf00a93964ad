import CookieManager, { type Cookies } from '@preeternal/react-native-cookie-manager';

export type { Cookie, Cookies } from '@preeternal/react-native-cookie-manager';

/** The cookie store of the app's web views. The flag chooses between two stores where a platform has them. */
export const cookieStore = {
  get: (site: string, useWebKit: boolean): Promise<Cookies> => CookieManager.get(site, useWebKit),
  async removeByName(site: string, name: string, useWebKit: boolean): Promise<void> {
    await CookieManager.clearByName(site, name, useWebKit);
  },
};
