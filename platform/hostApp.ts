import { DeviceEventEmitter, NativeModules } from 'react-native';

/** The life of the whole app: unlike in the platform's app state, a full-screen ad over it is no background. */
export type HostAppState = 'active' | 'background' | 'inactive' | 'unknown';

interface AndroidAppModule {
  exitApp(): void;
  getNotificationsEnabled(callback: (isEnabled?: boolean) => void): void;
  getSystemVolume(callback: (volume: number) => void): void;
  openSetting(): void;
}

const app = () => NativeModules.AndroidApp as AndroidAppModule;

/** Ends the process. */
export const exitApp = (): void => app().exitApp();

/** Calls back once with whether the system lets the app post notifications. */
export const getNotificationsEnabled = (callback: (isEnabled?: boolean) => void): void =>
  app().getNotificationsEnabled(callback);

/** Calls back once with the volume; 0 is silence. */
export const getSystemVolume = (callback: (volume: number) => void): void => app().getSystemVolume(callback);

/** The app's page in the system's notification settings. */
export const openNotificationSetting = (): void => app().openSetting();

/** Gives the function that stops the listening. */
export function addHostAppStateListener(listener: (state: HostAppState) => void): () => void {
  const subscription = DeviceEventEmitter.addListener(
    'onAppStateChange',
    ({ appState }: { appState: HostAppState }) => listener(appState),
  );
  return () => subscription.remove();
}
