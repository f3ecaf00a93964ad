/*
 * Stacks two title bars, a video block as wide as the row, and a line of details in the themed row
 * frame.
 */
import { StyleSheet, View } from 'react-native';
import { useThemeStyle } from '../theme/useThemeStyle';
import { Block } from './Block';
import { rowFrame } from './rowFrame';

/** A video row that is still loading. */
export function VideoSkeleton() {
  const { row } = useThemeStyle(rowFrame);
  return (
    <View style={row}>
      <Block height={17} marginHorizontal={12} />
      <Block height={17} marginHorizontal={12} marginTop={7} />
      <Block height={200} marginTop={12} />
      <View style={styles.info}>
        <Block width={100} height={17} />
        <Block width={50} height={17} marginLeft={7} />
      </View>
    </View>
  );
}

/**
 * Pushes the two detail bars to opposite ends, with at least the second bar's margin of 7 between
 * them.
 */
const styles = StyleSheet.create({
  info: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 12, paddingHorizontal: 12 },
});
