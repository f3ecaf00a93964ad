/*
 * Sends the analytics for a login. The session selectors supply the details, and the change of the
 * logged-in flag decides when to send, so the login methods needn't report anything themselves.
 */
import { useEffect, useEffectEvent } from 'react';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { APP_GTM_EVENT } from '../../analytics/gtmEvents';
import { getLoginSuccessPayload } from '../../analytics/payloads';
import { Tracker } from '../../analytics/Tracker';
import {
  accountIdSelector,
  gtmLoginMethodSelector,
  isLoggedInSelector,
  isNewMemberSelector,
  lastLoginMediumSelector,
} from '../../session/sessionSelectors';
import { useAppSelector } from '../../shell/store/hooks';

/** Counts every login that is completed while the login screen is open, by whichever way in. */
export function useLoginReports(payload: object | undefined): void {
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const accountId = useAppSelector(accountIdSelector);
  const isNewMember = useAppSelector(isNewMemberSelector);
  const loginMedium = useAppSelector(lastLoginMediumSelector);
  const loginMethod = useAppSelector(gtmLoginMethodSelector);

  const report = useEffectEvent(() => {
    const type = isNewMember ? 'new_member' : 'old_member';
    // The payload is spread first, so the session's own fields win over any of the same name; an
    // undefined payload adds nothing.
    const login = { ...payload, accountId, login_medium: loginMedium, type };
    Tracker.trackEvent(EVT_CATEGORY.SESSION, EVT_ACTION.LOGIN_SUCCESS, getLoginSuccessPayload(login));
    // Left out when the session names no method, while the event above is sent regardless.
    if (loginMethod) Tracker.trackGtmEvent(APP_GTM_EVENT.MEMBER_LOGIN, { LoginMethod: loginMethod });
  });
  // Depends on the flag alone: account details that change during a session cause no second
  // report, but logging out and in again does.
  useEffect(() => {
    if (isLoggedIn) report();
  }, [isLoggedIn]);
}
