/*
 * Sends the reader's reactions to the service and writes the outcome into the reactions state. The
 * endpoints return null as data, so the store is where results are read, not the query cache. The
 * configs must be loaded before the reader's own reactions, because their keys are the app ids to
 * ask for. Adding shows at once and is confirmed later. What the service holds may differ from
 * what is shown, so it is tracked apart, through `getHolding`. Answers that arrive after the
 * member has changed are kept out of the store.
 */
import { createApi, type FetchBaseQueryError } from '@reduxjs/toolkit/query/react';
import isEqual from 'lodash/isEqual';
import { DEFAULT_TIMEOUT_MS } from '../network/httpClient';
import { createLocalChanges } from '../network/localChanges';
import { bearerHeader, createServiceBaseQuery, isUnauthorized } from '../network/serviceBaseQuery';
import { isRefused } from '../network/shapedReply';
import { isSameMember } from '../session/sameMember';
import type { RootState } from '../shell/store/rootState';
import { forgetHoldings, getHolding } from './reactionHoldings';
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
  isLike,
  isUnconfirmed,
  loadMyReactionsRequest,
  loadMyReactionsSuccess,
  loadReactionConfigsSuccess,
  patchReactionFailure,
  patchReactionSuccess,
  type ReactionConfig,
  ReactionMode,
  type ReactionRecord,
  revokeReactionSuccess,
  shouldPatch,
} from './reactionsState';

const ONCE = { maxRetries: 0 };
/**
 * Shared by the load, the add and the revoke: changes queue here under their `refId`, and loads go
 * through `ask`. With separate instances they would know nothing of each other.
 */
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

/**
 * Whether the service may hold another reaction than the app believes, since the answer to an earlier change was
 * lost: the change then goes out once more in the form that fits.
 */
const mayHoldAnother = (reply: { error?: FetchBaseQueryError }) =>
  isRefused(reply.error) && !isUnauthorized(reply);

