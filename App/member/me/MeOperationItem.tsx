/*
 * Draws one gradient tile in a cell half as wide as its row, with a title and, if there is one, a
 * faded icon. The index decides which side of the cell gets the inner padding, so neighbouring
 * tiles keep an even gap. After a last tile that stands on the left, an empty cell fills the other
 * half of the row. The parent must wrap its children in a row for this to work.
 */
import { Image, type ImageSourcePropType, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { gradientBackground } from '../../../platform/gradient';
import type { MeItemConfig } from '../../Config/defaultAppConfig';
import { accessibilityLabels, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, darkColor, lightColor, useAppDesign } from '../../design/kit';

/**
 * Each cell of a pair gives this much padding on its inner side, so the tiles stand 15 apart, the
 * same as the margin below a cell.
 */
const HALF_GAP = 7.5;

/**
 * Built once when the module loads and shared by all tiles. The dark ground runs from the dark
 * palette's colour to the light palette's, so it needs both palettes whichever scheme is active.
 */
const GROUNDS = {
  light: gradientBackground('linear-gradient(to right, #0094f7, #0076f2, #0033e8)'),
  dark: gradientBackground(
    `linear-gradient(to right, ${darkColor.typographyAndIcon.F1}, ${lightColor.typographyAndIcon.F1})`,
  ),
};

interface MeOperationItemProps {
  /**
   * Position in the list, counted from 0; an even one stands on the left.
   */
  index: number;
  isDarkMode: boolean;
  isLastItem: boolean;
  item: MeItemConfig;
  /** The tile's icon. */
  material?: ImageSourcePropType;
  onPressCallback: (item: MeItemConfig) => void;
}

/** One of the tiles that stand two to a row. */
export function MeOperationItem({
  index,
  isDarkMode,
  isLastItem,
  item,
  material,
  onPressCallback,
}: MeOperationItemProps) {
  const { style } = useAppDesign(createStyle);
  // With five tiles the last has index 4, which is even, so it stands on the left and the filler
  // cell follows. With four, the last has index 3 and no filler is added.
  const isLeft = index % 2 === 0;
  return (
    <>
      <View style={[style.cell, isLeft ? style.left : style.right]}>
        <TouchableOpacity
          {...testProps(`${accessibilityLabels.ME_SCREEN.OPERATION_ITEM}-${item.title}`)}
          accessibilityRole="button"
          activeOpacity={0.8}
          style={[style.tile, GROUNDS[isDarkMode ? 'dark' : 'light']]}
          onPress={() => onPressCallback(item)}
        >
          {isDarkMode && <View style={style.veil} />}
          <Text maxFontSizeMultiplier={1.3} numberOfLines={2} style={style.title}>
            {item.title}
          </Text>
          {material !== undefined && <Image source={material} style={style.icon} />}
        </TouchableOpacity>
      </View>
      {isLastItem && isLeft && <View style={[style.cell, style.right]} />}
    </>
  );
}

/**
 * The gap is padding inside the 50% cells because margins would add to their width, and two cells
 * would no longer fit in one row. The icon is positioned absolutely, so it takes no width from the
 * title.
 */
const createStyle = ({ cornerRadius, spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    cell: { width: '50%', marginBottom: 2 * HALF_GAP },
    left: { paddingRight: HALF_GAP },
    right: { paddingLeft: HALF_GAP },
    tile: {
      height: 72,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      overflow: 'hidden',
      paddingLeft: spacing.m,
      borderRadius: cornerRadius.m,
    },
    veil: { ...StyleSheet.absoluteFill, backgroundColor: '#ffffff40' },
    title: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.body.B2,
      width: 100,
      color: colors.static.white,
      // The ground is pale in the dark scheme.
      textShadowColor: '#00000066',
      textShadowOffset: { width: 0, height: 1 },
      textShadowRadius: 3,
    },
    icon: {
      position: 'absolute',
      right: 6,
      width: 60,
      height: 60,
      opacity: 0.4,
      tintColor: colors.static.white,
    },
  });
