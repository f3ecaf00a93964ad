/*
 * Builds the issues, themed bundles of articles, from the texts below and the articles passed in,
 * and shapes them for replies. createIssues makes the complete record once, with raw articles in
 * its parts. issueItem and fullIssue then take that record apart: the one gives the short form for
 * lists, the other the page with its blocks. Articles become feed items only in those two, so the
 * record must keep its parts, gallery, cover and video for them.
 */
import { seededRandom } from '../random.mjs';
import { captionsOf } from './captions.mjs';
import { feedItem } from './feeds.mjs';
import { media } from './media.mjs';

/**
 * @typedef {object} IssueText
 * @property {string} title
 * @property {string[]} teaser
 * @property {string} scene
 * @property {number[]} channels whose articles the issue gathers
 * @property {string[]} blocks titles of its parts, in order
 * @property {string} type name of the kind of issue
 */

/** @type {IssueText[]} */
const issueTexts = [
  {
    title: '維港百年：一個海港，七種靠岸的方法',
    teaser: [
      '渡輪、電船仔、遊艇、貨櫃船……每日有數百艘船在維港穿梭。我們花了三個月跟船出海，記下七位靠海生活的人。',
      '由清晨五時的魚市場，到午夜收工的拖輪，這個城市的節奏，原來是由潮水定下來的。',
    ],
    scene: 'harbour',
    channels: [2, 15],
    blocks: ['今日靠岸', '船上的人', '看海的地方'],
    type: '專題',
  },
  {
    title: '颱風季生存指南',
    teaser: ['由窗邊膠紙的迷思，到掛波前後的交通安排，一次過整理打風前、打風時、打風後要做的事。'],
    scene: 'rain',
    channels: [2, 13],
    blocks: ['打風前準備', '交通及停課', '風後善後'],
    type: '懶人包',
  },
  {
    title: '香港味道地圖：由茶餐廳到大牌檔',
    teaser: ['十八區，五十二間店。每一間我們都自己付錢、排隊、吃完，再寫低。'],
    scene: 'dish',
    channels: [12],
    blocks: ['朝早一杯奶茶', '午市抵食', '宵夜不打烊'],
    type: '專題',
  },
  {
    title: '百萬行山客的周末：二十條由易到難的路線',
    teaser: ['新手由龍脊開始，老手挑戰鳳凰山日出。每條路線附交通、補給點和撤退路徑。'],
    scene: 'mountain',
    channels: [15, 28],
    blocks: ['一小時輕鬆行', '半日流汗', '挑戰級'],
    type: '專題',
  },
  {
    title: '人工智能來到辦公室之後',
    teaser: ['有人準時收工，有人擔心飯碗。我們走訪十間公司，看看工作真正改變了什麼。'],
    scene: 'circuit',
    channels: [22, 21],
    blocks: ['第一線用家', '公司怎樣部署', '你可以學什麼'],
    type: '深度',
  },
  {
    title: '上車、租樓、還是住公屋？三十歲的選擇題',
    teaser: ['三個家庭，三本帳簿，同一個問題：怎樣才算安定？'],
    scene: 'estate',
    channels: [21, 2],
    blocks: ['三本帳簿', '息口與樓價', '專家點睇'],
    type: '深度',
  },
  {
    title: '追星一日：演唱會幕後二十四小時',
    teaser: ['燈光師、造型師、保安、清潔工，還有排了三十小時的你。'],
    scene: 'stage',
    channels: [24],
    blocks: ['開場之前', '台上台下', '散場之後'],
    type: '專題',
  },
  {
    title: '城市跑手',
    teaser: ['由零開始跑十公里：八星期訓練表、跑鞋選擇、受傷處理。'],
    scene: 'runner',
    channels: [3, 28],
    blocks: ['八星期訓練', '裝備', '跑手故事'],
    type: '懶人包',
  },
  {
    title: '日本自由行最新攻略：避開人潮的十二個小鎮',
    teaser: ['當大城市酒店貴過機票，不如坐多一程火車。'],
    scene: 'temple',
    channels: [15, 12],
    blocks: ['關西以外', '溫泉小鎮', '交通票全解'],
    type: '懶人包',
  },
  {
    title: '照顧者的黑夜',
    teaser: [
      '全港有數十萬人照顧長期病患家人。凌晨三點，他們還未睡。',
      '五位照顧者讓我們坐在他們的客廳，直到天亮。',
    ],
    scene: 'night',
    channels: [28, 2],
    blocks: ['五個客廳', '喘息服務', '求助方法'],
    type: '深度',
  },
  {
    title: '小店回來了：三十歲以下老闆的第一年',
    teaser: ['租約、裝修、第一位熟客。十間小店公開他們的第一年。'],
    scene: 'coffee',
    channels: [13, 12],
    blocks: ['開舖', '守舖', '街坊'],
    type: '專題',
  },
];

