/*
 * Draws a result's picture in a rounded frame with an optional overlay, which comes after the
 * image and so lies on top of it. The list type doubles as the name of the style that sets the
 * size, so a new type needs a style of that name.
 */
import type { ReactNode } from 'react';
import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { FastImage } from '../../design/widgets/FastImage';
import { Images } from '../../Images/images';

interface ListImageProps {
  imageUri?: string;
  defaultSource?: ImageSourcePropType;
  imageOverlayView?: ReactNode;
  listType: 'vertical' | 'grid';
}

export function ListImage({
  imageUri,
  defaultSource = Images.thumbPlaceHolder_s,
  imageOverlayView,
  listType,
}: ListImageProps) {
  const { style } = useAppDesign(createStyle);
  return (
    <View style={[style.frame, style[listType]]}>
      <FastImage
        source={{ uri: imageUri }}
        defaultSource={defaultSource as number}
        resizeMode="cover"
        style={style.image}
      />
      {imageOverlayView}
    </View>
  );
}

const createStyle = ({ cornerRadius, screenSize, theme: { colors } }: AppDesign) => {
  // The shorter side is used, so turning the phone keeps the size. On a 390 by 844 screen the
  // width is 386 / 3, about 128.7, and the height 72.
  const width = (Math.min(screenSize.width, screenSize.height) - 4) / 3;
  return StyleSheet.create({
    frame: { overflow: 'hidden', borderRadius: cornerRadius.m, backgroundColor: colors.background.L3 },
    vertical: { width, height: Math.floor((width * 9) / 16) },
    grid: { width: 148, height: 82 },
    image: { width: '100%', height: '100%' },
  });
};
