/*
 * Tries the menu, the comment editor and the stickers of an article on one phone shared by all
 * tests. They run in order, each starting from the screen the one before left behind, and the
 * login in the second stays in force for the third.
 */
import assert from 'node:assert/strict';
import { after, before, it } from 'node:test';
import { logIn, startPhone } from './support.mjs';

/** Has three hundred comments. */
const LIVELY_ARTICLE = 'https://www.zelo.example/article/60210904';

let phone;
before(async () => {
  phone = await startPhone();
  await phone.open();
  phone.openLink(LIVELY_ARTICLE);
});
after(() => phone?.close());

it('opens the menu beside the button that reads aloud', async () => {
  await phone.see('讀播文章');
  await phone.tap('更多');
  await phone.tap('取消');
  await phone.gone('取消');
  assert.deepEqual(phone.errors, []);
});

it('brings the keyboard for an answer and for an edit, after the reader has closed it', async () => {
  await phone.tap('LCSBar-commentInputBox-touch');
  await logIn(phone);
  await phone.tap('comment-editor-textInput');
  // Closes the keyboard first, so the answer below has to bring it up again by itself.
  phone.back();
  await phone.tap('comment-reply-0');
  await phone.type('講得好');
  await phone.tap('發送');
  await phone.see('講得好');
  await phone.tap('comment-option-touch-0-0');
  await phone.tap('編輯評論');
  await phone.type('！');
  await phone.tap('發送');
  await phone.see('講得好！');
  assert.deepEqual(phone.errors, []);
});

it('keeps the stickers open when the system tells late of a keyboard that they have sent away', async () => {
  await phone.tap('comment-send-touch');
  await phone.see('鍵盤');
  // Sent by hand to stand for the late notice; the button back to the keyboard must outlast it.
  phone.app.emit('keyboardDidShow', {
    endCoordinates: { screenX: 0, screenY: 460, width: 360, height: 280 },
  });
  await phone.rest();
  await phone.see('鍵盤');
  assert.deepEqual(phone.errors, []);
});
