import { type Cookies, cookieStore } from '../../platform/cookies';
import type { AppConfig } from '../Config/defaultAppConfig';

/** The single-sign-on cookies that the service's web pages leave, by site address and cookie-name ending. */
export function getSSOConfig(sso: AppConfig['sso'] | undefined) {
  return {
    applicationCookieDomains: sso?.application?.cookie?.domain ?? [],
    applicationCookieKeys: sso?.application?.cookie?.key ?? [],
    rootCookieDomains: sso?.root?.cookie?.domain ?? [],
    rootCookieKeys: sso?.root?.cookie?.key ?? [],
  };
}

export function getAllCookieByDomain(site: string, useWebKit: boolean): Promise<Cookies> {
  return cookieStore.get(site, useWebKit);
}

/** For each pattern, the first name that ends with it; patterns are regular expressions. */
export function filterArray(names: readonly string[], patterns: readonly string[]): string[] {
  return patterns.flatMap((pattern) => {
    const ending = new RegExp(`(?:${pattern})$`);
    return names.find((name) => ending.test(name)) ?? [];
  });
}

export function filterCookiesByKey(cookies: Cookies, patterns: readonly string[]): string[] {
  return filterArray(Object.keys(cookies), patterns);
}

interface CookieToRemove {
  cookieKey: string;
  domain: string;
}

async function findCookies(
  domains: readonly string[],
  patterns: readonly string[],
  useWebKit: boolean,
): Promise<CookieToRemove[]> {
  const found = await Promise.all(
    domains.map(async (domain) => {
      // A site that can't be read doesn't keep the others from being cleared.
      const cookies = await getAllCookieByDomain(domain, useWebKit).catch((): Cookies => ({}));
      return filterCookiesByKey(cookies, patterns).map((cookieKey) => ({ cookieKey, domain }));
    }),
  );
  return found.flat();
}

/** Removes the login cookies from the web views' cookie store. */
export async function clearCookieOnLogout(
  sso: AppConfig['sso'] | undefined,
  useWebKit: boolean,
): Promise<void> {
  const config = getSSOConfig(sso);
  const cookies = [
    ...(await findCookies(config.applicationCookieDomains, config.applicationCookieKeys, useWebKit)),
    ...(await findCookies(config.rootCookieDomains, config.rootCookieKeys, useWebKit)),
  ];
  await Promise.all(
    cookies.map(({ cookieKey, domain }) => cookieStore.removeByName(domain, cookieKey, useWebKit)),
  );
}
