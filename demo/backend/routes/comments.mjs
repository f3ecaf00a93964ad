/*
 * Answers a comment service: one route lists an article's comments, the other carries out the
 * command named in body.do. An article's comments are generated when its key is first needed and
 * then kept in world.comments, where later inserts, edits, deletions and reactions change them.
 * Both routes pass through withTokens before their handler looks up the reader, and wireComment
 * turns stored comments into the reply's shape. Commands tell success or failure by an
 * applicationCode in the body, whereas a bad app token gives a 401.
 */
import {
  commenters,
  longRemark,
  openings,
  remarks,
  replies,
  reportReasons,
  stickerSets,
} from '../content/comments.mjs';
import { refusal, route } from '../http.mjs';
import { CODES } from '../members.mjs';
import { seededRandom } from '../random.mjs';
import { bearer, readToken } from '../tokens.mjs';
import { memberOfServiceToken, REACTIONS } from './social.mjs';

/** @typedef {import('../http.mjs').Context} Context */
/** @typedef {import('../members.mjs').Account} Account */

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

/** How many answers come with a comment. */
const EMBEDDED = 2;

/**
 * An accountId of 7 becomes "zelo_7". Inserting stores this form and the ownership check compares
 * against it, so both must go through here.
 */
const commenterId = (/** @type {Account | undefined} */ account) => account && `zelo_${account.accountId}`;
/**
 * A path without the origin. Callers add it themselves, except for the sticker list, which sends
 * the origin in a field of its own.
 */
const sticker = (/** @type {string} */ name) => `/images/icon/${name}.svg`;

/** The comments readers have left before; made when an article's are first asked for. @param {Context} context @param {string} key */
function commentsOf({ world, origin }, key) {
  // Gives the stored array itself, not a copy; inserting a comment relies on this when it pushes.
  const known = world.comments.get(key);
  if (known) return known;
  // Takes the digits that end the key, with or without a closing slash: ".../60210990/" gives
  // "60210990". A key without them, or with an unknown id, gets an empty list, which is stored
  // like any other.
  const article = world.articlesById.get(/(\d+)\/?$/.exec(key)?.[1] ?? '');
  /** @type {Comment[]} */
  const comments = [];
  if (article) {
    // Seeded by the article, so its texts and authors don't depend on when it is asked for. Each
    // draw moves the generator on, so adding, removing or reordering one changes everything after
    // it.
    const random = seededRandom(article.articleId);
    const add = (/** @type {string} */ content, /** @type {number} */ parentId, attachment = '') => {
      const userId = random.integer(0, commenters.length - 1);
      // A share of the time from publication to the world's start, counted back from the start: a
      // draw of 0.25 places the comment a quarter of the way back.
      const age = random.next() * (world.startedAt - article.publishTime);
      comments.push({
        id: world.nextCommentId++,
        articleKey: key,
        parentId,
        userId: `zelo_${userId}`,
        username: commenters[userId],
        userimg: userId === 3 ? '' : `${origin}/images/photo/portrait/${userId + 40}-200x200.svg`,
        content,
        attachment,
        createdAt: Math.floor(world.startedAt - age),
        edited: random.chance(0.06) && !attachment,
        reactions: new Map(
          Array.from({ length: content === longRemark ? 46 : random.integer(0, 12) }, (_, n) => [
            `r${n}`,
            random.pick(['1', '1', '2', '3']),
          ]),
        ),
      });
      // The id lets the caller use the new comment as a parent.
      return comments[comments.length - 1].id;
    };
    /** @type {number[]} */
    const top = [];
    const isLively = article.commentCount > 100;
    // A lively article needs more texts than remarks holds, so each opening is also joined to each
    // remark: 10 remarks and 4 openings would give 10 + 40 = 50. Taking them with pop uses each
    // entry once.
    const left = random.shuffle(
      isLively
        ? [...remarks, ...openings.flatMap((opening) => remarks.map((remark) => opening + remark))]
        : remarks,
    );
    // Added first so that it becomes top[0], the comment that gathers extra answers below.
    if (isLively) top.push(add(longRemark, 0));
    while (comments.length < article.commentCount) {
      // With top still empty a remark is taken without a draw, because an answer needs a parent to
      // pick. Once left has run out, pop gives undefined and the turn makes an answer instead.
      const remark = top.length === 0 || random.chance(0.7) ? left.pop() : undefined;
      const picture = isLively && random.chance(0.07) ? sticker(random.pick(stickerSets[0].pictures)) : '';
      const text = remark ?? random.pick(replies);
      // A picture replaces the text, so such a comment has empty content. Only a remark becomes a
      // top-level comment, with parent 0, and joins the possible parents.
      const id = add(picture ? '' : text, remark ? 0 : random.pick(top), picture);
      if (remark) top.push(id);
    }
    // The first comments have gathered most of the answers.
    for (const comment of comments) {
      // Moves the answers with odd ids under top[0]. Top-level comments have parentId 0 and are
      // left alone, and since top[0] is one of them, answers stay one level deep.
      if (isLively && comment.parentId && comment.id % 2) comment.parentId = top[0];
    }
  }
  world.comments.set(key, comments);
  return comments;
}

