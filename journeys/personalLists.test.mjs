/*
 * Checks the lists that belong to one reader: browsing history, bookmarks, followed channels and
 * shortcuts. Each group starts a phone of its own, and its tests share that phone and run in
 * order, so what one test leaves behind is there for the next. History and shortcuts are checked
 * again after a reload, once the app has had time to save. Bookmarks and channels are also read
 * straight from the backend with the member's own authorization, so that screen and service can be
 * compared.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, describe, it } from 'node:test';
import { signToken } from '../demo/backend/tokens.mjs';
import { PATIENCE_MS, startPhone } from './support.mjs';

/**
 * A third of it is eight hours, by which Hong Kong is ahead of UTC. The time below is moved
 * forward by that much, cut to whole days and moved back, which gives the last midnight there. At
 * 01:00 on the 5th in Hong Kong, UTC is at 17:00 on the 4th, and the result is 23:58 on the 4th in
 * Hong Kong.
 */
const DAY_MS = 24 * 60 * 60 * 1000;
/** Two minutes before the last midnight of Hong Kong. */
const LATE_YESTERDAY = Math.floor((Date.now() + DAY_MS / 3) / DAY_MS) * DAY_MS - DAY_MS / 3 - 120_000;

/** What has changed is saved a second later. */
const SAVED_MS = 2000;

/** A phone on its home screen, with the ways to use it. */
async function openPhone(prepare = async () => {}) {
  const phone = await startPhone();
  const { page } = phone;
  // Comes before the app is opened, so that a clock installed here is in place when the app's code
  // first asks for the time.
  await prepare(page);
  // The introduction of a first start would lie over everything.
  await phone.control({ path: '/remote-content/pages/label/intro', body: {} });
  await phone.open();
  const visible = (text) => page.getByText(text, { exact: true }).filter({ visible: true }).first();
  await visible('推薦').waitFor();
  return {
    phone,
    page,
    visible,
    label: (name) => page.getByLabel(name, { exact: true }).filter({ visible: true }).first(),
    openLink: (link) => page.evaluate((url) => globalThis.__zelo.openLink(url), link),
  };
}

/**
 * Reads every 50 ms until the value matches or the patience is spent, and leaves the verdict to
 * `deepEqual`, which shows the difference. The loop compares JSON text, so the keys of `expected`
 * should stand in the order in which they are read; in another order the loop runs to its end
 * before the value is accepted.
 */
async function until(read, expected) {
  const end = Date.now() + PATIENCE_MS;
  let value = await read();
  while (JSON.stringify(value) !== JSON.stringify(expected) && Date.now() < end) {
    await new Promise((resolve) => setTimeout(resolve, 50));
    value = await read();
  }
  assert.deepEqual(value, expected);
}

async function readFeed({ backend }, path = '/newsfeed/feed/hot') {
  const { items } = await (await fetch(`${backend.origin}${path}?limit=30`)).json();
  // Entries without an article id are left out, so the result can be shorter than the 30 asked
  // for.
  return items.flatMap(({ data }) => (data?.articleId ? [data] : []));
}

describe('the browsing history', () => {
  let app;
  before(async () => {
    app = await openPhone((page) => page.clock.install({ time: LATE_YESTERDAY }));
  });
  afterEach(() => assert.deepEqual(app.phone.errors, []));
  after(() => app?.phone.close());

  it('lists what was read by day, goes with the midnight, and forgets what the reader ticks', async () => {
    const { phone, page, visible, label, openLink } = app;
    const [first, second] = await readFeed(phone);
    // The phone has taken its time to start, and its clock may not be the test's.
    await page.clock.setSystemTime(LATE_YESTERDAY);
    // Opens an article and returns to the home screen. The button of the history serves as the
    // sign for both: hidden while the article is in front, there again after going back.
    const read = async ({ articleId, title }) => {
      await openLink(`zelo://article?id=${articleId}`);
      await label('瀏覽紀錄').waitFor({ state: 'hidden' });
      await visible(title).waitFor();
      await page.goBack();
      await label('瀏覽紀錄').waitFor();
    };
    await read(first);
    await label('瀏覽紀錄').click();
    await visible(first.title).waitFor();
    await visible('今天').waitFor();
    // Three minutes on from 23:58 is past midnight, so the entry has to move from 今天 to 昨天 while
    // the list is open.
    await page.clock.fastForward(180_000);
    await visible('昨天').waitFor();
    await page.goBack();

    await read(first);
    await read(second);
    const titles = () => page.getByLabel(/^browsing-history-list-related/).allTextContents();
    await label('瀏覽紀錄').click();
    // The article read on both days is listed twice, once for each day, with the latest entry
    // first.
    await until(titles, [second.title, first.title, first.title]);
    // A reload before the save would lose the newest entries.
    await page.waitForTimeout(SAVED_MS);
    await page.reload();
    await label('瀏覽紀錄').click();
    await until(titles, [second.title, first.title, first.title]);
    await visible('今天').waitFor();
    await visible('昨天').waitFor();

    await visible('編輯').click();
    // Today's entry only, not yesterday's of the same article.
    await page.getByRole('checkbox').nth(1).click();
    await label('editMode-delete-touch').click();
    await visible('確定').click();
    await visible('已從瀏覽記錄中移除').waitFor();
    await until(titles, [second.title, first.title]);
    await label('editMode-selectAll-touch').click();
    await label('editMode-delete-touch').click();
    await visible('確定').click();
    await visible('暫無紀錄').waitFor();
  });
});

