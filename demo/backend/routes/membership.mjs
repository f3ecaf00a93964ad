/*
 * Serves a member's profile, logins, referrals and bookmarks, and the closing steps of the Apple
 * sign-in. forMember, which other route modules share, turns the bearer token into an account or
 * answers 401, so the handlers behind it can rely on having one. They change that account in place
 * and reply with plain data or a refusal. Their checks come before their changes, so a refused
 * request leaves the account as it was.
 */
import { feedItem } from '../content/feeds.mjs';
import { document } from '../document.mjs';
import { Reply, refusal, route } from '../http.mjs';
import { CLOSED_NUMBERS, CODES } from '../members.mjs';
import { bearer } from '../tokens.mjs';

/** @typedef {import('../http.mjs').Context} Context */

/** @param {(context: Context, account: import('../members.mjs').Account) => unknown} handler */
export const forMember = (handler) => (/** @type {Context} */ context) => {
  const member = context.world.members.identify(bearer(context.headers), 'member');
  return member ? handler(context, member.account) : refusal(401, CODES.tokenInvalid);
};

/**
 * Used in both directions: the reply gives each of these names, with null for one that isn't set,
 * and an update stores only these, ignoring other fields of the body.
 */
const PROFILE_FIELDS = [
  'child_under_18',
  'date_of_birth',
  'district',
  'driver_license',
  'education_level',
  'gender',
  'income_level',
  'marital_status',
  'promotion',
  'residence',
];

/** @param {import('../members.mjs').Account} account */
function profileReply(account) {
  // The phone and email come from the logins, not from stored profile fields, so binding or
  // unbinding one changes the profile as well. An absent login gives empty strings.
  const phone = account.logins.find(({ method }) => method === 'phone');
  return {
    account_id: account.accountId,
    nickname: account.nickname,
    email: account.logins.find(({ method }) => method === 'email')?.authId ?? '',
    country_code: phone?.countryCode ?? '',
    phone: phone?.nationalNumber ?? '',
    avatar: account.avatar,
    referral: account.referral,
    ...Object.fromEntries(PROFILE_FIELDS.map((name) => [name, account.profile[name] ?? null])),
  };
}

/** @param {import('../members.mjs').Purpose} purpose */
const requestCode = (purpose) =>
  forMember(({ body, world: { members } }, account) => {
    const authId = String(body.authId ?? '');
    if (body.method === 'email') {
      // An address that this account already owns passes; only another owner brings a refusal. The
      // mail is sent as "bind" whatever the purpose.
      const owner = members.findByLogin('email', authId);
      if (owner && owner !== account) return refusal(409, CODES.addressInUse);
      members.sendMail(authId, 'bind', '確認你的電郵地址', account.accountId);
      return { success: true };
    }
    // Maps a number to the code it is refused with, and is asked before the owner, so a closed
    // number gives its own code even when somebody uses it.
    const closed = CLOSED_NUMBERS.get(authId);
    if (closed) return refusal(403, closed);
    const owner = members.findByLogin('phone', authId);
    // Another member's number is refused only if the caller asks for the check with "1"; otherwise
    // the code is sent all the same.
    if (body.isCheckUsed === '1' && owner && owner !== account) return refusal(409, CODES.bindPhoneUsed);
    members.sendCode(authId, purpose, account.accountId);
    return { success: true };
  });

/** @param {Context} context */
function listBookmarks({ query, world }, /** @type {import('../members.mjs').Account} */ account) {
  // The simple form lists every bookmark without paging, including those whose article isn't
  // known.
  if (query.get('type') === 'simple') {
    return { items: account.bookmarks.map(({ itemId, type }) => ({ id: itemId, type })) };
  }
  const offset = Number(query.get('offset') ?? 0);
  const end = offset + Number(query.get('limit') ?? 10);
  // The empty array makes flatMap drop bookmarks without a known article, so offsets count only
  // the articles found. With 12 found and a limit of 10, the first nextOffset is 10 and the second
  // is -1, the sign for the end.
  const found = account.bookmarks.flatMap(({ itemId }) => world.articlesById.get(itemId) ?? []);
  return {
    items: found.slice(offset, end).map((article) => feedItem(article)),
    nextOffset: end < found.length ? end : -1,
  };
}

