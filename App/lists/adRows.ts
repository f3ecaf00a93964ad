/*
 * Decides which rows of a list get an ad and inserts an ad row before each of them.
 * prepareAdConfig sorts the configured entries by position once, and prepareListItems then looks
 * up every row. Indexes count the stored rows, so inserted ads don't shift later slots.
 */
import { defaultAdConfig } from '../ads/adConfig';
import type { ListingRow } from '../ads/adConfigTypes';
import type { AdListRow, ListItem } from './listTypes';

type AdSlot = AdListRow['data'];

/** The slots of a list by the stored row that an ad goes before. */
export interface PreparedAdSlots {
  fixPositions: { [position: number]: AdSlot };
  repeatPositions: { [position: number]: AdSlot };
}

export function prepareAdConfig(
  entries: readonly Partial<ListingRow>[] = defaultAdConfig.BANNER.listing.default,
): PreparedAdSlots {
  const prepared: PreparedAdSlots = { fixPositions: {}, repeatPositions: {} };
  for (const { position, ...slot } of entries) {
    // Position 0 is valid, hence the explicit tests. Of two entries with the same position the
    // later one wins.
    if (position !== undefined && position !== null) prepared.fixPositions[position] = slot as AdSlot;
  }
  for (const [position, slot] of Object.entries(prepared.fixPositions)) {
    if ('repeatInterval' in slot) prepared.repeatPositions[Number(position)] = slot;
  }
  return prepared;
}

/**
 * A fixed slot goes before a repeating one. With position 3 and repeatInterval 4, row 11 matches
 * because (11 - 3) % 4 is 0. An interval of 0 stops before the remainder is taken.
 */
export function getAdConfigForItem(prepared: PreparedAdSlots | null | undefined, index = 0): AdSlot | null {
  if (!prepared) return null;
  const fixed = prepared.fixPositions[index];
  if (fixed) return fixed;
  // Whole-number keys come in ascending order.
  const repeating = Object.entries(prepared.repeatPositions).find(
    ([position, { repeatInterval }]) =>
      index >= Number(position) && repeatInterval && (index - Number(position)) % repeatInterval === 0,
  );
  return repeating?.[1] ?? null;
}

/** An ad row before each row whose index has a slot. */
export const prepareListItems = (
  prepared: PreparedAdSlots | null | undefined,
  rows: readonly ListItem[],
): (ListItem | AdListRow)[] =>
  rows.flatMap((row, index) => {
    const slot = getAdConfigForItem(prepared, index);
    return slot ? [{ type: 'ad' as const, data: slot }, row] : [row];
  });
