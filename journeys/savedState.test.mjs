/*
 * Damages what the app has saved for a member and checks how it recovers over three starts. The
 * app first logs in and is left, so that there is a state to change. `changeSavedState` then
 * decrypts the stored texts in the page, puts in broken fields and stores them again. The first
 * two starts show an error on the home screen, and the third has to work, with the login and the
 * search history intact.
 */
import assert from 'node:assert/strict';
import { after, before, describe, it } from 'node:test';
import { signToken } from '../demo/backend/tokens.mjs';
import { startPhone } from './support.mjs';

const FEED = '/site-gateway/v2/rfeed';
/**
 * A number stands where the row's content should be, so the row can be read from storage but not
 * drawn.
 */
const BROKEN_ROW = { id: '1', type: 'article', typeId: 'zelopgc_article', data: 5, labels: 5 };

let phone;
const tab = (name) => phone.page.getByTestId(`bottomNavigationTab-${name}`);
const visible = (text) => phone.page.getByText(text, { exact: true }).filter({ visible: true }).first();

/** Runs in the page: puts fields into what the app has saved. */
async function changeSavedState(changes) {
  // Turns a database request into a promise. It is defined in here because the page gets just the
  // text of this function, without the module around it.
  const settled = (request) =>
    new Promise((resolve, reject) => {
      request.onsuccess = () => resolve(request.result);
      request.onerror = () => reject(request.error);
    });
  const keyText = Object.entries(localStorage).find(([name]) => name.endsWith('_STORAGE_KEY'))[1];
  const bytes = new TextEncoder().encode(keyText);
  const key = await crypto.subtle.importKey('raw', bytes, 'AES-GCM', false, ['encrypt', 'decrypt']);
  const database = await settled(indexedDB.open('zelo'));
  const table = () => database.transaction('texts', 'readwrite').objectStore('texts');

  for (const [name, fields] of Object.entries(changes)) {
    const sealed = await settled(table().get(`root.${name}`));
    // A stored value is 12 bytes of `iv` followed by the encrypted text, and is put together the
    // same way below.
    const iv = sealed.slice(0, 12);
    const saved = new TextDecoder().decode(
      await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, key, sealed.slice(12)),
    );
    // The saved text begins with a number and a colon, as in `3:{"a":1}`. That `3:` is cut off
    // before the JSON is parsed and put back in front afterwards.
    const [version] = saved.match(/^\d+:/);
    // Given fields replace the saved ones whole, and the others stay as they were.
    const state = { ...JSON.parse(saved.slice(version.length)), ...fields };
    const text = new TextEncoder().encode(version + JSON.stringify(state));
    const changed = new Uint8Array(await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, text));
    await settled(table().put(new Uint8Array([...iv, ...changed]), `root.${name}`));
  }
  database.close();
}

describe('a saved state that cannot be drawn', () => {
  before(async () => {
    phone = await startPhone();
    await phone.control({ path: '/remote-content/pages/label/intro', body: {} });
  });
  after(() => phone.close());

  it('costs a screen at two starts, and then only what the services send again', async () => {
    await phone.open();
    await tab('未登入').waitFor();
    const claims = { kind: 'link', purpose: 'login', address: 'reader@zelo.example', jti: 'saved-state' };
    const link = `https://zelo.example/member/verification/${signToken(claims, 600)}`;
    await phone.page.evaluate((url) => globalThis.__zelo.openLink(url), link);
    await tab('我的').waitFor();
    await phone.page.evaluate(() => globalThis.__zelo.leaveApp());
    // The state must be in the database by now, as there would be nothing to decrypt otherwise.
    await phone.page.waitForTimeout(1500);
    await phone.page.evaluate(changeSavedState, {
      commonList: { RECOMMEND_CACHE: { source: 'CACHE', listItemInfos: [BROKEN_ROW] } },
      bookmarkSlice: { articles: [null] },
      session: { otp: [] },
      searchHistory: { searchTerms: ['離島天氣'] },
    });
    // The feed of the service would take the place of the saved one.
    await phone.control({ id: 'feed', path: FEED, hold: true });

    for (let start = 1; start <= 2; start++) {
      await phone.open();
      await visible('發生錯誤，請重試').waitFor();
      // The error is limited to one screen: another tab still opens and shows its content.
      await tab('服務').click();
      await visible('撲飛').waitFor();
    }

    await phone.control({ remove: 'feed' });
    await phone.open();
    await phone.page.getByRole('tab', { name: '娛樂' }).first().waitFor();
    await tab('我的').waitFor();
    await phone.page.getByLabel('home-searchBar-touchable').click();
    // The search term is not something the feed could bring back, so it must have outlived the
    // repair.
    await visible('離島天氣').waitFor();
    assert.deepEqual(phone.errors, []);
  });
});
