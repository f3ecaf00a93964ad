/*
 * Keeps both start counters in localStorage as decimal text; one that was never written reads as
 * 0.
 */
import type { StartCounter } from './failedStarts';

const createCounter = (name: string): StartCounter => ({
  read: () => Number(localStorage.getItem(name) ?? 0),
  write: (count) => localStorage.setItem(name, String(count)),
});

export const failedStarts = createCounter('failedStarts');
export const badDrawings = createCounter('badDrawings');
