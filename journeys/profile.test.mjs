/*
 * Changes a member's profile and bound accounts through the app, and checks both what the screen
 * shows and what the service was sent. The two groups use the same `phone` variable, but each
 * starts a new phone with its own login: by password for the profile, by Google for the accounts.
 * Rules given to `phone.control` make a request fail or wait, and are removed by their id where
 * the next step needs the normal answer. Codes and mailed links are read from the backend's inbox.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, describe, it } from 'node:test';
import sharp from 'sharp';
import { startPhone, write } from './support.mjs';

let phone;
/**
 * A function, not a constant, because each group puts another phone into the variable.
 */
const page = () => phone.page;
const visible = (text) => page().getByText(text, { exact: true }).filter({ visible: true }).first();
const labelled = (label) => page().getByLabel(label, { exact: true }).filter({ visible: true }).first();
const openLink = (link) => page().evaluate((url) => globalThis.__zelo.openLink(url), link);
const readInbox = async () => (await fetch(`${phone.backend.origin}/inbox?format=json`)).json();
const row = (label) => labelled(`profile-menu-row-${label}`);
const rowShows = (label, value) => row(label).getByText(value, { exact: true }).waitFor();
/** What the service was sent last. */
const lastChange = async () => {
  const { requests } = await phone.requests();
  const isChange = ({ method, path }) => method === 'POST' && path === '/membership/member/profile_extra';
  // `appv` and `platform` are taken out, so the tests can name just the fields that a change has
  // sent. The last request counts even if it was refused.
  const { appv, platform, ...fields } = requests.findLast(isChange).body;
  return fields;
};

/**
 * Replaces the shared `phone`. The introduction is emptied before the app opens, and the link
 * decides on which screen it starts.
 */
async function startWithoutIntroduction(link) {
  phone = await startPhone();
  await phone.control({ path: '/remote-content/pages/label/intro', body: {} });
  await phone.open(`?link=${encodeURIComponent(link)}`);
}

