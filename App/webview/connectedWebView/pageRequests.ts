/*
 * Carries out the page requests that need no parking, from device facts and tracking to sharing,
 * navigation and WeChat payment. Each handler in the table gets the page's payload, a host with
 * the navigation, logout and openLink, and the request's id, and returns the answer to send.
 * Payload members can be of any type, so the handlers pass them through toText, toRecord or a
 * strict comparison before use. Access isn't checked here: the caller must do that before it picks
 * a handler.
 */
import isEqual from 'lodash/isEqual';
import isObject from 'lodash/isObject';
import isPlainObject from 'lodash/isPlainObject';
import mapValues from 'lodash/mapValues';
import omitBy from 'lodash/omitBy';
import { URL } from '../../../platform/url';
import type { WeChatPayRequest } from '../../../platform/weChat';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { trackDeepLinkData } from '../../analytics/payloads/linkPayloads';
import { Tracker } from '../../analytics/Tracker';
import { getDeviceId, getPackageInfo } from '../../Config/deviceIdentity';
import {
  checkPermission,
  handleNoPermission,
  hasPermission,
  PERMISSION_TYPES,
} from '../../design/permission/handleNoPermission';
import { isAppNotificationsEnabled } from '../../engagement/notificationSettings';
import type { ScreenNavigation } from '../../shell/navigation/navigation';
import { defaultLocation, getGeolocation } from '../../utilities/geolocation';
import { share } from '../../utilities/shareSheet';
import type { ErrorName, EventName } from '../bridge/bridgeNames';
import { defaultNativeWebViewOptions, openInAppBrowser } from '../openInAppBrowser';
import { getBaseReplyResponse, startWeChatPayment } from '../weChatPayment';

/** The navigation of the screen that holds a page. */
export interface PageOwnerNavigation extends ScreenNavigation {
  goBack(): void;
  setParams(params: object): void;
}

/** What a page's requests can reach. */
interface PageHost {
  /** The address that the page's screen was opened with. */
  url?: string;
  navigation: PageOwnerNavigation;
  logout: () => void;
  openLink: (link: string) => void;
}

/** A page may send anything, or leave out what it should send. */
export type RequestPayload = Readonly<Record<string, unknown>>;

/**
 * An empty answer is still sent and tells the page that its request was taken.
 */
export interface Answer {
  payload?: unknown;
  error?: ErrorName;
}

const BROWSER_REPLY_DELAY_MS = 1000;
const ONLY_PIWIK = { GA: false, Piwik: true };

/**
 * Keeps texts and turns numbers into text, so 42 becomes "42" and 0 becomes "0". Anything else,
 * such as true, null or a list, gives an empty text, which handlers treat as missing.
 */
export const toText = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

const toRecord = (value: unknown) => (isPlainObject(value) ? (value as Record<string, unknown>) : undefined);

/**
 * Asks for the permission only if it isn't held, waits for the prompt to end, and checks again, as
 * the callback alone doesn't say how the reader decided.
 */
async function getLocation(requestId: string) {
  const permissionType = PERMISSION_TYPES.LOCATION;
  if (!hasPermission(await checkPermission(permissionType))) {
    await new Promise<void>((resolve) => {
      handleNoPermission({
        permissionType,
        requester: requestId,
        required: true,
        callbackAfterPrompt: resolve,
      });
    });
    // Without the permission a phone leaves the question unanswered.
    if (!hasPermission(await checkPermission(permissionType))) return defaultLocation;
  }
  return getGeolocation();
}

/** The parts of an address; a slash at the end of its path makes no difference. */
function getUrlParts(address = ''): unknown {
  try {
    // The paths "/news" and "/news/" both become "/news/". Parameters turn into an object, so
    // their order makes no difference to isEqual, and of a repeated name only the last value
    // counts.
    const { hash, host, pathname, protocol, searchParams } = new URL(address);
    return [protocol, host, pathname.replace(/\/?$/, '/'), Object.fromEntries(searchParams), hash];
  } catch {
    // An address that can't be parsed is compared as plain text, and so equals only the very same
    // text.
    return address;
  }
}

/**
 * Undefined means that the page gets no reply at all, unlike an empty answer.
 */
type Handler = (
  payload: RequestPayload,
  host: PageHost,
  requestId: string,
) => Answer | undefined | Promise<Answer>;

