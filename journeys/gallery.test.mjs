/*
 * Tries out single interface parts on a gallery page: alerts, toasts, prompts, sheets, the tab bar
 * and the theme. One phone and one page serve the whole file, and the tests depend on their order.
 * The first opens the gallery, the next ones go on from the page as it was left, and the last
 * loads it anew with settings in the address. Page errors are collected throughout and checked
 * once, at the very end.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { startPhone, until } from './support.mjs';

let phone;
let page;

before(async () => {
  phone = await startPhone();
  page = phone.page;
});
// If the start failed there is no phone, and the optional call keeps a second error from covering
// the first.
after(() => phone?.close());

const open = (query = '') => page.goto(phone.url(query).replace('app.html', 'gallery.html'));
const button = (title) => page.getByLabel(`rounded-button-${title}`, { exact: true });
const shows = (text) => page.getByText(text, { exact: true }).waitFor();
/**
 * The hidden state also holds for an element that is no longer in the document.
 */
const isGone = (text) => page.getByText(text, { exact: true }).waitFor({ state: 'hidden' });
const outcome = (text) => page.getByTestId('outcome').filter({ hasText: text }).waitFor();

test('the pop-up alert answers its buttons, its cross and the back key', async () => {
  await open();
  await button('彈出選擇').click();
  await page.getByLabel('galleryAlert-positive-button').click();
  await outcome('立即試用');
  await isGone('全新閱讀體驗');

  await button('彈出選擇').click();
  await page.getByLabel('galleryAlert-close-button').click();
  await isGone('全新閱讀體驗');

  await button('彈出選擇').click();
  // A click waits for its target but goBack does not, so without this wait it could leave the
  // gallery before the alert is up.
  await shows('全新閱讀體驗');
  await page.goBack();
  await isGone('全新閱讀體驗');
  assert.match(page.url(), /gallery/);
});

test('toasts come one after the other, and the offline toast stays until the network is back', async () => {
  await button('離線').click();
  await button('成功').click();
  await button('錯誤').click();
  await shows('網絡連線問題，請稍後再試');
  await shows('已加至我的收藏');
  // isVisible answers at once: the error toast must still be queued while the success toast shows.
  assert.equal(await page.getByText('發生錯誤，請重試').isVisible(), false);
  await shows('發生錯誤，請重試');
  await isGone('已加至我的收藏');
  await button('恢復連線').click();
  await isGone('網絡連線問題，請稍後再試');
});

test('the permission prompt explains itself, then the system asks', async () => {
  await button('截圖權限').click();
  await page.getByRole('button', { name: '允許', exact: true }).click();
  // Both steps have a button of the same name; the dialog role picks the system's.
  await page.getByRole('alertdialog').getByRole('button', { name: '允許', exact: true }).click();
  await outcome('權限提示完成');
});

test('an action sheet gives the chosen option, also while it still slides in', async () => {
  await button('留言排序').click();
  // A normal click waits until its target stops moving. The bare event arrives during the slide.
  await page.getByText('最多讚好', { exact: true }).dispatchEvent('click');
  await isGone('最早留言');
  await page.getByTestId('sorting').filter({ hasText: '最多讚好' }).waitFor();
});

test('the tab bar changes pages and slides its header away', async () => {
  const header = page.getByText('往下捲動，頁首會收起');
  await header.scrollIntoViewIfNeeded();
  await page.getByRole('tab', { name: '娛樂' }).click();
  await shows('娛樂新聞 1');
  const top = async () => Math.round((await header.boundingBox()).y);
  const openTop = await top();
  await page.getByTestId('page-娛樂').evaluate((list) => {
    list.scrollTop = 200;
  });
  // The header must rise by at least 56 pixels, for instance from 300 to 244.
  await until(async () => (await top()) <= openTop - 56, 'the header stays');
});

test('the address sets the theme and the text size', async () => {
  await open('?dark=1&text=1.5');
  const text = page.getByTestId('outcome');
  const { color, fontSize } = await text.evaluate((element) => {
    const { color, fontSize } = getComputedStyle(element);
    return { color, fontSize };
  });
  // The 21 pixels are 14 at a scale of 1.5.
  assert.deepEqual([color, fontSize], ['rgba(255, 255, 255, 0.6)', '21px']);
  await page.getByLabel('text-size-0').click();
  await page.waitForURL(/text=0\.85/);
  assert.deepEqual(phone.errors, []);
});
