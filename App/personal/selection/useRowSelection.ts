/*
 * Keeps the ticked keys and the edit mode of a list, and works out from the current rows which
 * ticks still count.
 */
import { useMemo, useState } from 'react';

const NOTHING: ReadonlySet<string> = new Set();

/** Ticking the rows of a list, named by their keys. A row that leaves the list leaves the selection too. */
export function useRowSelection(rowKeys: readonly string[]) {
  const [isEditMode, setIsEditMode] = useState(false);
  const [ticked, setTicked] = useState(NOTHING);
  // With a and b ticked and only b and c in the list, this gives b.
  const selected = useMemo<ReadonlySet<string>>(
    () => new Set(rowKeys.filter((key) => ticked.has(key))),
    [rowKeys, ticked],
  );
  // `every` holds for an empty list, hence the check of the length.
  const isSelectedAll = rowKeys.length > 0 && rowKeys.every((key) => selected.has(key));

  return {
    isEditing: isEditMode && rowKeys.length > 0,
    selected,
    isSelectedAll,
    toggle: (key: string) =>
      setTicked(
        (keys) => new Set(keys.has(key) ? [...keys].filter((other) => other !== key) : [...keys, key]),
      ),
    toggleAll: () => setTicked(isSelectedAll ? NOTHING : new Set(rowKeys)),
    clear: () => setTicked(NOTHING),
    // Entering and leaving both start with no ticks.
    setIsEditing: (isOn: boolean) => {
      setIsEditMode(isOn);
      setTicked(NOTHING);
    },
  };
}

export type RowSelection = ReturnType<typeof useRowSelection>;
