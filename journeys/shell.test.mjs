import assert from 'node:assert/strict';
import { after, afterEach, before, describe, it } from 'node:test';
import { signToken } from '../demo/backend/tokens.mjs';
import { startPhone } from './support.mjs';

const RECOMMENDED = '/site-gateway/v1/feed/recommend';
const UPDATE_LINK = 'https://store.zelo.example/app';

let phone;
const tab = (name) => phone.page.getByTestId(`bottomNavigationTab-${name}`);
const heading = (text) => phone.page.getByText(text, { exact: true }).filter({ visible: true }).first();
const call = (name, ...values) =>
  phone.page.evaluate(([operation, rest]) => globalThis.__zelo[operation](...rest), [name, values]);

/** Starts the app to its home screen, past the introduction that a first start brings. */
async function startApp(query) {
  await phone.open(query);
  await tab('主頁').waitFor();
}

async function changeRemoteConfig(values) {
  const config = await (await fetch(`${phone.backend.origin}/__remote-config`)).json();
  await phone.control({ id: 'config', path: '/__remote-config', body: { ...config, ...values } });
}

describe('the app shell', () => {
  before(async () => {
    phone = await startPhone();
  });
  afterEach(() => assert.deepEqual(phone.errors, []));
  after(() => phone.close());

  it('starts on the home screen; the back key leaves a tab, then asks before it quits', async () => {
    await startApp();
    await phone.page.getByText('取消').click();
    await tab('ZeloTV').click();
    await heading('此頁面將於稍後推出').waitFor();
    await phone.page.goBack();
    await phone.page.getByText('推薦', { exact: true }).first().waitFor({ state: 'visible' });
    await phone.page.goBack();
    await heading('再按一次退出Zelo').waitFor();
  });
});
