import type { LinkRoute } from './linkRoute';
import { decodeURIComponentSafely } from './webLink';

export interface ReadLink {
  route: LinkRoute;
  /** The form in which the link made sense. */
  link: string;
}

/** Escapes of letters beyond Latin, left over in a text that was encoded twice. */
const LEFT_ENCODED = /%[89a-f][\da-f]/i;

export const isLeftEncoded = (value: unknown): boolean =>
  typeof value === 'string' && LEFT_ENCODED.test(value);

/**
 * Senders encode too much at times, up to the "?" and "#" between the parts: a link that leads nowhere as it
 * stands is read once more in its decoded form.
 */
export function readLink(
  link: string,
  read: (link: string) => LinkRoute | undefined,
  isUnderstood: (route: LinkRoute) => boolean,
): ReadLink | undefined {
  const route = read(link);
  if (route && isUnderstood(route)) return { route, link };
  const decodedLink = decodeURIComponentSafely(link);
  const decodedRoute = decodedLink === link ? undefined : read(decodedLink);
  if (decodedRoute && (!route || isUnderstood(decodedRoute)))
    return { route: decodedRoute, link: decodedLink };
  return route && { route, link };
}
