/*
 * Supplies the built-in ad placements as one plain object, with small helpers that expand size
 * texts and repeated slots. Everything is computed once, when the module is first imported, so the
 * build configuration has to be readable by then and the helpers must stand above the constants
 * that call them. The parsers also fall back on some of these entries, so an edit here can alter
 * the result of a remote load and not just the state before it.
 */
import { getBuildConfig } from '../Config/buildConfig';
import type { AdConfig, AdSize, DisplaySlot } from './adConfigTypes';

/**
 * The names in square brackets go into adVastUrl unfilled, so that URL is a template and needs
 * real values before it can be requested.
 */
const VAST_QUERY =
  'sz=640x360&iu=[ad_unit]&impl=s&gdfp_req=1&env=vp&output=vast&unviewed_position_start=1&url=[referrer_url]&description_url=[description_url]&correlator=[timestamp]';

/** From texts such as "300x250 320x50". */
const sizes = (text: string): AdSize[] =>
  text.split(' ').map((size) => {
    // '300x250' splits into '300' and '250' and becomes [300, 250]. The texts need exactly one
    // space between sizes: a double space would produce an empty piece and from it the pair [0,
    // undefined]. Naming the two parts also gives the result the type of a pair instead of a
    // number list of open length.
    const [width, height] = size.split('x').map(Number);
    return [width, height];
  });

/**
 * Tags count from 1 while the index counts from 0: 'EventTab' gives _EventTab_InListBox_1 at '2',
 * _EventTab_InListBox_2 at '5' and _EventTab_InListBox_3 at '15...9'. Positions stay texts because
 * of forms like the last one, which no number could hold. The name goes in without its leading
 * underscore, as the template adds it.
 */
const threeInListBoxes = (name: string): DisplaySlot[] =>
  ['2', '5', '15...9'].map((positions, index) => ({
    adTag: `_${name}_InListBox_${index + 1}`,
    positions,
    height: 250,
    width: 300,
    sizes: sizes('300x250 300x300'),
  }));

/**
 * LIST_DEFAULT and LIST_RECOMMEND both point to this one array, so changing it in place through
 * either would change the other; copy it first if they are to differ. The first numbers of the
 * positions, 4, 13, 22 and 31, lie nine apart, and the last text, '31...9', carries the same nine,
 * so moving one slot breaks the even spacing.
 */
const LIST_DEFAULT: DisplaySlot[] = [
  { adTag: '_Opening_InListBox_1', positions: '4', height: 250, width: 300, sizes: sizes('300x250 320x250') },
  {
    adTag: '_Opening_InListBox_2',
    positions: '13',
    height: 100,
    width: 300,
    sizes: sizes('300x250 320x250'),
  },
  {
    adTag: '_Opening_InListBox_3',
    positions: '22',
    height: 100,
    width: 300,
    sizes: sizes('300x100 300x50 320x100 320x50'),
  },
  {
    adTag: '_Opening_InListBox_4',
    positions: '31...9',
    height: 100,
    width: 300,
    sizes: sizes('300x100 300x50 320x100 320x50'),
  },
];

/**
 * Serves both as the parent unit and as the start of each gallery tag, so the two cannot drift
 * apart. Numbers 1 to 10 alternate between the size groups: 3 is odd and gives
 * _Waterfall_GalleryAd_3 in group '0', 4 gives group '1'. Number 11 comes as two sets, one for
 * each group, under a parent of their own that ends in _11. The group texts match the keys of
 * sizeInfo, so a new group needs an entry there too.
 */
const GALLERY_AD = '_Waterfall_GalleryAd';

