/*
 * Checks how raw feed items become list rows, calling the real converters without mocks. The cases
 * cover the row type and id, items that are dropped, the conversion of an article's fields, and
 * the two promotion layouts.
 */
import { getReactionList, handleArticleData, handleFeedItems } from './feedItems';

// Each item also has the outer id 77. Only the businessUnit row takes it; the others must find
// theirs in the data.
it.each([
  [1, 'article', { articleId: 12 }, '12'],
  ['zelopgc_photostory', 'article', { articleId: 12 }, '12'],
  ['zelopgc_videostory', 'videostory', { articleId: 12 }, '12'],
  [2, 'issue', { issueId: 3 }, '3'],
  ['businessUnit', 'buCard', { title: 'x' }, '77'],
  ['imagePromotion', 'promotionItem', { sourceId: 5 }, '5'],
])('makes of a feed item of type %s a row of type "%s"', (type, rowType, data, id) => {
  expect(handleArticleData({ type, id: 77, data })).toMatchObject({ type: rowType, id });
});

it('leaves out what lists cannot show', () => {
  // Three ways to be dropped: a type without a row, a null item, and an article without an id.
  expect(handleFeedItems([{ type: 3, data: {} }, null, { type: 1, data: {} }])).toEqual([]);
  expect(handleFeedItems(undefined)).toEqual([]);
});

it('reads an article of a feed', () => {
  const row = handleArticleData({
    type: 'zelopgc_article',
    data: {
      articleId: 12,
      isSponsored: 1,
      isFeatured: 2,
      mainImage: { mediaId: 4, originalWidth: 10, originalHeight: 5, cdnUrl: 'a' },
      video: { type: 'youtube' },
      socialReactions: [{ reactionId: 'like', totalCount: 1 }],
    },
  });
  // Only 1 counts as true, so isFeatured 2 turns into false. The video keeps isSponsored as the
  // raw number 1, because it is copied from the feed item before conversion.
  expect(row?.data).toMatchObject({
    articleId: '12',
    isSponsored: true,
    isFeatured: false,
    mainImage: { media_id: '4', width: 10, height: 5, caption: '', cdnUrl: 'a' },
    thumbnails: [],
    video: { duration: 0, isSponsored: 1 },
  });
  expect(getReactionList(row ? [row] : [])).toEqual([
    { refId: 'article/12', reactions: [{ reactionId: 'like', totalCount: 1 }] },
  ]);
});

it('reads both layouts of a promotion', () => {
  const dataOf = (data: { type: string }) => handleArticleData({ type: data.type, data })?.data;
  const [actionButton, leftButton, rightButton] = ['a', 'l', 'r'].map((text) => ({ text }));
  // The buttons are spread in because TypeScript would refuse them as unknown properties if
  // written directly in the literal.
  expect(dataOf({ type: 'multiTextFieldPromotion', ...{ actionButton } })).toMatchObject({
    displayMode: 'small_card',
    actionButtonMain: actionButton,
    textFields: [],
  });
  expect(dataOf({ type: 'imagePromotion', ...{ leftButton, rightButton } })).toMatchObject({
    displayMode: 'big_card',
    actionButtonMain: rightButton,
    actionButtonOther: leftButton,
    image: '',
  });
});
