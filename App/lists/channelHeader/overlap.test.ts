/*
 * Checks the share of a band that another rectangle covers: merely touching gives 0, half
 * overlapping 0.5, enclosing it 1.
 */
import { Dimensions, getOverlappingPercentage } from './overlap';

const band = new Dimensions(0, 100, 200, 100);

it.each([
  [new Dimensions(0, 0, 200, 100), 0],
  [new Dimensions(-10, 0, 400, 400), 1],
  [new Dimensions(0, 150, 200, 100), 0.5],
  [new Dimensions(300, 100, 50, 50), 0],
])('%j covers %d of the band', (fromView, share) => {
  expect(getOverlappingPercentage({ fromView, inView: band })).toBe(share);
});
