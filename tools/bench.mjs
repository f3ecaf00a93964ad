import { spawnSync } from 'node:child_process';
import { installPackages, root } from './install.mjs';

installPackages();
const { chromium } = await import('playwright-core');
const { default: sharp } = await import('sharp');
const { findBrowser } = await import('./browser.mjs');
const { serveBuiltHost } = await import('./staticHost.mjs');
const { startBackend } = await import('../demo/backend/server.mjs');

const START_RUNS = 7;
const SCROLLED_ROWS = 1000;
const KEPT_ROWS = 2000;
const PAGE_ROWS = 20;
/** A long, quick fling; the second one only has to get there. */
const SCROLL_ROWS_PER_SECOND = 25;
const FILL_ROWS_PER_SECOND = 50;
/** A frame that takes longer than two refreshes of the screen is seen as a stutter. */
const LONG_FRAME_MS = 34;
const FEED = '/site-gateway/v2/rfeed';

/** The app and the yardstick: as many plain rows in the same browser. */
const app = {
  name: 'app',
  rowHeight: 380,
  page: '/app.html',
  row: '[data-testid="card"], [aria-label="更多選項"]',
};
const bare = { name: 'bare', rowHeight: 120, page: '/bare.html', row: '[data-testid="bare-row"]' };

const built = spawnSync(
  `${root}/node_modules/.bin/vite`,
  ['build', '--config', 'demo/host/vite.config.mjs', '--logLevel', 'error'],
  { cwd: root, env: { ...process.env, NODE_ENV: 'production' }, stdio: ['ignore', 'ignore', 'inherit'] },
);
if (built.status !== 0) process.exit(built.status ?? 1);

const backend = await startBackend({ port: 0, host: '127.0.0.1' });
const host = await serveBuiltHost(backend.origin);
const browser = await chromium.launch({
  executablePath: findBrowser(),
  args: ['--enable-precise-memory-info'],
});

const control = (rule) =>
  fetch(`${backend.origin}/__control`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(rule),
  });
// Nothing may lie over the feed.
await control({ id: 'intro', path: '/remote-content/pages/label/intro', body: {} });

/** The demo draws its pictures as vectors, which cost a browser far more than the photos of a real service. */
const drawing = await (await fetch(`${backend.origin}/images/photo/ferry/0-1600x1067.svg`)).arrayBuffer();
const photo = await sharp(Buffer.from(drawing)).resize(640).jpeg().toBuffer();

const median = (values) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)];

async function openPhone() {
  const context = await browser.newContext({
    viewport: { width: 393, height: 852 },
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile: true,
  });
  await context.route('**/images/**', (route) => route.fulfill({ contentType: 'image/jpeg', body: photo }));
  return { context, page: await context.newPage() };
}

const addressOf = ({ page }, rows) => `${host.origin}${page}?rows=${rows}`;

/** Milliseconds from the start of the page until its first row stands, which is when the boot splash fades. */
async function timeToFirstRow(page, subject, rows) {
  await page.goto('about:blank');
  await page.goto(addressOf(subject, rows), { waitUntil: 'commit' });
  return page.evaluate(
    (selector) =>
      new Promise((resolve) => {
        const look = () => {
          if (document.querySelector(selector)) resolve(performance.now());
          else requestAnimationFrame(look);
        };
        look();
      }),
    subject.row,
  );
}

async function measureStart() {
  const { context, page } = await openPhone();
  const { items } = await (await fetch(`${backend.origin}${FEED}`)).json();
  await timeToFirstRow(page, app, items.length);
  // Time to save the first page, which every later start shows.
  await page.waitForTimeout(2000);
  await control({ id: 'feed', path: FEED, delayMs: 60_000 });
  const times = { app: [], bare: [] };
  for (let run = 0; run < START_RUNS; run += 1) {
    for (const subject of run % 2 ? [app, bare] : [bare, app]) {
      times[subject.name].push(await timeToFirstRow(page, subject, items.length));
    }
  }
  await control({ id: 'feed', path: '/nothing' });
  await context.close();
  return {
    app: median(times.app),
    bare: median(times.bare),
    ratio: median(times.app.map((time, run) => time / times.bare[run])),
  };
}

