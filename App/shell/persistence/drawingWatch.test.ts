/*
 * Plays rows of app starts against one shared counter and checks which of them recover. Each start
 * gets a new watch, as a new process would, while the count lives on between them.
 */
import { createDrawingWatch } from './drawingWatch';

type Start = 'fails' | 'fails twice' | 'is cut off' | 'draws well' | 'fails late';

/** Tells of each start whether it did without what the services can send again. */
function run(starts: Start[]) {
  let count = 0;
  const counter = {
    read: () => count,
    write: (next: number) => {
      count = next;
    },
  };
  return starts.map((start) => {
    const watch = createDrawingWatch(counter);
    const isRecovery = watch.takeRecovery();
    // Leaves before `begin`, so no timer clears the count: fails, cut off, fails counts 1, 1, 2,
    // and the start at index 3 recovers.
    if (start === 'is cut off') return isRecovery;
    const end = watch.begin();
    if (start.startsWith('fails') && start !== 'fails late') watch.noteFailure();
    if (start === 'fails twice') watch.noteFailure();
    // Twice the wait of `begin`: a start without a failure has cleared the count by now, and a
    // later failure is ignored.
    jest.advanceTimersByTime(10_000);
    if (start === 'fails late') watch.noteFailure();
    end();
    return isRecovery;
  });
}

it.each<[Start[], number[]]>([
  [['fails', 'fails', 'draws well', 'draws well'], [2]],
  [['fails', 'is cut off', 'fails', 'draws well'], [3]],
  [['fails twice', 'draws well', 'fails', 'draws well'], []],
  [['is cut off', 'is cut off', 'is cut off'], []],
  [['fails late', 'fails late', 'fails late'], []],
  // What fails for another reason doesn't cost the caches of every start.
  [
    ['fails', 'fails', 'fails', 'fails', 'fails'],
    [2, 4],
  ],
])('of the starts %j, %j recover', (starts, recoveries) => {
  jest.useFakeTimers();
  expect(run(starts).flatMap((isRecovery, index) => (isRecovery ? index : []))).toEqual(recoveries);
});
