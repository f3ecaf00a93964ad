/*
 * Draws one cell of the services grid, an icon above a single-line title, and hands its item to
 * the callback when pressed. The cell's size is fixed, so the grid can work out its spacing before
 * anything is drawn.
 */
import { memo } from 'react';
import { StyleSheet, Text, TouchableOpacity } from 'react-native';
import { accessibilityLabels, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { FastImage } from '../../design/widgets/FastImage';
import { Images } from '../../Images/images';
import type { ServiceItem } from './serviceMenuV2State';

/**
 * Exported because Services subtracts the width of a full row of cells from the screen width to
 * get its gaps and margins. A cell width set anywhere else would put the grid off centre.
 */
export const ITEM_WIDTH = 72;
const ITEM_HEIGHT = 92;

interface ServiceMenuItemProps {
  item: ServiceItem;
  onServiceMenuItemPressed: (item: ServiceItem) => void;
}

/**
 * memo compares props by identity, so a cell skips a re-render only while both the item object and
 * the callback stay the same.
 */
export const ServiceMenuItem = memo(function ServiceMenuItem({
  item,
  onServiceMenuItemPressed,
}: ServiceMenuItemProps) {
  // The empty default keeps the word "undefined" out of the test label built below.
  const { image, title = '' } = item;
  const { style } = useAppDesign(createStyle);
  return (
    <TouchableOpacity
      {...testProps(`${accessibilityLabels.SERVICES_MENU_SELECTED}-${title}`)}
      accessibilityRole="button"
      onPress={() => onServiceMenuItemPressed(item)}
      style={style.cell}
    >
      <FastImage
        source={{ uri: image }}
        defaultSource={Images.logo_thumbDefault}
        resizeMode="stretch"
        style={style.icon}
      />
      <Text allowFontScaling={false} numberOfLines={1} style={style.title}>
        {title}
      </Text>
    </TouchableOpacity>
  );
});

/**
 * The border is drawn only in the dark scheme. Its width counts towards the fixed cell size, so
 * the grid's layout is the same in both schemes. The title has one line and ignores the system's
 * font scaling, which keeps it from outgrowing the fixed height.
 */
const createStyle = ({
  cornerRadius,
  shadow,
  sizing,
  spacing,
  theme: { colors, colorScheme },
  typography,
}: AppDesign) =>
  StyleSheet.create({
    cell: {
      ...shadow.m,
      width: ITEM_WIDTH,
      height: ITEM_HEIGHT,
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.xs,
      borderRadius: cornerRadius.m,
      borderWidth: colorScheme === 'dark' ? 1 : 0,
      borderColor: colors.stroke.S1,
      backgroundColor: colors.background.L2,
    },
    icon: {
      width: sizing.xl,
      height: sizing.xl,
      borderRadius: cornerRadius.l,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: colors.stroke.S1,
    },
    title: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B4,
      paddingHorizontal: 2,
      textAlign: 'center',
      color: colors.typographyAndIcon.P1,
    },
  });
