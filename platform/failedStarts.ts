import { createMMKV } from 'react-native-mmkv';

/** Counts over several starts. It lies outside the storage that the key opens. */
const createCounter = (name: string) => ({
  read: (): number => Number(createMMKV({ id: 'start' }).getString(name) ?? 0),
  write: (count: number): void => createMMKV({ id: 'start' }).set(name, String(count)),
});
export type StartCounter = ReturnType<typeof createCounter>;

/** How many starts in a row could not read the storage key. */
export const failedStarts = createCounter('failedStarts');

/** How many starts have failed to draw since one drew well. */
export const badDrawings = createCounter('badDrawings');
