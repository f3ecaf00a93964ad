/*
 * Follows a reader through an issue, its pictures, a photo story and reactions, on one phone and
 * page. The tests form a chain: each begins on the screen the last one left, and some first step
 * back out of it, so neither their order nor their closing steps can change alone. Clicks go
 * through Playwright, while pinches, double taps and drags are sent as raw touch events by
 * `touch`.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, describe, it } from 'node:test';
import { signToken } from '../demo/backend/tokens.mjs';
import { startPhone, until } from './support.mjs';

let phone;
let page;

// Screens below the one in front come first.
const visible = (text) => page.getByText(text, { exact: true }).filter({ visible: true }).last();
const button = (name) => page.getByRole('button', { name }).filter({ visible: true }).first();
const tab = (name) => page.getByRole('tab', { name, exact: true }).filter({ visible: true }).last();
/**
 * Rounded to whole pixels so that positions can be compared exactly; -1 stands for an element
 * without a box.
 */
const topOf = async (locator) => Math.round((await locator.boundingBox())?.y ?? -1);

/**
 * Methods in the order of the list of requests, so that both their number and their sequence can
 * be checked.
 */
const reactionRequests = async () =>
  (await phone.requests()).requests
    .filter(({ path }) => path === '/reaction/reactions')
    .map(({ method }) => method);

/**
 * Finished only when the tab named for guests has left the document, which shows that the login
 * took effect.
 */
async function logIn() {
  const claims = { kind: 'link', purpose: 'login', address: 'reader@zelo.example', jti: 'stories' };
  const link = `https://zelo.example/member/verification/${signToken(claims, 600)}`;
  await page.evaluate((url) => globalThis.__zelo.openLink(url), link);
  await page.getByTestId('bottomNavigationTab-未登入').waitFor({ state: 'detached' });
}

/** With a `timestamp`, in seconds, all of it happens at that time, however long it takes. */
async function touch(steps, timestamp) {
  const session = await phone.context.newCDPSession(page);
  // An empty step lifts the fingers, the first one puts them down and the others move them: `[a,
  // b, []]` gives start, move, end. The first is recognised by identity, so each step needs an
  // array of its own.
  for (const touchPoints of steps) {
    const type =
      touchPoints.length === 0 ? 'touchEnd' : touchPoints === steps[0] ? 'touchStart' : 'touchMove';
    await session.send('Input.dispatchTouchEvent', { type, touchPoints, timestamp });
  }
}

