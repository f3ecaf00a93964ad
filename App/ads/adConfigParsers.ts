/*
 * Turns the remote configuration's values into parts of AdConfig, for two key formats. In the
 * first, each key carries one field: the key is rewritten into a path, the paths are nested into
 * entries, and the entries become tags, display slots or lists of slots. In the second, each key
 * carries a whole entry as JSON. Splash, app-open, video, overlayer, banner and waterfall entries
 * fall back to defaultAdConfig, while the other entries exist only if they were sent. Malformed
 * entries throw instead of being skipped, so a caller must be ready for either parser to fail.
 */
import get from 'lodash/get';
import isNull from 'lodash/isNull';
import isPlainObject from 'lodash/isPlainObject';
import mapKeys from 'lodash/mapKeys';
import mapValues from 'lodash/mapValues';
import omit from 'lodash/omit';
import omitBy from 'lodash/omitBy';
import {
  decodeRemoteConfigValue,
  extractDotNotation,
  type RemoteValues,
} from '../Config/remoteConfig/remoteValues';
import { defaultAdConfig } from './adConfigDefaults';
import type { AdConfig, AdSize, AdTagEntry, DisplaySlot, ListingRow } from './adConfigTypes';

type Group = Record<string, unknown>;

/** A slot as the remote keys give it: `sizes` is still JSON text. */
interface RemoteSlot {
  name?: unknown;
  pos?: unknown;
  sizes?: unknown;
}

/**
 * The picked entries are filled from the defaults where the remote values lack them. Anything else
 * a reader finds here is unknown and may be absent.
 */
type FieldFormatAdConfig = Pick<
  AdConfig,
  'SPLASH' | 'APP_OPEN_AD' | 'VIDEO' | 'CHANNEL_OVERLAYER_AD' | 'HOME_MENU_OVERLAYER_AD'
> &
  Group;

/**
 * The key is the entry's name in the result, the value its name among the remote entries. The two
 * differ only for the photo story slots, which are sent as PHOTOSTORY.
 */
const DISPLAY_SLOTS = {
  PHOTO_STORY_DEFAULT: 'PHOTOSTORY_DEFAULT',
  LIVE_EVENT: 'LIVE_EVENT',
  PAYMENT_WALLET_HOME: 'PAYMENT_WALLET_HOME',
  PHOTO_STORY_OVERLAY_AD: 'PHOTOSTORY_OVERLAY_AD',
  COMMENT_POP_UP_HEADER: 'COMMENT_POP_UP_HEADER',
  CHANNEL_OVERLAYER_AD: 'CHANNEL_OVERLAYER_AD',
  HOME_MENU_OVERLAYER_AD: 'HOME_MENU_OVERLAYER_AD',
} as const;

/** Remote entries that are read by name, or by nobody any more. */
const NAMED_ENTRIES = [
  'OPENING_SPLASH',
  'CHANNEL_SPLASH',
  'ARTICLE_BACK_SPLASH',
  'ARTICLE_SPLASH',
  'MAIN_SPLASH',
  'ISSUE_PAGE_SPLASH',
  'ARTICLE_APP_OPEN_AD',
  'UNIVERSAL_LINK_APP_OPEN_AD',
  'WARM_START_APP_OPEN_AD',
  'VIDEO_AD_ADVASTURL',
  'VIDEO_AD_DEFAULT',
  'VIDEO_AD_PGC_LISTING',
  'VIDEO_AD_PGC_DETAIL',
  'VIDEO_AD_OTT_LISTING',
  'VIDEO_AD_OTT_DETAIL',
  ...Object.values(DISPLAY_SLOTS),
  'VIDEO_PREROLL_VASTURL',
  'ARTICLE_DETAIL_DEFAULT',
  'ARTICLE_DETAIL_SECOND',
  'ARTICLE_DETAIL_THIRD',
  'ARTICLE_DETAIL_INFINITE',
  'WATERFALL_GALLERY_OVERLAYER_AD',
];

/**
 * Tests for the absence of small letters, so digits count too: "V2" and "1" pass as well as
 * "LIST".
 */
const isInCapitals = (segment: string) => !/[a-z]/.test(segment);

const isNumeric = (segment: string) => !Number.isNaN(Number(segment));

/** Joins the words of an entry's name with "_" again and leaves "." before its fields. */
export function parseUpperCase(key: string): string {
  const segments = key.split('.');
  // Without a start value, reduce takes the first segment as the path and begins at index 1, so
  // segments[index - 1] exists. "LIST.DEFAULT.V2.pos.1" becomes "LIST_DEFAULT_V2.pos.1": the
  // capitals are joined, "pos" has small letters, and the final "1" is a slot number, not part of
  // the name. A number with something after it does belong to the name: "Box.1.name" becomes
  // "Box_1.name".
  return segments.reduce((path, segment, index) => {
    const isWithinName =
      (isInCapitals(segments[index - 1]) && isInCapitals(segment)) ||
      (isNumeric(segment) && index < segments.length - 1);
    return `${path}${isWithinName ? '_' : '.'}${segment}`;
  });
}

