/*
 * Wraps the platform switch so that a toggle is drawn before the caller has answered it. The state
 * pairs the drawn value with the caller's value it was based on.
 */
import { useState } from 'react';
import { Switch, type SwitchProps } from 'react-native';
import { useAppDesign } from '../kit';

type MenuRowSwitchProps = Pick<
  SwitchProps,
  'accessibilityLabel' | 'disabled' | 'onValueChange' | 'trackColor' | 'value'
>;

/** Shows the reader's own toggles at once, and every change of the caller's value. */
export function MenuRowSwitch({ value = false, onValueChange, trackColor, ...props }: MenuRowSwitchProps) {
  const { theme } = useAppDesign(() => undefined);
  const [shown, setShown] = useState({ value, callerValue: value });
  // Setting state while rendering makes React render again at once with the new pair, whose
  // callerValue now equals value, so this cannot loop.
  if (shown.callerValue !== value) setShown({ value, callerValue: value });

  return (
    <Switch
      {...props}
      trackColor={{ false: theme.colors.stroke.P1, ...trackColor }}
      value={shown.value}
      onValueChange={(newValue) => {
        setShown({ ...shown, value: newValue });
        onValueChange?.(newValue);
      }}
    />
  );
}
