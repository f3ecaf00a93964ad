/*
 * Grants, renews and ends the logins of members over HTTP. A client first trades its signed device
 * details for a handshake token, and the login routes then ask for that token. Codes and mailed
 * links wait in the shared members store until verifyPhone or verifyEmail redeems them, and every
 * successful login ends in members.loginReply. Later requests show a member, refresh or service
 * token instead, which members.identify turns back into an account and its session.
 */
import { createCipheriv, createHmac, randomBytes } from 'node:crypto';
import { demoBuildConfig } from '../../buildConfig.mjs';
import { page, refusal, route } from '../http.mjs';
import { BANNED_NUMBER, CLOSED_NUMBERS, CODES } from '../members.mjs';
import { bearer, readToken, signToken } from '../tokens.mjs';

/** @typedef {import('../http.mjs').Context} Context */

const MAX_CLOCK_DIFFERENCE_SECONDS = 600;
/**
 * captchaInfo lets a number through while fewer codes than this were sent: counts 0 and 1 pass,
 * from 2 on it gets the captcha link. sendCode counts only codes for logging in.
 */
const CODES_BEFORE_CAPTCHA = 2;
/**
 * Read once, before any origin is known, so the key must not depend on the origin: clients sign
 * with the key of a config built for the real one.
 */
const handshakeKey = demoBuildConfig('').AUTH_API_SECRET_KEY;

/** @param {import('../http.mjs').Handler} handler for requests that follow a handshake */
const afterHandshake = (handler) => (/** @type {Context} */ context) =>
  readToken(bearer(context.headers))?.kind === 'handshake'
    ? handler(context)
    : refusal(401, CODES.invalidHandshake);

/** @param {Context} context */
function authorize({ headers, world }) {
  // The order of the names must match the variables on the left. Node gives header names in lower
  // case, and a missing header becomes an empty string.
  const [device, app, version, timestamp, given] = [
    'x-zelo-device-id',
    'x-zelo-app-id',
    'x-zelo-app-version',
    'x-zelo-timestamp',
    'x-zelo-signature',
  ].map((name) => String(headers[name] ?? ''));
  // The client must join the same four values in this order: "d1", "web", "2.0" and "1700000000"
  // are signed as "d1-web-2.0-1700000000".
  const expected = createHmac('sha256', handshakeKey)
    .update(`${device}-${app}-${version}-${timestamp}`)
    .digest('hex');
  if (!device || given !== expected) return refusal(400, CODES.invalidHandshake);
  // Both sides count in seconds, and a clock may be off either way: 600 passes, 601 does not. As
  // the signature is checked first, this refusal tells the client that only its clock is wrong.
  if (Math.abs(Date.now() / 1000 - Number(timestamp)) > MAX_CLOCK_DIFFERENCE_SECONDS) {
    return refusal(400, CODES.clockOutOfSync);
  }
  return { accessToken: signToken({ kind: 'handshake', device }, world.members.lifetimes.handshake) };
}

/** @param {Context} context */
function authenticate({ body, world: { members } }) {
  const method = String(body.method);
  const given = String(body.authId ?? '');
  // Apple logins send JSON text as authId; its id_token identifies the login, and first_name names
  // a new account.
  const apple = method === 'apple' ? JSON.parse(given) : undefined;
  const authId = apple ? String(apple.id_token) : given;
  const account = members.findByLogin(method, authId);
  if (method === 'email') {
    if (!account) return refusal(404, CODES.accountNotFound);
    // An account made through a code or a social login has no password. Without the first test, a
    // request that leaves out authSecret would match it, undefined against undefined.
    if (!account.password || account.password !== body.authSecret) return refusal(401, CODES.wrongPassword);
    return members.loginReply(account);
  }
  // Phone numbers are refused here even if an account has them, because they log in with a code
  // through verifyPhone.
  if (!authId || !['google', 'facebook', 'apple'].includes(method)) return refusal(400, CODES.wrongPassword);
  return members.loginReply(
    account ??
      members.create({
        nickname: apple?.first_name ?? '',
        logins: [{ method: /** @type {'google'} */ (method), authId, verified: true }],
      }),
  );
}

/** @param {Context} context */
function requestCode({ body, world: { members } }, isAnew = false) {
  const authId = String(body.authId ?? '');
  if (body.method === 'email') {
    // Sent whether or not the address has an account; verifyEmail creates one when the link comes
    // back.
    members.sendMail(authId, 'login', '登入 Zelo');
    return { success: true };
  }
  const closed = CLOSED_NUMBERS.get(authId);
  if (closed) return refusal(403, closed);
  // Asked for anew, a code is for what the last one was for.
  const pending = isAnew
    ? members.listCodes().find(({ number, used }) => number === authId && !used)
    : undefined;
  // Codes are listed newest first, so the latest unused one decides. If that was to bind a phone
  // to account 810002, the new code does the same; as a plain login code it would open the
  // number's own account instead.
  members.sendCode(authId, pending?.purpose ?? 'authenticate', pending?.accountId);
  return { success: true };
}

