import { DeviceEventEmitter, NativeModules } from 'react-native';

/** Stands in for an ad module of the host application, and tells what it was asked to do. */
export function fakeAdModule(name: 'InterstitialAd' | 'AppOpenAd') {
  const module = { setCustomParams: jest.fn(), loadAd: jest.fn(), showAd: jest.fn(), cleanup: jest.fn() };
  NativeModules[name] = module;
  return module;
}

export const emitAdEvent = (event: string, fields: object) => DeviceEventEmitter.emit(event, fields);
