import { type RefObject, useEffect } from 'react';
import { AppState, type AppStateStatus } from '../../../platform/appState';
import { addHostAppStateListener } from '../../../platform/hostApp';
import type { WarmStartAppOpenAdHandle } from '../../ads/WarmStartAppOpenAd';
import { ScreenCaptureHelper } from '../../article/screenCapture/ScreenCaptureHelper';
import { useAppStore } from '../store/hooks';
import { onForeground, onLeave } from './appStateChanges';
import { onMount } from './onMount';
import { createStoreChangeHandler } from './onStoreChange';
import type { RouteMemory } from './routeChanges';
import { createUpdateAlerts } from './updateAlerts';
import { useBackToQuit } from './useBackToQuit';
import { useDebugLines } from './useDebugLines';
import { useDeviceReports } from './useDeviceReports';
import { useMissingFirstData } from './useMissingFirstData';
import { createWarmStartAds } from './warmStartAds';

interface AppLifeCycleProps {
  appOpenAd: RefObject<WarmStartAppOpenAdHandle | null>;
  checkForUnseenNotification: () => void;
  routeMemory: RouteMemory;
}

/**
 * The app's reactions to its own life. It stands before the navigation container: what mounts first hears of
 * a return to the app first, and of a back press last. So the lists find the decision whether to load again
 * taken, and every screen may take a back press before the app is left.
 */
export function AppLifeCycle({ appOpenAd, checkForUnseenNotification, routeMemory }: AppLifeCycleProps) {
  const store = useAppStore();
  useDebugLines();
  useDeviceReports();
  useBackToQuit();
  useMissingFirstData();

  useEffect(() => {
    const checkForUpdate = createUpdateAlerts(store);

    const handleAppStateChange = (next: AppStateStatus) => {
      if (next === 'active') {
        onForeground(store, checkForUnseenNotification);
      } else if (next === 'background' || next === 'inactive') {
        onLeave(next, store);
      }
      checkForUpdate();
    };

    const appState = AppState.addEventListener('change', handleAppStateChange);
    const stopHostListener = addHostAppStateListener(createWarmStartAds(store, appOpenAd, routeMemory));
    const stopUpdateSteps = store.subscribe(
      createStoreChangeHandler(store, { checkForUnseenNotification, checkForUpdate }),
    );
    onMount(store);

    return () => {
      appState.remove();
      stopHostListener();
      stopUpdateSteps();
      ScreenCaptureHelper.stopScreenCaptureListener();
    };
  }, [appOpenAd, checkForUnseenNotification, routeMemory, store]);

  return null;
}