/** @param {Comment} comment @param {Comment[]} all @param {Account | undefined} reader @param {string} origin @returns {object} */
function wireComment(comment, all, reader, origin) {
  // An empty list as all means no children and a childrenCount of 0. The nested calls below pass
  // one, which ends the recursion after a single level.
  const children = all.filter(({ parentId }) => parentId === comment.id);
  /** @type {Map<string, number>} */
  const totals = new Map(REACTIONS.map(({ reactionId }) => [reactionId, 0]));
  // The totals start with each known reaction at 0, so unused ones are reported too; an id outside
  // REACTIONS gets an entry of its own.
  for (const id of comment.reactions.values()) totals.set(id, (totals.get(id) ?? 0) + 1);
  const own = reader && comment.reactions.get(String(reader.accountId));
  return {
    id: comment.id,
    commentParentId: String(comment.parentId),
    commentUserId: comment.userId,
    commentContent: comment.content,
    commentAttachment: comment.attachment ? origin + comment.attachment : null,
    commentCreatedAt: comment.createdAt,
    editSuccess: comment.edited,
    emoticon: {
      socialReactionNum: [...totals].map(([id, num]) => ({ id: Number(id), num, type: 'emoticon' })),
      socialReactionTotalNum: comment.reactions.size,
      socialReactioning: own ? Number(own) : null,
    },
    userimg: comment.userimg,
    username: comment.username,
    children: children.slice(0, EMBEDDED).map((child) => wireComment(child, [], reader, origin)),
    childrenCount: children.length,
  };
}

const success = (/** @type {object} */ members = {}) => ({ applicationCode: 'P0000', ...members });
const failure = (/** @type {string} */ code) => ({ applicationCode: code });

/** Without the comments of those whom the reader has reported. @param {Context} context @param {string} key @param {Account | undefined} reader */
const shownComments = (context, key, reader) =>
  commentsOf(context, key).filter(
    ({ userId }) => !reader || !context.world.reportedCommenters.has(`${reader.accountId} ${userId}`),
  );

/** @param {Context} context */
function listComments(context) {
  const { origin, query } = context;
  const reader = memberOfServiceToken(query.get('user_id'), context);
  // Holds answers as well as top-level comments: wireComment needs them to find children, and
  // count in the reply includes them.
  const all = shownComments(context, String(query.get('key')), reader);
  const top = all.filter(({ parentId }) => parentId === 0);
  // Sort type "0" puts the newest first, anything else the most reacted to. Ties go to the higher
  // id, so the order is settled and pages don't overlap while the comments stay unchanged.
  top.sort((a, b) =>
    query.get('sort_type') === '0'
      ? b.createdAt - a.createdAt || b.id - a.id
      : b.reactions.size - a.reactions.size || b.id - a.id,
  );
  // The key is a position in the sorted list: key "10" with a sum of 10 gives positions 10 to 19
  // and the next key "20". A missing or empty key starts at 0.
  const start = Number(query.get('loadMoreKey') || 0);
  const end = start + Number(query.get('sum') ?? 10);
  return success({
    commentList: top.slice(start, end).map((comment) => wireComment(comment, all, reader, origin)),
    count: String(all.length),
    hasMore: end < top.length,
    loadMoreKey: String(end),
  });
}

