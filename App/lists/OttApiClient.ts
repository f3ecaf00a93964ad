/*
 * Builds the client for the video feed: a getter bound to the configured address and one operation
 * on it, wrapped with the same feedCallWrappers as the newsfeed client.
 */
import { getBuildConfig } from '../Config/buildConfig';
import { wrapOperations } from '../network/callWrappers';
import type { ListOffset } from './commonListActions';
import { createFeedGetter, type FeedReply, feedCallWrappers } from './feedClient';

function create(baseURL = getBuildConfig('OTT_API_BASE_URL_V2') ?? '') {
  const get = createFeedGetter(baseURL);
  return wrapOperations(
    {
      getOttVideo: (offset: ListOffset) => get<FeedReply>('/feed/ZeloTV', { offset }),
    },
    ...feedCallWrappers(),
  );
}

export const OttApiClient = { create };
export type OttApiClient = ReturnType<typeof create>;
