/*
 * Builds the four lists of the member zone by repeating short tables of texts over places or
 * rounds. Each entry gets an id from its round and its index in the table, and that id also goes
 * into its page address and, except for tasks, its picture. The lists start 200 ids apart, so a
 * table may grow only as long as its list stays within that. Only the events depend on the start
 * time.
 */
import { media } from './media.mjs';

/** @typedef {[title: string, description: string, scene: string]} Sight */

/** @type {Sight[]} */
const OFFERS = [
  ['手沖咖啡體驗班', '由沖煮比賽評判親授，附咖啡豆一包', 'coffee'],
  ['海景酒店雙人下午茶', '平日全日適用，須預早三日訂座', 'dessert'],
  ['渡輪黃昏遊維港', '船票連飲品一杯，小童同行免費', 'ferry'],
  ['本地麵廠鮮製雲吞麵禮盒', '六人份量，冷凍送到屋企', 'noodles'],
  ['草地音樂節早鳥票', '兩日通行，會員專屬入口', 'stage'],
  ['寵物美容套餐', '洗澡、剪甲、清耳，貓狗適用', 'pet'],
  ['花藝師四季花束', '每月一束，共四個月', 'flower'],
  ['獨立書店購書禮券', '可於十二間小書店使用', 'book'],
  ['室內攀石日票', '連鞋租及新手導賞', 'workshop'],
  ['週末瑜伽課十堂', '三個月內任擇時間', 'wellness'],
  ['農墟蔬菜盒', '新界農夫當日採摘，約四公斤', 'market'],
  ['復古遊戲機展覽門票', '現場可即玩八十款遊戲', 'game'],
];
/**
 * Offers use all four places, rewards the first three, and events add a fifth.
 */
const PLACES = ['中環', '沙田', '深水埗', '西貢'];

/** @type {Sight[]} */
const REWARDS = [
  ['咖啡一杯', '任何分店適用，熱飲凍飲任選', 'coffee'],
  ['戲票一張', '不適用於優先場及立體電影', 'cinema'],
  ['環保餐具套裝', '不鏽鋼製，附布袋', 'dish'],
  ['超級市場五十元禮券', '不設找續', 'market'],
  ['主題公園日票', '有效期一年', 'blossom'],
  ['手工皂三件裝', '街坊小店製作，香味隨機', 'beauty'],
  ['巴士車票套票', '十程，任何路線', 'bus'],
];

/**
 * Where a task's button leads: a screen of the app, or a page that tells what comes of it.
 * @type {[title: string, description: string, icon: string, button: string, target: {link?: string, scene?: string, outcome?: string}][]}
 */
const TASKS = [
  [
    '每日簽到',
    '連續七日再賺七十分',
    'sun',
    '簽到',
    { scene: 'sunset', outcome: '簽到成功，已賺十分。明日再來！' },
  ],
  ['閱讀五篇文章', '每日可賺五十分', 'book', '去閱讀', { link: 'zelo://tab?name=主頁' }],
  [
    '填寫問卷：你每日搭咩車返工？',
    '三條問題，一分鐘完成',
    'news',
    '填寫',
    { scene: 'tram', outcome: '多謝你的意見，已賺五十分。' },
  ],
  [
    '邀請朋友加入',
    '每位朋友成功登記可賺一千分',
    'heart',
    '立即邀請朋友',
    { link: 'zelo://membership?action=referfriends' },
  ],
  [
    '街市網購物',
    '每消費十元賺一分，翌日入帳',
    'cart',
    '去購物',
    { link: 'zelo://tab?name=會員專區&target_menu=推薦' },
  ],
  [
    '參加社區清潔日',
    '完成後即場掃碼，賺三百分',
    'leaf',
    '報名',
    { scene: 'beach', outcome: '報名成功。集合地點會以電郵通知。' },
  ],
  [
    '完成個人資料',
    '填妥全部項目一次過賺一百分',
    'member',
    '填寫',
    { link: 'zelo://membership?action=profile' },
  ],
];
/**
 * One round of all the tasks for each entry, which is added to the title: 4 rounds of 7 tasks make
 * ids 7500 to 7527.
 */
const ROUNDS = ['', '（春季）', '（夏季）', '（秋季）'];

