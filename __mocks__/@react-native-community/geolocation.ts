/**
 * Neither function does anything; getCurrentPosition calls no callback until a test gives it an
 * implementation.
 */
export default { setRNConfiguration: jest.fn(), getCurrentPosition: jest.fn() };
