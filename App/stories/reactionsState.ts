import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

export type AllowedReaction = {
  reactionId: string;
  reactionName: string;
  imgBeforeReactionUrl: string;
  /** One address, in spite of its name. */
  imgAfterReactionUrls: string;
};
export type ReactionConfig = {
  mode?: string;
  allowedReactions?: AllowedReaction[];
  isRevocable?: boolean;
  upperLimitPerReaction?: number;
  ctaMessage?: string;
};
/** A missing number counts as 0. */
export type ReactionRecord = {
  reactionId: string;
  /** The reader's own count. */
  count?: number;
  /** The part of `count` that the service hasn't confirmed yet. */
  pendingIncrement?: number;
  totalCount?: number;
};
export type ReactionTotals = { refId: string; reactions: { reactionId: string; totalCount: number }[] };

export type ReactionsState = {
  /** By reaction app id. */
  configs: Record<string, ReactionConfig>;
  isLoadingMyReactions: boolean;
  /** By `refId`. */
  myReactions: Record<string, ReactionRecord[]>;
};

export const initialState: ReactionsState = { configs: {}, isLoadingMyReactions: false, myReactions: {} };

/** The reaction target of an article. */
export const getArticleRefId = (articleId: string | number) => `article/${articleId}`;

export const ReactionMode = {
  /** Only the first allowed reaction is offered. */
  SINGLE: 'single',
  /** A reader holds one reaction at most: another one takes its place. */
  MULTIPLE_PICK_1: 'multiplePick1',
} as const;

export const isLike = (count = 0) => count > 0;

/** Whether the service has confirmed none of the reader's count. */
export const isUnconfirmed = ({ count = 0, pendingIncrement = 0 }: ReactionRecord) =>
  isLike(count) && pendingIncrement >= count;

export const canRevoke = ({ isRevocable, upperLimitPerReaction }: ReactionConfig) =>
  isRevocable === true && upperLimitPerReaction === 1;

/** Whether an add takes the place of the reaction that the reader holds. */
export const shouldPatch = (mode?: string, recentReactionId?: string) =>
  Boolean(recentReactionId) && mode === ReactionMode.MULTIPLE_PICK_1;

export type AddReaction = {
  appId: string;
  increment: number;
  /** The total that the reader saw before the add. */
  rawTotalCount: number;
  reactionId: string;
  /** The reaction that the reader held before the add. */
  recentReactionId?: string;
  refId: string;
};
type ReactionKey = { reactionId: string; refId: string };

const recordsOf = (state: ReactionsState, refId: string): ReactionRecord[] => {
  state.myReactions[refId] ??= [];
  return state.myReactions[refId];
};
const findRecord = (records: ReactionRecord[] | undefined, id: string) =>
  records?.find(({ reactionId }) => reactionId === id);

// Records are changed in place: a page that brings the same numbers again then redraws no card.
function updateTotals(state: ReactionsState, { refId, reactions }: ReactionTotals): void {
  const records = recordsOf(state, refId);
  const totals = new Map(reactions.map(({ reactionId, totalCount }) => [reactionId, totalCount]));
  for (const record of records) record.totalCount = totals.get(record.reactionId) ?? 0;
  for (const reaction of reactions) {
    if (!findRecord(records, reaction.reactionId)) records.push(reaction);
  }
}

function confirmAdd(state: ReactionsState, { payload }: PayloadAction<ReactionKey>): void {
  const record = findRecord(state.myReactions[payload.refId], payload.reactionId);
  if (record) record.pendingIncrement = 0;
}

