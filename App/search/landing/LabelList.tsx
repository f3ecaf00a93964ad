/*
 * Lays out the given texts as labels that run in rows and wrap at the edge; the index in each key
 * keeps a repeated text distinct, and the caller's style wins over the list's own.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { spacing } from '../../design/kit';
import { LabelItem } from './LabelItem';

interface LabelListProps {
  items: readonly string[];
  onItemTapped: (text: string) => void;
  style?: StyleProp<ViewStyle>;
}

export const LabelList = ({ items, onItemTapped, style }: LabelListProps) => (
  <View style={[styles.list, style]}>
    {items.map((text, index) => (
      <LabelItem key={`${text}-${index}`} text={text} onItemTapped={onItemTapped} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs, paddingHorizontal: spacing.s },
});
