/*
 * Pins down the order of requests and tracked events at start-up, and how the app copes when its
 * menu or all services fail to answer. Each group gets a fresh phone from `startNewPhone`, whose
 * listener records backend paths in `sent`; `open` empties that list, so it covers one start at a
 * time. Requests that would otherwise race are put in a fixed order by holding one answer with
 * `hold`, waiting for a known request or event, and then calling `letGo`.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, describe, it } from 'node:test';
import { signToken } from '../demo/backend/tokens.mjs';
import { startPhone, until } from './support.mjs';

const HOME_MENU = '/newsfeed/menus/1';
/** What the rest of the shortcut data waits for. */
const SHORTCUT_MENU = '/newsfeed/menus/2';

let phone;
/**
 * Undefined until the first `open`, which must therefore come before any request that the listener
 * would record.
 */
let sent;

/**
 * The path doubles as the rule's id, so `letGo` needs nothing but the path.
 */
const hold = (path) => phone.control({ id: path, path, hold: true });
const letGo = (path) => phone.control({ remove: path });
const firstScreen = () => phone.page.getByTestId('bottomNavigationTab-主頁');

async function open(query) {
  // Replaced before the page loads, so that no request of this start is lost and none of an
  // earlier one remains.
  sent = [];
  await phone.open(query);
}

const hasSent = (path) => until(() => sent.includes(path), `${path} was never asked for`);

/**
 * Keeps the first two arguments of each tracking call, so one beginning with `Session` and
 * `AppVersion` becomes `Session AppVersion`. Before the app has set up its record, the list is
 * empty.
 */
const trackedEvents = () =>
  phone.page.evaluate(() =>
    (globalThis.__zelo.analytics ?? [])
      .filter(({ service, operation }) => service === 'piwik' && operation.startsWith('track'))
      .map(({ args }) => args.slice(0, 2).join(' ')),
  );
const hasTracked = (event) =>
  until(async () => (await trackedEvents()).includes(event), `"${event}" was never tracked`);

/** A phone app is told before it goes; a page that is left at once would be cut off in its last write. */
async function leave() {
  await phone.page.evaluate(() => globalThis.__zelo.leaveApp());
  await phone.page.waitForTimeout(1000);
}

