import type { BaseQueryApi, BaseQueryFn, FetchArgs, FetchBaseQueryError } from '@reduxjs/toolkit/query';
import { keepReply, type Shape } from '../utilities/keepShape';

/** A request that says what its reply has to be. */
export interface ShapedRequest extends FetchArgs {
  reply?: Shape;
}

/** Too slow, too often: the service would answer at another time. */
const LATER = [408, 429];

/** Whether a service that answers with this status has refused, so that asking once more won't help. */
export const isRefusal = (status: number | undefined): boolean =>
  status !== undefined && status >= 400 && status < 500 && !LATER.includes(status);

/**
 * Whether a failed request says nothing of what the service thinks of it: it wasn't reached, is out of order, or
 * somebody in between has answered, such as a proxy with a page of its own.
 */
export function isUnanswered(error?: FetchBaseQueryError): boolean {
  if (!error || error.status === 'CUSTOM_ERROR') return false;
  const status = error.status === 'PARSING_ERROR' ? error.originalStatus : error.status;
  return typeof status !== 'number' || !isRefusal(status);
}

/** Whether the service itself has refused what was asked. */
export const isRefused = (error?: FetchBaseQueryError): boolean =>
  error !== undefined && error.status !== 'CUSTOM_ERROR' && !isUnanswered(error);

/**
 * Checks every reply that has a shape: what is of the wrong kind is left out, and a reply that is wrong as a
 * whole is a failed request. Its error keeps the reply, which may tell a code.
 */
export const withReplyShape =
  <Extra, Meta extends object>(
    send: BaseQueryFn<string | FetchArgs, unknown, FetchBaseQueryError, Extra, Meta>,
  ) =>
  async (request: string | ShapedRequest, api: BaseQueryApi, extraOptions: Extra) => {
    if (typeof request === 'string' || !request.reply) return send(request, api, extraOptions);
    const { reply: shape, ...args } = request;
    const result = await send(args, api, extraOptions);
    if (result.error) return result;
    const data = keepReply(result.data, shape);
    if (data !== undefined) return { data, meta: result.meta };
    const error = { status: 'CUSTOM_ERROR', error: 'unreadable reply', data: result.data } as const;
    return { error, meta: result.meta };
  };
