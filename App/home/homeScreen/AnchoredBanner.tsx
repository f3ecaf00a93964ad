import type { DisplaySlot } from '../../ads/adConfigTypes';
import { BannerAd } from '../../ads/BannerAd';
import { getAllSegmentsSelector } from '../../Config/appSelectors';
import type { getAdCustomParams } from '../../lists/commonListScreen/adCustomParams';
import { useAppSelector } from '../../shell/store/hooks';

interface AnchoredBannerProps {
  slot: DisplaySlot;
  targeting: ReturnType<typeof getAdCustomParams>;
  onFetched: () => void;
}

/** Takes over from the ads between the rows once the reader is far down a feed. */
export function AnchoredBanner({ slot, targeting, onFetched }: AnchoredBannerProps) {
  const adSegments = useAppSelector(getAllSegmentsSelector);
  return (
    <BannerAd
      {...slot}
      {...targeting}
      adSegments={adSegments}
      isAdjustable
      isAnchoredAdaptive
      withAdFrame={false}
      onAdLoaded={(_width, _height, adUnitId) => {
        if (adUnitId.endsWith(slot.adTag)) onFetched();
      }}
    />
  );
}
