/**
 * Only copying has a default result; the other file functions return undefined until a test sets
 * them.
 */
export default {
  fs: {
    dirs: { CacheDir: '/cache', DocumentDir: '/documents' },
    cp: jest.fn(async () => true),
    exists: jest.fn(),
    stat: jest.fn(),
    unlink: jest.fn(),
    writeFile: jest.fn(),
  },
  config: jest.fn(),
};
