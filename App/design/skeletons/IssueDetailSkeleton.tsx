/*
 * Draws the outline of an issue page that is still loading, on the themed background of a list
 * row.
 */
import { StyleSheet, View } from 'react-native';
import { useThemeStyle } from '../theme/useThemeStyle';
import { Block } from './Block';
import { rowFrame } from './rowFrame';

export function IssueDetailSkeleton() {
  const { row } = useThemeStyle(rowFrame);
  return (
    <View style={[row, styles.page]}>
      <Block height={210} />
      <Block height={22} marginHorizontal={16} marginTop={16} />
      <Block height={22} marginHorizontal={16} marginTop={16} />
      <Block height={1} marginHorizontal={120} marginTop={24} />
      <Block height={16} marginHorizontal={16} marginTop={16} />
      <Block width={190} height={16} marginLeft={16} marginTop={12} />
    </View>
  );
}

/**
 * Comes after the row's style and so replaces its vertical padding, which lets the picture block
 * start at the top edge.
 */
const styles = StyleSheet.create({ page: { paddingVertical: 0 } });
