import { CANCEL } from 'redux-saga';
import { encodeText } from '../utilities/encodeText';
import { keepReply, type Shape } from '../utilities/keepShape';

export const DEFAULT_TIMEOUT_MS = 10000;

type ApiProblem =
  | 'CLIENT_ERROR'
  | 'SERVER_ERROR'
  | 'TIMEOUT_ERROR'
  | 'CONNECTION_ERROR'
  | 'NETWORK_ERROR'
  | 'UNKNOWN_ERROR'
  | 'CANCEL_ERROR';

type HttpMethod = 'GET' | 'POST' | 'PUT' | 'DELETE';
type HttpHeaders = Record<string, string>;
type QueryValue = string | number | boolean | null | undefined;
/** Members that are null or undefined are not sent; a list is sent as one member per item. */
type QueryParams = object;

interface ApiRequestConfig {
  headers?: HttpHeaders;
  /** Query members of a request whose second argument is its body. */
  params?: QueryParams;
  /** Body of a DELETE. */
  data?: unknown;
  signal?: AbortSignal;
  timeout?: number;
  /** What a reply has to be: see `keepReply`. One that is wrong as a whole is a failed request. */
  reply?: Shape;
}

/** The request as it was sent. */
interface SentRequest {
  method: HttpMethod;
  url: string;
  headers: HttpHeaders;
  data?: unknown;
}

export interface ApiResult<T = unknown> {
  ok: boolean;
  /** Absent when no reply came. */
  status?: number;
  problem: ApiProblem | null;
  /** The reply's body: parsed JSON, else its text. A failed reply has its own body, not a `T`. */
  data?: T;
  config: SentRequest;
}

interface HttpClientOptions {
  baseURL: string;
  headers?: HttpHeaders;
  /** Milliseconds. */
  timeout?: number;
}

export interface HttpClient {
  get<T>(path: string, params?: QueryParams, config?: ApiRequestConfig): Promise<ApiResult<T>>;
  delete<T>(path: string, params?: QueryParams, config?: ApiRequestConfig): Promise<ApiResult<T>>;
  post<T>(path: string, data?: unknown, config?: ApiRequestConfig): Promise<ApiResult<T>>;
  put<T>(path: string, data?: unknown, config?: ApiRequestConfig): Promise<ApiResult<T>>;
}

function buildUrl(baseURL: string, path: string, params: QueryParams = {}): string {
  const url = path ? `${baseURL.replace(/\/+$/, '')}/${path.replace(/^\/+/, '')}` : baseURL;
  const query = Object.entries(params)
    .flatMap(([name, value]: [string, QueryValue | QueryValue[]]) =>
      (Array.isArray(value) ? value : [value]).map((item) => [name, item] as const),
    )
    .filter(([, value]) => value !== null && value !== undefined)
    .map(([name, value]) => `${encodeText(name)}=${encodeText(value)}`)
    .join('&');
  return query ? `${url}${url.includes('?') ? '&' : '?'}${query}` : url;
}

function parseBody(text: string): unknown {
  if (text === '') {
    return undefined;
  }
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

function problemOfStatus(status: number): ApiProblem | null {
  if (status >= 200 && status < 300) {
    return null;
  }
  if (status >= 400 && status < 500) {
    return 'CLIENT_ERROR';
  }
  return status >= 500 && status < 600 ? 'SERVER_ERROR' : 'UNKNOWN_ERROR';
}

function problemOfError(error: unknown): ApiProblem {
  const code = (error as { cause?: { code?: unknown } } | null)?.cause?.code;
  if (code === 'ECONNREFUSED' || code === 'ECONNRESET' || code === 'ENOTFOUND') {
    return 'CONNECTION_ERROR';
  }
  return error instanceof TypeError ? 'NETWORK_ERROR' : 'UNKNOWN_ERROR';
}

async function send<T>(
  config: SentRequest,
  timeoutMs: number,
  aborter: AbortController,
  shape: Shape = 'any',
): Promise<ApiResult<T>> {
  let isTimedOut = false;
  const timer = setTimeout(() => {
    isTimedOut = true;
    aborter.abort();
  }, timeoutMs);
  let status: number | undefined;
  try {
    const isForm = config.data instanceof FormData;
    const reply = await fetch(config.url, {
      method: config.method,
      headers: config.headers,
      body: isForm ? (config.data as FormData) : JSON.stringify(config.data),
      signal: aborter.signal,
    });
    status = reply.status;
    const body = parseBody(await reply.text()) as T;
    const problem = problemOfStatus(status);
    if (problem || shape === 'any') return { ok: !problem, status, problem, data: body, config };
    const data = keepReply(body, shape);
    return data === undefined
      ? { ok: false, status, problem: 'UNKNOWN_ERROR', data: body, config }
      : { ok: true, status, problem, data, config };
  } catch (error) {
    const aborted = isTimedOut ? 'TIMEOUT_ERROR' : 'CANCEL_ERROR';
    const problem = aborter.signal.aborted ? aborted : problemOfError(error);
    return { ok: false, status, problem, config };
  } finally {
    clearTimeout(timer);
  }
}

/**
 * A client of one back end. Its calls never throw: an HTTP failure, a time-out or a lost connection is a result
 * whose `ok` is false. An effect routine that is cancelled while it waits for a call ends the request too.
 */
export function createHttpClient(options: HttpClientOptions): HttpClient {
  function request<T>(
    method: HttpMethod,
    path: string,
    params: QueryParams | undefined,
    data: unknown,
    config: ApiRequestConfig = {},
  ): Promise<ApiResult<T>> {
    const headers: HttpHeaders = { Accept: 'application/json', ...options.headers, ...config.headers };
    if (data !== undefined && !(data instanceof FormData)) {
      headers['Content-Type'] ??= 'application/json';
    }
    const sent: SentRequest = { method, url: buildUrl(options.baseURL, path, params), headers, data };
    const aborter = new AbortController();
    const abort = () => aborter.abort();
    if (config.signal?.aborted) {
      abort();
    }
    config.signal?.addEventListener('abort', abort);
    const timeout = config.timeout ?? options.timeout ?? DEFAULT_TIMEOUT_MS;
    const result = send<T>(sent, timeout, aborter, config.reply).finally(() =>
      config.signal?.removeEventListener('abort', abort),
    );
    return Object.assign(result, { [CANCEL]: abort });
  }
  return {
    get: (path, params, config) => request('GET', path, { ...config?.params, ...params }, undefined, config),
    delete: (path, params, config) =>
      request('DELETE', path, { ...config?.params, ...params }, config?.data, config),
    post: (path, data, config) => request('POST', path, config?.params, data, config),
    put: (path, data, config) => request('PUT', path, config?.params, data, config),
  };
}
