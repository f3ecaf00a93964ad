import CookieManager from '@preeternal/react-native-cookie-manager';
import { type Cookies, parseCookies } from './parseCookies';
import { URL } from './url';

export type { Cookie, Cookies } from './parseCookies';

/**
 * Older web views don't tell which domain a cookie belongs to, so the package removes none there.
 * An expired one takes the place of each that the site could see: its host's own, and those of its domains.
 */
async function overwriteWithExpired(site: string, name: string): Promise<void> {
  const { hostname, protocol } = new URL(site);
  const labels = hostname.split('.');
  // The last label alone is no domain that takes cookies.
  const domains = labels.slice(0, -1).map((_, index) => `; Domain=${labels.slice(index).join('.')}`);
  const secure = protocol === 'https:' ? '; Secure' : '';
  await Promise.all(
    ['', ...domains].map((domain) =>
      CookieManager.setFromResponse(site, `${name}=; Path=/; Max-Age=0${domain}${secure}`),
    ),
  );
}

/** The cookie store of the app's web views. The flag chooses between two stores where a platform has them. */
export const cookieStore = {
  // The package's own list is refused whole when a page has set a single odd cookie.
  get: async (site: string, useWebKit: boolean): Promise<Cookies> =>
    parseCookies(await CookieManager.getCookieHeader(site, useWebKit)),
  async removeByName(site: string, name: string, useWebKit: boolean): Promise<void> {
    try {
      await CookieManager.clearByName(site, name, useWebKit);
    } catch (error) {
      if ((error as { code?: string }).code !== 'not_supported') throw error;
      await overwriteWithExpired(site, name);
    }
  },
};
