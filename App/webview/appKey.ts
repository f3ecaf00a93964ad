import { decodeJwt, verifyJwt } from '../session/jwt';
import { isInDomainList } from '../shell/deepLink/webLink';

export interface AccessPass {
  /** Names of the service tokens that the page may have. */
  JWTs: string[];
  /** Event names with what is granted for each. */
  scopes: Record<string, unknown>;
  /** The hosts that the pass holds for, with all below them. */
  domains: string[];
}

const listOrEmpty = (value: unknown): string[] => (Array.isArray(value) ? value : []);

/** What the signed key lets a page do; null when it isn't genuine or was made for other sites. */
export function parseAppKey(
  appKey: string | null | undefined,
  key: string | null | undefined,
  pageUrl: string | null | undefined,
): AccessPass | null {
  const claims = decodeJwt(appKey);
  const domains = listOrEmpty(claims.domains);
  if (!verifyJwt(appKey, key) || !isInDomainList(domains, pageUrl)) return null;
  const scopes = (claims.scopes ?? {}) as AccessPass['scopes'];
  return { JWTs: listOrEmpty(scopes.GET_JWT), scopes, domains };
}
