/*
 * Sends damaged configurations through readAdConfig and on through the functions that consume the
 * result, to prove that the damage stays with the entry it came in. The outcome for the built-in
 * configuration is the yardstick, and each case swaps a single entry for a malformed value.
 */
import { prepareAdConfig } from '../lists/adRows';
import { getWaterfallRows } from '../stories/photoStory/photoStoryRows';
import { defaultAdConfig } from './adConfigDefaults';
import { getSplashAdConfig } from './adUnits';
import { readAdConfig } from './readAdConfig';
import { configureAdVastUrl } from './videoAdUrl';

/**
 * These run from a wrong outer type to a right outer shape with wrong contents. For undefined and
 * null the built-in entry steps in, so those two change nothing.
 */
const WRONG = [
  undefined,
  null,
  5,
  'text',
  [null],
  {},
  { listing: { default: {} } },
  { adTag: [7], sizes: 'x' },
];

/** What the screens do with the configuration. */
function getAds(stored: unknown) {
  const config = readAdConfig(stored);
  const { listing, waterfallGalleryOverlayerAd } = config.BANNER;
  const media = [{ index: 0 }, { index: 1 }] as never;
  // The consumers really run, so one that throws on a malformed entry fails the test. The tag name
  // is half a surrogate pair, on which a plain encodeURIComponent throws.
  return {
    anchored: waterfallGalleryOverlayerAd.adTag + config.HOME_MENU_OVERLAYER_AD.adTag,
    channel: config.CHANNEL_OVERLAYER_AD.adTag,
    issue: config.ISSUE_DETAIL?.[0]?.adTag,
    opening: getSplashAdConfig('coldStart', config.SPLASH)?.adTag,
    warmStart: config.APP_OPEN_AD.warmStart.adTag,
    rows: Object.keys(prepareAdConfig(listing.default).fixPositions).length,
    video: configureAdVastUrl(config, { adUnit: config.VIDEO.adTag.pgc.detail, tag_name: '\ud83d' }) !== '',
    gallery: getWaterfallRows({
      media,
      hasArticle: true,
      adPlan: config.PHOTO_STORY_WATERFALL,
      relatedArticles: [],
      hasRelatedArticles: false,
    }).length,
  };
}

const usual = getAds(defaultAdConfig);

// Each entry is paired with the results it may change. The result "anchored" joins two tags, so it
// belongs to both BANNER and HOME_MENU_OVERLAYER_AD.
it.each([
  ['SPLASH', ['opening']],
  ['APP_OPEN_AD', ['warmStart']],
  ['VIDEO', ['video']],
  ['BANNER', ['anchored', 'rows']],
  ['CHANNEL_OVERLAYER_AD', ['channel']],
  ['HOME_MENU_OVERLAYER_AD', ['anchored']],
  ['ISSUE_DETAIL', ['issue']],
  ['PHOTO_STORY_WATERFALL', ['gallery']],
])('a malformed %s costs no other ad than its own', (entry, own) => {
  for (const value of WRONG) {
    const changed = getAds({ ...defaultAdConfig, [entry]: value });
    for (const name of own) delete changed[name as keyof typeof changed];
    // The entry's own results are deleted by now, so all that is left has to equal the usual
    // outcome.
    expect(usual).toMatchObject(changed);
  }
});

it('leaves out the malformed parts of a list and of a slot', () => {
  const row = {
    adTag: '_A',
    position: 1,
    sizes: [[300, 250], [300], null, ['320', 50]],
    platform: 'other',
    tags: 5,
  };
  // The null row has no position and the last row has no tag, so only the middle one stays.
  const { BANNER } = readAdConfig({ BANNER: { listing: { default: [null, row, { position: 2 }] } } });
  expect(BANNER.listing.default).toEqual([{ adTag: '_A', position: 1, sizes: [[300, 250]] }]);
  // This slot was never sent, yet it exists, because the built-in banner names are filled in with
  // empty slots.
  expect(BANNER.articleAd1).toEqual({ adTag: '', sizes: [] });
});

it('what is sound stays as it is, and what was never sent is built in, but for the ads of issues', () => {
  expect(readAdConfig(defaultAdConfig).BANNER).toEqual(defaultAdConfig.BANNER);
  expect(readAdConfig(defaultAdConfig).VIDEO).toEqual(defaultAdConfig.VIDEO);
  expect(readAdConfig({}).HOME_MENU_OVERLAYER_AD.adTag).toBe(defaultAdConfig.HOME_MENU_OVERLAYER_AD.adTag);
  expect(readAdConfig({}).ISSUE_DETAIL).toBeUndefined();
});
