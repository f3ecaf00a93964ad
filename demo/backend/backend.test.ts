/*
 * Runs the demo back end and tests it over HTTP: feed paging, login by code, token renewal,
 * merging of accounts and control over replies. One server serves the whole file and is reset
 * before each test, so tests share no state but must run one after another. Small helpers wrap
 * fetch, sign the handshake and take codes from the inbox, as a client with a phone at hand would.
 */
import { createHmac } from 'node:crypto';
import { startBackendForTests, type TestBackend } from './startForTests';

type Refusal = { errors: number[] };
type FeedPage = {
  items: { type: string; id?: number; data: { sourceId?: number } }[];
  nextOffset: number | null;
};
type LoginReply = { firstName: string; logins: { method: string }[]; tokens: { member: string } };
type Inbox = { codes: { code: string; purpose: string }[] };

let backend: TestBackend;
beforeAll(async () => {
  backend = await startBackendForTests();
});
afterAll(() => backend.close());
beforeEach(() => backend.reset());

/**
 * Expects a JSON body in every reply, errors included. The body type defaults to a refusal, so
 * successful calls name their own. Without a token no authorization header is added.
 */
async function call<Body = Refusal>(path: string, { token, ...init }: RequestInit & { token?: string } = {}) {
  const headers = { ...init.headers, ...(token && { authorization: `Bearer ${token}` }) };
  const reply = await fetch(`${backend.origin}${path}`, { ...init, headers });
  return { status: reply.status, body: (await reply.json()) as Body };
}

const post = <Body = Refusal>(path: string, fields: object, token?: string) =>
  call<Body>(path, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(fields),
    token,
  });

/**
 * The signature covers device, app, version and time joined by hyphens, and the headers repeat the
 * same four values. Change one in only one place and the two no longer agree. The time is in whole
 * seconds.
 */
async function handshake(): Promise<string> {
  const time = String(Math.floor(Date.now() / 1000));
  const signature = createHmac('sha256', backend.buildConfig.AUTH_API_SECRET_KEY)
    .update(`device-app-10000-${time}`)
    .digest('hex');
  const { body } = await call<{ accessToken: string }>('/auth/v2/authorize', {
    method: 'POST',
    headers: {
      'x-zelo-device-id': 'device',
      'x-zelo-app-id': 'app',
      'x-zelo-app-version': '10000',
      'x-zelo-timestamp': time,
      'x-zelo-signature': signature,
    },
  });
  return body.accessToken;
}

const inbox = async () => (await call<Inbox>('/inbox?format=json')).body;

/**
 * Walks the whole login: the captcha reply's token allows the request for a code, the inbox yields
 * the code, and verifying it logs in. Each of the two posts uses a fresh handshake token. Taking
 * the first inbox entry relies on the newest code being listed first.
 */
async function loginByPhone(number: string) {
  const captcha = await call<{ bypassedToken: string }>(
    `/auth/api/v3/captcha/info?phone=${encodeURIComponent(number)}`,
  );
  const { bypassedToken } = captcha.body;
  const request = { authId: number, method: 'phone', bypassedToken };
  expect((await post('/auth/api/v3/requestOtp', request, await handshake())).status).toBe(200);
  const { code } = (await inbox()).codes[0];
  return post<LoginReply>(
    '/auth/v2/verifyOtp',
    { authId: number, method: 'phone', token: code },
    await handshake(),
  );
}

test('pages of a feed meet without gaps or repeats', async () => {
  const ids: string[] = [];
  let offset: number | null = null;
  // The first request carries no offset; each later one uses the offset the previous page gave,
  // until that is null.
  do {
    const query: string = offset === null ? '' : `?offset=${offset}`;
    const { body } = await call<FeedPage>(`/site-gateway/v2/rfeed${query}`);
    // The type is part of the key, so items of different types with the same number do not count
    // as repeats. Items without an id fall back to their source's.
    ids.push(...body.items.map((item) => `${item.type} ${item.id ?? item.data.sourceId}`));
    offset = body.nextOffset;
  } while (offset !== null);
  // Guards against a feed that stops early, which would pass the check for repeats with ease.
  expect(ids.length).toBeGreaterThan(300);
  expect(new Set(ids).size).toBe(ids.length);
});

