/*
 * Drives the app in a browser against a demo backend, through what it shows unasked: introduction,
 * picture of the day, review question, messages and notifications. Suites run one after the other
 * and share the phone and page variables, which usePhone fills before each suite, so the helpers
 * act on the phone of the running suite. A scenario sets the backend's answers with phone.control,
 * opens or restarts the app, and then waits for what the reader sees. State builds up within a
 * suite: later steps rely on storage, login and counts left by earlier ones.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, describe, it } from 'node:test';
import { signToken } from '../demo/backend/tokens.mjs';
import { startPhone } from './support.mjs';

const ARTICLE = 60211000;
const DAY_S = 86_400;

let phone;
let page;
/**
 * Hidden copies of a text are left out, and taking the first match keeps Playwright from rejecting
 * a locator that fits several elements.
 */
const visible = (text) => page.getByText(text, { exact: true }).filter({ visible: true }).first();
/**
 * The link is handed to the running app inside the page, so no page load clears the state built up
 * so far.
 */
const openLink = (link) => page.evaluate((url) => globalThis.__zelo.openLink(url), link);

/** A phone app is told before it goes; a page that is left at once would be cut off in its last write. */
async function restart() {
  await page.evaluate(() => globalThis.__zelo.leaveApp());
  await page.waitForTimeout(1000);
  await phone.open();
}

async function usePhone(options) {
  phone = await startPhone(options);
  page = phone.page;
  // The news of the day would lie over the first screen.
  await phone.control({ path: '/remote-content/pages/label/intro', body: {} });
}

// Stands outside the suites and so runs after each test of all four, reading whichever phone is
// current.
afterEach(() => assert.deepEqual(phone.errors, []));

describe('the first starts', () => {
  before(() => usePhone({ skipsIntroduction: false }));
  after(() => phone.close());

  // The end of publication is in seconds, as the division of Date.now() by 1000 further down
  // shows. The default 0 goes with a picture that the next start still shows.
  const publish = (image, publishEndAt = 0) =>
    phone.control({
      id: 'splash',
      path: '/remote-content/pages/label/splashScreen',
      body: { data: { 'zelo:splash_screen': { items: [{ image, publishEndAt }] } } },
    });
  /** Gives the picture itself, since the next one takes its place in the storage. */
  const keptPicture = async (name) => {
    // getItem gives null until the app has stored the picture, and waitForFunction goes on asking
    // until the value is truthy. The key ends in the last part of the picture's address, query
    // included.
    const picture = await page.waitForFunction(
      (key) => localStorage.getItem(key),
      `file file:///documents/splashScreen_${name}`,
    );
    return picture.jsonValue();
  };
  // Compares the whole source of every image with the stored text, so a picture of the same name
  // but other content does not pass.
  const isShown = (picture) =>
    page.waitForFunction((uri) => [...document.images].some(({ src }) => src === uri), picture);

  it('introduce the app once, and then show the picture of the day', async () => {
    const picture = `${phone.backend.origin}/images/photo/harbour`;
    await publish(`${picture}/1-1080x1920.svg`);
    await phone.open();
    await visible('自選捷徑目錄').waitFor();
    // Each start shows the picture kept by an earlier one and fetches the next meanwhile. Here the
    // first is stored behind the introduction; the second start shows it and stores the second.
    const first = await keptPicture('1-1080x1920.svg');
    await visible('跳過').click();
    await visible('推薦').waitFor();

    await publish(`${picture}/2-1080x1920.svg?edition=late`);
    await restart();
    await isShown(first);
    const second = await keptPicture('2-1080x1920.svg?edition=late');
    await visible('推薦').waitFor();

    // The same picture, now with an end one day (86,400 s) in the past. The coming start still
    // shows it, and the start after that must show none.
    await publish(`${picture}/2-1080x1920.svg?edition=late`, Date.now() / 1000 - DAY_S);
    await restart();
    await isShown(second);
    await visible('推薦').waitFor();

    // Out of date by now: nothing stands before the first screen, which has no time to wait for.
    await page.addInitScript(() => {
      // An init script runs before the page's own scripts at each later load, so even a picture
      // that flashes up briefly is counted. The sum grows with every change of the document while
      // a picture stands there; it tells whether one appeared, not how many.
      globalThis.splashes = 0;
      new MutationObserver(() => {
        globalThis.splashes += document.querySelectorAll('img[src^="data:image/svg"]').length;
      }).observe(document, { childList: true, subtree: true });
    });
    await restart();
    await visible('推薦').waitFor();
    assert.equal(await page.evaluate(() => globalThis.splashes), 0);
  });
});

