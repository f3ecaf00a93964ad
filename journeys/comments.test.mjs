/*
 * Goes through the life of comments on one article: log in, react, write, edit, sort, answer,
 * delete and hide. The tests build on each other. The login of the first serves the later ones,
 * the comment sent in the second is edited in the third, and the last one looks for its edited
 * words. Rules in the back end make the service fail or wait, to show that neither words nor the
 * list are lost.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, describe, it } from 'node:test';
import { startPhone, until, write } from './support.mjs';

/** Has three hundred comments. */
const LIVELY_ARTICLE = 60210904;
const WORDS = '好文章，睇到最後一個字';
const SERVICE = '/comment/api';

let phone;
let page;

/**
 * Takes the last visible match, as screens further back can hold the same label.
 */
const labelled = (label) => page.getByLabel(label, { exact: true }).filter({ visible: true }).last();
const text = (wanted) => page.getByText(wanted, { exact: true }).filter({ visible: true }).last();
const input = () => labelled('comment-editor-textInput');
/**
 * A place is counted from 0 in the list as it stands, and `0-0` is the first answer to the first
 * comment. It shifts whenever a comment is added or removed above it.
 */
const content = (place) => page.getByTestId(`comment-content-view-${place}`).last();

const openLink = (link) => page.evaluate((url) => globalThis.__zelo.openLink(url), link);

async function logIn() {
  await labelled('LoginScreen-emailLogin-touch').click();
  await write(labelled('bindEmail-input-passwordInput'), 'lokyi@zelo.example');
  await labelled('bindEmail-usePasswordLogin-touch').click();
  await write(labelled('passwordInput-secureTextEntry-textInput'), 'reading-2024');
  await labelled('emailPassword-login-touch').click();
}

async function send(words) {
  await write(input(), words);
  await labelled('發送').click();
}

async function chooseOption(place, option) {
  await labelled(`comment-option-touch-${place}`).click();
  await text(option).click();
}

/**
 * Polls, since a draft may be filled in a moment after the input appears.
 */
const has = (words) =>
  until(async () => (await input().inputValue()) === words, `"${words}" is not in the input`);

/** Closes the comments before the service has answered, which then fails, and opens them again. */
async function leaveWhileSending() {
  // The request waits until the rule is removed and then gets the 500.
  await phone.control({ id: 'slow', path: SERVICE, hold: true, status: 500 });
  await labelled('發送').click();
  await labelled('header-left-btn').click();
  // The editor has to be gone before the answer is let through, or the failure would meet an open
  // screen and test something else.
  await input().waitFor({ state: 'detached' });
  await phone.control({ remove: 'slow' });
  await labelled('LCSBar-commentInputBox-touch').click();
}

