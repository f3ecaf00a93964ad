/*
 * Tracks the outcome of an account merge and opens the matching pop-up. Answering the success
 * pop-up closes it and sends the reader on; answering the failure one only tracks the retry.
 */
import type { NavigationProp, RouteProp } from '@react-navigation/native';
import { EVT_ACTION } from '../../analytics/events';
import { closePopUpAlert, openPopUpAlert } from '../../design/popUpAlert/popUpAlertState';
import { t } from '../../localisation/i18n';
import { getAccountMergePopupProps } from '../../member/accountMergePopup';
import { useAppDispatch } from '../../shell/store/hooks';
import { redirectLoggedInUser } from '../loginStack/redirectLoggedInUser';
import type { AuthScreens } from '../routeParams';
import { useTrackAccountMerge } from './useTrackAccountMerge';

/** The pop-up answers by its button and, a while after it opened, by itself. */
function once(callback: () => void): () => void {
  // Each wrapper has its own flag, so the answer to one pop-up doesn't use up that of the next. It
  // is set after the call, so a callback that throws may run again.
  let isCalled = false;
  return () => {
    if (!isCalled) callback();
    isCalled = true;
  };
}

/** Tells the reader how a merge of two accounts went. */
export function useMergeResult(navigation: NavigationProp<AuthScreens>, route: RouteProp<AuthScreens>) {
  const dispatch = useAppDispatch();
  const track = useTrackAccountMerge();

  const goOn = () => {
    dispatch(closePopUpAlert());
    redirectLoggedInUser(navigation, route, false, dispatch);
  };

  return {
    showMerged() {
      track(EVT_ACTION.ACCOUNT_MERGE_COMPLETED, { merge_ref: null, merge_status: 'succeed' });
      dispatch(openPopUpAlert(getAccountMergePopupProps({ mergeSuccess: true, callbackAction: once(goOn) })));
    },
    showFailure(errorCode: number) {
      // Tracked before the pop-up opens, so the failure is counted even if the reader never
      // answers.
      track(EVT_ACTION.ACCOUNT_MERGE_COMPLETED, { merge_ref: errorCode, merge_status: 'failed' });
      const callbackAction = once(() =>
        track(EVT_ACTION.ACCOUNT_MERGE_RETRY, { item_text: t('accountMerge.retry') }),
      );
      dispatch(openPopUpAlert(getAccountMergePopupProps({ mergeSuccess: false, errorCode, callbackAction })));
    },
  };
}
