/*
 * Asks for the tracking status when the app starts, unless the store says that this was done, then
 * stores the advertising id and reports the answer as an event.
 */
import { useEffect } from 'react';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { AppActions } from '../../Config/appState';
import {
  ATTrackingManagerAuthorizationStatusValues,
  getAdvertisingId,
  trackingAuthorizationStatus,
} from '../../Config/deviceIdentity';
import { isIdfaSetSelector } from '../startup/startupSelectors';
import { useAppDispatch, useAppSelector } from '../store/hooks';

/** Records once for each installation whether the device gives an advertising id. */
export function useFirstAdvertisingAnswer(): void {
  const dispatch = useAppDispatch();
  const isIdfaSet = useAppSelector(isIdfaSetSelector);
  useEffect(() => {
    if (isIdfaSet) return;
    trackingAuthorizationStatus().then((status) => {
      // Set once the status has arrived, not before: an app closed while waiting leaves the flag
      // unset.
      dispatch(AppActions.setIdfa());
      // The id is requested whatever the status is, and the event below doesn't wait for it.
      getAdvertisingId().then((id) => dispatch(AppActions.setAdvertisingId(id)));
      // Any status other than `Authorized`, an undecided one included, is reported as a denial.
      const isAllowed = status === ATTrackingManagerAuthorizationStatusValues.Authorized;
      Tracker.trackEvent(EVT_CATEGORY.AD_REMINDER, isAllowed ? EVT_ACTION.IDFA_ALLOW : EVT_ACTION.IDFA_DENY, {
        privacy: 'app_tracking',
        source: 'onboarding',
        with_reminder_screen: false,
      });
    });
  }, [dispatch, isIdfaSet]);
}