/** @type {[title: string, organiser: string, scene: string][]} */
const EVENTS = [
  ['跟住編輯行舊區：深水埗布行與排檔', '編輯部', 'street'],
  ['星空下的露天電影：自備坐墊', '撲飛', 'night'],
  ['親子陶藝：整一隻自己的飯碗', '街市網', 'workshop'],
  ['清晨山徑跑：新手友善，全程五公里', '同行基金', 'runner'],
  ['海岸清潔日：由石灘行到燈塔', '同行基金', 'beach'],
  ['茶餐廳師傅教你沖奶茶', '編輯部', 'coffee'],
];

/** What the member zone offers. @param {string} origin @param {number} startedAt Unix seconds */
export function createMemberZone(origin, startedAt) {
  const picture = (/** @type {string} */ scene, /** @type {number} */ seed, size = '900x960') =>
    `${origin}/images/photo/${scene}/${seed}-${size}.svg`;
  const page = (/** @type {string} */ path) => `${origin}/web/${path}`;

  // Four places with 12 offers make 48, cut to 45, so the last place lacks the last three offers.
  const offers = PLACES.flatMap((place, round) =>
    OFFERS.map(([title, description, scene], index) => {
      // Offer 2 of the second place: 7100 + 12 + 2 = 7114.
      const id = 7100 + round * OFFERS.length + index;
      // Type and button text both follow index % 3 and must stay in step. Prices depend on the
      // offer, not the place: offer 2 costs 3600 points or 128 in cash, both given as strings.
      return {
        id,
        title: `${place}・${title}`,
        description,
        poster_display_url: picture(scene, id),
        link_url: page(`shop/${id}`),
        exchange_type: (index % 3) + 1,
        points: String(1200 * (index + 1)),
        cash: String(38 + 45 * index),
        button_text: ['換領', '購買', '立即換領'][index % 3],
      };
    }),
  ).slice(0, 45);
  const rewards = PLACES.slice(0, 3).flatMap((place, round) =>
    REWARDS.map(([title, description, scene], index) => {
      // The soap card in promotions.mjs links to rewards/7305, which is index 5 of the first
      // place. Reordering REWARDS would make that link lead to another reward.
      const id = 7300 + round * REWARDS.length + index;
      // Unlike the offers, points are a number here and cash is null: these are had for points
      // alone.
      return {
        id,
        title: `${title}（${place}）`,
        description,
        poster_display_url: picture(scene, id, '960x720'),
        link_url: page(`rewards/${id}`),
        exchange_type: 1,
        points: 300 + 260 * index,
        cash: null,
        button_text: '換領',
      };
    }),
  );
  const tasks = ROUNDS.flatMap((name, round) =>
    TASKS.map(([title, description, icon, button, target], index) => {
      const id = 7500 + round * TASKS.length + index;
      // A task with a link of its own opens that and has no scene or outcome; the others lead to a
      // page under their id, with both filled in.
      return {
        id,
        title: title + name,
        description,
        poster_display_url: `${origin}/images/icon/${icon}.svg`,
        link_url: target.link ?? page(`tasks/${id}`),
        scene: target.scene,
        outcome: target.outcome,
        extend_info: { button_description: button },
      };
    }),
  );
  // Five places with six events make 30, with ids 7700 to 7729.
  const events = [...PLACES, '將軍澳'].flatMap((place, round) =>
    EVENTS.map(([title, organiser, scene], index) => {
      const articleId = 7700 + round * EVENTS.length + index;
      const mainImage = media(origin, scene, articleId, 1600, 900);
      // Each event is 129_600 seconds, or 36 hours, older than the one before, counted on across
      // the places, so the list runs from newest to oldest. The first round keeps the plain title.
      const data = {
        articleId,
        title: round === 0 ? title : `${title}（${place}場）`,
        authors: [{ publishName: organiser }],
        publishTime: startedAt - (round * EVENTS.length + index) * 129_600,
        mainImage,
        thumbnails: [mainImage],
        comment: { url: page(`events/${articleId}`), categoryId: 178 },
      };
      // Same outer shape as a FeedItem, with the id both here and in the data.
      return { type: 'article', id: articleId, data, labels: [] };
    }),
  );
  return { offers, rewards, tasks, events };
}
