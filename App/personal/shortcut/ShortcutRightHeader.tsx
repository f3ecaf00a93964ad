/*
 * Shows the one text button on the right of the header, which starts an edit or, during one, saves
 * it.
 */
import { HeaderTextButton } from '../../design/header/HeaderTextButton';
import { TAB_INDEX } from '../../home/shortcut/shortcutSelectors';
import { t } from '../../localisation/i18n';

interface ShortcutRightHeaderProps {
  activeTab: number;
  isEditing: boolean;
  handleEditPressed: () => void;
  handleSavePressed: () => void;
}

export function ShortcutRightHeader(props: ShortcutRightHeaderProps) {
  const { activeTab, isEditing, handleEditPressed, handleSavePressed } = props;
  // Both wordings lead to the same save handler; only the label depends on the tab.
  const saveText = t(activeTab === TAB_INDEX.MY_SHORT_CUT ? 'finish' : 'shortCut.nextStep');
  return (
    <HeaderTextButton
      text={isEditing ? saveText : t('shortCut.edit')}
      handlePressed={isEditing ? handleSavePressed : handleEditPressed}
    />
  );
}