describe('a reader who keeps coming back', () => {
  before(() => usePhone());
  after(() => phone.close());

  it('is asked for a review on the second day, on the way back from an article', async () => {
    const config = await (await fetch(`${phone.backend.origin}/__remote-config`)).json();
    const review = { appConfig_popUpReview_enable: 'true', appConfig_popUpReview_firstShowDuration: '2' };
    // The body given here is the whole answer, so the present settings are fetched first and the
    // two for the review laid over them.
    await phone.control({ path: '/__remote-config', body: { ...config, ...review } });
    await phone.control({ path: '/ads/*', status: 500 });
    const readArticle = async () => {
      await visible('推薦').waitFor();
      await openLink(`zelo://article?id=${ARTICLE}`);
      await page.getByLabel('LCSBar-commentInputBox-touch').waitFor();
      await page.goBack();
      // Without this wait the next step could run while the article is still on its way out.
      await page.getByLabel('LCSBar-commentInputBox-touch').waitFor({ state: 'detached' });
    };
    const question = page.getByRole('alertdialog').filter({ hasText: '滿意 「Zelo」嗎？' });

    // Installed before the app opens, so that the page reads the controlled clock from its start
    // and can be moved on by a day (86,400,000 ms) later.
    await page.clock.install();
    await phone.open();
    await readArticle();
    // count() reads at once and does not wait, so it has to follow the full way back from the
    // article.
    assert.equal(await question.count(), 0);
    await page.clock.fastForward(DAY_S * 1000);
    await restart();
    await readArticle();
    await question.getByRole('button', { name: '不滿意' }).click();
    await page.getByRole('alertdialog').getByRole('button', { name: '我有意見' }).click();
    await page.getByPlaceholder('請提供您的寶貴意見').waitFor();
  });
});

describe('messages to readers', () => {
  before(() => usePhone());
  after(() => phone.close());

  it('come up once each, where they belong', async () => {
    // The text serves as id too, so two messages need different texts. Without further arguments
    // the list of scopes is empty, as for the start of the app.
    const message = (body, type, ...scopes) => ({ id: body, body, displayScopes: [{ type, scopes }] });
    const messages = [
      message('歡迎回來', 'app_start'),
      message('港聞頻道改版', 'article', { id: '2', type: 'channel' }),
      message('新聞專題巡禮', 'issue', { id: '101', type: 'zone' }),
    ];
    await phone.control({ path: '/prompt/messages', body: { messages } });
    const dismiss = async (body) => {
      await page.getByRole('alert').filter({ hasText: body }).getByText('知道了').click();
      await visible(body).waitFor({ state: 'detached' });
    };
    await phone.open();
    await dismiss('歡迎回來');
    await openLink(`zelo://article?id=${ARTICLE}`);
    await dismiss('港聞頻道改版');
    await openLink('zelo://issue?id=35');
    await dismiss('新聞專題巡禮');

    await restart();
    await visible('推薦').waitFor();
    await openLink(`zelo://article?id=${ARTICLE}`);
    await page.getByLabel('LCSBar-commentInputBox-touch').waitFor();
    // All three messages carry this button, so one count covers them. The article has to be there
    // first, since count() does not wait.
    assert.equal(await page.getByText('知道了').count(), 0);
  });
});

describe('notifications', () => {
  before(async () => {
    await usePhone();
    await phone.open();
    await visible('推薦').waitFor();
    const claims = { kind: 'link', purpose: 'login', address: 'lokyi@zelo.example', jti: 'notifications' };
    await openLink(`https://zelo.example/member/verification/${signToken(claims, 600)}`);
    // The tab for readers without a login goes away once the link has been accepted; both tests
    // below need the member.
    await page.getByTestId('bottomNavigationTab-未登入').waitFor({ state: 'detached' });
  });
  after(() => phone.close());

  // A string matches any text that contains it, so an empty one would fit every bell. For a bell
  // without a number the caller passes the pattern /^$/ instead.
  const bell = (count) =>
    page.getByLabel('header-noti-touchable').filter({ hasText: count, visible: true }).first();

  it('are counted, opened and marked; what the service refuses stays unread', async () => {
    await page.getByTestId('bottomNavigationTab-服務').click();
    await page.getByTestId('bottomNavigationTab-主頁').click();
    await bell('6').click();
    await visible('最新通知').waitFor();
    await visible('立即使用').waitFor();
    // Opening one of the six notifications marks it as read, which leaves the five expected below.
    await visible('你追蹤的頻道有新文章：').click();
    await page.getByLabel('LCSBar-commentInputBox-touch').waitFor();
    await page.goBack();

    const marking = { path: '/activity-feed/*', query: { mark_read: 'true' } };
    // The delay keeps the button disabled for half a second, long enough for the next wait to see
    // it.
    await phone.control({ id: 'down', ...marking, status: 500, delayMs: 500 });
    const markAll = page.getByLabel('notificationCenter-markAllAsRead-touch');
    await markAll.click();
    // Waiting for the disabled state first matters: the button is also enabled before the request
    // starts, so the second wait alone could pass too early.
    await page.waitForFunction((button) => button.ariaDisabled === 'true', await markAll.elementHandle());
    await page.waitForFunction((button) => button.ariaDisabled !== 'true', await markAll.elementHandle());
    assert.equal(await visible('全部通知已被標記為已讀').count(), 0);
    await page.goBack();
    await bell('5').click();

    await phone.control({ remove: 'down' });
    await markAll.click();
    await visible('全部通知已被標記為已讀').waitFor();
    await page.goBack();
    await bell(/^$/).waitFor();
  });

  it('come live over an article, and lead on from there', async () => {
    await openLink(`zelo://article?id=${ARTICLE}`);
    await page.getByLabel('LCSBar-commentInputBox-touch').waitFor();
    const prompt = { id: 'm1', contents: { zh_hk: '三號強風信號現正生效' }, url: 'zelo://setting' };
    const { reached } = await (await phone.control({ prompt })).json();
    // The backend reports how many open connections the message went to, and this phone has to be
    // the one.
    assert.equal(reached, 1);
    await visible('三號強風信號現正生效').waitFor();
    await visible('前往').click();
    await visible('帳戶設定').waitFor();
    await visible('三號強風信號現正生效').waitFor({ state: 'detached' });
  });
});