describe('stories', () => {
  before(async () => {
    phone = await startPhone();
    page = phone.page;
    // The introduction of a first start would lie over everything.
    await phone.control({ path: '/remote-content/pages/label/intro', body: {} });
    await phone.open();
    await visible('推薦').waitFor();
  });
  afterEach(() => assert.deepEqual(phone.errors, []));
  after(() => phone.close());

  it('leads through an issue by its menu, to its further articles, and shares it', async () => {
    await page.getByRole('tab', { name: '專題' }).click();
    await visible('維港百年：一個海港，七種靠岸的方法').waitFor();
    await tab('圖輯').click();
    // The click returns before the tab is marked, so the attribute is polled.
    await until(
      async () => (await tab('圖輯').getAttribute('aria-selected')) === 'true',
      'the tab is not marked',
    );
    await page.getByLabel('issuePage-issueListTitle-text-6').waitFor();
    await tab('今日靠岸').click();
    await visible('查看更多文章').click();
    await button('加入自選').waitFor();
    await page.goBack();

    await page.getByLabel('分享').filter({ visible: true }).last().click();
    const dialog = page.getByRole('alertdialog');
    assert.match(await dialog.innerText(), /\/issue\/35\?utm_medium=referral&utm_source=Zeloappshare/);
    await dialog.getByRole('button', { name: '取消' }).click();
  });

  it('opens a picture of the issue, looks at it closely and comes back to the same place', async () => {
    await tab('圖輯').click();
    await visible('+2').click();
    await visible('7/9').waitFor();
    // Remembered to show at the end that closing the picture leaves the list where it was.
    const place = await topOf(visible('7/9'));

    await page.mouse.click(200, 200);
    await button('header-left-btn').waitFor();
    await until(
      async () => (await page.getByText('新聞').filter({ visible: true }).count()) === 0,
      'no picture alone',
    );
    const picture = page.locator('img[src*="v=w800"], [style*="v=w800"]').first();
    const width = async () => (await picture.boundingBox())?.width ?? 0;
    const before = await width();
    // The fingers are twice `gap` apart: 40 px at 20 and 120 px at 60. The pinch triples the
    // distance, and the width must more than double.
    const fingers = (gap) => [
      { x: 200 - gap, y: 400, id: 0 },
      { x: 200 + gap, y: 400, id: 1 },
    ];
    await touch([fingers(20), fingers(40), fingers(60), []]);
    await until(async () => (await width()) > before * 2, 'the picture did not grow');

    const finger = (y) => [{ x: 200, y }];
    // Touch timestamps are in seconds, while `Date.now()` gives milliseconds.
    const time = await page.evaluate(() => Date.now() / 1000);
    // With set times the two taps are 0.1 s apart and count as a double tap, however slowly the
    // commands arrive.
    await touch([finger(400), []], time);
    await touch([finger(400), []], time + 0.1);
    await until(async () => Math.abs((await width()) - before) < 2, 'the picture did not shrink');
    // A drag of 200 px downwards closes the picture.
    await touch([finger(300), finger(340), finger(400), finger(460), finger(500), []]);
    await visible('7/9').waitFor();
    assert.equal(await topOf(visible('7/9')), place);
  });

  it('follows links to other blocks and pictures of an issue that is open already', async () => {
    // `target` is appended as it stands, so it must bring its own `?` or `#`.
    const openIssue = (target) =>
      page.evaluate(
        (url) => globalThis.__zelo.openLink(url),
        `https://www.zelo.example/sns/issue/35${target}`,
      );
    const openPicture = async (mediaId, place) => {
      await openIssue(`#media_id=${mediaId}`);
      await visible(place).waitFor();
    };
    await openIssue('?tabId=2');
    await page.getByRole('tab', { name: '船上的人', selected: true }).last().waitFor();
    await openPicture(9050005, '6/9');
    // Arrives while another picture is open. A single step back must then reach the issue, not the
    // earlier picture.
    await openPicture(9050002, '3/9');
    await page.goBack();
    await tab('圖輯').waitFor();
    // The same link once more: it must work again after its picture has been closed.
    await openPicture(9050002, '3/9');
  });

  it('shows the forty pictures of a photo story and finds one in the overview', async () => {
    // Leaves the picture opened last, then the issue, to get back to the home screen.
    await page.goBack();
    await tab('圖輯').waitFor();
    await page.goBack();
    await page.getByRole('tab', { name: '推薦' }).click();
    await page
      .getByText(/^樂隊「海面以下」/)
      .filter({ visible: true })
      .first()
      .click();
    await visible('1/40').waitFor();
    await page.getByLabel('預覽圖輯').click();
    // A fixed point in the overview; the 14 expected below depends on the size of the screen and
    // the layout of the previews.
    await page.mouse.click(200, 700);
    await visible('14/40').waitFor();
    await page.goBack();
    await visible('熱門').waitFor();
  });

  it('asks guests to log in before they react; members give, change and take back a reaction', async () => {
    const like = button(/^讚好/);
    await like.click();
    await visible('登入／登記').waitFor();
    await page.getByLabel('header-left-btn').click();
    await logIn();

    // The button is named after the reaction given, so either name must match once it has changed.
    const given = () =>
      page
        .getByRole('button', { name: /^(讚好|開心)/ })
        .filter({ visible: true })
        .first();
    await given().click();
    await until(async () => (await reactionRequests()).length === 1, 'nothing was sent');
    // Holding the button for 700 ms opens the choice of reactions; a short click gives or takes
    // back.
    await given().click({ delay: 700 });
    await button('開心').click();
    await until(async () => (await reactionRequests()).length === 2, 'the change was not sent');
    await given().click();
    await until(async () => (await reactionRequests()).length === 3, 'it was not taken back');
    assert.deepEqual(await reactionRequests(), ['POST', 'PATCH', 'DELETE']);
  });
});
