/*
 * Builds an article's body as a list of typed blocks: text, images, quotes, tables, questions,
 * maps and related links. A story may supply its own body; otherwise its paragraphs are mixed with
 * shared ones from its channel, and further blocks are added according to length, tags and chance.
 * Chance comes from a generator seeded by the article's position, so the same input gives the same
 * body. Small helpers wrap strings as tokens, tokens as paragraphs and paragraphs as blocks.
 */
import { seededRandom } from '../random.mjs';
import { media } from './media.mjs';

/** @typedef {import('./catalogue.mjs').Article} Article */

const subheads = ['事情要由一個早上說起', '不起眼的細節', '數字以外', '身邊人怎樣看', '下一步', '後記'];

const questions = [
  ['需要預先登記嗎？', '視乎活動而定，文中列明須登記的項目請於前一日下午六時前完成。'],
  ['長者和學生有沒有優惠？', '大部分安排設有半價優惠，出示有效證件即可。'],
  ['如遇惡劣天氣怎麼辦？', '八號或以上熱帶氣旋警告或黑色暴雨警告生效時，一切安排取消。'],
];

/** @param {string} content @param {string} [type] */
const token = (content, type = 'text') => ({ type, content });

/** @param {...(string | object)} tokens one paragraph */
const paragraph = (...tokens) => tokens.map((part) => (typeof part === 'string' ? token(part) : part));

/** @param {...object[]} paragraphs */
const text = (...paragraphs) => ({ blockType: 'text', htmlTokens: paragraphs });

/** @param {Article} article */
const addressOf = (article) => `https://www.zelo.example/article/${article.articleId}`;

/** @param {import('../random.mjs').Random} random */
function priceTable(random) {
  const cell = (/** @type {string} */ type, /** @type {string} */ content) => ({
    type,
    colSpan: 1,
    rowSpan: 1,
    backgroundColor: type === 'th' ? '#eee' : '',
    htmlTokens: [paragraph(content)],
  });
  const row = (/** @type {string} */ type, /** @type {string[]} */ cells) => ({
    type: 'row',
    height: 44,
    children: cells.map((content) => cell(type, content)),
  });
  const colours = (/** @type {string} */ back, /** @type {string} */ line) => ({
    captionBackgroundColor: back,
    cellBackgroundColor: back,
    highlightLineColor: line,
  });
  // The share of cash falls by 25 a row, 70%, 45% and 20%, while the return starts from 2, 4 and 6
  // with random tenths added.
  const rows = ['保守型', '平衡型', '進取型'].map((name, index) =>
    row('td', [name, `${70 - index * 25}%`, `${2 + index * 2 + random.integer(0, 9) / 10}%`]),
  );
  return {
    blockType: 'table',
    table: {
      settings: { theme: { light: colours('#eef2fb', '#0033e8'), dark: colours('#2a2f3b', '#5294ff') } },
      children: [
        { type: 'caption', htmlTokens: [paragraph('三種組合比較')] },
        { type: 'colgroup', children: [{ width: '40%' }, { width: '30%' }, { width: '30%' }] },
        row('th', ['組合', '現金及債券', '預期回報']),
        ...rows,
      ],
    },
  };
}

/** @param {Article[]} others */
const related = (others) => ({
  blockType: 'related',
  articles: others.map((other) => ({
    id: String(other.articleId),
    data: { title: other.title, publishUrl: addressOf(other) },
  })),
});

/**
 * The body of an article: its own paragraphs, some that the channel's stories share, and pictures,
 * quotes and the like between them.
 * @param {Article} article @param {Article[]} others
 */
