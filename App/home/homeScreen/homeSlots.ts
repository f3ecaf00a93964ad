import type { ComponentType, Ref } from 'react';
import type { DisplaySlot } from '../../ads/adConfigTypes';
import type { AllSegments } from '../../Config/appSelectors';
import type { getAdCustomParams } from '../../lists/commonListScreen/adCustomParams';
import type { ScreenNavigation } from '../../shell/navigation/navigation';

export interface WebPageHandle {
  cleanWebview(): void;
  restoreWebview(): void;
  getHiddenState(): boolean;
}

export interface WebPageProps {
  ref?: Ref<WebPageHandle>;
  url: string;
  navigation: ScreenNavigation;
  showBackButton?: boolean;
}

export type AnchoredBannerProps = DisplaySlot &
  ReturnType<typeof getAdCustomParams> & {
    adSegments: AllSegments;
    isAdjustable: boolean;
    isAnchoredAdaptive: boolean;
    skipFallbackAd: boolean;
    withAdFrame: boolean;
    onAdLoaded: (width: number, height: number, adUnitId: string) => void;
  };

/**
 * What other parts of the app bring to the home screen. Without them a tab shows a card that opens
 * the page, and no banner is drawn.
 */
export const homeSlots: {
  ConnectedWebView?: ComponentType<WebPageProps>;
  BannerAd?: ComponentType<AnchoredBannerProps>;
} = {};