/** Reactions that the service has, although their confirmation never came. */
const findArrived = (state: RootState, reactions: Record<string, ReactionRecord[]>) =>
  Object.entries(reactions).flatMap(([refId, records]) =>
    records
      .filter(({ count = 0, reactionId }) => {
        const shown = myReactionSelector(state, { reactionId, refId });
        // A lower count than the shown one means that the latest press may be missing. With 3
        // shown and some pending, a count of 3 confirms them, a count of 2 doesn't.
        return isLike(count) && isLike(shown?.pendingIncrement) && count >= (shown?.count ?? 0);
      })
      .map(({ reactionId }) => ({ reactionId, refId })),
  );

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
        const { configs = {} } = data as { configs?: Record<string, ReactionConfig> };
        dispatch(loadReactionConfigsSuccess(configs));
        return { data: null };
      },
    }),
    loadMyReactions: build.query<null, void>({
      extraOptions: ONCE,
      queryFn: async (_argument, api, _options, request) => {
        const isCurrent = isSameMember(api);
        api.dispatch(loadMyReactionsRequest());
        // Without configs there are no app ids, and no request goes out.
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
        const getTokens = () =>
          appIds.map((appId) => reactionJwtSelector(api.getState() as RootState, appId));
        // A load that is asked for with new tokens joins this one, which may have gone out with the old.
        const loadWithNewTokens = async () => {
          const tokens = getTokens();
          const replies = await loadAll();
          // Only an error together with changed tokens is worth a second round, which then asks
          // for all apps again, and only once.
          const isOutdated = replies.some(({ error }) => error) && !isEqual(tokens, getTokens());
          return isOutdated && isCurrent() ? loadAll() : replies;
        };
        const replies = await ownReactions.ask(loadWithNewTokens, isCurrent);
        // A failed reply has no data and adds nothing, so the targets of that app are simply
        // absent here.
        const reactions: Record<string, ReactionRecord[]> = Object.assign(
          {},
          ...replies.map(({ data }) => (data as { reactions?: object } | undefined)?.reactions),
        );
        if (!isCurrent()) {
          // The answers belong to the former member. The empty result still ends the load that
          // `loadMyReactionsRequest` began.
          api.dispatch(loadMyReactionsSuccess({}));
          return { data: null };
        }
        // Has to be worked out before the loaded reactions go into the store, as it compares them
        // with the pending ones there.
        const arrived = findArrived(api.getState() as RootState, reactions);
        // Only targets named in the replies are forgotten; the next `getHolding` builds them anew
        // from the store.
        forgetHoldings(api, Object.keys(reactions));
        api.dispatch(loadMyReactionsSuccess(reactions));
        for (const target of arrived) api.dispatch(addReactionSuccess(target));
        return { data: null };
      },
    }),
    addReaction: build.mutation<null, AddReaction>({
      extraOptions: ONCE,
      queryFn: async (add, api, _options, request) => {
        const { appId, increment, reactionId, recentReactionId, refId } = add;
        const isCurrent = isSameMember(api);
        // Must come before the dispatch below: the first call for a target takes what is held from
        // the reactions shown so far.
        const { held, wanted } = getHolding(api, refId, recentReactionId);
        api.dispatch(addReactionRequest(add));
        // Noted before waiting for the turn, so that a revoke still under way sees that the reader
        // wants the reaction again.
        wanted.add(reactionId);
        const error = await ownReactions.inTurn([refId], async () => {
          // Read only when the turn has come, since earlier changes of this target may have
          // altered it.
          const state = api.getState() as RootState;
          const { count: own, pendingIncrement = 0 } = myReactionSelector(state, add) ?? {};
          // The reader has changed his mind while this waited.
          if (!isLike(own)) return undefined;
          const { mode, upperLimitPerReaction } = reactionConfigWithAppIdSelector(state, add) ?? {};
          const isReplacing = shouldPatch(mode, [...held][0]);
          // An earlier press that was confirmed meanwhile has taken this one for confirmed, too.
          const unconfirmed = Math.max(pendingIncrement, increment);
          // One request carries all the unconfirmed presses. With 3 pending, an increment of 1 and
          // a limit of 2, the larger number is 3 and the count sent is 2.
          const count =
            typeof upperLimitPerReaction === 'number'
              ? Math.min(unconfirmed, upperLimitPerReaction)
              : unconfirmed;
          const body = { reactions: { count, reactionId }, refId };
          const holdsOne = mode === ReactionMode.MULTIPLE_PICK_1;
          let reply = await request(change(appId, isReplacing ? 'PATCH' : 'POST', body));
          // Where a target holds one reaction, a refusal may mean that PATCH and POST were mixed
          // up, so the other one is tried. A rejected token is no such case.
          if (holdsOne && mayHoldAnother(reply) && isCurrent()) {
            reply = await request(change(appId, isReplacing ? 'POST' : 'PATCH', body));
          }
          if (reply.error) {
            // `held` stays as it was after an error, so the next change still starts from what the
            // service was last known to have.
            if (isReplacing) api.dispatch(patchReactionFailure());
            logRefusal(isReplacing ? 'patch failed response' : 'addReaction failed response', reply.error);
          } else if (isCurrent()) {
            // The new reaction takes the place of the old. Left in, the old one would stay first
            // in the set and be picked by the next change.
            if (holdsOne) held.clear();
            held.add(reactionId);
            api.dispatch((isReplacing ? patchReactionSuccess : addReactionSuccess)({ reactionId, refId }));
          }
          return reply.error;
        });
        return error ? { error } : { data: null };
      },
    }),
    /** Shows once the service has confirmed it; at once for a reaction that the service may never have got. */
    revokeReaction: build.mutation<null, { appId: string; reactionId: string; refId: string }>({
      extraOptions: ONCE,
      queryFn: async ({ appId, reactionId, refId }, api, _options, request) => {
        const isCurrent = isSameMember(api);
        const { held, wanted } = getHolding(api, refId, reactionId);
        // Read before the dispatch below changes the record.
        const record = myReactionSelector(api.getState() as RootState, { reactionId, refId });
        const isShownAtOnce = record !== undefined && isUnconfirmed(record);
        if (isShownAtOnce) api.dispatch(revokeReactionSuccess({ reactionId, refId }));
        wanted.delete(reactionId);
        const error = await ownReactions.inTurn([refId], async (isOvertaken) => {
          const { mode } = reactionConfigWithAppIdSelector(api.getState() as RootState, { appId }) ?? {};
          // Where this one was refused in place of another, the service still has that.
          const [heldId] = held;
          // If the service holds A and the change to B was refused, taking back B has to delete A.
          let revokedId = shouldPatch(mode, heldId) ? heldId : reactionId;
          let reply = await request(change(appId, 'DELETE', { reactionId: revokedId, refId }));
          if (revokedId !== reactionId && mayHoldAnother(reply) && isCurrent()) {
            // The service doesn't have the old reaction, so the change to the new one is taken to
            // have arrived, and that one is deleted instead.
            if (reply.error?.status === 404) {
              held.clear();
              held.add(reactionId);
              revokedId = reactionId;
            }
            reply = await request(change(appId, 'DELETE', { reactionId, refId }));
          }
          // Neither the holdings nor the store may be touched for another member.
          if (!isCurrent()) return reply.error;
          // What the service doesn't have needn't be taken back.
          if (!reply.error || reply.error.status === 404) {
            held.delete(revokedId);
            // The reader may have given the reaction again while this waited; removing it now
            // would hide the newer press.
            if (!wanted.has(reactionId)) api.dispatch(revokeReactionSuccess({ reactionId, refId }));
            return undefined;
          }
          // It has already gone from the screen and isn't known to be held, so there is nothing to
          // restore or report.
          if (isShownAtOnce && !held.has(revokedId)) return undefined;
          logRefusal('revokeReaction failed response', reply.error);
          // Brings back what the service still has, which may be the older reaction, unless a
          // later change has overtaken this one. The request puts it into the store and the
          // success confirms it.
          if (isShownAtOnce && !isOvertaken()) {
            const target = { reactionId: revokedId, refId };
            api.dispatch(addReactionRequest({ ...target, appId, increment: 1, rawTotalCount: 0 }));
            api.dispatch(addReactionSuccess(target));
          }
          return reply.error;
        });
        return error ? { error } : { data: null };
      },
    }),
  }),
});
