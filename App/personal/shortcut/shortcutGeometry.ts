import { Metrics } from '../../design/styles/Metrics';

export const ITEM_OF_ROW = 4;
export const shortCutItemWidth = 72;
/** Less on the narrowest phones, where a row would be wider than the screen. */
export const shortCutHorizontalSpacing = Math.min(
  (Metrics.screenWidth * 9) / 375,
  (Metrics.screenWidth - ITEM_OF_ROW * shortCutItemWidth) / (2 * ITEM_OF_ROW),
);
export const shortCutBottomSpacing = 16;
/** Half the width of the triangle that points at an expanded channel. */
export const arrowWidth = 10;

/** A shortcut with its margins. */
export const COLUMN_WIDTH = shortCutItemWidth + 2 * shortCutHorizontalSpacing;
export const ROW_WIDTH = ITEM_OF_ROW * COLUMN_WIDTH;
export const SORTABLE_CELL_HEIGHT = 92;

/** Where the triangle begins, so that its tip stands under the middle of a column. */
export const getArrowLeft = (column: number): number =>
  (shortCutItemWidth / 2 + shortCutHorizontalSpacing) * (2 * column + 1) - arrowWidth;
