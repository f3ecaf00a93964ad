/**
 * Push messaging with real bookkeeping for tags only: adding and removing change this shared
 * record, and getTags returns a copy, so a result read earlier stays as it was. Clearing the mocks
 * does not empty the record.
 */
const tags: Record<string, string> = {};

export const OneSignal = {
  initialize: jest.fn(),
  InAppMessages: { addTrigger: jest.fn() },
  Notifications: {
    addEventListener: jest.fn(),
    removeEventListener: jest.fn(),
    requestPermission: jest.fn(async () => true),
  },
  User: {
    pushSubscription: { getIdAsync: jest.fn(async () => 'test-subscription') },
    getTags: jest.fn(async () => ({ ...tags })),
    addTag: jest.fn((name: string, value: string) => {
      tags[name] = value;
    }),
    removeTag: jest.fn((name: string) => {
      delete tags[name];
    }),
  },
};
