/**
 * Records analytics calls for tests to inspect; the functions that return promises resolve to
 * undefined.
 */
export const getAnalytics = jest.fn();
export const logEvent = jest.fn();
export const logScreenView = jest.fn(async () => undefined);
export const setUserId = jest.fn(async () => undefined);
export const setUserProperty = jest.fn(async () => undefined);
