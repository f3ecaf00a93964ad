/*
 * Builds the address from which a video player requests its ad. The template from the
 * configuration gets the ad unit in place of its marker, then the targeting as one encoded
 * parameter, and last the address of the video's page. Tags and segments are prepared separately
 * by getAdVastUrlCustomParams, whose result callers spread into the parameters.
 */
import type { AllSegments } from '../Config/appSelectors';
import { getBuildConfig } from '../Config/buildConfig';
import { getAppVersion, getBuildNumber } from '../Config/deviceIdentity';
import { encodeText } from '../utilities/encodeText';
import type { AdConfig } from './adConfigTypes';
import {
  type ArticleTag,
  convertObjectArrayToString,
  convertStrArrayToString,
  withoutMissing,
} from './adTargeting';

const AD_UNIT = '[ad_unit]';
const DESCRIPTION_URL = '[description_url]';

interface VideoAdParams {
  adUnit?: string | null;
  /** The video starts by itself on this device. */
  enableDeviceAutoPlay?: boolean;
  is_live?: boolean;
  description_url?: string | null;
  article_id?: number | string | null;
  channel_id?: number | string | null;
  video_channel_id?: number | string | null;
  video_id?: number | string | null;
  zone_id?: number | string | null;
  /** Further targeting. */
  [name: string]: unknown;
}

/** What a video's ads are chosen by besides the video itself. */
export const getAdVastUrlCustomParams = (
  tags: readonly ArticleTag[] | null | undefined,
  segments: Partial<AllSegments> | undefined,
) => ({
  Segment_Id: convertStrArrayToString(segments?.segmentIds),
  tag_id: tags ? convertObjectArrayToString(tags, 'tagId') : undefined,
  tag_name: tags ? convertObjectArrayToString(tags, 'tagName') : undefined,
});

/** The address where a video player asks for the ad before a video. */
export function configureAdVastUrl(adConfig: Pick<AdConfig, 'VIDEO'>, params: VideoAdParams = {}): string {
  const { adVastUrl, adTag } = adConfig.VIDEO;
  if (!adVastUrl) return '';
  // The default tag steps in only for null or undefined; an empty adUnit stays empty.
  const adUnit = `/${getBuildConfig('AD_NETWORK_ID')}/${getBuildConfig('AD_TAG_PREFIX_ANDROID')}${params.adUnit ?? adTag.default}`;
  // The version fields are taken out, not just overwritten, because an overwritten key keeps its
  // first place and these have to come after the targeting.
  const { app_version_code, app_version_name, description_url, is_live, ...targeting } = params;
  // The empty values come first, so these five names are present even when nothing is known: with
  // only article 7 the text starts "article_id=7&channel_id=&video_channel_id=".
  const customParams = Object.entries({
    article_id: '',
    channel_id: '',
    video_channel_id: '',
    video_id: '',
    zone_id: '',
    ...withoutMissing(targeting),
    app_version_code: getBuildNumber(),
    app_version_name: getAppVersion(),
    is_live: is_live === true ? 1 : 0,
  })
    .map(([name, value]) => `${name}=${value}`)
    .join('&');

  // Functions, since a text put in place of a marker may hold a pattern such as "$&".
  const template = adVastUrl.replace(AD_UNIT, () => adUnit);
  // The targeting holds "=" and "&" itself, so it is encoded as a whole to stay one parameter.
  const url = [
    `${template}${template.includes('?') ? '&' : '?'}cust_params=${encodeText(customParams)}`,
    'plcmt=1',
    `vpa=${params.enableDeviceAutoPlay === true ? 'auto' : 'click'}`,
  ].join('&');
  if (!description_url) return url;
  // The marker is filled only where it is the value of this parameter; otherwise the parameter is
  // added at the end.
  return url.includes(`&description_url=${DESCRIPTION_URL}`)
    ? url.replace(DESCRIPTION_URL, () => description_url)
    : `${url}&description_url=${description_url}`;
}
