/*
 * Draws a banner through the native view of one of three ad platforms. The components take the
 * same basic props and bring them into the shape their view expects, each adding what only its
 * platform needs. They hold no state: sizes, targeting and event handlers come from the caller and
 * go straight to the view.
 */
import type { ColorValue } from 'react-native';
import {
  AndroidBannerAdView,
  AndroidPOBBannerAdView,
  type BannerAdEvents,
  TPAndroidBannerAdView,
} from '../../platform/bannerAdViews';
import type { AdSize } from './adConfigTypes';
import type { Targeting } from './adTargeting';

interface PlatformBannerProps extends BannerAdEvents {
  adHeight: number;
  adWidth: number;
  adSizes: AdSize[];
  adUnitId: string;
  bgColor: ColorValue;
  customParams: Targeting;
  playVideo: boolean;
}

/**
 * The view's size comes from adWidth and adHeight, not from adSizes, which only lists what may be
 * requested.
 */
const getStyle = ({ adHeight, adWidth, bgColor }: PlatformBannerProps) =>
  ({ alignSelf: 'center', backgroundColor: bgColor, height: adHeight, width: adWidth }) as const;

/**
 * Picks the handlers all three views share. onAppEvent and onAdSizeChanged are left out on purpose
 * of this list, so each component passes them itself where its view takes them.
 */
const getEvents = (props: PlatformBannerProps): BannerAdEvents => ({
  onAdRequest: props.onAdRequest,
  onAdLoaded: props.onAdLoaded,
  onAdFailedToLoad: props.onAdFailedToLoad,
  onAdImpression: props.onAdImpression,
  onAdClosed: props.onAdClosed,
});

export function GAMBannerAd(
  props: PlatformBannerProps & { isAnchoredAdaptive: boolean; viewSizeWidth: number },
) {
  // The targeting is a prop of its own here, while the other two views take it inside adParams.
  const { adSizes: sizes, adUnitId, customParams, isAnchoredAdaptive, playVideo, viewSizeWidth } = props;
  return (
    <AndroidBannerAdView
      {...getEvents(props)}
      onAppEvent={props.onAppEvent}
      adParams={{ adUnitId, isAnchoredAdaptive, sizes }}
      customParams={customParams}
      playVideo={playVideo}
      viewSizeWidth={viewSizeWidth}
      style={getStyle(props)}
    />
  );
}

export function PubmaticBannerAd(props: PlatformBannerProps) {
  const { adSizes: sizes, adUnitId, customParams, playVideo } = props;
  return (
    <AndroidPOBBannerAdView
      {...getEvents(props)}
      onAppEvent={props.onAppEvent}
      adParams={{ adUnitId, sizes, customParams }}
      playVideo={playVideo}
      style={getStyle(props)}
    />
  );
}

/** The only one whose ads change their size later. */
export function TradPlusBannerAd(props: PlatformBannerProps & { isAdjustable: boolean }) {
  // Unless the banner is adjustable, the view gets no handler for size changes, so the caller
  // isn't told of any. This view takes neither playVideo nor onAppEvent.
  const { adSizes: sizes, adUnitId, customParams, isAdjustable } = props;
  return (
    <TPAndroidBannerAdView
      {...getEvents(props)}
      onAdSizeChanged={isAdjustable ? props.onAdSizeChanged : undefined}
      adParams={{ adUnitId, sizes, customParams }}
      style={getStyle(props)}
    />
  );
}
