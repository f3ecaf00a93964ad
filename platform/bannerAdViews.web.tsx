import { useEffect, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type {
  BannerAdEvents,
  GoogleBannerProps,
  PubmaticBannerProps,
  TradPlusBannerProps,
} from './bannerAdViews';
import { drawHouseAd, fetchHouseAd, getAdAction, type HouseAd } from './browser/houseAds';

export type { BannerAdEvents, GoogleBannerProps, PubmaticBannerProps, TradPlusBannerProps };

type BannerViewProps = GoogleBannerProps | PubmaticBannerProps | TradPlusBannerProps;

/**
 * Waits until the empty view has been on screen for a frame. A browser reports sizes once in each: a list that
 * uses a row again would never hear of an ad that comes within the same one.
 */
const oneFrameShown = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

/** Asks for an ad when it is created and when its unit changes, as the views of a phone do. */
function BannerView({ adPlatform, ...props }: BannerViewProps & { adPlatform: string }) {
  const { adUnitId, sizes } = props.adParams;
  const frame = useRef<View>(null);
  const events = useRef<BannerAdEvents>(props);
  useLayoutEffect(() => {
    events.current = props;
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: the sizes belong to the unit
  useEffect(() => {
    let isGone = false;
    const draw = (ad: HouseAd) => {
      // The view may go before its effects end.
      const view = frame.current as unknown as HTMLElement | null;
      if (isGone || !view) return;
      const press = () => events.current.onAppEvent?.({ nativeEvent: getAdAction(ad) });
      view.replaceChildren(drawHouseAd(ad, false, press));
      const nativeEvent = { adSizeWidth: ad.width, adSizeHeight: ad.height, adUnitId, adPlatform };
      events.current.onAdLoaded?.({ nativeEvent });
      events.current.onAdImpression?.({ nativeEvent });
    };
    events.current.onAdRequest?.();
    Promise.all([fetchHouseAd('banner', adUnitId, sizes), oneFrameShown()]).then(
      ([ad]) => draw(ad),
      (error) => {
        if (!isGone) events.current.onAdFailedToLoad?.({ nativeEvent: { errorMessage: String(error) } });
      },
    );
    return () => {
      isGone = true;
    };
  }, [adUnitId]);

  return <View ref={frame} style={props.style} />;
}

export const AndroidBannerAdView = (props: GoogleBannerProps) => <BannerView {...props} adPlatform="gam" />;
export const AndroidPOBBannerAdView = (props: PubmaticBannerProps) => (
  <BannerView {...props} adPlatform="pubmatic" />
);
export const TPAndroidBannerAdView = (props: TradPlusBannerProps) => (
  <BannerView {...props} adPlatform="tradplus" />
);
