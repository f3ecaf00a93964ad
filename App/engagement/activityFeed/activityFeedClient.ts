import { getBuildConfig } from '../../Config/buildConfig';
import { type ApiResult, createHttpClient } from '../../network/httpClient';
import type { Shape } from '../../utilities/keepShape';
import { FeedRefusal } from './FeedRefusal';
import { followChannel } from './followChannel';

interface ReadOptions {
  limit: number;
  /** Groups to mark while they are read: ids, or all of them. */
  mark_read?: true | string[];
  mark_seen?: string[];
}

const key = getBuildConfig('GET_STREAM_KEY');

const http = createHttpClient({
  baseURL: getBuildConfig('GET_STREAM_API_BASE_URL') ?? '',
  headers: { 'stream-auth-type': 'jwt' },
});

function getData<T>({ data, ok, problem, status }: ApiResult<T>): T {
  if (status === 401 || status === 403) throw new FeedRefusal(`The activity feed answered ${status}`);
  if (!ok) throw new Error(`The activity feed answered ${status ?? problem}`);
  return data as T;
}

/** The service that keeps a member's notifications and sends messages live. A feed is opened with its own token. */
export const activityFeedClient = {
  feed(group: string, userId: string, token: string) {
    const path = `feed/${group}/${userId}/`;
    const config = { headers: { Authorization: token }, params: { api_key: key } };
    return {
      /** Fails as a whole when the service refuses. */
      async get<T>({ mark_read, mark_seen, ...options }: ReadOptions, reply?: Shape): Promise<T> {
        const marks = { mark_read: mark_read?.toString(), mark_seen: mark_seen?.toString() };
        return getData(await http.get<T>(path, { ...options, ...marks }, { ...config, reply }));
      },
      /** What the other feed brings from now on comes to this one too, with so many of its earlier activities. */
      async follow(otherGroup: string, otherId: string, { limit }: { limit: number }): Promise<void> {
        const body = { target: `${otherGroup}:${otherId}`, activity_copy_limit: limit };
        getData(await http.post(`${path}following/`, body, config));
      },
      /** Calls back with each update; gives the function that ends it. */
      subscribe<T>(onUpdate: (update: T) => void): () => void {
        const channel = `site-${getBuildConfig('GET_STREAM_APP_ID')}-feed-${group}${userId}`;
        return followChannel({
          url: getBuildConfig('GET_STREAM_REALTIME_URL') ?? '',
          channel: `/${channel}`,
          credentials: { user_id: channel, api_key: key, signature: token },
          onData: onUpdate,
        });
      },
    };
  },
};
