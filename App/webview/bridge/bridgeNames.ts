/**
 * Builds the tables of event and error names that the bridge knows. Each name is mapped to itself,
 * so one list serves both as a lookup at run time and as a union of names for the compiler.
 * buildReply looks names up as own keys, and payloadSchemas has to hold an entry for each event.
 */
const nameTable = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, name])) as { [Key in Name]: Key };

/** What a page can ask of the app. */
export const EVENT_ENUMS = nameTable(
  'BIND_PHONE',
  'CHECK_ACCOUNT_STATUS',
  'CHECK_NOTIFICATION_SETTING',
  'CREATE_ONLINE_PAYMENT',
  'CREATE_TICKETING_ORDER',
  'FORCE_LOGOUT',
  'GET_DEVICE_ID',
  'GET_JWT',
  'GET_LOCATION',
  'GET_PAYMENT_RESULT_FROM_WECHAT_SDK',
  'GTM_EVENT',
  'INIT',
  'IS_PARLO_EDITOR_PUBLISH_REQUESTED',
  'IS_PACKAGE_INSTALLED',
  'NAVIGATE_GO_BACK',
  'NAVIGATE_TO_APP_VIA_DEEPLINK',
  'NAVIGATE_TO_ARTICLE',
  'OPEN_NATIVE_IN_APP_BROWSER',
  'OPEN_SHARE_DIALOG',
  'PARLO_STORY_CREATED',
  'SCAN_QR_CODE',
  'START_WECHAT_PAY',
  'SET_ENABLE_ANDROID_HARDWARE_BACK_POP_STACK',
  'SET_NAVIGATION_OPTIONS',
  'TRACK_PAGE_EVENT',
  'TRACK_PAGE_PAGEVIEW',
);
export type EventName = keyof typeof EVENT_ENUMS;

export const ERROR_ENUMS = nameTable(
  'INIT_FAILED',
  'UNHANDLED_EVENT',
  'POST_MESSAGE_ERROR',
  'REQUEST_TIMEOUT',
);
export type ErrorName = keyof typeof ERROR_ENUMS;

export interface BridgeRequest {
  /** The event's name; a page may send any text. */
  type: string;
  payload?: unknown;
  requestId?: string;
}

export interface BridgeReply {
  type: string;
  /**
   * Left out, it becomes {} in the reply, which fails for events whose answer has required
   * members.
   */
  payload?: unknown;
  /**
   * When set, it has to be one of ERROR_ENUMS, and buildReply then leaves the payload unchecked.
   */
  error?: string;
  requestId?: string;
}
