import type { ArticleVideo, Media } from '../renderObjects/media';
import type { AppListViewModeOption } from '../renderObjects/mediaImages';

type ValueOf<T> = T[keyof T];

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
export type ArticleBlockType = ValueOf<typeof ArticleBlockType>;

/** Whether an embed stands in the article or opens as a page of its own. */
export const EmbedDisplayMode = { NATIVE: 'native', WEBVIEW: 'webview' } as const;
export type EmbedDisplayMode = ValueOf<typeof EmbedDisplayMode>;

/** The kind of page that shows service cards, as the card service numbers them. */
export enum ServiceWidgetSourceType {
  OTHER = 0,
  DINEVO = 1,
  EVENT = 2,
  TICKETING = 3,
  ARTICLE = 4,
  VIDEO = 5,
  WALLET = 6,
  ISSUE = 8,
}

/** Where on the page a reaction was made, as events name it. */
export const ReactionButtonPosition = { BAR: 'bar', FLOATING: 'floating' } as const;
export type ReactionButtonPosition = ValueOf<typeof ReactionButtonPosition>;

interface TokenColours {
  backgroundColor?: string;
  fontColor?: string;
}

/** A run of text in a paragraph. */
export interface HtmlToken {
  /** "h2", "h3", "text", "boldText", "link" or "boldLink"; any other is plain. */
  type?: string;
  content?: string;
  link?: string;
  theme?: { light?: TokenColours; dark?: TokenColours };
}

export type HtmlParagraph = readonly HtmlToken[];

interface TableColours {
  captionBackgroundColor?: string;
  cellBackgroundColor?: string;
  highlightLineColor?: string;
}

export interface TableCell {
  type?: string;
  colSpan?: number;
  rowSpan?: number;
  /** Only says that the cell takes the table's cell background. */
  backgroundColor?: string | null;
  htmlTokens?: readonly HtmlParagraph[];
}

/** A caption, a column group or a row; what it carries goes by its type. */
export interface TablePart {
  type?: string;
  /** Pixels. */
  height?: number;
  htmlTokens?: readonly HtmlParagraph[];
  children?: readonly (TableCell & { width?: string })[];
}

export interface TableData {
  settings?: { theme?: { light?: TableColours; dark?: TableColours } };
  children?: readonly TablePart[];
}

export interface RelatedArticleLink {
  id: string | number;
  data?: { title?: string; publishUrl?: string };
}

interface QuestionAndAnswer {
  question?: { htmlTokens?: readonly HtmlParagraph[] };
  answer?: { htmlTokens?: readonly HtmlParagraph[] };
}

/** A piece of an article's body as the feed sends it: its type tells which fields it carries. */
export interface ArticleBlock extends ArticleVideo {
  blockType?: string;
  htmlTokens?: readonly HtmlParagraph[];
  htmlString?: string;
  image?: Media;
  images?: readonly Media[];
  appListViewMode?: AppListViewModeOption;
  appDisplayMode?: string;
  message?: string;
  author?: string;
  summary?: readonly string[];
  /** Degrees. */
  latitude?: number;
  longitude?: number;
  zoomLevel?: number;
  caption?: string;
  table?: TableData;
  articles?: readonly RelatedArticleLink[];
  questionsAndAnswers?: readonly QuestionAndAnswer[];
}
