/*
 * Follows a reader through the app in a browser page and checks where ads come up, in the feed and
 * over the full screen, and that the content shows even if an ad fails or is never answered. Each
 * test has its own phone and backend. The answers table sets one backend rule under the id 'ads',
 * and startWith puts settings in place before the page opens. Tests wait for the ad request to be
 * recorded before they judge what is on the screen, and afterEach fails a test that left page
 * errors.
 */
import assert from 'node:assert/strict';
import { afterEach, beforeEach, describe, it } from 'node:test';
import { startPhone, until } from './support.mjs';

let phone;
let stories;

const visible = (text) => phone.page.getByText(text, { exact: true }).filter({ visible: true }).first();
const articleText = () => phone.page.getByText(/^撰文/).filter({ visible: true }).first();
const banners = () => phone.page.getByRole('button', { name: /^廣告：/ });
const fullScreenAd = () => phone.page.getByRole('dialog', { name: '廣告' });
const closeAd = () => fullScreenAd().getByRole('button', { name: '關閉廣告' }).click();
/**
 * Calls an operation on the app's global __zelo inside the page. The name and value travel as one
 * array because evaluate passes on a single argument.
 */
const outside = (operation, detail) =>
  phone.page.evaluate(([name, value]) => globalThis.__zelo[name](value), [operation, detail]);
const requestsFor = async (place) =>
  (await phone.requests()).requests.filter(({ path }) => path === `/ads/${place}`).length;

/** How the ads of a place answer from now on. */
const answers = {
  'an ad': () => phone.control({ id: 'ads', path: '/nothing' }),
  'a failure': (place) => phone.control({ id: 'ads', path: `/ads/${place}`, status: 500 }),
  'no answer': (place) => phone.control({ id: 'ads', path: `/ads/${place}`, hold: true }),
};

/** A first start: later ones begin with the settings of the one before. */
async function startWith(settings) {
  // The settings given are spread over the fetched ones, so whatever a test doesn't name keeps its
  // value.
  const config = await (await fetch(`${phone.backend.origin}/__remote-config`)).json();
  await phone.control({ path: '/__remote-config', body: { ...config, ...settings } });
  await phone.open();
}