/** A feed of that many rows, made of the demo's own articles, in pages as long as its own. */
async function fillFeed(count) {
  const items = [];
  for (let offset; items.length < count; ) {
    const query = offset ? `?offset=${offset}` : '';
    const reply = await (await fetch(`${backend.origin}${FEED}${query}`)).json();
    items.push(...reply.items);
    offset = reply.nextOffset;
  }
  const rows = items.slice(0, count).map((item, index) => {
    const id = 1_000_000 + index;
    return { ...item, id, data: item.data.articleId ? { ...item.data, articleId: id } : item.data };
  });
  const rules = [];
  for (let start = 0; start < count; start += PAGE_ROWS) {
    const next = start + PAGE_ROWS;
    const body = { items: rows.slice(start, next), nextOffset: next < count ? next : null };
    // The first page is the one that no other rule takes.
    rules.unshift({
      id: `page-${start}`,
      path: FEED,
      ...(start > 0 && { query: { offset: String(start) } }),
      body,
    });
  }
  await control({ rules });
}

/** Scrolls at an even pace until no more rows come; gives how long each frame took. */
const scrollThrough = (page, pixelsPerSecond) =>
  page.evaluate(
    (speed) =>
      new Promise((resolve) => {
        const lists = [...document.querySelectorAll('div')];
        const hiddenHeight = (element) => element.scrollHeight - element.clientHeight;
        const list = lists.reduce((one, other) => (hiddenHeight(other) > hiddenHeight(one) ? other : one));
        const frames = [];
        let last = performance.now();
        let movedAt = last;
        const step = (now) => {
          const duration = now - last;
          last = now;
          const before = list.scrollTop;
          list.scrollTop = before + (speed * Math.min(duration, 100)) / 1000;
          if (list.scrollTop > before) {
            movedAt = now;
            frames.push(duration);
          }
          if (now - movedAt < 1500) requestAnimationFrame(step);
          else resolve({ frames: frames.slice(1), end: list.scrollTop });
        };
        requestAnimationFrame(step);
      }),
    pixelsPerSecond,
  );

async function measureScrolling(subject, rows, rowsPerSecond) {
  const { context, page } = await openPhone();
  await timeToFirstRow(page, subject, rows);
  await page.waitForTimeout(1500);
  const { frames } = await scrollThrough(page, subject.rowHeight * rowsPerSecond);
  const session = await context.newCDPSession(page);
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  await context.close();
  const longFrames = frames.filter((duration) => duration > LONG_FRAME_MS).length;
  return { longPercent: (100 * longFrames) / frames.length, megabytes: usedSize / 1e6 };
}

const report = (title, appValue, bareValue, outcome, aim) =>
  console.log(`${title.padEnd(34)} app ${appValue}   bare ${bareValue}   ${outcome}   (aim: ${aim})`);

try {
  const start = await measureStart();
  report(
    'First row from the saved page',
    `${start.app.toFixed(0)} ms`,
    `${start.bare.toFixed(0)} ms`,
    `× ${start.ratio.toFixed(2)}`,
    'at most × 1.5',
  );

  await fillFeed(SCROLLED_ROWS);
  const scrolled = [];
  for (const subject of [bare, app])
    scrolled.push(await measureScrolling(subject, SCROLLED_ROWS, SCROLL_ROWS_PER_SECOND));
  const [bareScroll, appScroll] = scrolled.map(({ longPercent }) => longPercent);
  report(
    `Long frames over ${SCROLLED_ROWS} rows`,
    `${appScroll.toFixed(1)} %`,
    `${bareScroll.toFixed(1)} %`,
    `${(appScroll - bareScroll).toFixed(1)} points more`,
    'at most 5',
  );

  await fillFeed(KEPT_ROWS);
  const kept = [];
  for (const subject of [bare, app])
    kept.push(await measureScrolling(subject, KEPT_ROWS, FILL_ROWS_PER_SECOND));
  const [bareMemory, appMemory] = kept.map(({ megabytes }) => megabytes);
  report(
    `Memory after ${KEPT_ROWS} rows`,
    `${appMemory.toFixed(1)} MB`,
    `${bareMemory.toFixed(1)} MB`,
    `× ${(appMemory / bareMemory).toFixed(2)}`,
    'at most × 1.5',
  );
} finally {
  await browser.close();
  await Promise.all([host.close(), backend.close()]);
}
