export interface Cookie {
  name: string;
  value: string;
  path?: string;
  domain?: string;
}

export type Cookies = Record<string, Cookie>;

const isOwnSite = (site: string) => new URL(site, location.href).hostname === location.hostname;

/** A page reaches only the cookies of its own host; every other site has none here. */
export const cookieStore = {
  async get(site: string, _useWebKit: boolean): Promise<Cookies> {
    if (!document.cookie || !isOwnSite(site)) {
      return {};
    }
    const cookies = document.cookie.split('; ').map((text): Cookie => {
      const [name, ...value] = text.split('=');
      return { name, value: value.join('='), domain: location.hostname };
    });
    return Object.fromEntries(cookies.map((cookie) => [cookie.name, cookie]));
  },

  async removeByName(site: string, name: string, _useWebKit: boolean): Promise<void> {
    if (isOwnSite(site)) {
      // biome-ignore lint/suspicious/noDocumentCookie: the Cookie Store API is missing in some browsers.
      document.cookie = `${name}=; path=/; max-age=0`;
    }
  },
};
