/*
 * Follows one reader through two long tests on one phone: first reading, signing up, commenting
 * and bookmarking, then video, search, bookmarks and logging out. The second test needs the
 * account and the bookmark that the first one leaves behind. Errors are checked once, after both.
 */
import assert from 'node:assert/strict';
import { after, before, describe, it } from 'node:test';
import { startPhone, write } from './support.mjs';

const WORDS = '晨早第一個留言';

let phone;
let page;

// Screens below the one in front come first.
const text = (wanted) => page.getByText(wanted, { exact: true }).filter({ visible: true }).last();
const labelled = (label) => page.getByLabel(label, { exact: true }).filter({ visible: true }).last();
const button = (name) => page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();
const tab = (name) => page.getByTestId(`bottomNavigationTab-${name}`);
/**
 * The back end keeps the codes it sends, so the test can read one as the reader would on a phone.
 */
const readInbox = async () => (await fetch(`${phone.backend.origin}/inbox?format=json`)).json();

const openLink = (link) => page.evaluate((url) => globalThis.__zelo.openLink(url), link);

describe('a day with the app', () => {
  let stories;

  before(async () => {
    phone = await startPhone();
    page = phone.page;
    await phone.control({ path: '/remote-content/pages/label/intro', body: {} });
    const feed = await (await fetch(`${phone.backend.origin}/site-gateway/v2/rfeed`)).json();
    // The feed mixes kinds of items; the first article among them is the one read and kept.
    stories = feed.items
      .filter(({ type }) => type === 'zelopgc_article')
      .map(({ data }) => ({ id: data.articleId, title: data.title }));
    await phone.open();
  });
  after(async () => {
    assert.deepEqual(phone.errors, []);
    await phone.close();
  });

  it('reads, listens, logs in to comment and keeps the story', async () => {
    const { title } = stories[0];
    await text(title).click();
    await labelled('articleDetail-title-text').waitFor();
    await labelled('LCSBar-commentInputBox-touch').click();

    await labelled('LoginScreen-phoneLogin-touch').click();
    await write(labelled('手機號碼'), '98765431');
    await text('繼續').click();
    await text('驗證碼已發送至以下手機號碼').waitFor();
    // Read after the message that a code was sent, as there may be none before.
    await write(labelled('驗證碼'), (await readInbox()).codes[0].code);
    await page.getByRole('button', { name: '登入', exact: true }).filter({ visible: true }).last().click();
    await write(labelled('暱稱'), '早起讀者');
    await text('完成').click();

    // The login leads on to the editor that was asked for, without another tap.
    await write(labelled('comment-editor-textInput'), WORDS);
    await labelled('發送').click();
    await text(WORDS).waitFor();
    await page.goBack();

    // The label tells the present state, so it changes once the story is kept.
    await button('LCSBar-button-unbookmark').click();
    await button('LCSBar-button-bookmark').waitFor();

    await button('讀播文章').click();
    await button('展開讀播控制').waitFor();
    await page.goBack();
    await tab('主頁').waitFor();
  });

  it('watches, searches, finds what was kept, and logs out', async () => {
    await tab('ZeloTV').click();
    const question = page.getByRole('alertdialog').getByRole('button').first();
    // A question may come before the video or not at all. Waiting for either one matters, because
    // `isVisible` below answers at once and doesn't wait.
    await question.or(page.locator('video').first()).first().waitFor();
    if (await question.isVisible()) await question.click();
    await page
      .getByRole('button', { name: /^播放影片/ })
      .filter({ visible: true })
      .last()
      .click();
    // A video element alone proves little; a time above 0 shows that it plays.
    await page.waitForFunction(() =>
      [...document.querySelectorAll('video')].some((video) => video.currentTime > 0),
    );

    await openLink('zelo://search?keyword=碼頭');
    await page.getByText(/碼頭/).filter({ visible: true }).last().waitFor();

    await openLink('zelo://bookmarks');
    // The title can be here because the first test kept this story.
    await text(stories[0].title).waitFor();

    await openLink('zelo://setting');
    await text('帳戶設定').click();
    await text('登出').click();
    await text('確定').click();
    // The settings may still lie over the tab, so it has to exist but needn't be visible.
    await tab('未登入').waitFor({ state: 'attached' });
  });
});
