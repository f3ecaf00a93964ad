/**
 * A long read, written for its place: every kind of block that an article can hold.
 *
 * @typedef {import('./catalogue.mjs').Article} Article
 * @typedef {object} Tools
 * @property {string} origin
 * @property {(scene: string, seed: number, width: number, height: number, caption?: string) => object} picture
 * @property {Article[]} related
 * @property {(article: Article) => string} addressOf
 */

/** @typedef {{type: string, content: string, link?: string, theme?: object}} Token */

/** @param {string} content @param {string} [type] @returns {Token} */
const run = (content, type = 'text') => ({ type, content });
/**
 * Strings handed to `text` become plain 'text' tokens, so words that need weight inside a
 * paragraph must arrive as a finished token, which `text` passes through unchanged.
 * `villageMealBody` also puts the result straight into `htmlTokens` for the questions of its faq
 * block, where no such conversion takes place and a bare string would stay a string.
 */
const bold = (/** @type {string} */ content) => run(content, 'boldText');
/** @param {string} content @param {string} link @param {object} [theme] @returns {Token} */
const link = (content, link, theme) => ({ type: 'link', content, link, ...(theme && { theme }) });

/** @param {(string | Token)[][]} paragraphs */
const text = (...paragraphs) => ({
  blockType: 'text',
  htmlTokens: paragraphs.map((parts) => parts.map((part) => (typeof part === 'string' ? run(part) : part))),
});

/**
 * Handed to `link` as its third argument, which copies it into the token as `theme`; a link made
 * without it has no `theme` key at all, not an empty one. Both links that use it hold this same
 * object, in each body built, so changing it through one token would change the others too.
 */
const chip = {
  light: { backgroundColor: '#e4ecff', fontColor: '#0033e8' },
  dark: { backgroundColor: '#2c4671', fontColor: '#d5e3ff' },
};

/** @param {string} type @param {string[]} texts @param {object} [more] */
const row = (type, texts, more) => ({
  type: 'row',
  height: 48,
  children: texts.map((content) => ({
    type,
    colSpan: 1,
    rowSpan: 1,
    backgroundColor: type === 'th' ? '#ffffff' : '',
    htmlTokens: [[run(content)]],
    ...more,
  })),
});

/**
 * Each entry follows the order of the header row in `menuTable`: number, dish, ingredients, time.
 * `row` makes one cell of each string, so an entry must keep exactly four to fit the four column
 * widths and the closing cell that spans four. The caption there and the text of `priceTable` both
 * speak of eight dishes, so a change in the number of entries needs those words changed as well.
 */
const courses = [
  ['一', '鹹檸檬梳打', '去年醃的鹹檸檬', '10分鐘'],
  ['二', '炭燒茄子', '屋後菜田、自家麻醬', '25分鐘'],
  ['三', '豆腐花蟹肉羹', '流浮山花蟹', '40分鐘'],
  ['四', '蒸烏頭', '天水圍魚塘、陳皮', '12分鐘'],
  ['五', '鴨腿包', '三日風乾米鴨', '3日'],
  ['六', '炒時菜', '當日早上割的菜心', '3分鐘'],
  ['七', '老火湯', '粉葛、鯪魚、赤小豆', '4小時'],
  ['八', '豬油撈飯', '絲苗米、生曬豉油', '一世人'],
];

/**
 * Built once when the module loads and shared by each body that is returned, which works because
 * nothing in it depends on the tools of a call. The children run from top to bottom: caption,
 * column widths that add up to 100%, header, one row for each course, and a footer. The footer is
 * written out by hand because `row` gives a cell one plain run and a span of one by default, while
 * this cell needs a run followed by a link, across all four columns.
 */
