/*
 * Turns recorded requests into a HAR object that can be stringified as it is. Fields the recorder
 * doesn't supply get neutral values, so a request still waiting for its reply is exported too,
 * with status 0 and an empty body.
 */
import type { RecordedRequest } from '../../../../platform/requestRecorder';

const toPairs = (headers: Record<string, string> = {}) =>
  Object.entries(headers).map(([name, value]) => ({ name, value }));

/**
 * "/a?x=1&y" gives x with "1" and y with an empty value. Repeated names stay separate pairs, and
 * percent escapes are left as they are.
 */
const getQuery = (url: string) =>
  [...url.matchAll(/[?&]([^=&#]+)=?([^&#]*)/g)].map(([, name, value]) => ({ name, value }));

function toEntry(request: RecordedRequest) {
  const { durationMs = 0, requestBody, responseBody, responseHeaders } = request;
  const mimeType = responseHeaders?.['content-type'] ?? '';
  // The whole duration is put under wait, so the timings add up to time. postData is present only
  // if there was a request body.
  return {
    startedDateTime: new Date(request.startedAt).toISOString(),
    time: durationMs,
    request: {
      method: request.method,
      url: request.url,
      httpVersion: 'HTTP/1.1',
      cookies: [],
      headers: toPairs(request.requestHeaders),
      queryString: getQuery(request.url),
      headersSize: -1,
      bodySize: requestBody?.length ?? 0,
      ...(requestBody !== undefined && {
        postData: { mimeType: request.requestHeaders['content-type'] ?? '', text: requestBody },
      }),
    },
    response: {
      status: request.status ?? 0,
      statusText: request.error ?? '',
      httpVersion: 'HTTP/1.1',
      cookies: [],
      headers: toPairs(responseHeaders),
      content: { size: responseBody?.length ?? 0, mimeType, text: responseBody ?? '' },
      redirectURL: '',
      headersSize: -1,
      bodySize: -1,
    },
    cache: {},
    timings: { send: 0, wait: durationMs, receive: 0 },
  };
}

/** The requests as an HTTP Archive (HAR 1.2), oldest first. */
export const createHttpArchive = (requests: readonly RecordedRequest[], appVersion: string) => ({
  log: {
    version: '1.2',
    creator: { name: 'Zelo', version: appVersion },
    entries: [...requests].reverse().map(toEntry),
  },
});
