/*
 * Opens the bridge page of the back end in the app and compares the answers that page gets. Both
 * tests of GET_JWT depend on their order around INIT.
 */
import assert from 'node:assert/strict';
import { after, before, it } from 'node:test';
import { sampleRequests } from '../../demo/backend/routes/bridgePage.mjs';
import { startPhone } from './support.mjs';

let phone;
before(async () => {
  phone = await startPhone();
  await phone.open();
});
after(() => phone?.close());

it('answers a web page that asks for what its key allows', async () => {
  const { origin } = phone.backend;
  phone.openLink(`${origin}/web/bridge`);
  // Returns an error in place of the payload, so a refusal can be compared like an answer.
  const ask = async (type) => {
    const { error, payload } = await phone.ask(type, sampleRequests(origin)[type]);
    return error ?? payload;
  };
  // Before INIT the same request is refused that is answered after it.
  assert.equal(await ask('GET_JWT'), 'UNHANDLED_EVENT');
  assert.deepEqual(await ask('INIT'), {});
  assert.deepEqual(await ask('GET_JWT'), { accessToken: null, jwt: null });
  assert.deepEqual(await ask('IS_PACKAGE_INSTALLED'), { installed: false, platform: 'android' });
  assert.deepEqual(phone.errors, []);
});
