import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import { fetchBaseQuery, retry } from '@reduxjs/toolkit/query/react';
import { type BuildConfigKey, getBuildConfig } from '../Config/buildConfig';
import type { RootState } from '../shell/store/rootState';
import { needBypassErrorCode } from './httpConventions';
import { type ShapedRequest, withReplyShape } from './shapedReply';

const FIRST_RETRY_PAUSE_MS = 100;
const REQUEST_TIMEOUT_MS = 30_000;
/** Nobody who has waited this long for a failure is made to wait for another try. */
const MAX_RETRIED_REQUEST_MS = 25_000;

export interface RetryOptions {
  /** How often a failed request is sent again; 5 when unset. */
  maxRetries?: number;
}

interface ServiceBaseQueryOptions {
  baseUrlKey: BuildConfigKey;
  /** Set over the request's own headers. */
  getHeaders?: (state: RootState) => Record<string, string>;
  /** Whether some service error codes end the retrying at once. */
  hasBypassCodes?: boolean;
}

function pauseBeforeRetry(attempt: number): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve, FIRST_RETRY_PAUSE_MS * 2 ** (attempt - 1)));
}

/** The base request of the API objects: a failed request is sent again after a growing pause. */
export function createServiceBaseQuery({
  baseUrlKey,
  getHeaders = () => ({}),
  hasBypassCodes = false,
}: ServiceBaseQueryOptions) {
  const send = async (args: string | ShapedRequest, api: BaseQueryApi, extraOptions: RetryOptions) => {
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
    const begunAt = Date.now();
    const result = await request(args, api, extraOptions);
    const wasSlow = Date.now() - begunAt > MAX_RETRIED_REQUEST_MS;
    // The service has done what was asked, whatever it then answered.
    const isDone = result.error?.status === 'CUSTOM_ERROR' && result.meta?.request.method !== 'GET';
    if (result.error && (wasSlow || isDone || (hasBypassCodes && needBypassErrorCode(result.error)))) {
      retry.fail(result.error, result.meta);
    }
    return result;
  };
  return retry(send, { maxRetries: 5, backoff: pauseBeforeRetry });
}

/** The header that names the member; none without a token. */
export function bearerHeader(token: string | undefined | null): Record<string, string> {
  return token ? { Authorization: `Bearer ${token}` } : {};
}
