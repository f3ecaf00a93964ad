/*
 * Lays a coloured mark over the comment whose id is that of the one just sent, and fades it out.
 * `CommentBackdrop` decides whether there is a mark at all; `Highlight` runs the fading once it is
 * mounted and reports its end.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { motionMs } from '../../../platform/motion';
import { useAppDesign } from '../../design/kit';
import { type CommentRecord, HIGHLIGHT_COMMENT_STYLE_TIME } from '../commentTypes';

interface CommentBackdropProps {
  comment: CommentRecord;
  /** The one that was just sent. */
  latestComment?: CommentRecord;
  disabled?: boolean;
  onHighlightAnimationEnded?: (comment: CommentRecord, finished: boolean) => void;
}

/** Marks the comment that was just sent. */
export function CommentBackdrop(props: CommentBackdropProps) {
  const { comment, disabled = false, latestComment, onHighlightAnimationEnded } = props;
  if (disabled || latestComment?.id !== comment.id) return null;
  return <Highlight onEnded={(finished) => onHighlightAnimationEnded?.(comment, finished)} />;
}

function Highlight({ onEnded }: { onEnded: (finished: boolean) => void }) {
  const { theme } = useAppDesign(() => null);
  // Held in state so that renders during the fading go on with the same value.
  const [opacity] = useState(() => new Animated.Value(1));
  const end = useEffectEvent(onEnded);
  useEffect(() => {
    const duration = motionMs(HIGHLIGHT_COMMENT_STYLE_TIME);
    // Without motion the mark stays as it is for as long.
    const delay = HIGHLIGHT_COMMENT_STYLE_TIME - duration;
    // Delay and duration add up to the full highlight time; with a duration of 0 the mark stands
    // for all of it and then vanishes.
    const fading = Animated.timing(opacity, { toValue: 0, delay, duration, useNativeDriver: true });
    fading.start(({ finished }) => end(finished));
    // Stopping calls back with `finished` false, so the end is reported then too.
    return () => fading.stop();
  }, [opacity]);
  const backgroundColor =
    theme.colorScheme === 'dark' ? 'rgba(82, 148, 255, 0.08)' : 'rgba(204,221,238, 0.4)';
  return <Animated.View style={[StyleSheet.absoluteFill, style.layer, { backgroundColor, opacity }]} />;
}

/**
 * Lets touches through to the comment underneath.
 */
const style = StyleSheet.create({ layer: { pointerEvents: 'none' } });
