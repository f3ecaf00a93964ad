/**
 * The splash screen's hide resolves at once and can be checked as a spy.
 */
export default { hide: jest.fn(async () => undefined) };
