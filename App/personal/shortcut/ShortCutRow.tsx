import { StyleSheet, View } from 'react-native';
import { ShortCutItem } from './ShortCutItem';
import { ROW_WIDTH, shortCutBottomSpacing, shortCutHorizontalSpacing } from './shortcutGeometry';
import type { ShownShortcut } from './shortcutSections';

interface ShortCutRowProps {
  items: readonly ShownShortcut[];
  isEditing?: boolean;
  expandedId?: string;
  disableExpand?: boolean;
  onClick?: (shortCut: ShownShortcut) => void;
  onClickEdit?: (id: string) => void;
  onClickExpand?: (shortCut: ShownShortcut) => void;
}

/** Shortcuts side by side, four to a line. */
export function ShortCutRow({ items, expandedId, ...cellProps }: ShortCutRowProps) {
  return (
    <View style={style.row}>
      {items.map((item) => (
        <ShortCutItem
          key={item.id}
          {...cellProps}
          shortCut={item}
          isExpanded={item.id === expandedId}
          customStyle={style.cell}
        />
      ))}
    </View>
  );
}

const style = StyleSheet.create({
  row: { width: ROW_WIDTH, flexDirection: 'row', flexWrap: 'wrap', alignSelf: 'center' },
  cell: { marginHorizontal: shortCutHorizontalSpacing, marginBottom: shortCutBottomSpacing },
});
