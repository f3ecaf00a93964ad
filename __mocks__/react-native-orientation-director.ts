/**
 * The device reports portrait and never turns by itself; listeners get a subscription whose remove
 * does nothing.
 */
export const Orientation = { portrait: 1, landscapeLeft: 4, landscapeRight: 3, landscape: 7 };

export default {
  lockTo: jest.fn(),
  getInterfaceOrientation: jest.fn(async () => Orientation.portrait),
  listenForInterfaceOrientationChanges: jest.fn(() => ({ remove: jest.fn() })),
};
