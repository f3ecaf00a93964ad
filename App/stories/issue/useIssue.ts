import { useEffect, useRef, useState } from 'react';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import type { IssueRecord } from '../issueRecord';
import { IssueActions, issueSelector } from '../issueState';

interface IssueNeeds {
  /** The whole issue, loaded anew; otherwise any record will do. */
  retrieveDetail: boolean;
  isCurrentScreen: boolean;
}

/** Keeps two issues that wait for each other from asking without end. */
const MAX_REQUESTS = 3;

/**
 * Loads an issue for a screen in view. A request for another issue cancels the one that is running, so the
 * issue is asked for again while it is missing.
 */
export function useIssue(
  issueId: number | undefined,
  { retrieveDetail, isCurrentScreen }: IssueNeeds,
): { issue?: IssueRecord; isLoaded: boolean; hasFailed: boolean; retry: () => void } {
  const dispatch = useAppDispatch();
  const issue = useAppSelector(issueSelector(issueId));
  const { fetching, hasError } = useAppSelector((state) => state.issue);
  const [storedIssue] = useState(issue);
  const requestCount = useRef(0);
  const [hasAsked, setHasAsked] = useState(false);
  const hasFailed = hasAsked && Boolean(hasError) && !fetching;
  // What an earlier visit has loaded is better than nothing.
  const isLoaded = issue !== undefined && (!retrieveDetail || issue !== storedIssue || hasFailed);

  useEffect(() => {
    if (!isCurrentScreen) requestCount.current = 0;
    if (!isCurrentScreen || isLoaded || issueId === undefined) return;
    const isRepeated = requestCount.current > 0;
    if (isRepeated && (fetching || hasError || requestCount.current >= MAX_REQUESTS)) return;
    requestCount.current += 1;
    setHasAsked(true);
    dispatch(IssueActions.issueRequest(issueId, retrieveDetail));
  }, [dispatch, fetching, hasError, isCurrentScreen, isLoaded, issueId, retrieveDetail]);

  const retry = () => {
    if (issueId !== undefined) dispatch(IssueActions.issueRequest(issueId, retrieveDetail));
  };
  return { issue, isLoaded, hasFailed, retry };
}
