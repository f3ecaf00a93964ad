/**
 * Cookie calls resolve at once and store nothing, so setting a cookie does not change the header.
 */
export default {
  getCookieHeader: jest.fn(async () => ''),
  clearByName: jest.fn(async () => true),
  setFromResponse: jest.fn(async () => true),
};
