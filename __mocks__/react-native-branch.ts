/**
 * Branch calls do nothing; subscribe returns a function, so callers can unsubscribe.
 */
export default { openURL: jest.fn(), setIdentity: jest.fn(), subscribe: jest.fn(() => jest.fn()) };