/** @param {Context} context */
function commentCommand(context) {
  const { body, world, origin } = context;
  // Covers only the lists made so far, so a comment can be a target only once its article's
  // comments exist. Ids come from one counter for the whole world, so the id alone is enough.
  const everything = [...world.comments.values()].flat();
  const target = everything.find(
    ({ id }) => String(id) === String(body.id ?? body.comment_id ?? body.main_id),
  );
  // Commands name the reader's token differently; the first field present is used.
  const reader = memberOfServiceToken(body.user_id ?? body.comment_user_id ?? body.report_from_uid, context);
  const isOwn = reader && target?.userId === commenterId(reader);

  // These commands either need no target and reader or check for themselves. Each case returns, so
  // everything else goes on to the common checks below.
  switch (body.do) {
    case 'get_emoticon_info':
      return success({ list: emoticons(origin), sticker: stickers(origin) });
    case 'get_report_category':
      return success(
        Object.fromEntries(
          reportReasons.map((reportTypeTitle, index) => [
            String(index + 1),
            { id: index + 1, reportTypeTitle, reportTypeState: '1' },
          ]),
        ),
      );
    case 'get_article_son_comment_info': {
      if (!target) return failure('P0005');
      const answers = shownComments(context, target.articleKey, reader).filter(
        ({ parentId }) => parentId === target.id,
      );
      // The key is the id of the last answer already sent, and the page starts right after it.
      // With ids 4, 7, 9 and key "7", index 1 gives a start of 2. An id that isn't found gives -1
      // + 1 = 0, the beginning.
      const first = body.loadMoreKey ? answers.findIndex(({ id }) => String(id) === body.loadMoreKey) + 1 : 0;
      // Only the mapped copy is reversed for the reply. The array itself keeps list order, so its
      // last element still supplies the next key.
      const shown = answers.slice(first, first + Number(body.sum ?? 10));
      return success({
        commentList: shown.map((comment) => wireComment(comment, [], reader, origin)).reverse(),
        sonHasMore: first + shown.length < answers.length,
        sonLoadMoreKey: String(shown.at(-1)?.id ?? ''),
      });
    }
    // Without a parent_id the parent is 0, which makes a top-level comment.
    case 'insert_comment_info': {
      if (!reader) return failure('P0026');
      const key = String(body.comment_url);
      /** @type {Comment} */
      const comment = {
        id: world.nextCommentId++,
        articleKey: key,
        parentId: Number(body.parent_id ?? 0),
        userId: String(commenterId(reader)),
        username: reader.nickname || '會員',
        userimg: reader.avatar,
        content: String(body.content ?? ''),
        attachment: String(body.comment_attachment ?? ''),
        createdAt: Math.floor(Date.now() / 1000),
        edited: false,
        reactions: new Map(),
      };
      // Generates the article's comments first if there are none yet, so a new comment joins them
      // instead of standing in their place.
      commentsOf(context, key).push(comment);
      return success({ comment: wireComment(comment, [], reader, origin) });
    }
  }
  // From here each command needs a reader and an existing comment. An unknown command therefore
  // gets P0002 only when both are present.
  if (!reader) return failure('P0026');
  if (!target) return failure('P0005');
  switch (body.do) {
    case 'edit_comment_info':
      if (!isOwn) return failure('P0010');
      Object.assign(target, { content: String(body.content), edited: true });
      return success();
    case 'delete_comment_info':
      if (!isOwn) return failure('P0010');
      // Stores a filtered array in place of the old one, dropping the comment together with its
      // direct answers.
      world.comments.set(
        target.articleKey,
        commentsOf(context, target.articleKey).filter(
          ({ id, parentId }) => id !== target.id && parentId !== target.id,
        ),
      );
      return success();
    case 'report_comment_info':
      // The pair of reader and author hides all of that author's comments from this reader, under
      // every article. Its form must match the one that shownComments looks up.
      world.reportedCommenters.add(`${reader.accountId} ${target.userId}`);
      return success();
    case 'support_comment_expression_info':
      // Keyed by member, so a second reaction replaces the first and the total counts members.
      target.reactions.set(String(reader.accountId), String(body.emoticon_id));
      return success();
    case 'unsupport_comment_expression_info':
      // delete tells whether there was a reaction to remove, and P0013 answers when there was
      // none.
      return target.reactions.delete(String(reader.accountId)) ? success() : failure('P0013');
    default:
      return failure('P0002');
  }
}

/** @param {string} origin */
const emoticons = (origin) =>
  Object.fromEntries(
    REACTIONS.map(({ reactionId, reactionName, icon }) => [
      reactionId,
      { id: Number(reactionId), name: origin + sticker(icon), title: reactionName, type: 'emoticon' },
    ]),
  );

/** @param {string} origin */
const stickers = (origin) =>
  stickerSets.map(({ name, cover, pictures }, index) => ({
    stickerCategoryId: index + 1,
    stickerCategoryName: name,
    stickerCategoryDomain: origin,
    stickerCategoryImage: sticker(cover),
    stickerCategoryType: 'sticker',
    stickerImgList: pictures.map((picture, weight) => ({
      id: weight + 1,
      name: sticker(picture),
      title: picture,
      type: 'sticker',
      weight,
    })),
  }));

/**
 * Both tokens run out: the app's own by a status, the reader's by a code.
 * @param {(context: Context) => unknown} handler
 */
const withTokens = (handler) => (/** @type {Context} */ context) => {
  const { body, headers, query } = context;
  // The header's token goes before the one in the body. A token that can be read but is of another
  // kind is refused too.
  if (readToken(bearer(headers) ?? body.access_token)?.kind !== 'comment-app') {
    return refusal(401, CODES.tokenInvalid);
  }
  const readerToken = query.get('user_id') ?? body.user_id ?? body.comment_user_id ?? body.report_from_uid;
  // A request without a reader's token goes through, since listing works without one; a token that
  // is given but can't be read stops here.
  return readerToken && !readToken(readerToken) ? failure('P0026') : handler(context);
};

export const commentRoutes = [
  route('GET', '/comment/comments', withTokens(listComments)),
  route('POST', '/comment/api', withTokens(commentCommand)),
];
