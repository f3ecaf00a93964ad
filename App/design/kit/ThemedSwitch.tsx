/*
 * Draws the platform's switch with the theme's stroke colour for the off state, unless the caller
 * brings colours of its own.
 */
import { useContext, useMemo } from 'react';
import { Switch, type SwitchProps } from 'react-native';
import { AppDesignContext } from './AppDesignContext';

type ThemedSwitchProps = Pick<
  SwitchProps,
  'accessibilityLabel' | 'disabled' | 'onChange' | 'onValueChange' | 'testID' | 'value'
> & { customTrackColor?: SwitchProps['trackColor']; iosBackgroundColor?: string };

export function ThemedSwitch({ customTrackColor, iosBackgroundColor, ...props }: ThemedSwitchProps) {
  const offColor = useContext(AppDesignContext).theme.colors.stroke.P1;
  // Custom colours are spread last: `{ true: 'red' }` keeps the theme's off colour, while a given
  // `false` replaces it.
  const trackColor = useMemo(() => ({ false: offColor, ...customTrackColor }), [customTrackColor, offColor]);
  return <Switch {...props} trackColor={trackColor} ios_backgroundColor={iosBackgroundColor || offColor} />;
}
