import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

export type AllowedReaction = {
  reactionId: string;
  reactionName: string;
  imgBeforeReactionUrl: string;
  imgAfterReactionUrls: string[];
};
export type ReactionConfig = {
  mode: string;
  allowedReactions: AllowedReaction[];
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

function updateTotals(state: ReactionsState, { refId, reactions }: ReactionTotals): void {
  const records = (state.myReactions[refId] ?? []).map((record) => ({ ...record, totalCount: 0 }));
  for (const reaction of reactions) {
    const stored = records.find(({ reactionId }) => reactionId === reaction.reactionId);
    if (stored) stored.totalCount = reaction.totalCount;
    else records.push(reaction);
  }
  state.myReactions[refId] = records;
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
        let records = state.myReactions[refId] ?? [];
        if (incoming.length === 0) records = records.map((record) => ({ ...record, count: 0 }));
        for (const reaction of incoming) {
          const isStored = records.some(({ reactionId }) => reactionId === reaction.reactionId);
          records = isStored
            ? records.map((record) => ({
                ...record,
                count: record.reactionId === reaction.reactionId ? reaction.count : 0,
              }))
            : [...records, reaction];
        }
        state.myReactions[refId] = records;
      }
      state.isLoadingMyReactions = false;
    },
    updateArticleReactionTotalCount: (state, { payload }: PayloadAction<ReactionTotals>) => {
      updateTotals(state, payload);
    },
    updateBatchReactionTotalCount: (state, { payload }: PayloadAction<ReactionTotals[]>) => {
      for (const totals of payload) updateTotals(state, totals);
    },
    clearMyReactions: (state) => {
      for (const record of Object.values(state.myReactions).flat()) record.count = 0;
    },
  },
});

export const {
  loadReactionConfigsSuccess,
  loadMyReactionsRequest,
  loadMyReactionsSuccess,
  updateArticleReactionTotalCount,
  updateBatchReactionTotalCount,
  clearMyReactions,
} = reactionsSlice.actions;
export const { reducer } = reactionsSlice;
