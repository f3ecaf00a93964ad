import assert from 'node:assert/strict';
import { it } from 'node:test';
import { startPhone } from './support.mjs';

it('reads an article aloud in both languages, with the bar following', async () => {
  const phone = await startPhone();
  try {
    const { page } = phone;
    const button = (name) => page.getByRole('button', { name, exact: true });
    // The introduction of a first start would lie over everything.
    await phone.control({ path: '/remote-content/pages/label/intro', body: {} });
    await phone.open();
    await page.getByText('觀塘海濱新碼頭啟用首日').first().click();
    await page.getByText('讀播文章功能已上線').waitFor();
    await button('讀播文章').click();
    await button('展開讀播控制').click();
    // The button is named after the current language, so clicking `廣東話` must turn it into `普通話`.
    // The second reading below looks for that name again.
    await button('廣東話').click();
    await button('普通話').waitFor();
    // Each click waits for a button that the previous state must have brought up: pause gives way
    // to resume.
    await button('暫停讀播').click();
    await button('繼續讀播').click();
    await button('停止讀播').click();
    await button('展開讀播控制').waitFor({ state: 'hidden' });

    // The next article is read in the language chosen here.
    await page.goBack();
    await page.getByText('加入自選').first().waitFor();
    await page.getByText('觀塘海濱新碼頭啟用首日').first().click();
    await button('讀播文章').click();
    await button('展開讀播控制').click();
    await button('普通話').waitFor();
    await page.goBack();
    await button('展開讀播控制').waitFor({ state: 'hidden' });
    assert.deepEqual(phone.errors, []);
  } finally {
    await phone.close();
  }
});

/** Runs in the page: a voice that never comes to the end of a sentence. */
function giveVoice() {
  // The function is sent to the page as source text, so it may use nothing from this module.
  globalThis.spokenText = null;
  globalThis.SpeechSynthesisUtterance = class {
    constructor(text) {
      this.text = text;
    }
  };
  const speechSynthesis = {
    getVoices: () => [{ lang: 'zh-HK' }],
    speak: ({ text }) => {
      globalThis.spokenText = text;
    },
    cancel: () => {
      globalThis.spokenText = null;
    },
  };
  // `speechSynthesis` is a read-only property of the window; a plain assignment would not replace
  // it.
  Object.defineProperty(globalThis, 'speechSynthesis', { value: speechSynthesis });
}

it('stops reading, whichever way the reader leaves the article', async () => {
  const phone = await startPhone();
  try {
    const { page } = phone;
    const button = (name) => page.getByRole('button', { name, exact: true }).filter({ visible: true });
    const title = page.getByText('觀塘海濱新碼頭啟用首日').filter({ visible: true });
    // Init scripts only affect pages loaded afterwards, so this has to come before `open`.
    await page.addInitScript(giveVoice);
    await phone.control({ path: '/remote-content/pages/label/intro', body: {} });
    await phone.open();
    // The link must stay last: it ends on another tab, while each round starts from the article's
    // title in the home list.
    const waysOut = [
      () => button('主頁').tap(),
      async () => {
        // Wheel events go to whatever lies under the pointer, so it is first placed over the
        // article.
        await page.mouse.move(200, 400);
        while (!(await button('返回文章列表').isVisible())) await page.mouse.wheel(0, 600);
        await button('返回文章列表').tap();
      },
      () => page.evaluate(() => globalThis.__zelo.openLink('zelo://tab?name=影片')),
    ];
    for (const leave of waysOut) {
      await title.first().tap();
      await button('讀播文章').tap();
      // Speech must have begun before leaving; otherwise the `null` expected below could be the
      // initial one.
      await page.waitForFunction(() => globalThis.spokenText);
      await leave();
      await button('讀播文章').waitFor({ state: 'hidden' });
      await page.waitForFunction(() => globalThis.spokenText === null);
    }
    assert.deepEqual(phone.errors, []);
  } finally {
    await phone.close();
  }
});
