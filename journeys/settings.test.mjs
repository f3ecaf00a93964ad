/*
 * Checks the settings, the feedback form and the request log on one shared phone. Each test enters
 * by a deep link that loads the app anew, so it does not depend on the screen left open before,
 * though stored choices and control rules carry over.
 */
import assert from 'node:assert/strict';
import { readFile } from 'node:fs/promises';
import { after, afterEach, before, describe, it } from 'node:test';
import { startPhone, write } from './support.mjs';

let phone;
const visible = (text) => phone.page.getByText(text, { exact: true }).filter({ visible: true }).first();
const openLink = (link) => phone.open(`?link=${encodeURIComponent(link)}`);
const background = () =>
  phone.page
    .getByLabel('darkModeSetting', { exact: true })
    .evaluate((element) => getComputedStyle(element).backgroundColor);

const DARK = 'rgb(18, 18, 18)';

describe('the settings', () => {
  before(async () => {
    phone = await startPhone();
    await phone.control({ path: '/remote-content/pages/label/intro', body: {} });
  });
  afterEach(() => assert.deepEqual(phone.errors, []));
  after(() => phone.close());

  it('turns the app dark at once, and keeps it dark after a restart', async () => {
    await openLink('zelo://setting');
    await visible('帳戶設定').click();
    await visible('淺色/深色模式').click();
    // Shows that the app was not dark to begin with, so that the later checks prove something.
    assert.notEqual(await background(), DARK);
    await visible('深色模式').click();
    // The function runs in the page and cannot see this module's variables, so the colour is
    // passed in as an argument.
    await phone.page.waitForFunction(
      (colour) =>
        getComputedStyle(document.querySelector('[aria-label="darkModeSetting"]')).backgroundColor === colour,
      DARK,
    );
    // Gives the app a second to store the choice before the next link loads the page anew.
    await phone.page.evaluate(() => globalThis.__zelo.leaveApp());
    await phone.page.waitForTimeout(1000);
    await openLink('zelo://setting');
    await visible('帳戶設定').click();
    await visible('淺色/深色模式').click();
    assert.equal(await background(), DARK);
  });

  it('sends feedback, and keeps what was written while the help desk is out of reach', async () => {
    await openLink('zelo://feedback?service=Wallet');
    await write(phone.page.getByPlaceholder('請提供您的寶貴意見'), '很好用');
    await write(phone.page.getByPlaceholder('電郵', { exact: true }), 'reader@');
    await visible('請輸入正確電郵地址').waitFor();
    await write(phone.page.getByPlaceholder('電郵', { exact: true }), 'reader@zelo.example');
    await phone.control({ id: 'down', path: '/support/requests.json', status: 404 });
    await visible('發送').click();
    // The button must still be there after the refusal. Nothing is typed again before the second
    // sending, so the text checked in the ticket is the text that was kept.
    await visible('發送').waitFor();
    await phone.control({ remove: 'down' });
    // The answer is an HTML page, not JSON, and must still count as acceptance.
    const page = { type: 'text/html', base64: btoa('<p>Thank you</p>') };
    await phone.control({ path: '/support/requests.json', file: page });
    const countTickets = async () =>
      (await phone.requests()).requests.filter(({ path }) => path === '/support/requests.json').length;
    // Taken after the refused attempt, so that only what follows the second sending is counted.
    const before = await countTickets();
    await visible('發送').click();
    await phone.page.getByRole('alertdialog').getByRole('button', { name: '關閉' }).click();
    await visible('推薦').waitFor();

    assert.equal((await countTickets()) - before, 1, 'an accepted ticket was sent again');

    const { requests } = await phone.requests();
    const ticket = requests.findLast(({ path }) => path === '/support/requests.json').body.request;
    // `Wallet` from the link arrives in the subject as `錢包`.
    assert.equal(ticket.subject, 'Comments from Zendesk(錢包)');
    assert.equal(ticket.comment.body, '很好用');
    assert.equal(ticket.requester.name, 'Anonymous from Zendesk');
  });

  it('lists, filters, opens and exports the requests of the app', async () => {
    await openLink('zelo://debugmode');
    await phone.page.getByRole('switch', { name: 'Api Logger' }).click();
    await visible('API').click();
    await write(phone.page.getByLabel('Filter'), 'menus/1');
    const row = phone.page.getByRole('button', { name: /menus\/1/ });
    assert.equal(await row.count(), 1);
    await row.click();
    await visible('Response headers').waitFor();
    // The wait is set up together with the click, so that a fast download is not missed.
    const [download] = await Promise.all([phone.page.waitForEvent('download'), visible('Export').click()]);
    const archive = await readFile(await download.path(), 'utf8');
    // The filter left one row, yet more than five entries are expected: the export is not limited
    // to the rows shown.
    assert.ok(JSON.parse(archive).log.entries.length > 5);
    // `eyJ` is how base64url text of JSON starting with `{"` begins, as in the header of a JWT.
    assert.ok(!/eyJ[\w-]+\./.test(archive), 'a token was exported');
  });
});