describe('the profile', () => {
  before(async () => {
    await startWithoutIntroduction('zelo://membership?action=profile');
    await labelled('LoginScreen-emailLogin-touch').click();
    await write(page().getByPlaceholder('電郵地址'), 'lokyi@zelo.example');
    await labelled('bindEmail-usePasswordLogin-touch').click();
    await write(labelled('passwordInput-secureTextEntry-textInput'), 'reading-2024');
    await labelled('emailPassword-login-touch').click();
    await row('暱稱').waitFor();
  });
  afterEach(() => assert.deepEqual(phone.errors, []));
  after(() => phone.close());

  it('keeps a refused text in its editor, and closes it once the text is stored', async () => {
    await row('暱稱').click();
    const input = labelled('editProfile-input-name');
    const finish = labelled('editProfile-complete-touch');
    await write(input, '管理員');
    await finish.click();
    await visible('你輸入的文字包含敏感詞，請以其他字詞取代').waitFor();
    assert.equal(await input.inputValue(), '管理員');

    await write(input, '讀書人');
    // Holds the answer back, so the button is seen to go while the request is still under way. The
    // rule is lifted after that, and the row can show the stored name.
    await phone.control({ id: 'slow', method: 'POST', path: '/membership/member/profile_extra', hold: true });
    await finish.click();
    await finish.waitFor({ state: 'hidden' });
    await phone.control({ remove: 'slow' });
    await rowShows('暱稱', '讀書人');

    await row('生日（年/月）').click();
    // The six digits 199012 are shown as 1990/12 and sent as 1990-12.
    await write(labelled('editProfile-input-dob'), '199012');
    await finish.click();
    await rowShows('生日（年/月）', '1990/12');
    assert.deepEqual(await lastChange(), { date_of_birth: '1990-12' });
  });

  it('asks for a district only in Hong Kong, and keeps the answer of a failed change', async () => {
    await row('居住地區').click();
    await phone.control({
      id: 'down',
      method: 'POST',
      path: '/membership/member/profile_extra',
      status: 400,
      body: {},
    });
    await visible('澳門').click();
    await visible('更新失敗').waitFor();
    // The tick is still at 香港, so the failed choice of 澳門 has not been kept.
    await labelled('香港 ✓').waitFor();
    await phone.control({ remove: 'down' });
    await visible('澳門').click();
    await rowShows('居住地區', '澳門');
    // The row for the district belongs to Hong Kong and has to be gone once 澳門 is stored.
    assert.equal(await row('香港地區').count(), 0);
  });

  it('asks before the consent ends, and returns the switch of a refused change', async () => {
    const consent = labelled('profile-edm-switch');
    await consent.click();
    await visible('取消').click();
    // Waits for the property of the element, because the switch may need a moment to return after
    // 取消.
    await page().waitForFunction(() => document.querySelector('[aria-label="profile-edm-switch"]').checked);
    await phone.control({
      id: 'down',
      method: 'POST',
      path: '/membership/member/profile_extra',
      status: 400,
      body: {},
    });
    await consent.click();
    await visible('確定').click();
    await page().waitForFunction(() => document.querySelector('[aria-label="profile-edm-switch"]').checked);
    await phone.control({ remove: 'down' });
    // The first click ended with 取消, so the last change is the refused one, and it holds nothing
    // but the consent.
    assert.deepEqual(await lastChange(), { promotion: false });
  });

  it('shows the photo that the member chose and cropped', async () => {
    // Higher than it is wide, so a square result shows that the photo was cropped.
    const create = { width: 600, height: 900, channels: 3, background: '#2e8b57' };
    const buffer = await sharp({ create }).png().toBuffer();
    await labelled('profile-avatar-touch').click();
    // The wait for the file chooser has to be there before the click that opens it. The upload
    // below does the same with its response.
    const [chooser] = await Promise.all([page().waitForEvent('filechooser'), visible('允許').click()]);
    await chooser.setFiles({ name: 'photo.png', mimeType: 'image/png', buffer });
    const [reply] = await Promise.all([
      page().waitForResponse(/\/images\/member\//),
      page().getByRole('button', { name: '完成' }).filter({ visible: true }).click(),
    ]);
    const { width, height } = await sharp(await reply.body()).metadata();
    // The 600 by 900 photo comes back as a square of 400.
    assert.deepEqual([width, height], [400, 400]);
  });
});

describe('the bound accounts', () => {
  before(async () => {
    await startWithoutIntroduction('zelo://membership?action=login');
    await labelled('LoginScreen-googleLogin-touch').click();
    await visible('成功').click();
    await write(page().getByPlaceholder('暱稱'), '谷讀者');
    await visible('完成').click();
    await visible('完成').waitFor({ state: 'hidden' });
    await openLink('zelo://setting/account/manageAccount');
  });
  afterEach(() => assert.deepEqual(phone.errors, []));
  after(() => phone.close());

  it('binds and unbinds, but never the last way to log in', async () => {
    const google = page().getByRole('switch', { name: '綁定 Google' });
    const facebook = page().getByRole('switch', { name: '綁定 Facebook' });
    // Google is the only way this member can log in so far, so the switch has to stay on.
    await google.click();
    await visible('你正使用此登入方式登入，未能解除綁定').waitFor();
    assert.equal(await google.isChecked(), true);

    await facebook.click();
    await visible('取消').click();
    assert.equal(await facebook.isChecked(), false);
    // Refuses three requests and then runs out. The next attempt is refused, while the one after
    // it succeeds without the rule being removed.
    await phone.control({
      path: '/membership/member/bind',
      times: 3,
      status: 409,
      body: { errors: [63004] },
    });
    await facebook.click();
    await visible('成功').click();
    await visible('抱歉，此會員登入已被綁定在另一帳戶內').waitFor();
    assert.equal(await facebook.isChecked(), false);
    await facebook.click();
    await visible('成功').click();
    await page().getByRole('switch', { name: '綁定 Facebook', checked: true }).waitFor();

    // With Facebook bound there is another way to log in, so Google may now be unbound.
    await google.click();
    await page().getByRole('switch', { name: '綁定 Google', checked: false }).waitFor();
  });

  it('come back with the phone number that was bound, then changed, and with a new address', async () => {
    // The first round binds a number, and the second replaces it by the same steps.
    for (const number of ['97770001', '97770002']) {
      await visible('綁定手機號碼').click();
      await write(labelled('手機號碼'), number);
      await visible('繼續').click();
      await visible('驗證碼已發送至以下手機號碼').waitFor();
      // The newest code has to come first in the inbox, or the second round would enter the code
      // of the first.
      await write(labelled('驗證碼'), (await readInbox()).codes[0].code);
      await page().getByRole('button', { name: '完成' }).filter({ visible: true }).click();
      await visible(`852 ${number}`).waitFor();
    }
    await visible('綁定電郵').click();
    await write(page().getByPlaceholder('電郵地址'), 'new@zelo.example');
    await visible('繼續').click();
    await visible('重新發送').waitFor();
    await openLink((await readInbox()).mails[0].links[1]);
    await visible('new@zelo.example').waitFor();
    // Once the new address is confirmed, the screen that waited for it has to close.
    await visible('重新發送').waitFor({ state: 'detached' });
  });
});
