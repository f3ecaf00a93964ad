import { spawnSync } from 'node:child_process';
import { installPackages, root } from './install.mjs';

installPackages();
const { startBackend } = await import('../demo/backend/server.mjs');
const { openAndroidPhone } = await import('./bench/android/phone.mjs');
const { scrollLongRead, timeTaps } = await import('./bench/article.mjs');
const { steerBackend } = await import('./bench/feed.mjs');
const { app, control, openPhone, ROWS_PER_SECOND, startBrowser } = await import('./bench/phone.mjs');
const { serveBuiltHost } = await import('./staticHost.mjs');

/** All limits are meant for a phone whose processor needs that long to start the plain page. */
const PHONE_WORK_MS = 165;
/** Enough for a steady median on a machine that does other things too. */
const STARTS = 9;
/** A processor's speed may double or halve within seconds: its usual one shows over a longer time. */
const PLAIN_STARTS = 30;
const PLAIN_PAUSE_MS = 200;
/** The browser keeps the compiled code of a page only after a few visits. */
const WARM_UP_STARTS = 3;
const SCROLLS = 3;
/** A machine that other programs slow down for a while misses limits now and then; a slower app always does. */
const TRIES = 3;
const LATE_MS = 300;
/** A frame that takes longer than two refreshes of the screen is seen as a stutter. */
const LONG_FRAME_MS = 34;
/** Time for the app to load its feed and save it. */
const SETTLE_MS = 4000;

const median = (values) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)];
const sum = (values) => values.reduce((total, value) => total + value, 0);

let hasMissed = false;
let isTooSlow = false;
function report(title, value, limit, unit, controlValue, digits = 0) {
  const isMet = value <= limit;
  hasMissed ||= !isMet && !isTooSlow;
  const verdict = isMet ? '✓' : '✗';
  const amount = `${value.toFixed(digits)} ${unit}`.padStart(10);
  const beside = controlValue === undefined ? '' : `   (${controlValue})`;
  console.log(
    `${isTooSlow ? ' ' : verdict} ${title.padEnd(46)}${amount}   at most ${limit} ${unit}${beside}`,
  );
}

/** How many times slower the processor must be for such a phone. Below 1 the machine itself is too slow. */
async function findSlowdown({ openPhone }) {
  const phone = await openPhone();
  for (let run = 0; run < WARM_UP_STARTS; run += 1) await phone.start(control);
  const work = [];
  for (let run = 0; run < PLAIN_STARTS; run += 1) {
    work.push(await phone.workOfStart(control));
    await phone.page.waitForTimeout(PLAIN_PAUSE_MS);
  }
  await phone.close();
  return PHONE_WORK_MS / median(work);
}

/** First cards with instant and with late replies; these also when the audience segments are due anew. */
async function measureLateReplies({ openPhone, service }) {
  const phone = await openPhone();
  for (const subject of [control, app]) {
    await phone.start(subject);
    await phone.page.waitForTimeout(SETTLE_MS);
  }
  await service.outdateSegments();
  const duePhone = await openPhone();
  await duePhone.start(app);
  await duePhone.page.waitForTimeout(SETTLE_MS);
  const found = { control: [], instant: [], late: [], due: [] };
  for (let run = 0; run < STARTS; run += 1) {
    found.control.push(await phone.start(control));
    found.instant.push(await phone.start(app));
    await service.delayReplies(LATE_MS);
    found.late.push(await phone.start(app));
    found.due.push(await duePhone.start(app));
    await service.delayReplies(0);
  }
  await Promise.all([phone.close(), duePhone.close()]);
  const [late, instant, due] = [median(found.late), median(found.instant), median(found.due)];
  const beside = `control ${median(found.control).toFixed(0)} ms`;
  report(`First card, replies ${LATE_MS} ms late`, late, 900, 'ms', beside);
  report('  times that with instant replies', late / instant, 1.1, '×', `${instant.toFixed(0)} ms`, 2);
  report('  with segments due, times that without', due / late, 1.25, '×', `${due.toFixed(0)} ms`, 2);
}

/** Work of the Android bundle. Node can't be slowed, so its times are. */
async function measureAndroid({ origin, slowdown }) {
  const phone = await openAndroidPhone(origin);
  const starts = [];
  for (let run = 0; run < STARTS; run += 1) starts.push(await phone.start());
  phone.close();
  const medianOf = (name) => slowdown * median(starts.map((start) => start[name]));
  report('Android: work to the first cards', medianOf('startMs'), 2800, 'ms');
  report('Android: an action', medianOf('actionMicroseconds'), 800, 'µs');
}

/** First cards after first pages of several lengths were saved: in turn, so that each meets the same machine. */
async function measureSavedStates({ openPhone, service }) {
  const saved = [];
  for (const rows of [20, 250, 1000]) {
    await service.fillFeed(rows, rows);
    const phone = await openPhone();
    await phone.start(app);
    await phone.page.waitForTimeout(2 * SETTLE_MS);
    saved.push({ phone, megabytes: await phone.savedMegabytes(), times: [] });
    // Else it would save what the next one's feed brings.
    await phone.page.goto('about:blank');
  }
  // The saved page is what is measured, not the next one.
  await service.delayReplies(60_000);
  for (let run = -WARM_UP_STARTS; run < STARTS; run += 1) {
    for (const { phone, times } of saved) {
      const time = await phone.start(app);
      if (run >= 0) times.push(time);
    }
  }
  await Promise.all(saved.map(({ phone }) => phone.close()));
  await service.delayReplies(0);
  const [least, , most] = saved.map(({ times }) => median(times));
  const beside = saved.map(
    ({ megabytes, times }) => `${megabytes.toFixed(1)} MB: ${median(times).toFixed(0)} ms`,
  );
  report('First card, most to least saved', most / least, 1.2, '×', beside.join(', '), 2);
}

