import { notFound, refusal, route } from '../http.mjs';
import { CODES } from '../members.mjs';
import { seededRandom } from '../random.mjs';
import { bearer, readToken } from '../tokens.mjs';

/** @typedef {import('../http.mjs').Context} Context */
/** @typedef {import('../members.mjs').Account} Account */

const REACTIONS = [
  { reactionId: '1', reactionName: '讚好', icon: 'like' },
  { reactionId: '2', reactionName: '開心', icon: 'happy' },
  { reactionId: '3', reactionName: '感動', icon: 'touched' },
  { reactionId: '4', reactionName: '憤怒', icon: 'angry' },
];

/** The member behind a service token. @param {unknown} token @param {Context} context */
function memberOfServiceToken(token, { world: { members } }) {
  const claims = readToken(token);
  return claims?.kind === 'service' ? members.accounts.get(Number(claims.sub)) : undefined;
}

/** @param {(context: Context, account: Account) => unknown} handler */
const forReader = (handler) => (/** @type {Context} */ context) => {
  const account = memberOfServiceToken(bearer(context.headers), context);
  return account ? handler(context, account) : refusal(401, CODES.tokenInvalid);
};

/** One reaction at a time. @param {Context} context @param {Account} account */
function react({ body }, account) {
  const { reactionId, count } = /** @type {{reactionId: unknown, count: unknown}} */ (body.reactions ?? {});
  account.reactions.set(String(body.refId), new Map([[String(reactionId), Number(count ?? 1)]]));
  return { success: true };
}

/** @param {string} origin */
const emoticons = (origin) =>
  Object.fromEntries(
    REACTIONS.map(({ reactionId, reactionName, icon }) => [
      reactionId,
      {
        id: Number(reactionId),
        name: `${origin}/images/icon/${icon}.svg`,
        title: reactionName,
        type: 'emoticon',
      },
    ]),
  );

const REPORT_REASONS = ['粗言穢語', '人身攻擊', '廣告或垃圾訊息', '散播不實消息', '其他'];

/**
 * @typedef {object} Comment
 * @property {number} id
 * @property {string} articleKey
 * @property {number} parentId
 * @property {string} userId
 * @property {string} username
 * @property {string} userimg
 * @property {string} content
 * @property {string} attachment
 * @property {number} createdAt
 * @property {boolean} edited
 * @property {Map<string, string>} reactions member to emoticon
 */

const commenters = [
  '食雲吞嘅人',
  '搭尾班車',
  'Miss Chan',
  '行山新手',
  '九龍仔',
  '奶茶少甜',
  '海風',
  '不夜城',
  '阿婆講得啱',
  'Keith',
];
const remarks = [
  '終於有人報道呢件事，支持！',
  '睇到最後一段，眼濕濕。',
  '我屋企樓下都係咁，希望快啲改善。',
  '有冇人去過？想問下星期日多唔多人。',
  '寫得好詳細，多謝記者。',
  '講咗好多年，今次真係做到就好。',
  '轉咗畀阿媽睇，佢話要去。',
  '圖好靚！',
  '兩邊都有道理，但時間會證明。',
  '早知上個月去咗啦。',
  '小朋友睇完話要學，感恩。',
  '條件係要有人肯做第一步。',
  '原來唔止我一個咁諗。',
  '呢個題目可以再寫多幾篇。',
  '小時候成日去嗰度，好懷念。',
  '數字可以再詳細啲。',
  '講真，我一開始以為係假新聞。',
  '等咗咁耐，終於等到。',
  '返工途中睇，差啲過站。',
  '阿爸以前都係做呢行，敬佩。',
  '希望長者都用得到。',
  '價錢貴咗啲，但可以接受。',
  '下次可唔可以寫新界西？',
  '今日最好嘅一篇。',
];
const replies = ['同意！', '我上星期去過，幾好。', '多謝分享。', '樓上講得啱。', '記得早啲去。'];

