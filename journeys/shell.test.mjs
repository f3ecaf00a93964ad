/*
 * Walks through what surrounds the app's screens: bottom tabs, back key, incoming links, refresh
 * after an absence, forced logout and update dialogs. One phone serves all tests. Events from
 * outside the app go through `fromOutside`, and effects without a visible sign are read from the
 * backend's list of requests by `countRequests`. The second and third tests go on from the screen
 * left before them, while the later ones open the app themselves; control rules stay in force for
 * the tests that follow.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, describe, it } from 'node:test';
import { signToken } from '../demo/backend/tokens.mjs';
import { startPhone, until } from './support.mjs';

const RECOMMENDED = '/site-gateway/v2/rfeed';

let phone;
const tab = (name) => phone.page.getByTestId(`bottomNavigationTab-${name}`);
const visible = (text) => phone.page.getByText(text, { exact: true }).filter({ visible: true }).first();
/**
 * `evaluate` hands over a single argument, so name and value travel as a pair and are unpacked in
 * the page.
 */
const fromOutside = (operation, value) =>
  phone.page.evaluate(([name, detail]) => globalThis.__zelo[name](detail), [operation, value]);
const countRequests = async (path) =>
  (await phone.requests()).requests.filter((request) => request.path === path).length;

async function changeRemoteConfig(values) {
  // Starts from the configuration being served, so that keys not named in `values` stay as they
  // are.
  const config = await (await fetch(`${phone.backend.origin}/__remote-config`)).json();
  await phone.control({ id: 'config', path: '/__remote-config', body: { ...config, ...values } });
}

/** Leaves the app and comes back that much later. */
async function stayAway(seconds) {
  await fromOutside('leaveApp');
  // Moves the page's clock between leaving and returning, without real waiting. Each call wraps
  // the `Date.now` it finds, so shifts add up: after 3590 and 3600 the clock is 7190 s ahead, but
  // each absence lasts only its own share.
  await phone.page.evaluate((ms) => {
    const { now } = Date;
    Date.now = () => now() + ms;
  }, seconds * 1000);
  await fromOutside('returnToApp');
}

describe('the app shell', () => {
  before(async () => {
    phone = await startPhone();
    // The introduction of a first start would lie over everything.
    await phone.control({ path: '/remote-content/pages/label/intro', body: {} });
    // So would the question of the first video that could play.
    const question = phone.page.getByRole('alertdialog', { name: '允許自動播放影片' });
    // Playwright calls this whenever the question gets in the way of an action, so no test has to
    // expect it.
    await phone.page.addLocatorHandler(question, () => question.getByRole('button').first().click());
  });
  afterEach(() => assert.deepEqual(phone.errors, []));
  after(() => phone.close());

  it('starts on the home screen; the back key leaves a tab, then asks before it quits', async () => {
    await phone.open();
    // The loop ends on the last tab, so the first step back must lead to the home screen and only
    // the second may bring up the question.
    for (const name of ['會員專區', 'ZeloTV', '服務', '未登入']) {
      await tab(name).click();
      await phone.page.getByRole('tab', { name, selected: true }).waitFor();
    }
    await phone.page.goBack();
    await visible('推薦').waitFor();
    await phone.page.goBack();
    await visible('再按一次退出Zelo').waitFor();
  });

  it('follows a link that reaches the running app', async () => {
    await fromOutside('openLink', 'https://www.zelo.example/sns/article/60211000');
    const article = phone.page.getByLabel('articleDetailScreen');
    await article.waitFor();
    await fromOutside('clickNotification', { launchURL: 'zelo://tab?name=影片' });
    await visible('ZeloTV').waitFor();
    // Seeing the tab's text is not enough; the article must also have gone from the front.
    await until(async () => !(await article.isVisible()), 'the tab lies under the article');
    await tab('主頁').click();
  });

  it('loads the list in front again after an hour away, and not before', async () => {
    await visible('推薦').waitFor();
    // A count of 0 is falsy, so this waits for the first loading before the baseline is taken.
    await until(() => countRequests(RECOMMENDED), 'the feed never loaded');
    const before = await countRequests(RECOMMENDED);
    await stayAway(3590);
    // Leaves time for an unwanted request to show up; comparing at once would pass too easily.
    await phone.page.waitForTimeout(500);
    assert.equal(await countRequests(RECOMMENDED), before);
    await stayAway(3600);
    await until(async () => (await countRequests(RECOMMENDED)) > before, 'the list did not load again');
    await phone.page.waitForTimeout(500);
    // Exactly one more: the return must not load the list twice.
    assert.equal(await countRequests(RECOMMENDED), before + 1);
  });

  it('opens on the link that started it', async () => {
    await phone.open(`?link=${encodeURIComponent('zelo://setting')}`);
    await visible('設定').waitFor();
    await phone.page.goBack();
    await visible('推薦').waitFor();
  });

  it('logs out a member whose account is flagged', async () => {
    await phone.open();
    await tab('未登入').waitFor();
    const claims = { kind: 'link', purpose: 'login', address: 'reader@zelo.example', jti: 'journey' };
    const token = signToken(claims, 600);
    // Set before the login, because the check of the account follows right after it.
    await phone.control({
      path: '/accounts/v2/member/status',
      body: { accountStatus: 1, forceLogout: true },
    });
    await fromOutside('openLink', `https://zelo.example/member/verification/${token}`);
    await until(() => countRequests('/accounts/v2/member/status'), 'the login was not followed by the check');
    await until(() => countRequests('/auth/api/v3/session'), 'the member was not logged out');
    await tab('未登入').waitFor();
    // The logout must not set off another check.
    assert.equal(await countRequests('/accounts/v2/member/status'), 1);
  });

  it('offers an update once in two days, and insists on one that must be made', async () => {
    const dialog = phone.page.getByRole('alertdialog');
    await changeRemoteConfig({ appConfig_softUpdate_version: '99999999' });
    await phone.open();
    await dialog.getByRole('button', { name: '取消' }).click();
    // A phone app is told before it goes; a page that is left at once would be cut off in its last write.
    await fromOutside('leaveApp');
    await phone.page.waitForTimeout(1000);
    await phone.open();
    // Waits until the app is up; before that, a missing dialog would prove nothing.
    await tab('主頁').waitFor();
    assert.equal(await dialog.count(), 0);

    await changeRemoteConfig({ appConfig_forceUpdate_version: '99999999' });
    await phone.open();
    await dialog.waitFor();
    // The dialog of a forced update must survive the Escape key.
    await phone.page.keyboard.press('Escape');
    assert.equal(await dialog.count(), 1);
    const [storePage] = await Promise.all([
      phone.context.waitForEvent('page'),
      dialog.getByRole('button', { name: '更新' }).click(),
    ]);
    // A new page may still report `about:blank` before its address has loaded.
    assert.match(storePage.url(), /store|about:blank/);
    // The app's own page must also go to `about:blank` once the update is chosen.
    await phone.page.waitForURL('about:blank');
  });
});
