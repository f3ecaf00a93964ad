/*
 * Builds a banner's targeting from whatever its place knows, together with the audience's values.
 * Missing inputs end as null or undefined and their keys are dropped.
 */
import type { AllSegments } from '../Config/appSelectors';
import {
  type ArticleCategory,
  type ArticleTag,
  convertObjectArrayToString,
  getAudienceTargeting,
  type Targeting,
  toText,
  withoutMissing,
} from './adTargeting';

/**
 * Null is allowed because toText treats it like undefined.
 */
type Id = number | string | null;

/** What a banner is chosen by; each place gives what it knows. */
export interface BannerTargetingInput {
  adSegments?: AllSegments;
  articleId?: Id;
  categories?: readonly ArticleCategory[] | string;
  channelId?: Id;
  channelName?: string;
  /** The article has a video on top. */
  isVideoOnTop?: boolean;
  issueId?: Id;
  mainCategoryId?: Id;
  tags?: readonly ArticleTag[];
  tpChannel?: Id;
  zoneId?: Id;
}

/**
 * A channel id of 0, as number or text, counts as no channel, so channel_id is left out. An empty
 * list of tags still sends Tag_ID as an empty text, while no list sends no key. is_video_content
 * is always sent, as "false" when unknown.
 */
export const getBannerTargeting = (
  input: BannerTargetingInput,
  advertisingId: string | undefined,
): Targeting =>
  withoutMissing({
    ...getAudienceTargeting({ adSegments: input.adSegments, advertisingId }),
    Tag_ID: input.tags && convertObjectArrayToString(input.tags, 'tagId'),
    Tag_Name: input.tags && convertObjectArrayToString(input.tags, 'tagName'),
    article_id: toText(input.articleId),
    channel_id: String(input.channelId) === '0' ? undefined : toText(input.channelId),
    channel_name: toText(input.channelName),
    display_category_id: input.categories && convertObjectArrayToString(input.categories, 'categoryId'),
    is_video_content: String(input.isVideoOnTop === true),
    issue_id: toText(input.issueId),
    main_category_id: toText(input.mainCategoryId),
    tp_channel: toText(input.tpChannel),
    zone_id: toText(input.zoneId),
  }) as Targeting;
