/*
 * Logs in by every way the app offers: phone code, captcha, password, mailed link and outside
 * accounts, and then merges and changes phone numbers. Unlike a shared session, each test gets a
 * fresh phone, so no login carries over. A test opens a link or presses something that needs a
 * member, goes through the login screens, and checks that the reader lands where they were
 * heading. Codes and mails are read from the demo backend's inbox.
 */
import assert from 'node:assert/strict';
import { afterEach, beforeEach, describe, it } from 'node:test';
import { startPhone, write } from './support.mjs';

const REQUEST_CODE = '/auth/v2/auth/requestOtp';
const LIVELY_ARTICLE = 60210904;

let phone;
let page;

// Screens below the one in front come first.
const text = (wanted) => page.getByText(wanted, { exact: true }).filter({ visible: true }).last();
const button = (name) => page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();
const labelled = (label) => page.getByLabel(label, { exact: true }).filter({ visible: true }).last();
const openLink = (link) => page.evaluate((url) => globalThis.__zelo.openLink(url), link);
const readInbox = async () => (await fetch(`${phone.backend.origin}/inbox?format=json`)).json();

async function giveNumber(number) {
  await write(labelled('手機號碼'), number);
  await text('繼續').click();
}

async function giveCode(submit, code) {
  // The code is on its way once this text shows; reading the inbox earlier could find none or an
  // older one.
  await text('驗證碼已發送至以下手機號碼').waitFor();
  // Without a given code the first in the inbox is used. The newest has to stand there, as the
  // last test asks for two in a row.
  await write(labelled('驗證碼'), code ?? (await readInbox()).codes[0].code);
  await button(submit).click();
}

async function joinAs(nickname) {
  await write(labelled('暱稱'), nickname);
  await text('完成').click();
}

