import { navigateFromShortCut } from '../home/shortcut/navigateFromShortCut';
import type { ShortcutData } from '../home/shortcut/shortcutState';
import { dispatch, navigate } from '../shell/navigation/navigation';

const CLOSING_MS = 500;

/** Closes the screen in front and opens the channel or service once it is gone. */
export function leaveForShortcut(
  navigation: { goBack(): void },
  shortcut: ShortcutData,
  openLink: (link: string) => void,
  parent?: ShortcutData,
): void {
  navigation.goBack();
  // The closing screen's own navigation ends with it.
  setTimeout(() => navigateFromShortCut({ dispatch, navigate }, shortcut, openLink, parent), CLOSING_MS);
}
