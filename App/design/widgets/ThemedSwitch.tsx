/*
 * Draws a switch whose track, while off, takes its colour from the theme.
 */
import { useContext, useMemo } from 'react';
import { Switch, type SwitchProps } from 'react-native';
import { ThemeContext } from '../theme/ThemeContext';

type ThemedSwitchProps = Pick<
  SwitchProps,
  | 'accessibilityHint'
  | 'accessibilityLabel'
  | 'disabled'
  | 'ios_backgroundColor'
  | 'onChange'
  | 'onValueChange'
  | 'testID'
  | 'value'
> & { customTrackColor?: SwitchProps['trackColor'] };

export function ThemedSwitch({ customTrackColor, ios_backgroundColor, ...props }: ThemedSwitchProps) {
  const offColor = useContext(ThemeContext).colors.foreground2;
  // The custom colours are spread last: one with only `true` keeps the theme's off colour, one
  // with `false` replaces it on the track.
  const trackColor = useMemo(() => ({ false: offColor, ...customTrackColor }), [customTrackColor, offColor]);
  return <Switch {...props} trackColor={trackColor} ios_backgroundColor={ios_backgroundColor || offColor} />;
}