/**
 * Added to the index, and index 0 takes the id below instead, so the first id really given from
 * here is 3101.
 */
const FIRST_ISSUE_ID = 3_100;
/** The home menu's issue tab names this one. */
const HOME_TAB_ISSUE_ID = 35;

/**
 * @param {string} origin @param {number} now seconds @param {import('./catalogue.mjs').Article[]} articles
 * @param {import('./channels.mjs').Zone[]} zones
 */
export function createIssues(origin, now, articles, zones) {
  // The index of a text decides its id, seed, pictures, age and choice of articles, so moving a
  // text changes all of these.
  return issueTexts.map((text, index) => {
    // Draws are taken in order: the lengths of the later parts first, then the size of the
    // gallery. One more draw in between would shift those after it.
    const random = seededRandom(index + 900);
    const issueId = index === 0 ? HOME_TAB_ISSUE_ID : FIRST_ISSUE_ID + index;
    // Keeps the order of the articles passed in, and the parts below are cut from this list as
    // consecutive runs.
    const own = articles.filter(({ mainCategoryId }) => text.channels.includes(mainCategoryId));
    // Only the first channel listed counts: an issue of channels 2 and 13 goes to zone 101, though
    // 13 belongs to zone 103.
    const zone = zones.find(({ channelIds }) => channelIds.includes(text.channels[0])) ?? zones[0];
    // Forty seeds are set aside for each issue: 0 is the main image, 1 the cover, and the gallery
    // starts at 2. Picture 3 of index 2 has seed 50_083. A gallery of forty would run into the
    // next issue's seeds.
    const picture = (/** @type {number} */ number, caption = '') =>
      media(origin, text.scene, 50_000 + index * 40 + number, 1600, 1067, caption);
    // In seconds, like `now`: the first issue is 2 hours old, the next 21, then 40, so the list
    // runs from newest to oldest.
    const publishTime = Math.round(now - (2 + index * 19) * 3600);
    // The modulus leaves room for nine articles after the start, and Math.max keeps it from
    // falling to zero or below when the channels have nine articles or fewer. With 20 articles,
    // part 2 of index 1 starts at (7 + 18) % 11 = 3. Parts may overlap.
    const parts = text.blocks.map((title, part) => {
      // The first part is long enough for a page of its own, the others are shown whole.
      const first = (index * 7 + part * 9) % Math.max(own.length - 9, 1);
      // Ten ids for each issue: issue 35 has parts 350, 351 and 352. An eleventh part would step
      // outside its own ten.
      return {
        blockType: part === 0 ? 'featured' : 'related',
        blockId: issueId * 10 + part,
        title,
        menuTabId: String(part + 1),
        articles: own.slice(first, first + (part === 0 ? 9 : random.integer(3, 5))),
      };
    });
    const captions = captionsOf(text.scene);
    // The cover takes caption 0, so the gallery begins with caption 1 and wraps around: of three
    // captions it uses 1, 2, 0, 1 and so on.
    const gallery = Array.from({ length: random.integer(4, 9) }, (_, number) =>
      picture(number + 2, captions[(number + 1) % captions.length]),
    );
    // An article that falls in two parts counts twice in articleCount. The video comes from the
    // first article of the whole list that has one, whatever its channel, so the issues share it;
    // it is undefined when there is none.
    return {
      issueId,
      title: text.title,
      teaser: text.teaser,
      mainImage: picture(0),
      zoneId: zone.id,
      zonePublishName: zone.name,
      zoneIcon: `${origin}/images/icon/${zone.icon}.svg`,
      issueType: { publishName: text.type },
      publishTime,
      lastModifyTime: publishTime,
      isSponsored: 0,
      isFeatured: index % 4 === 0 ? 1 : 0,
      blockAd: false,
      blockReaction: false,
      blockComment: false,
      articleCount: parts.reduce((count, part) => count + part.articles.length, 0),
      imageCount: gallery.length,
      videoCount: 0,
      menu: { type: 'stickyHorizontal' },
      theme: {
        light: { leadBackgroundColor: '#f3efe6', selectedMenuItemColor: '#0033e8' },
        dark: { leadBackgroundColor: '#23262d', selectedMenuItemColor: '#5294ff' },
      },
      parts,
      gallery,
      cover: picture(1, captions[0]),
      video: articles.find(({ video }) => video)?.video,
    };
  });
}
/** @typedef {ReturnType<typeof createIssues>[number]} Issue */

