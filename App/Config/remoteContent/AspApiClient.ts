/*
 * Builds a client that asks for the audience segments of one owner, with retrying and network
 * awareness wrapped around the request.
 */
import { apiPaths } from '../../network/apiPaths';
import { callApiWhenNetworkAvailable, callApiWithRetry, wrapOperations } from '../../network/callWrappers';
import { createHttpClient } from '../../network/httpClient';
import type { AspSegment, SegmentOwner } from '../appState';
import { getBuildConfig } from '../buildConfig';
import { segmentsReply } from './segmentsReply';
import { SERVICE_HEADERS } from './serviceHeaders';

export interface SegmentReply {
  data?: Partial<Pick<AspSegment, 'segmentIds' | 'syncedSegmentIds' | 'syncedSegmentWhitelist'>> & {
    refreshTime?: string | number | null;
  };
}

/** The member's id when there is one, else the device's. */
const ownerParams = ({ accountId, deviceId }: SegmentOwner) =>
  accountId ? { accountId } : deviceId ? { deviceId } : {};

/** The service that knows which audience segments a device or member belongs to. */
export function create(baseURL = getBuildConfig('ASP_API_BASE_URL') ?? '') {
  const client = createHttpClient({ baseURL, headers: SERVICE_HEADERS });
  return wrapOperations(
    {
      // The owner adds at most one id to the query: { accountId: 7, deviceId: 'd' } sends only
      // accountId=7. An empty accountId falls back to the device, and with neither id just
      // isFromApp is sent.
      getAspSegmentIds: (owner: SegmentOwner) =>
        client.get<SegmentReply>(
          apiPaths.getSegments,
          { isFromApp: 1, ...ownerParams(owner) },
          { reply: segmentsReply },
        ),
    },
    callApiWithRetry(),
    callApiWhenNetworkAvailable(),
  );
}

export const AspApiClient = { create };
/**
 * Derived from the factory, so the type follows the operations as they are after wrapping.
 */
export type AspApi = ReturnType<typeof create>;
