import assert from 'node:assert/strict';
import { after, before, it } from 'node:test';
import { startPhone } from './support.mjs';

let phone;
before(async () => {
  phone = await startPhone();
});
after(() => phone.close());

it('opens the search from the header, also after the feed was scrolled down and up', async () => {
  await phone.scroll(400);
  await phone.gone('home-searchBar-touchable');
  await phone.scroll(-400);
  await phone.tap('home-searchBar-touchable');
  await phone.see('searchResult-searchBar-input');
  assert.deepEqual(phone.errors, []);
});
