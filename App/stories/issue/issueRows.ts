/*
 * Flattens an issue into the list of rows its page draws. One pass over the blocks keeps two
 * running counts, of menu entries and of articles, and puts ads in between. The tabs of the menu
 * come from the same test of a block as the menu numbers, so a row's menuIndex is also the
 * position of its tab.
 */
import type { BannerSlot } from '../../ads/adConfigTypes';
import { type IssueBlock, IssueBlockType, type IssueRecord } from '../issueRecord';
import { MAX_SHOWN_ARTICLES } from '../issueSagas';

interface BlockRow<Type extends IssueBlock['blockType']> {
  type: Type;
  key: string;
  blockIndex: number;
  /**
   * Narrows the block along with the row's type. Featured and related must be passed together,
   * since one block interface covers both and neither name alone would match it.
   */
  block: Extract<IssueBlock, { blockType: Type }>;
  /** Its place in the issue's menu, or -1. */
  menuIndex: number;
}

interface ArticlesRow extends Omit<BlockRow<'featured' | 'related'>, 'type'> {
  type: 'articles';
  /** The first article's number among all of the issue. */
  firstArticleNumber: number;
}

export type IssueRow =
  | { type: 'cover'; key: string }
  | { type: 'menu'; key: string }
  | { type: 'ad'; key: string; slot?: BannerSlot }
  /** Empty room that lets the last blocks come up to the menu. */
  | { type: 'end'; key: string }
  | ArticlesRow
  | BlockRow<'image'>
  | BlockRow<'gallery'>
  | BlockRow<'video'>
  | BlockRow<'code'>;

export interface MenuTab {
  menuTabId: string;
  title: string;
}

const hasStickyMenu = (issue: IssueRecord) => issue.menu?.type === 'stickyHorizontal';

/**
 * An empty id or title counts as missing, so such a block gets no tab.
 */
const isMenuBlock = ({ menuTabId, title }: IssueBlock) => Boolean(menuTabId && title);

export const getMenuTabs = (issue: IssueRecord): MenuTab[] =>
  issue.blocks
    .filter(isMenuBlock)
    .map(({ menuTabId = '', title = '' }) => ({ menuTabId: String(menuTabId), title }));

/** The rows of an issue page: its cover, its menu, and its blocks with ads between them. */
export function getIssueRows(issue: IssueRecord, adSlots?: readonly BannerSlot[]): IssueRow[] {
  const rows: IssueRow[] = [{ type: 'cover', key: 'cover' }];
  if (hasStickyMenu(issue)) rows.push({ type: 'menu', key: 'menu' });

  let menuCount = 0;
  let articleCount = 0;
  for (const [blockIndex, block] of issue.blocks.entries()) {
    // The count moves on for titled blocks even if their type isn't drawn, as they have a tab as
    // well.
    const place = { blockIndex, menuIndex: isMenuBlock(block) ? menuCount++ : -1 };
    const key = `common${blockIndex}`;
    let isLong = false;
    switch (block.blockType) {
      case IssueBlockType.FEATURED.type:
      case IssueBlockType.RELATED.type:
        rows.push({
          ...place,
          type: 'articles',
          key: `articleSection_${blockIndex}`,
          block,
          firstArticleNumber: articleCount,
        });
        // Counts the hidden articles too: after a block of 8 the next one starts at 8, not at 5.
        articleCount += block.articles.length;
        isLong = block.articles.length > MAX_SHOWN_ARTICLES;
        break;
      case IssueBlockType.IMAGE.type:
        rows.push({ ...place, type: 'image', key, block });
        break;
      case IssueBlockType.GALLERY.type:
        rows.push({ ...place, type: 'gallery', key, block });
        break;
      case IssueBlockType.VIDEO.type:
        rows.push({ ...place, type: 'video', key, block });
        break;
      case IssueBlockType.CODE.type:
        rows.push({ ...place, type: 'code', key, block });
        break;
    }
    // The first two blocks bring an ad whatever their type or length, later ones when they hold
    // more than 5 articles. The ad after block 0 takes the first slot and the others share the
    // second; without slots the row stays, with its slot undefined.
    if (issue.blockAd !== true && (blockIndex < 2 || isLong)) {
      const slot = adSlots?.[blockIndex === 0 ? 0 : 1];
      rows.push({ type: 'ad', key: `advertisement${blockIndex + 1}`, slot });
    }
  }
  rows.push({ type: 'end', key: 'end' });
  return rows;
}
