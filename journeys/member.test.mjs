/*
 * Walks through the member's screens in one browser page: the offers, the points with their
 * history, tickets and wallet, and the referral codes. The phone is started once, but the app is
 * opened anew before each test, and after each one the list of page errors must still be empty.
 * Logins go through a signed link instead of the login form. The lists load page by page, so the
 * tests reach distant entries by scrolling until a text shows.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, beforeEach, describe, it } from 'node:test';
import { signToken } from '../demo/backend/tokens.mjs';
import { startPhone } from './support.mjs';

describe('the member', () => {
  let phone;
  let page;

  const visible = (text) => page.getByText(text, { exact: true }).filter({ visible: true }).first();
  const button = (name) => page.getByRole('button', { name, exact: true }).filter({ visible: true }).first();
  const tab = (name) => page.getByTestId(`bottomNavigationTab-${name}`);
  const openLink = (link) => page.evaluate((url) => globalThis.__zelo.openLink(url), link);
  const back = () => page.getByLabel('stack-backBtn-touch').filter({ visible: true }).click();

  // Goes into the `jti` of each link, so that two logins of the same address never send the same
  // token.
  let loginCount = 0;
  /** The reader follows the link that was mailed. */
  async function logIn(address, name) {
    const claims = { kind: 'link', purpose: 'login', address, jti: `member-${++loginCount}` };
    await openLink(`https://zelo.example/member/verification/${signToken(claims, 600)}`);
    // The tab is named 我的 or 未登入 depending on whether the login has already come through, so both
    // are accepted.
    await page.getByTestId(/bottomNavigationTab-(我的|未登入)/).click();
    await visible(name).waitFor();
  }
  /** Scrolls to the end of the list in front, page after page, until the text is there. */
  async function scrollTo(text) {
    // Runs inside the page and can use nothing from the test around it. It takes the topmost
    // element under the point (200, 500) that scrolls and has more content than height, so that
    // point has to lie over the list.
    const scrollToEnd = () => {
      const list = document.elementsFromPoint(200, 500).find((element) => {
        const isLong = element.scrollHeight > element.clientHeight;
        return isLong && getComputedStyle(element).overflowY === 'auto';
      });
      if (list) list.scrollTop = list.scrollHeight;
    };
    // Gives up after 100 steps of 100 ms, about ten seconds of waiting. A text that never came
    // then fails in the wait below.
    for (let step = 0; step < 100 && !(await visible(text).isVisible()); step++) {
      await page.evaluate(scrollToEnd);
      await page.waitForTimeout(100);
    }
    await visible(text).waitFor();
  }

  /** The months of all that the member has earned and spent, as "2026-12", newest first; `request` asks for a page. */
  async function readMonths(request) {
    // Sends the headers of the app's own request again, so the answer is that of the member who is
    // logged in.
    const url = `${phone.backend.origin}/currency/points/transactions?limit=1000`;
    const { data } = await (await fetch(url, { headers: request.headers() })).json();
    return data.map(({ created_at: time }) => time.slice(0, 7));
  }

  async function start() {
    await phone.open();
    await page.getByRole('tab', { name: '推薦' }).first().waitFor();
  }

  before(async () => {
    phone = await startPhone();
    page = phone.page;
    await phone.control({ path: '/remote-content/pages/label/intro', body: {} });
  });
  beforeEach(start);
  afterEach(() => assert.deepEqual(phone.errors, []));
  after(() => phone?.close());

  it('finds offers, rewards, tasks and events, also after a page that failed', async () => {
    // Fails just the page that follows record 40. The pages before it still load, so the error has
    // to appear at the end of a list that is already filled.
    const thirdPage = {
      id: 'third',
      path: '/memberzone/recommend',
      query: { last_record: '40' },
      status: 500,
    };
    await phone.control(thirdPage);
    await tab('會員專區').click();
    await visible('中環・手沖咖啡體驗班').waitFor();
    await scrollTo('發生錯誤，請重試');
    await phone.control({ remove: 'third' });
    await button('重試').click();
    await scrollTo('西貢・室內攀石日票');
    await scrollTo('- 已沒有更多 -');

    for (const [name, first] of [
      ['reward', '咖啡一杯（中環）'],
      ['point', '每日簽到'],
      ['event', '海岸清潔日：由石灘行到燈塔'],
    ]) {
      await page.getByLabel(`memberZone-inactive-tab-${name}`).click();
      await visible(first).waitFor();
    }
    // A link to a tab opens it afresh.
    await openLink('https://member.zelo.example/reward');
    await visible('咖啡一杯（中環）').waitFor();
    // The tabs may still be sliding, and a click would scroll what it can't reach yet.
    await visible('咖啡一杯（中環）').dispatchEvent('click');
    await page.getByLabel('webview-title-container').waitFor();
  });

  it('sees the points, their history, the e-tickets and the wallet', async () => {
    await tab('未登入').click();
    await page.getByLabel('meScreen-login-touch').waitFor();
    await logIn('lokyi@zelo.example', '樂兒');
    await visible('1,580').waitFor();
    await page.getByLabel('meScreen-Zelopoint-text').click();
    await visible('積分結餘').waitFor();
    // The wait begins before the click, or a quick request could be missed.
    const request = page.waitForRequest(/currency\/points\/transactions/);
    await page.getByText('查看全部').click();
    const months = await readMonths(await request);
    // Written as "2026-12-31" in Swedish.
    const thisMonth = await page.evaluate(() => new Date().toLocaleDateString('sv').slice(0, 7));
    // "2026-03" gives the year "2026" and the month "03", which `Number` turns into the heading
    // 3月. The current month is headed 本月 instead.
    const [year, month] = months[0].split('-');
    await visible(months[0] === thisMonth ? '本月' : `${Number(month)}月`).waitFor();
    // The history has to reach back into another year, as the scroll below looks for a heading
    // with that year in brackets.
    assert.notEqual(months.at(-1).slice(0, 4), year);
    await scrollTo(`(${months.at(-1).slice(0, 4)})`);
    await back();
    await back();

    await page.getByLabel('meOperation-item-錢包').click();
    await page.frameLocator('iframe').getByRole('heading', { name: '樂兒的錢包' }).waitFor();

    await openLink('zelo://membership?action=ticket');
    await visible('海濱草地音樂節').waitFor();
    await visible('過期').waitFor();
    await visible('海濱草地音樂節').click();
    await page.frameLocator('iframe[src*="event_session_id"]').getByText('session-0-1').waitFor();
  });

  it('invites friends, and hears what becomes of a code', async () => {
    const redeem = (code) => openLink(`https://www.zelo.example/member/r/${code}`);
    await logIn('ching@zelo.example', '小晴');
    await redeem('ERROR8000');
    await visible('綁定手機號碼，即可獲得推薦獎賞的Zelo積分。').waitFor();
    await visible('稍後再說').click();
    await openLink('zelo://membership?action=referfriends');
    await page.getByLabel('memberReferral-share-touch').click();
    await visible('繼續邀請').click();
    // Takes the code from the end of the shared text, from ZELO on. The second member redeems it
    // below.
    const [code] = (await page.getByText(/member\/r\/ZELO/).textContent()).match(/ZELO\w+$/);
    await visible('取消').click();

    await start();
    await logIn('lokyi@zelo.example', '樂兒');
    for (const [refused, message] of [
      ['ERROR8001', /推薦獎賞只適用於登記30日內的新會員/],
      ['ERROR8002', /每位會員只可獲推薦一次/],
      ['ERROR8004', /此推薦碼無效/],
    ]) {
      await redeem(refused);
      await page.getByText(message).waitFor();
      await visible('稍後再說').click();
      // The dialog must be gone before the next code, or the next click on 稍後再說 could hit the old
      // one.
      await page.getByText(message).waitFor({ state: 'detached' });
    }
    await redeem(code);
    await visible('立即查看').click();
    // 500 more than the 1,580 points this member has in the test of the wallet.
    await visible('2,080 積分').waitFor();
  });
});