/** Every placement's ads until the remote configuration has been loaded. */
export const defaultAdConfig: AdConfig = {
  SPLASH: {
    opening: { adTag: '_Opening_Splash_v2' },
    channel: { adTag: '_Channel_Splash' },
    articleBack: { adTag: '_ArticleBack_Splash' },
    articleIn: { adTag: '_Article_Splash' },
    main: { adTag: '_Main_Splash' },
    issuePage: { adTag: '_Issue_Splash' },
  },
  APP_OPEN_AD: {
    article: { adTag: '_AOA_Open_Splash' },
    universalLink: { adTag: '_AOA_UniversalLink_Splash' },
    warmStart: { adTag: '_AOA_Warm_Open_Splash' },
  },
  VIDEO: {
    adVastUrl: `https://${getBuildConfig('VIDEO_AD_SERVER_HOST') ?? ''}/gampad/live/ads?${VAST_QUERY}`,
    adTag: {
      default: '_Video_Preroll',
      pgc: { listing: '_PGC_VideoListing_Preroll', detail: '_PGC_VideoArticle_Preroll' },
      ott: { listing: '_ZeloTV_VideoListing_Preroll', detail: '_ZeloTV_VideoArticle_Preroll' },
    },
  },
  BANNER: {
    articleAd1: { adTag: '_ArticleAd_1', sizes: sizes('300x250') },
    articleAd2: { adTag: '_ArticleAd_2', sizes: sizes('300x250') },
    articleAd3: { adTag: '_ArticleAd_3', sizes: sizes('300x250 300x100 300x50 320x100 320x50') },
    articleAdInfinite: { adTag: '_ArticleAd_Infinite', sizes: sizes('300x250') },
    waterfallGalleryOverlayerAd: {
      adTag: '_Waterfall_Gallery_OverlayerAd',
      platform: 'gam',
      sizes: sizes('320x50 300x50'),
    },
    listing: {
      default: [
        {
          adTag: '_Opening_InListBox_1',
          position: 1,
          sizes: sizes(
            '250x250 300x180 300x250 300x300 300x360 300x355 300x600 320x50 320x180 320x250 320x360 320x480 336x280 360x300 360x385 360x540 412x343 412x414 412x618',
          ),
        },
        {
          adTag: '_Opening_InListBox_2',
          position: 3,
          sizes: sizes(
            '250x250 300x50 300x100 300x180 300x250 300x300 300x360 300x600 320x50 320x100 320x180 320x250 320x360 320x480 336x280 360x300 360x540 412x343 412x618',
          ),
        },
        {
          adTag: '_Opening_InListBox_3',
          position: 7,
          repeatInterval: 4,
          sizes: sizes(
            '250x250 300x50 300x100 300x180 300x250 300x300 300x360 300x600 320x50 320x100 320x180 320x360 320x480 336x280',
          ),
        },
      ],
    },
  },
  CHANNEL_OVERLAYER_AD: { adTag: '_Channel_OverlayerAd', positions: '0', sizes: sizes('320x50 300x50') },
  HOME_MENU_OVERLAYER_AD: { adTag: '_Listing_OverlayerAd', positions: '0', sizes: sizes('320x50 300x50') },
  ISSUE_DETAIL: [1, 2, 3, 4].map((number) => ({
    adTag: `_IssueCHLArticle_InListBox_${number}`,
    sizes: sizes('300x250 300x300'),
  })),
  PHOTO_STORY_WATERFALL: {
    every: 4,
    startAt: 1,
    sizeInfo: {
      0: { maxHeight: 480, maxWidth: 336, sizes: sizes('320x480 336x280 300x250') },
      1: { maxHeight: 600, maxWidth: 320, sizes: sizes('300x600 320x480') },
    },
    ads: [
      ...[1, 2, 3, 4, 5, 6, 7, 8, 9, 10].map((number) => ({
        adTag: `${GALLERY_AD}_${number}`,
        parentAdUnits: [GALLERY_AD],
        sizeGroup: number % 2 === 1 ? '0' : '1',
      })),
      { adTag: `${GALLERY_AD}_11_Set_A`, parentAdUnits: [`${GALLERY_AD}_11`], sizeGroup: '0' },
      { adTag: `${GALLERY_AD}_11_Set_B`, parentAdUnits: [`${GALLERY_AD}_11`], sizeGroup: '1' },
    ],
  },
  LIST_DEFAULT,
  LIST_RECOMMEND: LIST_DEFAULT,
  LIST_DEFAULT_V2: [
    {
      adTag: '_Opening_InListBox_1',
      positions: '1',
      height: 250,
      width: 300,
      sizes: sizes('300x250 300x300'),
    },
    {
      adTag: '_Opening_InListBox_2',
      positions: '3',
      height: 250,
      width: 300,
      sizes: sizes('300x250 300x300'),
    },
    {
      adTag: '_Opening_InListBox_3',
      positions: '12...9',
      height: 250,
      width: 300,
      sizes: sizes('300x250 300x300'),
    },
  ],
  LIST_EVENT: threeInListBoxes('EventTab'),
  LIST_POPULAR: threeInListBoxes('PopularCHLM'),
  LIST_VIDEO: threeInListBoxes('VideoTab'),
  LIST_RECOMMEND_V2: [
    {
      adTag: '_Opening_InListBox_1',
      positions: '4',
      height: 250,
      width: 300,
      sizes: sizes('300x250 300x300 320x480'),
    },
    {
      adTag: '_Opening_InListBox_2',
      positions: '13...9',
      height: 250,
      width: 300,
      sizes: sizes('300x250 300x300 320x480'),
    },
  ],
  LIVE_EVENT: {
    adTag: '_LiveTab_ArticleAd_1',
    positions: '0',
    height: 250,
    width: 300,
    sizes: sizes('300x250 320x250'),
  },
  PAYMENT_WALLET_HOME: {
    adTag: '_Payment_BottomBanner',
    positions: '0',
    height: 100,
    width: 320,
    sizes: sizes('300x100 300x50 320x100 320x50'),
  },
  PHOTO_STORY_DEFAULT: {
    adTag: '_GalleryAd_1',
    positions: '1...5',
    height: 250,
    width: 300,
    sizes: sizes('300x250'),
  },
  PHOTO_STORY_OVERLAY_AD: {
    adTag: '_Gallery_OverlayerAd_1',
    positions: '0...10',
    height: 100,
    width: 320,
    sizes: sizes('320x100 320x50'),
  },
};
