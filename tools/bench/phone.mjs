import { chromium } from 'playwright-core';
import { findBrowser } from '../browser.mjs';

/** As fast as a thumb flings a list. */
export const ROWS_PER_SECOND = 8;
const FRAMES_PER_SECOND = 60;

/** The app, and the page that shows how fast the machine is at the moment. */
export const app = { page: '/app.html', row: '[aria-label="更多選項"]', rowHeight: 380 };
export const control = { page: '/control.html', row: '[data-testid="control-row"]', rowHeight: 345 };

export const startBrowser = () =>
  chromium.launch({
    executablePath: findBrowser(),
    args: ['--enable-precise-memory-info', '--disable-background-networking'],
  });

/** One phone with a cache and a memory of its own, its processor so many times slower than the machine's. */
export async function openPhone(browser, origin, slowdown) {
  const context = await browser.newContext({
    viewport: { width: 393, height: 852 },
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile: true,
  });
  await context.addInitScript(offerFindList);
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  const slowDown = (rate = slowdown) => session.send('Emulation.setCPUThrottlingRate', { rate });

  return {
    page,
    slowDown,
    close: () => context.close(),

    /** Milliseconds from the start of the page until its first row stands. */
    async start(subject) {
      await slowDown();
      await page.goto('about:blank');
      await page.goto(`${origin}${subject.page}`, { waitUntil: 'commit' });
      const time = await page.evaluate(
        (selector) =>
          new Promise((resolve, reject) => {
            setTimeout(() => reject(new Error(`No ${selector} after a minute`)), 60_000);
            const look = () => {
              // The introduction of a new app.
              document.querySelector('[aria-label="onboard-cancel"]')?.click();
              if (document.querySelector(selector)) resolve(performance.now());
              else requestAnimationFrame(look);
            };
            look();
          }),
        subject.row,
      );
      await slowDown(1);
      return time;
    },

    /**
     * Milliseconds that the page's own thread works for a start. What other programs took of the processor
     * doesn't count.
     */
    async workOfStart(subject) {
      await session.send('Performance.enable', { timeDomain: 'threadTicks' });
      await this.start(subject);
      const { metrics } = await session.send('Performance.getMetrics');
      return 1000 * metrics.find(({ name }) => name === 'TaskDuration').value;
    },

    /** How much the app has saved, in megabytes. */
    savedMegabytes: () => page.evaluate(measureSaved),

    async megabytes() {
      await session.send('HeapProfiler.collectGarbage');
      return (await session.send('Runtime.getHeapUsage')).usedSize / 1e6;
    },

    /**
     * Scrolls past so many rows, equally far in each frame; gives the milliseconds of work that each frame
     * made. What other programs took of the processor doesn't count, so a busy machine finds much the same.
     */
    async scroll(subject, rows) {
      const events = [];
      const collect = ({ value }) => events.push(...value);
      session.on('Tracing.dataCollected', collect);
      const traceConfig = { includedCategories: ['toplevel', 'cc', 'devtools.timeline'] };
      await session.send('Tracing.start', { transferMode: 'ReportEvents', traceConfig });
      await page.evaluate(scrollEvenly, {
        distance: rows * subject.rowHeight,
        step: (ROWS_PER_SECOND * subject.rowHeight) / FRAMES_PER_SECOND,
      });
      const traced = new Promise((resolve) => session.once('Tracing.tracingComplete', resolve));
      await session.send('Tracing.end');
      await traced;
      session.off('Tracing.dataCollected', collect);
      return workOfFrames(events).map((work) => slowdown * work);
    },

    /** Goes to about that many rows before the end at once, however high the rows turn out to be. */
    goBeforeEnd: (subject, rows) => page.evaluate(jumpBeforeEnd, rows * subject.rowHeight),

    /** Goes to a row at once. */
    goToRow: (subject, row) => page.evaluate(jumpTo, row * subject.rowHeight),

    /** Loads the feed of that many rows to its end. */
    async load(subject, rows) {
      // The end of the first page, however many ads stand in it.
      await this.goToRow(subject, rows);
      await page.waitForFunction(
        (height) => globalThis.findList().scrollHeight > height,
        0.8 * rows * subject.rowHeight,
        { timeout: 60_000 },
      );
    },
  };
}

/** Adds up the tasks of the page's own thread between one frame and the next. */
function workOfFrames(events) {
  const isFrame = ({ name, ph }) => name === 'ProxyMain::BeginMainFrame' && ph === 'X';
  const frameEvents = events.filter(isFrame).sort((one, other) => one.ts - other.ts);
  const thread = frameEvents.at(-1);
  const tasks = events
    .filter(
      ({ name, pid, tid }) =>
        name === 'ThreadControllerImpl::RunTask' && pid === thread.pid && tid === thread.tid,
    )
    .sort((one, other) => one.ts - other.ts);
  const starts = frameEvents.filter(({ pid, tid }) => pid === thread.pid && tid === thread.tid);
  const work = starts.map(() => 0);
  let frame = 0;
  for (const { ts, dur, tdur = 0 } of tasks) {
    while (frame < starts.length - 1 && ts + dur > starts[frame + 1].ts) frame += 1;
    work[frame] += tdur / 1000;
  }
  return work.slice(1, -1);
}

// The functions below run in the page, which knows nothing of this file.

/** The list with the most rows; a skeleton under it doesn't count. */
function offerFindList() {
  const hiddenHeight = ({ scrollHeight, clientHeight }) => scrollHeight - clientHeight;
  globalThis.findList = () =>
    [...document.querySelectorAll('div')]
      .filter((element) => !element.closest('[aria-hidden=true]'))
      .reduce((one, other) => (hiddenHeight(other) > hiddenHeight(one) ? other : one));
}

async function measureSaved() {
  const settled = (request) => new Promise((resolve) => (request.onsuccess = () => resolve(request.result)));
  const database = await settled(indexedDB.open('zelo'));
  const entries = await settled(database.transaction('texts').objectStore('texts').getAll());
  database.close();
  return entries.reduce((sum, { byteLength = 0 }) => sum + byteLength, 0) / 1e6;
}

function jumpTo(offset) {
  globalThis.findList().scrollTop = offset;
}

function jumpBeforeEnd(distance) {
  const list = globalThis.findList();
  list.scrollTop = list.scrollHeight - list.clientHeight - distance;
}

function scrollEvenly({ distance, step }) {
  const list = globalThis.findList();
  return new Promise((resolve) => {
    let moved = 0;
    const move = () => {
      list.scrollTop += step;
      moved += step;
      if (moved < distance) requestAnimationFrame(move);
      else resolve();
    };
    requestAnimationFrame(move);
  });
}
