import { AccessibilityInfo } from 'react-native';

let isMotionReduced = false;
const noteSetting = (isReduced: boolean) => {
  isMotionReduced = isReduced;
};
AccessibilityInfo.isReduceMotionEnabled().then(noteSetting);
AccessibilityInfo.addEventListener('reduceMotionChanged', noteSetting);

/** How long an animation of that length runs here: no time at all for readers who asked for reduced motion. */
export const motionMs = (durationMs: number): number => (isMotionReduced ? 0 : durationMs);
