/*
 * Offers to select all rows or to delete the selected ones, and asks for confirmation before the
 * deletion is handed to the owner of the list.
 */
import { EditModeFooter } from '../../design/rows/EditModeFooter';
import { useThemedActionSheet } from '../../design/widgets/useThemedActionSheet';
import { t } from '../../localisation/i18n';
import type { RowSelection } from './useRowSelection';

interface SelectionFooterProps {
  selection: RowSelection;
  /** Runs once the reader has confirmed, with what was selected then. */
  onDelete: (selected: ReadonlySet<string>, isAll: boolean) => void;
}

/**
 * The place of the confirming entry in `options` below; the two have to move together.
 */
const CONFIRM = 1;

export function SelectionFooter({ selection, onDelete }: SelectionFooterProps) {
  const { showThemedActionSheetWithOptions } = useThemedActionSheet();
  const { selected, isSelectedAll, toggleAll, clear, setIsEditing } = selection;

  const confirmDeletion = () =>
    showThemedActionSheetWithOptions(
      {
        title: t(isSelectedAll ? 'deleteAllBookmark' : 'deleteBookmark'),
        options: [t('cancel'), t('confirm')],
        cancelButtonIndex: 0,
        destructiveButtonIndex: CONFIRM,
      },
      (choice) => {
        if (choice !== CONFIRM) return;
        onDelete(selected, isSelectedAll);
        // With all rows deleted the edit mode ends, which drops the ticks as well; otherwise it
        // stays on for further rows and only the ticks go.
        if (isSelectedAll) setIsEditing(false);
        else clear();
      },
    );

  return (
    <EditModeFooter
      disabled={selected.size === 0}
      isSelectedAll={isSelectedAll}
      onPressSelectAll={toggleAll}
      onPressDelete={confirmDeletion}
    />
  );
}
