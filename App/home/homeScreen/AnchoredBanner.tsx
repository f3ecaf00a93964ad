import type { DisplaySlot } from '../../ads/adConfigTypes';
import { BannerAd } from '../../ads/BannerAd';
import type { getAdCustomParams } from '../../lists/commonListScreen/adCustomParams';

interface AnchoredBannerProps {
  slot: DisplaySlot;
  targeting: ReturnType<typeof getAdCustomParams>;
  onFetched: () => void;
}

/** Takes over from the ads between the rows once the reader is far down a feed. */
export function AnchoredBanner({ slot, targeting, onFetched }: AnchoredBannerProps) {
  return (
    <BannerAd
      {...slot}
      {...targeting}
      isAdjustable
      isAnchoredAdaptive
      withAdFrame={false}
      onAdLoaded={(_width, _height, adUnitId) => {
        if (adUnitId.endsWith(slot.adTag)) onFetched();
      }}
    />
  );
}
