/*
 * Lays out a picture block on the left and three text bars beside it, inside the themed frame that
 * list rows share.
 */
import { StyleSheet, View } from 'react-native';
import { useThemeStyle } from '../theme/useThemeStyle';
import { Block } from './Block';
import { rowFrame } from './rowFrame';

/** An article row that is still loading. */
export function ListSkeleton() {
  const { row } = useThemeStyle(rowFrame);
  return (
    <View style={[row, styles.row]}>
      <Block width={124} height={92} marginRight={12} />
      <View style={styles.texts}>
        <Block height={17} />
        <Block height={17} marginTop={7} />
        <Block width={100} height={17} marginTop={34} />
      </View>
    </View>
  );
}

/**
 * The text column takes the width that the picture and its margin leave.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: 12 },
  texts: { flex: 1 },
});
