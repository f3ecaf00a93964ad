import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import { onLoginEnd } from '../session/sameMember';
import type { RootState } from '../shell/store/rootState';
import { isLike, isUnconfirmed } from './reactionsState';

/** What a target's reactions are beside what the reader sees, which stays although the service refused it. */
interface Holding {
  /** Those that the service has. */
  held: Set<string>;
  /** Those that the reader gave last. */
  wanted: Set<string>;
}

/** By store and target. */
let holdings = new WeakMap<BaseQueryApi['getState'], Map<string, Holding>>();
onLoginEnd(() => {
  holdings = new WeakMap();
});

/** To be asked before the shown reactions change; the one named is shown at the moment. */
export function getHolding({ getState }: BaseQueryApi, refId: string, shownId?: string): Holding {
  const byTarget = holdings.get(getState) ?? new Map<string, Holding>();
  holdings.set(getState, byTarget);
  const known = byTarget.get(refId);
  if (known) return known;
  const records = (getState() as RootState).reactions.myReactions[refId] ?? [];
  const shownIds = records.filter(({ count }) => isLike(count)).map(({ reactionId }) => reactionId);
  const held = new Set(shownId ? [shownId, ...shownIds] : shownIds);
  for (const record of records) if (isUnconfirmed(record)) held.delete(record.reactionId);
  const holding = { held, wanted: new Set<string>() };
  byTarget.set(refId, holding);
  return holding;
}

/** The service has told anew what it holds of these targets. */
export function forgetHoldings({ getState }: BaseQueryApi, refIds: string[]): void {
  for (const refId of refIds) holdings.get(getState)?.delete(refId);
}
