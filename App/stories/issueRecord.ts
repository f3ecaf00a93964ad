import type { IssueRenderObject } from '../article/renderObjects/feedRecords';
import type { ArticleVideo, Media } from '../article/renderObjects/media';
import type { AppListViewModeOption } from '../article/renderObjects/mediaImages';
import type { ArticleListItem } from '../lists/listTypes';

/** Images and videos share their number: only the type tells them apart. */
export const IssueBlockType = {
  FEATURED: { id: 14, type: 'featured' },
  GALLERY: { id: 15, type: 'gallery' },
  CODE: { id: 16, type: 'code' },
  RELATED: { id: 17, type: 'related' },
  IMAGE: { id: 18, type: 'image' },
  VIDEO: { id: 18, type: 'video' },
  /** The app's own rows between the blocks. */
  ADVERTISEMENT: { type: 'Ad' },
} as const;

interface BlockBase {
  blockId?: string | number;
  title?: string;
  /** Names the block in the issue's menu. */
  menuTabId?: string;
}

export interface ArticlesBlock extends BlockBase {
  blockType: 'featured' | 'related';
  articles: ArticleListItem[];
}
export interface ImageBlock extends BlockBase {
  blockType: 'image';
  image: Media;
}
export interface GalleryBlock extends BlockBase {
  blockType: 'gallery';
  images: Media[];
  appListViewMode?: AppListViewModeOption;
}
export interface VideoBlock extends BlockBase, Omit<ArticleVideo, 'title'> {
  blockType: 'video';
}
export interface CodeBlock extends BlockBase {
  blockType: 'code';
  htmlString?: string;
  appDisplayMode?: string;
  image?: Media;
}
/** Blocks of other types stay in the record, and nothing is drawn for them. */
export type IssueBlock = ArticlesBlock | ImageBlock | GalleryBlock | VideoBlock | CodeBlock;

interface IssueThemeColors {
  leadBackgroundColor?: string;
  selectedMenuItemColor?: string;
}

export interface IssueRecord extends IssueRenderObject {
  issueId: number;
  teaser?: string[];
  blocks: IssueBlock[];
  menu?: { type?: string };
  theme?: { light?: IssueThemeColors; dark?: IssueThemeColors };
}

/** Issue ids are whole numbers; links and feeds may carry them as text. */
export function toIssueId(value: unknown): number | undefined {
  const id = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof id === 'number' && Number.isInteger(id) ? id : undefined;
}