async function startNewPhone() {
  phone = await startPhone();
  // Ads and emoticons come in an order of their own.
  await phone.control({ path: '/ads/*', status: 500 });
  phone.page.on('request', (request) => {
    const { origin, pathname } = new URL(request.url());
    // The pattern is anchored at the start of the path: `/comment/...` is left out, but
    // `/auth/v2/comment/accessToken` is recorded.
    if (origin === phone.backend.origin && !/^\/(ads|comment|images)\//.test(pathname)) sent.push(pathname);
  });
}

describe('start-up', () => {
  before(startNewPhone);
  afterEach(() => assert.deepEqual(phone.errors, []));
  after(() => phone.close());

  it('asks and reports in the same order at every first start, and less at a second one', async () => {
    const firstScreenRequests = [
      '/remote-content/pages/label/splashScreen',
      '/site-gateway/v2/rfeed',
      '/remote-content/pages/label/intro',
      '/prompt/messages',
      '/newsfeed/tags/hot/',
      '/site-gateway/v2/weather',
    ];
    const shortcutRequests = [
      '/remote-content/pages/label/serviceEntry',
      '/remote-content/pages/label/shortcut',
    ];
    const startRequests = [HOME_MENU, '/reaction/configs', SHORTCUT_MENU];
    const startEvents = ['Session AppVersion', 'Session user_id', 'Session user_preference'];
    const introductionEvents = ['導覽', 'Onboarding landing', 'Onboarding click'];
    const firstScreenEvents = ['推薦', 'HomeFeed view', 'Session AppTheme'];

    await hold(HOME_MENU);
    await hold(SHORTCUT_MENU);
    await open();
    // The first screen stays away while the home menu is held, so its requests and events cannot
    // mix with those of the start itself.
    await hasTracked('Session user_id');
    await letGo(HOME_MENU);
    // The weather is the last request expected of the first screen. Only then is the second menu
    // released, which puts the shortcut requests at the end.
    await hasSent('/site-gateway/v2/weather');
    await letGo(SHORTCUT_MENU);
    await hasSent('/remote-content/pages/label/shortcut');
    // Waits for the last expected event, so that the lists are complete when they are compared.
    await hasTracked('feature_intro reach');
    // A new build waits for its configuration, and only then asks for the audience segments.
    assert.deepEqual(sent, [
      '/__remote-config',
      '/auth/v2/comment/accessToken',
      ...startRequests,
      '/asp/api/v1/segment/bloomFilter',
      ...firstScreenRequests,
      ...shortcutRequests,
    ]);
    assert.deepEqual(await trackedEvents(), [
      ...startEvents,
      'ad_reminder allow',
      ...introductionEvents,
      ...firstScreenEvents,
      'feature_intro reach',
    ]);

    await leave();
    // Held again to keep the shortcut requests behind those of the first screen.
    await hold(SHORTCUT_MENU);
    await open();
    await hasSent('/site-gateway/v2/weather');
    await letGo(SHORTCUT_MENU);
    await hasSent('/remote-content/pages/label/shortcut');
    await hasTracked('Session AppTheme');
    // The audience segments of the first start still hold.
    assert.deepEqual(sent, [
      '/__remote-config',
      '/auth/v2/comment/accessToken',
      ...startRequests,
      ...firstScreenRequests,
      ...shortcutRequests,
    ]);
    // The advertising question and the introduction must leave no events at a second start.
    assert.deepEqual(await trackedEvents(), [...startEvents, ...firstScreenEvents]);
  });

  it('tells nobody the token of a login link', async () => {
    // A different `jti` gives each link its own token. The three then arrive by different ways: at
    // start-up, by a notification and through the link service.
    const links = ['mail', 'push', 'service'].map((jti) => {
      const claims = { kind: 'link', purpose: 'login', address: 'reader@zelo.example', jti };
      return `https://zelo.example/member/verification/${signToken(claims, 600)}`;
    });
    const told = [];
    // Listens before the app opens, so that messages from the start are included.
    phone.page.on('console', (message) => told.push(message.text()));
    const pushFeedback = async () =>
      (await phone.requests()).requests.filter(({ path }) => path.startsWith('/track/'));

    await open(`?link=${encodeURIComponent(links[0])}`);
    await hasTracked('DeepLink open');
    await phone.page.evaluate((launchURL) => globalThis.__zelo.clickNotification({ launchURL }), links[1]);
    await until(async () => (await pushFeedback()).length, 'no push feedback');
    await phone.page.evaluate(
      (link) => globalThis.__zelo.openServiceLink({ '+clicked_branch_link': true, link }),
      links[2],
    );
    await hasTracked('BranchLink open');
    // `sent` has not been emptied since the only `open` here, so it must hold three logins, one
    // for each link.
    await until(
      () => sent.filter((path) => path === '/auth/v2/verifyOtp').length === links.length,
      'a link did not log in',
    );

    told.push(`push feedback ${JSON.stringify(await pushFeedback())}`);
    told.push(await phone.page.evaluate(() => JSON.stringify(globalThis.__zelo.analytics)));
    const everything = told.join('\n');
    // Shows that the link was reported with its token masked. Without this, the search below could
    // pass on a record that holds no link at all.
    assert.match(everything, /push feedback .*member\/verification\/\[token\]/);
    // Looks for what follows the last dot of the link, so a token is found even if only its end
    // was written out.
    for (const link of links) assert.ok(!everything.includes(link.split('.').at(-1)), 'a token was told');
  });
});

describe('start-up without an answer for the home menu', () => {
  before(startNewPhone);
  after(() => phone.close());

  it('shows the first screen after 10 s, and at once when an earlier start has stored a menu', async () => {
    // Installed before the app loads, so that the app's timers run on the controlled clock.
    await phone.page.clock.install();
    await hold(HOME_MENU);
    await open();
    await hasTracked('Session user_id');
    // Still nothing after the start events: the app is waiting for the menu.
    assert.equal(await firstScreen().count(), 0);
    await phone.page.clock.fastForward(10_000);
    await firstScreen().waitFor();

    await letGo(HOME_MENU);
    // A tab from the menu shows that the answer has arrived; the second start relies on it having
    // been stored.
    await phone.page.getByRole('tab', { name: '娛樂' }).first().waitFor();
    await leave();
    await hold(HOME_MENU);
    await open();
    // The limit of 8 s lies below the app's own wait of 10 s, so only a stored menu can bring the
    // screen in time.
    await firstScreen().waitFor({ timeout: 8000 });
    // The stored menu does not replace the request; a new one is still asked for.
    assert.ok(sent.includes(HOME_MENU));
  });
});

describe('a first start that the services refuse', () => {
  before(startNewPhone);
  after(() => phone.close());

  it('gets its menus, and later the comments, as soon as they answer', async () => {
    await phone.page.clock.install();
    // Covers all paths of the backend, so the whole start meets with refusals.
    await phone.control({ id: 'down', path: '/*', status: 500 });
    await open();
    await hasSent(HOME_MENU);
    await phone.page.clock.fastForward(10_000);
    await firstScreen().waitFor();

    await phone.control({ remove: 'down' });
    // Only the clock moves on and nobody touches the app, so the menus must come from the app
    // trying again by itself.
    await phone.page.clock.fastForward(30_000);
    await phone.page.getByRole('tab', { name: '娛樂' }).first().waitFor();
    await phone.page.getByText('撲飛', { exact: true }).first().waitFor();

    // Opened without a restart: the app that was refused at its start must be able to load
    // comments now.
    await phone.page.evaluate(() => globalThis.__zelo.openLink('https://www.zelo.example/article/60210904'));
    await phone.page.getByLabel('LCSBar-commentInputBox-touch', { exact: true }).click();
    await phone.page.getByLabel('comment-likeButton-touch-0').waitFor();
  });
});
