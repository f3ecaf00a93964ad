const ACTIVATE = [{ name: 'activate' }];

/** For a text that opens something. Android takes no text for a button: without the action, switch and voice control can't press it. */
export const pressAction = (press: () => void) => ({
  accessibilityActions: ACTIVATE,
  onAccessibilityAction: () => press(),
});