describe('ads', () => {
  beforeEach(async () => {
    phone = await startPhone();
    // The introduction of a first start would lie over everything.
    await phone.control({ path: '/remote-content/pages/label/intro', body: {} });
    // Entries without a title are dropped, since the tests find stories by their titles.
    const feed = await (await fetch(`${phone.backend.origin}/site-gateway/v2/rfeed`)).json();
    stories = feed.items.map(({ data }) => data.title).filter(Boolean);
  });
  afterEach(async () => {
    const { errors } = phone;
    // Closes before the assertion, so that a failed one can't leave the phone running.
    await phone.close();
    assert.deepEqual(errors, []);
  });

  it('stand between the stories, and leave no gap where none comes', async () => {
    const gapAfterFirst = async () => {
      const [first, second] = await Promise.all(
        stories.slice(0, 2).map((title) => visible(title).boundingBox()),
      );
      // Measures from top to top, so the height of the first story is part of it.
      return second.y - first.y;
    };
    // The failing answer comes first to give the distance without an ad. If that is 300 and the ad
    // is 250 high, the later distance must be at least 550.
    await answers['a failure']('banner');
    await phone.open();
    await visible(stories[1]).waitFor();
    await until(async () => (await requestsFor('banner')) > 0, 'no ad was asked for');
    const without = await gapAfterFirst();
    await answers['an ad']('banner');
    await phone.open();
    await banners().first().waitFor();
    const [ad, first, second] = await Promise.all(
      [banners().first(), visible(stories[0]), visible(stories[1])].map((element) => element.boundingBox()),
    );
    assert.ok(first.y < ad.y && ad.y + ad.height < second.y, 'the ad is not between the first two stories');
    assert.ok((await gapAfterFirst()) >= without + ad.height);
  });

  it('come up at the start, or not at all', async () => {
    const openFirstStory = async () => {
      await visible(stories[0]).click();
      await articleText().waitFor();
    };
    await startWith({ appConfig_splashAdControl_enableAdInColdStart: 'true' });
    await closeAd();
    await openFirstStory();
    for (const answer of ['a failure', 'no answer']) {
      await answers[answer]('coldStart');
      await phone.open();
      await openFirstStory();
      // The answer serves as the message, to show which round failed.
      assert.equal(await fullScreenAd().count(), 0, answer);
    }
  });

  it('come before an article, which shows whatever becomes of them', async () => {
    await startWith({ appConfig_splashAdControl_enableAdInArticleIn: 'true' });
    for (const [index, answer] of Object.keys(answers).entries()) {
      await answers[answer]('articleIn');
      await visible(stories[index]).click();
      // Requests add up over the rounds, so the round with index 2 needs a third one. A plain
      // check for any request would pass on those of earlier rounds.
      await until(async () => (await requestsFor('articleIn')) > index, 'no ad was asked for');
      if (answer === 'an ad') await closeAd();
      await articleText().waitFor();
      await phone.page.goBack();
    }
  });

  it('come on the way back from an article, which closes with them', async () => {
    await startWith({ appConfig_splashAdControl_enableAdInArticleBack: 'true' });
    // Listens before the story is opened, since the ad's picture may be loaded as soon as the
    // article is entered and the event would be missed.
    const picture = phone.page.waitForEvent('requestfinished', (request) =>
      request.url().endsWith('ad=articleBack'),
    );
    await visible(stories[0]).click();
    await picture;
    // Until it is ready to be drawn.
    await phone.page.waitForTimeout(1000);
    await phone.page.goBack();
    await closeAd();
    await visible(stories[1]).waitFor();
  });

  it('come before an issue, opened in the app or by a link, which shows whatever becomes of them', async () => {
    await startWith({
      appConfig_splashAdControl_enableAdInIssuePage: 'true',
      appConfig_appOpenAdControl_enableAdInArticle: 'true',
      appConfig_appOpenAdControl_enableShowContentAfterCloseAd: 'true',
    });
    // Each key is both the ad place whose requests are counted and the way of opening the issue.
    // As the count is kept by place, the index starts from 0 for both.
    const openings = {
      issuePage: () => phone.page.getByRole('tab', { name: '專題', exact: true }).click(),
      article: () => outside('openLink', 'https://www.zelo.example/sns/issue/35'),
    };
    for (const [place, openIssue] of Object.entries(openings)) {
      for (const [index, answer] of Object.keys(answers).entries()) {
        await answers[answer](place);
        await visible(stories[0]).waitFor();
        await openIssue();
        await until(async () => (await requestsFor(place)) > index, 'no ad was asked for');
        if (answer === 'an ad') await closeAd();
        await visible('今日靠岸').waitFor();
        await phone.page.goBack();
        // Goes back to the stories, which the next round waits for first.
        await phone.page.getByRole('tab', { name: '推薦', exact: true }).click();
      }
    }
  });

  it('come at a return to the app, and never over what the reader has gone on with', async () => {
    await startWith({ appConfig_appOpenAdControl_enableAdWhenWarmStart: 'true' });
    for (const answer of Object.keys(answers)) {
      await answers[answer]('warmStart');
      await visible(stories[0]).waitFor();
      // Compares with a count taken just before leaving, so only a request made by this return
      // counts.
      const before = await requestsFor('warmStart');
      await outside('leaveApp');
      await outside('returnToApp');
      await until(async () => (await requestsFor('warmStart')) > before, 'no ad was asked for');
      if (answer === 'an ad') await closeAd();
      await phone.page.getByTestId('app-mask').waitFor({ state: 'detached' });
    }
    // The last round left its request unanswered. After 2100 ms with the reader back in the app,
    // removing the rule lets the answer through, and the ad must still not appear within the next
    // 500 ms.
    await phone.page.waitForTimeout(2100);
    await phone.control({ remove: 'ads' });
    await phone.page.waitForTimeout(500);
    assert.equal(await fullScreenAd().count(), 0);
  });
});
