/*
 * Drives the app in a browser page through the loading, failing, replacing and stacking of article
 * screens. The tests share one phone and its history, so they go back after what they open, and
 * the next one starts from the feed. Articles are picked once from four feed pages, and a rule in
 * the back end then holds or fails their requests while a test looks on. Errors the phone has
 * gathered fail the test after which they are found.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, describe, it } from 'node:test';
import { startPhone } from './support.mjs';

const ARTICLES = '/newsfeed/articles/*';
const FEED = '/site-gateway/v2/rfeed';
const STACK_HEIGHT = 20;

let phone;
/** Articles of the feed's first pages that are made of pictures. */
let photoStories;
/** Plain articles, the newest first, none of which the feed's first page shows. */
let older;
/**
 * The first plain article of the feed's first page, so its card is on the screen at the start.
 */
let newest;

const visible = (text) => phone.page.getByText(text, { exact: true }).filter({ visible: true }).first();
/**
 * The address is handed over as an argument, since the function runs in the page and can't see the
 * variables of the test.
 */
const openLink = ({ articleId }) =>
  phone.page.evaluate((url) => __zelo.openLink(url), `https://www.zelo.example/article/${articleId}`);
const getJson = async (path) => (await fetch(`${phone.backend.origin}${path}`)).json();
/** The first words of an article's own text, after its lead. */
const bodyOf = async ({ articleId }) => {
  // Asks the back end from the test's own process, not through the app. The article needs a text
  // block, or this throws.
  const { blocks } = await getJson(`/newsfeed/articles/${articleId}`);
  const text = blocks.find(({ blockType }) => blockType === 'text').htmlTokens[0][0].content;
  return phone.page.getByText(text.slice(0, 12)).filter({ visible: true }).first();
};
const isPlain = ({ contentType, teaser, video }) => contentType === 'article' && teaser && !video;
/** Answers every article request like this while `run` goes on. */
async function whileArticles(answer, run) {
  await phone.control({ id: 'articles', path: ARTICLES, ...answer });
  await run();
  await phone.control({ remove: 'articles' });
}

describe('an article', () => {
  before(async () => {
    phone = await startPhone();
    await phone.control({ path: '/remote-content/pages/label/intro', body: {} });
    // Promise.all keeps the order of the offsets, whichever answer comes first; `older` relies on
    // that for its own order.
    const pages = await Promise.all([0, 20, 40, 60].map((offset) => getJson(`${FEED}?offset=${offset}`)));
    photoStories = pages
      .flatMap(({ items }) => items.map(({ data }) => data))
      .filter(({ contentType }) => contentType === 'photostory');
    const [first, ...others] = pages.map(({ items }) => items.map(({ data }) => data).filter(isPlain));
    newest = first[0];
    older = others.flat();
    await phone.open();
    await visible(newest.title).waitFor();
  });
  afterEach(() => assert.deepEqual(phone.errors, []));
  after(() => phone.close());

  it('opens with what the feed knows of it, and leads back to the list from its end', async () => {
    const body = await bodyOf(newest);
    // While the request is held, title and teaser can come from nowhere but the feed. The body's
    // absence shows that the article itself hasn't arrived.
    await whileArticles({ hold: true }, async () => {
      await visible(newest.title).click();
      await phone.page.getByLabel('articleDetail-title-text').getByText(newest.title).waitFor();
      await visible(newest.teaser[0]).waitFor();
      assert.equal(await body.isVisible(), false);
    });
    await body.waitFor();
    await phone.page.mouse.move(200, 400);
    const related = visible('你可能感興趣');
    // The box is asked for once the heading is visible, as it is null otherwise. A heading at 900
    // gets another turn of the wheel, one at 600 ends the loop.
    const isInView = async () => (await related.isVisible()) && (await related.boundingBox()).y < 700;
    while (!(await isInView())) await phone.page.mouse.wheel(0, 300);
    await visible('返回文章列表').click();
    await visible('推薦').waitFor();
  });

  it('offers another try when it does not load', async () => {
    const [article] = older;
    await whileArticles({ status: 500 }, async () => {
      await openLink(article);
      await visible('發生錯誤，請重試').waitFor();
    });
    // The failing rule is gone by now, so this second request can succeed.
    await phone.page.getByRole('button', { name: '重試' }).click();
    await (await bodyOf(article)).waitFor();
    await phone.page.goBack();
  });

  it('stays readable offline once it was loaded; another one comes with the network', async () => {
    const [loaded, other] = older;
    const [loadedBody, otherBody] = [await bodyOf(loaded), await bodyOf(other)];
    await phone.context.setOffline(true);
    await openLink(loaded);
    await loadedBody.waitFor();
    await openLink(other);
    await visible('暫時未能連接網絡').waitFor();
    await phone.context.setOffline(false);
    // Nothing is tapped here: the return of the network alone has to load the article.
    await otherBody.waitFor();
    await phone.page.goBack();
    await loadedBody.waitFor();
    await phone.page.goBack();
    await visible('推薦').waitFor();
  });

  it('gives its own place to its photo story, though another screen is in front by then', async () => {
    const [story] = photoStories;
    const channelName = phone.page.getByRole('button', { name: '生活圈' });
    const isPhotoStory = visible(story.title);
    await whileArticles({ hold: true }, async () => {
      await openLink(story);
      await phone.page.getByLabel('articleDetailScreen').waitFor();
      await phone.page.evaluate(() => __zelo.openLink('zelo://feed?zoneId=103'));
      await channelName.waitFor();
    });
    // The held answer now arrives for a screen that lies below the channel. That screen has to go
    // while the channel stays in front.
    await phone.page.getByLabel('articleDetailScreen').waitFor({ state: 'detached' });
    assert.ok(await channelName.isVisible());
    // One step back shows the story and the next one the feed, so the story replaced the article's
    // entry and didn't add its own.
    await phone.page.goBack();
    await isPhotoStory.waitFor();
    await phone.page.goBack();
    await visible('推薦').waitFor();
  });

  it('makes way when it is gone, and for the article that took its place', async () => {
    // Skips the first two, which earlier tests have loaded and the app can show again without the
    // network.
    const [, , gone, successor] = older;
    const successorBody = await bodyOf(successor);
    await whileArticles({ status: 404, body: {} }, async () => {
      await openLink(gone);
      await visible('頁面已下架或轉移。').waitFor();
      await visible('推薦').waitFor();
    });
    const redirectUrl = `https://www.zelo.example/article/${successor.articleId}`;
    // The pattern matches the successor too. Without a limit on the number of answers, it would
    // get the 410 as well and never load in here.
    await whileArticles({ status: 410, body: { data: { redirectUrl } }, times: 6 }, async () => {
      await openLink(gone);
      await successorBody.waitFor();
    });
    await phone.page.goBack();
    await visible('推薦').waitFor();
  });

  it('is there at once when the reader comes back through twenty others', async () => {
    const pile = older.slice(0, STACK_HEIGHT);
    // A slice of a shorter list is merely shorter; this stops a run with fewer articles than the
    // test is about.
    assert.equal(pile.length, STACK_HEIGHT);
    const bodies = await Promise.all(pile.map(bodyOf));
    for (const [index, article] of pile.entries()) {
      await openLink(article);
      await bodies[index].waitFor();
    }
    // With requests held, a body that had to be fetched anew would not appear. The reversed order
    // starts at the article opened last, and the twentieth step back reaches the feed.
    await whileArticles({ hold: true }, async () => {
      for (const body of bodies.reverse()) {
        await body.waitFor();
        await phone.page.goBack();
      }
    });
    await visible('推薦').waitFor();
  });
});
