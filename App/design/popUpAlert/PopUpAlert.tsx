/*
 * Shows the alert held in the store and carries out the reader's choice. The store's open flag
 * drives the animation, the listeners and the tracking, while a local copy of the alert feeds the
 * card until it has closed. Buttons, cancelling and the backdrop close it by dispatching to the
 * store, not by hiding the card directly.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { BackHandler } from '../../../platform/backHandler';
import { Tracker } from '../../analytics/Tracker';
import { accountIdSelector } from '../../session/sessionSelectors';
import { dispatch as dispatchNavigation } from '../../shell/navigation/navigation';
import { useCoversScreens } from '../accessibility/openDialogs';
import { PopUpAlertCard } from './PopUpAlertCard';
import {
  type AlertButtonSettings,
  type AlertEventTrackParams,
  closePopUpAlert,
  isOpenAlertSelector,
  popUpInfoSelector,
} from './popUpAlertState';
import { useOpenAnimation } from './useOpenAnimation';

const ANIMATION_MS = 200;
/** Lets the card close before a new screen is pushed. */
const ACTION_DELAY_MS = ANIMATION_MS + 100;
const AUTOMATIC_ANSWER_MS = 5000;
const ALERT_WITH_AUTOMATIC_ANSWER = 'accountMergeResultAlert';

/** The app's one modal choice dialog, opened from anywhere with `openPopUpAlert`. */
export function PopUpAlert() {
  const dispatch = useDispatch();
  const isOpen = useSelector(isOpenAlertSelector);
  const openAlert = useSelector(popUpInfoSelector);
  const accountId = useSelector(accountIdSelector);

  // The state forgets an alert at once; the card keeps it until it has closed.
  const [alert, setAlert] = useState(openAlert);
  // Set during render, so React starts over before it draws the old alert. The comparison stops
  // this from looping, and once closed the copy stays as it was.
  if (isOpen && alert !== openAlert) setAlert(openAlert);

  useCoversScreens(isOpen);
  const { isVisible, progress } = useOpenAnimation(isOpen, ANIMATION_MS, () => {
    if (alert.alertName === ALERT_WITH_AUTOMATIC_ANSWER) {
      setTimeout(() => alert.onPressPositive?.func?.(), AUTOMATIC_ANSWER_MS);
    }
  });

  const track = ({ eventCategory, eventAction = '' }: AlertEventTrackParams = {}) => {
    if (eventCategory) Tracker.trackEvent(eventCategory, eventAction, { MemberId: accountId });
  };
  const close = () => dispatch(closePopUpAlert());
  const cancel = () => {
    track(alert.onCancelEventTrackParams);
    close();
  };
  // `func` runs at once, before the card closes; the action and the tracking follow after 200 +
  // 100 = 300 ms. A button without settings only closes the card.
  const press = (settings: AlertButtonSettings | undefined, caption?: string) => {
    settings?.func?.(caption);
    close();
    if (!settings) return;
    setTimeout(() => {
      const { action, eventTrackParams } = settings;
      // An action is either a function to call or a navigation action to dispatch.
      if (typeof action === 'function') action();
      else if (action) dispatchNavigation(action);
      track(eventTrackParams);
    }, ACTION_DELAY_MS);
  };

  const { onShowEventTrackParams } = openAlert;
  // As an effect event it reads the current account without being a dependency, so a changed
  // account doesn't track the same opening again.
  const trackShow = useEffectEvent(track);
  useEffect(() => {
    if (isOpen) trackShow(onShowEventTrackParams);
  }, [isOpen, onShowEventTrackParams]);

  const cancelByBackKey = useEffectEvent(cancel);
  // Either flag is enough for the back key; a tap on the backdrop depends on `canCancelOutside`
  // instead.
  const isCancelledByBackKey = isOpen && Boolean(alert.cancelable || alert.isCanCancel);
  // Each opening listens anew: the latest listener hears the back key first.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the alert that opened decides until the next opening
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      if (isCancelledByBackKey) cancelByBackKey();
      // False leaves the press to the listeners that were added earlier.
      return isCancelledByBackKey;
    });
    return () => subscription.remove();
  }, [isOpen]);

  // Stands after all the hooks, which must run in the same order on every render.
  if (!isVisible) return null;
  // The card grows slightly as it fades in: halfway, at 0.5, the scale is 0.97.
  const scale = progress.interpolate({ inputRange: [0, 1], outputRange: [0.94, 1] });
  return (
    <View style={[StyleSheet.absoluteFill, style.layer, !isOpen && style.closing]}>
      <Animated.View style={[StyleSheet.absoluteFill, { opacity: progress }]}>
        <Pressable
          importantForAccessibility="no"
          style={style.backdrop}
          onPress={() => {
            // Closes without the cancel event that `cancel` tracks.
            if (alert.canCancelOutside) close();
          }}
        />
      </Animated.View>
      <Animated.View style={[style.card, { opacity: progress, transform: [{ scale }] }]}>
        <PopUpAlertCard
          alert={alert}
          onCancel={cancel}
          onPressNegative={() => press(alert.onPressNegative, alert.negativeText)}
          onPressPositive={() => press(alert.onPressPositive, alert.positiveText)}
        />
      </Animated.View>
    </View>
  );
}

/**
 * While the card fades out, `closing` lets touches through to the screen below, so a second tap
 * can't press a button again. The card's bottom margin counts in the centring and lifts it by
 * half, 24.5.
 */
const style = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  closing: { pointerEvents: 'none' },
  backdrop: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  card: { flexShrink: 1, marginBottom: 49 },
});