export function parseDisplayAdConfigData(entry: RemoteSlot | undefined): DisplaySlot | undefined {
  if (entry === undefined) {
    return undefined;
  }
  // A missing position becomes an empty text, but missing sizes throw: String(undefined) gives
  // "undefined", which isn't JSON. The text "[[300,250]]" becomes one size of 300 by 250.
  return {
    adTag: entry.name as string,
    positions: String(entry.pos ?? ''),
    sizes: JSON.parse(String(entry.sizes)) as AdSize[],
  };
}

const slotName = (groupName: unknown, index: number) => `_${groupName}_InListBox_${index + 1}`;

/** A group with a position and sizes for each slot number becomes the list of its slots. */
export function parseAdConfigListData(group: unknown): unknown {
  const { name, pos, sizes } = (group ?? {}) as RemoteSlot;
  // Anything without both numbered maps passes unchanged, so that applyDefaultAdConfig and
  // convertGroup can decide about it.
  if (!isPlainObject(pos) || !isPlainObject(sizes)) {
    return group;
  }
  // The count comes from the number of keys, so the slot numbers have to run from 1 without gaps.
  // With two positions and three sizes there are three slots, the last without a position. A slot
  // without sizes is built too, and throws later in parseDisplayAdConfigData.
  const count = Math.max(Object.keys(pos as Group).length, Object.keys(sizes as Group).length);
  return Array.from(
    { length: count },
    (_, index): RemoteSlot => ({
      name: slotName(name, index),
      pos: get(pos, [index + 1]),
      sizes: get(sizes, [index + 1]),
    }),
  );
}

/** A group that only gives a name takes the slots of the default list under that name. */
export function applyDefaultAdConfig(groups: Group): Group {
  // Expects groups that have been through parseAdConfigListData: those with slots of their own are
  // arrays by then and pass unchanged, and LIST_DEFAULT_V2 has to be an array as well. A plain
  // group without a name passes too.
  return mapValues(groups, (group) => {
    const name = isPlainObject(group) ? (group as Group).name : undefined;
    if (name === undefined) {
      return group;
    }
    // Checked only for a group that needs the default list, so a configuration without such groups
    // may lack it.
    if (!Array.isArray(groups.LIST_DEFAULT_V2)) {
      throw new Error(`The ads of ${name} need the slots of LIST_DEFAULT_V2`);
    }
    // The copies keep position and sizes as they were sent, with the sizes still as text for
    // convertGroup to parse. A group named "Sport" gets "_Sport_InListBox_1" for the first slot.
    return groups.LIST_DEFAULT_V2.map((slot: RemoteSlot, index) => ({
      ...slot,
      name: slotName(name, index),
    }));
  });
}

function convertGroup(group: unknown): unknown {
  if (typeof group === 'string') {
    throw new Error('An ad entry is a text, not a group');
  }
  // A list gives a list of slots, and a plain object keeps its keys with each member read as a
  // slot. Other values, such as a number or null, end as an empty list.
  if (Array.isArray(group)) {
    return group.map(parseDisplayAdConfigData);
  }
  return isPlainObject(group) ? mapValues(group as Record<string, RemoteSlot>, parseDisplayAdConfigData) : [];
}

