import { createSlottedStorage, type StorageSlot } from './slottedStorage';

function createDisk() {
  const contents = [new Map<string, string>(), new Map<string, string>()];
  let writtenShare = 1;
  const slot = (content: Map<string, string>): StorageSlot => ({
    read: async (key) => content.get(key) ?? null,
    write: async (key, text) => {
      content.set(key, text.slice(0, text.length * writtenShare));
      if (writtenShare < 1) throw new Error('power lost');
    },
  });
  return {
    start: () => createSlottedStorage(async () => [slot(contents[0]), slot(contents[1])]),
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
    for (const text of ['first', 'second', 'third']) await storage.setItem('root', text);

    disk.cutOffWritesAt(share);
    await expect(storage.setItem('root', 'never complete')).rejects.toThrow('power lost');
    // A second attempt of the same process may not touch the good slot either.
    await expect(storage.setItem('root', 'nor this one')).rejects.toThrow('power lost');
    expect(await disk.start().getItem('root')).toBe('third');

    disk.cutOffWritesAt(1);
    await disk.start().setItem('root', 'fourth');
    expect(await disk.start().getItem('root')).toBe('fourth');
  },
);

it('ends with the last of several texts written at once', async () => {
  const disk = createDisk();
  const storage = disk.start();
  await Promise.all(['1', '2', '3', '4', '5'].map((text) => storage.setItem('root', text)));
  expect(await storage.getItem('root')).toBe('5');
  expect(await disk.start().getItem('root')).toBe('5');
  expect(await storage.getItem('other')).toBeNull();
});
