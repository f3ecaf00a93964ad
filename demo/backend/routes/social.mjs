import { notFound, refusal, route } from '../http.mjs';
import { CODES } from '../members.mjs';
import { bearer, readToken } from '../tokens.mjs';

/** @typedef {import('../http.mjs').Context} Context */
/** @typedef {import('../members.mjs').Account} Account */

export const REACTIONS = [
  { reactionId: '1', reactionName: '讚好', icon: 'like' },
  { reactionId: '2', reactionName: '開心', icon: 'happy' },
  { reactionId: '3', reactionName: '感動', icon: 'touched' },
  { reactionId: '4', reactionName: '憤怒', icon: 'angry' },
];

/** The member behind a service token. @param {unknown} token @param {Context} context */
export function memberOfServiceToken(token, { world: { members } }) {
  const claims = readToken(token);
  return claims?.kind === 'service' ? members.accounts.get(Number(claims.sub)) : undefined;
}

/** @param {(context: Context, account: Account) => unknown} handler */
const forReader = (handler) => (/** @type {Context} */ context) => {
  const account = memberOfServiceToken(bearer(context.headers), context);
  return account ? handler(context, account) : refusal(401, CODES.tokenInvalid);
};

/**
 * One reaction at a time: a new one takes the place of the former, in the article's totals too.
 * @param {Context} context @param {Account} account @param {Map<string, number>} [given]
 */
function setReaction({ body, world }, account, given = new Map()) {
  const refId = String(body.refId);
  const former = account.reactions.get(refId) ?? new Map();
  for (const total of world.articlesById.get(refId.replace('article/', ''))?.socialReactions ?? []) {
    total.totalCount += (given.get(total.reactionId) ?? 0) - (former.get(total.reactionId) ?? 0);
  }
  account.reactions.set(refId, given);
  return { success: true };
}

/** @param {Context} context @param {Account} account */
function react(context, account) {
  const { reactionId, count } = /** @type {{reactionId: unknown, count: unknown}} */ (
    context.body.reactions ?? {}
  );
  return setReaction(context, account, new Map([[String(reactionId), Number(count ?? 1)]]));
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
    forReader((context, account) =>
      account.reactions.get(String(context.body.refId))?.size ? setReaction(context, account) : notFound(),
    ),
  ),
];