/** The ad configuration from the keys that carry one field each. Throws when an entry is malformed. */
export function parseAdConfigData(entries: RemoteValues): FieldFormatAdConfig {
  // A tag or list without text counts as not sent.
  const filled = omitBy(entries, (value) => value.asString() === '');
  // Every "_" is turned into "." first because the key alone doesn't show where the name ends;
  // parseUpperCase then restores those within the name. "adConfig_MAIN_SPLASH_name" becomes
  // "MAIN_SPLASH.name".
  const byPath = mapKeys(filled, (_value, key) =>
    parseUpperCase(key.replace('adConfig_', '').replaceAll('_', '.')),
  );
  const remote = extractDotNotation(mapValues(byPath, decodeRemoteConfigValue));
  // The fallback applies where the name is undefined, which includes a name sent as an empty text,
  // since that was dropped above.
  const nameOf = (entry: string, fallback: string) => get(remote, [entry, 'name'], fallback) as string;
  const tag = (entry: string, fallback: AdTagEntry) => ({ adTag: nameOf(entry, fallback.adTag) });
  const { SPLASH, APP_OPEN_AD, VIDEO, CHANNEL_OVERLAYER_AD, HOME_MENU_OVERLAYER_AD } = defaultAdConfig;
  const { pgc, ott } = VIDEO.adTag;
  const displaySlots = mapValues(DISPLAY_SLOTS, (entry) =>
    parseDisplayAdConfigData(remote[entry] as RemoteSlot | undefined),
  );
  // The entries read by name must go before applyDefaultAdConfig runs. A display slot has a name
  // too, and would otherwise be taken for a group that wants the default list.
  const groups = mapValues(omit(remote, NAMED_ENTRIES), parseAdConfigListData);

  // Later members win over earlier ones of the same name, so the groups come first. Slots that
  // weren't sent are left out rather than set to undefined, except the two overlayer slots, which
  // take their defaults.
  return {
    ...mapValues(applyDefaultAdConfig(groups), convertGroup),
    ...omitBy(displaySlots, (slot) => slot === undefined),
    CHANNEL_OVERLAYER_AD: displaySlots.CHANNEL_OVERLAYER_AD ?? CHANNEL_OVERLAYER_AD,
    HOME_MENU_OVERLAYER_AD: displaySlots.HOME_MENU_OVERLAYER_AD ?? HOME_MENU_OVERLAYER_AD,
    SPLASH: {
      opening: tag('OPENING_SPLASH', SPLASH.opening),
      channel: tag('CHANNEL_SPLASH', SPLASH.channel),
      articleBack: tag('ARTICLE_BACK_SPLASH', SPLASH.articleBack),
      articleIn: tag('ARTICLE_SPLASH', SPLASH.articleIn),
      main: tag('MAIN_SPLASH', SPLASH.main),
      issuePage: tag('ISSUE_PAGE_SPLASH', SPLASH.issuePage),
    },
    APP_OPEN_AD: {
      article: tag('ARTICLE_APP_OPEN_AD', APP_OPEN_AD.article),
      universalLink: tag('UNIVERSAL_LINK_APP_OPEN_AD', APP_OPEN_AD.universalLink),
      warmStart: tag('WARM_START_APP_OPEN_AD', APP_OPEN_AD.warmStart),
    },
    VIDEO: {
      adVastUrl: nameOf('VIDEO_AD_ADVASTURL', VIDEO.adVastUrl),
      adTag: {
        default: nameOf('VIDEO_AD_DEFAULT', VIDEO.adTag.default),
        pgc: {
          listing: nameOf('VIDEO_AD_PGC_LISTING', pgc.listing),
          detail: nameOf('VIDEO_AD_PGC_DETAIL', pgc.detail),
        },
        ott: {
          listing: nameOf('VIDEO_AD_OTT_LISTING', ott.listing),
          detail: nameOf('VIDEO_AD_OTT_DETAIL', ott.detail),
        },
      },
    },
  };
}

/** Rows of a list's own take what they leave out from the default row of the same index. */
export function parseV2BannerAdConfig(banner: AdConfig['BANNER']): AdConfig['BANNER'] {
  if (!isPlainObject(banner.listing)) {
    throw new Error('The banner configuration has no listing');
  }
  const { default: defaultRows, ...listTypes } = banner.listing;
  const ownRows = mapValues(listTypes, (rows: Partial<ListingRow>[]) => {
    // Runs once for each list type besides the default, so a missing default list throws only when
    // there is another list to complete.
    if (!Array.isArray(rows) || !Array.isArray(defaultRows)) {
      throw new Error('The rows of a listing are no list');
    }
    // With a default row {position: 5, repeatInterval: 6}, the own row {position: 8} at the same
    // index gives {position: 8, repeatInterval: 6}. A list keeps its own length: surplus default
    // rows aren't added, and a row beyond the default's end stays as it was sent.
    return rows.map((row, index) => ({ ...defaultRows[index], ...row }));
  });
  return { ...banner, listing: { default: defaultRows, ...ownRows } };
}

/** The entries whose keys carry one whole entry as JSON each. Throws when a text isn't JSON. */
export function parseAdConfigDataV2(
  entries: RemoteValues,
): Pick<AdConfig, 'BANNER' | 'PHOTO_STORY_WATERFALL'> & Group {
  // An empty text throws here, unlike in parseAdConfigData, which drops it before reading.
  const parsed: Partial<AdConfig> = Object.fromEntries(
    Object.entries(entries).map(([key, value]) => [
      key.replace('V2_adConfig_', ''),
      JSON.parse(value.asString()) as unknown,
    ]),
  );
  // The two named entries come after the spread, so they replace its raw values and are there even
  // when nothing was sent. The others pass as parsed, with no check of their shape.
  return {
    // Readers could do nothing with a null: the entry of the other format stays.
    ...omitBy(parsed, isNull),
    PHOTO_STORY_WATERFALL: parsed.PHOTO_STORY_WATERFALL ?? defaultAdConfig.PHOTO_STORY_WATERFALL,
    BANNER: parsed.BANNER ? parseV2BannerAdConfig(parsed.BANNER) : defaultAdConfig.BANNER,
  };
}
