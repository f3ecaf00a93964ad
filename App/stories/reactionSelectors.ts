/*
 * Reads the reaction part of the store for one target and turns the records kept there into two
 * maps of counts, the reader's own and everyone's. The maps hold a zero for an allowed reaction
 * without a record, so they can be indexed by an allowed id without a check. The plain functions
 * further down take such maps rather than the state, which lets components and tests use them on
 * counts they already have.
 */
import { createSelector } from '@reduxjs/toolkit';
import { getBuildConfig } from '../Config/buildConfig';
import { serviceTokenSelector } from '../session/tokens/tokenSelectors';
import type { RootState } from '../shell/store/rootState';
import { type AllowedReaction, isLike, type ReactionConfig } from './reactionsState';

/** Counts by reaction id, one for each allowed reaction, in the order they are offered. */
export type ReactionCounts = Record<string, number>;

export const reactionConfigSelector = (state: RootState) => state.reactions.configs;

export const reactionConfigWithAppIdSelector = (state: RootState, { appId }: { appId: string }) =>
  state.reactions.configs[appId] as ReactionConfig | undefined;

const recordsSelector = (state: RootState, { refId }: { refId: string }) =>
  state.reactions.myReactions[refId];

export const myReactionSelector = (state: RootState, target: { refId: string; reactionId: string }) =>
  recordsSelector(state, target)?.find(({ reactionId }) => reactionId === target.reactionId);

export const combineReactionDataSelector: (
  state: RootState,
  target: { appId: string; refId: string },
) => { myCounts: ReactionCounts; totalCounts: ReactionCounts } = createSelector(
  [reactionConfigWithAppIdSelector, recordsSelector],
  (config, records = []) => {
    const myCounts: ReactionCounts = {};
    const totalCounts: ReactionCounts = {};
    // The config leads, not the records: a record of a reaction that isn't allowed is left out,
    // and without a config both maps stay empty.
    for (const { reactionId } of config?.allowedReactions ?? []) {
      const { count = 0, totalCount = 0 } = records.find((record) => record.reactionId === reactionId) ?? {};
      myCounts[reactionId] = count;
      // The total is never lower than the reader's own count. A record with a count of 1 and a
      // total of 0 gives 1.
      totalCounts[reactionId] = Math.max(totalCount, count);
    }
    // Asked again with the same config and records, the selector gives back this same object, so a
    // component that reads it isn't redrawn for nothing.
    return { myCounts, totalCounts };
  },
);

export const isLoadingMyReactionsSelector = (state: RootState) => state.reactions.isLoadingMyReactions;

const pgcReactionTokenSelector = serviceTokenSelector('pgcReaction');

/** Only the app's own content has a token. */
export const reactionJwtSelector = (state: RootState, appId: string): string | undefined =>
  appId === getBuildConfig('SOCIAL_REACTION_CONFIG_APP_ID_PGC') ? pgcReactionTokenSelector(state) : undefined;

export const sumCounts = (counts: ReactionCounts) =>
  Object.values(counts).reduce((sum, count) => sum + count, 0);

export const findHeldReactionId = (myCounts: ReactionCounts): string | undefined =>
  Object.keys(myCounts).find((reactionId) => isLike(myCounts[reactionId]));

/** The reaction that the reader has given. */
export function getMyReaction(
  myCounts: ReactionCounts,
  { allowedReactions = [] }: ReactionConfig,
): AllowedReaction | undefined {
  const heldId = findHeldReactionId(myCounts);
  return allowedReactions.find(({ reactionId }) => reactionId === heldId);
}

/** The reactions that stand for a target: the reader's own first, then those given most often. */
export const topReactionSelector =
  (totalCounts: ReactionCounts, limit = 3, myReaction?: AllowedReaction) =>
  ({ allowedReactions = [] }: ReactionConfig): AllowedReaction[] => {
    // The filter makes a new array, so the sort leaves the list in the store as it was.
    const others = allowedReactions
      .filter(({ reactionId }) => reactionId !== myReaction?.reactionId && totalCounts[reactionId])
      .sort((a, b) => totalCounts[b.reactionId] - totalCounts[a.reactionId]);
    // The reader's own reaction uses up one of the places, even when its total is 0.
    return myReaction ? [myReaction, ...others.slice(0, limit - 1)] : others.slice(0, limit);
  };
