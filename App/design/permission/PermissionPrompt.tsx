/*
 * Takes a request for a missing permission through its ref and leads it to the system's dialog or
 * to an explanation sheet. `pending` holds the one request in progress and turns others away,
 * while `explained` only decides what is drawn. Confirming opens the settings, or the system's
 * dialog for a screen capture. The paths meet in `finish`, which records the time and calls the
 * feature back.
 */
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { AppState } from '../../../platform/appState';
import { BackHandler } from '../../../platform/backHandler';
import { motionMs } from '../../../platform/motion';
import { goToSetting } from '../../Config/deviceIdentity';
import { t } from '../../localisation/i18n';
import type { RootState } from '../../shell/store/rootState';
import { useCoversScreens } from '../accessibility/openDialogs';
import { lightColor } from '../kit';
import type { PermissionPromptRef, PermissionRequest } from './handleNoPermission';
import { PermissionInfoDialog } from './PermissionInfoDialog';
import { canUseNativePrompt, shouldPromptAgain, showNativePrompt } from './permissionChecks';
import { latestRequestRecordsSelector, updateRequestRecord } from './permissionState';
import {
  DEFAULT_PROMPT_AGAIN_INTERVAL_DAYS,
  PERMISSION_INFO,
  PERMISSION_PROMPT_ICON,
  SCREEN_CAPTURE_INFO,
  SCREEN_CAPTURE_REQUESTER,
} from './permissionTable';

const FADE_MS = 200;

/** Asks the reader for missing permissions, one request at a time. */
export function PermissionPrompt({ ref }: { ref?: Ref<PermissionPromptRef> }) {
  const store = useStore<RootState>();
  // A ref, because a second request may arrive before the next render and must already see the
  // first.
  const pending = useRef<PermissionRequest | null>(null);
  // Starts as a no-op, so it can be called without checking whether a listener exists.
  const stopWatchingAppState = useRef(() => {});
  /** The request whose explanation is on the screen. */
  const [explained, setExplained] = useState<PermissionRequest | null>(null);
  const [opacity] = useState(() => new Animated.Value(0));

  const isExplaining = explained !== null;
  useCoversScreens(isExplaining);
  useEffect(() => () => stopWatchingAppState.current(), []);

  // Ends the request, whichever comes first: dismissal, the back key, the return to the app, the
  // system's answer or a failure. A later call finds nothing pending, so the callback doesn't run
  // twice.
  const finish = () => {
    stopWatchingAppState.current();
    setExplained(null);
    const request = pending.current;
    if (!request) return;
    const { permissionType, requester } = request;
    store.dispatch(updateRequestRecord({ permissionType, requester }));
    try {
      // What the feature asks for from here is answered at once instead of prompting again.
      request.callbackAfterPrompt();
    } finally {
      // Cleared even when the callback throws; otherwise later requests would all be skipped.
      pending.current = null;
    }
  };

  const finishByBackKey = useEffectEvent(finish);
  useEffect(() => {
    if (!isExplaining) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      finishByBackKey();
      return true;
    });
    return () => subscription.remove();
  }, [isExplaining]);

  const explain = (request: PermissionRequest) => {
    // Nothing to say about this permission: the feature goes on without it.
    if (!PERMISSION_INFO[request.permissionType]) return finish();
    setExplained(request);
    // The same animated value serves every sheet, so it must go back to 0 before the next fade.
    opacity.setValue(0);
    Animated.timing(opacity, {
      toValue: 1,
      duration: motionMs(FADE_MS),
      easing: Easing.inOut(Easing.ease),
      useNativeDriver: true,
    }).start();
  };

  /** Gives false when the system refused by itself, because the reader had refused for good. */
  const askSystem = async (request: PermissionRequest): Promise<boolean> => {
    setExplained(null);
    const answer = await showNativePrompt(request.permissionType);
    if (answer && answer.status === 'blocked' && !answer.wasReaderAsked) return false;
    // The request may have ended while the dialog was open; the comparison keeps a late answer
    // from finishing a newer one.
    if (pending.current === request) finish();
    return true;
  };

  const ask = async (request: PermissionRequest) => {
    const isExplainedFirst = request.requester === SCREEN_CAPTURE_REQUESTER;
    const canAskSystem = await canUseNativePrompt(request.permissionType);
    if (!isExplainedFirst && canAskSystem && (await askSystem(request))) return;
    // Must come before `explain`, which may finish at once: `finish` then removes this listener,
    // which would otherwise stay on.
    watchAppState();
    explain(request);
  };

  /** Finishes when the reader has been away, as a rule in the system's settings, and comes back. */
  const watchAppState = () => {
    stopWatchingAppState.current();
    // The system's own dialogs pause the app as well; the return from one that has just closed may still come.
    let hasLeft = false;
    const subscription = AppState.addEventListener('change', (state) => {
      // After a system dialog a lone 'active' is ignored; 'background' followed by 'active'
      // finishes.
      if (state !== 'active') hasLeft = true;
      else if (hasLeft) finish();
    });
    stopWatchingAppState.current = () => subscription.remove();
  };

  const confirm = async (request: PermissionRequest) => {
    if (
      request.requester === SCREEN_CAPTURE_REQUESTER &&
      (await canUseNativePrompt(request.permissionType))
    ) {
      // The system's dialog pauses the app too, and with the listener still on, its closing would
      // pass for the reader's return.
      stopWatchingAppState.current();
      if (await askSystem(request)) return;
      watchAppState();
      explain(request);
    }
    // The sheet and the listener stay on meanwhile; coming back from the settings finishes the
    // request.
    goToSetting();
  };

  useImperativeHandle(ref, () => ({
    handleNoPermission(request) {
      const { callbackAfterPrompt, permissionType, requester, required } = request;
      const lastTime = latestRequestRecordsSelector(store.getState())[permissionType]?.[requester];
      const interval =
        PERMISSION_INFO[permissionType]?.promptAgainInterval ?? DEFAULT_PROMPT_AGAIN_INTERVAL_DAYS;
      // A skipped request is called back at once and leaves no record: with an interval of 7 days,
      // an optional one last prompted 5 days ago ends here.
      if (pending.current || !(required || shouldPromptAgain(lastTime, interval))) {
        callbackAfterPrompt();
        return;
      }
      pending.current = request;
      // A failed status check also ends in `finish`, so the feature still gets its callback.
      ask(request).catch(finish);
    },
  }));

  if (!explained) return null;
  const { permissionType, requester } = explained;
  const info = requester === SCREEN_CAPTURE_REQUESTER ? SCREEN_CAPTURE_INFO : PERMISSION_INFO[permissionType];
  return (
    <Animated.View style={[StyleSheet.absoluteFill, style.layer, { opacity }]}>
      <View style={[StyleSheet.absoluteFill, style.dimmed]} />
      <PermissionInfoDialog
        title={t(info.i18nTitle)}
        description={t(info.i18nDescription)}
        imageSource={PERMISSION_PROMPT_ICON[permissionType]}
        confirmCaption={info.i18nConfirmCaption && t(info.i18nConfirmCaption)}
        dismissCaption={info.i18nDismissCaption && t(info.i18nDismissCaption)}
        onConfirm={() => confirm(explained).catch(finish)}
        onDismiss={finish}
      />
    </Animated.View>
  );
}

/**
 * The light palette's translucent black dims in both schemes; the dark palette's S2 is a
 * translucent white and would brighten the screen.
 */
const style = StyleSheet.create({
  layer: { justifyContent: 'flex-end' },
  dimmed: { backgroundColor: lightColor.typographyAndIcon.S2 },
});
