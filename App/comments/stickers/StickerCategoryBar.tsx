/*
 * Draws a horizontal strip of cover images, one for each sticker set, with a coloured line under
 * the selected one. The strip holds no selection of its own: a press hands its index to the
 * parent, and the line moves when the parent passes a new index back. Scrolling is separate from
 * that and happens through `gotoPage` on the ref.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { FlatList, Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import type { StickerSet } from '../commentTypes';
import type { PagerHandle } from './ZeloViewPager';

interface StickerCategoryBarProps {
  ref?: Ref<PagerHandle>;
  stickers: StickerSet[];
  selectedCategoryIndex: number;
  onPressCategoryTab: (index: number) => void;
}

export function StickerCategoryBar(props: StickerCategoryBarProps) {
  const { onPressCategoryTab, selectedCategoryIndex, stickers } = props;
  const { style } = useAppDesign(createStyle);
  const list = useRef<FlatList<StickerSet>>(null);
  useImperativeHandle(props.ref, () => ({
    // Brings the tab to the middle as far as the ends allow. A page past the end becomes the last
    // tab: with 3 sets, page 5 gives index 2. Without sets the index is -1 and the call is left
    // out, since `scrollToIndex` takes no index out of range.
    gotoPage(page) {
      const index = Math.min(page, stickers.length - 1);
      if (index >= 0) list.current?.scrollToIndex({ index, viewPosition: 0.5 });
    },
  }));
  // Stays below the hooks, which have to run in the same order at every render, also when the sets
  // arrive later.
  if (stickers.length === 0) return null;
  return (
    <FlatList
      ref={list}
      horizontal
      bounces={false}
      data={stickers}
      extraData={selectedCategoryIndex}
      getItemLayout={getCellLayout}
      keyExtractor={keyOf}
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={style.bar}
      contentContainerStyle={style.content}
      renderItem={({ item, index }) => {
        // `FlatList` redraws its cells only when its props change. `extraData` carries the
        // selected index for that reason; without it the line would stay under the old tab.
        const isSelected = index === selectedCategoryIndex;
        return (
          <TouchableOpacity
            {...testProps(item.name)}
            accessibilityRole="tab"
            aria-selected={isSelected}
            style={style.cell}
            onPress={() => onPressCategoryTab(index)}
          >
            <Image
              source={{ uri: item.imageDomain + item.coverImageEndPoint }}
              resizeMode="contain"
              style={style.cover}
            />
            <View style={[style.line, isSelected && style.selectedLine]} />
          </TouchableOpacity>
        );
      }}
    />
  );
}

/**
 * The cell style and `getCellLayout` both take this width and have to agree: the list trusts the
 * layout and measures nothing.
 */
const CELL_WIDTH = 40;
const keyOf = (_set: StickerSet, index: number) => String(index);
/**
 * Lets the list scroll to a tab that isn't drawn yet: index 3 starts at 40 * 3 = 120.
 */
const getCellLayout = (_sets: unknown, index: number) => ({
  length: CELL_WIDTH,
  offset: CELL_WIDTH * index,
  index,
});

const createStyle = ({ cornerRadius, sizing, theme: { colorScheme } }: AppDesign) =>
  StyleSheet.create({
    bar: { flexGrow: 0, height: 44 },
    content: { paddingHorizontal: 4 },
    cell: { alignItems: 'center', width: CELL_WIDTH },
    cover: { width: 32, height: 32, marginTop: 6, marginBottom: 4, borderRadius: cornerRadius.s },
    line: { width: sizing.s, height: 2, borderRadius: 1 },
    selectedLine: { backgroundColor: colorScheme === 'dark' ? '#5294FF' : '#3300E8' },
  });
