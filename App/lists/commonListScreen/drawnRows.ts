import { ListItemType } from '../listTypes';
import type { ShownRow } from './shownList';

interface AdRules {
  /** The list shows no ads at all. */
  blockAd?: boolean;
  /** No ad once so many other rows stand before it: the host shows its own banner from there on. */
  maxRowsBeforeAd?: number;
}

/** The rows that are drawn: those of the list without the ads that have no place here. */
export function getDrawnRows(
  rows: readonly ShownRow[],
  { blockAd = false, maxRowsBeforeAd = Number.POSITIVE_INFINITY }: AdRules,
): readonly ShownRow[] {
  if (!blockAd && maxRowsBeforeAd >= rows.length) return rows;
  let rowsBefore = 0;
  return rows.filter((row) => {
    if (row.type === ListItemType.AD) return !blockAd && rowsBefore < maxRowsBeforeAd;
    rowsBefore += 1;
    return true;
  });
}
