import { Map as ImmutableMap, Record as ImmutableRecord, type RecordOf } from 'immutable';
import type { UnknownAction } from 'redux';
import type { RootState } from '../shell/store/rootState';

export type IssueRecord = { issueId: number; title?: string; blockAd?: boolean | null };

type IssueStateFields = {
  data: ImmutableMap<number, IssueRecord>;
  fetching: boolean;
  hasError: boolean | null;
};
export type IssueState = RecordOf<IssueStateFields>;

const IssueStateRecord = ImmutableRecord<IssueStateFields>(
  { data: ImmutableMap(), fetching: false, hasError: null },
  'IssueStateRecord',
);
export const INITIAL_STATE: IssueState = IssueStateRecord();

export function reducer(state: IssueState = INITIAL_STATE, _action: UnknownAction): IssueState {
  return state;
}

export const getIssueSelector = (state: RootState) => (issueId: number) => state.issue.data.get(issueId);

/** Ads stay away from an issue that isn't loaded yet. */
export const getIssueBlockAdSelector = (state: RootState) => (issueId: number) =>
  getIssueSelector(state)(issueId)?.blockAd ?? true;