describe('login', () => {
  beforeEach(async () => {
    phone = await startPhone();
    page = phone.page;
    await phone.open();
    await text('推薦').waitFor();
  });
  afterEach(async () => {
    assert.deepEqual(phone.errors, []);
    await phone.close();
  });

  it('by phone, for the page that a link asked for; a new member chooses a nickname', async () => {
    await openLink('zelo://point');
    await labelled('LoginScreen-phoneLogin-touch').click();
    // Seven digits are refused on the spot; the eight of the next number go through.
    await giveNumber('9876543');
    await text('請輸入正確手機號碼').waitFor();
    await giveNumber('98765432');
    await giveCode('登入', '000000');
    await text('手機驗證錯誤／驗證碼已使用').waitFor();
    await text('確定').click();
    await text('請輸入正確驗證碼').waitFor();
    // The connection is cut without an answer, so the app has to report the network and not the
    // code.
    await phone.control({ id: 'down', path: '/auth/v2/verifyOtp', drop: true });
    await giveCode('登入');
    await text('網絡連線問題，請稍後再試').waitFor();
    // The complaint about the earlier wrong code must be gone, since this time the code was right.
    assert.equal(await text('請輸入正確驗證碼').count(), 0);
    await phone.control({ remove: 'down' });
    await giveCode('登入');

    // The leading space alone makes the nickname invalid; the same name without it is accepted.
    await joinAs(' 新讀者');
    await text('會員暱稱只限中英文字、數字和符號組成，不可設置空格').waitFor();
    await joinAs('新讀者');
    await text('我的積分').waitFor();
    // The page that was asked for is in front, and no login screen may be left below it.
    await text('會員帳戶').waitFor({ state: 'detached' });
  });

  it('by captcha, when too many codes were asked for; a banned account stays out', async () => {
    await openLink('zelo://membership?action=register');
    await labelled('LoginScreen-phoneLogin-touch').click();
    // Two codes are asked for without being used, so the third request is the one that meets the
    // captcha.
    for (const _time of [1, 2]) {
      await giveNumber('60000003');
      await text('驗證碼已發送至以下手機號碼').waitFor();
      await page.goBack();
      // The number field is looked up as the last visible one, so the code screen must be gone
      // before the next round.
      await text('驗證碼已發送至以下手機號碼').waitFor({ state: 'detached' });
    }
    await giveNumber('60000003');
    await page.frameLocator('iframe').getByText('維多利亞港').click();
    await giveCode('登入');
    // The ban is told after a correct code, not when the number is given.
    await text('此帳戶已被禁止').waitFor();
  });

  it('by password, for a comment', async () => {
    await openLink(`https://www.zelo.example/article/${LIVELY_ARTICLE}`);
    await labelled('LCSBar-commentInputBox-touch').click();
    await labelled('LoginScreen-emailLogin-touch').click();
    await write(labelled('bindEmail-input-passwordInput'), 'lokyi@zelo.example');
    await button('bindEmail-usePasswordLogin-touch').click();
    const password = labelled('passwordInput-secureTextEntry-textInput');
    await write(password, 'wrong');
    await button('emailPassword-login-touch').click();
    await text('密碼或電郵地址無效').waitFor();
    await write(password, 'reading-');
    // The buttons of a field leave it the keys.
    await labelled('passwordInput-displayPassword-touch').tap();
    // Goes to whatever has the focus. The password is complete only if the tap on the show button
    // left the focus in the field.
    await page.keyboard.type('2024');
    await button('emailPassword-login-touch').click();
    // The login was asked for by the comment box, so it has to end in the editor.
    await labelled('comment-editor-textInput').waitFor();
  });

  it('by a mailed link, which is sent again after a failure', async () => {
    await openLink('zelo://point');
    await labelled('LoginScreen-emailLogin-touch').click();
    await write(labelled('bindEmail-input-passwordInput'), 'lokyu');
    // Clearing must empty the field and keep the focus; otherwise the address typed next would be
    // lost or appended to the old text.
    await labelled('清除').tap();
    await page.keyboard.type('lokyi@zelo.example');
    await phone.control({ id: 'down', path: REQUEST_CODE, drop: true });
    await button('bindEmail-useOtpEmail-touch').click();
    await text('網絡連線問題，請稍後再試').waitFor();
    assert.equal(await text('請輸入正確電郵地址').count(), 0);
    await phone.control({ remove: 'down' });
    await button('bindEmail-useOtpEmail-touch').click();
    await text('重新發送').click();
    await text('已重新發送驗證電郵').waitFor();
    // Read after the second sending is confirmed, and opened within the app as a tap on the mailed
    // link would.
    await openLink((await readInbox()).mails[0].links[1]);
    await text('我的積分').waitFor();
  });

  it('by outside accounts, which may be cancelled or fail', async () => {
    await openLink('zelo://point');
    // Each round needs the login screen to be usable again after the one before, and so does the
    // Apple login that follows.
    for (const outcome of ['取消', '失敗']) {
      await labelled('LoginScreen-googleLogin-touch').click();
      await text(outcome).click();
    }
    await text('以 Apple 登入').click();
    await page.frameLocator('iframe').getByText('繼續', { exact: true }).click();
    // Apple knows the reader's name.
    await text('完成').click();
    await text('我的積分').waitFor();
  });

  it("merges a member's account with the one that has the phone number, which can be changed later", async () => {
    await openLink('zelo://membership?action=register');
    await labelled('LoginScreen-facebookLogin-touch').click();
    await text('成功').click();
    await joinAs('面書讀者');
    // The bridge page below needs a member, so the login has to be finished first.
    await page.getByTestId('bottomNavigationTab-未登入').waitFor({ state: 'detached' });

    await openLink(`${phone.backend.origin}/web/bridge`);
    await page.frameLocator('iframe').getByText('BIND_PHONE').click();
    await giveNumber('91234567');
    // This number already belongs to another account, so the merge is ticked and confirmed before
    // a code is asked for.
    await page.getByRole('checkbox').click();
    await text('確認合併').click();
    await giveCode('完成');
    await page.getByText('恭喜你').waitFor();
    await text('繼續').click();
    // The locator is looked up anew at each use: it finds one answer now and a second after the
    // number is changed.
    const answers = page.frameLocator('iframe').getByText('"binded":true');
    await answers.waitFor();

    // By exact text, so that longer texts in the frame that contain the same word are left out.
    await page.frameLocator('iframe').getByText('BIND_PHONE', { exact: true }).click();
    // A refused number leaves the form open, and the next one is given in the same place.
    await giveNumber('60000018');
    await text('此帳戶無效').waitFor();
    await giveNumber('97776666');
    await giveCode('完成');
    await answers.nth(1).waitFor();
  });
});
