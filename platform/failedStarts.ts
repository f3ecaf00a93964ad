import { createMMKV } from 'react-native-mmkv';

const COUNT = 'failedStarts';

/** How many starts in a row could not read the storage key. It lies outside the storage that the key opens. */
export const failedStarts = {
  read: (): number => Number(createMMKV({ id: 'start' }).getString(COUNT) ?? 0),
  write: (count: number): void => createMMKV({ id: 'start' }).set(COUNT, String(count)),
};
