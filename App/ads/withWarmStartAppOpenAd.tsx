/*
 * Renders a component together with a warm-start ad and shares one ref between them. The wrapper
 * creates the ref and hands it to the component as the appOpenAd prop and to the ad as its ref, so
 * the component can call the ad's handle itself. Configuration decides whether the ad is mounted;
 * while it is not, the ref holds null and callers must check for that.
 */
import hoistNonReactStatics from 'hoist-non-react-statics';
import { type ComponentType, type RefObject, useRef } from 'react';
import { advertisingIdSelector, getAllSegmentsSelector } from '../Config/appSelectors';
import { adConfigSelector, appOpenAdConfigSelector } from '../Config/configSelectors';
import { ContentBoundary } from '../design/widgets/ContentBoundary';
import { useAppSelector } from '../shell/store/hooks';
import { WarmStartAppOpenAd, type WarmStartAppOpenAdHandle } from './WarmStartAppOpenAd';

export interface WarmStartAppOpenAdProps {
  /** Empty while ads at a return to the app are switched off. */
  appOpenAd: RefObject<WarmStartAppOpenAdHandle | null>;
}

function WarmStartAd({ appOpenAd }: WarmStartAppOpenAdProps) {
  const control = useAppSelector(appOpenAdConfigSelector);
  const { APP_OPEN_AD } = useAppSelector(adConfigSelector);
  const adSegments = useAppSelector(getAllSegmentsSelector);
  const advertisingId = useAppSelector(advertisingIdSelector);
  // Comes after all the hooks, because React needs them to run in the same order whether or not
  // the switch is on.
  if (!control.enableAdWhenWarmStart) return null;
  return (
    <WarmStartAppOpenAd
      ref={appOpenAd}
      adParams={{ adSegments, ...(advertisingId && { advertisingId }) }}
      appOpenAdConfig={APP_OPEN_AD}
      appOpenAdControl={control}
    />
  );
}

/** Gives the component the means to show an ad at a return to the app. */
export function withWarmStartAppOpenAd<Props extends WarmStartAppOpenAdProps>(
  Component: ComponentType<Props>,
) {
  function WithWarmStartAppOpenAd(props: Omit<Props, keyof WarmStartAppOpenAdProps>) {
    const appOpenAd = useRef<WarmStartAppOpenAdHandle>(null);
    // Only the ad sits inside the boundary; the wrapped component is its sibling and stays
    // outside.
    return (
      <>
        <Component {...({ ...props, appOpenAd } as unknown as Props)} />
        <ContentBoundary>
          <WarmStartAd appOpenAd={appOpenAd} />
        </ContentBoundary>
      </>
    );
  }
  WithWarmStartAppOpenAd.displayName = `withWarmStartAppOpenAd(${Component.displayName ?? Component.name ?? ''})`;
  return hoistNonReactStatics(WithWarmStartAppOpenAd, Component);
}
