/*
 * Logs a member in with tokens that last 20 seconds, lets them run out, and then uses the app as a
 * reader would. The steps share one phone and one page, and run in a fixed order: short lifetimes,
 * login, long lifetimes, wait, cleared request log, actions. The log is read at the end to see how
 * the tokens were renewed.
 */
import assert from 'node:assert/strict';
import { after, before, it } from 'node:test';
import { startPhone, until, write } from './support.mjs';

/** Time for the login itself, however busy the machine is. */
const TOKEN_LIFETIME_S = 20;
const ARTICLE = 60210904;

let phone;
let page;
const visible = (text) => page.getByText(text, { exact: true }).filter({ visible: true }).last();
const labelled = (label) => page.getByLabel(label, { exact: true }).filter({ visible: true }).last();
const openLink = (link) => page.evaluate((url) => globalThis.__zelo.openLink(url), link);
/** How the service has answered each request to a path. */
const answersTo = async (wanted) => {
  const { requests } = await phone.requests();
  return requests.filter(({ path }) => path === wanted).map(({ status }) => status);
};

before(async () => {
  phone = await startPhone();
  page = phone.page;
  await phone.control({ path: '/remote-content/pages/label/intro', body: {} });
  // Set ahead of the login, so that the tokens it brings are the short ones.
  await phone.control({ tokenLifetimes: { member: TOKEN_LIFETIME_S, service: TOKEN_LIFETIME_S } });
});
after(() => phone?.close());

it('after every token has run out, points, a profile save, a comment and a like still work', async () => {
  await phone.open(`?link=${encodeURIComponent('zelo://membership?action=profile')}`);
  await labelled('LoginScreen-emailLogin-touch').click();
  await write(page.getByPlaceholder('電郵地址'), 'lokyi@zelo.example');
  await labelled('bindEmail-usePasswordLogin-touch').click();
  await write(labelled('passwordInput-secureTextEntry-textInput'), 'reading-2024');
  await labelled('emailPassword-login-touch').click();
  await labelled('profile-menu-row-暱稱').waitFor();
  // Tokens issued from here on last for the rest of the test, so one renewal is enough.
  await phone.control({ tokenLifetimes: { member: 3600, service: 86_400 } });
  // One second more than the lifetime: 21 seconds.
  await page.waitForTimeout((TOKEN_LIFETIME_S + 1) * 1000);
  // Drops the requests of the login, or its own tokens would count as a renewal below.
  await phone.control({ clearRequests: true });

  await labelled('profile-menu-row-暱稱').click();
  await write(labelled('editProfile-input-name'), '讀書人');
  await labelled('editProfile-complete-touch').click();
  await labelled('profile-menu-row-暱稱').getByText('讀書人').waitFor();

  await openLink('zelo://point');
  await visible('查看全部').waitFor();

  await openLink(`https://www.zelo.example/article/${ARTICLE}`);
  await labelled('LCSBar-commentInputBox-touch').click();
  await write(labelled('comment-editor-textInput'), '一個鐘頭之後');
  await labelled('發送').click();
  await page.getByTestId('comment-content-view-0').getByText('一個鐘頭之後').waitFor();
  await labelled('header-left-btn').click();
  await page.getByRole('button', { name: /^讚好/ }).filter({ visible: true }).first().click();
  await until(async () => (await answersTo('/reaction/reactions')).at(-1) === 200, 'the like was refused');
  // Exactly one renewal, answered with 200, has to serve all the actions above.
  assert.deepEqual(await answersTo('/auth/v2/auth/generateTokens'), [200]);
  assert.deepEqual(phone.errors, []);
});