test('a code works once, and a member token that has run out is renewed for the same session only', async () => {
  // A lifetime of -1 makes the token expired as soon as it is issued, so the 401 below needs no
  // waiting.
  await backend.control({ tokenLifetimes: { member: -1 } });
  const { body } = await loginByPhone('+85261234567');
  expect(body.firstName).toBe('樂兒');
  const { member } = body.tokens;
  expect((await call('/membership/member/profile_extra', { token: member })).status).toBe(401);

  await backend.control({ tokenLifetimes: { member: 60 } });
  // The expired token is refused for the profile but still accepted here, in exchange for one that
  // lasts 60 seconds.
  const renewed = await post<{ items: { userJwt: { token: string } } }>('/auth/v2/auth/generateTokens', {
    userJwt: member,
    scope: ['userJwt'],
  });
  const { token } = renewed.body.items.userJwt;
  expect(
    (await call<{ nickname: string }>('/membership/member/profile_extra', { token })).body.nickname,
  ).toBe('樂兒');

  // No new code has been requested, so this is the one already spent at login.
  const { code } = (await inbox()).codes[0];
  const again = { authId: '+85261234567', method: 'phone', token: code };
  expect((await post('/auth/v2/verifyOtp', again, await handshake())).body.errors).toEqual([30003]);

  // The renewed token has not run out, so the refusal that follows comes from the ended session.
  await call('/auth/api/v3/session', { method: 'DELETE', token });
  expect((await post('/auth/v2/auth/generateTokens', { userJwt: token, scope: [] })).status).toBe(401);
});

test('a number in use can be bound by merging the accounts', async () => {
  const secret = { method: 'google', authId: 'somebody new' };
  const { body } = await post<LoginReply>('/auth/v2/authenticate', secret, await handshake());
  const { member } = body.tokens;
  const number = '+85291234567';
  const bind = { authId: number, method: 'phone', isCheckUsed: '1' };
  // The number already has an account, so a plain bind is refused; the merge request after it
  // sends a code for the same number.
  expect((await post('/membership/member/requestOtp/bind', bind, member)).body.errors).toEqual([40013]);

  await post('/membership/member/requestOtp/merge', { authId: number }, member);
  const { code, purpose } = (await inbox()).codes[0];
  expect(purpose).toBe('merge');
  const merged = await post<LoginReply>(
    '/auth/v2/verifyOtp',
    { authId: number, method: 'phone', token: code },
    await handshake(),
  );
  expect(merged.body.logins.map(({ method }) => method)).toEqual(['phone', 'google']);
});

test('replies can be refused, held back and let go in another order', async () => {
  await backend.control({ path: '/newsfeed/feed/hot', status: 503, times: 1 });
  expect((await call('/newsfeed/feed/hot')).status).toBe(503);
  expect((await call('/newsfeed/feed/hot')).status).toBe(200);

  // Holds back two matching replies and then lets them go in reverse order.
  await backend.control({ path: '/newsfeed/feed/category/*', reverse: 2 });
  const order: string[] = [];
  const ask = (id: string) => call(`/newsfeed/feed/category/${id}`).then(() => order.push(id));
  const first = ask('2');
  const held = async () => (await call<{ held: object[] }>('/__control')).body.held;
  // Polls until the first request is held. Without this wait, '3' might reach the server before
  // '2', and the reversed order would come out the other way round.
  while ((await held()).length === 0);
  await Promise.all([first, ask('3')]);
  expect(order).toEqual(['3', '2']);

  await backend.control({ path: '/newsfeed/menus/1', hold: true, id: 'menu' });
  let answered = false;
  const menu = call('/newsfeed/menus/1').then(() => {
    answered = true;
  });
  // A full round trip to another menu gives the held reply time to slip out, were the hold not
  // working; it also shows that the rule covers only its own path.
  await call('/newsfeed/menus/2');
  expect(answered).toBe(false);
  await backend.control({ remove: 'menu' });
  await menu;
});
