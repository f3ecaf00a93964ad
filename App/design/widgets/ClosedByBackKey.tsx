import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent, useRef } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import { BackHandler } from '../../../platform/backHandler';

/**
 * Drawn within what lies open on a screen: the back key closes that first, and nothing under it. What was scrolled out
 * of sight closes too, but doesn't take the key from the reader.
 */
export function ClosedByBackKey({ onClose }: { onClose: () => void }) {
  const place = useRef<View>(null);
  const close = useEffectEvent(onClose);
  useFocusEffect(
    useCallback(() => {
      const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
        const { y = 0 } = place.current?.getBoundingClientRect() ?? {};
        close();
        return y >= 0 && y <= Dimensions.get('window').height;
      });
      return () => subscription.remove();
    }, []),
  );
  return <View ref={place} style={style.place} />;
}

/** In the middle of what lies open. */
const style = StyleSheet.create({ place: { position: 'absolute', top: '50%' } });
