import assert from 'node:assert/strict';
import { readFile } from 'node:fs/promises';
import { after, before, describe, it } from 'node:test';
import { startPhone } from './support.mjs';

const table = await readFile(new URL('../App/shell/navigators/mainRoutes.ts', import.meta.url), 'utf8');
const routes = [...table.matchAll(/name: '(\w+)'/g)]
  .map(([, name]) => name)
  .filter((name) => name !== 'MainTab');

let phone;

/** A link may name any route, and brings it none of its parameters. */
const openRoute = (name) =>
  phone.page.evaluate(
    (link) => globalThis.__zelo.openLink(link),
    `zelo://action?action=settings_notification&route=${name}`,
  );

describe('every route', () => {
  before(async () => {
    phone = await startPhone();
    await phone.control({ path: '/remote-content/pages/label/intro', body: {} });
    await phone.open();
    await phone.page.getByTestId('bottomNavigationTab-主頁').waitFor();
  });
  after(() => phone.close());

  it('opens from a link, and leads back', async () => {
    assert.ok(routes.length >= 41);
    for (const name of routes) {
      await openRoute(name);
      await phone.page.waitForTimeout(700);
      assert.deepEqual(phone.errors.map(String), [], name);
      await phone.page.evaluate((link) => globalThis.__zelo.openLink(link), 'zelo://tab?name=主頁');
      await phone.page.getByTestId('bottomNavigationTab-主頁').waitFor();
    }
  });
});
