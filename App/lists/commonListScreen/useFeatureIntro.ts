/*
 * Shows the pop-up for a new feature over the recommended list and reports how the reader
 * responds. The effect first marks the feature as shown in the store, then opens the pop-up as
 * soon as the screen is current and no other pop-up is open. Leaving the screen closes it, and
 * coming back opens it again until one of its buttons has been answered.
 */
import { useEffect, useRef } from 'react';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import type { Payload } from '../../analytics/payloads/payloadText';
import { Tracker } from '../../analytics/Tracker';
import { AppActions } from '../../Config/appState';
import {
  closePopUpAlert,
  isOpenAlertSelector,
  openPopUpAlert,
  popUpInfoSelector,
} from '../../design/popUpAlert/popUpAlertState';
import { getFeatureIntroPopupProps } from '../../member/featureIntroPopup';
import { accountIdSelector } from '../../session/sessionSelectors';
import { updateInternalDeepLink } from '../../shell/deepLink/deepLinkState';
import { useAppSelector } from '../../shell/store/hooks';
import { ListType } from '../listTypes';
import type { ListHost } from './listHost';

/** Presents a new feature once, over the recommended feed, until the reader answers. */
export function useFeatureIntro(host: ListHost, isCurrentScreen: boolean) {
  const featureIntro = useAppSelector(({ app }) => app.featureIntro);
  const isPopUpOpen = useAppSelector(isOpenAlertSelector);
  // Needed beside `shownIntro`: that list already holds the id while the pop-up still waits for
  // its turn or for an answer.
  const isUnanswered = useRef(false);

  useEffect(() => {
    const { listType, state } = host.now();
    // Another list would count it as seen without showing it.
    if (listType !== ListType.RECOMMEND) return;
    // Asks for the state when the event is sent, so an answer carries the account of that moment.
    const trackFeatureIntroEvents = (action: string, extra?: Payload) =>
      Tracker.trackEvent(EVT_CATEGORY.FEATURE_INTRO, action, {
        ...extra,
        account_id: accountIdSelector(host.now().state),
        message_id: featureIntro?.id ?? 0,
        type: featureIntro?.url ? 'go_to_page' : 'prompt',
      });
    const answer = (action: string) => (caption?: string) => {
      isUnanswered.current = false;
      trackFeatureIntroEvents(action, { btn_text: caption });
    };

    const id = featureIntro?.id ?? 0;
    // An id of 0 stands for no feature. Once the id is in `shownIntro`, later runs skip this
    // block, so the reach event isn't sent again for it.
    if (isCurrentScreen && id > 0 && !state.app.shownIntro.includes(id)) {
      isUnanswered.current = true;
      host.dispatch(AppActions.setShownIntro(id));
      trackFeatureIntroEvents(EVT_ACTION.FEATURE_INTRO_REACH);
    }
    if (!isUnanswered.current || !featureIntro) return;
    // `isPopUpOpen` is a dependency, so the effect runs again when another pop-up closes.
    if (isCurrentScreen && !isPopUpOpen) {
      const { url } = featureIntro;
      host.dispatch(
        openPopUpAlert(
          getFeatureIntroPopupProps({
            featureIntro,
            positiveAction: () => {
              if (url) host.dispatch(updateInternalDeepLink(url));
            },
            positiveCallbackAction: answer(EVT_ACTION.FEATURE_INTRO_ACTION_CLICKED),
            negativeCallbackAction: answer(EVT_ACTION.FEATURE_INTRO_DISMISS_CLICKED),
          }),
        ),
      );
    } else if (!isCurrentScreen && popUpInfoSelector(state).alertName === 'featureIntroAlert') {
      // Only this pop-up is closed, not one that something else opened. `isUnanswered` stays true,
      // which lets it return with the screen.
      host.dispatch(closePopUpAlert());
    }
  }, [host, featureIntro, isCurrentScreen, isPopUpOpen]);
}
