/**
 * In-memory storage keyed by file id; an id exists once createMMKV has been called with it.
 */
const files: Record<string, Map<string, string>> = {};

export const existsMMKV = jest.fn((id: string) => id in files);

export const createMMKV = jest.fn(({ id }: { id: string }) => {
  // A second instance with the same id shares the first one's entries.
  files[id] ??= new Map();
  const file = files[id];
  return {
    getString: (key: string) => file.get(key),
    set: (key: string, text: string) => file.set(key, text),
    // Counts the UTF-8 bytes of the values, not the keys: 'ab' and 'é' give 2 + 2 = 4.
    get byteSize() {
      return Buffer.byteLength([...file.values()].join(''));
    },
    trim: jest.fn(),
  };
});
