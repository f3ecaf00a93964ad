import { randomInt, randomUUID } from 'node:crypto';
import { createTransactions } from './content/transactions.mjs';
import { readToken, signToken, TOKEN_LIFETIMES } from './tokens.mjs';

/**
 * @typedef {object} Login a way into an account
 * @property {'email' | 'phone' | 'google' | 'facebook' | 'apple'} method
 * @property {string} authId
 * @property {boolean} verified
 * @property {string} [countryCode]
 * @property {string} [nationalNumber]
 *
 * @typedef {object} Account
 * @property {number} accountId
 * @property {string} nickname
 * @property {string} [password]
 * @property {string} avatar
 * @property {Login[]} logins
 * @property {Record<string, unknown>} profile the fields a member fills in, under the service's names
 * @property {boolean} isNewMember
 * @property {number} points
 * @property {{id: number, amount: number, created_at: string, direction: string, title: string}[]} transactions
 * @property {{code: string, codeUsedCount: number, isBeingReferred: boolean, link: string}} referral
 * @property {{itemId: string, type: string}[]} bookmarks newest first
 * @property {Record<string, number[]>} channels followed, by kind
 * @property {Map<string, Map<string, number>>} reactions target to reaction to count
 *
 * @typedef {'authenticate' | 'bind' | 'change' | 'merge'} Purpose of a one-time code
 * @typedef {{number: string, purpose: Purpose, code: string, accountId?: number, at: number, used: boolean}} PendingCode
 * @typedef {{address: string, subject: string, token: string, at: number}} Mail
 */

/** Refusals of the member services. */
export const CODES = {
  invalidHandshake: 3000,
  clockOutOfSync: 3004,
  tokenInvalid: 2001,
  accountNotFound: 11001,
  accountIsBanned: 11003,
  wrongPassword: 20003,
  codeNotFoundOrUsed: 30003,
  phoneIsBound: 30012,
  alreadyHasPhone: 30015,
  bindPhoneUsed: 40013,
  addressInUse: 52001,
  socialLoginInUse: 63004,
  lastLogin: 65005,
};

/** Numbers whose accounts are closed, with the refusal they bring. */
export const CLOSED_NUMBERS = new Map([
  ['+85260000016', 40016],
  ['+85260000017', 40017],
  ['+85260000018', 40018],
]);

/** Gets a code, but its account is refused once the code is given back. */
export const BANNED_NUMBER = '+85260000003';

const COUNTRY_CODES = ['852', '853', '886', '86', '44', '1'];

/** @param {string} number beginning with "+" @returns {Login} */
function phoneLogin(number) {
  const digits = number.replace(/\D/g, '');
  const countryCode = COUNTRY_CODES.find((code) => digits.startsWith(code)) ?? '852';
  return {
    method: 'phone',
    authId: `+${digits}`,
    verified: true,
    countryCode,
    nationalNumber: digits.slice(countryCode.length),
  };
}

