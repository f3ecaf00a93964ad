import { StyleSheet, View } from 'react-native';
import type { DisplaySlot } from '../../ads/adConfigTypes';
import { getAllSegmentsSelector } from '../../Config/appSelectors';
import type { getAdCustomParams } from '../../lists/commonListScreen/adCustomParams';
import { useAppSelector } from '../../shell/store/hooks';
import { homeSlots } from './homeSlots';

interface AnchoredBannerProps {
  slot: DisplaySlot;
  targeting: ReturnType<typeof getAdCustomParams>;
  onFetched: () => void;
}

/** Takes over from the ads between the rows once the reader is far down a feed. */
export function AnchoredBanner({ slot, targeting, onFetched }: AnchoredBannerProps) {
  const adSegments = useAppSelector(getAllSegmentsSelector);
  const { BannerAd } = homeSlots;
  if (!BannerAd) return null;
  return (
    <View style={style.container}>
      <BannerAd
        {...slot}
        {...targeting}
        adSegments={adSegments}
        isAdjustable
        isAnchoredAdaptive
        skipFallbackAd
        withAdFrame={false}
        onAdLoaded={(_width, _height, adUnitId) => {
          if (adUnitId.endsWith(slot.adTag)) onFetched();
        }}
      />
    </View>
  );
}

const style = StyleSheet.create({
  container: { position: 'absolute', left: 0, right: 0, bottom: 0, alignItems: 'center' },
});
