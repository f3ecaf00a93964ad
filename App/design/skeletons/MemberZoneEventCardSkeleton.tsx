/*
 * Draws an event card of the member zone as a half-width cell with a picture, two title bars and a
 * short last bar. The title bars take 15 + 8 + 15 = 38 of the title area's 48.
 */
import { View } from 'react-native';
import { useThemeStyle } from '../theme/useThemeStyle';
import { Block } from './Block';
import { memberZoneFrames } from './memberZoneFrames';

export function MemberZoneEventCardSkeleton() {
  const frame = useThemeStyle(memberZoneFrames);
  return (
    <View style={frame.halfCell}>
      <View style={frame.card}>
        <Block tone="faint" width={165} height={93} />
        <View style={frame.titleArea}>
          <Block tone="faint" width={149} height={15} />
          <Block tone="faint" width={123} height={15} marginTop={8} />
        </View>
        <Block tone="faint" width={63} height={13} marginTop={16} marginBottom={16} marginLeft={8} />
      </View>
    </View>
  );
}
