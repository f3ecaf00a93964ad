/*
 * Drives a `HeaderMotion` with made-up scroll offsets and reads back how far the block has moved.
 * Fake timers stand in for the standstill wait and the animation frames, so a test decides when
 * the block settles.
 */
import type { Animated } from 'react-native';
import { motionMs } from '../../../platform/motion';
import { HeaderMotion } from './headerMotion';

// Passes durations through unchanged, which means full motion unless a test says otherwise.
jest.mock('../../../platform/motion', () => ({ motionMs: jest.fn((durationMs: number) => durationMs) }));

const D = 126;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function createHeader() {
  const motion = new HeaderMotion();
  // Has to come before any scroll: the distance starts at 0, and each shift is clamped to it.
  motion.setDistance(D);
  const scrollTo = (y: number) => motion.onScroll({ contentOffset: { y } });
  const shift = () => Number((motion.translateY as Animated.Value & { __getValue(): number }).__getValue());
  return { motion, scrollTo, shift };
}

test('the block follows the list one to one, both ways, until it is hidden or shown', () => {
  const { scrollTo, shift } = createHeader();
  // From 400 to 380 the block comes back by 20, from 126 hidden to 106. The -80 of an overscroll
  // counts as 0. Adding 0 turns -0 into 0, which Jest tells apart.
  const shifts = [60, 40, 400, 380, 0, -80, 10].map((y) => {
    scrollTo(y);
    return shift() + 0;
  });
  expect(shifts).toEqual([-60, -40, -D, -(D - 20), 0, 0, -10]);
});

// Half of 126 is 63, so 50 opens and 70 shuts.
test.each([
  ['shown stays', 0, 0],
  ['less than half hidden opens', 50, 0],
  ['more than half hidden shuts', 70, -D],
  ['hidden stays', 300, -D],
])('at the end of a drag a block that is %s', (_case, offset, expected) => {
  const { motion, scrollTo, shift } = createHeader();
  scrollTo(offset);
  motion.onScrollEndDrag();
  jest.runAllTimers();
  expect(shift() + 0).toBe(expected);
});

test('with reduced motion the block jumps, once the list stands still', () => {
  jest.mocked(motionMs).mockReturnValue(0);
  const { motion, scrollTo, shift } = createHeader();
  scrollTo(70);
  motion.onScrollEndDrag();
  expect(shift()).toBe(-70);
  // Moving during the wait cancels the jump that 70 had called for; 50 lies below 63, so the block
  // now opens.
  scrollTo(50);
  jest.runAllTimers();
  expect(shift() + 0).toBe(0);
  // The mock is shared by the whole module, so the changed answer would reach the later tests.
  jest.mocked(motionMs).mockImplementation((durationMs) => durationMs);
});

test('a list that coasts on takes the block along, and its standstill settles it', () => {
  const { motion, scrollTo, shift } = createHeader();
  scrollTo(50);
  motion.onScrollEndDrag();
  scrollTo(90);
  expect(shift()).toBe(-90);
  jest.runAllTimers();
  expect(shift()).toBe(-D);
});

test('a finger that rests in the next drag holds the block where it is', () => {
  const { motion, scrollTo, shift } = createHeader();
  scrollTo(20);
  motion.onScrollEndDrag();
  jest.runAllTimers();
  // Measured from the settled block: 0 + 60 - 20 leaves 40 hidden.
  scrollTo(60);
  jest.runAllTimers();
  expect(shift()).toBe(-40);
});

test('after a reset another list is measured from the last offset', () => {
  const { motion, scrollTo, shift } = createHeader();
  scrollTo(500);
  motion.reset();
  expect(shift() + 0).toBe(0);
  // 20 - 500 is negative and clamps to 0, but 20 becomes the new base, so 50 hides 30.
  scrollTo(20);
  expect(shift() + 0).toBe(0);
  scrollTo(50);
  expect(shift()).toBe(-30);
});

test('a block that is shut stays shut when it grows', () => {
  const { motion, scrollTo, shift } = createHeader();
  scrollTo(500);
  motion.setDistance(D + 24);
  expect(shift()).toBe(-D - 24);
});
