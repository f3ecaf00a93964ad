/*
 * Turns what is known about content, audience and device into the text values by which ads are
 * chosen. The helpers mark a missing value as null or undefined, and withoutMissing then removes
 * its key, so a builder can list every key without testing each one. An empty text isn't missing
 * and stays.
 */
import isNil from 'lodash/isNil';
import omitBy from 'lodash/omitBy';
import type { AllSegments } from '../Config/appSelectors';
import { getAppVersion, getBuildNumber, getDeviceModel } from '../Config/deviceIdentity';
import type { InterstitialAdParams } from './interstitials';

/** What an ad SDK chooses an ad by. */
export type Targeting = Record<string, string>;

export type ArticleTag = { tagId?: number | string; tagName?: string };
export type ArticleCategory = { categoryId?: number | string };

/** What of an article, a photo story or an issue its ads are chosen by. */
export interface AdContent {
  articleId?: number | string;
  categories?: readonly ArticleCategory[];
  issueId?: number | string;
  mainCategoryId?: number | string;
  tags?: readonly ArticleTag[];
  zone?: { zoneId?: number | string };
  zoneId?: number | string;
}

interface Audience {
  adSegments?: Partial<AllSegments>;
  advertisingId?: string;
}

/**
 * Zero is a value, not an absence: the ids 1, "" and 0 are joined as "1,0".
 */
const isEmpty = (value: unknown) => isNil(value) || value === '';

/** The given member of every element, joined with ","; a text passes as it is. */
export function convertObjectArrayToString<Member extends string>(
  list: readonly { [name in Member]?: unknown }[] | string | null | undefined,
  member: Member,
): string {
  // No list and an empty list both give an empty text here, whereas convertStrArrayToString gives
  // null for them.
  if (typeof list === 'string') return list;
  return (list ?? [])
    .map((element) => element[member])
    .filter((value) => !isEmpty(value))
    .join(',');
}

export const convertStrArrayToString = (list: readonly unknown[] | null | undefined): string | null =>
  list?.length ? list.join(',') : null;

/**
 * Keeps undefined apart from text, as String(undefined) would send the word "undefined" as a
 * value.
 */
export const toText = (value: unknown): string | undefined => (isNil(value) ? undefined : String(value));

export const withoutMissing = <Values extends object>(values: Values) => omitBy(values, isNil);

/**
 * The advertising id itself isn't passed on, only whether there is one. The segment keys are null
 * for an empty list, so callers drop them with withoutMissing.
 */
export const getAudienceTargeting = ({ adSegments, advertisingId }: Audience) => ({
  Segment_Id: convertStrArrayToString(adSegments?.segmentIds),
  syncedSegmentIds: convertStrArrayToString(adSegments?.syncedSegmentIds),
  syncedSegWhitelist: convertStrArrayToString(adSegments?.syncedSegmentWhitelist),
  advertising_id: advertisingId ? 'true' : 'false',
  phone_version: getDeviceModel(),
});

/** What every ad at an opening of the app is told. */
export const basedAdParmas = () => ({
  app_version_code: getBuildNumber(),
  app_version_name: getAppVersion(),
  phone_version: getDeviceModel(),
});

export function getArticleSplashAdParams(
  article: AdContent & { mainCategory?: string },
): InterstitialAdParams {
  // Without tags the two tag fields stay undefined, but missing categories give an empty
  // displayCategoryId. The main category also serves as the channel.
  const { articleId, categories, mainCategory, tags } = article;
  const mainCategoryId = toText(article.mainCategoryId);
  return {
    articleId: toText(articleId),
    channelId: mainCategoryId,
    channelName: mainCategory,
    displayCategoryId: convertObjectArrayToString(categories, 'categoryId'),
    mainCategoryId,
    tagId: tags && convertObjectArrayToString(tags, 'tagId'),
    tagName: tags && convertObjectArrayToString(tags, 'tagName'),
  };
}
