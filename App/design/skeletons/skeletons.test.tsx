/*
 * Renders the list placeholders and counts the components they draw, looked up by component type.
 */
import { render, screen } from '@testing-library/react-native';
import {
  ArticleListSkeleton,
  ArticleVideoListSkeleton,
  ListSkeleton,
  MemberZoneEventCardSkeleton,
  MemberZoneListSkeleton,
  MemberZoneMemberCardSkeleton,
  MemberZonePointCardSkeleton,
  OttListSkeleton,
  Skeleton,
  VideoSkeleton,
} from '.';

// One row fewer than asked for, and none once the number falls to 1 or below.
test.each([
  [10, 9],
  [1, 0],
  [-2, 0],
])('a list for %s items draws %s rows', async (itemNumber, rows) => {
  await render(<ArticleListSkeleton itemNumber={itemNumber} />);
  expect(screen.UNSAFE_queryAllByType(ListSkeleton)).toHaveLength(rows);
});

// The 'article' entry has no placeholder, so five entries must give four components, one of each
// kind.
test('a mixed list draws each placeholder by its type and skips others', async () => {
  const types = ['skeletonArticle', 'skeletonCard', 'skeletonOttVideo', 'article', 'skeletonVideo'];
  await render(
    <ArticleVideoListSkeleton itemData={types.map((type, index) => ({ type, data: index + 1 }))} />,
  );
  for (const drawn of [ListSkeleton, Skeleton, OttListSkeleton, VideoSkeleton]) {
    expect(screen.UNSAFE_queryAllByType(drawn)).toHaveLength(1);
  }
});

// After the label come the expected numbers of member cards, point cards, event cards and subtitle
// bands, in the order of the array below. Only 'reward' shows bands, and an unknown label draws
// nothing.
test.each([
  ['recommend', 4, 0, 0, 0],
  ['reward', 4, 0, 0, 4],
  ['point', 0, 7, 0, 0],
  ['event', 0, 0, 6, 0],
  ['other', 0, 0, 0, 0],
])('the member zone tab %s', async (tabLabel, ...counts) => {
  await render(<MemberZoneListSkeleton tabLabel={tabLabel} />);
  expect([
    screen.UNSAFE_queryAllByType(MemberZoneMemberCardSkeleton).length,
    screen.UNSAFE_queryAllByType(MemberZonePointCardSkeleton).length,
    screen.UNSAFE_queryAllByType(MemberZoneEventCardSkeleton).length,
    screen.queryAllByTestId('subtitle-band').length,
  ]).toEqual(counts);
});
