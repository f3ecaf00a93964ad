/*
 * Builds a client for three content requests: the feature intro, the service entries and the
 * default shortcuts. Each passes its query through the shared parameter helper and hands the
 * client a reply description for its kind of page, and all three get the same retry and network
 * wrappers.
 */
import { introPage, serviceEntryPage, shortcutPage } from '../../home/services/contentPages';
import { apiPaths } from '../../network/apiPaths';
import { callApiWhenNetworkAvailable, callApiWithRetry, wrapOperations } from '../../network/callWrappers';
import { createHttpClient } from '../../network/httpClient';
import { mergeCommonParamsForRemoteConfigApi } from '../../network/httpConventions';
import { getBuildConfig } from '../buildConfig';
import { DEFAULT_BUCKET_ID } from '../constants';
import { SERVICE_HEADERS } from './serviceHeaders';

/**
 * Members may be absent as well as null, so a consumer has to fill the gaps before it relies on
 * them.
 */
interface IntroItem {
  id?: number | null;
  description?: string | null;
  image?: string | null;
  url?: string | null;
  cta?: string;
}

export interface FeatureIntroReply {
  data?: { 'zelo:intro:banner'?: { items?: IntroItem[] } };
}

/** The service of labelled content pages. */
export function create(baseURL = getBuildConfig('REMOTE_CONFIG_API_BASE_URL') ?? '') {
  const client = createHttpClient({ baseURL, headers: SERVICE_HEADERS });
  return wrapOperations(
    {
      // The default bucket applies only when the argument is undefined; an empty text would be
      // sent as it is.
      getFeatureIntro: (bucketId: string = DEFAULT_BUCKET_ID) =>
        client.get<FeatureIntroReply>(
          apiPaths.featureIntro,
          mergeCommonParamsForRemoteConfigApi({ bucketId }),
          { reply: introPage },
        ),
      // Unlike the intro, this request and the next name no bucket.
      getServiceEntry: () =>
        client.get(apiPaths.serviceEntry, mergeCommonParamsForRemoteConfigApi(), { reply: serviceEntryPage }),
      getDefaultShortcut: () =>
        client.get(apiPaths.shortcutDefaultList, mergeCommonParamsForRemoteConfigApi(), {
          reply: shortcutPage,
        }),
    },
    callApiWithRetry(),
    callApiWhenNetworkAvailable(),
  );
}

export const RemoteConfigApiClient = { create };
export type RemoteConfigApi = ReturnType<typeof create>;
