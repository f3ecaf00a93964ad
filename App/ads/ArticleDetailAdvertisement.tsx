/*
 * Adds the bottom margin only after the banner has reported a load, so that a slot still waiting
 * for its ad leaves no gap between blocks.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { ApplicationStyles } from '../design/styles/ApplicationStyles';
import { BannerAd, type BannerAdProps } from './BannerAd';

/** An ad between the blocks of an article. */
export function ArticleDetailAdvertisement(props: BannerAdProps) {
  const [isLoaded, setIsLoaded] = useState(false);
  return (
    <View style={isLoaded && ApplicationStyles.block.marginBottom}>
      <BannerAd {...props} isAdjustable onAdLoaded={() => setIsLoaded(true)} />
    </View>
  );
}
