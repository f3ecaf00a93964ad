/** What the news feed sends as a body block's `blockType`. */
export const ArticleBlockType = {
  BRIGHTCOVE: 'brightcove',
  FAQ: 'faq',
  FEATURED_ARTICLE: 'featured',
  GALLERY: 'gallery',
  ZELOVIDEO: 'self_host_video',
  LARGE_IMAGE: 'image',
  LEFT_IMAGE_TEXT: 'imgtxt',
  MAP: 'map',
  MOTION_GRAPHIC: 'motiongraphic',
  QUOTE_TEXT: 'quote',
  RELATED_ARTICLE: 'related',
  RIGHT_IMAGE_TEXT: 'txtimg',
  SUMMARY_TEXT: 'summary',
  TABLE: 'table',
  TEXT: 'text',
  THIRD_PARTY: 'code',
  VIDEO: 'video',
  YOUTUBE_VIDEO: 'youtube',
} as const;
export type ArticleBlockType = (typeof ArticleBlockType)[keyof typeof ArticleBlockType];

/** The kind of page that a service-connect card stands on. */
export const ServiceWidgetSourceType = {
  OTHER: 0,
  DINEVO: 1,
  EVENT: 2,
  TICKETING: 3,
  ARTICLE: 4,
  VIDEO: 5,
  WALLET: 6,
  ISSUE: 8,
} as const;
export type ServiceWidgetSourceType = (typeof ServiceWidgetSourceType)[keyof typeof ServiceWidgetSourceType];

/** Where on the article page a reaction was made, for tracking. */
export const ReactionButtonPosition = { BAR: 'bar', FLOATING: 'floating' } as const;
