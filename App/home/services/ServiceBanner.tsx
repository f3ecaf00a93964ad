/*
 * Draws one randomly picked banner across the full screen width and reports a press with the
 * banner's item. Without banners a spacer takes its place, so that what follows keeps its distance
 * from the top.
 */
import { useMemo } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { FastImage } from '../../design/widgets/FastImage';
import { Images } from '../../Images/images';
import type { ServiceItem } from './serviceMenuV2State';

interface ServiceBannerProps {
  banners?: readonly ServiceItem[];
  onServiceMenuItemPressed: (item: ServiceItem) => void;
}

/** One of the banners, by chance. */
export function ServiceBanner({ banners = [], onServiceMenuItemPressed }: ServiceBannerProps) {
  const { style } = useAppDesign(createStyle);
  // Memoised so that a re-render doesn't swap the picture; a new banners array draws again. With
  // three banners, a random 0.7 gives floor(2.1) = 2, the last one. With none the index is 0 and
  // the result undefined, which leads to the spacer.
  const banner = useMemo(() => banners[Math.floor(Math.random() * banners.length)], [banners]);
  if (!banner) return <View style={style.space} />;
  return (
    <TouchableOpacity
      accessibilityLabel={banner.title}
      accessibilityRole="button"
      activeOpacity={0.8}
      onPress={() => onServiceMenuItemPressed(banner)}
    >
      <FastImage
        source={{ uri: banner.image }}
        defaultSource={Images.thumbPlaceHolder_l}
        resizeMode="stretch"
        style={style.picture}
      />
    </TouchableOpacity>
  );
}

/**
 * The picture keeps a 16:9 shape: a width of 400 gives a height of 225.
 */
const createStyle = ({ screenSize: { width }, spacing }: AppDesign) =>
  StyleSheet.create({
    space: { height: spacing.m },
    picture: { width, height: (width * 9) / 16 },
  });
