/*
 * Builds a test page for the messages that a web page exchanges with the app around it. One table
 * of sample payloads, keyed by message type, gives both the buttons and the data in the page's
 * script, so the two can't drift apart. In the browser a click posts a message as JSON under a
 * fresh request id; whatever comes back is printed, then handed to the promise waiting under its
 * id.
 */
import { document, html } from '../document.mjs';
import { signToken } from '../tokens.mjs';

/** @typedef {import('../http.mjs').Context} Context */

/** Signs the keys by which the app knows its own pages. */
export const PAGE_KEY = 'local-demo-page-key';

/**
 * Passed to signToken at each call of sampleRequests, so every page load carries a newly signed
 * key, not one made when the server started.
 */
const KEY_LIFETIME_S = 3600;

/**
 * Put into START_WECHAT_PAY by shorthand, so this constant's name is also the payload's field
 * name; renaming it changes the message.
 */
const payRequestData = {
  appId: 'wx0000000000000001',
  partnerId: '1900000109',
  prepayId: 'demo-prepay-1',
  nonceStr: 'demo-nonce',
  package: 'Sign=WXPay',
  timestamp: '1767225600',
  sign: 'demo-signature',
};

/** One request of each kind that a page can make, with its payload. @param {string} origin */
export const sampleRequests = (origin) => ({
  INIT: {
    appKey: signToken(
      {
        domains: ['127.0.0.1', 'zelo.example'],
        scopes: { GET_JWT: ['comment', 'memberJwt'], GTM_EVENT: true },
      },
      KEY_LIFETIME_S,
      PAGE_KEY,
    ),
  },
  GET_JWT: { source: 'bridge-test' },
  GET_DEVICE_ID: {},
  GET_LOCATION: {},
  IS_PACKAGE_INSTALLED: { packageName: 'com.example.mail' },
  CHECK_NOTIFICATION_SETTING: {},
  CHECK_ACCOUNT_STATUS: {},
  SET_NAVIGATION_OPTIONS: { hideHeader: false },
  SET_ENABLE_ANDROID_HARDWARE_BACK_POP_STACK: { enable: true },
  TRACK_PAGE_EVENT: { category: 'demo', action: 'press', value: 'bridge' },
  TRACK_PAGE_PAGEVIEW: { screenName: '示範', url: `${origin}/web/bridge?step=2` },
  GTM_EVENT: { event: 'demo_event', params: { step: 1 } },
  OPEN_SHARE_DIALOG: { message: 'Zelo 示範', url: `${origin}/web/ordinary` },
  OPEN_NATIVE_IN_APP_BROWSER: { url: `${origin}/web/ordinary` },
  START_WECHAT_PAY: { requestId: 'payment-1', payRequestData },
  GET_PAYMENT_RESULT_FROM_WECHAT_SDK: { requestId: 'payment-1' },
  CREATE_ONLINE_PAYMENT: {
    amount: '88.50',
    partnerId: '00000000-0000-4000-8000-000000000001',
    merchantAccountId: 'demo-merchant',
    merchantTranId: 'demo-1',
    callbackUrl: null,
    isCapture: true,
  },
  CREATE_TICKETING_ORDER: { ticketOrders: [{ ticketTypeId: 'adult', amount: 2 }] },
  IS_PARLO_EDITOR_PUBLISH_REQUESTED: {},
  PARLO_STORY_CREATED: { success: true },
  SCAN_QR_CODE: {},
  BIND_PHONE: {},
  FORCE_LOGOUT: {},
  NAVIGATE_TO_ARTICLE: { articleId: '60210990' },
  NAVIGATE_TO_APP_VIA_DEEPLINK: { link: 'zelo://setting' },
  NAVIGATE_GO_BACK: {},
});

/**
 * Sends any request to the app and prints its answers. The host `localhost` isn't among the sites of the page's
 * key, so that the same page is a stranger there.
 * @param {Context} context
 */
export function bridgePage({ origin }) {
  const requests = sampleRequests(origin);
  // The types go into data-type as they stand, which works because every key is made of capitals
  // and underscores. The script reads that attribute back to find the sample.
  const buttons = Object.keys(requests)
    .map((type) => `<button data-type="${type}">${html(type)}</button>`)
    .join('');
  // The script reaches requests, answers and withLogin through the globals that browsers make from
  // element ids, so a renamed id breaks it. For most types ask gets undefined and falls back to
  // the sample by its default parameter; GET_JWT gets a copy with the checkbox's present state. A
  // reply with an unknown requestId is only printed. New answers are appended but appear on top,
  // because the list is laid out in reverse.
  return document(
    '網頁橋接測試',
    `<style>#requests{display:flex;flex-wrap:wrap;gap:8px}#requests button{font-size:13px;max-width:100%;overflow-wrap:anywhere;padding:6px 12px}
#answers{display:flex;flex-direction:column-reverse;font:13px/1.5 ui-monospace,monospace;word-break:break-all}
#answers p{border-bottom:1px solid var(--line);margin:0;padding:8px 0}</style>
<h1>網頁橋接測試</h1>
<p><label><input id="withLogin" type="checkbox" style="display:inline;width:auto;margin:0 8px 0 0">GET_JWT 時要求登入</label></p>
<div id="requests">${buttons}</div><h2>回覆</h2><div id="answers"></div>
<script>
const samples = ${JSON.stringify(requests)};
const waiting = new Map();
const print = (text) => answers.append(Object.assign(document.createElement('p'), { textContent: text }));
document.addEventListener('message', ({ data }) => {
  print(data);
  const reply = JSON.parse(data);
  waiting.get(reply.requestId)?.(reply);
});
function ask(type, payload = samples[type]) {
  const requestId = type + '-' + Math.random().toString(36).slice(2, 8);
  ReactNativeWebView.postMessage(JSON.stringify({ __isBridgeEvent__: true, type, payload, requestId }));
  return new Promise((resolve) => waiting.set(requestId, resolve));
}
requests.addEventListener('click', ({ target: { dataset: { type } } }) => {
  if (type) ask(type, type === 'GET_JWT' ? { ...samples.GET_JWT, withLogin: withLogin.checked } : undefined);
});
</script>`,
  );
}
