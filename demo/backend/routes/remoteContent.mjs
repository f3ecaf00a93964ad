/*
 * Serves the app's editorial content, such as service lists, banners, shortcuts and the splash
 * screen, together with the reply about reader segments. For each request contentPages builds all
 * pages from one table of services and the shared channels, and the route then picks the page
 * whose label was asked for. A page maps block names to items, so one label can carry several
 * blocks. Dates are counted from the world's start time, which keeps them current in each run.
 */
import { channels } from '../content/channels.mjs';
import { notFound, route } from '../http.mjs';

/** Pages of the remote content service by their label. @param {string} origin @param {number} startedAt */
function contentPages(origin, startedAt) {
  const icon = (/** @type {string} */ name) => `${origin}/images/icon/${name}.svg`;
  const photo = (/** @type {string} */ name) => `${origin}/images/photo/${name}.svg`;
  const web = (/** @type {string} */ path) => `${origin}/web/${path}`;

  // Rows are id, title, icon name and address. Mixed rows are typed as text or number in every
  // place, hence the Number and String calls in the mapping. The titles are also lookup keys for
  // the shortcuts below.
  const services = [
    [12, '會員專區', 'member', 'zelo://service?name=會員專區'],
    [13, '撲飛', 'ticket', web('events')],
    [14, '街市網', 'cart', web('shop')],
    [15, '優惠券', 'coupon', 'zelo://coupon/home/skus'],
    [16, '錢包', 'wallet', 'zelo://wallet/home'],
    [17, '報料熱線', 'phone', web('hotline')],
    [18, '網上電台', 'music', web('radio')],
    [19, '天氣', 'sun', web('weather')],
    [20, '同遊香港', 'map', web('tour')],
    [21, '同行基金', 'heart', web('charity')],
    [22, '每日填字', 'game', web('crossword')],
    [23, '揾工', 'work', web('jobs')],
  ].map(([id, title, image, url]) => ({
    id: Number(id),
    title: String(title),
    image: icon(String(image)),
    url: String(url),
    isPopUp: false,
    remarks: '',
  }));

  // Returns a list so that spreading it adds one item, or none when the channel does not exist.
  // The first number is the shortcut's own id and the second the channel to open; the empty url
  // leaves the target to additionalData.
  const channelShortcut = (/** @type {number} */ id, /** @type {number} */ channelId) => {
    const channel = channels.find((candidate) => candidate.id === channelId);
    return channel
      ? [
          {
            id,
            title: channel.name,
            image: icon(channel.icon),
            url: '',
            additionalData: { linkAction: 'CATEGORY', linkId: String(channelId) },
          },
        ]
      : [];
  };
  // Finds the service by its exact title, so renaming one in the table makes its shortcut vanish
  // without an error. The id after the spread replaces the service's own, which lives on in
  // linkId: serviceShortcut(3, '撲飛') has id 3 and linkId '13'.
  const serviceShortcut = (/** @type {number} */ id, /** @type {string} */ title) => {
    const service = services.find((candidate) => candidate.title === title);
    return service
      ? [{ ...service, id, additionalData: { linkAction: 'SERVICES', linkId: String(service.id) } }]
      : [];
  };

  /** @type {Record<string, Record<string, {items: object[]}>>} */
  const pages = {
    intro: {
      'zelo:intro:banner': {
        items: [
          {
            id: 31,
            description: '把喜歡的頻道加入「自選」，\n一頁睇晒。',
            image: photo('book/61001-1200x400'),
            url: 'zelo://menu?name=自選',
            cta: '立即試用',
          },
        ],
      },
    },
    serviceEntry: { 'zelo:service_entry': { items: services } },
    serviceIcon: {
      'zelo:menu:service': { items: services },
      'zelo:menu:banner': {
        items: [
          { id: 901, title: '海濱草地音樂節', image: photo('stage/61010-1600x900'), url: web('events/81') },
          { id: 902, title: '街市網周年慶', image: photo('market/61011-1600x900'), url: web('shop') },
        ],
      },
    },
    shortcut: {
      'zelo:shortcut': {
        items: [
          ...channelShortcut(1, 12),
          ...channelShortcut(2, 15),
          ...serviceShortcut(3, '撲飛'),
          ...channelShortcut(4, 22),
          ...serviceShortcut(5, '優惠券'),
          ...channelShortcut(6, 3),
          ...serviceShortcut(7, '每日填字'),
        ],
      },
      'zelo:pinnedShortcut': {
        items: [...serviceShortcut(8, '會員專區'), ...channelShortcut(9, 2)],
      },
    },
    splashScreen: {
      'zelo:splash_screen': {
        items: [
          {
            id: 41,
            image: photo('harbour/61020-1080x1920'),
            publishStartAt: startedAt - 86_400,
            publishEndAt: startedAt + 30 * 86_400,
          },
        ],
      },
    },
  };
  // The splash screen in here runs from one day before the start to thirty days after it, with
  // 86_400 seconds to the day, so it is already open when the server starts.
  return pages;
}

/**
 * startedAt is in seconds, but refreshTime is sent in milliseconds, hence the factor 1000; it
 * falls one day after the start. A request with an account id gets three segments, one without
 * gets the single common segment.
 */
export const remoteContentRoutes = [
  route('GET', '/remote-content/pages/label/:label', ({ params, origin, world }) => {
    // The label is the outer key, such as 'shortcut', and not a block name such as
    // 'zelo:shortcut'; a label without a page gives notFound.
    const data = contentPages(origin, world.startedAt)[params.label];
    return data ? { data } : notFound();
  }),
  route('GET', '/asp/api/v1/segment/bloomFilter', ({ query, world }) => ({
    data: {
      segmentIds: query.get('accountId') ? ['101', '204', '310'] : ['101'],
      syncedSegmentIds: ['101'],
      syncedSegmentWhitelist: [],
      refreshTime: (world.startedAt + 86_400) * 1000,
    },
  })),
];
