import { createArticles } from './content/catalogue.mjs';
import { zones } from './content/channels.mjs';
import { createIssues } from './content/issues.mjs';
import { createMemberZone } from './content/memberZone.mjs';
import { createPromotions } from './content/promotions.mjs';
import { createTicketOrders } from './content/tickets.mjs';
import { createMembers } from './members.mjs';

/** Everything the back end knows; made anew at each start and each reset. @param {string} origin */
export function createWorld(origin) {
  const startedAt = Math.floor(Date.now() / 1000);
  const articles = createArticles(origin, startedAt);
  return {
    startedAt,
    articles,
    articlesById: new Map(articles.map((article) => [String(article.articleId), article])),
    issues: createIssues(origin, startedAt, articles, zones),
    ...createPromotions(origin),
    members: createMembers(origin),
    memberZone: createMemberZone(origin, startedAt),
    ticketOrders: createTicketOrders(origin),
    /** By the address an article has at the comment service. @type {Map<string, import('./routes/comments.mjs').Comment[]>} */
    comments: new Map(),
    nextCommentId: 1,
    /** By the member's id. @type {Map<string, import('./content/notifications.mjs').NotificationGroup[]>} */
    notifications: new Map(),
    /** Sent by members, by file name. @type {Map<string, Buffer>} */
    photos: new Map(),
    /** Who reported whom. @type {Set<string>} */
    reportedCommenters: new Set(),
    /** Where the app runs, as its own requests tell; for links on pages of the back end. */
    appOrigin: '',
  };
}
/** @typedef {ReturnType<typeof createWorld>} World */
