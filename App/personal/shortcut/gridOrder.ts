export interface Point {
  x: number;
  y: number;
}

export interface GridShape {
  columns: number;
  cellWidth: number;
  cellHeight: number;
}

/** The upper left corner of the cell at an index. */
export const getCellPlace = (index: number, { columns, cellWidth, cellHeight }: GridShape): Point => ({
  x: (index % columns) * cellWidth,
  y: Math.floor(index / columns) * cellHeight,
});

const clamp = (value: number, max: number) => Math.min(Math.max(0, value), max);

/** The index of the cell that lies nearest to one drawn at a place. */
export function getNearestIndex(
  { x, y }: Point,
  { columns, cellWidth, cellHeight }: GridShape,
  count: number,
): number {
  const column = clamp(Math.round(x / cellWidth), columns - 1);
  const row = Math.max(0, Math.round(y / cellHeight));
  return clamp(row * columns + column, count - 1);
}

export function moveItem<Item>(items: readonly Item[], from: number, to: number): Item[] {
  const moved = [...items];
  moved.splice(to, 0, ...moved.splice(from, 1));
  return moved;
}
