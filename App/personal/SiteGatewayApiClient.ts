/*
 * Reads, adds and removes the channels that a member follows at the site gateway. One call of
 * `create` fixes the base URL and the token selector for three operations, which share a single
 * path and differ by HTTP method. They then pass together through the wrappers for retries, token
 * renewal and a missing network, so none of them handles these itself.
 */
import { getBuildConfig } from '../Config/buildConfig';
import {
  apiGenerator,
  callApiWhenNetworkAvailable,
  callApiWithRenewToken,
  callApiWithRetry,
  wrapOperations,
} from '../network/callWrappers';
import type { HttpClient } from '../network/httpClient';
import { mergeCommonParamsForNewApi } from '../network/httpConventions';
import { isTokenExpired } from '../session/jwt';
import { userJwtSelector } from '../session/sessionSelectors';
import { followedChannelsReply } from './personalReplies';

export const userPrefPaths = { pgcUserPref: 'v2/pgcUserPref', pgcCustomFeed: 'v2/pgcCustomFeed' } as const;

/**
 * The default is worked out at each call without an argument, so the build config is read when a
 * client is made and not when the module loads.
 */
function create(baseURL = getBuildConfig('ZELO_SITE_GATEWAY_API_BASE_URL') ?? '') {
  const withLogin = apiGenerator({ authTokenSelector: userJwtSelector, baseURL });
  const channel = (channelType: string, channelId: number) =>
    mergeCommonParamsForNewApi({ channelType, channelId });
  // An operation has to stand in this object to get the three wrappers below.
  return wrapOperations(
    {
      getChannelSubscriptions: withLogin((client: HttpClient) =>
        client.get<Record<string, number[]>>(userPrefPaths.pgcUserPref, mergeCommonParamsForNewApi(), {
          reply: followedChannelsReply,
        }),
      ),
      addChannelSubscription: withLogin((client: HttpClient, channelType: string, channelId: number) =>
        client.post<unknown>(userPrefPaths.pgcUserPref, channel(channelType, channelId)),
      ),
      removeChannelSubscription: withLogin((client: HttpClient, channelType: string, channelId: number) =>
        client.delete<unknown>(userPrefPaths.pgcUserPref, undefined, {
          data: channel(channelType, channelId),
        }),
      ),
    },
    callApiWithRetry(),
    callApiWithRenewToken(isTokenExpired),
    callApiWhenNetworkAvailable(),
  );
}

/** The site gateway's client for the channels that the reader follows. */
export const SiteGatewayApiClient = { create };
export type SiteGatewayApiClient = ReturnType<typeof create>;
