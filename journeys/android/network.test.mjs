/*
 * Plays losing, regaining and changing the connection by emitting network reports to a running
 * phone. The tests share that phone in order: the first starts without a signal and ends with one,
 * which the others build on. Recorded weather requests show whether the app asked again.
 */
import assert from 'node:assert/strict';
import { after, before, it } from 'node:test';
import { control, until } from '../support.mjs';
import { startPhone } from './support.mjs';

const LOST_SIGNAL = { type: 'cellular', isConnected: true, isInternetReachable: false };
const SIGNAL = { ...LOST_SIGNAL, isInternetReachable: true };
const FEED = '/site-gateway/v2/rfeed';
const WEATHER = '/site-gateway/v2/weather';

let phone;
const report = (connection) => phone.app.emit('netInfo.networkStatusDidChange', connection);
const countOf = async (path) => {
  const { requests } = await (await fetch(`${phone.backend.origin}/__control/requests?path=${path}`)).json();
  return requests.length;
};

before(async () => {
  phone = await startPhone({ connection: LOST_SIGNAL });
  await control(phone.backend, { id: 'tunnel', path: FEED, drop: true });
});
after(() => phone?.close());

it('shows the feed of a start in a tunnel as soon as there is a signal', async () => {
  await phone.tap('onboard-cancel');
  await phone.see('發生錯誤，請重試');
  // Lifts the dropping of feed requests before the signal is reported, so that the retry it sets
  // off gets an answer.
  await control(phone.backend, { id: 'tunnel', path: FEED, times: 0 });
  report(SIGNAL);
  await phone.see('更多選項');
});

it('says in a lift that there is no connection, and asks for nothing there', async () => {
  await phone.rest();
  const before = await countOf(WEATHER);
  report(LOST_SIGNAL);
  await phone.see('網絡連線問題，請稍後再試');
  // Checked once the message is up, when the app has already taken in the loss.
  assert.equal(await countOf(WEATHER), before);
  report(SIGNAL);
  await phone.gone('網絡連線問題，請稍後再試');
  await until(async () => (await countOf(WEATHER)) > before, 'the weather is not asked for');
  assert.deepEqual(phone.errors, []);
});

it('asks again for what may have failed when another connection takes over', async () => {
  // The second connection counts as unreachable, yet being of another type it must still set off a
  // request.
  for (const connection of [
    { ...SIGNAL, type: 'wifi' },
    { ...LOST_SIGNAL, type: 'vpn' },
  ]) {
    const before = await countOf(WEATHER);
    report(connection);
    await until(
      async () => (await countOf(WEATHER)) > before,
      `the weather is not asked for: ${connection.type}`,
    );
  }
});
