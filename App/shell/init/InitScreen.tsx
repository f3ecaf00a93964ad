/*
 * Holds the start of the app together: while nothing is chosen it renders nothing, and the boot
 * splash goes once something is. The first effect picks a screen from two values read on the first
 * render, and the second lets a link overrule that pick. Links, whether passed in as a prop or
 * tapped in the onboarding, are put into the store, and the screen changes to `RootContainer`.
 */
import { useEffect, useState } from 'react';
import { hideBootSplash } from '../../../platform/bootSplash';
import { lastOnboardingVersionSelector } from '../../Config/appSelectors';
import { AppActions } from '../../Config/appState';
import { onboardingConfig } from '../../Config/Onboarding/onboardingConfig';
import { getOnboardingConfig } from '../../engagement/onboarding/getOnboardingConfig';
import { Onboarding } from '../../engagement/onboarding/Onboarding';
import '../../engagement/splashScreen/keepSplashImage';
import { SplashScreen } from '../../engagement/splashScreen/SplashScreen';
import { splashScreenImagePathSelector } from '../../engagement/splashScreen/splashScreenState';
import { appRemoteConfigApi } from '../../home/services/appRemoteConfigApi';
import { DeepLinkSourceOption, type PendingDeepLink, updateDeepLink } from '../deepLink/deepLinkState';
import { RootContainer } from '../root/RootContainer';
import { isTutorialShownSelector } from '../startup/startupSelectors';
import { useAppDispatch, useAppStore } from '../store/hooks';
import type { RootState } from '../store/rootState';
import { useFirstAdvertisingAnswer } from './useFirstAdvertisingAnswer';

type Screen = 'initial' | 'onboarding' | 'splash' | 'rootContainer';

const onboardingSelector = (state: RootState) =>
  getOnboardingConfig(lastOnboardingVersionSelector(state), isTutorialShownSelector(state));

/**
 * Decides whether the reader first sees the onboarding, the splash picture or the main UI. The decision is
 * taken once; from then on the way leads only to the main UI, which is never left.
 */
export function InitScreen({ deeplink }: { deeplink: PendingDeepLink | null }) {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  // Read once and without subscribing: the onboarding version stored later, or a new splash
  // picture, must not change the choice while the reader is looking at it.
  const [onboarding] = useState(() => onboardingSelector(store.getState()));
  const [splash] = useState(() => splashScreenImagePathSelector(store.getState()));
  const [screen, setScreen] = useState<Screen>('initial');
  const showMainUi = () => setScreen('rootContainer');
  useFirstAdvertisingAnswer();

  useEffect(() => {
    const { getSplashScreenConfig } = appRemoteConfigApi.endpoints;
    // Whatever this request brings is too late for `splash`, which has been read by now. With
    // `subscribe: false` the component doesn't keep the cached answer alive.
    dispatch(getSplashScreenConfig.initiate(undefined, { subscribe: false }));
    if (onboarding) setScreen('onboarding');
    else setScreen(splash ? 'splash' : 'rootContainer');
  }, [dispatch, onboarding, splash]);

  // After the choice above: a link goes before onboarding and splash.
  useEffect(() => {
    if (!deeplink) return;
    dispatch(updateDeepLink(deeplink));
    // Effects run in the order they are written and the last `setScreen` wins, so with a link at
    // the start neither onboarding nor splash is rendered. Swapping the two effects would lose
    // this.
    setScreen('rootContainer');
  }, [deeplink, dispatch]);

  const isChosen = screen !== 'initial';
  useEffect(() => {
    // `isChosen` turns true once and stays so; with `screen` as the dependency, each change of
    // screen would hide the boot splash again.
    if (isChosen) hideBootSplash();
  }, [isChosen]);

  const endOnboarding = () => {
    // Both ways out of the onboarding pass here. A link that overtakes it doesn't, so the version
    // stays unrecorded and the onboarding can still come at a later start.
    dispatch(AppActions.setLastSeenOnboardingVersion(onboardingConfig.version));
    showMainUi();
  };

  if (screen === 'onboarding' && onboarding) {
    return (
      <Onboarding
        config={onboarding}
        onCtaButtonTap={(link) => {
          endOnboarding();
          dispatch(updateDeepLink({ link, source: DeepLinkSourceOption.Onboarding }));
        }}
        onDismissTap={endOnboarding}
      />
    );
  }
  if (screen === 'splash' && splash) {
    return <SplashScreen imageURL={splash.imagePath} size={splash.size} onSplashScreenDismiss={showMainUi} />;
  }
  return screen === 'rootContainer' ? <RootContainer /> : null;
}
