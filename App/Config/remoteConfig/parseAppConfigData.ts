/*
 * Builds the nested app configuration out of flat remote values and the built-in defaults. Keys
 * become dotted paths, values are decoded to primitives and nested, and then the fields named in
 * the result are completed by one of several rules: merge with the default group, take the sent
 * group whole, take a truthy value, or read a JSON list. No state is kept between calls. An error
 * on the way leaves the caller with no configuration rather than a partial one.
 */
import isPlainObject from 'lodash/isPlainObject';
import mapKeys from 'lodash/mapKeys';
import mapValues from 'lodash/mapValues';
import pickBy from 'lodash/pickBy';
import { keepShape, type Shape } from '../../utilities/keepShape';
import { type AppConfig, defaultAppConfig } from '../defaultAppConfig';
import { mergeOverDefault } from '../mergeOverDefault';
import { meLists, searchLists } from './listShapes';
import { decodeRemoteConfigValue, extractDotNotation, type RemoteValues } from './remoteValues';

const KEY_PREFIX = 'appConfig_';

type Group = Record<string, unknown>;
/**
 * Each list is described by a tuple of one element, the shape its entries must have.
 */
type ListShapes = { readonly [name: string]: readonly [Shape] };

/** Reads the JSON texts among the members; null without a group. */
export function parseMultiElementsConfig(group: unknown): Group | null {
  if (!isPlainObject(group)) {
    return null;
  }
  // Members arrive already decoded, so String turns 5 or true back into text that parses to the
  // same value. Plain words and nested groups ("[object Object]") are no JSON and stay as they
  // are, which means that JSON texts deeper inside a nested group are not read here.
  return mapValues(group as Group, (member) => {
    try {
      return JSON.parse(String(member)) as unknown;
    } catch {
      return member;
    }
  });
}

function requireField(group: unknown, name: string): Group {
  // The optional access lets a missing parent group end in the same named error as a missing
  // field.
  const field = (group as Group | undefined)?.[name];
  // Only undefined and null count as missing; 0, false and an empty text pass.
  if (field === undefined || field === null) {
    throw new Error(`${name} is missing`);
  }
  return field as Group;
}

const mergeGroup = <Value extends object>(sent: unknown, defaults: Value): Value =>
  mergeOverDefault(defaults, parseMultiElementsConfig(sent));

/** A list of which nothing can be read is as good as none. */
function mergeLists<Value extends object>(sent: unknown, defaults: Value, lists: ListShapes): Value {
  const group = parseMultiElementsConfig(sent);
  // Members without a listed shape pass, and so does a list sent empty on purpose. Otherwise at
  // least one entry must survive keepShape: [null, { tabId: 'a' }] is dropped and the built-in
  // tabs stay, while [] goes through and leaves no tabs.
  const isSound = (value: unknown, name: string) =>
    !(name in lists) || isEmptyList(value) || !isEmptyList(keepShape(value, lists[name]) ?? []);
  // With no group sent, null reaches mergeOverDefault, which then returns the defaults.
  const merged = mergeOverDefault(defaults, group && pickBy(group, isSound));
  // The check above judges a list as a whole, so a list with good and bad entries still holds the
  // bad ones after the merge. This pass removes them.
  return keepShape(merged, lists) ?? merged;
}

const isEmptyList = (value: unknown) => Array.isArray(value) && value.length === 0;

/**
 * Unlike mergeGroup, a sent group stands alone here: members it lacks are not filled in from the
 * defaults.
 */
const elementsOr = <Value extends object>(sent: unknown, defaults: Value): Value =>
  (parseMultiElementsConfig(sent) as Value | null) ?? defaults;

/**
 * Goes by truthiness, so a sent 0, false or empty text gives the fallback: a browsingHistoryLimit
 * of '0' ends up as the default 500.
 */
const valueOr = <Value>(sent: unknown, fallback: Value): Value => (sent ? (sent as Value) : fallback);

function listOr(sent: unknown, fallback: string[]): string[] {
  // Text that is no JSON throws here and fails the whole configuration, whereas valid JSON of
  // another kind, such as an object, gives the fallback on the next line.
  const list: unknown = sent ? JSON.parse(String(sent)) : fallback;
  return Array.isArray(list) ? list : fallback;
}

/** Messages are written on one line, with \n for a line break. */
function readPrompt(config: Group, name: 'softUpdate' | 'forceUpdate'): AppConfig['softUpdate'] {
  const prompt = requireField(config, name);
  // String is needed because a message made of digits has been decoded to a number, which has no
  // replaceAll.
  return prompt.message ? { ...prompt, message: String(prompt.message).replaceAll('\\n', '\n') } : prompt;
}

