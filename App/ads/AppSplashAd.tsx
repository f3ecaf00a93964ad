import { type Ref, useImperativeHandle } from 'react';
import type { InterstitialManager } from './interstitials';

const doNothing = () => undefined;

/** No interstitial is loaded yet: every request answers that its kind is switched off. */
const noAds: InterstitialManager = {
  requestAdWithType: () => false,
  showAd: () => false,
  setSplashAdCustomParam: doNothing,
  cleanupAd: doNothing,
  setAdDismissCallBack: doNothing,
  setOpeningAdDismissCallBack: doNothing,
  setIssueDetailAdDismissCallBack: doNothing,
  setArticleBackAdDismissCallBack: doNothing,
  setArticleInAdDismissCallBack: doNothing,
};

export function AppSplashAd({ ref }: { ref?: Ref<InterstitialManager> }) {
  useImperativeHandle(ref, () => noAds, []);
  return null;
}
