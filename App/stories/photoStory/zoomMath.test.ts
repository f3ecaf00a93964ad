/*
 * Checks the pure placement functions behind pinching and dragging: `follow` while the fingers
 * move, `settle` once they let go.
 */
import { follow, settle, WHOLE, zoomAt } from './zoomMath';

const content = { width: 400, height: 200 };
const area = { width: 400, height: 800 };
const limits = { content, area, maxScale: 10 };

test('what lies between the fingers stays there', () => {
  const point = { x: 100, y: -50 };
  const from = { centre: point, distance: 100 };
  const pinched = follow(WHOLE, from, { centre: point, distance: 300 }, limits);
  expect(pinched.scale).toBe(3);
  // 100 - (100 - 0) * 3 = -200, within the edge of (400 * 3 - 400) / 2 = 400, so nothing resists.
  // Vertically the picture is still lower than the area and is held back, so only x returns to 0
  // exactly.
  expect(pinched.x).toBe(-200);
  expect(zoomAt(pinched, 1, point)).toMatchObject({ scale: 1, x: 0 });
});

test.each([
  ['too small', { scale: 0.5, x: 30, y: 10 }, WHOLE],
  ['too big', { scale: 20, x: 0, y: 0 }, { scale: 10, x: 0, y: 0 }],
  ['past its edge', { scale: 2, x: 500, y: 0 }, { scale: 2, x: 200, y: 0 }],
  ['with room above and below', { scale: 2, x: 0, y: 90 }, { scale: 2, x: 0, y: 0 }],
])('a picture left %s comes back', (_name, left, expected) => {
  expect(settle(left, content, area, 10)).toEqual(expected);
});

test('nothing grows before the picture has loaded', () => {
  const point = { x: 0, y: 0 };
  const pinched = follow(
    WHOLE,
    { centre: point, distance: 10 },
    { centre: point, distance: 20 },
    { ...limits, maxScale: 1 },
  );
  // The pinch itself gives slightly, to 1 + (2 - 1) * 0.35 = 1.35.
  expect(settle(pinched, content, area, 1)).toEqual(WHOLE);
});
