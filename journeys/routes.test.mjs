/*
 * Opens the app's routes one after the other by link in one phone, and returns to the home tab
 * after each. Errors add up over the whole run, so the first route with one ends the test.
 */
import assert from 'node:assert/strict';
import { after, before, describe, it } from 'node:test';
import { routeLinks } from './routeLinks.mjs';
import { startPhone } from './support.mjs';

let phone;

const openLink = (url) => phone.page.evaluate((link) => globalThis.__zelo.openLink(link), url);

describe('every route', () => {
  before(async () => {
    phone = await startPhone();
    await phone.control({ path: '/remote-content/pages/label/intro', body: {} });
    await phone.open();
    await phone.page.getByTestId('bottomNavigationTab-主頁').waitFor();
  });
  after(() => phone.close());

  it('opens from a link, and leads back', async () => {
    // The links are read from source text, and an empty list would pass the loop unnoticed.
    assert.ok(routeLinks.length >= 41);
    for (const link of routeLinks) {
      await openLink(link);
      // Gives the screen time to draw and to fail.
      await phone.page.waitForTimeout(700);
      assert.deepEqual(phone.errors.map(String), [], link);
      await openLink('zelo://tab?name=主頁');
      await phone.page.getByTestId('bottomNavigationTab-主頁').waitFor();
    }
  });
});
