/**
 * The in-app browser is available, and opening it resolves as cancelled straight away.
 */
export const InAppBrowser = {
  isAvailable: jest.fn(async () => true),
  open: jest.fn(async () => ({ type: 'cancel' })),
};
