/*
 * Draws a modal sheet of options over a dimmed page and reports one outcome. A single animated
 * value between 0 and 1 drives the backdrop, the sheet's opacity and its offset, so they stay in
 * step. A chosen option, a tap beside the sheet, the system's close request and a change of front
 * screen all end in `close`, which runs the value back to 0 and calls `onClosed` after that. The
 * sheet doesn't remove itself: whoever draws it has to unmount it then.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  Animated,
  Easing,
  Modal,
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { motionMs } from '../../../platform/motion';
import { getFrontScreenKey, navigationRef } from '../../shell/navigation/navigation';
import type { ActionSheetOptions } from './actionSheetTypes';
import { useTakesTaps } from './useTakesTaps';

const SLIDE_IN_MS = 225;
const SLIDE_OUT_MS = 195;
const RIPPLE = { color: '#b4b4b4' };

interface ActionSheetProps extends ActionSheetOptions {
  /** Called once the sheet has gone, with no index when the reader left a sheet that has no cancel entry. */
  onClosed: (index?: number) => void;
}

export function ActionSheet({ onClosed, options, title, message, ...sheet }: ActionSheetProps) {
  const { height } = useWindowDimensions();
  // Where the app reaches under the navigation bar, so does the sheet.
  const { bottom } = useSafeAreaInsets();
  // Made once by the initialiser and kept for the sheet's life. Halfway, at 0.5, the backdrop's
  // opacity is 0.16 and the sheet is 180 below its place.
  const [progress] = useState(() => new Animated.Value(0));
  // A ref and not state, so that a second tap sees it before the next render. It is never reset:
  // each opening needs a newly mounted sheet.
  const isClosing = useRef(false);
  const pointerEvents = useTakesTaps() ? 'auto' : 'none';

  useEffect(() => {
    slide(progress, 1, SLIDE_IN_MS);
    // Stopping ends a running slide as unfinished, so `onClosed` isn't called for a sheet that was
    // unmounted on its way out.
    return () => progress.stopAnimation();
  }, [progress]);

  const close = (index?: number) => {
    if (isClosing.current) return;
    isClosing.current = true;
    // A sheet still sliding in turns round from where it is, as a new animation on the same value
    // ends the old one.
    slide(progress, 0, SLIDE_OUT_MS, () => onClosed(index));
  };
  const leave = () => close(sheet.cancelButtonIndex);

  const leaveUnanswered = useEffectEvent(leave);
  // A link can put another screen under the sheet, one that it doesn't ask about.
  useEffect(() => {
    // Taken once, on mounting. State events that leave this key in front, such as one for changed
    // params, don't close the sheet.
    const askingScreen = getFrontScreenKey();
    return navigationRef.addListener('state', () => {
      if (getFrontScreenKey() !== askingScreen) leaveUnanswered();
    });
  }, []);

  return (
    <Modal transparent animationType="none" statusBarTranslucent onRequestClose={leave}>
      <Animated.View
        style={[
          styles.backdrop,
          { opacity: progress.interpolate({ inputRange: [0, 1], outputRange: [0, 0.32] }) },
        ]}
      />
      <Pressable
        importantForAccessibility="no"
        pointerEvents={pointerEvents}
        style={styles.room}
        onPress={leave}
      />
      <Animated.View
        accessibilityViewIsModal
        pointerEvents={pointerEvents}
        style={[
          styles.sheet,
          sheet.containerStyle,
          { maxHeight: height * 0.9 },
          {
            opacity: progress,
            transform: [{ translateY: progress.interpolate({ inputRange: [0, 1], outputRange: [360, 0] }) }],
          },
        ]}
      >
        <ScrollView bounces={false} contentContainerStyle={{ paddingBottom: bottom }}>
          {(title || message) && (
            <View style={styles.heading}>
              {title && <Text style={sheet.titleTextStyle}>{title}</Text>}
              {message && <Text style={[sheet.messageTextStyle, title && styles.message]}>{message}</Text>}
            </View>
          )}
          {options.map((option, index) => (
            <Pressable
              key={option}
              accessibilityLabel={option}
              accessibilityRole="button"
              android_ripple={RIPPLE}
              style={styles.option}
              onPress={() => close(index)}
            >
              <Text
                style={[
                  sheet.textStyle,
                  index === sheet.destructiveButtonIndex && sheet.destructiveTextStyle,
                ]}
              >
                {option}
              </Text>
            </Pressable>
          ))}
        </ScrollView>
      </Animated.View>
    </Modal>
  );
}

/**
 * Runs `onEnd` only for a slide that reached `toValue`, not for one cut short. The native driver
 * can move opacity and transforms, but not layout: animating a height with this value would fail.
 */
function slide(progress: Animated.Value, toValue: number, durationMs: number, onEnd?: () => void) {
  const easing = Easing.out(Easing.quad);
  Animated.timing(progress, {
    toValue,
    duration: motionMs(durationMs),
    easing,
    useNativeDriver: true,
  }).start(({ finished }) => finished && onEnd?.());
}

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'black' },
  room: { flex: 1 },
  sheet: { overflow: 'hidden' },
  heading: { padding: 16, paddingTop: 24 },
  message: { marginTop: 12 },
  option: { minHeight: 56, justifyContent: 'center', paddingHorizontal: 16, paddingVertical: 8 },
});
