/*
 * Draws a half-width member zone card: a picture, two title bars, an optional band, and a bottom
 * line with a short bar and a button shape at opposite ends.
 */
import { StyleSheet, View } from 'react-native';
import { useThemeStyle } from '../theme/useThemeStyle';
import { Block } from './Block';
import { memberZoneFrames } from './memberZoneFrames';

/**
 * The picture fills the card's width and gets its height from `aspectRatio`: at 4 / 3, a width of
 * 160 gives 120. `isSubTitle` adds an unpainted band that makes the card 48 higher, 40 plus its
 * margin of 8.
 */
type MemberZoneMemberCardSkeletonProps = { aspectRatio: number; isSubTitle?: boolean };

export function MemberZoneMemberCardSkeleton({ aspectRatio, isSubTitle }: MemberZoneMemberCardSkeletonProps) {
  const frame = useThemeStyle(memberZoneFrames);
  return (
    <View style={frame.halfCell}>
      <View style={frame.card}>
        <Block tone="faint" aspectRatio={aspectRatio} />
        <View style={frame.titleArea}>
          <Block tone="faint" width={149} height={15} />
          <Block tone="faint" width={123} height={15} marginTop={8} />
        </View>
        {isSubTitle ? <View testID="subtitle-band" style={styles.subTitle} /> : null}
        <View style={styles.bottom}>
          <Block tone="faint" width={63} height={13} />
          <Block tone="faint" width={64} height={24} borderRadius={4} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  subTitle: { height: 40, marginTop: 8, marginHorizontal: 8 },
  bottom: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 32,
    margin: 8,
  },
});
