/*
 * Draws a button with a ripple in a theme colour; the caller's props come last and so override
 * these defaults.
 */
import { Pressable, type PressableProps } from 'react-native';
import { useAppDesign } from '../../design/kit';

/** A pressable with the platform's ripple. */
export function RippleEffectButton(props: PressableProps) {
  const { theme } = useAppDesign(() => ({}));
  return (
    <Pressable
      accessibilityRole="button"
      android_ripple={{ color: theme.colors.stroke.S1, foreground: true }}
      {...props}
    />
  );
}
