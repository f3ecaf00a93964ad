/*
 * Names the fields, and the kind of value in each, that the app reads from the article, issue,
 * card and promotion replies, and passes each reply with its shape to keepShape. Small shapes such
 * as media, video and paragraphs are built first and reused in the larger ones, so a change to one
 * of them reaches every reply that contains it. The constants have to stay in this order, because
 * each shape is put together when the module loads.
 */
import type { IssueRecord } from '../../stories/issueRecord';
import { keepShape, type Shape } from '../../utilities/keepShape';
import type { FeedArticle } from './articleRenderObject';
import type { IssueRenderObject } from './feedRecords';

/** Captions may be records too: those who draw them see to it. */
const media = { cdnUrl: 'text', mediaId: 'value', originalWidth: 'value', originalHeight: 'value' } as const;

/**
 * Spread into both the content blocks and the article's main video, so a field added here is read
 * in both places.
 */
const video = {
  type: 'text',
  videoId: 'value',
  mediaVideoId: 'value',
  playerId: 'value',
  thumbnails: { highQuality: 'text', defaultQuality: 'text' },
  duration: 'value',
  videoType: 'text',
  width: 'value',
  height: 'value',
} as const;

/**
 * Two levels of list: the outer one holds paragraphs, the inner one the tokens of a paragraph.
 */
const paragraphs = [[{ type: 'text', content: 'text', link: 'text' }]] as const;

/** Tables aren't named: without a cell the others would move. */
const block = {
  ...video,
  blockType: 'text',
  htmlTokens: paragraphs,
  htmlString: 'text',
  image: media,
  images: [media],
  message: 'text',
  author: 'text',
  summary: ['text'],
  articles: [{ id: 'value', data: { title: 'text', publishUrl: 'text' } }],
  questionsAndAnswers: [{ question: { htmlTokens: paragraphs }, answer: { htmlTokens: paragraphs } }],
} as const;

/**
 * The satisfies clause makes the compiler refuse a field that FeedArticle doesn't have. It doesn't
 * ask for the fields that are left out, so a new field of FeedArticle has to be added here by
 * hand.
 */
const article = {
  articleId: 'value',
  title: 'text',
  type: 'text',
  contentType: 'text',
  displayMode: 'text',
  detailPageTopDisplay: 'text',
  mainCategory: 'text',
  mainCategoryId: 'value',
  mainCategoryIcon: 'text',
  mainCategoryFootnote: 'text',
  publishTime: 'number',
  lastModifyTime: 'number',
  authors: [{ publishName: 'text' }],
  teaser: ['text'],
  blocks: [block],
  imageCount: 'value',
  tags: [{ tagId: 'value', tagName: 'text' }],
  categories: [{ categoryId: 'value' }],
  zone: { zoneId: 'value' },
  publishUrl: 'text',
  videoChannelId: 'value',
  comment: { url: 'text', categoryId: 'value' },
  commentCount: 'value',
  socialReactions: [{ reactionId: 'id', totalCount: 'number' }],
  blockAd: 'value',
  blockReaction: 'value',
  blockComment: 'value',
  ad: { footnote: 'value' },
  mainImage: media,
  originalImage: media,
  thumbnails: [media],
  gallery: [media],
  isSponsored: 'value',
  isFeatured: 'value',
  video: { ...video, caption: 'text' },
} as const satisfies { [Field in keyof FeedArticle]?: Shape };

/**
 * The id of an issue is described as a number, while an article's id is the looser 'value'. The
 * articles on an issue's card have a short shape of their own, not the full article shape.
 */
const issue = {
  issueId: 'number',
  title: 'text',
  mainImage: media,
  ogUrl: 'text',
  zoneId: 'value',
  zonePublishName: 'text',
  zoneIcon: 'text',
  issueType: { publishName: 'text' },
  articleCount: 'value',
  imageCount: 'value',
  videoCount: 'value',
  cardViewArticles: [{ articleId: 'value', title: 'text', mainImage: media, publishTime: 'number' }],
  cardViewCoverImage: 'text',
  publishTime: 'number',
  lastModifyTime: 'number',
  isSponsored: 'value',
  isFeatured: 'value',
  blockAd: 'value',
  blockComment: 'value',
  blockReaction: 'value',
} as const satisfies { [Field in keyof IssueRenderObject]?: Shape };

const themeColours = { leadBackgroundColor: 'text', selectedMenuItemColor: 'text' } as const;

/**
 * Extends the feed's shape with what the issue's own screen needs. The order within a block
 * matters: articles comes after the spread of block and so replaces its short version, which has
 * just a title and an address, with the full article shape.
 */
const wholeIssue = {
  ...issue,
  teaser: ['text'],
  blocks: [
    {
      ...block,
      blockId: 'value',
      title: 'text',
      menuTabId: 'value',
      articles: [{ id: 'value', data: article }],
    },
  ],
  menu: { type: 'text' },
  theme: { light: themeColours, dark: themeColours },
} as const satisfies { [Field in keyof IssueRecord]?: Shape };

/**
 * One shape for the card's button and for the three buttons of a promotion.
 */
const button = { text: 'text', appUrl: 'text' } as const;

/**
 * No satisfies clause ties these names to FeedBuCard, so the two have to be kept in step by hand.
 */
const buCard = {
  title: 'text',
  description: 'text',
  thumbnails: [{ url: 'text' }],
  meta: { iconUrl: 'text', displayName: 'text', codeName: 'text', tagline: 'text', appUrl: 'text' },
  actionButton: button,
} as const;

const promotion = {
  type: 'text',
  source: 'text',
  sourceId: 'value',
  title: 'text',
  description: 'text',
  textFields: ['text'],
  thumbnails: [{ url: 'text' }],
  actionButton: button,
  leftButton: button,
  rightButton: button,
} as const;

export const readBuCard = <Reply>(reply: Reply) => keepShape(reply, buCard);

export const readPromotion = <Reply>(reply: Reply) => keepShape(reply, promotion);

/** An article as the service sends it, whole or in a feed, without what the app couldn't read of it. */
export const readArticle = <Reply>(reply: Reply) => keepShape(reply, article);

/** An issue as a feed shows it. */
export const readIssue = <Reply>(reply: Reply) => keepShape(reply, issue);

/**
 * For an issue that is opened, not listed: readIssue's shape names neither blocks nor menu nor
 * theme.
 */
export const readWholeIssue = <Reply>(reply: Reply) => keepShape(reply, wholeIssue);
