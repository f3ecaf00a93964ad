/*
 * Runs the client against a real HTTP server on the loopback address, so the assertions are about
 * what went over the wire. The server notes each request in `requests` and picks its answer from
 * words in the URL: `status/503` sets the status, `text` gives a body that isn't JSON, `silent`
 * gives no answer at all. Server and client are shared, while `requests` is emptied before each
 * test, so index 0 is the test's own first request.
 */
import { createServer, type IncomingMessage, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { createHttpClient, type HttpClient } from './httpClient';

let server: Server;
let client: HttpClient;
let baseURL: string;
let requests: { method?: string; url?: string; headers: IncomingMessage['headers']; body: string }[];

beforeAll(async () => {
  server = createServer(async (request, reply) => {
    let body = '';
    for await (const chunk of request) body += chunk;
    requests.push({ method: request.method, url: request.url, headers: request.headers, body });
    const status = Number(/status\/(\d+)/.exec(request.url ?? '')?.[1] ?? 200);
    if (request.url?.includes('silent')) return;
    reply.writeHead(status).end(request.url?.includes('text') ? 'not json' : '{"errors":[7]}');
  });
  // Port 0 lets the system choose a free port, which is known only once the server listens.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  baseURL = `http://127.0.0.1:${(server.address() as AddressInfo).port}/api/`;
  client = createHttpClient({ baseURL, headers: { 'X-Own': 'a' }, timeout: 2000 });
});

beforeEach(() => {
  requests = [];
});

afterAll(() => {
  // Ends the connections that the `silent` requests or keep-alive may have left open; `close`
  // alone would wait for those in use.
  server.closeAllConnections();
  server.close();
});

test('query members without a value are not sent, zero is', async () => {
  const result = await client.get('/feed', {
    offset: 0,
    next: null,
    since: undefined,
    q: '港 &',
    ids: [1, 2],
  });
  expect(requests[0].url).toBe(`/api/feed?offset=0&q=${encodeURIComponent('港 &')}&ids=1&ids=2`);
  expect(requests[0].headers['x-own']).toBe('a');
  expect(result).toMatchObject({ ok: true, status: 200, problem: null, data: { errors: [7] } });
});

test('bodies are sent as JSON or as a form', async () => {
  const form = new FormData();
  form.append('name', 'value');
  await client.post('json', { a: 1 });
  await client.put('form', form);
  expect(requests[0]).toMatchObject({ method: 'POST', body: '{"a":1}' });
  expect(requests[0].headers['content-type']).toContain('application/json');
  // The boundary comes from `fetch`: the client sets no Content-Type for a form, since it couldn't
  // know it.
  expect(requests[1].headers['content-type']).toContain('multipart/form-data; boundary=');
  expect(requests[1].body).toContain('name="name"');
});

test.each([
  ['status/404', 404, 'CLIENT_ERROR', { errors: [7] }],
  ['status/503/text', 503, 'SERVER_ERROR', 'not json'],
])('%s is a failed result with its body', async (path, status, problem, data) => {
  expect(await client.get(path)).toMatchObject({ ok: false, status, problem, data });
});

test('a request without a reply fails without throwing', async () => {
  const aborter = new AbortController();
  const cancelled = client.get('silent', undefined, { signal: aborter.signal });
  // The abort listener is in place already, because `get` runs up to its `fetch` before it
  // returns.
  aborter.abort();
  expect((await cancelled).problem).toBe('CANCEL_ERROR');
  expect((await client.get('silent', undefined, { timeout: 30 })).problem).toBe('TIMEOUT_ERROR');
  const closed = createHttpClient({ baseURL: 'http://127.0.0.1:1' });
  expect(await closed.get('x')).toMatchObject({ ok: false, status: undefined });
});
