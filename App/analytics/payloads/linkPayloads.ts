/*
 * Turns an opened link, or the deep-link service's data about it, into analytics records in which
 * absent values get defaults.
 */
import { parseLink } from '../../shell/deepLink/webLink';
import type { Payload } from './payloadText';

const TRACKING_PARAMS = [
  'itm_campaign',
  'itm_content',
  'itm_medium',
  'itm_source',
  'utm_campaign',
  'utm_content',
  'utm_medium',
  'utm_source',
] as const;

export function trackDeepLinkData(
  link: string,
): Record<'deep_link' | (typeof TRACKING_PARAMS)[number], string> {
  // If parseLink gives nothing, all the campaign fields are empty strings.
  const query = parseLink(link)?.query ?? {};
  const params = Object.fromEntries(TRACKING_PARAMS.map((name) => [name, query[name] ?? '']));
  // Cut at the first '&': 'a?x=1&y=2' is reported as 'a?x=1'.
  return { deep_link: link.split('&')[0], ...(params as Record<(typeof TRACKING_PARAMS)[number], string>) };
}

/** `linkData` is what the deep-link service says of an opened link. */
export function trackBranchLinkData(linkData?: Payload | null): Payload {
  const data = linkData ?? {};
  // Without a link, deep_link below is the text 'false', not an empty string.
  return {
    campaign: data['~campaign'] ?? '',
    channel: data['~channel'] ?? '',
    deep_link: String(data.link ?? false),
    feature: data['~feature'] ?? '',
    keywords: data['~keyword'] ?? '',
    tags: data['~tags'] ?? [],
    url: data['~referring_link'] ?? '',
  };
}