describe('comments', () => {
  before(async () => {
    phone = await startPhone();
    page = phone.page;
    await phone.open();
    await text('推薦').waitFor();
    await openLink(`https://www.zelo.example/article/${LIVELY_ARTICLE}`);
    await labelled('LCSBar-commentInputBox-touch').waitFor();
    await labelled('評論').click();
    await text('阿婆講得啱').waitFor();
  });
  afterEach(() => assert.deepEqual(phone.errors, []));
  after(() => phone.close());

  it('lets a guest log in for a reaction, and then gives it', async () => {
    const like = labelled('comment-likeButton-touch-0');
    // The long press asks for the choice of reactions, and a guest gets the login first.
    await like.click({ delay: 1200 });
    await logIn();
    // The choice is there after the login without a second press.
    await labelled('感動').click();
    await until(async () => (await like.innerText()) === '感動', 'the reaction was not given');
    await labelled('header-left-btn').click();
    await input().waitFor({ state: 'detached' });
  });

  it('opens ready to write and loses no word to a service that fails or is slow', async () => {
    await labelled('LCSBar-commentInputBox-touch').click();
    await until(() => input().evaluate((node) => document.activeElement === node), 'the input has no focus');
    // Fails a single request, so later ones go through unless another rule is set.
    await phone.control({ path: SERVICE, status: 500, times: 1 });
    await send(WORDS);
    await text('發生錯誤，請重試 (P0000)').waitFor();
    assert.equal(await input().inputValue(), WORDS);
    // Puts the caret behind the words, so the two marks are added at their end.
    await input().press('End');
    await page.keyboard.type('！！');
    await labelled('header-left-btn').click();
    await input().waitFor({ state: 'detached' });
    await labelled('LCSBar-commentInputBox-touch').click();
    await has(`${WORDS}！！`);
    await input().press('End');
    // Two presses take away the two marks. The input then holds the bare words again, which is
    // what the first comment is compared with below.
    await input().press('Backspace');
    await input().press('Backspace');

    await leaveWhileSending();
    // The send that failed behind the closed screen left the words in the input, so they can be
    // sent again without typing.
    await labelled('發送').click();
    await until(async () => (await content(0).innerText()) === WORDS, 'the comment is not the first');
    assert.equal(await input().inputValue(), '');
  });

  it('asks before an edit is left, and marks the edited comment', async () => {
    await chooseOption(0, '編輯評論');
    await has(WORDS);
    await write(input(), '改過嘅評論');
    // Both ways out, the browser's step back and the button in the header, have to ask.
    await page.goBack();
    await text('是否放棄編輯').waitFor();
    await text('繼續編輯').click();
    await labelled('header-left-btn').click();
    await text('繼續編輯').click();
    await labelled('發送').click();
    await text('(已編輯)').waitFor();
    assert.equal(await content(0).innerText(), '改過嘅評論');

    await chooseOption(0, '編輯評論');
    await has('改過嘅評論');
    await write(input(), '唔要嘅修改');
    await leaveWhileSending();
    // The failed change comes back as an edit, not the old text of the comment.
    await has('唔要嘅修改');
    await labelled('header-left-btn').click();
    await text('放棄').click();
    await input().waitFor({ state: 'detached' });
    await labelled('LCSBar-commentInputBox-touch').click();
    await input().waitFor();
    // Once the edit is given up, the input opens empty for a new comment, with nothing left of the
    // change.
    assert.equal(await input().inputValue(), '');
  });

  it('keeps the order when the other one fails to come, and offers a retry for a page that does', async () => {
    const first = await content(0).innerText();
    await phone.control({ id: 'broken', path: '/comment/comments', status: 500 });
    await text('熱門評論').click();
    await text('由新至舊').click();
    await text('發生錯誤，請重試 (P0000)').waitFor();
    // The failed choice has to fall back: the old order is named again and the same comment stays
    // first.
    await text('熱門評論').waitFor();
    assert.equal(await content(0).innerText(), first);

    const retry = page.getByText('重試', { exact: true });
    // Scrolls on until the next page is asked for; the rule still in force makes it fail.
    await until(async () => {
      await page.mouse.move(200, 400);
      await page.mouse.wheel(0, 3000);
      return retry.isVisible();
    }, 'there is no retry');
    const countRequests = async () =>
      (await phone.requests()).requests.filter(({ path }) => path === '/comment/comments').length;
    // The first second lets requests already under way be counted. If the count grows in the next
    // one, the list is asking again without the reader.
    await page.waitForTimeout(1000);
    const asked = await countRequests();
    await page.waitForTimeout(1000);
    assert.equal(await countRequests(), asked, 'the page was asked for again by itself');
    await phone.control({ remove: 'broken' });
    // By now the list may have asked by itself.
    await retry.evaluateAll(([button]) => button?.click());
    // The button goes away once the page has loaded, whoever asked for it.
    await retry.waitFor({ state: 'detached' });
  });

  it('answers, reacts and sends stickers; deletes and hides', async () => {
    // Opens the menu by whichever order is in force, as the test before may have left either.
    await text('由新至舊').or(text('熱門評論')).click();
    await text('由新至舊').click();
    await until(async () => (await content(0).innerText()) === '改過嘅評論', 'the newest is not the first');
    await labelled('comment-reply-0').click();
    await send('覆自己');
    await until(async () => (await content('0-0').innerText()) === '覆自己', 'the answer is not there');

    await labelled('comment-likeButton-touch-0').click({ delay: 1200 });
    await labelled('開心').click();
    await until(
      async () => (await labelled('comment-likeButton-touch-0').innerText()) === '開心',
      'no reaction',
    );
    await labelled('comment-send-touch').click();
    await labelled('heart').click();
    // The sticker becomes the first comment and moves the edited one from place 0 to 1, so the
    // next step deletes at 1.
    await until(async () => (await content('1').innerText()) === '改過嘅評論', 'the sticker is not there');

    await chooseOption(1, '刪除評論');
    await text('刪除').click();
    await text('已成功刪除評論').waitFor();
    // The answer has to disappear together with the comment it belonged to.
    await content('1-0').waitFor({ state: 'detached' });

    // After the deletion another reader's comment has moved up to place 1. The name is the first
    // line of the text around it, read now because the comment will be hidden.
    const author = page.getByTestId('comment-content-view-1').last().locator('..');
    const name = (await author.innerText()).split('\n')[0];
    await chooseOption(1, '檢舉及封鎖此用戶');
    await text('其他').click();
    await labelled('發送').click();
    await text('你的檢舉已經發送').waitFor();
    // Counts the name and not the comment, so anything else by the same reader still in view would
    // fail this.
    assert.equal(await page.getByText(name, { exact: true }).filter({ visible: true }).count(), 0);
  });
});
