import type { failedStarts as AndroidFailedStarts } from './failedStarts';

const COUNT = 'failedStarts';

export const failedStarts: typeof AndroidFailedStarts = {
  read: () => Number(localStorage.getItem(COUNT) ?? 0),
  write: (count) => localStorage.setItem(COUNT, String(count)),
};