const menuTable = {
  blockType: 'table',
  table: {
    settings: {
      theme: {
        light: {
          captionBackgroundColor: '#eaf0ff',
          cellBackgroundColor: '#f5f7fc',
          highlightLineColor: '#0033e8',
        },
        dark: {
          captionBackgroundColor: '#243654',
          cellBackgroundColor: '#242424',
          highlightLineColor: '#5294ff',
        },
      },
    },
    children: [
      { type: 'caption', htmlTokens: [[run('今晚的八道菜')]] },
      {
        type: 'colgroup',
        children: [{ width: '13%' }, { width: '31%' }, { width: '31%' }, { width: '25%' }],
      },
      row('th', ['道', '菜式', '食材', '需時']),
      ...courses.map((course) => row('td', course)),
      {
        type: 'row',
        height: 48,
        children: [
          {
            type: 'td',
            colSpan: 4,
            rowSpan: 1,
            backgroundColor: '#ffffff',
            htmlTokens: [
              [
                run('菜單每周三更換，'),
                link('查看下周菜單', 'https://www.zelo.example/sns/article/60210990'),
              ],
            ],
          },
        ],
      },
    ],
  },
};

/** Comes ready-made from another desk. */
const priceTable = {
  blockType: 'table',
  htmlString:
    '<style>table{width:100%;border-collapse:collapse;font:16px/1.7 sans-serif}td,th{padding:8px 4px;border-bottom:1px solid #8884;text-align:left}td:last-child,th:last-child{text-align:right}</style>' +
    '<table><tr><th>收費</th><th>每位</th></tr><tr><td>八道菜晚餐</td><td>$880</td></tr>' +
    '<tr><td>茶酒配搭</td><td>$280</td></tr><tr><td>周三「唞一唞」座位</td><td>隨意</td></tr></table>',
};

/**
 * The steps must add up to the figure in the title and to the bar's `max`: 5 + 7 + 8 + 4 = 24. The
 * bar stands at 20, which is 5 + 7 + 8, the point where only the last step remains. A new time for
 * one step therefore means changing `max`, the title and perhaps `value`. The style rules travel
 * inside the string and all start with `.clock`, so they leave elements outside that box alone.
 */
const riceClock =
  '<style>.clock{font:15px/1.7 sans-serif;border-radius:12px;padding:16px;background:#fff3dc;color:#4a3413}' +
  '.clock b{display:block;font-size:18px}.clock progress{width:100%;accent-color:#d8871c}.clock a{color:#a45a00}</style>' +
  '<div class="clock"><b>一碗飯的二十四分鐘</b>浸米 5・大火 7・細火 8・焗 4<br><progress value="20" max="24"></progress>' +
  '<a href="https://www.zelo.example/sns/article/60210990">看完整食譜</a></div>';

