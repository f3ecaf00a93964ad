import type { AccessibilityProps } from 'react-native';
import { accessibilityLabels, testProps } from '../../design/accessibility/testProps';
import type { ShownShortcut } from './shortcutSections';

/** How a shortcut that can be pressed is called, and whether it is chosen while the reader chooses. */
export const getShortcutCellProps = (
  { isCustomShortCut = false, title }: ShownShortcut,
  isEditing: boolean,
): AccessibilityProps => ({
  ...testProps(`${accessibilityLabels.SHORTCUT.SELECTED}-${title}`),
  accessibilityRole: isEditing ? 'checkbox' : 'button',
  accessibilityState: isEditing ? { checked: isCustomShortCut } : undefined,
});
