import { type BridgeReply, ERROR_ENUMS, EVENT_ENUMS, type EventName } from './bridgeNames';
import { checkPayload } from './payloadSchemas';

const PROTOCOL_VERSION = '5.1.0';

/** The text that answers a page's request. Throws when the reply isn't what the page may expect. */
export function buildReply({ type, payload = {}, error, requestId }: BridgeReply): string {
  if (error === undefined) {
    if (!Object.hasOwn(EVENT_ENUMS, type)) throw new Error(`unknown event enum: ${type}`);
    checkPayload(type as EventName, 'response', payload);
  } else if (!Object.hasOwn(ERROR_ENUMS, error)) {
    throw new Error(`unknown error enum: ${error}`);
  }
  return JSON.stringify({
    type: `__REPLY__${type}`,
    payload,
    error,
    requestId,
    version: PROTOCOL_VERSION,
    __isBridgeEvent__: true,
  });
}
