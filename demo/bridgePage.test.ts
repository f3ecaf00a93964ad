/*
 * Checks that the back end's test page has a sample for exactly the names in `EVENT_ENUMS` and
 * that each passes the app's own request schema.
 */
import { EVENT_ENUMS, type EventName } from '../App/webview/bridge/bridgeNames';
import { checkPayload } from '../App/webview/bridge/payloadSchemas';

const { sampleRequests } = jest.requireActual('./backend/routes/bridgePage.mjs');

test('the test page sends one sound request of each kind', () => {
  const requests: object = sampleRequests('https://zelo.example');
  expect(Object.keys(requests).sort()).toEqual(Object.keys(EVENT_ENUMS).sort());
  for (const [type, payload] of Object.entries(requests)) checkPayload(type as EventName, 'request', payload);
});
