/*
 * Moves through channels, services and videos by links, tabs and a pull, all on one phone. The
 * tests run in order and share its history: the first three go back from what their links opened,
 * and the last one stays on the video tab. An error gathered by the phone fails the test that has
 * just run.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, describe, it } from 'node:test';
import { startPhone } from './support.mjs';

describe('channels, services and videos', () => {
  let phone;
  let page;

  const visible = (text) => page.getByText(text, { exact: true }).filter({ visible: true }).first();
  // Without `selected` the tab matches in either state, which suits a click; with `true` it serves
  // to wait for the choice.
  const tab = (name, selected) =>
    page.getByRole('tab', { name, exact: true, selected }).filter({ visible: true });
  // The same word can stand higher up on the screen, hence the last match.
  const bottomTab = (name) => page.getByText(name, { exact: true }).filter({ visible: true }).last();
  const openLink = (link) => page.evaluate((url) => globalThis.__zelo.openLink(url), link);

  before(async () => {
    phone = await startPhone();
    page = phone.page;
    // The introduction of a first start would lie over everything.
    await phone.control({ path: '/remote-content/pages/label/intro', body: {} });
    await phone.open();
    await visible('推薦').waitFor();
  });
  afterEach(() => assert.deepEqual(phone.errors, []));
  after(() => phone?.close());

  it('shows a channel with its tabs; a card of another tab leads to that tab, the name back', async () => {
    await openLink('zelo://feed?zoneId=103');
    await tab('全部', true).waitFor();
    await tab('旅遊').click();
    await tab('旅遊', true).waitFor();
    await visible('四國小火車之旅：一日五班車，車長親手遞上熱茶').waitFor();
    await page.getByRole('button', { name: '生活圈' }).click();
    await tab('全部', true).waitFor();
    // The first is the tab's own name.
    await page.getByText('飲食', { exact: true }).filter({ visible: true }).nth(1).click();
    await tab('飲食', true).waitFor();
    // One step back leaves the channel, although several tabs were chosen in it: a change of tab
    // adds no step.
    await page.goBack();
    await visible('推薦').waitFor();
  });

  it('opens a channel inside the one that holds it, and starts at its tab', async () => {
    await openLink('zelo://feed?channelId=15');
    await tab('旅遊', true).waitFor();
    // The link has to lead to the first tab from wherever the reader was, so it is tried from two
    // tabs.
    for (const other of ['旅遊', '飲食']) {
      await tab(other).click();
      await tab(other, true).waitFor();
      await openLink('zelo://feed?zoneId=103');
      await tab('全部', true).waitFor();
    }
    await page.goBack();
  });

  it('offers the services, and opens the one that a link names', async () => {
    await bottomTab('服務').click();
    await page.getByLabel('servicesMenu-selected-touch-每日填字').waitFor();
    await openLink('zelo://service?name=網上電台');
    // The menu has to be hidden by the named service first, or the wait after going back would
    // prove nothing.
    await page.getByLabel('servicesMenu-selected-touch-每日填字').waitFor({ state: 'hidden' });
    await page.goBack();
    await page.getByLabel('servicesMenu-selected-touch-每日填字').waitFor();
  });

  it('says that the video service is down, and shows the videos once a pull finds it up', async () => {
    await phone.control({ id: 'down', path: '/ott/feed/ZeloTV', status: 503 });
    await bottomTab('ZeloTV').click();
    await visible('我們正準備帶給你更豐富的內容，\n請稍後再回來吧！').waitFor();
    // The same id now points to a path that the videos don't use, which lifts the failure.
    await phone.control({ id: 'down', path: '/nothing' });
    await page.mouse.move(200, 300);
    await page.mouse.down();
    // The pull is 350 points long and made in ten moves, so the page sees a drag and not one jump.
    await page.mouse.move(200, 650, { steps: 10 });
    await page.mouse.up();
    await visible('大學生研發手語手套　一比手勢就出聲').waitFor();
  });
});
