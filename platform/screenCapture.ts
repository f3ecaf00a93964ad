import { DeviceEventEmitter, NativeModules } from 'react-native';

/** "200": taken, with the picture's address. "400": taken, but the app may not read the device's pictures. */
export interface ScreenCaptureEvent {
  code: string;
  uri?: string;
}

interface ScreenCaptureModule {
  startListener(eventName: string): void;
  stopListener(): unknown;
  clearCache(): Promise<unknown>;
  screenCapture(flag: boolean): Promise<unknown>;
}

const EVENT = 'ScreenCapture';
const nativeModule = () => NativeModules.ScreenCapture as ScreenCaptureModule;

let isSubscribed = false;

/** The screenshots that the reader takes with the system's own means. */
export const ScreenCaptureUtil = {
  startListener(callback: (event: ScreenCaptureEvent) => void, eventName = EVENT): void {
    if (isSubscribed) DeviceEventEmitter.removeAllListeners(EVENT);
    isSubscribed = true;
    DeviceEventEmitter.addListener(EVENT, callback);
    nativeModule().startListener(eventName);
  },
  stopListener(): unknown {
    if (isSubscribed) DeviceEventEmitter.removeAllListeners(EVENT);
    isSubscribed = false;
    return nativeModule().stopListener();
  },
  clearCache(callback: (outcome: unknown) => void): void {
    nativeModule().clearCache().then(callback, callback);
  },
  screenCapture(callback: (outcome: unknown) => void, flag = true): void {
    nativeModule().screenCapture(flag).then(callback, callback);
  },
};
