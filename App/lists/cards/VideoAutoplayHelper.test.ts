/*
 * Checks that the search for the next video starts after the ended row, takes the nearest match
 * and ends four rows on, so from row 10 it can reach row 14 but not row 15.
 */
import { VideoAutoplayHelper } from './VideoAutoplayHelper';

it.each([
  [[12], 12],
  [[14, 13], 13],
  [[10, 15], undefined],
])('moves on from row 10 when rows %j can play', (playable, target) => {
  const scrollToIndex = jest.fn();
  const isItemPlayable = (index: number) => playable.includes(index);
  new VideoAutoplayHelper({ flatListRef: { current: { scrollToIndex } }, isItemPlayable }).onVideoStop(10);
  expect(scrollToIndex.mock.calls.map(([{ index }]) => index)).toEqual(target ? [target] : []);
});
