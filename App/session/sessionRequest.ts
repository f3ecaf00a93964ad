import type { FetchBaseQueryError, FetchBaseQueryMeta, QueryReturnValue } from '@reduxjs/toolkit/query/react';
import type { ShapedRequest } from '../network/shapedReply';

type Reply = QueryReturnValue<unknown, FetchBaseQueryError, FetchBaseQueryMeta>;

/** Sends one request of an endpoint, with the endpoint's own allowance of retries. */
export type SessionRequest = (args: string | ShapedRequest) => Reply | PromiseLike<Reply>;

/** The result of every endpoint that reports through the state, toasts and alerts. */
export const EMPTY_RESULT = { data: null } as const;
