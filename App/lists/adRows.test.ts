/*
 * Checks before which rows the ads land for the default, an empty and an incomplete configuration.
 */
import { prepareAdConfig, prepareListItems } from './adRows';
import type { ListItem } from './listTypes';

const rows = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ id: String(index), type: 'article' }) as ListItem);

/**
 * Names an ad by the id of the row after it, which exists because an ad is inserted only together
 * with its row.
 */
const adsBefore = (entries: Parameters<typeof prepareAdConfig>[0], count: number) => {
  const shown = prepareListItems(prepareAdConfig(entries), rows(count));
  return shown.flatMap((row, index) => (row.type === 'ad' ? [(shown[index + 1] as ListItem).id] : []));
};

it('puts ads before the rows that have a slot', () => {
  expect(adsBefore(undefined, 12)).toEqual(['1', '3', '7', '11']);
  expect(adsBefore(undefined, 1)).toEqual([]);
  expect(adsBefore([], 12)).toEqual([]);
  // The interval of 0 doesn't repeat, and the entry without a position is skipped.
  expect(adsBefore([{ position: 0, repeatInterval: 0 }, { adTag: 'without a place' }], 3)).toEqual(['0']);
});
