/*
 * Lays out shortcuts in a centred row that wraps, and passes the handlers and editing flags on to
 * each cell unchanged. It takes out expandedId and turns it into a yes or no for each cell.
 */
import { StyleSheet, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { ShortCutItem } from './ShortCutItem';
import { getShortcutGeometry, shortCutBottomSpacing } from './shortcutGeometry';
import type { ShownShortcut } from './shortcutSections';

interface ShortCutRowProps {
  items: readonly ShownShortcut[];
  isEditing?: boolean;
  /**
   * When this is undefined no cell counts as expanded.
   */
  expandedId?: string;
  disableExpand?: boolean;
  onClick?: (shortCut: ShownShortcut) => void;
  onClickEdit?: (id: string) => void;
  onClickExpand?: (shortCut: ShownShortcut) => void;
}

/** Shortcuts side by side, four to a line. */
export function ShortCutRow({ items, expandedId, ...cellProps }: ShortCutRowProps) {
  const { style } = useAppDesign(createStyle);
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

/**
 * Wrapping goes by width, not by count: a cell takes shortCutItemWidth plus horizontalSpacing on
 * both sides, so rowWidth decides how many fit.
 */
const createStyle = ({ screenSize }: AppDesign) => {
  const { horizontalSpacing, rowWidth } = getShortcutGeometry(screenSize.width);
  return StyleSheet.create({
    row: { width: rowWidth, flexDirection: 'row', flexWrap: 'wrap', alignSelf: 'center' },
    cell: { marginHorizontal: horizontalSpacing, marginBottom: shortCutBottomSpacing },
  });
};
