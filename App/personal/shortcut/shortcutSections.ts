import chunk from 'lodash/chunk';
import type { ShortcutSection } from '../../home/shortcut/shortcutSelectors';
import type { ShortcutData } from '../../home/shortcut/shortcutState';
import { ITEM_OF_ROW } from './shortcutGeometry';

/** A shortcut as one place of the editor shows it. */
export interface ShownShortcut extends ShortcutData {
  category?: ShortcutSection['category'];
  /** Within its section. */
  index?: number;
  /** The reader has chosen it. */
  isCustomShortCut?: boolean;
  /** Shown under the channel that holds it. */
  isChild?: boolean;
}

interface ShortcutRow {
  type: 'normal' | 'expand';
  items: ShownShortcut[];
}

interface ShownSection {
  key: ShortcutSection['category'];
  data: ShortcutRow[];
}

/** The rows of each section, with those of the expanded channel under the row that holds it. */
export const getShortCutSections = (
  sections: readonly ShortcutSection[],
  selection: ReadonlySet<string>,
  expanded: ShownShortcut | null,
): ShownSection[] =>
  sections.map(({ category, items }) => {
    const shown = items.map((item, index) => ({
      ...item,
      category,
      index,
      isCustomShortCut: selection.has(item.id),
    }));
    const data: ShortcutRow[] = chunk(shown, ITEM_OF_ROW).map((row) => ({ type: 'normal', items: row }));
    const parent = shown.find(({ id }) => expanded?.category === category && id === expanded.id);
    if (parent) {
      const children = (parent.children ?? []).map((child) => ({
        ...child,
        isChild: true,
        isCustomShortCut: selection.has(child.id),
      }));
      data.splice(Math.floor(parent.index / ITEM_OF_ROW) + 1, 0, { type: 'expand', items: children });
    }
    return { key: category, data };
  });
