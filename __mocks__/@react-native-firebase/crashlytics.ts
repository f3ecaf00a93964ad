/**
 * Crash reporting that sends nothing; recordError is a spy that tests can inspect.
 */
export const getCrashlytics = () => ({});
export const setAttributes = jest.fn(async () => null);
export const setUserId = jest.fn(async () => null);
export const recordError = jest.fn();
