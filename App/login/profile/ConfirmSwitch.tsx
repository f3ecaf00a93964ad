import { useState } from 'react';
import { spokenText } from '../../design/accessibility/testProps';
import { ThemedSwitch } from '../../design/kit';
import { useThemedActionSheet } from '../../design/widgets/useThemedActionSheet';
import { t } from '../../localisation/i18n';

interface ConfirmSwitchProps {
  switchValue: boolean;
  /** The switch shows the new position until this ends, then again what it is given. */
  switchValueChangeCallback: (value: boolean) => Promise<unknown>;
  testID: string;
  /** What it turns on, for those who only hear it. */
  spokenName?: string;
  /** Asked before it is turned off. */
  title: string;
}

const CONFIRM_INDEX = 0;

export function ConfirmSwitch({
  spokenName,
  switchValue,
  switchValueChangeCallback,
  testID,
  title,
}: ConfirmSwitchProps) {
  const { showThemedActionSheetWithOptions } = useThemedActionSheet();
  const [pendingValue, setPendingValue] = useState<boolean>();

  const change = async (value: boolean) => {
    await switchValueChangeCallback(value);
    // A later toggle has its own outcome to wait for.
    setPendingValue((current) => (current === value ? undefined : current));
  };

  const toggle = (value: boolean) => {
    setPendingValue(value);
    if (value) {
      change(true);
      return;
    }
    showThemedActionSheetWithOptions(
      { title, options: [t('confirm'), t('cancel')], cancelButtonIndex: 1 },
      (index) => {
        if (index === CONFIRM_INDEX) change(false);
        else setPendingValue(undefined);
      },
    );
  };

  return (
    <ThemedSwitch
      accessibilityLabel={testID}
      {...spokenText(spokenName)}
      testID={testID}
      value={pendingValue ?? switchValue}
      onValueChange={toggle}
    />
  );
}
