import type { ComponentType } from 'react';
import type { DisplaySlot } from '../../ads/adConfigTypes';
import type { AllSegments } from '../../Config/appSelectors';
import type { getAdCustomParams } from '../../lists/commonListScreen/adCustomParams';

export type AnchoredBannerProps = DisplaySlot &
  ReturnType<typeof getAdCustomParams> & {
    adSegments: AllSegments;
    isAdjustable: boolean;
    isAnchoredAdaptive: boolean;
    skipFallbackAd: boolean;
    withAdFrame: boolean;
    onAdLoaded: (width: number, height: number, adUnitId: string) => void;
  };

/** What other parts of the app bring to the home screen: without it, no banner is drawn. */
export const homeSlots: { BannerAd?: ComponentType<AnchoredBannerProps> } = {};
