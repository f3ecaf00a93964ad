import { memo, useState } from 'react';
import { View } from 'react-native';
import { StyleFactory, useThemeStyle } from '../design/theme';
import { BannerAd, type BannerAdProps } from './BannerAd';

const OUTER_MARGIN = 4;

interface AdvertisementProps extends BannerAdProps {
  /** Room that is kept until the ad comes, so that rows seen before don't jump. */
  expectedHeight?: number;
  /** The height of the row with its ad; 0 after a failure. */
  onHeightChange?: (height: number) => void;
}

/** An ad as a row of a list. */
export const Advertisement = memo(function Advertisement({
  expectedHeight,
  onHeightChange,
  ...props
}: AdvertisementProps) {
  const [phase, setPhase] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const style = useThemeStyle(styleFactory);
  const isLoaded = phase === 'loaded';
  return (
    <View
      style={isLoaded ? style.row : { height: phase === 'loading' ? expectedHeight : undefined }}
      onLayout={({ nativeEvent }) =>
        isLoaded && onHeightChange?.(nativeEvent.layout.height + 2 * OUTER_MARGIN)
      }
    >
      <BannerAd
        {...props}
        isAdjustable
        onAdLoaded={() => setPhase('loaded')}
        onAdFailed={() => {
          setPhase('failed');
          onHeightChange?.(0);
        }}
      />
    </View>
  );
});

const styleFactory = StyleFactory.createStyle(({ colors, style }) => ({
  row: {
    ...style.listItem.container,
    flex: undefined,
    paddingVertical: 0,
    borderBottomWidth: 0,
    backgroundColor: colors.background,
    marginVertical: OUTER_MARGIN,
  },
}));
