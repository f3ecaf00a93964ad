import assert from 'node:assert/strict';
import { after, afterEach, before, beforeEach, describe, it } from 'node:test';
import { signToken } from '../demo/backend/tokens.mjs';
import { startPhone } from './support.mjs';

describe('web pages', () => {
  let phone;
  let page;

  const visible = (text) => page.getByText(text, { exact: true }).filter({ visible: true }).first();
  const headerTitle = (text) => page.getByLabel('webview-title-container').getByText(text, { exact: true });
  const back = () => page.getByLabel('header-back-btn').click();

  /** Opens a page of the back end by a link; gives the frame that shows it. */
  async function openPage(path, host = '127.0.0.1') {
    // Only the host name is changed: the port stays, so localhost reaches the same back end. The
    // frame is found by its full address, which must therefore equal the link to the letter.
    const url = new URL(path, phone.backend.origin);
    url.hostname = host;
    await page.evaluate((link) => globalThis.__zelo.openLink(link), url.href);
    const frame = page.frameLocator(`iframe[src="${url.href}"]`);
    await frame.locator('h1').waitFor();
    return frame;
  }
  /** The payload of the app's answer, or its error. */
  const ask = (frame, ...request) =>
    frame.locator('body').evaluate(async (_body, [type, sent]) => {
      const { error, payload } = await globalThis.ask(type, sent);
      // An error takes the place of the payload, so the tables below can expect either an object
      // or the text of an error.
      return error ?? payload;
    }, request);

  before(async () => {
    const geolocation = { latitude: 22.3, longitude: 114.2 };
    phone = await startPhone({ context: { geolocation, permissions: ['geolocation'] } });
    page = phone.page;
    // The introduction of a first start would lie over everything.
    await phone.control({ path: '/remote-content/pages/label/intro', body: {} });
  });
  // Loading the app again puts away whatever page or dialog the test before left open.
  beforeEach(async () => {
    await phone.open();
    await page.getByRole('tab', { name: '推薦' }).waitFor();
  });
  afterEach(() => assert.deepEqual(phone.errors, []));
  after(() => phone?.close());

  const UNHANDLED = 'UNHANDLED_EVENT';
  // What both hosts get alike; the answers that depend on the host stand in the table of pages.
  const forEveryPage = {
    GET_LOCATION: { latitude: 22.3, longitude: 114.2 },
    IS_PACKAGE_INSTALLED: { installed: false, platform: 'android' },
    CHECK_NOTIFICATION_SETTING: { isNotificationOn: false },
    CHECK_ACCOUNT_STATUS: { accountStatusCode: 0, forceLogout: false, errorCode: '0' },
    SET_NAVIGATION_OPTIONS: {},
    SET_ENABLE_ANDROID_HARDWARE_BACK_POP_STACK: {},
    TRACK_PAGE_EVENT: {},
    TRACK_PAGE_PAGEVIEW: {},
    CREATE_ONLINE_PAYMENT: UNHANDLED,
    CREATE_TICKETING_ORDER: UNHANDLED,
    IS_PARLO_EDITOR_PUBLISH_REQUESTED: UNHANDLED,
    PARLO_STORY_CREATED: UNHANDLED,
    SCAN_QR_CODE: UNHANDLED,
    FORCE_LOGOUT: {},
    OPEN_NATIVE_IN_APP_BROWSER: { isSuccess: true, message: '{"type":"opened"}' },
  };
  // INIT, the tokens and GTM events are only for the app's own host. A page on localhost gets
  // INIT_FAILED for the first, and the other two are unhandled.
  const pages = [
    ['127.0.0.1', { INIT: {}, GET_JWT: { accessToken: null, jwt: null }, GTM_EVENT: {} }],
    ['localhost', { INIT: 'INIT_FAILED', GET_JWT: UNHANDLED, GTM_EVENT: UNHANDLED }],
  ];
  for (const [host, answers] of pages) {
    it(`answers each request of a page on ${host}`, async () => {
      const frame = await openPage('/web/bridge', host);
      // The host's own answers are spread first, so INIT is asked before the rest. The type is the
      // message of the assertion, which names the request that went wrong.
      for (const [type, expected] of Object.entries({ ...answers, ...forEveryPage })) {
        assert.deepEqual(await ask(frame, type), expected, type);
      }
      assert.equal(typeof (await ask(frame, 'GET_DEVICE_ID')), 'string');

      assert.deepEqual(await ask(frame, 'START_WECHAT_PAY'), { isTriggerOk: true, requestId: 'payment-1' });
      // Not awaited yet: the answer depends on the press on 付款 that follows, and awaiting it here
      // would block the test before that press.
      const result = ask(frame, 'GET_PAYMENT_RESULT_FROM_WECHAT_SDK');
      await visible('付款').click();
      assert.equal((await result).respCode, '0');

      assert.deepEqual(await ask(frame, 'OPEN_SHARE_DIALOG'), {});
      // Closes the share dialog, which would otherwise lie over the steps below.
      await visible('取消').click();

      // The browser may lose a touch on a frame of another site that a dialog has just covered.
      const press = (type) => frame.getByText(type, { exact: true }).dispatchEvent('click');
      // This button of the web page's header tells where the app is: it is hidden while another
      // screen is in front, and back once the page shows again.
      const more = page.getByLabel('header_right-btn').filter({ visible: true });
      for (const type of ['NAVIGATE_TO_ARTICLE', 'NAVIGATE_TO_APP_VIA_DEEPLINK']) {
        await press(type);
        await more.waitFor({ state: 'hidden' });
        await page.goBack();
        await more.waitFor();
      }
      await press('BIND_PHONE');
      await visible('綁定手機號碼').waitFor();
      await page.goBack();
      // Here the page itself asks to leave, and the tab of the start screen proves that it has.
      await press('NAVIGATE_GO_BACK');
      await page.getByRole('tab', { name: '推薦' }).waitFor();
    });
  }

  it('gives a page its tokens after the login that it asked for', async () => {
    const frame = await openPage('/web/bridge');
    await ask(frame, 'INIT');
    // Stays open during the whole login; the promise settles only after the mailed link has been
    // opened.
    const tokens = ask(frame, 'GET_JWT', { source: 'journey', withLogin: true });
    await visible('登入／登記').waitFor();
    // The reader follows the link that was mailed.
    const claims = { kind: 'link', purpose: 'login', address: 'reader@zelo.example', jti: 'web-pages' };
    await page.evaluate(
      (link) => globalThis.__zelo.openLink(link),
      `https://zelo.example/member/verification/${signToken(claims, 600)}`,
    );
    const { accessToken, jwt } = await tokens;
    assert.ok(accessToken);
    assert.deepEqual(Object.keys(jwt).sort(), ['comment', 'memberJwt']);
  });

  it('walks through the history of a page, by the header and by the back key', async () => {
    const frame = await openPage('/web/ordinary');
    // Builds a history of steps 1 to 4. The header then leads to 3, the back key to 2, another
    // page and the header to 2 again, and the page's own button to 1. With nothing left to go back
    // to, the last back key leaves the web page.
    for (const step of [2, 3, 4]) {
      await frame.getByText('下一步').click();
      await headerTitle(`第 ${step} 步`).waitFor();
    }
    await back();
    await headerTitle('第 3 步').waitFor();
    await page.goBack();
    await headerTitle('第 2 步').waitFor();
    await frame.getByText('另一頁').click();
    await headerTitle('天氣').waitFor();
    await back();
    await headerTitle('第 2 步').waitFor();
    await frame.getByText('返回').click();
    await headerTitle('第 1 步').waitFor();
    await page.goBack();
    await page.getByRole('tab', { name: '推薦' }).waitFor();
  });

  it('names the address of a page of somebody else, and shares it', async () => {
    await openPage('/web/ordinary', 'localhost');
    // A page of the app's own host gives the header its title; one from elsewhere is named by its
    // address.
    const address = `${phone.backend.origin.replace('127.0.0.1', 'localhost')}/web/ordinary`;
    await headerTitle(address).waitFor();
    await page.getByLabel('header_right-btn').click();
    // Listens before the press, so that a tab that opens at once is not missed.
    const opened = phone.context.waitForEvent('page');
    await visible('於瀏覽器開啓').click();
    assert.equal((await opened).url(), address);
    await page.getByLabel('header-left-btn').click();
    await page.getByRole('tab', { name: '推薦' }).waitFor();
  });

  it('offers to try again when a page does not load', async () => {
    // The id is what lets the rule be removed below, before the second try.
    await phone.control({ id: 'broken', path: '/web/about', drop: true });
    await page.evaluate(
      (url) => globalThis.__zelo.openLink(`zelo://webview?url=${encodeURIComponent(url)}`),
      `${phone.backend.origin}/web/about`,
    );
    await visible('重試').waitFor();
    await phone.control({ remove: 'broken' });
    await visible('重試').click();
    await headerTitle('關於我們').waitFor();
    await back();
  });
});
