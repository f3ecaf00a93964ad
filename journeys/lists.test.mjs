/*
 * Exercises the recommended feed as a long list: refreshing, opening, resizing, hiding, sharing,
 * failing and paging to its end. The tests share one phone and one list, and each starts where the
 * one before left the scroll position. The backend keeps a log of requests and the app one of
 * analytics events; the tests note a log's length, act, and then look at what was added. The items
 * fetched at the start tell which titles and pictures to expect.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, describe, it } from 'node:test';
import { startPhone, until } from './support.mjs';

const FEED = '/site-gateway/v2/rfeed';
const END_OF_LIST = '- 已沒有更多 -';

let phone;
let items;

const visible = (text) => phone.page.getByText(text, { exact: true }).filter({ visible: true }).first();
/**
 * Gives the offset of each feed request so far, in order. A request for the first page has none
 * and appears as undefined.
 */
const feedRequests = async () =>
  (await phone.requests()).requests.filter(({ path }) => path === FEED).map(({ query }) => query.offset);
/**
 * Events come back as JSON text, so a test can search them without knowing their structure.
 */
const clicks = () =>
  phone.page.evaluate(() =>
    globalThis.__zelo.analytics
      .filter(
        ({ service, args }) => service === 'firebase' && JSON.stringify(args).includes('click_position'),
      )
      .map(({ args }) => JSON.stringify(args)),
  );

/** Moves the list in front by that much, or to what is its end for now. */
const scrollFeed = (distance = Number.MAX_SAFE_INTEGER) =>
  phone.page.evaluate((by) => {
    // A list counts when its content is over 200 pixels taller than its frame, the frame is over
    // 400 high, and no screen around it is hidden.
    const lists = [...document.querySelectorAll('div')].filter(
      (element) =>
        element.scrollHeight > element.clientHeight + 200 &&
        element.clientHeight > 400 &&
        !element.closest('[aria-hidden=true]'),
    );
    // Pages of neighbouring tabs lie to the side; the one in front starts at the left edge.
    const list = lists.find((element) => element.getBoundingClientRect().left === 0);
    // Cut to between 0 and the full height, so that the huge default distance, or its negative,
    // simply means the end or the top.
    list.scrollTop = Math.max(0, Math.min(list.scrollTop + by, list.scrollHeight));
  }, distance);

async function scrollTo(text) {
  // Searches downwards from the present place, 60 steps of 400 pixels or 24,000 in all. The pause
  // lets new rows be drawn before the next look.
  for (let step = 0; !(await visible(text).isVisible()); step += 1) {
    assert.ok(step < 60, `${text} is not in the feed`);
    await scrollFeed(400);
    await phone.page.waitForTimeout(50);
  }
  await visible(text).scrollIntoViewIfNeeded();
}

async function drag(from, to, pointer) {
  const { page, context } = phone;
  // Twelve even steps that leave out the start and include the end: from 260 to 480 they run from
  // about 278 to 480.
  const steps = Array.from({ length: 12 }, (_, step) => from + ((to - from) * (step + 1)) / 12);
  if (pointer === 'mouse') {
    await page.mouse.move(200, from);
    await page.mouse.down();
    for (const y of steps) await page.mouse.move(200, y);
    await page.mouse.up();
    return;
  }
  const session = await context.newCDPSession(page);
  const touch = (type, touchPoints) => session.send('Input.dispatchTouchEvent', { type, touchPoints });
  await touch('touchStart', [{ x: 200, y: from }]);
  for (const y of steps) await touch('touchMove', [{ x: 200, y }]);
  await touch('touchEnd', []);
}

