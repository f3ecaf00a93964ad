/*
 * Plays the video list of the app in a phone-sized browser against a back end of its own. One
 * phone and one page serve the whole suite, so the tests lean on their order: the first agrees to
 * autoplay, and the later ones start from the clip, settings and scroll position left behind.
 * Progress is read from the video element itself, and the clip's address tells one video from
 * another.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, describe, it } from 'node:test';
import { startPhone } from './support.mjs';

/** A clip is filmed when it is first asked for. */
const CLIP_TIMEOUT_MS = 60_000;

describe('videos', () => {
  let phone;
  let page;

  const question = () => page.getByText('允許自動播放影片');
  const player = () => page.locator('video');
  const button = (name) => page.getByRole('button', { name, exact: true });

  /** Waits until the one video on the page is past that second; gives its address. */
  const playsPast = (second) =>
    page
      .waitForFunction(
        (time) => {
          const videos = document.querySelectorAll('video');
          // The default object covers a page without a video; the time is then undefined and the
          // wait goes on.
          const [{ currentTime, paused, src } = {}] = videos;
          // Gives the address itself as the truthy result, so that the wait and the reading of the
          // address are one step.
          return videos.length === 1 && !paused && currentTime > time && src;
        },
        second,
        { timeout: CLIP_TIMEOUT_MS },
      )
      .then((src) => src.jsonValue());
  const scroll = async (distance) => {
    await page.mouse.move(200, 500);
    await page.mouse.wheel(0, distance);
  };
  const position = () => page.getByLabel('播放位置');
  /** They go by themselves after a while, and by a press. */
  async function showControls() {
    // A press while the controls show would hide them, so this waits until they are gone.
    await position().waitFor({ state: 'hidden' });
    await player().click({ position: { x: 60, y: 60 }, force: true });
  }

  before(async () => {
    phone = await startPhone();
    page = phone.page;
    // The introduction of a first start would lie over everything.
    await phone.control({ path: '/remote-content/pages/label/intro', body: {} });
    // Set before the app opens, so that the rule holds from its first request.
    await phone.control({ path: '/video/ads', status: 500 });
    await phone.open();
    await page.getByText('ZeloTV', { exact: true }).last().click();
  });
  // The list of errors is not emptied between tests, so an error in one also fails those after it.
  afterEach(() => assert.deepEqual(phone.errors, []));
  after(() => phone?.close());

  it('start by themselves once the reader agreed, one at a time as the list moves on', async () => {
    await question().waitFor();
    // Before the reader agrees there must be no player at all, not merely a paused one.
    assert.equal(await player().count(), 0);
    await page.getByText('只限於使用 Wi-Fi 時開啟').click();
    const first = await playsPast(0.2);
    await scroll(330);
    await page.waitForFunction((src) => document.querySelector('video')?.src !== src, first);
    const second = await playsPast(0.2);
    assert.notEqual(second, first);
    assert.equal(await question().count(), 0);
  });

  it('stay with the reader through settings and full screen', async () => {
    await button('影片設定').click();
    await page.getByText('English').click();
    assert.equal(await player().evaluate((video) => video.paused), true);
    await page.goBack();
    await playsPast(0.5);
    assert.equal(
      await player().evaluate(
        (video) => [...video.textTracks].find(({ mode }) => mode === 'showing').language,
      ),
      'en',
    );

    await showControls();
    await button('全螢幕').click();
    const { height } = await player().boundingBox();
    // The full height of the phone's viewport.
    assert.equal(height, 852);
    await page.goBack();
    assert.ok((await player().boundingBox()).height < 300);
    await playsPast(0.5);
  });

  it('go on where they were left', async () => {
    await showControls();
    // The middle, which is eight seconds or more from the start.
    await position().click();
    const src = await playsPast(7);
    await scroll(660);
    await page.waitForFunction((left) => document.querySelector('video')?.src !== left, src);
    await scroll(-660);
    // Scrolling back by the same distance must bring back the clip with the same address.
    await page.waitForFunction((left) => document.querySelector('video')?.src === left, src);
    assert.equal(await playsPast(7), src);
  });

  it('play on in an article that does not load, also while the reader tries again', async () => {
    const retry = page.getByText('重試', { exact: true }).filter({ visible: true });
    await phone.control({ id: 'article', path: '/newsfeed/articles/*', status: 500 });
    await page.getByText('大學生研發手語手套').filter({ visible: true }).first().click();
    await retry.waitFor();
    await playsPast(0.5);
    // A handle stays with this one element, where a locator would also accept a new player put in
    // its place.
    const playing = await player().elementHandle();
    // The second request is held, so the player is checked while the article is still loading.
    await phone.control({ id: 'article', path: '/newsfeed/articles/*', hold: true });
    await retry.click();
    await retry.waitFor({ state: 'hidden' });
    assert.ok(await playing.evaluate((video) => video.isConnected && !video.paused));
  });
});