/** The whole app configuration from the flat remote keys. Throws when a required one is missing or malformed. */
export function parseAppConfigData(appConfigSet: RemoteValues): AppConfig {
  // appConfig_account_googleSignin_scopes becomes account.googleSignin.scopes. Every underscore
  // left after the prefix separates two levels, so a member's own name can't contain one.
  const byPath = mapKeys(appConfigSet, (_value, key) => key.replace(KEY_PREFIX, '').replaceAll('_', '.'));
  // Decoding comes before nesting so that the leaves are primitives: extractDotNotation extends an
  // object it finds in its way, and an undecoded value would be taken for a group.
  const config = extractDotNotation(mapValues(byPath, decodeRemoteConfigValue));
  const defaults = defaultAppConfig;
  // These three groups are spread into the result below, so their absence is reported by name
  // before the result is built.
  const googleSignin = requireField(config.account, 'googleSignin');
  const application = requireField(config.sso, 'application');
  const root = requireField(config.sso, 'root');

  // The sent values go in first so that the lines after them win. A field without a line of its
  // own, such as reloadAppTime, is taken as sent and is absent when it wasn't sent. The weather
  // text must be there: a missing one reads as "undefined", which is no JSON and throws, while
  // "null" gives the default.
  return {
    ...(config as Partial<AppConfig>),
    softUpdate: readPrompt(config, 'softUpdate'),
    forceUpdate: readPrompt(config, 'forceUpdate'),
    domainInternalHandle: listOr(config.domainInternalHandle, defaults.domainInternalHandle),
    domainExternalHandle: listOr(config.domainExternalHandle, defaults.domainExternalHandle),
    domainDeeplinkWebview: listOr(config.domainDeeplinkWebview, defaults.domainDeeplinkWebview),
    domainEscapeFromWebview: listOr(config.domainEscapeFromWebview, defaults.domainEscapeFromWebview),
    domainOpenInAppBrowserFromWebview: listOr(
      config.domainOpenInAppBrowserFromWebview,
      defaults.domainOpenInAppBrowserFromWebview,
    ),
    accessControl: elementsOr(config.accessControl, defaults.accessControl),
    myPointInstructionManual: elementsOr(config.myPointInstructionManual, defaults.myPointInstructionManual),
    myPointBannerManual: elementsOr(config.myPointBannerManual, defaults.myPointBannerManual),
    account: {
      ...(config.account as Group),
      googleSignin: {
        ...googleSignin,
        scopes: listOr(googleSignin.scopes, defaults.account.googleSignin.scopes),
      },
    },
    universalSearch: mergeLists(config.universalSearch, defaults.universalSearch, searchLists),
    video: mergeGroup(config.video, defaults.video),
    promptMessage: mergeGroup(config.promptMessage, defaults.promptMessage),
    advertisementText: valueOr(config.advertisementText, defaults.advertisementText),
    splashAdControl: mergeGroup(config.splashAdControl, defaults.splashAdControl),
    appOpenAdControl: mergeGroup(config.appOpenAdControl, defaults.appOpenAdControl),
    webViewChannels: mergeGroup(config.webViewChannels, defaults.webViewChannels),
    me: mergeLists(config.me, defaults.me, meLists),
    excludedInvalidShortcutIds: listOr(
      config.excludedInvalidShortcutIds,
      defaults.excludedInvalidShortcutIds,
    ),
    webViewBaseUrl: valueOr(config.webViewBaseUrl, defaults.webViewBaseUrl),
    sso: {
      ...(config.sso as Group),
      application: {
        ...application,
        cookie: mergeGroup(application.cookie, defaults.sso.application.cookie),
      },
      root: { ...root, cookie: mergeGroup(root.cookie, defaults.sso.root.cookie) },
    },
    isTtsEnabled: valueOr(config.isTtsEnabled, defaults.isTtsEnabled),
    ttsWhitelist: listOr(config.ttsWhitelist, defaults.ttsWhitelist),
    browsingHistoryLimit: valueOr(config.browsingHistoryLimit, defaults.browsingHistoryLimit),
    articleAdInfiniteInterval: valueOr(config.articleAdInfiniteInterval, defaults.articleAdInfiniteInterval),
    rFeedAnchorAdIndexThreshold: valueOr(
      config.rFeedAnchorAdIndexThreshold,
      defaults.rFeedAnchorAdIndexThreshold,
    ),
    enableGriefMode: valueOr(config.enableGriefMode, defaults.enableGriefMode),
    enableShowImageInsteadOfVideoInList: valueOr(
      config.enableShowImageInsteadOfVideoInList,
      defaults.enableShowImageInsteadOfVideoInList,
    ),
    youtubeOrigin: valueOr(config.youtubeOrigin, defaults.youtubeOrigin),
    commonList: mergeGroup(config.commonList, defaults.commonList),
    weather: valueOr(JSON.parse(String(config.weather)), defaults.weather),
    memberReferral: mergeGroup(config.memberReferral, defaults.memberReferral),
    hotSearchKeywordCount: valueOr(config.hotSearchKeywordCount, defaults.hotSearchKeywordCount),
  };
}