describe("a member's lists", () => {
  let app;
  let authorization;
  let articles;

  // Leaves the member's `authorization` behind for `ask`. The first bookmark request after the
  // login carries it, so the wait for that request has to begin before the link is opened.
  async function login(address) {
    const request = app.page.waitForRequest((sent) => sent.url().includes('member/bookmark'));
    const token = signToken({ kind: 'link', purpose: 'login', address, jti: address }, 600);
    await app.openLink(`https://zelo.example/member/verification/${token}`);
    ({ authorization } = (await request).headers());
  }
  // The options are spread last, so options with headers of their own would replace the
  // authorization.
  const ask = (path, options) =>
    fetch(`${app.phone.backend.origin}${path}`, { headers: { authorization }, ...options });
  const readBookmarks = async () =>
    (await (await ask('/membership/member/bookmark?type=simple')).json()).items;
  const readChannels = async () => (await ask('/site-gateway/v2/pgcUserPref')).json();
  const openBookmarks = () => app.openLink('zelo://bookmarks');

  before(async () => {
    app = await openPhone();
    articles = await readFeed(app.phone);
    await login('reader@zelo.example');
    // Posted from the sixteenth to the first, one after the other, because the latest bookmark is
    // listed first. That puts `articles[0]` at the top and `articles[15]` at the end.
    for (const { articleId } of articles.slice(0, 16).reverse()) {
      await ask(`/membership/member/bookmark?itemId=${articleId}&type=zelopgc_article`, { method: 'POST' });
    }
  });
  afterEach(() => assert.deepEqual(app.phone.errors, []));
  after(() => app?.phone.close());

  it('shows bookmarks page by page and removes exactly the ticked ones', async () => {
    const { phone, page, visible, label } = app;
    await phone.control({ id: 'down', path: '/membership/member/bookmark', status: 400 });
    await openBookmarks();
    await visible('發生錯誤，請重試').waitFor();
    await phone.control({ remove: 'down' });
    await visible('重試').click();
    await visible(articles[0].title).waitFor();

    await label('bookmark-button-edit').click();
    await visible(articles[0].title).click();
    // The wheel turns what lies under the mouse, so the mouse goes over the list first.
    await page.mouse.move(200, 500);
    // Each reading also scrolls on by 600 pixels, until the sixteenth article has been loaded and
    // is in view.
    await until(async () => {
      await page.mouse.wheel(0, 600);
      return visible(articles[15].title).isVisible();
    }, true);
    await visible(articles[15].title).click();
    await label('editMode-delete-touch').click();
    await visible('確定刪除所選文章').waitFor();
    await visible('確定').click();
    await visible('已取消收藏').waitFor();
    // The first and the last of 16 are ticked, which leaves the 14 from index 1 to 14, in their
    // old order.
    const kept = articles.slice(1, 15).map(({ articleId }) => String(articleId));
    assert.deepEqual(
      (await readBookmarks()).map(({ id }) => String(id)),
      kept,
    );
    await page.goBack();
  });

  it('follows a channel from a card and from the list of all channels, where a refusal is taken back', async () => {
    const { phone, page, visible, label } = app;
    const tab = (name) => page.getByRole('tab', { name, exact: true }).filter({ visible: true });
    await page
      .getByText(/加入自選/)
      .filter({ visible: true })
      .first()
      .click();
    await visible('已加入至自選頻道').waitFor();
    // Which channel the first card offers depends on the feed, so its category is kept and
    // compared with the later answers.
    const { category } = await readChannels();
    assert.equal(category.length, 1);

    await tab('自選').click();
    await visible('加入自選可緊貼頻道最新動向').waitFor();
    await label('加入自選 新聞').click();
    // The channel from the list goes into `zone`, beside the category followed from the card.
    await until(readChannels, { zone: [101], category });
    await phone.control({ id: 'down', path: '/site-gateway/v2/pgcUserPref', status: 500 });
    await label('加入自選 潮流').click();
    await visible('發生錯誤，請重試').waitFor();
    // The label is back at 加入自選, so the refused channel no longer counts as followed.
    await label('加入自選 潮流').waitFor();
    await phone.control({ remove: 'down' });
    await tab('已加入頻道').click();
    await label('已加入 新聞').click();
    await visible('移除').click();
    await until(readChannels, { zone: [], category });
    await page.goBack();
  });

  it('gives the next member lists of their own', async () => {
    const { phone, page, visible } = app;
    await phone.control({
      id: 'logout',
      path: '/accounts/v2/member/status',
      body: { accountStatus: 1, forceLogout: true },
    });
    await page.reload();
    await page.getByRole('tab', { name: '未登入' }).waitFor();
    // Has to go before the next login, or the status request would log the new member out as well.
    await phone.control({ remove: 'logout' });
    await login('other@zelo.example');
    await openBookmarks();
    await visible('未有收藏文章').waitFor();
  });
});

