/*
 * Tests the slotted storage against a simulated disk, and the device's storage against mocked
 * files. The disk's contents outlive start(), so calling it again acts as a restart of the app
 * that knows only what was written. Cut-off writes, overlapping writes and damaged files are
 * played through this way.
 */
import { createMMKV, type MMKV } from 'react-native-mmkv';
import { createSlottedStorage } from './slottedStorage';
import { storage } from './storage';

function createDisk() {
  const contents = new Map<string, string>();
  let writtenShare = 1;
  const read = jest.fn(async (name: string) => contents.get(name) ?? null);
  return {
    contents,
    read,
    start: () => {
      const storage = createSlottedStorage(async () => ({
        read,
        write: async (name, text) => {
          // Stores the beginning, then fails. At 0.3, "4:14:never complete" shrinks to "4:14:",
          // whose stated length of 14 gives it away as damaged.
          contents.set(name, text.slice(0, text.length * writtenShare));
          if (writtenShare < 1) throw new Error('power lost');
        },
      }));
      return {
        get: async (...keys: string[]) => Object.fromEntries(await storage.getItems(keys)),
        set: (texts: Record<string, string>) => storage.setItems(new Map(Object.entries(texts))),
      };
    },
    cutOffWritesAt: (share: number) => {
      writtenShare = share;
    },
  };
}

it.each([0, 0.3, 0.99])(
  'keeps the previous text when a write is cut off at %p of its length',
  async (share) => {
    const disk = createDisk();
    const storage = disk.start();
    for (const text of ['first', 'second', 'third']) await storage.set({ app: text });

    // The three texts went to a, b and a, so "third" stands in a and both failing attempts must go
    // to b.
    disk.cutOffWritesAt(share);
    await expect(storage.set({ app: 'never complete' })).rejects.toThrow('power lost');
    // A second attempt of the same process may not touch the good file either.
    await expect(storage.set({ app: 'nor this one' })).rejects.toThrow('power lost');
    expect(await disk.start().get('app')).toEqual({ app: 'third' });

    disk.cutOffWritesAt(1);
    await disk.start().set({ app: 'fourth' });
    expect(await disk.start().get('app')).toEqual({ app: 'fourth' });
  },
);

it('ends with the last of several texts written at once', async () => {
  const disk = createDisk();
  const storage = disk.start();
  await Promise.all(['1', '2', '3', '4', '5'].map((text) => storage.set({ app: text })));
  expect(await storage.get('app', 'other')).toEqual({ app: '5' });
  expect(await disk.start().get('app')).toEqual({ app: '5' });
});

it('reads one file for each text, and does without a damaged one or a damaged index', async () => {
  const disk = createDisk();
  await disk.start().set({ app: 'old', session: 'old' });
  await disk.start().set({ app: 'new' });
  // Forgets the reads of the earlier starts, so that only those of the next one are counted.
  disk.read.mockClear();
  expect(await disk.start().get('app', 'session')).toEqual({ app: 'new', session: 'old' });
  // The second text of app went to b, while session has only its first, in a.
  expect(disk.read.mock.calls.flat()).toEqual(['index', 'app.b', 'session.a']);

  // Without an index both slots are read, and the higher sequence number wins.
  disk.contents.set('index', '[["app"');
  expect(await disk.start().get('app', 'session')).toEqual({ app: 'new', session: 'old' });
  disk.contents.delete('app.b');
  expect(await disk.start().get('app')).toEqual({ app: 'old' });
});

it("writes to the device's files, and trims those that had to grow", async () => {
  // Writes alternate between two files, so each length comes twice to reach both.
  for (const length of [10, 10, 3000, 3000, 5000, 5000, 2000, 2000, 6000, 6000]) {
    await storage.setItems(new Map([['app', '天'.repeat(length)]]));
  }
  expect(await storage.getItems(['app', 'other'])).toEqual(new Map([['app', '天'.repeat(6000)]]));
  const trims = jest.mocked(createMMKV).mock.calls.map(([options], index) => {
    const file: MMKV = jest.mocked(createMMKV).mock.results[index].value;
    return [options?.id.split('-').at(-1), jest.mocked(file.trim).mock.calls.length];
  });
  expect(Object.fromEntries(trims)).toMatchObject({ 'app.a': 2, 'app.b': 2, index: 0 });
});
