/*
 * Keeps the loaded issues by id, together with the outcome of the last request. A request action
 * clears the old outcome, and success or failure then ends it; issues loaded before stay through
 * both. The selectors at the end read one issue from the map.
 */
import { Map as ImmutableMap, Record as ImmutableRecord, type RecordOf } from 'immutable';
import type { UnknownAction } from 'redux';
import { getRenderIssueFromNewsfeedApiResp } from '../article/renderObjects/feedItems';
import type { RootState } from '../shell/store/rootState';
import type { IssueRecord } from './issueRecord';

type IssueStateFields = {
  /**
   * Keys are numbers, and the map tells 5 from '5': an id that is still text finds nothing.
   */
  data: ImmutableMap<number, IssueRecord>;
  /** An issue request is running; there is only one at a time. */
  fetching: boolean;
  /**
   * Null until the first request, false while one runs or after it succeeded, true after it
   * failed.
   */
  hasError: boolean | null;
  /** The service no longer has the issue that was asked for last. */
  isGone: boolean;
};
export type IssueState = RecordOf<IssueStateFields>;

const IssueStateRecord = ImmutableRecord<IssueStateFields>(
  { data: ImmutableMap(), fetching: false, hasError: null, isGone: false },
  'IssueStateRecord',
);
export const INITIAL_STATE: IssueState = IssueStateRecord();

export const IssueTypes = {
  ISSUE_REQUEST: 'ISSUE_REQUEST',
  ISSUE_SUCCESS: 'ISSUE_SUCCESS',
  ISSUE_FAILURE: 'ISSUE_FAILURE',
} as const;

export const IssueActions = {
  issueRequest: (issueId: number, retrieveDetail: boolean) => ({
    type: IssueTypes.ISSUE_REQUEST,
    issueId,
    retrieveDetail,
  }),
  issueSuccess: (issue: IssueRecord) => ({ type: IssueTypes.ISSUE_SUCCESS, issue }),
  issueFailure: (isGone = false) => ({ type: IssueTypes.ISSUE_FAILURE, isGone }),
};
type IssueAction = ReturnType<(typeof IssueActions)[keyof typeof IssueActions]>;

export function reducer(state: IssueState = INITIAL_STATE, anyAction: UnknownAction): IssueState {
  const action = anyAction as IssueAction;
  switch (action.type) {
    case IssueTypes.ISSUE_REQUEST:
      return state.merge({ fetching: true, hasError: false, isGone: false });
    case IssueTypes.ISSUE_SUCCESS: {
      const { issue } = action;
      // Builds a new object even when the same issue is loaded again. useIssue relies on this: it
      // compares records by identity to see that a fresh one has come. The main image is worked
      // out here once, so readers of the record needn't do it.
      const record = { ...issue, mainImage: getRenderIssueFromNewsfeedApiResp(issue).mainImage };
      // The request has already set isGone to false, so it is left out here.
      return state.merge({
        data: state.data.set(issue.issueId, record),
        fetching: false,
        hasError: false,
      });
    }
    case IssueTypes.ISSUE_FAILURE:
      return state.merge({ fetching: false, hasError: true, isGone: action.isGone });
    default:
      return state;
  }
}

/**
 * Takes the state first and the id second, and gives undefined for an issue that isn't stored.
 */
export const getIssueSelector = (state: RootState) => (issueId: number) => state.issue.data.get(issueId);

/** For a screen that may have no issue. */
export const issueSelector = (issueId: number | undefined) => (state: RootState) =>
  issueId === undefined ? undefined : getIssueSelector(state)(issueId);

/** Ads stay away from an issue that isn't loaded yet. */
export const getIssueBlockAdSelector = (state: RootState) => (issueId: number) =>
  getIssueSelector(state)(issueId)?.blockAd ?? true;
