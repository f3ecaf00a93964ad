import { configureStore, type Middleware } from '@reduxjs/toolkit';
import { notificationCenterApi } from '../engagement/notificationCenter/notificationCenterApi';
import { bookmarkApi } from '../personal/bookmarkApi';
import { listenerMiddleware } from '../shell/store/listenerMiddleware';
import { rootReducer } from '../shell/store/rootReducer';
import { reactionApi } from '../stories/reactionApi';
import { accountsApi } from './accountsApi';
import { authApi } from './authApi';
import { membershipApi } from './membershipApi';

interface SentRequest {
  /** Method and path, such as "POST /v2/authenticate". */
  call: string;
  headers: Headers;
  query: Record<string, string>;
  /** The fields of a form or of a JSON body. */
  fields: Record<string, unknown>;
}

interface FakeReply {
  status?: number;
  body?: unknown;
  /** Instead of a body, for a reply that isn't JSON. */
  text?: string;
}
type Answer = FakeReply | ((request: SentRequest) => FakeReply | Promise<FakeReply>);

async function readFields(request: Request): Promise<Record<string, unknown>> {
  const type = request.headers.get('content-type') ?? '';
  if (type.endsWith('urlencoded')) return Object.fromEntries(new URLSearchParams(await request.text()));
  if (type.startsWith('multipart/form-data')) {
    const form = (await request.formData()) as unknown as Iterable<[string, unknown]>;
    return Object.fromEntries(form);
  }
  const text = await request.text();
  return text ? JSON.parse(text) : {};
}

/** Stands in for the network: answers by method and path, anything unknown with an empty success. */
export function fakeServices(answers: Record<string, Answer>) {
  const sent: SentRequest[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (input, init) => {
    const request = input instanceof Request ? input : new Request(input, init);
    const { pathname, searchParams } = new URL(request.url);
    const entry: SentRequest = {
      call: `${request.method} ${pathname}`,
      headers: request.headers,
      query: Object.fromEntries(searchParams),
      fields: await readFields(request),
    };
    sent.push(entry);
    const answer = answers[entry.call] ?? {};
    const reply = typeof answer === 'function' ? await answer(entry) : answer;
    request.signal.throwIfAborted();
    const { status = 200, body = {}, text = JSON.stringify(body) } = reply;
    return new Response(text, { status });
  });
  return { sent, count: (call: string) => sent.filter((request) => request.call === call).length };
}

const serviceApis = [authApi, membershipApi, accountsApi, bookmarkApi, notificationCenterApi, reactionApi];
const stores: { dispatch(action: { type: string }): unknown }[] = [];

afterAll(async () => {
  // Ends the timers that keep unused replies.
  for (const { dispatch } of stores) {
    for (const { reducerPath } of serviceApis) dispatch({ type: `${reducerPath}/resetApiState` });
  }
  // The API objects write their last subscriptions into the store half a second later.
  await new Promise((resolve) => setTimeout(resolve, 600));
});

export function createSessionStore() {
  const actions: string[] = [];
  const recordActions: Middleware = () => (next) => (action) => {
    actions.push((action as { type: string }).type);
    return next(action);
  };
  const store = configureStore({
    reducer: rootReducer,
    middleware: (getDefault) =>
      getDefault({ serializableCheck: false, immutableCheck: false }).concat(
        listenerMiddleware.middleware,
        ...serviceApis.map(({ middleware }) => middleware),
        recordActions,
      ),
    // The default waits for a frame, which may come after the test has ended.
    enhancers: (getDefault) => getDefault({ autoBatch: { type: 'tick' } }),
  });
  stores.push(store);
  return { ...store, actions };
}

const encodeJwt = (payload: object) =>
  ['header', payload, 'signature'].map((part) => btoa(JSON.stringify(part)).replace(/=+$/, '')).join('.');

/** What the authorization service answers to a login of this account. */
export function loginReply(accountId: number, refreshToken = `refresh-${accountId}`, methods: string[] = []) {
  const exp = Math.floor(Date.now() / 1000) + 3600;
  return {
    accountId,
    logins: methods.map((method) => ({ method, authId: `${method}-${accountId}`, verified: true })),
    tokens: { member: encodeJwt({ exp, sub: accountId }), refreshToken },
  };
}

/** A promise settled from outside, for replies that arrive late. */
export function createGate() {
  let open = () => {};
  const opened = new Promise<void>((resolve) => {
    open = resolve;
  });
  return { open, opened };
}

/** In many short steps: one long wait is over at once when the machine has kept the whole process waiting. */
export async function flushReplies() {
  for (let step = 0; step < 25; step += 1) await new Promise((resolve) => setTimeout(resolve, 2));
}
