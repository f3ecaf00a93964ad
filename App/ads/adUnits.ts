import { getBuildConfig } from '../Config/buildConfig';
import type { AdConfig, AdTagEntry } from './adConfigTypes';
import type { InterstitialAdType } from './interstitials';

const PREFIX = getBuildConfig('AD_TAG_PREFIX_ANDROID') ?? '';

/** The full path of an ad unit; a tag that is one already stays as it is. */
export function getAdTag({
  adTag,
  parentAdUnits = [],
}: {
  adTag?: string;
  parentAdUnits?: string[];
}): string {
  if (!adTag) return '';
  if (adTag.startsWith('/')) return adTag;
  const units = [...parentAdUnits, adTag].map((unit) => `${PREFIX}${unit}`);
  return `/${getBuildConfig('AD_NETWORK_ID')}/${units.join('/')}`;
}

const SPLASH_ENTRIES: Record<InterstitialAdType, keyof AdConfig['SPLASH']> = {
  articleBack: 'articleBack',
  articleIn: 'articleIn',
  coldStart: 'opening',
  issuePage: 'issuePage',
  mainPage: 'main',
  navChannelDetail: 'channel',
};

/** The ad unit of an interstitial; the remote configuration may lack it. */
export const getSplashAdConfig = (
  kind: InterstitialAdType,
  splash: AdConfig['SPLASH'] | undefined,
): AdTagEntry | undefined => splash?.[SPLASH_ENTRIES[kind]];
