import { getBuildConfig } from '../Config/buildConfig';
import type { AdConfig } from './adConfigTypes';

const VAST_QUERY =
  'sz=640x360&iu=[ad_unit]&impl=s&gdfp_req=1&env=vp&output=vast&unviewed_position_start=1&url=[referrer_url]&description_url=[description_url]&correlator=[timestamp]';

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
    articleAd1: { adTag: '_ArticleAd_1', sizes: [[300, 250]] },
    articleAd2: { adTag: '_ArticleAd_2', sizes: [[300, 250]] },
    articleAd3: {
      adTag: '_ArticleAd_3',
      sizes: [
        [300, 250],
        [300, 100],
        [300, 50],
        [320, 100],
        [320, 50],
      ],
    },
    articleAdInfinite: { adTag: '_ArticleAd_Infinite', sizes: [[300, 250]] },
    waterfallGalleryOverlayerAd: {
      adTag: '_Waterfall_Gallery_OverlayerAd',
      platform: 'gam',
      sizes: [
        [320, 50],
        [300, 50],
      ],
    },
    listing: {
      default: [
        {
          adTag: '_Opening_InListBox_1',
          position: 1,
          sizes: [
            [250, 250],
            [300, 180],
            [300, 250],
            [300, 300],
            [300, 360],
            [300, 355],
            [300, 600],
            [320, 50],
            [320, 180],
            [320, 250],
            [320, 360],
            [320, 480],
            [336, 280],
            [360, 300],
            [360, 385],
            [360, 540],
            [412, 343],
            [412, 414],
            [412, 618],
          ],
        },
        {
          adTag: '_Opening_InListBox_2',
          position: 3,
          sizes: [
            [250, 250],
            [300, 50],
            [300, 100],
            [300, 180],
            [300, 250],
            [300, 300],
            [300, 360],
            [300, 600],
            [320, 50],
            [320, 100],
            [320, 180],
            [320, 250],
            [320, 360],
            [320, 480],
            [336, 280],
            [360, 300],
            [360, 540],
            [412, 343],
            [412, 618],
          ],
        },
        {
          adTag: '_Opening_InListBox_3',
          position: 7,
          repeatInterval: 4,
          sizes: [
            [250, 250],
            [300, 50],
            [300, 100],
            [300, 180],
            [300, 250],
            [300, 300],
            [300, 360],
            [300, 600],
            [320, 50],
            [320, 100],
            [320, 180],
            [320, 360],
            [320, 480],
            [336, 280],
          ],
        },
      ],
    },
  },
  CHANNEL_OVERLAYER_AD: {
    adTag: '_Channel_OverlayerAd',
    positions: '0',
    sizes: [
      [320, 50],
      [300, 50],
    ],
  },
  HOME_MENU_OVERLAYER_AD: {
    adTag: '_Listing_OverlayerAd',
    positions: '0',
    sizes: [
      [320, 50],
      [300, 50],
    ],
  },
  ISSUE_DETAIL: [
    {
      adTag: '_IssueCHLArticle_InListBox_1',
      sizes: [
        [300, 250],
        [300, 300],
      ],
    },
    {
      adTag: '_IssueCHLArticle_InListBox_2',
      sizes: [
        [300, 250],
        [300, 300],
      ],
    },
    {
      adTag: '_IssueCHLArticle_InListBox_3',
      sizes: [
        [300, 250],
        [300, 300],
      ],
    },
    {
      adTag: '_IssueCHLArticle_InListBox_4',
      sizes: [
        [300, 250],
        [300, 300],
      ],
    },
  ],
  PHOTO_STORY_WATERFALL: {
    every: 4,
    startAt: 1,
    sizeInfo: {
      0: {
        maxHeight: 480,
        maxWidth: 336,
        sizes: [
          [320, 480],
          [336, 280],
          [300, 250],
        ],
      },
      1: {
        maxHeight: 600,
        maxWidth: 320,
        sizes: [
          [300, 600],
          [320, 480],
        ],
      },
    },
    ads: [
      { adTag: '_Waterfall_GalleryAd_1', parentAdUnits: ['_Waterfall_GalleryAd'], sizeGroup: '0' },
      { adTag: '_Waterfall_GalleryAd_2', parentAdUnits: ['_Waterfall_GalleryAd'], sizeGroup: '1' },
      { adTag: '_Waterfall_GalleryAd_3', parentAdUnits: ['_Waterfall_GalleryAd'], sizeGroup: '0' },
      { adTag: '_Waterfall_GalleryAd_4', parentAdUnits: ['_Waterfall_GalleryAd'], sizeGroup: '1' },
      { adTag: '_Waterfall_GalleryAd_5', parentAdUnits: ['_Waterfall_GalleryAd'], sizeGroup: '0' },
      { adTag: '_Waterfall_GalleryAd_6', parentAdUnits: ['_Waterfall_GalleryAd'], sizeGroup: '1' },
      { adTag: '_Waterfall_GalleryAd_7', parentAdUnits: ['_Waterfall_GalleryAd'], sizeGroup: '0' },
      { adTag: '_Waterfall_GalleryAd_8', parentAdUnits: ['_Waterfall_GalleryAd'], sizeGroup: '1' },
      { adTag: '_Waterfall_GalleryAd_9', parentAdUnits: ['_Waterfall_GalleryAd'], sizeGroup: '0' },
      { adTag: '_Waterfall_GalleryAd_10', parentAdUnits: ['_Waterfall_GalleryAd'], sizeGroup: '1' },
      { adTag: '_Waterfall_GalleryAd_11_Set_A', parentAdUnits: ['_Waterfall_GalleryAd_11'], sizeGroup: '0' },
      { adTag: '_Waterfall_GalleryAd_11_Set_B', parentAdUnits: ['_Waterfall_GalleryAd_11'], sizeGroup: '1' },
    ],
  },
  LIST_DEFAULT: [
    {
      adTag: '_Opening_InListBox_1',
      height: 250,
      positions: '4',
      sizes: [
        [300, 250],
        [320, 250],
      ],
      width: 300,
    },
    {
      adTag: '_Opening_InListBox_2',
      height: 100,
      positions: '13',
      sizes: [
        [300, 250],
        [320, 250],
      ],
      width: 300,
    },
    {
      adTag: '_Opening_InListBox_3',
      height: 100,
      positions: '22',
      sizes: [
        [300, 100],
        [300, 50],
        [320, 100],
        [320, 50],
      ],
      width: 300,
    },
    {
      adTag: '_Opening_InListBox_4',
      height: 100,
      positions: '31...9',
      sizes: [
        [300, 100],
        [300, 50],
        [320, 100],
        [320, 50],
      ],
      width: 300,
    },
  ],
  LIST_RECOMMEND: [
    {
      adTag: '_Opening_InListBox_1',
      height: 250,
      positions: '4',
      sizes: [
        [300, 250],
        [320, 250],
      ],
      width: 300,
    },
    {
      adTag: '_Opening_InListBox_2',
      height: 100,
      positions: '13',
      sizes: [
        [300, 250],
        [320, 250],
      ],
      width: 300,
    },
    {
      adTag: '_Opening_InListBox_3',
      height: 100,
      positions: '22',
      sizes: [
        [300, 100],
        [300, 50],
        [320, 100],
        [320, 50],
      ],
      width: 300,
    },
    {
      adTag: '_Opening_InListBox_4',
      height: 100,
      positions: '31...9',
      sizes: [
        [300, 100],
        [300, 50],
        [320, 100],
        [320, 50],
      ],
      width: 300,
    },
  ],
  LIST_DEFAULT_V2: [
    {
      adTag: '_Opening_InListBox_1',
      height: 250,
      positions: '1',
      sizes: [
        [300, 250],
        [300, 300],
      ],
      width: 300,
    },
    {
      adTag: '_Opening_InListBox_2',
      height: 250,
      positions: '3',
      sizes: [
        [300, 250],
        [300, 300],
      ],
      width: 300,
    },
    {
      adTag: '_Opening_InListBox_3',
      height: 250,
      positions: '12...9',
      sizes: [
        [300, 250],
        [300, 300],
      ],
      width: 300,
    },
  ],
  LIST_EVENT: [
    {
      adTag: '_EventTab_InListBox_1',
      height: 250,
      positions: '2',
      sizes: [
        [300, 250],
        [300, 300],
      ],
      width: 300,
    },
    {
      adTag: '_EventTab_InListBox_2',
      height: 250,
      positions: '5',
      sizes: [
        [300, 250],
        [300, 300],
      ],
      width: 300,
    },
    {
      adTag: '_EventTab_InListBox_3',
      height: 250,
      positions: '15...9',
      sizes: [
        [300, 250],
        [300, 300],
      ],
      width: 300,
    },
  ],
  LIST_POPULAR: [
    {
      adTag: '_PopularCHLM_InListBox_1',
      height: 250,
      positions: '2',
      sizes: [
        [300, 250],
        [300, 300],
      ],
      width: 300,
    },
    {
      adTag: '_PopularCHLM_InListBox_2',
      height: 250,
      positions: '5',
      sizes: [
        [300, 250],
        [300, 300],
      ],
      width: 300,
    },
    {
      adTag: '_PopularCHLM_InListBox_3',
      height: 250,
      positions: '15...9',
      sizes: [
        [300, 250],
        [300, 300],
      ],
      width: 300,
    },
  ],
  LIST_VIDEO: [
    {
      adTag: '_VideoTab_InListBox_1',
      height: 250,
      positions: '2',
      sizes: [
        [300, 250],
        [300, 300],
      ],
      width: 300,
    },
    {
      adTag: '_VideoTab_InListBox_2',
      height: 250,
      positions: '5',
      sizes: [
        [300, 250],
        [300, 300],
      ],
      width: 300,
    },
    {
      adTag: '_VideoTab_InListBox_3',
      height: 250,
      positions: '15...9',
      sizes: [
        [300, 250],
        [300, 300],
      ],
      width: 300,
    },
  ],
  LIST_RECOMMEND_V2: [
    {
      adTag: '_Opening_InListBox_1',
      height: 250,
      positions: '4',
      sizes: [
        [300, 250],
        [300, 300],
        [320, 480],
      ],
      width: 300,
    },
    {
      adTag: '_Opening_InListBox_2',
      height: 250,
      positions: '13...9',
      sizes: [
        [300, 250],
        [300, 300],
        [320, 480],
      ],
      width: 300,
    },
  ],
  LIVE_EVENT: {
    adTag: '_LiveTab_ArticleAd_1',
    height: 250,
    positions: '0',
    sizes: [
      [300, 250],
      [320, 250],
    ],
    width: 300,
  },
  PAYMENT_WALLET_HOME: {
    adTag: '_Payment_BottomBanner',
    height: 100,
    positions: '0',
    sizes: [
      [300, 100],
      [300, 50],
      [320, 100],
      [320, 50],
    ],
    width: 320,
  },
  PHOTO_STORY_DEFAULT: {
    adTag: '_GalleryAd_1',
    height: 250,
    positions: '1...5',
    sizes: [[300, 250]],
    width: 300,
  },
  PHOTO_STORY_OVERLAY_AD: {
    adTag: '_Gallery_OverlayerAd_1',
    height: 100,
    positions: '0...10',
    sizes: [
      [320, 100],
      [320, 50],
    ],
    width: 320,
  },
};
