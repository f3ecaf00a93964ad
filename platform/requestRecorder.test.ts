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
  startRequestRecorder();

  const url = `https://auth.example/login/${JWT}?otp=123456&user_id=reader-secret&lang=zh`;
  const response = await fetch(url, {
    method: 'POST',
    headers: { Authorization: 'Bearer header-secret', Accept: 'application/json' },
    body: JSON.stringify({ password: 'password-secret', verifyCode: '654321', email: 'a@example.com' }),
  });

  expect(await response.json()).toEqual(reply);
  expect(send.mock.calls[0][0]).toBe(url);
  await new Promise((resolve) => setTimeout(resolve, 10));
  const log = JSON.stringify(getRecordedRequests());
  expect(log).not.toMatch(/secret|123456|654321|eyJ/);
  expect(log).toContain('小明');
  expect(log).toContain('lang=zh');
  expect(log).toContain('a@example.com');
});

test.each([
  ['c2lnbmVkLWFjY291bnQ=', '••••••'],
  ['"c2lnbmVkLWFjY291bnQ"', '••••••'],
  ['{"accountId":"810001"}', '{"accountId":"810001"}'],
])("a body that is nothing but a token isn't kept: %s", (body, kept) => {
  expect(maskBody(body)).toBe(kept);
});
