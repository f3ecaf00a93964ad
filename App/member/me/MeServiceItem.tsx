/*
 * Shows one service as a pressable banner picture and returns the whole item to the caller on
 * press. The component draws no text, so the item's title is supplied as spoken text for screen
 * readers.
 */
import { Image, type ImageSourcePropType, StyleSheet, TouchableOpacity } from 'react-native';
import type { MeItemConfig } from '../../Config/defaultAppConfig';
import { accessibilityLabels, spokenText, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { isWideWindow } from './isWideWindow';

interface MeServiceItemProps {
  backgroundImage: ImageSourcePropType;
  item: MeItemConfig;
  onPressCallback: (item: MeItemConfig) => void;
}

/** A banner that leads to another service. */
export function MeServiceItem({ backgroundImage, item, onPressCallback }: MeServiceItemProps) {
  const { style } = useAppDesign(createStyle);
  return (
    <TouchableOpacity
      {...testProps(`${accessibilityLabels.ME_SCREEN.SERVICE_ITEM}-${item.key}`)}
      {...spokenText(item.title)}
      accessibilityRole="button"
      activeOpacity={0.8}
      style={style.banner}
      onPress={() => onPressCallback(item)}
    >
      <Image source={backgroundImage} style={style.picture} />
    </TouchableOpacity>
  );
}

/**
 * A banner takes half the width in a wide window and all of it otherwise. The picture's height
 * follows from its width: 343 wide gives 72 high, 686 gives 144. The undefined height leaves that
 * to the ratio instead of the image's own size.
 */
const createStyle = ({ cornerRadius, screenSize, spacing }: AppDesign) =>
  StyleSheet.create({
    banner: { width: isWideWindow(screenSize) ? '50%' : '100%', marginBottom: spacing.s },
    picture: {
      width: '100%',
      height: undefined,
      aspectRatio: 343 / 72,
      borderRadius: cornerRadius.m,
    },
  });
