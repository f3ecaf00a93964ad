import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { motionMs } from '../../../platform/motion';

/**
 * Runs `progress` from 0 to 1 as something opens and back as it closes.
 * `isVisible` stays true until the way back has ended.
 */
export function useOpenAnimation(isOpen: boolean, durationMs: number, onOpened?: () => void) {
  const [progress] = useState(() => new Animated.Value(0));
  const [isVisible, setIsVisible] = useState(isOpen);
  if (isOpen && !isVisible) setIsVisible(true);
  const reportOpened = useEffectEvent(() => onOpened?.());

  useEffect(() => {
    Animated.timing(progress, {
      toValue: isOpen ? 1 : 0,
      duration: motionMs(durationMs),
      easing: Easing.inOut(Easing.ease),
      useNativeDriver: true,
    }).start(({ finished }) => {
      if (!finished) return;
      if (isOpen) reportOpened();
      else setIsVisible(false);
    });
  }, [isOpen, durationMs, progress]);

  return { isVisible, progress };
}
