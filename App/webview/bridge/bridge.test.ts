/*
 * Runs buildReply and, through it, the response schemas, with no web view involved. Successful
 * replies are compared as whole texts, so a change in the order of keys fails too. Refusals are
 * compared by their exact message.
 */
import { buildReply } from './buildReply';

test('a reply names its request, the version and what went wrong', () => {
  expect(buildReply({ type: 'NAVIGATE_GO_BACK', requestId: 'r1' })).toBe(
    '{"type":"__REPLY__NAVIGATE_GO_BACK","payload":{},"requestId":"r1","version":"5.1.0","__isBridgeEvent__":true}',
  );
  // FOO is no known event, yet this passes: for a reply that carries an error, neither the event
  // name nor the payload is checked.
  expect(buildReply({ type: 'FOO', error: 'UNHANDLED_EVENT' })).toBe(
    '{"type":"__REPLY__FOO","payload":{},"error":"UNHANDLED_EVENT","version":"5.1.0","__isBridgeEvent__":true}',
  );
});

const status = { accountStatusCode: null, forceLogout: false, errorCode: null };
/**
 * The tranId has 16 characters, the fewest admitted, and the errorCode 10000 below is likewise the
 * lowest that passes.
 */
const paid = { amount: '1', tranId: '0123456789abcdef', merchantTranId: '1', updatedAt: 1 };
const refused = { errorCode: 10000, errorMessage: '' };

// With both payloads neither branch of the oneOf fits, since each refuses the other's member.
// `toString` shows that inherited names don't count as events.
test.each([
  ['CHECK_ACCOUNT_STATUS', status, undefined],
  ['CHECK_ACCOUNT_STATUS', { accountStatusCode: 1 }, 'CHECK_ACCOUNT_STATUS/response: required: data'],
  [
    'CHECK_ACCOUNT_STATUS',
    { ...status, errorCode: 1 },
    "CHECK_ACCOUNT_STATUS/response: type: data['errorCode']",
  ],
  ['GET_DEVICE_ID', '', 'GET_DEVICE_ID/response: minLength: data'],
  [
    'GET_LOCATION',
    { latitude: 1, longitude: 2, height: 3 },
    'GET_LOCATION/response: additionalProperties: data',
  ],
  ['CREATE_ONLINE_PAYMENT', { status: 'SUCCESS', successPayload: paid }, undefined],
  [
    'CREATE_ONLINE_PAYMENT',
    { status: 'SUCCESS', successPayload: paid, failurePayload: refused },
    'CREATE_ONLINE_PAYMENT/response: oneOf: data',
  ],
  ['toString', {}, 'unknown event enum: toString'],
])('a reply to %s with %j', (type, payload, failure) => {
  const build = () => buildReply({ type, payload });
  if (failure) expect(build).toThrow(new Error(failure));
  else expect(build).not.toThrow();
});

test('an unknown error is no reply', () => {
  expect(() => buildReply({ type: 'INIT', error: 'OOPS' })).toThrow(new Error('unknown error enum: OOPS'));
});
