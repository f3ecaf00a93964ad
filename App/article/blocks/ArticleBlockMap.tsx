/*
 * Draws a square map for a block's coordinates, with an optional caption under it. Which map
 * component is used depends on an asynchronous check for HMS that runs once after mounting.
 */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { HuaweiMap, StandardMap } from '../../../platform/mapView';
import { hasHms } from '../../Config/deviceIdentity';
import { useAppDesign } from '../../design/kit';
import { ApplicationStyles } from '../../design/styles/ApplicationStyles';
import { useContentSize } from '../../design/styles/useContentSize';
import { type FontLevel, fontSizeStyleForCaption } from '../articleTextStyles';
import type { ArticleBlock } from './articleBlock';
import { createMediaCaptionStyle } from './mediaCaptionStyle';

interface ArticleBlockMapProps {
  block: ArticleBlock;
  fontScale: FontLevel;
}

/**
 * The span goes to the standard map only; the zoom limits, like the block's own zoom level, go to
 * the Huawei map only.
 */
const SPAN_DEGREES = 0.1;
const MIN_ZOOM = 10;
const MAX_ZOOM = 15;

/** A place on a map. */
export function ArticleBlockMap({ block, fontScale }: ArticleBlockMapProps) {
  const { style } = useAppDesign(createMediaCaptionStyle);
  const { width } = useContentSize();
  // Starts as false, so the standard map is drawn first and gives way if the check answers true.
  const [isHmsPresent, setIsHmsPresent] = useState(false);
  useEffect(() => {
    // A failed check is swallowed and the standard map stays.
    hasHms().then(setIsHmsPresent, () => undefined);
  }, []);

  const { latitude, longitude, zoomLevel, caption } = block;
  // Zero counts as missing too: latitude 0 with longitude 114 draws nothing.
  if (!latitude || !longitude) return null;
  const place = { latitude, longitude };
  const square = { width, height: width, alignSelf: 'center' } as const;
  return (
    <View style={ApplicationStyles.block.marginBottom}>
      {isHmsPresent ? (
        <HuaweiMap place={place} zoom={zoomLevel} minZoom={MIN_ZOOM} maxZoom={MAX_ZOOM} style={square} />
      ) : (
        <StandardMap place={place} spanDegrees={SPAN_DEGREES} style={square} />
      )}
      {caption ? (
        <Text allowFontScaling={false} style={[style.onStroke, fontSizeStyleForCaption(fontScale)]}>
          {caption}
        </Text>
      ) : null}
    </View>
  );
}
