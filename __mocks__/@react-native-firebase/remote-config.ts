/**
 * Remote config that activates nothing new and holds no values, unless a test overrides it.
 */
export const fetchAndActivate = jest.fn(async () => false);
export const getAll = jest.fn(() => ({}));
export const getRemoteConfig = jest.fn(() => ({}));