/** The requests that are answered as soon as the app has done its part. Without an answer, the page gets none. */
export const pageRequests: Partial<Record<EventName, Handler>> = {
  CHECK_NOTIFICATION_SETTING: async () => ({
    payload: { isNotificationOn: await isAppNotificationsEnabled() },
  }),
  FORCE_LOGOUT: (_payload, host) => {
    host.logout();
    return {};
  },
  GET_DEVICE_ID: () => ({ payload: getDeviceId() }),
  GET_LOCATION: async (_payload, _host, requestId) => ({ payload: await getLocation(requestId) }),
  IS_PACKAGE_INSTALLED: async ({ packageName }) => {
    // A package without details counts as not installed, and packageVersion is left out of the
    // answer when there is none.
    const { installed = false, packageVersion } = await getPackageInfo(toText(packageName));
    return { payload: { installed, ...(packageVersion && { packageVersion }), platform: 'android' } };
  },
  NAVIGATE_GO_BACK: (_payload, { navigation }) => {
    navigation.goBack();
    return {};
  },
  NAVIGATE_TO_APP_VIA_DEEPLINK: ({ link }, host) => {
    const address = toText(link);
    // An empty or unusable link is neither tracked nor opened, yet the page still gets its empty
    // answer.
    if (address) {
      Tracker.trackEvent(EVT_CATEGORY.DEEP_LINK, EVT_ACTION.LINK_OPEN, trackDeepLinkData(address));
      host.openLink(address);
    }
    return {};
  },
  NAVIGATE_TO_ARTICLE: ({ articleId }, { navigation }) => {
    // The id may come as a number or a text; the article screen gets a text either way.
    if (toText(articleId)) navigation.navigate('ArticleDetail', { articleId: toText(articleId) });
    return {};
  },
  OPEN_NATIVE_IN_APP_BROWSER: async ({ url, useChrome }) => {
    const payload = await openInAppBrowser(toText(url), {
      ...defaultNativeWebViewOptions,
      useChrome: useChrome === true,
    });
    // Holds the answer back for a second after the browser call has given its result.
    await new Promise((resolve) => setTimeout(resolve, BROWSER_REPLY_DELAY_MS));
    return { payload };
  },
  OPEN_SHARE_DIALOG: ({ message, url }) => {
    share({ message: toText(message), url: toText(url) });
    return {};
  },
  TRACK_PAGE_EVENT: ({ action, category, value }) => {
    // A plain object is sent as it is; any other value is wrapped, so 3 becomes { value: 3 }.
    const payload = toRecord(value) ?? { value };
    Tracker.trackEvent(toText(category), toText(action), payload, { ...ONLY_PIWIK, withTs: true });
    return {};
  },
  TRACK_PAGE_PAGEVIEW: ({ url }, host) => {
    const address = toText(url);
    // Only an address that differs from the one the screen was opened with is tracked, so a page
    // that reports its own opening adds no view here.
    if (!isEqual(getUrlParts(host.url), getUrlParts(address))) {
      Tracker.trackScreenView(address, {}, ONLY_PIWIK);
    }
    return {};
  },
  GTM_EVENT: ({ event, params }) => {
    // The page's event name goes in as the category, with the fixed text as the action. Params
    // that aren't a plain object are left out.
    if (toText(event)) Tracker.trackEvent(toText(event), 'GTM_EVENT', toRecord(params));
    return {};
  },
  START_WECHAT_PAY: ({ payRequestData, requestId }) => {
    const data = toRecord(payRequestData);
    // Without an id or payment data no payment is started, and the page gets no answer.
    if (!toText(requestId) || !data) return undefined;
    // The native side fails at anything but texts.
    const texts = mapValues(omitBy(data, isObject), toText) as unknown as WeChatPayRequest;
    // Nested objects and lists have been dropped and the rest made text: { a: 5, b: {}, c: true }
    // becomes { a: "5", c: "" }.
    const payment = { payRequestData: texts, requestId: toText(requestId) };
    // A failed payment is also answered with a payload, which carries the errorCode, so the
    // promise doesn't reject for it.
    return startWeChatPayment(payment).then(
      () => ({ payload: getBaseReplyResponse(payment, true) }),
      (errorCode) => ({ payload: { ...getBaseReplyResponse(payment, false), errorCode } }),
    );
  },
};