const articleItem = (/** @type {import('./catalogue.mjs').Article} */ article) => feedItem(article);

/** The issue as lists carry it. @param {Issue} issue */
export function issueItem({ parts, gallery: _gallery, video: _video, cover, ...issue }) {
  // Every other issue shows two of its articles right on the card.
  const shown =
    issue.issueId % 2 === 0 ? parts[0].articles.slice(0, 3).map((article) => articleItem(article).data) : [];
  // Taking parts, gallery, video and cover out in the parameter keeps them from the spread; of the
  // cover only its address goes back in.
  return {
    type: 'zelopgc_issue',
    id: issue.issueId,
    data: { ...issue, cardViewArticles: shown, cardViewCoverImage: cover.cdnUrl },
    labels: [],
  };
}

/** A small page of its own, as editors embed them. @param {string} title */
const chart = (title) => `
  <div style="font-family:sans-serif;padding:16px;border-radius:8px;background:#eef3fb;color:#1a1e28">
    <b>${title}</b>
    <div style="display:flex;align-items:flex-end;gap:8px;height:90px;margin-top:12px">
      ${[40, 65, 52, 88, 74].map((height) => `<i style="flex:1;height:${height}%;border-radius:4px;background:#2f6fe4"></i>`).join('')}
    </div>
  </div>`;

/** @param {Issue} issue @param {boolean} withDetail */
export function fullIssue({ parts, gallery, video, cover, ...issue }, withDetail) {
  if (!withDetail) return issue;
  // Copies each part, so the stored issue keeps its raw articles. articleItem takes one argument,
  // which keeps the index that map passes along from ending up as the labels of feedItem.
  const [first, ...others] = parts.map((part) => ({ ...part, articles: part.articles.map(articleItem) }));
  // The cover stands between the first part and the rest, and the video block is left out when no
  // video was found. Tabs 8 and 9 stay clear of the parts, which number theirs from 1.
  return {
    ...issue,
    blocks: [
      first,
      { blockType: 'image', image: cover },
      ...others,
      ...(video ? [{ ...video, blockType: 'video', title: '影片', menuTabId: '8' }] : []),
      { blockType: 'code', title: '互動圖表', appDisplayMode: 'native', htmlString: chart(issue.title) },
      { blockType: 'gallery', title: '圖輯', menuTabId: '9', images: gallery, appListViewMode: 'bigImage' },
    ],
  };
}
