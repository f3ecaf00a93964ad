import { DeviceEventEmitter, NativeModules } from 'react-native';

/** The SDK that an ad comes from. */
export type AdNetwork = 'google' | 'tradplus';

/** Each names what the ad was loaded for. A shown ad ends with either `onClosed` or `onShowFailed`. */
export interface FullScreenAdListener {
  onLoaded(id: string, network: AdNetwork): void;
  onLoadFailed(id: string, network: AdNetwork): void;
  /** Something that the ad asks of the app; `info` is JSON text. */
  onAppEvent?(event: { name?: string; info?: string }): void;
  onClosed(id: string, network: AdNetwork): void;
  onShowFailed(id: string, network: AdNetwork): void;
}

/** A loaded ad stays ready until it is shown or cleaned up. The kinds are in `App/ads/interstitials.ts`. */
export interface InterstitialAdModule {
  /** For the later loads of that kind. */
  setCustomParams(kind: string, unit: string, targeting: Record<string, string>): void;
  loadAd(kind: string): void;
  showAd(kind: string): void;
  cleanup(kind: string): void;
}

/** The types are "article" and "warmStart". */
export interface AppOpenAdModule {
  setCustomParams(type: string, unit: string, targeting: Record<string, string>): void;
  loadAd(type: string, unit: string): void;
  showAd(type: string, unit: string): void;
  cleanup(type: string): void;
}

type EventNames = [name: string, key: keyof FullScreenAdListener][];

const INTERSTITIAL_EVENTS: EventNames = [
  ['onAdLoaded', 'onLoaded'],
  ['onAdFailedToLoad', 'onLoadFailed'],
  ['onAppEvent', 'onAppEvent'],
  ['onAdClosed', 'onClosed'],
  ['onAdFailedToShow', 'onShowFailed'],
];
const APP_OPEN_EVENTS: EventNames = [
  ['onAOALoaded', 'onLoaded'],
  ['onAOAFailedToLoad', 'onLoadFailed'],
  ['onAOAClosed', 'onClosed'],
  ['onAOAFailedToShow', 'onShowFailed'],
];
const EVENT_PREFIX: Record<AdNetwork, string> = { google: '', tradplus: 'tradplus_' };

/** Gives the function that ends the listening. */
function listen(names: EventNames, listener: FullScreenAdListener): () => void {
  const subscriptions = (['google', 'tradplus'] as const).flatMap((network) =>
    names.map(([name, key]) =>
      DeviceEventEmitter.addListener(`${EVENT_PREFIX[network]}${name}`, (event) =>
        key === 'onAppEvent' ? listener.onAppEvent?.(event) : listener[key](event.id, network),
      ),
    ),
  );
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}

export const addInterstitialAdListener = (listener: FullScreenAdListener) =>
  listen(INTERSTITIAL_EVENTS, listener);
export const addAppOpenAdListener = (listener: FullScreenAdListener) => listen(APP_OPEN_EVENTS, listener);

/** Nothing when the host application brings no such SDK: its ads never answer. */
export const getInterstitialAds = (network: AdNetwork): InterstitialAdModule | undefined =>
  network === 'tradplus' ? NativeModules.TradPlusInterstitialAd : NativeModules.InterstitialAd;
export const getAppOpenAds = (network: AdNetwork): AppOpenAdModule | undefined =>
  network === 'tradplus' ? NativeModules.TradPlusAppOpenAd : NativeModules.AppOpenAd;
