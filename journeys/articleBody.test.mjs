/*
 * Reads one long article from top to bottom in a browser page, then checks the height that embeds
 * get in another. Reading means turning the wheel until a wanted element stands in view, in the
 * page or in one of its frames. It goes downwards only, so the order in which a test asks for
 * things is the order they must have in the article.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, describe, it } from 'node:test';
import { startPhone, until } from './support.mjs';

const ARTICLE = 'https://www.zelo.example/sns/article/60210904';

describe('the body of an article', () => {
  let phone;
  let page;

  const text = (content) => page.getByText(content, { exact: true }).filter({ visible: true }).first();

  /** Reads on until it stands in the middle of the screen. */
  async function readTo(find) {
    // Sixty turns of 250 cover up to 15000 points before the search gives up.
    for (let step = 0; step < 60; step += 1) {
      for (const frame of page.frames()) {
        const found = find(frame).first();
        // A frame can vanish between being listed and being asked; that counts as not found, and
        // the next round looks again.
        const box = (await found.count().catch(() => 0)) && (await found.boundingBox().catch(() => null));
        // The accepted range of 640 is wider than one turn, so nothing at rest is skipped: a top
        // edge at 720 comes to 470 after the next one.
        if (box && box.y > 60 && box.y < 700) return found;
      }
      // At the edge, where nothing takes the wheel for itself.
      await page.mouse.move(390, 500);
      await page.mouse.wheel(0, 250);
      await page.waitForTimeout(150);
    }
    throw new Error(`not in the article: ${find}`);
  }
  const readToText = (content) => readTo((frame) => frame.getByText(content));

  before(async () => {
    phone = await startPhone();
    page = phone.page;
    // The introduction of a first start would lie over everything.
    await phone.control({ path: '/remote-content/pages/label/intro', body: {} });
    // The article's address is itself a parameter of an address and has to be encoded.
    await phone.open(`?link=${encodeURIComponent(ARTICLE)}`);
    await text('主廚放棄星級餐廳　回村煮一碗豬油撈飯').waitFor();
  });
  afterEach(() => assert.deepEqual(phone.errors, []));
  after(() => phone?.close());

  it('offers to share a screenshot with the article’s address', async () => {
    await page.evaluate(() => globalThis.__zelo.takeScreenshot('data:image/png;base64,iVBORw0KGgo='));
    await page.getByText(/article\/60210904\?.*utm_source=Zeloappscreencap/).waitFor();
    await text('取消').click();
  });

  it('shows every kind of block in its order, and follows the links of embeds and tables', async () => {
    await readToText('最後一道菜，永遠是一碗豬油撈飯。');
    await readToText('星星係俾人睇嘅');
    await readToText('加入候補名單');
    await readToText('+2');
    await (await readToText('看完整食譜')).click();
    await text('心臟科醫生每日行樓梯，其實只係四層').waitFor();
    // Back in the article, reading continues downwards, so the app has to return to where it was
    // left or above the next block.
    await page.goBack();
    await readToText('今晚的八道菜');
    await (await readToText('查看下周菜單')).click();
    await text('心臟科醫生每日行樓梯，其實只係四層').waitFor();
    await page.goBack();

    await readToText('唯一的食評人');
    await readToText('八道菜晚餐');
    await readTo((frame) => frame.locator('img[src*="/map/12/"]'));
    await readTo((frame) => frame.locator('#play-pause-button'));
    await (await readToText('點擊查看')).click();
    await readTo((frame) => frame.getByRole('heading', { name: '村屋三百六十度' }));
    await page.goBack();
    await readToText('相關文章');
    await readToText('六歲以下不收費');
    await readToText('village-kitchens-of-the-new-territories');
  });

  // Such a page is as high as whatever view it gets, so its own height says nothing about its
  // content.
  const fillsItsView = 'html, body { height: 100%; margin: 0; }';
  // The heights are functions because `page` is still unset when this list is built; `before`
  // fills it later. In the last case one block of 50 grows to forty, which makes 2000.
  for (const [name, htmlString, getHeight] of [
    [
      'that takes its height from its view a screen’s height',
      '<iframe srcdoc="圖表" style="height: 100vh"></iframe>',
      () => page.viewportSize().height,
    ],
    [
      'whose page is set to fill its view the height of its content',
      `<style>${fillsItsView}</style><div style="height: 300px">圖表</div>`,
      () => 300,
    ],
    [
      'that grows while it loads the height of its content',
      `<div id="list"><div style="height: 50px">圖表</div></div><script>
        const add = () => list.insertAdjacentHTML('beforeend', '<div style="height: 50px">圖表</div>');
        const timer = setInterval(() => (list.children.length < 40 ? add() : clearInterval(timer)), 20);
      </script>`,
      () => 2000,
    ],
  ]) {
    it(`gives an embed ${name}`, async () => {
      const path = '/newsfeed/articles/60210905';
      const article = await (await fetch(phone.backend.origin + path)).json();
      const block = { blockType: 'code', appDisplayMode: 'native', htmlString };
      // The real article keeps its other fields and gets a single block, so the first iframe is
      // the embed.
      await phone.control({ id: 'embed', path, body: { ...article, blocks: [block] } });
      await phone.open(`?link=${encodeURIComponent(ARTICLE.replace('60210904', '60210905'))}`);
      const embed = page.locator('iframe').first();
      const height = () =>
        embed.evaluate((view) => {
          // Out of sight a browser draws nothing in it.
          view.scrollIntoView();
          return view.parentElement.clientHeight;
        });
      await until(async () => (await height()) === getHeight(), 'never has that height');
      // Looks again after half a second, so that a height merely passed through on the way to
      // another doesn't count.
      await page.waitForTimeout(500);
      assert.equal(await height(), getHeight());
    });
  }
});