/** Work and memory of lists of several lengths, each scrolled at its end: in turn, as above. */
async function measureLists({ openPhone, service }) {
  const lists = [];
  for (const count of [100, 1000, 5000]) {
    await service.fillFeed(count);
    for (const subject of [control, app]) {
      const phone = await openPhone();
      await phone.start(subject);
      await phone.page.waitForTimeout(SETTLE_MS / 2);
      const megabytesAtStart = await phone.megabytes();
      await phone.load(subject, count);
      lists.push({ count, subject, phone, megabytesAtStart, costs: [], longFrames: [] });
    }
  }
  for (let run = 0; run < SCROLLS; run += 1) {
    for (const { subject, phone, costs, longFrames } of lists) {
      await phone.page.bringToFront();
      await phone.goBeforeEnd(subject, 60);
      await phone.page.waitForTimeout(1000);
      const frames = await phone.scroll(subject, 30);
      costs.push(sum(frames) / 30);
      const long = frames.filter((duration) => duration > LONG_FRAME_MS);
      longFrames.push((100 * long.length) / frames.length);
    }
  }
  const ofApp = lists.filter(({ subject }) => subject === app);
  const ofControl = lists.filter(({ subject }) => subject === control);
  const [shortest, middle, longest] = ofApp;
  const megabytes = [await middle.phone.megabytes(), await longest.phone.megabytes()];
  await Promise.all(lists.map(({ phone }) => phone.close()));

  const perRow = (some) => some.map(({ costs }) => median(costs).toFixed(0)).join(' / ');
  const medianLong = (some) => median(some.flatMap(({ longFrames }) => longFrames));
  const growth = median(longest.costs) / median(shortest.costs);
  const beside = `${perRow(ofApp)} ms, control ${perRow(ofControl)} ms`;
  report(`Work per row, ${longest.count} to ${shortest.count} rows`, growth, 1.2, '×', beside, 2);
  const longOfControl = `control ${medianLong(ofControl).toFixed(1)} %`;
  report(`Long frames at ${ROWS_PER_SECOND} rows a second`, medianLong(ofApp), 5, '%', longOfControl, 1);
  report('Memory at start', shortest.megabytesAtStart, 14, 'MB', undefined, 1);
  const perRowKilobytes = (1000 * (megabytes[1] - megabytes[0])) / (longest.count - middle.count);
  report('Memory per row', perRowKilobytes, 6, 'KB', undefined, 1);
}

/** Opening an article from the feed, and scrolling a long one. */
async function measureArticles({ openPhone, origin, service }) {
  const { control: starts, taps } = await timeTaps(openPhone, origin, service, SETTLE_MS);
  const beside = `control ${median(starts).toFixed(0)} ms`;
  report('Card to title and lead, replies late', median(taps), 500, 'ms', beside);
  const shares = [];
  for (let round = 0; round < SCROLLS; round += 1) {
    const frames = await scrollLongRead(openPhone, origin, SETTLE_MS);
    const long = frames.filter((work) => work > LONG_FRAME_MS);
    shares.push((100 * long.length) / frames.length);
  }
  report('Long frames of a thirty-block article', median(shares), 6, '%', undefined, 1);
}

const parts = {
  start: measureLateReplies,
  android: measureAndroid,
  saved: measureSavedStates,
  lists: measureLists,
  articles: measureArticles,
};
const wanted = process.argv[2] ? [parts[process.argv[2]]] : Object.values(parts);
if (wanted.includes(undefined)) throw new Error(`Parts: ${Object.keys(parts).join(', ')}`);

const built = spawnSync(
  `${root}/node_modules/.bin/vite`,
  ['build', '--config', 'demo/host/vite.config.mjs', '--logLevel', 'error'],
  { cwd: root, env: { ...process.env, NODE_ENV: 'production' }, stdio: ['ignore', 'ignore', 'inherit'] },
);
if (built.status !== 0) process.exit(built.status ?? 1);

async function measureAlone(measure, slowdown) {
  const backend = await startBackend({ port: 0, host: '127.0.0.1' });
  const host = await serveBuiltHost(backend.origin);
  const browser = await startBrowser();
  try {
    const service = await steerBackend(backend.origin);
    const open = () => openPhone(browser, host.origin, slowdown);
    return await measure({ service, slowdown, origin: backend.origin, openPhone: open });
  } finally {
    await browser.close();
    await Promise.all([host.close(), backend.close()]);
  }
}

/** Tells whether the limits were met. The speed of a shared machine changes, so each measuring finds it anew. */
async function meetsLimits(measure) {
  const found = await measureAlone(findSlowdown, 1);
  const slowdown = Math.max(1, found);
  isTooSlow = found < 1;
  hasMissed = false;
  console.log(
    isTooSlow
      ? 'This machine is slower than the phone that the limits are meant for: figures without a verdict'
      : `Processor slowed ${slowdown.toFixed(1)} times, like the phone that the limits are meant for`,
  );
  await measureAlone(measure, slowdown);
  return !hasMissed;
}

for (const measure of wanted) {
  let tries = 1;
  while (!(await meetsLimits(measure)) && tries < TRIES) {
    tries += 1;
    console.log('A limit was missed: measured again');
  }
  if (hasMissed) process.exitCode = 1;
}
