/**
 * Sharing succeeds at once, naming a mail app as the target.
 */
export default { open: jest.fn(async () => ({ success: true, message: 'com.example.mail' })) };