/** @param {Context} context */
function verifyPhone({ body, world: { members } }) {
  const number = String(body.authId ?? '');
  // This uses the code up, so after any refusal below the member needs a new one.
  const pending = members.redeemCode(number, String(body.token ?? ''));
  if (!pending) return refusal(400, CODES.codeNotFoundOrUsed);
  if (number === BANNED_NUMBER) return refusal(403, CODES.accountIsBanned);
  const owner = members.findByLogin('phone', number);
  if (pending.purpose === 'authenticate') {
    return members.loginReply(owner ?? members.create({ logins: [members.phoneLogin(number)] }));
  }

  // From here on the account is the one that asked for the code, which may differ from the
  // number's owner.
  const account = members.accounts.get(Number(pending.accountId));
  if (!account) return refusal(404, CODES.accountNotFound);
  const hasPhone = account.logins.some(({ method }) => method === 'phone');
  if (pending.purpose === 'merge') {
    if (hasPhone) return refusal(409, CODES.alreadyHasPhone);
    if (!owner) return refusal(404, 30016);
    // The number's owner stays and the asking account is deleted, so the reply must log the member
    // in as the owner.
    members.merge(owner, account);
    return members.loginReply(owner);
  }
  // An account may confirm a number it already has; only another owner is a conflict. The line
  // after replaces the old phone login, which keeps one phone to an account.
  if (owner && owner !== account) return refusal(409, CODES.phoneIsBound);
  account.logins = [...account.logins.filter(({ method }) => method !== 'phone'), members.phoneLogin(number)];
  return members.loginReply(account);
}

/** @param {Context} context */
function verifyEmail({ body, world: { members } }) {
  const claims = members.redeemLink(body.token);
  if (!claims) return refusal(400, CODES.codeNotFoundOrUsed);
  const address = String(claims.address);
  const owner = members.findByLogin('email', address);
  if (claims.purpose === 'login') {
    return members.loginReply(
      owner ?? members.create({ logins: [{ method: 'email', authId: address, verified: true }] }),
    );
  }
  // Other links carry in sub the account they were mailed for. The default of sendMail, 0, finds
  // none, as ids start above 810000.
  const account = members.accounts.get(Number(claims.sub));
  if (!account) return refusal(404, CODES.accountNotFound);
  if (owner && owner !== account) return refusal(409, CODES.addressInUse);
  account.logins = [
    ...account.logins.filter(({ method }) => method !== 'email'),
    { method: 'email', authId: address, verified: true },
  ];
  return members.loginReply(account);
}

/** @param {Context} context */
function refresh({ body, world: { members } }) {
  const member = members.identify(body.refreshToken, 'refresh');
  // Passing the session on keeps its id in the new tokens, so ending the session later stops them
  // too.
  return member ? members.loginReply(member.account, member.session) : refusal(401, CODES.tokenInvalid);
}

/**
 * Computed from the id each time, so the key handed out as refresh_response_key is the one
 * refreshAdIdentity encrypts with. AES-256 needs exactly 32 bytes.
 */
const adIdentityKey = (/** @type {number} */ accountId) => Buffer.alloc(32, accountId);

/** What ad networks know a member by. @param {number} accountId @param {Context['world']['members']} members */
const adIdentity = (accountId, members) => ({
  advertising_token: `demo-${accountId}`,
  refresh_token: members.serviceToken(accountId, 'uid2'),
  refresh_response_key: adIdentityKey(accountId).toString('base64'),
  identity_expires: Date.now() + 86_400_000,
  refresh_from: Date.now() + 3_600_000,
  refresh_expires: Date.now() + 30 * 86_400_000,
});

/** The answer is a nonce, the encrypted text and its tag, all in base64. @param {Context} context */
function refreshAdIdentity({ body, world: { members } }) {
  const member = members.identify(body.raw, 'service', { allowExpired: true });
  if (!member) return refusal(400, CODES.tokenInvalid);
  const { accountId } = member.account;
  const reply = { status: 'success', body: adIdentity(accountId, members) };
  // The key stays the same for an account, and GCM must not repeat a nonce under one key, so each
  // reply draws its own.
  const nonce = randomBytes(12);
  const cipher = createCipheriv('aes-256-gcm', adIdentityKey(accountId), nonce);
  const text = [cipher.update(JSON.stringify(reply)), cipher.final()];
  // The tag exists only after cipher.final(). The reader cuts 12 bytes off the front and 16 off
  // the end: 300 bytes of JSON make 328, or 440 characters of base64.
  return page(Buffer.concat([nonce, ...text, cipher.getAuthTag()]).toString('base64'), 'text/plain');
}