/** @param {Article} _article @param {Tools} tools */
export function villageMealBody(_article, { origin, picture, related, addressOf }) {
  // The order of this array is the order of the story. In the gallery, even indexes give pictures
  // 900 high and odd ones 1600, so seven scenes make four wide and three tall, with seeds 70010 to
  // 70016. `related` may hold fewer than three articles: the block then lists what there is, down
  // to an empty list. The booking link hangs on the third question by its index, so reordering the
  // questions would move it to another answer.
  return [
    {
      blockType: 'summary',
      summary: ['每晚八個座位，訂位排到四個月後。', '最後一道菜，永遠是一碗豬油撈飯。'],
    },
    text(
      [
        '由元朗站轉小巴，在村口士多下車，再走七分鐘，就會聞到豬油的香味。黎子朗的私房菜沒有招牌，只有門口一盞黃燈。燈亮着，代表飯已經在煲。',
      ],
      [
        '三年前，他還是中環一間法國餐廳的',
        bold('行政主廚'),
        '，帶着十九人的廚房拿下兩顆星。摘星那晚，他獨自坐在後巷，吃的是便利店飯糰。「嗰一刻我好清楚，我掛住嘅唔係掌聲，係嫲嫲嗰碗飯。」',
      ],
    ),
    {
      blockType: 'image',
      image: picture('village', 70_001, 1600, 1000, '祖屋的天井改成開放式廚房，客人由進門起就看得見火。'),
    },
    text(
      [run('由兩顆星到一盞燈', 'h2')],
      [
        '辭職信只有兩行。回到村裏，他用了九個月修好祖屋的灶頭，又花了半年，逐家逐戶問老人家怎樣熬豉油、怎樣曬米。有人教他，也有人笑他：「你識整鵝肝，唔識煲飯？」',
      ],
      ['他真的不識。頭三個月，他煲壞了六十七煲飯，全部記在一本單行簿裏，連風向也寫低。'],
    ),
    {
      blockType: 'quote',
      message: '星星係俾人睇嘅，碗飯係俾人食嘅。我而家淨係想記住後面嗰樣。',
      author: '黎子朗',
    },
    text([
      '想試的話，可以先',
      link('加入候補名單', `${origin}/web/events`, chip),
      '，或者看看',
      link('周三留座計劃', `${origin}/web/charity`, chip),
      '。他每周三會留兩個位，給剛剛失業的人，不收費，也不拍照。',
    ]),
    {
      blockType: 'gallery',
      appListViewMode: 'bigImage',
      images: ['dish', 'market', 'portrait', 'noodles', 'coffee', 'village', 'dessert'].map((scene, index) =>
        picture(scene, 70_010 + index, 1200, index % 2 ? 1600 : 900, '一頓飯由市場開始。'),
      ),
    },
    text([run('一碗飯要幾耐？', 'h3')], ['答案可以是二十四分鐘，也可以是三十八年。']),
    { blockType: 'code', appDisplayMode: 'native', htmlString: riceClock },
    {
      blockType: 'self_host_video',
      type: 'self_host_video',
      videoId: '709001',
      mediaVideoId: '709001',
      playerId: 'zelo-demo',
      duration: 24,
      width: 1920,
      height: 1080,
      thumbnails: {
        highQuality: `${origin}/images/photo/dish/70020-1600x900.svg`,
        defaultQuality: `${origin}/images/photo/dish/70020-1600x900.svg`,
      },
    },
    menuTable,
    text([
      '菜單上沒有英文，也沒有價錢。唯一的規矩寫在牆上：',
      bold('食完先走，唔准打包。'),
      '黎子朗解釋，撈飯過了十分鐘就不是同一碗飯。',
    ]),
    {
      blockType: 'imgtxt',
      image: picture('portrait', 70_030, 1080, 1440, '八十九歲的嫲嫲每晚六時準時試味。'),
      htmlTokens: [
        [run('嫲嫲是唯一的食評人。她的評語只有兩種：「得」和「未得」。今年至今，一共有十一晚「未得」。')],
      ],
    },
    priceTable,
    {
      blockType: 'map',
      latitude: 22.4262,
      longitude: 114.0412,
      zoomLevel: 14,
      caption: '由元朗市中心轉乘小巴，車程約十二分鐘。',
    },
    {
      blockType: 'motiongraphic',
      image: { cdnUrl: `${origin}/video/709002/low.webm`, caption: '豬油由白變清，只需要細火和耐性。' },
    },
    {
      blockType: 'code',
      appDisplayMode: 'webview',
      htmlString: `<h2>村屋三百六十度</h2><p>左右拖動，看看祖屋的每個角落。</p><img alt="" style="max-width:100%" src="/images/photo/village/70040-1600x900.svg">`,
      image: picture('village', 70_040, 1600, 900, '在全景圖裏走一圈'),
    },
    { blockType: 'featured' },
    {
      blockType: 'related',
      articles: related.slice(0, 3).map((other) => ({
        id: String(other.articleId),
        data: { title: other.title, publishUrl: addressOf(other) },
      })),
    },
    {
      blockType: 'faq',
      questionsAndAnswers: [
        ['可以帶小朋友嗎？', '可以。六歲以下不收費，但要一齊洗碗。'],
        ['有沒有素食菜單？', '有，訂位時請預先說明；撈飯會改用炸過葱的花生油。'],
        ['怎樣訂位？', '每月一日早上十時開放下一季的訂位。'],
      ].map(([question, answer], index) => ({
        question: { htmlTokens: [[bold(question)]] },
        answer: {
          htmlTokens: [index === 2 ? [run(answer), link('訂位頁面', `${origin}/web/events`)] : [run(answer)]],
        },
      })),
    },
    text(
      ['離開時是晚上十時半，尾班小巴剛剛開出。黎子朗熄了門口的燈，又走回廚房，把明天的米浸好。'],
      [
        '資料來源：',
        link(
          'https://www.zelo.example/reports/2025/village-kitchens-of-the-new-territories-full-survey',
          `${origin}/web/tour`,
        ),
      ],
    ),
  ];
}
