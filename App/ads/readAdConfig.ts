/*
 * Turns a stored configuration of unknown shape into one whose fields have the types that readers
 * expect. Small converters replace a wrong value with an empty one, readSlot builds a slot from
 * them, and the readers for banners, video and the photo story build on both. readAdConfig first
 * lays the sent entries over the built-in ones and then picks a reader for each entry.
 */
import isNumber from 'lodash/isFinite';
import isNil from 'lodash/isNil';
import isPlainObject from 'lodash/isPlainObject';
import isString from 'lodash/isString';
import mapValues from 'lodash/mapValues';
import omit from 'lodash/omit';
import omitBy from 'lodash/omitBy';
import pickBy from 'lodash/pickBy';
import { defaultAdConfig } from './adConfigDefaults';
import { type AdConfig, AdPlatform, type AdSize, type BannerSlot, type ListingRow } from './adConfigTypes';

type Sent = Record<string, unknown>;

const toRecord = (value: unknown) => (isPlainObject(value) ? (value as Sent) : {});
const toList = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);
const toText = (value: unknown) => (isString(value) ? value : '');

/**
 * Only pairs of finite numbers stay: [300, 250] passes, while [300] and ['320', 50] are dropped
 * without costing the other sizes.
 */
const toSizes = (value: unknown) =>
  toList(value).filter(
    (size): size is AdSize => Array.isArray(size) && size.length === 2 && size.every(isNumber),
  );

/** Without a tag there is no ad. */
function readSlot(value: unknown): BannerSlot {
  // Fields not picked here are dropped. An invalid optional field is left out altogether, but
  // parentAdUnits that was sent malformed becomes an empty list.
  const { adTag, parentAdUnits, platform, sizes, tradPlusAdUnitId } = toRecord(value);
  return {
    ...pickBy({ tradPlusAdUnitId }, isString),
    ...pickBy({ platform }, (name) => Object.values<unknown>(AdPlatform).includes(name)),
    ...(parentAdUnits !== undefined && { parentAdUnits: toList(parentAdUnits).filter(isString) }),
    adTag: toText(adTag),
    sizes: toSizes(sizes),
  };
}

/**
 * A row needs a finite position and a tag for at least one network; otherwise it is dropped and
 * its neighbours stay.
 */
const readRows = (rows: unknown) =>
  toList(rows)
    .map((row) => {
      const { position, repeatInterval } = toRecord(row);
      return { ...readSlot(row), ...pickBy({ position, repeatInterval }, isNumber) } as ListingRow;
    })
    .filter(({ adTag, position, tradPlusAdUnitId }) => position !== undefined && (adTag || tradPlusAdUnitId));

function readBanners(value: unknown): AdConfig['BANNER'] {
  const { listing, ...slots } = toRecord(value);
  // The names come from both the built-in and the sent banners, the values only from the sent
  // ones. So a slot missing from a sent BANNER is empty, not built in. The listing has to come
  // last, to replace the slot that mapValues makes under that name.
  return {
    ...mapValues({ ...defaultAdConfig.BANNER, ...slots }, (_slot, name) => readSlot(slots[name])),
    listing: mapValues(toRecord(listing), readRows) as AdConfig['BANNER']['listing'],
  } as AdConfig['BANNER'];
}

function readVideo(value: unknown): AdConfig['VIDEO'] {
  const { adTag, adVastUrl } = toRecord(value);
  const tags = toRecord(adTag);
  const readPlaces = (places: unknown) => {
    const { detail, listing } = toRecord(places);
    return { detail: toText(detail), listing: toText(listing) };
  };
  // Missing texts become empty, and configureAdVastUrl answers an empty adVastUrl with an empty
  // address.
  return {
    adVastUrl: toText(adVastUrl),
    adTag: { default: toText(tags.default), ott: readPlaces(tags.ott), pgc: readPlaces(tags.pgc) },
  };
}

function readPhotoStory(value: unknown): AdConfig['PHOTO_STORY_WATERFALL'] {
  const { ads, every, sizeInfo, startAt } = toRecord(value);
  // A missing measure becomes NaN here, which fails the "> 0" test below, so that group is
  // dropped.
  const groups = mapValues(toRecord(sizeInfo), (group) => {
    const { maxHeight, maxWidth, sizes } = toRecord(group);
    return { maxHeight: Number(maxHeight), maxWidth: Number(maxWidth), sizes: toSizes(sizes) };
  });
  // Only absent ads fall back on the built-in list; a malformed value gives an empty one. The
  // empty parentAdUnits stands before the slot so that a sent list replaces it.
  return {
    ads: toList(ads ?? defaultAdConfig.PHOTO_STORY_WATERFALL.ads).map((ad) => ({
      parentAdUnits: [],
      ...readSlot(ad),
      sizeGroup: String(toRecord(ad).sizeGroup),
    })),
    every: Number(every),
    startAt: Number(startAt),
    sizeInfo: pickBy(groups, ({ maxHeight, maxWidth }) => maxHeight > 0 && maxWidth > 0),
  };
}

/** Issue pages have ads only as long as the remote configuration says so. */
const builtIn = omit(defaultAdConfig, 'ISSUE_DETAIL');

/**
 * The stored configuration as its readers can rely on it. What was sent malformed costs its own ad; an entry
 * that wasn't sent at all is the built-in one.
 */
export function readAdConfig(stored: unknown): AdConfig {
  // Null entries are removed before the spread, as they would otherwise overwrite the built-in
  // ones.
  const entries = { ...builtIn, ...omitBy(toRecord(stored), isNil) };
  // The general pass treats each entry as a slot or a list of slots. The nested entries don't fit
  // that and are read again below, so they have to follow it.
  return {
    ...mapValues(entries, (entry, name) =>
      Array.isArray(defaultAdConfig[name]) ? toList(entry).map(readSlot) : readSlot(entry),
    ),
    SPLASH: mapValues(defaultAdConfig.SPLASH, (_entry, name) => readSlot(toRecord(entries.SPLASH)[name])),
    APP_OPEN_AD: mapValues(defaultAdConfig.APP_OPEN_AD, (_entry, name) =>
      readSlot(toRecord(entries.APP_OPEN_AD)[name]),
    ),
    VIDEO: readVideo(entries.VIDEO),
    BANNER: readBanners(entries.BANNER),
    PHOTO_STORY_WATERFALL: readPhotoStory(entries.PHOTO_STORY_WATERFALL),
  } as unknown as AdConfig;
}
