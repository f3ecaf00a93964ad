import { Metrics } from '../../design/styles/Metrics';

export const ITEM_OF_ROW = 4;
export const shortCutItemWidth = 72;
const getSpacing = (screenWidth: number) =>
  Math.min(
    (screenWidth * 9) / 375,
    // In the narrowest windows, where a row would be wider than the screen.
    (screenWidth - ITEM_OF_ROW * shortCutItemWidth) / (2 * ITEM_OF_ROW),
  );
/** The space beside a shortcut in the window that the app started in. */
export const shortCutHorizontalSpacing = getSpacing(Metrics.screenWidth);
export const shortCutBottomSpacing = 16;
/** Half the width of the triangle that points at an expanded channel. */
export const arrowWidth = 10;

/** Of the window as it is now; a column is a shortcut with its margins. */
export function getShortcutGeometry(screenWidth: number) {
  const horizontalSpacing = getSpacing(screenWidth);
  const columnWidth = shortCutItemWidth + 2 * horizontalSpacing;
  return { horizontalSpacing, columnWidth, rowWidth: ITEM_OF_ROW * columnWidth };
}
export const SORTABLE_CELL_HEIGHT = 92;

/** Where the triangle begins, so that its tip stands under the middle of a column. */
export const getArrowLeft = (column: number, horizontalSpacing = shortCutHorizontalSpacing): number =>
  (shortCutItemWidth / 2 + horizontalSpacing) * (2 * column + 1) - arrowWidth;
