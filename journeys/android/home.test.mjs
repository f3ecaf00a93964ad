/*
 * Checks on a connection reported as unreachable that the feed still loads and the search bar
 * returns after scrolling.
 */
import assert from 'node:assert/strict';
import { after, before, it } from 'node:test';
import { startPhone } from './support.mjs';

let phone;
before(async () => {
  // The system can't test every connection that works.
  phone = await startPhone({
    connection: { type: 'vpn', isConnected: true, isInternetReachable: false },
  });
  await phone.open();
});
after(() => phone?.close());

it('shows the feed at a first start, and opens the search after it was scrolled down and up', async () => {
  await phone.scroll(400);
  // The bar must really be gone first, or the tap below would prove nothing about its return.
  await phone.gone('home-searchBar-touchable');
  await phone.scroll(-400);
  await phone.tap('home-searchBar-touchable');
  await phone.see('searchResult-searchBar-input');
  assert.deepEqual(phone.errors, []);
});
