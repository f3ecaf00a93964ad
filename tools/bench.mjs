import { spawnSync } from 'node:child_process';
import { installPackages, root } from './install.mjs';

installPackages();
const { startBackend } = await import('../demo/backend/server.mjs');
const { steerBackend } = await import('./bench/feed.mjs');
const { app, control, openPhone, startBrowser } = await import('./bench/phone.mjs');
const { serveBuiltHost } = await import('./staticHost.mjs');

/** Enough for a steady median on a machine that does other things too. */
const STARTS = 9;
const ROUNDS = 3;
const LATE_MS = 300;
/** A frame that takes longer than two refreshes of the screen is seen as a stutter. */
const LONG_FRAME_MS = 34;
/** As fast as a thumb flings a list. */
const ROWS_PER_SECOND = 8;

const only = process.argv[2];
if (!process.env.HOST_BUILD) {
  const built = spawnSync(
    `${root}/node_modules/.bin/vite`,
    ['build', '--config', 'demo/host/vite.config.mjs', '--logLevel', 'error'],
    { cwd: root, env: { ...process.env, NODE_ENV: 'production' }, stdio: ['ignore', 'ignore', 'inherit'] },
  );
  if (built.status !== 0) process.exit(built.status ?? 1);
}

const backend = await startBackend({ port: 0, host: '127.0.0.1' });
const host = await serveBuiltHost(backend.origin);
const browser = await startBrowser();
const service = await steerBackend(backend.origin);

const median = (values) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)];

let hasFailed = false;
function report(title, value, aim, controlValue) {
  const isMet = value.amount <= aim.amount;
  hasFailed ||= !isMet;
  console.log(
    `${isMet ? '✓' : '✗'} ${title.padEnd(44)} ${value.text.padStart(10)}   aim ${aim.text.padEnd(12)} control ${controlValue ?? '-'}`,
  );
}
const inUnit =
  (unit, digits = 0) =>
  (amount) => ({ amount, text: `${amount.toFixed(digits)} ${unit}` });
const ms = inUnit('ms');
const times = (amount) => ({ amount, text: `× ${amount.toFixed(2)}` });
const percent = inUnit('%', 1);

/** The phone with the app and its control, each started once and left to save its feed. */
async function openUsedPhone() {
  const phone = await openPhone(browser, host.origin);
  for (const subject of [control, app]) {
    await phone.start(subject);
    await phone.page.waitForTimeout(4000);
  }
  return phone;
}

async function measureLateReplies() {
  const phone = await openUsedPhone();
  const found = { instant: [], late: [], control: [] };
  for (let run = 0; run < STARTS; run += 1) {
    found.control.push(await phone.start(control));
    await service.delayReplies(0);
    found.instant.push(await phone.start(app));
    await service.delayReplies(LATE_MS);
    found.late.push(await phone.start(app));
    await service.delayReplies(0);
  }
  await phone.close();
  const late = median(found.late);
  const instant = median(found.instant);
  const controlTime = ms(median(found.control)).text;
  report(`First card, replies ${LATE_MS} ms late`, ms(late), ms(900), controlTime);
  report('… against instant replies', times(late / instant), times(1.1), ms(instant).text);
}

async function measureRows() {
  const perRow = { app: [], control: [] };
  const memory = [];
  const counts = [100, 1000, 5000];
  const MEASURED = 40;
  for (const count of counts) {
    await service.fillFeed(count);
    for (const [name, subject] of Object.entries({ control, app })) {
      const phone = await openPhone(browser, host.origin);
      await phone.start(subject);
      await phone.page.waitForTimeout(2000);
      if (name === 'app' && count === counts[0]) memory.push(await phone.megabytes());
      await phone.load(subject, count);
      const costs = [];
      for (let round = 0; round < ROUNDS; round += 1) {
        await phone.goToRow(subject, count - MEASURED - 20);
        await phone.page.waitForTimeout(1500);
        const before = await phone.busyMs();
        await phone.scroll(subject, MEASURED, ROWS_PER_SECOND);
        costs.push(((await phone.busyMs()) - before) / MEASURED);
      }
      perRow[name].push(median(costs));
      if (name === 'app') memory.push(await phone.megabytes());
      await phone.close();
    }
  }
  const spread = (costs) => Math.max(...costs) / Math.min(...costs);
  const list = (costs) => costs.map((cost) => cost.toFixed(0)).join(' / ');
  report(
    `Processor per row at ${counts.join(' / ')} rows`,
    times(spread(perRow.app)),
    times(1.2),
    `${list(perRow.control)} ms, app ${list(perRow.app)} ms`,
  );
  const [atStart, , atThousand, atMost] = memory;
  report('Memory at start', inUnit('MB', 1)(atStart), inUnit('MB')(14));
  report('Memory per row', inUnit('KB', 1)((1000 * (atMost - atThousand)) / 4000), inUnit('KB')(6));
}

async function measureFrames() {
  await service.fillFeed(400);
  const shares = { app: [], control: [] };
  for (let round = 0; round < ROUNDS; round += 1) {
    for (const [name, subject] of Object.entries({ control, app })) {
      const phone = await openPhone(browser, host.origin);
      await phone.start(subject);
      await phone.page.waitForTimeout(2500);
      await phone.load(subject, 400);
      await phone.page.waitForTimeout(1500);
      const frames = await phone.scroll(subject, 100, ROWS_PER_SECOND);
      shares[name].push((100 * frames.filter((duration) => duration > LONG_FRAME_MS).length) / frames.length);
      await phone.close();
    }
  }
  report(
    `Long frames at ${ROWS_PER_SECOND} rows a second`,
    percent(median(shares.app)),
    percent(5),
    percent(median(shares.control)).text,
  );
}

try {
  if (!only || only === 'start') await measureLateReplies();
  if (!only || only === 'frames') await measureFrames();
  if (!only || only === 'rows') await measureRows();
} finally {
  await browser.close();
  await Promise.all([host.close(), backend.close()]);
}
if (hasFailed) process.exitCode = 1;
