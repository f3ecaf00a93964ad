/*
 * Pins a small dark box to the lower left of the screen, 50 points above the safe area, and writes
 * a line in it while the store holds a non-empty debug splash ad tag.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppSelector } from '../../../shell/store/hooks';
import { debugSplashAdTagSelector } from '../../debugState';

const DISTANCE_FROM_FOOT = 50;

/** Reminds testers that interstitials use a tag of their own. */
export function ThemeDebugView() {
  const { bottom } = useSafeAreaInsets();
  const tag = useAppSelector(debugSplashAdTagSelector);
  // The box ignores touches, so controls beneath it still work. Padding sits on the text, so
  // without a tag the box has no size.
  return (
    <View pointerEvents="none" style={[styles.box, { bottom: bottom + DISTANCE_FROM_FOOT }]}>
      {Boolean(tag) && <Text style={styles.text}>used debug splash ad tag</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { position: 'absolute', left: 0, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  text: { padding: 4, fontSize: 12, color: '#FFFFFF' },
});
