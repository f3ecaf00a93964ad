import { useEffect } from 'react';
import { BackHandler } from '../../../platform/backHandler';
import { DisplayState, updateQuitAppToastState } from '../../design/toast/toastrState';
import { navigationRef } from '../navigation/navigation';
import { useAppDispatch } from '../store/hooks';

const QUIT_WINDOW_MS = 2000;

/** Of the back presses that no screen takes, the second within two seconds leaves the app. */
export function useBackToQuit(): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    let isArmed = false;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      // In the browser the navigation hears of no back press itself.
      if (navigationRef.isReady() && navigationRef.canGoBack()) {
        navigationRef.goBack();
        return true;
      }
      if (isArmed) return false;
      isArmed = true;
      setTimeout(() => {
        isArmed = false;
      }, QUIT_WINDOW_MS);
      dispatch(updateQuitAppToastState(DisplayState.In));
      return true;
    });
    return () => subscription.remove();
  }, [dispatch]);
}