/** The comments readers have left before; made when an article's are first asked for. @param {Context} context @param {string} key */
function commentsOf({ world, origin }, key) {
  const known = world.comments.get(key);
  if (known) return known;
  const article = world.articlesById.get(/(\d+)\/?$/.exec(key)?.[1] ?? '');
  /** @type {Comment[]} */
  const comments = [];
  if (article) {
    const random = seededRandom(article.articleId);
    const add = (/** @type {string} */ content, /** @type {number} */ parentId) => {
      const userId = random.integer(0, commenters.length - 1);
      const age = random.next() * (world.startedAt - article.publishTime);
      comments.push({
        id: world.nextCommentId++,
        articleKey: key,
        parentId,
        userId: `reader-${userId}`,
        username: commenters[userId],
        userimg: `${origin}/images/photo/portrait/${userId + 40}-200x200.svg`,
        content,
        attachment: '',
        createdAt: Math.floor(world.startedAt - age),
        edited: false,
        reactions: new Map(
          Array.from({ length: random.integer(0, 12) }, (_, n) => [
            `r${n}`,
            random.pick(['1', '1', '2', '3']),
          ]),
        ),
      });
      return comments[comments.length - 1].id;
    };
    /** @type {number[]} */
    const top = [];
    const left = random.shuffle(remarks);
    while (comments.length < article.commentCount) {
      const remark = top.length === 0 || random.chance(0.7) ? left.pop() : undefined;
      if (remark) top.push(add(remark, 0));
      else add(random.pick(replies), random.pick(top));
    }
  }
  world.comments.set(key, comments);
  return comments;
}

/** @param {Comment} comment @param {Comment[]} all @param {Account | undefined} reader @returns {object} */
function wireComment(comment, all, reader) {
  const children = all.filter(({ parentId }) => parentId === comment.id);
  /** @type {Map<string, number>} */
  const totals = new Map();
  for (const id of comment.reactions.values()) totals.set(id, (totals.get(id) ?? 0) + 1);
  return {
    id: String(comment.id),
    commentParentId: String(comment.parentId),
    commentUserId: comment.userId,
    commentContent: comment.content,
    commentAttachment: comment.attachment || null,
    commentCreatedAt: comment.createdAt,
    editSuccess: comment.edited,
    emoticon: {
      socialReactionNum: [...totals].map(([id, num]) => ({ id: Number(id), num, type: 'emoticon' })),
      socialReactionTotalNum: comment.reactions.size,
      socialReactioning: reader ? (comment.reactions.get(String(reader.accountId)) ?? null) : null,
    },
    userimg: comment.userimg,
    username: comment.username,
    children: children.slice(0, 2).map((child) => wireComment(child, [], reader)),
    childrenCount: children.length,
  };
}

const success = (/** @type {object} */ members = {}) => ({ applicationCode: 'P0000', ...members });
const failure = (/** @type {string} */ code) => ({ applicationCode: code });

/** @param {Context} context */
function listComments(context) {
  const { query } = context;
  const all = commentsOf(context, String(query.get('key')));
  const reader = memberOfServiceToken(query.get('user_id'), context);
  const top = all.filter(({ parentId }) => parentId === 0);
  top.sort((a, b) =>
    query.get('sort_type') === '0'
      ? b.createdAt - a.createdAt
      : b.reactions.size - a.reactions.size || b.id - a.id,
  );
  const start = Number(query.get('loadMoreKey') || 0);
  const end = start + Number(query.get('sum') ?? 10);
  return success({
    commentList: top.slice(start, end).map((comment) => wireComment(comment, all, reader)),
    count: String(all.length),
    hasMore: end < top.length,
    loadMoreKey: String(end),
  });
}