describe('the recommended feed', () => {
  before(async () => {
    phone = await startPhone();
    // The introduction of a first start would lie over everything.
    await phone.control({ path: '/remote-content/pages/label/intro', body: {} });
    items = (await (await fetch(`${phone.backend.origin}${FEED}`)).json()).items;
    await phone.open();
    await visible(items[0].data.title).waitFor();
  });
  afterEach(() => assert.deepEqual(phone.errors, []));
  after(() => phone.close());

  for (const pointer of ['touch', 'mouse']) {
    it(`refreshes when pulled by ${pointer}`, async () => {
      const before = (await feedRequests()).length;
      // A pull of 40 pixels is too short to refresh, and the one of 220 is enough. The single
      // entry without an offset, checked below, proves both: one request, for the first page.
      await drag(260, 300, pointer);
      await drag(260, 480, pointer);
      await until(async () => (await feedRequests()).length > before, 'the pull asked for nothing');
      assert.deepEqual((await feedRequests()).slice(before), [undefined]);
      await phone.page.locator('[role=progressbar][aria-hidden=false]').waitFor({ state: 'detached' });
      await visible(items[0].data.title).waitFor();
    });
  }

  it('opens an article from each of its press areas', async () => {
    // More than five pictures are needed for the label with the rest: with 8 pictures it reads +3.
    const withGallery = items.find(({ data }) => data.gallery?.length && data.imageCount > 5);
    const { title, imageCount } = withGallery.data;
    await scrollTo(title);
    // Every div around the card contains these two as well. Outer elements come first in the
    // document, so the last match is the innermost.
    const card = phone.page
      .locator('div')
      .filter({ has: visible(title) })
      .filter({ has: phone.page.getByRole('button', { name: '更多選項' }) })
      .last();
    // The part of a key before the dash is the name looked for in the click event, so both gallery
    // areas expect the same one.
    const areas = {
      title: visible(title),
      gallery: card.locator('img').nth(2),
      'gallery-more': visible(`+${imageCount - 5}`),
      others: card.getByText(/前|\d{4}\.\d/).first(),
    };
    for (const [name, area] of Object.entries(areas)) {
      const before = (await clicks()).length;
      await area.click();
      // A photo story takes the place of the article's page once it is there.
      await phone.page.getByRole('button', { name: '預覽圖輯' }).waitFor();
      // The number of earlier events is the index of the first new one.
      const event = (await clicks())[before];
      assert.ok(event.includes(name.split('-')[0]) && event.includes(String(withGallery.id)), event);
      await phone.page.goBack();
      await visible(title).waitFor();
    }
  });

  it('fills a window that becomes wider or narrower, and stays at the same article', async () => {
    const { page } = phone;
    const before = page.viewportSize();
    const title = '四十歲先學化妝　第一支唇膏係個女幫我揀';
    await scrollTo(title);
    // Puts the title 300 pixels below the top: from 750, the list moves on by 450.
    await scrollFeed((await visible(title).boundingBox()).y - 300);
    // The last width is the original, so the tests that follow get their window back.
    for (const width of [600, 320, before.width]) {
      await page.setViewportSize({ width, height: before.height });
      // The list comes back to its place once its rows have been measured anew.
      await page.waitForTimeout(500);
      await until(async () => {
        const box = await visible(title).boundingBox();
        const isInView = box && box.y > 0 && box.y < before.height;
        // The title is to be 16 pixels narrower than the window, give or take 2: between 582 and
        // 586 at a width of 600. A row that is not drawn has no box, and the polling goes on.
        return isInView && Math.abs(box.width - (width - 16)) <= 2;
      }, `the article has not followed a width of ${width}`);
    }
  });

  it('hides an article the reader does not want', async () => {
    const { title } = items[0].data;
    // The article to hide is the first of the feed, so the list must be at its top for the first
    // menu button to be the right one.
    await scrollFeed(-Number.MAX_SAFE_INTEGER);
    await visible(title).waitFor();
    await phone.page.getByRole('button', { name: '更多選項' }).first().click();
    await visible('我不感興趣').click();
    await visible('感謝你的意見！我們會減少推薦類似內容。').waitFor();
    assert.equal(await visible(title).count(), 0);
  });

  it('shares an article', async () => {
    await phone.page.getByRole('button', { name: '分享' }).first().click();
    const dialog = phone.page.getByRole('alertdialog');
    await dialog.getByText(/article\/\d+\?utm_medium=referral/).waitFor();
    await dialog.getByRole('button', { name: '取消' }).click();
  });

  it('tells that the network is gone, and goes on by itself once it is back', async () => {
    await phone.context.setOffline(true);
    const before = (await feedRequests()).length;
    // Scrolls again at each try, since pages already loaded can still push the end further down.
    await until(async () => {
      await scrollFeed();
      return visible('暫時未能連接網絡').isVisible();
    }, 'the end of the list does not tell');
    await phone.context.setOffline(false);
    // Nothing is scrolled or pressed here, so a new request can come only from the app itself.
    await until(async () => (await feedRequests()).length > before, 'the page was not asked for again');
    await visible('暫時未能連接網絡').waitFor({ state: 'hidden' });
  });

  it('offers another try when a page fails', async () => {
    await phone.control({ id: 'failure', path: FEED, status: 500 });
    await until(async () => {
      await scrollFeed();
      return visible('重試').isVisible();
    }, 'the failure is not shown');
    // The same id with a path that the feed does not use lifts the failure, and it has to happen
    // before the retry is pressed.
    await phone.control({ id: 'failure', path: '/nothing' });
    await visible('重試').click();
    await visible('重試').waitFor({ state: 'hidden' });
  });

  it('pages to its end', async () => {
    await until(async () => {
      await scrollFeed();
      return visible(END_OF_LIST).isVisible();
    }, 'the list never ends');
    // The first page's missing offset is dropped; as a number it would be NaN and make the maximum
    // NaN too. An offset above 100 shows that the list really went on through its pages.
    const offsets = (await feedRequests()).filter(Boolean).map(Number);
    assert.ok(Math.max(...offsets) > 100, String(offsets));
  });
});
