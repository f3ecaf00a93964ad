import { createApi, type FetchBaseQueryError } from '@reduxjs/toolkit/query/react';
import { DEFAULT_TIMEOUT_MS } from '../network/httpClient';
import { createLocalChanges } from '../network/localChanges';
import { bearerHeader, createServiceBaseQuery } from '../network/serviceBaseQuery';
import { isSameMember } from '../session/sameMember';
import type { RootState } from '../shell/store/rootState';
import { configsReply, myReactionsReply } from './reactionReplies';
import {
  myReactionSelector,
  reactionConfigSelector,
  reactionConfigWithAppIdSelector,
  reactionJwtSelector,
} from './reactionSelectors';
import {
  type AddReaction,
  addReactionRequest,
  addReactionSuccess,
  loadMyReactionsRequest,
  loadMyReactionsSuccess,
  loadReactionConfigsSuccess,
  patchReactionFailure,
  patchReactionSuccess,
  type ReactionConfig,
  type ReactionRecord,
  revokeReactionSuccess,
  shouldPatch,
} from './reactionsState';

const ONCE = { maxRetries: 0 };
const ownReactions = createLocalChanges();

const clientHeaders = (state: RootState, appId: string) => ({
  ...bearerHeader(reactionJwtSelector(state, appId)),
  'x-auth-schema': 'CLIENT',
});

/** The service answers a change with its status alone. */
const change = (appId: string, method: string, body: object) => (state: RootState) => ({
  url: 'reactions',
  method,
  body,
  headers: clientHeaders(state, appId),
  responseHandler: 'text' as const,
  timeout: DEFAULT_TIMEOUT_MS,
});

const logRefusal = (what: string, { status, data }: FetchBaseQueryError) => console.warn(what, status, data);

export const reactionApi = createApi({
  reducerPath: 'reactionApi',
  baseQuery: createServiceBaseQuery({ baseUrlKey: 'SOCIAL_REACTION_API_BASE_URL' }),
  endpoints: (build) => ({
    getConfigs: build.query<null, void>({
      extraOptions: ONCE,
      queryFn: async (_argument, { dispatch }, _options, request) => {
        const { data, error } = await request({
          url: 'configs',
          headers: { 'x-auth-schema': 'PUBLIC' },
          reply: configsReply,
          timeout: DEFAULT_TIMEOUT_MS,
        });
        if (error) return { error };
        const { configs } = data as { configs: Record<string, ReactionConfig> };
        dispatch(loadReactionConfigsSuccess(configs));
        return { data: null };
      },
    }),
    loadMyReactions: build.query<null, void>({
      extraOptions: ONCE,
      queryFn: async (_argument, api, _options, request) => {
        const isCurrent = isSameMember(api);
        api.dispatch(loadMyReactionsRequest());
        const appIds = Object.keys(reactionConfigSelector(api.getState() as RootState));
        const loadAll = () =>
          Promise.all(
            appIds.map((appId) =>
              request((state) => ({
                url: 'reactions/me/recent',
                headers: clientHeaders(state, appId),
                reply: myReactionsReply,
                timeout: DEFAULT_TIMEOUT_MS,
              })),
            ),
          );
        const replies = await ownReactions.ask(loadAll, isCurrent);
        const reactions = replies.map(
          ({ data }) => (data as { reactions?: Record<string, ReactionRecord[]> } | undefined)?.reactions,
        );
        api.dispatch(loadMyReactionsSuccess(isCurrent() ? Object.assign({}, ...reactions) : {}));
        return { data: null };
      },
    }),
    addReaction: build.mutation<null, AddReaction>({
      extraOptions: ONCE,
      queryFn: async (add, api, _options, request) => {
        api.dispatch(addReactionRequest(add));
        const { appId, reactionId, recentReactionId, refId } = add;
        const state = api.getState() as RootState;
        const { mode, upperLimitPerReaction } = reactionConfigWithAppIdSelector(state, add) ?? {};
        const isReplacing = shouldPatch(mode, recentReactionId);
        const { pendingIncrement = 0 } = myReactionSelector(state, add) ?? {};
        const count =
          typeof upperLimitPerReaction === 'number'
            ? Math.min(pendingIncrement, upperLimitPerReaction)
            : pendingIncrement;
        const body = { reactions: { count, reactionId }, refId };
        const { error } = await ownReactions.during(() =>
          request(change(appId, isReplacing ? 'PATCH' : 'POST', body)),
        );
        if (error) {
          if (isReplacing) api.dispatch(patchReactionFailure());
          logRefusal(isReplacing ? 'patch failed response' : 'addReaction failed response', error);
          return { error };
        }
        api.dispatch((isReplacing ? patchReactionSuccess : addReactionSuccess)({ reactionId, refId }));
        return { data: null };
      },
    }),
    revokeReaction: build.mutation<null, { appId: string; reactionId: string; refId: string }>({
      extraOptions: ONCE,
      queryFn: async ({ appId, reactionId, refId }, api, _options, request) => {
        const { error } = await request(change(appId, 'DELETE', { reactionId, refId }));
        if (error) {
          logRefusal('revokeReaction failed response', error);
          return { error };
        }
        ownReactions.note();
        api.dispatch(revokeReactionSuccess({ reactionId, refId }));
        return { data: null };
      },
    }),
  }),
});
