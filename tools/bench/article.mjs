import { app, control } from './phone.mjs';

const TAPS = 5;
const LATE_MS = 300;
const LONG_READ_TAG = '私房菜';
/** About the height of the long read's text. */
const LONG_READ_ROWS = 30;

const getItems = async (origin, offset = 0) =>
  (await (await fetch(`${origin}/site-gateway/v2/rfeed?offset=${offset}`)).json()).items;

async function findLongRead(origin, offset = 0) {
  const items = await getItems(origin, offset);
  const found = items.find(({ data }) => data.tags?.some(({ tagName }) => tagName === LONG_READ_TAG));
  return found ? found.data.articleId : findLongRead(origin, offset + items.length);
}

/**
 * Milliseconds from the tap on the feed's first card to the article's title and lead, each in a new app.
 * The control starts beside it.
 */
export async function timeTaps(openPhone, origin, service, settleMs) {
  const [first] = await getItems(origin);
  const times = { control: [], taps: [] };
  for (let run = 0; run < TAPS; run += 1) {
    const phone = await openPhone();
    times.control.push(await phone.start(control));
    await phone.start(app);
    await phone.page.waitForTimeout(settleMs);
    const title = phone.page.getByText(first.data.title, { exact: true }).first();
    const { x, y } = await title.boundingBox();
    await service.delayReplies(LATE_MS);
    await phone.slowDown();
    const timed = phone.page.evaluate(timeNextTap, first.data.teaser[0].slice(0, 12));
    await phone.page.touchscreen.tap(x + 20, y + 10);
    times.taps.push(await timed);
    await service.delayReplies(0);
    await phone.close();
  }
  return times;
}

/** The work of each frame while a long read with every kind of block passes by. */
export async function scrollLongRead(openPhone, origin, settleMs) {
  const articleId = await findLongRead(origin);
  const phone = await openPhone();
  await phone.start(app);
  await phone.page.evaluate((url) => __zelo.openLink(url), `https://www.zelo.example/article/${articleId}`);
  await phone.page.getByLabel('articleDetail-title-text').waitFor();
  await phone.page.waitForTimeout(settleMs);
  const frames = await phone.scroll(app, LONG_READ_ROWS);
  await phone.close();
  return frames;
}

// The functions below run in the page, which knows nothing of this file.

function timeNextTap(lead) {
  return new Promise((resolve) => {
    const look = (start) => {
      const page = document.querySelector('[aria-label="articleDetailScreen"]');
      const isDrawn =
        page?.querySelector('[aria-label="articleDetail-title-text"]') && page.textContent.includes(lead);
      // The frame that shows it ends where the next one begins.
      requestAnimationFrame(() => (isDrawn ? resolve(performance.now() - start) : look(start)));
    };
    addEventListener('click', () => look(performance.now()), { capture: true, once: true });
  });
}
