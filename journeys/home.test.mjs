/*
 * Walks through the home screen with real touch input: header, tabs, shortcut bar, and what is
 * left of them when the service fails. One phone is started for the suite and its page lives on
 * from test to test, so a test that hides the header also brings it back. Most checks poll,
 * because the header and the feeds settle some time after a gesture. The last two tests change the
 * backend's answers and start the app again, which is why they come at the end.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, describe, it } from 'node:test';
import { PATIENCE_MS, startPhone } from './support.mjs';

/**
 * Pixels by which the search bar has moved up once the header is out of view.
 */
const HEADER_SHIFT = 126;

describe('the home screen', () => {
  let phone;
  let page;
  let touch;

  const tab = (name) => page.getByRole('tab', { name, exact: true });
  const visible = (text) => page.getByText(text, { exact: true }).filter({ visible: true }).first();
  const search = () => page.getByLabel('home-searchBar-touchable');
  // At rest the search bar's top lies at 6, which gives 0. With the header away it lies at -120,
  // and 6 + 120 makes 126.
  const headerShift = async () => Math.round(6 - (await search().boundingBox()).y);
  const waitForSelected = (name) => page.getByRole('tab', { name, exact: true, selected: true }).waitFor();

  /** Draws a finger over the screen. */
  async function drag(from, to) {
    const steps = 12;
    const send = (type, touchPoints) => touch.send('Input.dispatchTouchEvent', { type, touchPoints });
    await send('touchStart', [from]);
    for (let step = 1; step <= steps; step += 1) {
      // Places the finger evenly along the way: from y 700 to 300, step 3 of 12 is at 700 - 400 *
      // 3 / 12 = 600.
      const along = (axis) => from[axis] + ((to[axis] - from[axis]) * step) / steps;
      await send('touchMove', [{ x: along('x'), y: along('y') }]);
      // Spreads the moves over time, about one for each frame, so that the app sees a drag and not
      // a jump.
      await page.waitForTimeout(16);
    }
    await send('touchEnd', []);
  }

  // Polls until the value is the expected one or patience runs out. The closing assertion then
  // reports the last value read, which says more than a bare timeout.
  async function until(read, expected) {
    const end = Date.now() + PATIENCE_MS;
    let value = await read();
    while (value !== expected && Date.now() < end) {
      await page.waitForTimeout(50);
      value = await read();
    }
    assert.equal(value, expected);
  }

  before(async () => {
    phone = await startPhone();
    page = phone.page;
    // Raw touch events go through the browser's debugging protocol, and the session belongs to
    // this one page.
    touch = await phone.context.newCDPSession(page);
    // The introduction of a first start would lie over everything.
    await phone.control({ path: '/remote-content/pages/label/intro', body: {} });
    await phone.open();
    await visible('觀塘海濱新碼頭啟用首日　街坊一早排隊搭頭班船').waitFor();
  });
  afterEach(() => assert.deepEqual(phone.errors, []));
  after(() => phone?.close());

  it('shows a dozen tabs, the shortcuts and the weather with its warnings', async () => {
    for (const name of ['推薦', '熱門', '自選', '港聞', '專題', '體育', '健康', '天氣'])
      await tab(name).waitFor();
    await visible('撲飛').waitFor();
    const weather = page.getByRole('button', { name: '23°C 間有陽光' });
    assert.equal(await weather.locator('img').count(), 3);
  });

  it('slides its header away with the feed and brings it back', async () => {
    await drag({ x: 200, y: 700 }, { x: 200, y: 300 });
    await until(headerShift, HEADER_SHIFT);
    // Going back by 40 pixels must leave the header away; the 120 of the next drag bring it back.
    await drag({ x: 200, y: 400 }, { x: 200, y: 440 });
    await until(headerShift, HEADER_SHIFT);
    await drag({ x: 200, y: 300 }, { x: 200, y: 420 });
    await until(headerShift, 0);
  });

  it('keeps the place in a feed while another screen lies over it', async () => {
    await drag({ x: 200, y: 700 }, { x: 200, y: 300 });
    await until(headerShift, HEADER_SHIFT);
    await page.evaluate(() => globalThis.__zelo.openLink('zelo://setting'));
    await search().waitFor({ state: 'hidden' });
    await page.goBack();
    await search().waitFor();
    // The header has to be as far away as before, which shows that the feed was not reset under
    // the settings screen.
    await until(headerShift, HEADER_SHIFT);
    await drag({ x: 200, y: 300 }, { x: 200, y: 420 });
    await until(headerShift, 0);
  });

  it('changes tabs by swipe and by tap, with the header in view', async () => {
    await drag({ x: 200, y: 700 }, { x: 200, y: 300 });
    await until(headerShift, HEADER_SHIFT);
    // A sideways drag of 320 pixels to the left leads to the next tab, and the header must return
    // although the feed before was scrolled.
    await drag({ x: 350, y: 500 }, { x: 30, y: 500 });
    await waitForSelected('熱門');
    await until(headerShift, 0);
    await tab('體育').click();
    await waitForSelected('體育');
    await tab('自選').click();
    await visible('登入').waitFor();
  });

  it('opens an issue by its tab; the back key leads back to the same tab', async () => {
    await tab('專題').click();
    // An issue opens as a screen of its own, so the search bar goes out of sight although a tab
    // was pressed.
    await search().waitFor({ state: 'hidden' });
    await page.goBack();
    await waitForSelected('專題');
    await visible('了解更多').waitFor();
  });

  it('opens a channel and the editor from the shortcut bar', async () => {
    await visible('旅遊').click();
    await search().waitFor({ state: 'hidden' });
    await page.goBack();
    await page.getByLabel('shortcut-menuButton-touch').click();
    await visible('頻道及服務').waitFor();
    await page.goBack();
  });

  it('loads a feed after all when a channel over it has cut its request short', async () => {
    // The first request for this feed is held without an answer and later ones are served. The
    // feed can therefore fill only if the app asks again after the channel is closed.
    await phone.control({ id: 'slow', path: '/newsfeed/feed/category/24', times: 1, hold: true });
    await tab('娛樂').click();
    await waitForSelected('娛樂');
    await visible('旅遊').click();
    await visible('四國小火車之旅：一日五班車，車長親手遞上熱茶').waitFor();
    await page.goBack();
    await visible('樂隊「海面以下」紅館尾場　主音唱到一半叫全場熄電話').waitFor();
  });

  it('keeps its tabs and shortcuts when the next start finds no service', async () => {
    // These cover the menus, the shortcuts and the weather. Each path doubles as the id of its
    // rule.
    for (const path of ['/newsfeed/menus/*', '/remote-content/*', '/site-gateway/v2/weather']) {
      await phone.control({ id: path, path, status: 500 });
    }
    await phone.restart();
    await tab('國際').waitFor();
    await visible('撲飛').waitFor();
    // Tabs and shortcuts come from what the app kept, while an old temperature must not be shown.
    // It is checked after the tabs are drawn, since count() does not wait.
    assert.equal(await page.getByText('23°C').count(), 0);
  });

  it('draws a tab whose name and link end in half an emoji', async () => {
    // An emoji like this takes two UTF-16 units, and slice keeps the first. encodeURIComponent
    // throws on such a lone half, so a link built from it could bring the screen down.
    const half = '🎆'.slice(0, 1);
    const items = [
      { id: 1, publishName: '推薦', actionType: 'DEFINED_ACTION', actionLink: 'app_suggest' },
      { id: 2, publishName: `煙花${half}`, actionType: 'CATEGORY', actionLink: `2${half}` },
    ];
    // Uses the id of the failing menu rule from the test before, so that this answer takes its
    // place.
    await phone.control({ id: '/newsfeed/menus/*', path: '/newsfeed/menus/1', body: { data: { items } } });
    await phone.open();
    // The name matches as a part of the label, so the broken character need not be matched.
    await page.getByRole('tab', { name: '煙花' }).click();
    await page.getByRole('tab', { name: '煙花', selected: true }).waitFor();
  });
});
