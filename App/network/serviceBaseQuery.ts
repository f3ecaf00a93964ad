import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import {
  type FetchBaseQueryError,
  type FetchBaseQueryMeta,
  fetchBaseQuery,
  type QueryReturnValue,
  type RetryOptions,
  retry,
} from '@reduxjs/toolkit/query/react';
import { type BuildConfigKey, getBuildConfig } from '../Config/buildConfig';
import { sendWithRenewal } from '../session/tokens/renewal';
import { hasServiceTokensSelector } from '../session/tokens/tokenSelectors';
import type { RootState } from '../shell/store/rootState';
import { needBypassErrorCode } from './httpConventions';
import { pickRetryPauseMs } from './retryPause';
import { isRefused, type ShapedRequest, withReplyShape } from './shapedReply';

const REQUEST_TIMEOUT_MS = 30_000;
/** Nobody who has waited this long for answers is made to wait for another one. */
const MAX_WAIT_FOR_ANSWERS_MS = 25_000;
/** How long after the first answer a change is tried again: whoever has made it hears soon that it failed. */
const MAX_RETRIED_CHANGE_MS = 2_000;

interface ServiceBaseQueryOptions {
  baseUrlKey: BuildConfigKey;
  /** Set over the request's own headers. */
  getHeaders?: (state: RootState) => Record<string, string>;
  /** Whether some service error codes end the retrying at once. */
  hasBypassCodes?: boolean;
  /** Whether a refused token is renewed; not for the service that gives the tokens. */
  renewsTokens?: boolean;
}

type ServiceOptions = RetryOptions & {
  /** Whether a reader waits who has pressed something; if not told, that is so with every change. */
  isAwaited?: boolean;
};

type Reply = QueryReturnValue<unknown, FetchBaseQueryError, FetchBaseQueryMeta>;

/** A request that carries a token of its own is a function of the state: sent again, it carries the new one. */
type ServiceRequest = string | ShapedRequest | ((state: RootState) => ShapedRequest);

/** Whether the service refuses the token that a request came with. */
export const isUnauthorized = ({ error }: { error?: FetchBaseQueryError }) =>
  (error?.status === 'PARSING_ERROR' ? error.originalStatus : error?.status) === 401;

/** Whether it came with a token of the member's, not with a credential of the app's own. */
const hasBearer = ({ meta }: Reply) => meta?.request.headers.get('Authorization')?.startsWith('Bearer ');

/** The base request of the API objects: a failed request is sent again after a growing pause. */
export function createServiceBaseQuery({
  baseUrlKey,
  getHeaders = () => ({}),
  hasBypassCodes = false,
  renewsTokens = true,
}: ServiceBaseQueryOptions) {
  const send = async (args: ServiceRequest, api: BaseQueryApi, extraOptions: ServiceOptions) => {
    const getState = () => api.getState() as RootState;
    const request = withReplyShape(
      fetchBaseQuery({
        baseUrl: getBuildConfig(baseUrlKey),
        timeout: REQUEST_TIMEOUT_MS,
        prepareHeaders: (headers, { getState }) => {
          for (const [name, value] of Object.entries(getHeaders(getState() as RootState))) {
            headers.set(name, value);
          }
        },
      }),
    );
    const sendOnce = () => request(typeof args === 'function' ? args(getState()) : args, api, extraOptions);
    const isBypassed = ({ error }: Reply) => hasBypassCodes && needBypassErrorCode(error);
    const hadTokens = hasServiceTokensSelector(getState());
    // A failed renewal leaves no tokens: requests then go out without, and bring the next renewal about.
    const isTokenRefused = (reply: Reply) =>
      renewsTokens &&
      isUnauthorized(reply) &&
      !isBypassed(reply) &&
      (hasBearer(reply) || (typeof args === 'function' && !hadTokens));
    const result = await sendWithRenewal(api, baseUrlKey, sendOnce, isTokenRefused);
    // The service has done what was asked, whatever it then answered.
    const isDone =
      result.meta?.response?.ok && result.meta.request.method !== 'GET' && !extraOptions?.retryCondition;
    if (result.error && (isDone || isBypassed(result) || isTokenRefused(result))) {
      retry.fail(result.error, result.meta);
    }
    return result;
  };
  return (args: ServiceRequest, api: BaseQueryApi, extraOptions: ServiceOptions) => {
    const isAwaited = extraOptions?.isAwaited ?? api.type === 'mutation';
    let attempts = 0;
    let pauseMs = 0;
    let waitedMs = 0;
    let firstAnsweredAt: number | undefined;
    const sendInTime: typeof send = async (...request) => {
      const begunAt = Date.now();
      const result = await send(...request);
      waitedMs += Date.now() - begunAt;
      firstAnsweredAt ??= Date.now();
      attempts += 1;
      pauseMs = pickRetryPauseMs(attempts, isAwaited || isRefused(result.error));
      const isLate = Date.now() + pauseMs - firstAnsweredAt > MAX_RETRIED_CHANGE_MS;
      if (result.error && (waitedMs > MAX_WAIT_FOR_ANSWERS_MS || (isAwaited && renewsTokens && isLate))) {
        retry.fail(result.error, result.meta);
      }
      return result;
    };
    const backoff = () => new Promise<void>((resolve) => setTimeout(resolve, pauseMs));
    return retry(sendInTime, { maxRetries: 5, backoff })(args, api, extraOptions);
  };
}

/** The header that names the member; none without a token. */
export function bearerHeader(token: string | undefined | null): Record<string, string> {
  return token ? { Authorization: `Bearer ${token}` } : {};
}
