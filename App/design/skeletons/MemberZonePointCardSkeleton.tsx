/*
 * Draws a point card across the full width: a round icon, three text bars and a button shape.
 */
import { StyleSheet, View } from 'react-native';
import { useThemeStyle } from '../theme/useThemeStyle';
import { Block } from './Block';
import { memberZoneFrames } from './memberZoneFrames';

export function MemberZonePointCardSkeleton() {
  const frame = useThemeStyle(memberZoneFrames);
  return (
    <View style={frame.fullCell}>
      <View style={[frame.card, styles.row]}>
        <Block tone="faint" width={28} height={28} borderRadius={99} marginLeft={16} marginRight={12} />
        <View style={styles.texts}>
          <Block tone="faint" width={139} height={16} />
          <Block tone="faint" width={189} height={10} marginTop={8} />
          <Block tone="faint" width={156} height={10} marginTop={8} />
        </View>
        <Block tone="faint" width={64} height={24} borderRadius={4} marginLeft={12} marginRight={16} />
      </View>
    </View>
  );
}

/**
 * The text column gets what the fixed parts leave: in a list 320 wide that is 307 - 56 - 92 = 159,
 * so the bar of 189 is clipped instead of running under the button.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, marginVertical: 14, overflow: 'hidden' },
});
