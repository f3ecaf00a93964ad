import { type ShortcutData, ShortcutDataTypeOptions } from './shortcutState';

/** The chosen items in the order of their ids; extra items that no id names come first. */
export function getShortCutById(
  ids: ReadonlySet<string>,
  items: readonly ShortcutData[],
  extraItems: readonly ShortcutData[],
): ShortcutData[] {
  const order = [...ids];
  return [...extraItems, ...items.filter(({ id }) => ids.has(id))].sort(
    (a, b) => order.indexOf(a.id) - order.indexOf(b.id),
  );
}

export function getShortCutTitles(items: readonly ShortcutData[]) {
  const isChannel = ({ type }: ShortcutData) => type === ShortcutDataTypeOptions.DYNAMIC_MENU;
  return {
    channels: items.filter(isChannel).map(({ title }) => title),
    services: items.filter((item) => !isChannel(item)).map(({ title }) => title),
  };
}

export const getIdAryByShortCuts = (items: readonly ShortcutData[]): string[] => items.map(({ id }) => id);
