import type { SagaIterator } from 'redux-saga';
import { call, put, race, select, take } from 'redux-saga/effects';
import { isOwnerPresent, requestOwnerSelector } from '../session/sessionSelectors';
import { mayAskForToken, noteNewToken } from '../session/tokens/tokenPauses';
import { hasServiceTokensSelector, tokensLastUpdatedSelector } from '../session/tokens/tokenSelectors';
import { TokenActions, TokenTypes } from '../session/tokens/tokensState';
import type { RootState } from '../shell/store/rootState';
import { type ApiResult, createHttpClient, DEFAULT_TIMEOUT_MS, type HttpClient } from './httpClient';
import { needBypassErrorCode } from './httpConventions';
import { isInternetReachableSelector } from './networkSelectors';
import { updateIsInternetReachable } from './networkState';

type OperationResult<T> = SagaIterator<ApiResult<T>> | Promise<ApiResult<T>>;

/** A step of an effect routine that calls a back end: run it with `call`. It never throws for a failed request. */
type ApiOperation<Args extends unknown[], T> = (...args: Args) => OperationResult<T>;

/** Gives an operation with the same arguments and the same result. */
type ApiWrapper = <Args extends unknown[], T>(
  operation: ApiOperation<Args, T>,
) => (...args: Args) => SagaIterator<ApiResult<T>>;

type WrappedOperations<Operations> = {
  [Name in keyof Operations]: Operations[Name] extends ApiOperation<infer Args, infer T>
    ? (...args: Args) => SagaIterator<ApiResult<T>>
    : never;
};

/** Applies the wrappers, outermost first, to every operation of a client. */
export function wrapOperations<Operations extends Record<string, ApiOperation<never[], unknown>>>(
  operations: Operations,
  ...chain: ApiWrapper[]
): WrappedOperations<Operations> {
  return Object.fromEntries(
    Object.entries(operations).map(([name, operation]) => [
      name,
      chain.reduceRight<ApiOperation<never[], unknown>>((inner, wrap) => wrap(inner), operation),
    ]),
  ) as WrappedOperations<Operations>;
}

/** Sends a failed call again at once, unless the service's answer can't change. */
export function callApiWithRetry(maxRetries = 5): ApiWrapper {
  return <Args extends unknown[], T>(operation: ApiOperation<Args, T>) =>
    function* callWithRetry(...args: Args): SagaIterator<ApiResult<T>> {
      for (let retries = 0; ; retries++) {
        const result: ApiResult<T> = yield call(operation, ...args);
        if (result.ok || retries >= maxRetries || needBypassErrorCode(result)) return result;
        // A renewal that has failed leaves no tokens, and would only fail again.
        if (result.status === 401 && !(yield select(hasServiceTokensSelector))) return result;
      }
    };
}

/** Holds a call back while the internet is known to be unreachable. */
export function callApiWhenNetworkAvailable(): ApiWrapper {
  return <Args extends unknown[], T>(operation: ApiOperation<Args, T>) =>
    function* callWhenNetworkAvailable(...args: Args): SagaIterator<ApiResult<T>> {
      let isReachable: boolean | null | undefined = yield select(isInternetReachableSelector);
      while (isReachable === false) {
        const update: ReturnType<typeof updateIsInternetReachable> = yield take(
          updateIsInternetReachable.type,
        );
        isReachable = update.payload;
      }
      return yield call(operation, ...args);
    };
}

/**
 * Asks for new service tokens when the predicate holds for the result, or when the call was refused while there
 * are none; then calls once more, unless the member has gone meanwhile. A new token that is refused as well ends
 * the asking for a while.
 */
export function callApiWithRenewToken(predicate: (result: ApiResult) => boolean): ApiWrapper {
  return <Args extends unknown[], T>(operation: ApiOperation<Args, T>) =>
    function* callWithRenewToken(...args: Args): SagaIterator<ApiResult<T>> {
      const owner: string | undefined = yield select(requestOwnerSelector);
      const heldSince: number | undefined = yield select(tokensLastUpdatedSelector);
      const hadTokens: boolean = yield select(hasServiceTokensSelector);
      const result: ApiResult<T> = yield call(operation, ...args);
      const isWithoutToken = result.status === 401 && !hadTokens;
      if (owner === undefined || !(isWithoutToken || predicate(result))) {
        return result;
      }
      let isRenewed = (yield select(tokensLastUpdatedSelector)) !== heldSince;
      if (!isRenewed && mayAskForToken(operation)) {
        yield put(TokenActions.generateTokensRequest());
        const outcome: { success?: unknown } = yield race({
          success: take(TokenTypes.GENERATE_TOKENS_SUCCESS),
          failure: take(TokenTypes.GENERATE_TOKENS_FAILURE),
        });
        isRenewed = Boolean(outcome.success);
      }
      if (!isRenewed || !(yield select(isOwnerPresent, owner))) return result;
      const secondResult: ApiResult<T> = yield call(operation, ...args);
      if (yield select(isOwnerPresent, owner)) noteNewToken(operation, predicate(secondResult));
      return secondResult;
    };
}

interface ApiGeneratorOptions {
  authTokenSelector?: (state: RootState) => string | null | undefined;
  baseURL: string;
}

/** Builds a client for every call, so that each one carries the token held at that moment. */
export function apiGenerator({ authTokenSelector, baseURL }: ApiGeneratorOptions) {
  return <Args extends unknown[], T>(operation: (client: HttpClient, ...args: Args) => OperationResult<T>) =>
    function* callWithNewClient(...args: Args): SagaIterator<ApiResult<T>> {
      const token: string | null | undefined = authTokenSelector
        ? yield select(authTokenSelector)
        : undefined;
      const client = createHttpClient({
        baseURL,
        headers: {
          ...(token ? { Authorization: `Bearer ${token}` } : undefined),
          'Cache-Control': 'no-cache',
        },
        timeout: DEFAULT_TIMEOUT_MS,
      });
      return yield call(operation, client, ...args);
    };
}

/** Whether the event gateway reports that its token has expired. */
export function isJwtExpired(result: Pick<ApiResult, 'data'>): boolean {
  return (result.data as { error?: { code?: unknown } } | null | undefined)?.error?.code === 4006;
}

/** Keeps a failing effect routine from ending the watcher that started it. */
export function silenceSaga<Args extends unknown[]>(saga: (...args: Args) => SagaIterator<unknown>) {
  return function* silencedSaga(...args: Args): SagaIterator<void> {
    try {
      yield call(saga, ...args);
    } catch (error) {
      console.error(error);
    }
  };
}
