import assert from 'node:assert/strict';
import { chromium } from 'playwright-core';
import { startBackend } from '../demo/backend/server.mjs';
import { findBrowser } from '../tools/browser.mjs';
import { serveBuiltHost } from '../tools/staticHost.mjs';

/** Far more than anything takes: only a journey that fails waits that long, however busy the machine is. */
export const PATIENCE_MS = 60_000;

const PHONE = { width: 393, height: 852 };

/** Waits until something is so, which may take a look at the page or at the back end to know; gives what it found. */
export async function until(look, message) {
  const end = Date.now() + PATIENCE_MS;
  let found = await look();
  while (!found) {
    assert.ok(Date.now() < end, message);
    await new Promise((resolve) => setTimeout(resolve, 50));
    found = await look();
  }
  return found;
}

/** Tells a back end how to answer. */
export const control = (backend, rule) =>
  fetch(`${backend.origin}/__control`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(rule),
  });

/** Gives a field another text as a reader does: taps it and uses the keys, wherever these then go. */
export async function write(field, text) {
  await field.tap();
  const { keyboard } = field.page();
  await keyboard.press('ControlOrMeta+A');
  await keyboard.press('Backspace');
  await keyboard.type(text);
}

/** Runs in the page: presses the button that skips the introduction of a new app, as soon as it is there. */
function skipIntroduction() {
  const skip = () => document.querySelector('[aria-label="onboard-cancel"]')?.click();
  new MutationObserver(skip).observe(document, { childList: true, subtree: true });
}

/**
 * One phone with the app on it and a back end of its own, so that journeys can run side by side.
 * `app.open(query)` starts the app; `app.control(rule)` tells the back end how to answer.
 */
export async function startPhone({
  dark = false,
  skipsIntroduction = true,
  query = '',
  context: contextOptions = {},
} = {}) {
  const backend = await startBackend({ port: 0, host: '127.0.0.1' });
  const host = await serveBuiltHost(backend.origin);
  const browser = await chromium.launch({
    executablePath: findBrowser(),
    args: ['--disable-background-networking'],
  });
  const context = await browser.newContext({
    viewport: PHONE,
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile: true,
    locale: 'zh-HK',
    timezoneId: 'Asia/Hong_Kong',
    colorScheme: dark ? 'dark' : 'light',
    ...contextOptions,
  });
  const page = await context.newPage();
  if (skipsIntroduction) await page.addInitScript(skipIntroduction);
  context.setDefaultTimeout(PATIENCE_MS);
  const errors = [];
  page.on('pageerror', (error) => errors.push(error));
  /** A page has loaded before the app's own code has. */
  const hasApp = () => page.waitForFunction(() => globalThis.__zelo !== undefined);
  const url = (more = query) => `${host.origin}/app.html${more}`;

  return {
    page,
    context,
    backend,
    errors,
    url,
    async open(more) {
      await page.goto(url(more));
      await hasApp();
    },
    /** Ends the app and starts it anew. A phone tells an app before it goes, so that it can save. */
    async restart() {
      await page.evaluate(() => globalThis.__zelo.leaveApp());
      await page.waitForTimeout(1500);
      await page.reload();
      await hasApp();
    },
    control: (rule) => control(backend, rule),
    requests: async () => (await fetch(`${backend.origin}/__control/requests`)).json(),
    async close() {
      await browser.close();
      await Promise.all([host.close(), backend.close()]);
    },
  };
}