export function articleBlocks(article, others) {
  const { story, channel, pictures, position } = article.source;
  // The draws below come from one sequence, so adding, removing or reordering one changes the
  // choices after it for existing articles.
  const random = seededRandom(position + 5_000);
  // Leaves early with a single line when the story has no text.
  if (story.text.length === 0) return [text(paragraph('詳情稍後補充。'))];
  // A story with its own body gets the channel's other articles in their given order and a picture
  // maker bound to the article's origin. None of the random mixing below applies to it.
  if (story.body) {
    const { origin } = new URL(article.publishUrl);
    const related = others.filter((other) => other !== article && other.source.channel === channel);
    return story.body(article, { origin, picture: media.bind(null, origin), related, addressOf });
  }

  const isLong = story.as === 'long';
  const shared = random.shuffle(channel.content.paragraphs).slice(0, isLong ? 9 : random.integer(2, 4));
  const sameChannel = random.shuffle(
    others.filter((other) => other !== article && other.source.channel === channel),
  );
  // The first of the shuffled articles becomes the inline link and the rest may fill the related
  // block, so none appears in both.
  const [linked, ...more] = sameChannel;
  const paragraphs = [...story.text, ...shared].map((content) => paragraph(content));
  // Adds the link to the end of the last paragraph. This changes only the token array made just
  // above, not the story's text.
  if (linked) {
    const link = { ...token(linked.title, 'link'), link: addressOf(linked) };
    paragraphs[paragraphs.length - 1].push(token('延伸閱讀：', 'boldText'), link);
  }

  // The first picture stands above the title; the body shows the others.
  const images = pictures.slice(1);
  const tagged = (/** @type {string} */ name) => article.tags.some(({ tagName }) => tagName === name);
  /** @type {object[]} */
  const blocks = [];
  paragraphs.forEach((content, index) => {
    // A long article gets a subhead before every second paragraph from index 2: index 2 takes
    // subhead 0, index 4 takes 1, and index 14 gives 6 % 6 = 0, starting over.
    if (isLong && index > 0 && index % 2 === 0) {
      blocks.push(text([token(subheads[(index / 2 - 1) % subheads.length], 'h3')]));
    }
    blocks.push(text(content));
    // Pictures pair with paragraphs by index, so any beyond the last paragraph are not shown.
    if (isLong && images[index]) blocks.push({ blockType: 'image', image: images[index] });
  });

  // Takes the first passage of 6 to 40 characters between corner brackets, searching the story's
  // own text and not the shared paragraphs.
  const quoted = /「([^」]{6,40})」/.exec(story.text.join(''))?.[1];
  if (quoted && random.chance(isLong ? 1 : 0.4)) {
    blocks.splice(2, 0, { blockType: 'quote', message: quoted, author: random.chance(0.5) ? '受訪者' : '' });
  }
  // Runs after the quote has gone in at index 2, so inserting a picture at index 1 moves the quote
  // to 3: paragraph, picture, paragraph, quote. One or two images show just the first, three or
  // four make a gallery of big images, and five or more use small ones.
  if (!isLong && images.length > 0) {
    const pictureBlock =
      images.length > 2
        ? { blockType: 'gallery', images, appListViewMode: images.length > 4 ? 'smallImage' : 'bigImage' }
        : { blockType: 'image', image: images[0] };
    blocks.splice(1, 0, pictureBlock);
  }
  if (tagged('投資')) blocks.push(priceTable(random));
  if (tagged('懶人包') || tagged('周末好去處') || isLong) {
    blocks.push({
      blockType: 'faq',
      questionsAndAnswers: questions.map(([question, answer]) => ({
        question: { htmlTokens: [[token(question, 'boldText')]] },
        answer: { htmlTokens: [paragraph(answer)] },
      })),
    });
  }
  // The order of the tests matters when an article has several of these tags: 離島 wins over 行山, and
  // 深水埗 is what remains.
  if (tagged('離島') || tagged('深水埗') || tagged('行山')) {
    const [latitude, longitude] = tagged('離島')
      ? [22.2858, 114.04]
      : tagged('行山')
        ? [22.2292, 114.2436]
        : [22.3303, 114.1622];
    blocks.push({ blockType: 'map', latitude, longitude, zoomLevel: 15, caption: '位置示意圖' });
  }
  // Needs three articles besides the linked one, so at least four others in the channel. Long
  // articles skip the random draw.
  if (more.length >= 3 && (isLong || random.chance(0.5))) blocks.push(related(more.slice(0, 3)));
  return blocks;
}
