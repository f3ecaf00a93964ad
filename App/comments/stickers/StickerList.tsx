/*
 * Shows the stickers of one set as a scrolling grid and hands a pressed sticker on together with
 * its set. The column count and the cell size come from the same module, so that a row fills the
 * width of the window.
 */
import { FlatList, Image, StyleSheet, TouchableOpacity } from 'react-native';
import { testProps } from '../../design/accessibility/testProps';
import type { Sticker, StickerSet } from '../commentTypes';
import { STICKER_COLUMNS, useItemSize } from './useItemSize';

interface StickerListProps {
  stickerPack: StickerSet;
  onPressSticker: (sticker: Sticker, stickerSet: StickerSet) => void;
}

export function StickerList({ stickerPack, onPressSticker }: StickerListProps) {
  // In a window 360 wide a side is (360 - 8) / 4 - 8 = 80. Called before the early return, as a
  // hook must be.
  const size = useItemSize();
  if (stickerPack.stickers.length === 0) return null;
  return (
    <FlatList
      data={stickerPack.stickers}
      numColumns={STICKER_COLUMNS}
      keyExtractor={keyOf}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={style.grid}
      renderItem={({ item }) => (
        <TouchableOpacity
          {...testProps(item.title)}
          accessibilityRole="button"
          style={[size, style.cell]}
          onPress={() => onPressSticker(item, stickerPack)}
        >
          <Image
            source={{ uri: stickerPack.imageDomain + item.imageEndPoint }}
            resizeMode="contain"
            style={StyleSheet.absoluteFill}
          />
        </TouchableOpacity>
      )}
    />
  );
}

const keyOf = (_sticker: Sticker, index: number) => String(index);

/**
 * The padding and the margin of 4 are the gaps that `useItemSize` subtracts: four cells of 80 + 8
 * and a padding of 8 make 360 again. Change them together.
 */
const style = StyleSheet.create({
  grid: { paddingHorizontal: 4 },
  cell: { margin: 4, borderRadius: 4, overflow: 'hidden' },
});