export const membershipRoutes = [
  route(
    'GET',
    '/membership/member/profile_extra',
    forMember((_context, account) => profileReply(account)),
  ),
  route(
    'POST',
    '/membership/member/profile_extra',
    forMember(({ body }, account) => {
      if (typeof body.nickname === 'string') {
        // Matches anywhere in the name and, for the Latin word, in any case. It stands before the
        // loop so that a refused nickname stores no other field either.
        if (/admin|管理員/i.test(body.nickname)) return refusal(400, 62004);
        account.nickname = body.nickname;
        account.isNewMember = false;
      }
      // A field sent as null is stored and so clears the old value; a field left out keeps it.
      for (const name of PROFILE_FIELDS) if (name in body) account.profile[name] = body[name];
      return profileReply(account);
    }),
  ),
  route(
    'POST',
    '/membership/member/avatar',
    forMember(({ body, origin, world: { photos } }, account) => {
      const { content } = /** @type {{content?: Buffer}} */ (body.avatar ?? {});
      if (!content) return refusal(400, 400);
      // The number grows as photos are added, so a new avatar gets a new address: with 2 photos
      // stored, account 7 gets "7-3.jpg". The member image route looks photos up under this same
      // name.
      const name = `${account.accountId}-${photos.size + 1}.jpg`;
      photos.set(name, content);
      account.avatar = `${origin}/images/member/${name}`;
      return { avatar: account.avatar };
    }),
  ),
  route(
    'POST',
    '/membership/member/bind',
    forMember(({ body, world: { members } }, account) => {
      const method = /** @type {'google' | 'facebook'} */ (body.method);
      const owner = members.findByLogin(method, String(body.authId));
      if (owner && owner !== account) return refusal(409, CODES.socialLoginInUse);
      // Keeps one login per method: binding a second one replaces the first.
      account.logins = account.logins.filter((login) => login.method !== method);
      account.logins.push({ method, authId: String(body.authId), verified: true });
      return { logins: account.logins };
    }),
  ),
  route(
    'POST',
    '/membership/member/unbind',
    forMember(({ body }, account) => {
      const rest = account.logins.filter(({ method }) => method !== body.method);
      // An account must keep at least one login. A method that the account doesn't have removes
      // nothing and succeeds.
      if (rest.length === 0) return refusal(400, CODES.lastLogin);
      account.logins = rest;
      return { logins: rest };
    }),
  ),
  route('POST', '/membership/member/requestOtp/bind', requestCode('bind')),
  route('POST', '/membership/member/requestOtp/change', requestCode('change')),
  route('POST', '/membership/member/requestOtp/merge', requestCode('merge')),
  route(
    'POST',
    '/membership/member/referrals',
    forMember(({ body, world: { members } }, account) => {
      // "ERROR8001" and the like bring every refusal there is.
      const [, error] = /^ERROR(\d{4})$/.exec(String(body.code)) ?? [];
      // Needs exactly four digits and comes before any lookup, so "ERROR8001" gives 8001 whatever
      // the state of the account.
      if (error) return refusal(400, Number(error));
      const referrer = [...members.accounts.values()].find(({ referral }) => referral.code === body.code);
      // The order settles which code is told when several apply: an unknown code or the member's
      // own gives 8000, then an earlier referral 8002, then a missing phone 8003.
      if (!referrer || referrer === account) return refusal(400, 8000);
      if (account.referral.isBeingReferred) return refusal(400, 8002);
      if (!account.logins.some(({ method }) => method === 'phone')) return refusal(400, 8003);
      // This flag is what the check above reads, so an account can bring the points only once: 500
      // for itself and 1000 for the referrer.
      account.referral.isBeingReferred = true;
      account.points += 500;
      referrer.points += 1000;
      referrer.referral.codeUsedCount += 1;
      return { success: true };
    }),
  ),

  route('GET', '/membership/member/bookmark', forMember(listBookmarks)),
  route(
    'POST',
    '/membership/member/bookmark',
    forMember(({ query }, account) => {
      const itemId = String(query.get('itemId'));
      // Taking the old entry out first avoids duplicates and moves an item that is bookmarked
      // again to the front.
      account.bookmarks = account.bookmarks.filter((item) => item.itemId !== itemId);
      account.bookmarks.unshift({ itemId, type: String(query.get('type')) });
      return { success: true };
    }),
  ),
  route(
    'DELETE',
    '/membership/member/bookmark/remove',
    forMember(({ body }, account) => {
      const items = Array.isArray(body.items) ? body.items : [];
      // Stored ids are strings, so the body's are converted to match. A body without an array of
      // items removes nothing.
      const removed = new Set(items.map((item) => String(item.itemId)));
      account.bookmarks = account.bookmarks.filter(({ itemId }) => !removed.has(itemId));
      return { success: true };
    }),
  ),
  route(
    'DELETE',
    '/membership/member/bookmark/removeAll',
    forMember((_context, account) => {
      account.bookmarks = [];
      return { success: true };
    }),
  ),

  // The member service's end of the Apple sign-in: the result stands in the address of the last page.
  route('GET', '/membership/auth/apple/callback', ({ query, origin }) => {
    // Renames the name fields for the result address and turns missing values into empty strings.
    // URLSearchParams also escapes them for use in the address.
    const result = new URLSearchParams({
      id_token: query.get('id_token') ?? '',
      firstName: query.get('first_name') ?? '',
      lastName: query.get('last_name') ?? '',
    });
    return new Reply(302, null, { location: `${origin}/membership/auth/apple/result?${result}` });
  }),
  route('GET', '/membership/auth/apple/result', () => document('完成', '<h1>登入完成</h1>')),
];
