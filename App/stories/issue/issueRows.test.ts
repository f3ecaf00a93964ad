/*
 * Checks the rows that an issue's blocks turn into: where ads stand, which slot they take, and how
 * articles and menu entries are numbered. Small builders make the blocks, and the rows are
 * flattened to their keys so that a whole page is compared at once.
 */
import type { ArticlesBlock, IssueBlock, IssueRecord } from '../issueRecord';
import { getIssueRows, getMenuTabs } from './issueRows';

const articles = (count: number, fields: Partial<ArticlesBlock> = {}): IssueBlock => ({
  blockType: 'related',
  articles: Array.from(
    { length: count },
    (_, id) => ({ id: String(id), type: 'article', data: {} }) as never,
  ),
  ...fields,
});
const image: IssueBlock = { blockType: 'image', image: {} };
const gallery: IssueBlock = { blockType: 'gallery', images: [], title: 'G', menuTabId: 'g' };
const unknown = { blockType: 'poll' } as unknown as IssueBlock;
const slots = [1, 2].map((number) => ({ adTag: `_${number}`, sizes: [] }));

/**
 * An ad's key is joined with the tag of its slot: 'advertisement1_1' is the ad after the first
 * block, filled from the first slot.
 */
const keys = (blocks: IssueBlock[], fields: Partial<IssueRecord> = {}) =>
  getIssueRows({ issueId: 1, blocks, ...fields }, slots).map((row) =>
    row.type === 'ad' ? `${row.key}${row.slot?.adTag}` : row.key,
  );

// In the first case blocks 0 and 1 bring ads by their place and block 4 by its six articles, while
// the gallery and the three articles of block 3 bring none.
test.each([
  [
    'after the first two blocks and after long ones',
    [image, articles(8), gallery, articles(3), articles(6)],
    'cover common0 advertisement1_1 articleSection_1 advertisement2_2 common2 articleSection_3 articleSection_4 advertisement5_2 end',
  ],
  [
    'after a block that is not drawn',
    [unknown, image],
    'cover advertisement1_1 common1 advertisement2_2 end',
  ],
])('ads stand %s', (_name, blocks, expected) => {
  expect(keys(blocks).join(' ')).toBe(expected);
});

test('an issue may keep ads away', () => {
  expect(keys([image, articles(8)], { blockAd: true })).toEqual([
    'cover',
    'common0',
    'articleSection_1',
    'end',
  ]);
});

// The untitled image takes no menu number, so the gallery gets 1; the last block starts at 8
// because all eight articles before it count.
test('articles are counted across the issue, shown or not; the menu names titled blocks', () => {
  const blocks = [articles(8, { title: 'A', menuTabId: 'a' }), image, gallery, articles(2)];
  const issue = { issueId: 1, blocks, menu: { type: 'stickyHorizontal' }, blockAd: true };
  expect(getIssueRows(issue)).toMatchObject([
    { type: 'cover' },
    { type: 'menu' },
    { type: 'articles', firstArticleNumber: 0, menuIndex: 0 },
    { type: 'image', menuIndex: -1 },
    { type: 'gallery', menuIndex: 1 },
    { type: 'articles', firstArticleNumber: 8, menuIndex: -1 },
    { type: 'end' },
  ]);
  expect(getMenuTabs(issue).map(({ menuTabId }) => menuTabId)).toEqual(['a', 'g']);
});