/** A member token that has run out still stands for its session here: this is how it is renewed. @param {Context} context */
function generateTokens({ body, world: { members } }) {
  const member = members.identify(body.userJwt, 'member', { allowExpired: true });
  if (!member) return refusal(401, CODES.tokenInvalid);
  const { account, session } = member;
  const scope = Array.isArray(body.scope) ? body.scope.map(String) : [];
  const tokens = members.memberTokens(account, session);
  // Every name asked for first gets a plain service token; the steps below then replace the three
  // that need another shape. A scope of "comment" and "userJwt" ends with one token for the first,
  // and a member and a refresh token for the second.
  const items = Object.fromEntries(
    scope.map((service) => [service, { token: members.serviceToken(account.accountId, service) }]),
  );
  if (items.userJwt)
    Object.assign(items, { userJwt: { token: tokens.member, refreshToken: tokens.refreshToken } });
  if (items.notificationCenterV8) {
    const feeds = ['userfeed', 'promptfeed'].map((feed) => [
      feed,
      members.serviceToken(account.accountId, feed),
    ]);
    Object.assign(items, { notificationCenterV8: Object.fromEntries(feeds) });
  }
  if (items.uid2) Object.assign(items, { uid2: adIdentity(account.accountId, members) });
  return { items };
}

/** @param {Context} context */
function captchaInfo({ query, origin, world: { members } }) {
  const phone = query.get('phone');
  const sent = members.codeCounts.get(String(phone)) ?? 0;
  const bypass = sent < CODES_BEFORE_CAPTCHA;
  return {
    bypass,
    bypassedToken: bypass ? signToken({ kind: 'captcha', phone }, 300) : '',
    link: bypass ? '' : `${origin}/web/captcha?phone=${encodeURIComponent(String(phone))}`,
  };
}

/**
 * afterHandshake expects the handshake token as the bearer, so routes that read a member token
 * from there go without it, while refreshToken takes its token from the body.
 */
export const authorizationRoutes = [
  route('POST', '/uid2/v2/token/refresh', refreshAdIdentity),
  route('POST', '/auth/v2/authorize', authorize),
  route('POST', '/auth/v2/authenticate', afterHandshake(authenticate)),
  route(
    'POST',
    '/auth/v2/auth/requestOtp',
    afterHandshake((context) => requestCode(context, true)),
  ),
  route(
    'POST',
    '/auth/api/v3/requestOtp',
    afterHandshake((context) =>
      readToken(context.body.bypassedToken ?? context.body.captchaToken)?.kind === 'captcha'
        ? requestCode(context)
        : refusal(400, 40001),
    ),
  ),
  route(
    'POST',
    '/auth/v2/forgetPassword',
    afterHandshake(({ body, world: { members } }) => {
      const address = String(body.authId ?? '');
      const account = members.findByLogin('email', address);
      if (!account) return refusal(404, CODES.accountNotFound);
      // The account id travels in the link, where verifyEmail reads it as sub.
      members.sendMail(address, 'password', '重設 Zelo 密碼', account.accountId);
      return { success: true };
    }),
  ),
  route(
    'POST',
    '/auth/v2/verifyOtp',
    afterHandshake((context) =>
      context.body.method === 'phone' ? verifyPhone(context) : verifyEmail(context),
    ),
  ),
  route('POST', '/auth/v2/refreshToken', afterHandshake(refresh)),
  route('POST', '/auth/v2/auth/generateTokens', generateTokens),
  route('GET', '/auth/v2/comment/accessToken', ({ world: { members } }) => ({
    accessToken: signToken({ kind: 'comment-app' }, members.lifetimes.service),
  })),
  route('GET', '/auth/api/v3/captcha/info', captchaInfo),
  route('GET', '/auth/api/v3/session/status', ({ headers, world: { members } }) =>
    members.identify(bearer(headers), 'member', { allowExpired: true })
      ? { logoutRequired: false }
      : refusal(401, CODES.tokenInvalid),
  ),
  route('DELETE', '/auth/api/v3/session', ({ headers, world: { members } }) => {
    // An expired token can still log out, and a session that has already ended gets the same
    // success.
    const member = members.identify(bearer(headers), 'member', { allowExpired: true });
    if (member) members.endSession(member.session);
    return { success: true };
  }),
  route('GET', '/accounts/v2/member/status', ({ headers, world: { members } }) =>
    members.identify(bearer(headers), 'member')
      ? { accountStatus: 1, forceLogout: false }
      : { accountStatus: 0, forceLogout: false },
  ),
];
