import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { motionMs } from '../../../platform/motion';
import { useAppDesign } from '../../design/kit';
import { HIGHLIGHT_COMMENT_STYLE_TIME } from '../commentTypes';

/** Fades away behind a comment that was just sent. */
export function CommentBackdrop() {
  const { theme } = useAppDesign(() => null);
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    const duration = motionMs(HIGHLIGHT_COMMENT_STYLE_TIME);
    const fading = Animated.timing(opacity, { toValue: 0, duration, useNativeDriver: true });
    fading.start();
    return () => fading.stop();
  }, [opacity]);
  const backgroundColor =
    theme.colorScheme === 'dark' ? 'rgba(82, 148, 255, 0.08)' : 'rgba(204,221,238, 0.4)';
  return <Animated.View style={[StyleSheet.absoluteFill, style.layer, { backgroundColor, opacity }]} />;
}

const style = StyleSheet.create({ layer: { pointerEvents: 'none' } });
