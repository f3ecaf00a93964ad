import { type Cookies, parseCookies } from './parseCookies';

export type { Cookie, Cookies } from './parseCookies';

const isOwnSite = (site: string) => new URL(site, location.href).hostname === location.hostname;

/** A page reaches only the cookies of its own host; every other site has none here. */
export const cookieStore = {
  async get(site: string, _useWebKit: boolean): Promise<Cookies> {
    return isOwnSite(site) ? parseCookies(document.cookie) : {};
  },

  async removeByName(site: string, name: string, _useWebKit: boolean): Promise<void> {
    if (isOwnSite(site)) {
      // biome-ignore lint/suspicious/noDocumentCookie: the Cookie Store API is missing in some browsers.
      document.cookie = `${name}=; path=/; max-age=0`;
    }
  },
};
