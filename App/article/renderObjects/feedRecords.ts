/*
 * Describes the records from which issues, cards and promotions are drawn, as types with no code
 * that runs. Two families appear: records named for the feed, such as FeedPromotion, and the
 * render objects that cards read. Nearly every field is optional, so a reader of these records has
 * to bring its own fallback for a missing title, image or id.
 */
import type { Media } from './media';

/** An article as an issue lists it. Times are Unix seconds. */
export interface ArticleSummary {
  articleId: string | number;
  title?: string;
  mainImage?: Media;
  publishTime?: number;
  lastModifyTime?: number;
}

export interface IssueRenderObject {
  issueId?: string | number;
  title?: string;
  mainImage?: Media;
  ogUrl?: string;
  zoneId?: string | number;
  zonePublishName?: string;
  zoneIcon?: string;
  issueType?: { publishName?: string };
  articleCount?: number;
  imageCount?: number;
  videoCount?: number;
  cardViewArticles?: ArticleSummary[];
  cardViewCoverImage?: string;
  publishTime?: number;
  lastModifyTime?: number;
  isSponsored?: boolean | number;
  isFeatured?: boolean | number;
  blockAd?: boolean;
  blockComment?: boolean;
  blockReaction?: boolean;
}

export interface ActionButton {
  text?: string;
  appUrl?: string;
}

export interface FeedBuCard {
  title?: string;
  description?: string;
  thumbnails?: { url?: string }[];
  meta?: { iconUrl?: string; displayName?: string; codeName?: string; tagline?: string; appUrl?: string };
  actionButton?: ActionButton;
}

/**
 * Both added fields are required, unlike the inherited ones, so whoever builds the card has to
 * settle them. A card without a link must say so with null, not by leaving the field out.
 */
export interface BuCardRenderObject extends FeedBuCard {
  actionButtonText: string;
  actionLink: string | null;
}

export interface FeedPromotion {
  type?: string;
  source?: string;
  sourceId?: string | number;
  title?: string;
  description?: string;
  textFields?: string[];
  thumbnails?: { url?: string }[];
  actionButton?: ActionButton;
  leftButton?: ActionButton;
  rightButton?: ActionButton;
}

export interface PromotionRenderObject {
  displayMode?: 'small_card' | 'big_card';
  source?: string;
  promotionItemId?: string | number;
  contentType?: string;
  title?: string;
  description?: string;
  textFields?: string[];
  image?: string;
  actionButtonMain?: ActionButton;
  actionButtonOther?: ActionButton;
}
