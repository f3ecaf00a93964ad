import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent } from 'react';
import { BackHandler } from '../../../platform/backHandler';

/** Drawn with what lies open on a screen: the back key closes that first, and nothing under it. */
export function ClosedByBackKey({ onClose }: { onClose: () => void }) {
  const close = useEffectEvent(onClose);
  useFocusEffect(
    useCallback(() => {
      const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
        close();
        return true;
      });
      return () => subscription.remove();
    }, []),
  );
  return null;
}
