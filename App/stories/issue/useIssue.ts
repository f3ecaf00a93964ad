import { useEffect, useRef, useState } from 'react';
import { isInternetReachableSelector } from '../../network/networkSelectors';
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
): {
  issue?: IssueRecord;
  isLoaded: boolean;
  isOffline: boolean;
  hasFailed: boolean;
  /** Asking again can't help. */
  isGone: boolean;
  retry: () => void;
} {
  const dispatch = useAppDispatch();
  const issue = useAppSelector(issueSelector(issueId));
  const { fetching, hasError, isGone } = useAppSelector((state) => state.issue);
  const isOffline = useAppSelector(isInternetReachableSelector) === false;
  const wasOffline = useRef(false);
  wasOffline.current ||= isOffline;
  const [storedIssue] = useState(issue);
  const requestCount = useRef(0);
  const [hasAsked, setHasAsked] = useState(false);
  const hasFailed = hasAsked && Boolean(hasError) && !fetching;
  const isSettled = issue !== undefined && (!retrieveDetail || issue !== storedIssue || hasFailed);
  // What an earlier visit has loaded is better than nothing.
  const isLoaded = isSettled || (issue !== undefined && wasOffline.current);

  useEffect(() => {
    if (!isCurrentScreen) requestCount.current = 0;
    if (!isCurrentScreen || isSettled || issueId === undefined) return;
    const isRepeated = requestCount.current > 0;
    if (isRepeated && (fetching || hasError || requestCount.current >= MAX_REQUESTS)) return;
    requestCount.current += 1;
    setHasAsked(true);
    dispatch(IssueActions.issueRequest(issueId, retrieveDetail));
  }, [dispatch, fetching, hasError, isCurrentScreen, isSettled, issueId, retrieveDetail]);

  const retry = () => {
    if (issueId !== undefined) dispatch(IssueActions.issueRequest(issueId, retrieveDetail));
  };
  return { issue, isLoaded, isOffline, hasFailed, isGone: hasFailed && isGone, retry };
}