/** Accounts, sessions, codes and mails; gone with the process. @param {string} origin */
export function createMembers(origin) {
  /** @type {Map<number, Account>} */
  const accounts = new Map();
  /** @type {PendingCode[]} */
  let codes = [];
  /** @type {Mail[]} */
  const mails = [];
  /** @type {Set<string>} */
  const usedLinks = new Set();
  /** @type {Set<string>} */
  const endedSessions = new Set();
  /** @type {Record<import('./tokens.mjs').TokenKind, number>} */
  const lifetimes = { ...TOKEN_LIFETIMES };
  /** Codes asked for at login so far, by number. @type {Map<string, number>} */
  const codeCounts = new Map();
  let lastId = 810_000;

  /** @param {Partial<Account> & {logins: Login[]}} fields @returns {Account} */
  function create(fields) {
    const accountId = ++lastId;
    const code = `ZELO${accountId.toString(36).toUpperCase()}`;
    /** @type {Account} */
    const account = {
      accountId,
      nickname: '',
      avatar: `${origin}/images/photo/portrait/${accountId}-400x400.svg`,
      profile: { promotion: false },
      isNewMember: true,
      points: 0,
      transactions: [],
      referral: {
        code,
        codeUsedCount: 0,
        isBeingReferred: false,
        link: `https://www.zelo.example/member/r/${code}`,
      },
      bookmarks: [],
      channels: { zone: [], category: [] },
      reactions: new Map(),
      ...fields,
    };
    accounts.set(accountId, account);
    return account;
  }

  const transactions = createTransactions(170);

  create({
    nickname: '樂兒',
    password: 'reading-2024',
    isNewMember: false,
    points: 1_580,
    transactions,
    logins: [{ method: 'email', authId: 'lokyi@zelo.example', verified: true }, phoneLogin('+85261234567')],
    profile: {
      gender: 'female',
      residence: 'hong_kong',
      district: 'sha_tin',
      date_of_birth: '1994-06',
      promotion: true,
    },
    channels: { zone: [], category: [12, 22] },
  });
  create({
    nickname: '阿明',
    isNewMember: false,
    points: 240,
    transactions: createTransactions(12),
    logins: [phoneLogin('+85291234567')],
    profile: { gender: 'male', promotion: false },
  });
  // Without a phone: points and referral codes ask for one.
  create({
    nickname: '小晴',
    password: 'reading-2024',
    isNewMember: false,
    logins: [{ method: 'email', authId: 'ching@zelo.example', verified: true }],
  });

  /** @param {string} method @param {string} authId */
  const findByLogin = (method, authId) =>
    [...accounts.values()].find(({ logins }) =>
      logins.some((login) => login.method === method && login.authId.toLowerCase() === authId.toLowerCase()),
    );

  /** @param {Account} account @param {string} [session] */
  const memberTokens = (account, session = randomUUID()) => ({
    member: signToken({ sub: account.accountId, kind: 'member', sid: session }, lifetimes.member),
    refreshToken: signToken({ sub: account.accountId, kind: 'refresh', sid: session }, lifetimes.refresh),
  });

  /** @param {number} accountId @param {string} service */
  const serviceToken = (accountId, service) =>
    signToken({ sub: accountId, kind: 'service', service }, lifetimes.service);

  /** The reply to every kind of login. @param {Account} account @param {string} [session] */
  function loginReply(account, session) {
    return {
      accountId: account.accountId,
      firstName: account.nickname,
      lastName: '',
      avatar: account.avatar,
      district: account.profile.district ?? null,
      dob: account.profile.date_of_birth ?? null,
      isSubscribed: account.profile.promotion === true,
      isNewMember: account.isNewMember,
      logins: account.logins,
      referral: account.referral,
      tokens: {
        ...memberTokens(account, session),
        comment: serviceToken(account.accountId, 'comment'),
        legacy: serviceToken(account.accountId, 'legacy'),
        getStreamV8: serviceToken(account.accountId, 'getStreamV8'),
      },
    };
  }

  /**
   * The account and session behind a token.
   * @param {unknown} token @param {string} kind @param {{allowExpired?: boolean}} [options]
   */
  function identify(token, kind, options) {
    const claims = readToken(token, options);
    if (claims?.kind !== kind || endedSessions.has(String(claims.sid))) return undefined;
    const account = accounts.get(Number(claims.sub));
    return account && { account, session: String(claims.sid) };
  }

  return {
    accounts,
    codeCounts,
    lifetimes,
    mails,
    create,
    findByLogin,
    identify,
    loginReply,
    memberTokens,
    phoneLogin,
    serviceToken,
    listCodes: () => codes,
    endSession: (/** @type {string} */ session) => endedSessions.add(session),

    /** A new code takes the place of an older one for the same number and purpose. */
    sendCode(
      /** @type {string} */ number,
      /** @type {Purpose} */ purpose,
      /** @type {number | undefined} */ accountId = undefined,
    ) {
      codes = codes.filter((other) => other.number !== number || other.purpose !== purpose);
      if (purpose === 'authenticate') codeCounts.set(number, (codeCounts.get(number) ?? 0) + 1);
      const code = String(randomInt(0, 1_000_000)).padStart(6, '0');
      codes.unshift({ number, purpose, code, accountId, at: Date.now(), used: false });
    },
    /** Takes a code out of use. */
    redeemCode(/** @type {string} */ number, /** @type {string} */ code) {
      const pending = codes.find((entry) => entry.number === number && entry.code === code && !entry.used);
      if (!pending || Date.now() - pending.at > 10 * 60_000) return undefined;
      pending.used = true;
      return pending;
    },

    sendMail(
      /** @type {string} */ address,
      /** @type {string} */ purpose,
      /** @type {string} */ subject,
      accountId = 0,
    ) {
      const token = signToken(
        { kind: 'link', purpose, address, sub: accountId, jti: randomUUID() },
        lifetimes.link,
      );
      mails.unshift({ address, subject, token, at: Date.now() });
    },
    /** Claims of a mailed link that is used for the first time. */
    redeemLink(/** @type {unknown} */ token) {
      const claims = readToken(token);
      if (claims?.kind !== 'link' || usedLinks.has(String(claims.jti))) return undefined;
      usedLinks.add(String(claims.jti));
      return claims;
    },

    /**
     * Joins two accounts. The one known by its phone number stays and takes over the other's logins,
     * points and bookmarks.
     */
    merge(/** @type {Account} */ kept, /** @type {Account} */ given) {
      const has = (/** @type {Login} */ login) => kept.logins.some(({ method }) => method === login.method);
      kept.logins.push(...given.logins.filter((login) => !has(login)));
      kept.password ??= given.password;
      kept.points += given.points;
      kept.transactions.push(...given.transactions);
      const known = new Set(kept.bookmarks.map(({ itemId }) => itemId));
      kept.bookmarks.push(...given.bookmarks.filter(({ itemId }) => !known.has(itemId)));
      accounts.delete(given.accountId);
    },
  };
}
/** @typedef {ReturnType<typeof createMembers>} Members */