/** @param {Context} context */
function commentCommand(context) {
  const { body, world, origin } = context;
  const all = [...world.comments.values()].flat();
  const target = all.find(({ id }) => String(id) === String(body.id ?? body.comment_id ?? body.main_id));
  const reader = memberOfServiceToken(body.user_id ?? body.comment_user_id ?? body.report_from_uid, context);
  const own = reader && target?.userId === String(reader.accountId);

  switch (body.do) {
    case 'get_emoticon_info':
      return success({ list: emoticons(origin), sticker: stickers(origin) });
    case 'get_report_category':
      return success(
        Object.fromEntries(
          REPORT_REASONS.map((reportTypeTitle, index) => [
            String(index + 1),
            { id: index + 1, reportTypeTitle, reportTypeState: '1' },
          ]),
        ),
      );
    case 'get_article_son_comment_info': {
      const answers = all.filter(({ parentId }) => parentId === target?.id);
      const first = body.loadMoreKey ? answers.findIndex(({ id }) => String(id) === body.loadMoreKey) + 1 : 0;
      const shown = answers.slice(first, first + Number(body.sum ?? 10));
      return success({
        commentList: shown.map((comment) => wireComment(comment, [], reader)).reverse(),
        sonHasMore: first + shown.length < answers.length,
        sonLoadMoreKey: String(shown.at(-1)?.id ?? ''),
      });
    }
    case 'insert_comment_info': {
      if (!reader) return failure('P0026');
      const key = String(body.comment_url);
      /** @type {Comment} */
      const comment = {
        id: world.nextCommentId++,
        articleKey: key,
        parentId: Number(body.parent_id ?? 0),
        userId: String(reader.accountId),
        username: reader.nickname || '會員',
        userimg: reader.avatar,
        content: String(body.content ?? ''),
        attachment: String(body.comment_attachment ?? ''),
        createdAt: Math.floor(Date.now() / 1000),
        edited: false,
        reactions: new Map(),
      };
      commentsOf(context, key).push(comment);
      return success({ comment: wireComment(comment, [], reader) });
    }
  }
  if (!reader) return failure('P0026');
  if (!target) return failure('P0005');
  switch (body.do) {
    case 'edit_comment_info':
      if (!own) return failure('P0010');
      Object.assign(target, { content: String(body.content), edited: true });
      return success();
    case 'delete_comment_info':
      if (!own) return failure('P0010');
      world.comments.set(
        target.articleKey,
        commentsOf(context, target.articleKey).filter(
          ({ id, parentId }) => id !== target.id && parentId !== target.id,
        ),
      );
      return success();
    case 'report_comment_info':
      return success();
    case 'support_comment_expression_info':
      target.reactions.set(String(reader.accountId), String(body.emoticon_id));
      return success();
    case 'unsupport_comment_expression_info':
      return target.reactions.delete(String(reader.accountId)) ? success() : failure('P0013');
    default:
      return failure('P0002');
  }
}

/** @param {string} origin */
function stickers(origin) {
  const names = ['like', 'happy', 'touched', 'angry', 'heart', 'star', 'sun', 'coupon'];
  return [
    {
      stickerCategoryId: 1,
      stickerCategoryName: '日常',
      stickerCategoryDomain: origin,
      stickerCategoryImage: '/images/icon/happy.svg',
      stickerCategoryType: 'sticker',
      stickerImgList: names.map((name, index) => ({
        id: index + 1,
        name: `/images/icon/${name}.svg`,
        title: name,
        type: 'sticker',
        weight: index,
      })),
    },
  ];
}

export const socialRoutes = [
  route('GET', '/reaction/configs', ({ origin }) => ({
    configs: {
      zelopgc: {
        mode: 'multiplePick1',
        isRevocable: true,
        upperLimitPerReaction: 1,
        ctaMessage: '睇完有咩感覺？',
        allowedReactions: REACTIONS.map(({ icon, ...reaction }) => ({
          ...reaction,
          imgBeforeReactionUrl: `${origin}/images/icon/${icon}.svg?plain=1`,
          imgAfterReactionUrls: `${origin}/images/icon/${icon}.svg`,
        })),
      },
    },
  })),
  route(
    'GET',
    '/reaction/reactions/me/recent',
    forReader((_context, account) => ({
      reactions: Object.fromEntries(
        [...account.reactions].map(([refId, counts]) => [
          refId,
          [...counts].map(([reactionId, count]) => ({ reactionId, count })),
        ]),
      ),
    })),
  ),
  route('POST', '/reaction/reactions', forReader(react)),
  route('PATCH', '/reaction/reactions', forReader(react)),
  route(
    'DELETE',
    '/reaction/reactions',
    forReader(({ body }, account) =>
      account.reactions.delete(String(body.refId)) ? { success: true } : notFound(),
    ),
  ),
  route('GET', '/comment/comments', listComments),
  route('POST', '/comment/api', commentCommand),
];
