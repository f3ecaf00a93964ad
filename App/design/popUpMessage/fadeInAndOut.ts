import { Animated, Easing } from 'react-native';
import { motionMs } from '../../../platform/motion';

const FADE_MS = 400;

/** Fades a notice in at once and out after its time. */
export function fadeInAndOut(opacity: Animated.Value, dismissInSec: number): Animated.CompositeAnimation {
  const fade = (toValue: number) =>
    Animated.timing(opacity, {
      toValue,
      duration: motionMs(FADE_MS),
      easing: Easing.inOut(Easing.ease),
      useNativeDriver: true,
    });
  return Animated.stagger(dismissInSec * 1000, [fade(1), fade(0)]);
}
