import { SHOT_SECONDS } from '../clips.mjs';
import { seededRandom } from '../random.mjs';
import { articleBlocks } from './articleBody.mjs';
import { captionsOf } from './captions.mjs';
import { channels, zoneOf } from './channels.mjs';
import { media } from './media.mjs';

/**
 * @typedef {object} Story written by hand
 * @property {string} title
 * @property {string} lead
 * @property {string[]} text paragraphs of this story alone
 * @property {string} scene what its pictures show
 * @property {'photostory' | 'video' | 'live' | 'youtube'} [kind]
 * @property {number} [pictures] how many, where it matters
 * @property {number} [comments] how many, where it matters
 * @property {string[]} [tags]
 * @property {'sponsored' | 'plain' | 'long'} [as] "plain" has no picture, "long" some thirty blocks
 * @property {typeof import('./villageMeal.mjs').villageMealBody} [body] the whole body, for a story that has its own
 *
 * @typedef {{stories: Story[], paragraphs: string[]}} ChannelContent
 */

const FIRST_ARTICLE_ID = 60_210_000;
const MINUTE = 60;

const authors = [
  '陳曉彤',
  '林子軒',
  '黃詠欣',
  '鄭家樂',
  '梁靖雯',
  '何俊傑',
  '曾樂怡',
  '蘇文浩',
  '鍾嘉敏',
  '馮柏言',
  '葉思行',
  '羅凱琳',
];

/** @param {string} name a tag's id is the same wherever the tag turns up */
function tagId(name) {
  let hash = 7;
  for (const character of name) hash = (hash * 31 + (character.codePointAt(0) ?? 0)) % 90_000;
  return 10_000 + hash;
}

const shapes = [
  [1600, 900],
  [1600, 1067],
  [1200, 800],
  [1200, 1200],
  [1080, 1440],
];

/** @param {string} origin @param {number} now seconds */
export function createArticles(origin, now) {
  const longest = Math.max(...channels.map(({ content }) => content.stories.length));
  const articles = [];
  // One story of each channel in turn: neighbours in time are of different channels.
  for (let round = 0; round < longest; round++) {
    for (const channel of channels) {
      const story = channel.content.stories[round];
      if (story) articles.push(createArticle(origin, now, channel, story, articles.length));
    }
  }
  return articles;
}

/**
 * @param {string} origin @param {number} now @param {import('./channels.mjs').Channel} channel
 * @param {Story} story @param {number} position counted from the newest
 */
function createArticle(origin, now, channel, story, position) {
  const random = seededRandom(position + 1);
  const articleId = FIRST_ARTICLE_ID + 1_000 - position;
  const age = (3 + position * 9 + position ** 1.55 * 2 + random.integer(0, 7)) * MINUTE;
  const publishTime = Math.round(now - age);
  const changed = age > 90 * MINUTE && random.chance(0.2);
  const isPhotoStory = story.kind === 'photostory';
  const isLive = story.kind === 'live';
  const isYouTube = story.kind === 'youtube';
  const isVideo = isLive || isYouTube || story.kind === 'video';
  const hasPicture = story.as !== 'plain';
  const imageCount = !hasPicture
    ? 0
    : isPhotoStory
      ? (story.pictures ?? random.integer(7, 18))
      : story.as === 'long'
        ? 9
        : random.pick([1, 1, 1, 2, 3, 4, 5, 6]);
  /** @type {string[]} */
  const captions = [];
  const pictures = Array.from({ length: imageCount }, (_, index) => {
    const shape = index === 0 ? shapes[random.integer(0, 1)] : random.pick(shapes);
    // The first picture of a video is its cover.
    const [width, height] = isVideo && index === 0 ? shapes[0] : shape;
    // People turn up between the views.
    const scene = index % 4 === 3 ? 'portrait' : story.scene;
    const isNew = (/** @type {string} */ caption) => !captions.slice(-2).includes(caption);
    const caption =
      index === 0 ? story.lead.split('。')[0].slice(0, 40) : random.pick(captionsOf(scene).filter(isNew));
    captions.push(caption);
    return media(origin, scene, position * 20 + index, width, height, caption);
  });
  const tags = (story.tags ?? []).map((name) => ({ tagId: tagId(name), tagName: name }));
  const mainImage = pictures[0];
  const thumbnail = mainImage?.cdnUrl ?? '';
  const video = isVideo
    ? {
        type: isYouTube ? 'youtube' : 'self_host_video',
        videoId: String(700_000 + position),
        mediaVideoId: String(700_000 + position),
        playerId: 'zelo-demo',
        thumbnails: { highQuality: thumbnail, defaultQuality: thumbnail },
        duration: isLive ? 0 : SHOT_SECONDS * random.integer(2, 4),
        videoType: isLive ? 'live' : 'vod',
        width: 1920,
        height: 1080,
      }
    : null;
  const popularity = random.next() ** 3;
  return {
    articleId,
    type: 'article',
    contentType: isPhotoStory ? 'photostory' : 'article',
    displayMode: isPhotoStory ? 'photostory' : 'default',
    title: story.title,
    teaser: [story.lead],
    mainCategory: channel.name,
    mainCategoryId: channel.id,
    mainCategoryIcon: `${origin}/images/icon/${channel.icon}.svg`,
    mainCategoryFootnote: '',
    publishTime,
    lastModifyTime: changed ? publishTime + random.integer(20, 80) * MINUTE : publishTime,
    authors: [{ publishName: random.pick(authors) }],
    ...(mainImage && { mainImage, originalImage: mainImage }),
    thumbnails: pictures.slice(0, 3),
    gallery: pictures.slice(0, 5),
    imageCount,
    appListViewMode: !isPhotoStory && !isVideo && random.chance(0.35) ? 'smallImage' : 'bigImage',
    detailPageTopDisplay: isVideo ? 'video' : 'image',
    video,
    videoChannelId: isVideo ? '1' : '',
    isSponsored: story.as === 'sponsored' ? 1 : 0,
    isFeatured: story.as !== 'sponsored' && random.chance(0.12) ? 1 : 0,
    commentCount: story.comments ?? Math.floor(popularity * 34),
    socialReactions: ['1', '2', '3', '4'].map((reactionId) => ({
      reactionId,
      totalCount: Math.floor(popularity * random.integer(0, 1500) * (reactionId === '1' ? 2 : 0.5)),
    })),
    comment: { url: `/zelo/article/${articleId}`, categoryId: String(channel.id) },
    tags,
    categories: [{ categoryId: channel.id }],
    zone: { zoneId: zoneOf(channel.id).id },
    publishUrl: `${origin}/web/article/${articleId}`,
    blockAd: false,
    blockReaction: false,
    blockComment: false,
    ad: { footnote: false },
    // Not part of any reply: what the body is made of, and how much the article is read.
    source: { story, channel, pictures, position, popularity },
  };
}
/** @typedef {ReturnType<typeof createArticle>} Article */

/** The article as lists carry it. @param {Article} article */
export function listArticle({ source: _source, ...article }) {
  return article;
}

/** @param {Article} article @param {Article[]} others for links inside the body */
export function fullArticle(article, others) {
  return { ...listArticle(article), blocks: articleBlocks(article, others) };
}
