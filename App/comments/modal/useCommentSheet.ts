import { useThemedActionSheet } from '../../design/widgets/useThemedActionSheet';
import { t } from '../../localisation/i18n';
import type { OptionEntry, ShowOptions } from '../commentOptions';

/** Shows the sheets of the comments; `onChosen` gets the entry after it has done its work. */
export function useCommentSheet(onChosen: (entry: OptionEntry) => void): ShowOptions {
  const { showThemedActionSheetWithOptions } = useThemedActionSheet();
  return (options, title) => {
    const hasCancel = options.some(({ key }) => key === 'cancel');
    const entries = hasCancel ? options : [...options, { key: 'cancel', title: t('commentKit.cancel') }];
    const cancelButtonIndex = entries.length - 1;
    const destructiveButtonIndex = entries.findIndex(({ key }) => key === 'delete');
    showThemedActionSheetWithOptions(
      {
        title,
        options: entries.map((entry) => entry.title),
        cancelButtonIndex,
        destructiveButtonIndex: destructiveButtonIndex < 0 ? undefined : destructiveButtonIndex,
      },
      // A sheet that is left without a choice was cancelled.
      (index = cancelButtonIndex) => {
        const entry = entries[index] ?? entries[cancelButtonIndex];
        entry.callBack?.();
        onChosen(entry);
      },
    );
  };
}
