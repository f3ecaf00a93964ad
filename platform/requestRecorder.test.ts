/*
 * Checks what the request recorder keeps of requests and replies. The first two tests put their
 * own `fetch` or XMLHttpRequest in place, start the recorder, send requests and search the log for
 * what must and mustn't be there. The others call `maskBody` directly, for its results and for its
 * speed on long texts.
 */
import { getRecordedRequests, maskBody, startRequestRecorder } from './requestRecorder';

const JWT = 'eyJhbGciOiJIUzI1NiJ9.eyJhIjoxfQ.c2lnbmF0dXJl';

test('no secret of a request or its reply is kept', async () => {
  const reply = {
    accessToken: 'service-secret',
    items: [{ name: 'comment', jwt: 'jwt-secret' }],
    nickname: '小明',
  };
  const send = jest.fn(
    async (_input: RequestInfo | URL, _init?: RequestInit) =>
      new Response(JSON.stringify(reply), {
        headers: { 'content-type': 'application/json', 'set-cookie': 'sid=cookie-secret' },
      }),
  );
  globalThis.fetch = send;
  // Started once the mock is in place, so that the recorder works on this `fetch`.
  startRequestRecorder();

  // Holds secrets in the path and in two parameters, next to `lang`, which has to stay readable.
  const url = `https://auth.example/login/${JWT}?otp=123456&user_id=reader-secret&lang=zh`;
  const response = await fetch(url, {
    method: 'POST',
    headers: { Authorization: 'Bearer header-secret', Accept: 'application/json' },
    body: JSON.stringify({ password: 'password-secret', verifyCode: '654321', email: 'a@example.com' }),
  });
  // The second request is a Request object with a form, where the first was an address with JSON
  // text.
  const form = new FormData();
  form.append('authId', 'provider-secret');
  form.append('method', 'google');
  await fetch(new Request(url, { method: 'POST', body: form }));

  // Masking concerns the log alone: the caller gets the whole reply, and the address is sent
  // unchanged.
  expect(await response.json()).toEqual(reply);
  expect(send.mock.calls[0][0]).toBe(url);
  // Leaves time for recording that goes on after the fetches have been answered.
  await new Promise((resolve) => setTimeout(resolve, 10));
  const log = JSON.stringify(getRecordedRequests());
  expect(log).not.toMatch(/secret|123456|654321|eyJ/);
  // The last four characters of the header stay, and "cret" doesn't match the search for "secret"
  // above.
  expect(log).toMatch(/"authorization":"\*+cret"/);
  expect(log).toContain('小明');
  expect(log).toContain('lang=zh');
  expect(log).toContain('google');
  expect(log).toContain('a@example.com');
});

test('a request without fetch is recorded too, and one that fetch itself sends so only once', async () => {
  // Replies within `send` itself, so the test can read the log without waiting.
  class PhoneRequest extends EventTarget {
    status = 0;
    responseType = '';
    responseText = '';
    open() {}
    setRequestHeader() {}
    getAllResponseHeaders = () => 'content-type: application/json\r\nx-note: token=a\r\n';
    send() {
      this.status = 200;
      this.responseText = JSON.stringify({ next: 'https://a.example/?token=reply-secret&page=2' });
      this.dispatchEvent(new Event('loadend'));
    }
  }
  globalThis.XMLHttpRequest = PhoneRequest as never;
  const request = (url: string) => {
    const xhr = new XMLHttpRequest();
    xhr.open('post', url);
    xhr.setRequestHeader('x-search-api-key', 'key-secret');
    xhr.send('{"query":"天氣"}');
  };
  // A `fetch` that sends through XMLHttpRequest, so one call passes both places where requests are
  // recorded.
  globalThis.fetch = async (input) => {
    request(String(input));
    return new Response('');
  };
  // Loads a fresh recorder, as the one imported above was started in the first test and has its
  // own log.
  jest.isolateModules(() => {
    const recorder = require('./requestRecorder') as typeof import('./requestRecorder');
    recorder.startRequestRecorder();
    request('https://search.example/1');
    fetch('https://api.example/2');
    // The newest request comes first. An empty rest shows that the one sent by `fetch` wasn't
    // recorded twice.
    const [second, first, ...others] = recorder.getRecordedRequests();
    expect(others).toEqual([]);
    expect(second.url).toBe('https://api.example/2');
    expect(first).toMatchObject({ method: 'POST', status: 200, requestBody: '{"query":"天氣"}' });
    expect(first.responseBody).toContain('page=2');
    expect(JSON.stringify(first)).not.toContain('secret');
  });
});

test.each([
  ['c2lnbmVkLWFjY291bnQ=', '••••••'],
  ['"c2lnbmVkLWFjY291bnQ"', '••••••'],
  ['{"accountId":"810001"}', '{"accountId":"810001"}'],
])("a body that is nothing but a token isn't kept: %s", (body, kept) => {
  expect(maskBody(body)).toBe(kept);
});

test.each([
  ['no pairs', '天氣晴朗 '.repeat(40_000)],
  ['no addresses', `${'a.'.repeat(100_000)}!`],
])('a long text that holds %s takes no long time', (_what, text) => {
  const startedAt = performance.now();
  // Both texts have about 200,000 characters, so this also checks that a long body is cut.
  expect(maskBody(text)).toHaveLength(4001);
  // Work that grows with the square of the length would show here as a far longer time.
  expect(performance.now() - startedAt).toBeLessThan(1000);
});
