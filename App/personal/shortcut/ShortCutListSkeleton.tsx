/*
 * Draws grey blocks in the layout of the shortcut list: a heading and two rows of cells. The sizes
 * come from the same geometry helpers as the real rows, so the columns match those that replace
 * them.
 */
import { StyleSheet, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import {
  getShortcutGeometry,
  ITEM_OF_ROW,
  shortCutBottomSpacing,
  shortCutItemWidth,
} from './shortcutGeometry';

/**
 * The places never change order, so their indexes can serve as keys.
 */
const PLACES = Array.from({ length: 2 * ITEM_OF_ROW }, (_, index) => index);

export function ShortCutItemSkeleton() {
  const { style } = useAppDesign(createStyle);
  return (
    <View style={style.cell}>
      <View style={style.icon} />
      <View style={style.title} />
    </View>
  );
}

/** Stands for channels and services that are still on their way. */
export function ShortCutListSkeleton() {
  const { style } = useAppDesign(createStyle);
  return (
    <View style={style.list}>
      <View style={style.heading} />
      {PLACES.map((place) => (
        <ShortCutItemSkeleton key={place} />
      ))}
    </View>
  );
}

const createStyle = ({ cornerRadius, screenSize, sizing, spacing, theme: { colors } }: AppDesign) => {
  const { horizontalSpacing, rowWidth } = getShortcutGeometry(screenSize.width);
  const block = { borderRadius: cornerRadius.s, backgroundColor: colors.stroke.S1 };
  // The heading's margins and width add up to rowWidth, so it fills the first line of the wrapping
  // list and pushes the cells below it. With a rowWidth of 360 and a spacing of 8 that is 8 + 64 +
  // 288 = 360.
  return StyleSheet.create({
    list: { width: rowWidth, flexDirection: 'row', flexWrap: 'wrap', alignSelf: 'center' },
    heading: {
      ...block,
      width: 64,
      height: 16,
      marginVertical: spacing.m,
      marginLeft: horizontalSpacing,
      marginRight: rowWidth - 64 - horizontalSpacing,
    },
    cell: {
      width: shortCutItemWidth,
      alignItems: 'center',
      marginHorizontal: horizontalSpacing,
      marginBottom: shortCutBottomSpacing,
      paddingVertical: spacing.xxs,
    },
    icon: { ...block, width: sizing.xl, height: sizing.xl },
    title: { ...block, width: 52, height: 16, marginTop: spacing.xxs },
  });
};
