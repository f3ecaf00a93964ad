/*
 * Draws a banner block with a grid of rounded tiles below it, indented by the caller's margin.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Block } from './Block';

const TILE_COUNT = 11;
const TILES_PER_ROW = 4;
const TILE_WIDTH = 72;
const TILE_SPACE = 18;

export function ServiceSkeleton({ horizontalMargin }: { horizontalMargin: number }) {
  return (
    <ScrollView>
      <Block height={210} marginBottom={16} />
      <View style={[styles.tiles, { marginLeft: horizontalMargin }]}>
        {Array.from({ length: TILE_COUNT }, (_, index) => (
          <Block key={index} width={TILE_WIDTH} height={96} borderRadius={10} marginBottom={16} />
        ))}
      </View>
    </ScrollView>
  );
}

/**
 * The width is 4 * 72 + 3 * 18 = 342, which has no room for a fifth tile, so 11 tiles wrap into
 * rows of 4, 4 and 3.
 */
const styles = StyleSheet.create({
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: TILE_SPACE,
    width: TILES_PER_ROW * TILE_WIDTH + (TILES_PER_ROW - 1) * TILE_SPACE,
  },
});
