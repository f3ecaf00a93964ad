/*
 * Logs in once, then opens a long list of links one after another and looks for faults on each
 * screen. Faults are collected instead of thrown, so a single run names every link that has any.
 */
import assert from 'node:assert/strict';
import { after, before, it } from 'node:test';
import { routeLinks } from '../routeLinks.mjs';
import { findScreenFaults } from './screenFaults.mjs';
import { logIn, startPhone } from './support.mjs';

/** Screens that are empty without parameters, and what lies in the tabs. */
const linksWithContent = [
  'https://www.zelo.example/article/60210904',
  // A photo story.
  'https://www.zelo.example/article/60210999',
  'https://www.zelo.example/channel/2',
  'zelo://issue?id=35',
  'zelo://search?keyword=港聞',
  'zelo://shortcut?action=edit',
  'zelo://feedback?service=Me',
  'zelo://setting/account/videoPlayerSetting',
  'zelo://tab?name=會員專區',
  'zelo://tab?name=會員專區&target_menu=賺分專區',
  'zelo://tab?name=影片',
  'zelo://service?name=天氣',
];

let phone;
before(async () => {
  phone = await startPhone();
  await phone.open();
  phone.openLink('zelo://membership?action=login');
  await logIn(phone);
  await phone.gone('emailPassword-login-touch');
});
after(() => phone?.close());

it('shows every screen whole, with all that can be pressed in reach', async () => {
  const faults = [];
  for (const link of [...linksWithContent, ...routeLinks]) {
    phone.openLink(link);
    await phone.rest();
    // splice empties the phone's errors as it reads them, so each is put down to the link that was
    // open, not to later ones.
    const found = [...findScreenFaults(phone.app), ...phone.errors.splice(0)];
    faults.push(...found.map((fault) => `${link}: ${fault}`));
    // Returns to the main tab so that every link is opened from the same place.
    phone.openLink('zelo://tab?name=主頁');
    await phone.rest();
  }
  assert.deepEqual(faults, []);
});
