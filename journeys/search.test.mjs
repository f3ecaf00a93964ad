/*
 * Drives the search screens through a browser page as one continuous journey. `before` starts a
 * single phone, opens the app and enters the search from the home screen; after that each test
 * goes on from the screen, query and history left by the test before it, so the written order
 * matters. The helpers filter by visibility because several screens can hold the same text or
 * label at once. After each test the errors collected on the phone must still be an empty list.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, describe, it } from 'node:test';
import { startPhone, write } from './support.mjs';

describe('the search', () => {
  let phone;
  let page;

  const visible = (text) => page.getByText(text, { exact: true }).filter({ visible: true }).first();
  const input = () => page.getByLabel('searchResult-searchBar-input').filter({ visible: true });
  const tab = (name, options) => page.getByRole('tab', { name, exact: true, ...options });
  const clear = () => page.getByLabel('清除', { exact: true }).filter({ visible: true }).click();
  const search = async (words) => {
    await write(input(), words);
    await input().press('Enter');
  };

  before(async () => {
    phone = await startPhone();
    page = phone.page;
    // Must come before `open`, or the introduction could cover the search bar that is clicked
    // next.
    await phone.control({ path: '/remote-content/pages/label/intro', body: {} });
    await phone.open();
    await page.getByLabel('home-searchBar-touchable').click();
  });
  afterEach(() => assert.deepEqual(phone.errors, []));
  // `phone` is still undefined if starting it failed, hence the `?.`.
  after(() => phone?.close());

  it('offers trending news and hot tags; signs alone search for nothing', async () => {
    await visible('熱門新聞榜').waitFor();
    await search(' !? ');
    await visible('熱門新聞榜').waitFor();
    await clear();
    await page
      .getByLabel(/^search-label-/)
      .first()
      .click();
    await visible('文章').waitFor();
    await clear();
  });

  it('shows the first results of all tabs, and a tab whole from its button', async () => {
    // The spaces around the word test the trimming: the field must read back `香港` without them.
    await search(' 香港 ');
    assert.equal(await input().inputValue(), '香港');
    await visible('查看更多文章').click();
    await tab('文章', { selected: true }).waitFor();
    // A locator is looked up afresh at each use, so titles loaded later count too; `nth(18)`
    // counts from zero and needs nineteen of them.
    const titles = page.getByLabel(/^universal-search-list-related/).filter({ visible: true });
    // More than a page of ten.
    await titles.nth(18).waitFor();
    await tab('全部').click();
    await visible('查看更多文章').waitFor();
  });

  it('opens a result and comes back to the same place', async () => {
    await tab('專題').click();
    // The page of all results, beside this one, has it too.
    const found = page.getByText('香港味道地圖：由茶餐廳到大牌檔').filter({ visible: true });
    await found.nth(1).click();
    // Without this wait the step back could run before the result has opened.
    await input().waitFor({ state: 'hidden' });
    await page.goBack();
    await tab('專題', { selected: true }).waitFor();
  });

  it('keeps its results while a link opens another search over them', async () => {
    // `%23` is an encoded `#`; left bare, it would begin the fragment of the link and not belong
    // to the keyword.
    await page.evaluate(() => globalThis.__zelo.openLink('zelo://search?keyword=%23%E6%97%A5%E6%9C%AC'));
    await visible('日本酒店價錢升一倍？三招搵到平住宿').waitFor();
    await page.goBack();
    await visible('香港味道地圖：由茶餐廳到大牌檔').waitFor();
    assert.equal(await input().inputValue(), '香港');
  });

  it('recommends articles where nothing is found', async () => {
    await tab('全部').click();
    await search('沒有這回事');
    await visible('沒有符合的搜尋結果').waitFor();
    await visible('推薦文章').waitFor();
  });

  it('says when the service fails, and searches again from there', async () => {
    // The `id` lets the failure be removed by name below; while it stands, the retry would fail as
    // well.
    await phone.control({ id: 'failing', path: '/search-service/*', status: 500 });
    await search('日本');
    await visible('由於系統繁忙，請稍後再試').waitFor();
    await phone.control({ remove: 'failing' });
    // Nothing is typed again, so the retry has to use the query that failed.
    await page.getByRole('button', { name: '重試' }).filter({ visible: true }).click();
    await visible('日本酒店價錢升一倍？三招搵到平住宿').waitFor();
  });

  it('remembers searches, also over a restart, until they are cleared', async () => {
    await page.goBack();
    await phone.restart();
    await page.getByLabel('home-searchBar-touchable').click();
    await visible('熱門新聞榜').waitFor();
    const list = page.getByLabel('universalSearchInitialScreen', { exact: true });
    await list.evaluate((element) => {
      element.scrollTop = element.scrollHeight;
    });
    await visible('搜尋紀錄').waitFor();
    await page.getByLabel('清除 沒有這回事').click();
    await page.getByText('沒有這回事').waitFor({ state: 'detached' });
    await visible('香港').click();
    await visible('查看更多文章').waitFor();
  });

  it('tells tabs apart that have the same name', async () => {
    const config = await (await fetch(`${phone.backend.origin}/__remote-config`)).json();
    const key = 'appConfig_universalSearch_tabConfigs';
    // The setting is a JSON string inside the JSON configuration, hence the parsing here and the
    // `stringify` below. With equal names, only the other fields tell the tabs apart.
    const tabs = JSON.parse(config[key]).map((tabConfig) => ({ ...tabConfig, displayName: '全部' }));
    await phone.control({ path: '/__remote-config', body: { ...config, [key]: JSON.stringify(tabs) } });
    await phone.restart();
    await page.getByLabel('home-searchBar-touchable').click();
    await search('香港');
    await visible('查看更多全部').click();
    // The second tab of that name must itself be the selected one; `and` requires both locators to
    // match the same element.
    await page
      .getByRole('tab', { name: '全部', exact: true })
      .nth(1)
      .and(tab('全部', { selected: true }))
      .waitFor();
  });
});
