/*
 * Signs a wallet token for a caller holding the walletV2 service token, and shows two pages: the
 * balance of the account named by a wallet token in the address, and the tickets of one event
 * session. Without a valid token or a matching order the pages still answer, with a short text in
 * place of the tables.
 */
import { document, html } from '../document.mjs';
import { refusal, route } from '../http.mjs';
import { CODES } from '../members.mjs';
import { readToken, signToken } from '../tokens.mjs';
import { holdsServiceToken } from './tickets.mjs';

/** The wallet's account service and its home page. */
export const walletRoutes = [
  route('POST', '/wallet/client/user/sign', (context) =>
    holdsServiceToken(context, 'walletV2')
      ? signToken({ kind: 'wallet', sub: Number(context.body.accountId) }, 600)
      : refusal(401, CODES.tokenInvalid),
  ),
  route('GET', '/web/wallet', ({ origin, query, world: { members } }) => {
    const claims = readToken(query.get('accountIdToken'));
    // The kind test matters because service tokens carry a sub as well.
    const owner = claims?.kind === 'wallet' ? members.accounts.get(Number(claims.sub)) : undefined;
    return document(
      '錢包',
      owner
        ? `<h1>${html(owner.nickname)}的錢包</h1><img src="${origin}/images/photo/money/63011-1200x600.svg" alt="">
<table><tr><td>現金券</td><td>$120.0</td></tr><tr><td>積分</td><td>${owner.points}</td></tr></table>`
        : '<h1>錢包</h1><p>請先登入，以查看你的現金券和積分。</p>',
    );
  }),
  route('GET', '/web/tickets', ({ query, world }) => {
    const order = world.ticketOrders.find(({ sessionId }) => sessionId === query.get('event_session_id'));
    if (!order) return document('電子票', '<h1>找不到電子票</h1>');
    // Three tickets for session 42 get the codes 42-1, 42-2 and 42-3.
    const tickets = Array.from(
      { length: order.ticketCount },
      (_, index) =>
        `<tr><td>電子票 ${index + 1}</td><td class="code">${order.sessionId}-${index + 1}</td></tr>`,
    );
    return document(
      '電子票',
      `<h1>${html(order.eventName)}</h1><img src="${order.imageUrl}" alt="">
<table>${tickets.join('')}</table>`,
    );
  }),
];
