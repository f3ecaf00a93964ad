/*
 * Draws one toast and animates its coming and going. It does not decide its own state: In or Out
 * starts an animation, its end is reported as Show or Hide, and the parent has to hand that state
 * back as `displayState`. While hidden it draws nothing but stays mounted, so the animated values
 * carry over to the next toast.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, StyleSheet, Text, TouchableOpacity } from 'react-native';
import { motionMs } from '../../../platform/motion';
import { type AppDesign, darkColor, lightColor, useAppDesign } from '../kit';
import { DisplayState, type DisplayStateValue, type ToastCta, ToastrStyleOption } from './toastrState';

const FADE_MS = 150;
const SCALE_MS = 70;

interface ToastrMessageProps {
  message: string;
  displayState: DisplayStateValue;
  toastrStyle: keyof typeof ToastrStyleOption;
  cta?: ToastCta;
  /** Told the state that the toast has reached when an animation has run to its end. */
  animatedCallback: (displayState: DisplayStateValue) => void;
}

export function ToastrMessage({
  message,
  displayState,
  toastrStyle,
  cta,
  animatedCallback,
}: ToastrMessageProps) {
  const { style } = useAppDesign(createStyle);
  // The initialiser function makes the value once for each mounted toast, not on every render.
  const [opacity] = useState(() => new Animated.Value(0));
  const [scale] = useState(() => new Animated.Value(0));
  // The parent passes a new function on each render. The effect event calls the latest one, so the
  // report does not use an outdated message, and the effect needs no dependency that would restart
  // the animation.
  const report = useEffectEvent(animatedCallback);

  // Runs on mount too: a bar that appears while a toast comes or goes has to see it through.
  useEffect(() => {
    // Show and Hide are states of rest, with nothing to animate.
    if (displayState !== DisplayState.In && displayState !== DisplayState.Out) return;
    const isEntry = displayState === DisplayState.In;
    const timing = (value: Animated.Value, toValue: number, durationMs: number) =>
      Animated.timing(value, {
        toValue,
        duration: motionMs(durationMs),
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: true,
      });
    // The callback waits for the longer of the two animations, normally the fade. An exit shrinks
    // the toast to 0.9 only, so a later entry grows from there, while the first one after mounting
    // starts at 0.
    Animated.parallel([
      timing(opacity, isEntry ? 1 : 0, FADE_MS),
      timing(scale, isEntry ? 1 : 0.9, SCALE_MS),
    ]).start(({ finished }) => {
      // An animation that is cut short by a newer one on the same value ends with `finished`
      // false. Reporting it would set a state that the toast never reached.
      if (finished) report(isEntry ? DisplayState.Show : DisplayState.Hide);
    });
  }, [displayState, opacity, scale]);

  // Has to come after the hooks, which must run in the same order on every render.
  if (displayState === DisplayState.Hide) return null;

  const look = toastrStyle === ToastrStyleOption.HIGHLIGHT ? style.highlight : style.normal;
  return (
    <Animated.View
      accessibilityLiveRegion="polite"
      style={[style.bubble, { backgroundColor: look.background, opacity, transform: [{ scale }] }]}
    >
      <Text allowFontScaling={false} numberOfLines={2} style={[style.message, { color: look.text }]}>
        {message}
      </Text>
      {cta && (
        <TouchableOpacity
          accessibilityRole="button"
          style={style.cta}
          onPress={() => {
            // The button can be seen during the fades but works only in Show. A press does not
            // close the toast, so a second one in Show calls the callback again.
            if (displayState === DisplayState.Show) cta.callback();
          }}
        >
          <Text allowFontScaling={false} numberOfLines={1} style={[style.ctaText, { color: look.cta }]}>
            {cta.buttonText}
          </Text>
        </TouchableOpacity>
      )}
    </Animated.View>
  );
}

/**
 * Returns two kinds of entries: real styles from StyleSheet, and the colour sets `normal` and
 * `highlight`, from which the component picks one as its `look`. A highlighted toast has the light
 * palette's colours in both themes.
 */
const createStyle = ({ shadow, spacing, theme, typography }: AppDesign) => {
  // A plain toast stands out from the screen in the colours of the other theme.
  const opposite = theme.colorScheme === 'dark' ? lightColor : darkColor;
  return {
    ...StyleSheet.create({
      bubble: {
        ...shadow.m,
        flexDirection: 'row',
        alignItems: 'center',
        minHeight: 48,
        borderRadius: 10,
        marginBottom: spacing.xs,
      },
      message: {
        ...typography.font.regular,
        ...typography.sizeAndSpacing.body.B2,
        flex: 1,
        // As padding it would show the top of a third line.
        marginVertical: spacing.s,
        marginHorizontal: spacing.m,
      },
      cta: { alignSelf: 'stretch', justifyContent: 'center', paddingRight: spacing.m },
      ctaText: { ...typography.font.medium, ...typography.sizeAndSpacing.body.B2 },
    }),
    normal: {
      background: opposite.background.L4,
      text: opposite.typographyAndIcon.P2,
      cta: opposite.button.P1,
    },
    highlight: {
      background: lightColor.background.L5,
      text: lightColor.typographyAndIcon.P2,
      cta: lightColor.button.P1,
    },
  };
};