describe('the shortcut editor', () => {
  let app;
  before(async () => {
    app = await openPhone();
  });
  afterEach(() => assert.deepEqual(app.phone.errors, []));
  after(() => app?.phone.close());

  it('drops its question when a link opens another screen, and goes on with the edit after it', async () => {
    const { page, visible, openLink } = app;
    // There is nothing to give up before the shortcuts have come.
    await visible('撲飛').waitFor();
    await openLink('zelo://shortcut?action=edit');
    await visible('下一步').waitFor();
    await page.goBack();
    await visible('是否放棄編輯捷徑？').waitFor();
    await openLink('zelo://setting');
    await visible('設定').waitFor();
    // The question must not lie over the screen that the link has opened.
    await visible('是否放棄編輯捷徑？').waitFor({ state: 'hidden' });
    await page.goBack();
    // The way back leads to the editor itself, and another step back asks the question again.
    await visible('下一步').waitFor();
    await page.goBack();
    await visible('放棄').click();
  });

  it('puts the chosen shortcuts in order by finger and by keyboard, also for the next start', async () => {
    const { phone, page, visible, label } = app;
    const shortcut = (name) => label(`shortcut-selected-touch-${name}`);
    const names = () =>
      page
        .getByRole('checkbox', { name: /^shortcut-selected/ })
        .filter({ visible: true })
        .allTextContents();
    await label('shortcut-menuButton-touch').click();
    // A double tap is one step.
    await visible('編輯').dblclick();
    await shortcut('優惠券').click();
    await shortcut('天氣').click();
    // Readers take longer to choose than the second tap of a double one does.
    await page.waitForTimeout(500);
    await visible('下一步').click();
    await until(names, ['飲食', '旅遊', '撲飛', '科技', '體育', '每日填字', '天氣']);

    // Playwright's own touchscreen can only tap, so the drag is sent as single touch events
    // through the DevTools protocol.
    const touch = await phone.context.newCDPSession(page);
    const send = (type, touchPoints) => touch.send('Input.dispatchTouchEvent', { type, touchPoints });
    const middle = async (name) => {
      const { x, y, width, height } = await shortcut(name).boundingBox();
      return { x: x + width / 2, y: y + height / 2 };
    };
    // Both places are measured before the drag, as the shortcuts move while it goes on.
    const [from, to] = [await middle('飲食'), await middle('體育')];
    await send('touchStart', [from]);
    // The finger rests before it moves, so that the touch is a long press.
    await page.waitForTimeout(600);
    // Ten even steps along a straight line: from x 40 to x 140, the third step is at 70.
    for (let step = 1; step <= 10; step += 1) {
      const along = (axis) => from[axis] + ((to[axis] - from[axis]) * step) / 10;
      await send('touchMove', [{ x: along('x'), y: along('y') }]);
    }
    // The shortcut is where the finger is.
    await until(async () => {
      const { x, y } = await middle('飲食');
      return Math.hypot(x - to.x, y - to.y) < 6;
    }, true);
    await send('touchEnd', []);
    await until(names, ['旅遊', '撲飛', '科技', '體育', '飲食', '每日填字', '天氣']);

    // 天氣 goes from index 6 to index 1. A row up takes it to index 2, and a step left to 1.
    await shortcut('天氣').focus();
    await page.keyboard.press('Shift+ArrowUp');
    await page.keyboard.press('Shift+ArrowLeft');
    await until(names, ['旅遊', '天氣', '撲飛', '科技', '體育', '飲食', '每日填字']);
    await visible('完成').click();
    await visible('已成功編輯').waitFor();

    // The next start gets no remote content, so the order has to come from what the phone has
    // saved.
    await phone.control({ path: '/remote-content/*', status: 500 });
    await page.waitForTimeout(SAVED_MS);
    await page.reload();
    await label('shortcut-menuButton-touch').waitFor();
    const positions = await Promise.all(
      ['旅遊', '天氣', '撲飛'].map(async (name) => (await visible(name).boundingBox()).x),
    );
    // From left to right the three must stand in the new order. The comparison function is needed
    // because `sort` would otherwise order numbers as text.
    assert.deepEqual(
      positions,
      [...positions].sort((a, b) => a - b),
    );
  });
});
