import { badDrawings, type StartCounter } from '../../../platform/failedStarts';

/** A start has drawn well when the main UI has stood for this long. */
const WELL_DRAWN_MS = 5000;
/** After so many bad starts the saved state is taken for their cause. */
const BAD_STARTS = 2;

/** Tells the starts that failed to draw soon. A process that only ended early is none of them. */
export function createDrawingWatch(counter: StartCounter) {
  let hasFailed = false;
  let isOver = false;

  return {
    /** Whether this start does without what the services can send again. Only one start in a row does. */
    takeRecovery(): boolean {
      if (counter.read() < BAD_STARTS) return false;
      counter.write(0);
      return true;
    },
    /** Something failed to draw. It counts once for a start, and only soon after it. */
    noteFailure(): void {
      if (hasFailed || isOver) return;
      hasFailed = true;
      counter.write(counter.read() + 1);
    },
    /** The main UI has come up. Gives the function that stops waiting. */
    begin(): () => void {
      const timer = setTimeout(() => {
        isOver = true;
        if (!hasFailed && counter.read() > 0) counter.write(0);
      }, WELL_DRAWN_MS);
      return () => clearTimeout(timer);
    },
  };
}

export const drawingWatch = createDrawingWatch(badDrawings);
