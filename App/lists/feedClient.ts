import type { FeedItem } from '../article/renderObjects/feedItems';
import type { MenuEntry } from '../home/homeMenu/menuMapping';
import { callApiWhenNetworkAvailable, callApiWithRetry } from '../network/callWrappers';
import { type ApiResult, createHttpClient, DEFAULT_TIMEOUT_MS } from '../network/httpClient';
import { mergeCommonParamsForNewApi } from '../network/httpConventions';
import type { Shape } from '../utilities/keepShape';
import type { ListOffset } from './commonListActions';
import { feedReply } from './feedReplies';
import type { FeedChannel } from './listAddressing';

/** One page of a feed. */
export interface FeedReply {
  items?: (FeedItem | null)[] | null;
  nextOffset?: ListOffset;
  category?: FeedChannel | null;
  menu?: MenuEntry[] | null;
}

/** Each call: as often as it may be sent again, and only while the network is there. */
export const feedCallWrappers = () => [callApiWithRetry(), callApiWhenNetworkAvailable()];

const DOT_SEGMENT = /(^|\/)\.{1,2}(\/|$)/;

/**
 * GETs of a feed service. Ids also come from links outside the app: callers encode each, and a bare dot
 * segment, which no encoding protects, is refused.
 */
export function createFeedGetter(baseURL: string) {
  const client = createHttpClient({
    baseURL,
    headers: { 'Cache-Control': 'no-cache' },
    timeout: DEFAULT_TIMEOUT_MS,
  });
  // Gives the client's own promise: it ends the request when its routine is cancelled.
  return function get<T = FeedReply>(
    path: string,
    params?: object,
    reply: Shape = feedReply,
  ): Promise<ApiResult<T>> {
    if (DOT_SEGMENT.test(path)) {
      const config = { method: 'GET', url: path, headers: {} } as const;
      return Promise.resolve({ ok: false, problem: 'CLIENT_ERROR', config });
    }
    return client.get<T>(path, mergeCommonParamsForNewApi(params), { reply });
  };
}
