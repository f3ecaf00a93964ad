/*
 * Describes for each bridge event what its request and its answer may hold, and throws when data
 * differs. Small schemas are combined by two builders, one that admits unknown members and one
 * that refuses them. checkPayload picks a schema by event and direction and reports the first
 * violation. buildReply calls it for answers without an error before it writes any text, so a
 * malformed one throws instead of reaching the page.
 */
import { type Schema, Validator } from 'jsonschema';
import type { EventName } from './bridgeNames';

type Members = Record<string, Schema>;

const text: Schema = { type: 'string' };
const filledText: Schema = { type: 'string', minLength: 1 };
const number: Schema = { type: 'number' };
const boolean: Schema = { type: 'boolean' };
/**
 * Rules for texts that are spread on top, such as minLength or pattern, don't apply to null: an
 * accessToken may be null but not an empty text.
 */
const textOrNull: Schema = { type: ['string', 'null'] };

/** Admits further members; all of the given ones are required. */
const openObject = (members: Members): Schema => ({
  type: 'object',
  properties: members,
  required: Object.keys(members),
});
/**
 * Required names come from the first argument alone; members of the second are checked only when
 * present. `properties` has to follow the spread, or the optional members would count as unknown
 * and be refused. For GET_LOCATION, a height beside latitude and longitude fails.
 */
const payload = (required: Members, optional: Members = {}): Schema => ({
  ...openObject(required),
  properties: { ...required, ...optional },
  additionalProperties: false,
});
/**
 * Admits {} and no record with members, which matches what buildReply fills in when no payload is
 * given.
 */
const none = payload({});

/**
 * Open, unlike the payload around it: further members beside these four pass.
 */
const successPayload = openObject({
  amount: filledText,
  tranId: { type: 'string', minLength: 16 },
  merchantTranId: filledText,
  updatedAt: number,
});
/**
 * The minimum is inclusive: 10000 passes, 9999 doesn't.
 */
const failurePayload = openObject({
  errorCode: { type: 'number', minimum: 10000 },
  errorMessage: text,
});
const status: Schema = { type: 'string', enum: ['SUCCESS', 'FAILURE'] };

/**
 * Typed by EventName, so a name added to EVENT_ENUMS doesn't compile until it has both schemas
 * here. A response needn't be a record: for GET_DEVICE_ID it is a bare text, so the {} that
 * buildReply fills in would fail there.
 */
const payloadSchemas: Record<EventName, { request: Schema; response: Schema }> = {
  BIND_PHONE: { request: none, response: payload({ binded: boolean }) },
  CHECK_ACCOUNT_STATUS: {
    request: none,
    response: payload(
      { accountStatusCode: { type: ['number', 'null'] }, forceLogout: boolean },
      { errorCode: textOrNull },
    ),
  },
  CHECK_NOTIFICATION_SETTING: { request: none, response: payload({ isNotificationOn: boolean }) },
  CREATE_ONLINE_PAYMENT: {
    request: payload({
      amount: { ...filledText, pattern: '^\\d{1,5}(\\.\\d{1,2})?$' },
      partnerId: {
        type: 'string',
        pattern: '^[0-9a-f]{8}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{12}$',
      },
      merchantAccountId: filledText,
      merchantTranId: filledText,
      callbackUrl: {
        ...textOrNull,
        pattern: '^(https?)://([a-zA-Z\\d\\.-]{2,})\\.([a-zA-Z]{2,})(:\\d{2,4})?',
      },
      isCapture: boolean,
    }),
    response: { oneOf: [payload({ status, successPayload }), payload({ status, failurePayload })] },
  },
  CREATE_TICKETING_ORDER: {
    request: payload({
      ticketOrders: { type: 'array', items: openObject({ ticketTypeId: filledText, amount: number }) },
    }),
    response: none,
  },
  FORCE_LOGOUT: { request: none, response: none },
  GET_DEVICE_ID: { request: none, response: filledText },
  GET_JWT: {
    request: payload({}, { source: filledText, withLogin: boolean, service: text, campaign: text }),
    response: payload({
      accessToken: { ...textOrNull, minLength: 1 },
      jwt: { type: ['object', 'null'] },
    }),
  },
  GET_LOCATION: { request: none, response: payload({ latitude: number, longitude: number }) },
  GET_PAYMENT_RESULT_FROM_WECHAT_SDK: {
    request: payload({ requestId: text }),
    response: payload({ requestId: text, respCode: text, statusDesc: text, returnKey: text, type: text }),
  },
  GTM_EVENT: { request: payload({ event: text }, { params: { type: 'object' } }), response: none },
  INIT: { request: payload({ appKey: filledText }), response: none },
  IS_PARLO_EDITOR_PUBLISH_REQUESTED: { request: none, response: payload({ pressed: boolean }) },
  IS_PACKAGE_INSTALLED: {
    request: payload({ packageName: text }),
    response: payload({ installed: boolean, platform: text }, { packageVersion: text }),
  },
  NAVIGATE_GO_BACK: { request: none, response: none },
  NAVIGATE_TO_APP_VIA_DEEPLINK: { request: payload({ link: text }), response: none },
  NAVIGATE_TO_ARTICLE: { request: payload({ articleId: filledText }), response: none },
  OPEN_NATIVE_IN_APP_BROWSER: {
    request: payload({ url: filledText }, { useChrome: boolean }),
    response: payload({ isSuccess: boolean }, { message: text }),
  },
  OPEN_SHARE_DIALOG: {
    request: payload({ message: filledText, url: { ...filledText, format: 'uri' } }, { title: filledText }),
    response: none,
  },
  PARLO_STORY_CREATED: {
    request: payload(
      { success: boolean },
      { story: openObject({ _id: text, refId: text, title: text, type: text }) },
    ),
    response: none,
  },
  SCAN_QR_CODE: { request: none, response: payload({ qrCodeValue: text }) },
  START_WECHAT_PAY: {
    request: payload({
      requestId: text,
      payRequestData: openObject({
        appId: text,
        partnerId: text,
        prepayId: text,
        nonceStr: text,
        package: text,
        timestamp: text,
        sign: text,
      }),
    }),
    response: payload({ requestId: text, isTriggerOk: boolean }, { errorCode: text }),
  },
  SET_ENABLE_ANDROID_HARDWARE_BACK_POP_STACK: { request: payload({ enable: boolean }), response: none },
  SET_NAVIGATION_OPTIONS: {
    request: { ...payload({}, { disableDismissGesture: boolean, hideHeader: boolean }), minProperties: 1 },
    response: none,
  },
  TRACK_PAGE_EVENT: {
    request: payload(
      { category: text, action: text, value: { type: ['string', 'object'] } },
      { screenName: text, url: text },
    ),
    response: none,
  },
  TRACK_PAGE_PAGEVIEW: { request: payload({ screenName: text, url: text }), response: none },
};

const validator = new Validator();

/** Throws at the first thing that the schema doesn't admit. */
export function checkPayload(type: EventName, direction: 'request' | 'response', data: unknown): void {
  // The event name has to be a known one, as there is no schema to find for others; buildReply
  // makes sure of that first. Of several violations only the first is reported.
  const [violation] = validator.validate(data, payloadSchemas[type][direction]).errors;
  if (!violation) return;
  // A violation of the data as a whole has an empty path and reads just `data`; an errorCode of
  // the wrong type reads `data['errorCode']`.
  const path = violation.path.map((segment) => `['${segment}']`).join('');
  throw new Error(`${type}/${direction}: ${violation.name}: data${path}`);
}