const reactionsSlice = createSlice({
  name: 'reactions',
  initialState,
  reducers: {
    loadReactionConfigsSuccess: (state, { payload }: PayloadAction<ReactionsState['configs']>) => {
      state.configs = payload;
    },
    loadMyReactionsRequest: (state) => {
      state.isLoadingMyReactions = true;
    },
    loadMyReactionsSuccess: (state, { payload }: PayloadAction<Record<string, ReactionRecord[]>>) => {
      for (const [refId, incoming] of Object.entries(payload)) {
        const records = recordsOf(state, refId);
        if (incoming.length === 0) for (const record of records) record.count = 0;
        for (const reaction of incoming) {
          const stored = findRecord(records, reaction.reactionId);
          if (!stored) records.push(reaction);
          else for (const record of records) record.count = record === stored ? reaction.count : 0;
        }
      }
      state.isLoadingMyReactions = false;
    },
    /** The reader sees the reaction at once; `pendingIncrement` keeps what the service doesn't know yet. */
    addReactionRequest: (state, { payload }: PayloadAction<AddReaction>) => {
      const { appId, increment, rawTotalCount, reactionId, recentReactionId, refId } = payload;
      const records = recordsOf(state, refId);
      const isReplacing = shouldPatch(state.configs[appId]?.mode, recentReactionId);
      if (isReplacing) {
        for (const record of records) {
          if (record.reactionId === reactionId || !isLike(record.count)) continue;
          record.totalCount = Math.max(0, (record.totalCount ?? 0) - (record.count ?? 0));
          record.count = 0;
          record.pendingIncrement = 0;
        }
      }
      const record = findRecord(records, reactionId);
      if (!record) {
        records.push({
          reactionId,
          count: increment,
          pendingIncrement: increment,
          totalCount: rawTotalCount + increment,
        });
        return;
      }
      record.totalCount = Math.max(rawTotalCount, record.totalCount ?? 0) + increment;
      record.count = (isReplacing ? 0 : (record.count ?? 0)) + increment;
      record.pendingIncrement = (isReplacing ? 0 : (record.pendingIncrement ?? 0)) + increment;
    },
    addReactionSuccess: confirmAdd,
    patchReactionSuccess: confirmAdd,
    /** A refused reaction stays as the reader sees it. */
    patchReactionFailure: () => {},
    revokeReactionSuccess: (state, { payload }: PayloadAction<ReactionKey>) => {
      const record = findRecord(state.myReactions[payload.refId], payload.reactionId);
      if (!record) return;
      record.totalCount = Math.max(0, (record.totalCount ?? 0) - (record.count ?? 0));
      record.count = 0;
      record.pendingIncrement = 0;
    },
    updateArticleReactionTotalCount: (state, { payload }: PayloadAction<ReactionTotals>) => {
      updateTotals(state, payload);
    },
    updateBatchReactionTotalCount: (state, { payload }: PayloadAction<ReactionTotals[]>) => {
      for (const totals of payload) updateTotals(state, totals);
    },
    clearMyReactions: (state) => {
      for (const record of Object.values(state.myReactions).flat()) {
        record.count = 0;
        record.pendingIncrement = 0;
      }
    },
  },
});

const SAVED_OTHERS = 2000;

/**
 * What is saved: everything the reader has reacted to, and the totals of the latest other articles. Totals come
 * anew with each article, so the older ones would only make the saved state grow.
 */
export function persistInboundTransform(state: ReactionsState): ReactionsState {
  const entries = Object.entries(state.myReactions);
  const isOwn = ([, records]: (typeof entries)[number]) =>
    records.some(({ count, pendingIncrement }) => count || pendingIncrement);
  let others = 0;
  const kept = entries.reverse().filter((entry) => isOwn(entry) || ++others <= SAVED_OTHERS);
  return others > SAVED_OTHERS ? { ...state, myReactions: Object.fromEntries(kept.reverse()) } : state;
}

export const {
  loadReactionConfigsSuccess,
  loadMyReactionsRequest,
  loadMyReactionsSuccess,
  addReactionRequest,
  addReactionSuccess,
  patchReactionSuccess,
  patchReactionFailure,
  revokeReactionSuccess,
  updateArticleReactionTotalCount,
  updateBatchReactionTotalCount,
  clearMyReactions,
} = reactionsSlice.actions;
export const { reducer } = reactionsSlice;
