import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import type { IssueRecord } from '../issueRecord';

/** Events of an issue page. */
export function trackIssueClick(issueId: number | string | undefined, payload: object): void {
  Tracker.trackEvent(EVT_CATEGORY.ISSUE_PAGE, EVT_ACTION.CLICK, {
    issue_id: issueId,
    list_type: 'home',
    ...payload,
  });
}

/** The id as the events of the blocks carry it. */
export const issueIdText = ({ issueId }: Partial<IssueRecord>) => String(issueId ?? -1);
