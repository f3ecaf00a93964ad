/*
 * Gives components the app's state: useAppState reads currentState again after each change event,
 * and renders anew when it differs.
 */
import { useSyncExternalStore } from 'react';
import { AppState, type AppStateStatus } from 'react-native';

export { AppState, type AppStateStatus };

function subscribe(onChange: () => void) {
  const subscription = AppState.addEventListener('change', onChange);
  return () => subscription.remove();
}

export function useAppState(): AppStateStatus {
  return useSyncExternalStore(subscribe, () => AppState.currentState);
}
