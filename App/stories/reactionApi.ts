import { createApi } from '@reduxjs/toolkit/query/react';
import { getBuildConfig } from '../Config/buildConfig';
import { DEFAULT_TIMEOUT_MS } from '../network/httpClient';
import { bearerHeader, createServiceBaseQuery } from '../network/serviceBaseQuery';
import { isSameMember } from '../session/sameMember';
import { serviceTokenSelector } from '../session/tokens/tokenSelectors';
import type { RootState } from '../shell/store/rootState';
import {
  loadMyReactionsRequest,
  loadMyReactionsSuccess,
  loadReactionConfigsSuccess,
  type ReactionConfig,
  type ReactionRecord,
} from './reactionsState';

const pgcReactionTokenSelector = serviceTokenSelector('pgcReaction');

/** Only the app's own content has a token. */
export const reactionJwtSelector = (state: RootState, appId: string): string | undefined =>
  appId === getBuildConfig('SOCIAL_REACTION_CONFIG_APP_ID_PGC') ? pgcReactionTokenSelector(state) : undefined;

export const reactionApi = createApi({
  reducerPath: 'reactionApi',
  baseQuery: createServiceBaseQuery({ baseUrlKey: 'SOCIAL_REACTION_API_BASE_URL' }),
  endpoints: (build) => ({
    getConfigs: build.query<null, void>({
      extraOptions: { maxRetries: 0 },
      queryFn: async (_argument, { dispatch }, _options, request) => {
        const { data, error } = await request({
          url: 'configs',
          headers: { 'x-auth-schema': 'PUBLIC' },
          timeout: DEFAULT_TIMEOUT_MS,
        });
        if (error) return { error };
        const { configs = {} } = (data ?? {}) as { configs?: Record<string, ReactionConfig> };
        dispatch(loadReactionConfigsSuccess(configs));
        return { data: null };
      },
    }),
    loadMyReactions: build.query<null, void>({
      extraOptions: { maxRetries: 0 },
      queryFn: async (_argument, api, _options, request) => {
        const isCurrent = isSameMember(api);
        api.dispatch(loadMyReactionsRequest());
        const state = api.getState() as RootState;
        const replies = await Promise.all(
          Object.keys(state.reactions.configs).map((appId) =>
            request({
              url: 'reactions/me/recent',
              headers: { ...bearerHeader(reactionJwtSelector(state, appId)), 'x-auth-schema': 'CLIENT' },
              timeout: DEFAULT_TIMEOUT_MS,
            }),
          ),
        );
        const reactions = replies.map(
          ({ data }) => (data as { reactions?: Record<string, ReactionRecord[]> } | undefined)?.reactions,
        );
        api.dispatch(loadMyReactionsSuccess(isCurrent() ? Object.assign({}, ...reactions) : {}));
        return { data: null };
      },
    }),
  }),
});

export const { useLazyGetConfigsQuery, useLazyLoadMyReactionsQuery } = reactionApi;
