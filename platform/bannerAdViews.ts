/*
 * Declares the native banner views of Android and the props and events that they share. A view
 * gets its ad unit and sizes through adParams and reports back through the callbacks, whose data
 * lies under nativeEvent. The three kinds differ mainly in where targeting goes and in which
 * extras they take.
 */
import { requireNativeComponent, type StyleProp, type ViewStyle } from 'react-native';

interface AdEvent<Fields> {
  nativeEvent: Fields;
}
interface AdSizeFields {
  adSizeWidth: number;
  adSizeHeight: number;
}

export interface BannerAdEvents {
  onAdRequest?: () => void;
  onAdLoaded?: (event: AdEvent<AdSizeFields & { adUnitId: string }>) => void;
  onAdFailedToLoad?: (event: AdEvent<{ errorCode?: number; errorMessage?: string }>) => void;
  onAdImpression?: (event: AdEvent<AdSizeFields & { adPlatform: string; adUnitId: string }>) => void;
  onAdSizeChanged?: (event: AdEvent<AdSizeFields>) => void;
  onAdClosed?: () => void;
  /** Something that the ad asks of the app; `info` is JSON text. */
  onAppEvent?: (event: AdEvent<{ name?: string; info?: string }>) => void;
}

/**
 * Pairs of width and height.
 */
type Sizes = readonly (readonly [number, number])[];
type Targeting = Record<string, string>;

interface BannerAdViewProps extends BannerAdEvents {
  style?: StyleProp<ViewStyle>;
}

export interface GoogleBannerProps extends BannerAdViewProps {
  adParams: { adUnitId: string; isAnchoredAdaptive: boolean; sizes: Sizes };
  /**
   * Targeting stands beside adParams here, but inside them for the Pubmatic and TradPlus views.
   */
  customParams: Targeting;
  playVideo: boolean;
  viewSizeWidth: number;
}

export interface PubmaticBannerProps extends BannerAdViewProps {
  adParams: { adUnitId: string; sizes: Sizes; customParams: Targeting };
  playVideo: boolean;
}

/**
 * Takes the Pubmatic props without video control, and has no event through which an ad asks
 * something of the app.
 */
export type TradPlusBannerProps = Omit<PubmaticBannerProps, 'playVideo' | 'onAppEvent'>;

/** Each asks for its ad as soon as it is created. */
export const AndroidBannerAdView = requireNativeComponent<GoogleBannerProps>('AndroidBannerAdView');
export const AndroidPOBBannerAdView = requireNativeComponent<PubmaticBannerProps>('AndroidPOBBannerAdView');
export const TPAndroidBannerAdView = requireNativeComponent<TradPlusBannerProps>('TPAndroidBannerAdView');
