/*
 * Converts service replies to `ShortcutData` and matches shortcuts with the services and channels
 * they stand for. Each source gets its own id prefix, so equal numbers from two sources don't
 * collide. Two lookups build on `getSelectableShortcuts`: one by target, which gives a default
 * shortcut the id of the real item, and one by id, which finds the current form of a saved
 * shortcut.
 */
import { LinkActionType } from '../homeMenu/menuMapping';
import { getChannelLink } from './dynamicMenuMapping';
import { type ShortcutData, ShortcutDataTypeOptions } from './shortcutState';

/** A service entry, a default shortcut or a pinned one as the service sends it. */
type ShortcutEntry = {
  id?: number | string;
  title?: string;
  image?: string;
  url?: string;
  additionalData?: { linkAction?: string; linkId?: number | string };
};

const SERVICES = 'SERVICES';

export function mapServiceResponse(entries: readonly ShortcutEntry[]): ShortcutData[] {
  // Id 3 gives `service_3` with the link id '3'. A missing id gives `service_-1` with an empty
  // link id, and an id of 0 leaves the link id empty as well.
  return entries.map(({ id, image, title, url }) => ({
    id: `service_${id ?? -1}`,
    title: title ?? '',
    imagePath: image ?? '',
    actionLink: url ?? '',
    sourceData: { linkAction: SERVICES, linkId: id ? String(id) : '' },
    type: ShortcutDataTypeOptions.SERVICES,
  }));
}

function mapEntry(idPrefix: string, { additionalData, id, image, title, url }: ShortcutEntry): ShortcutData {
  const linkAction = additionalData?.linkAction ?? '';
  const linkId = String(additionalData?.linkId ?? '');
  // A zone or category with a link id gets its link built from that id, and the entry's `url` is
  // ignored; anything else keeps its `url`. Every action but `SERVICES`, even a missing one, makes
  // the type `DYNAMIC_MENU`.
  const isChannel = linkAction === LinkActionType.ZONE || linkAction === LinkActionType.CATEGORY;
  return {
    id: `${idPrefix}_${id ?? -1}`,
    title: title ?? '',
    imagePath: image ?? '',
    actionLink: isChannel && linkId ? getChannelLink(linkAction, linkId) : (url ?? ''),
    sourceData: { linkAction, linkId },
    type: linkAction === SERVICES ? ShortcutDataTypeOptions.SERVICES : ShortcutDataTypeOptions.DYNAMIC_MENU,
  };
}

export const mapPinnedShortcutResponse = (entries: readonly ShortcutEntry[]): ShortcutData[] =>
  entries.map((entry) => mapEntry('pinned', entry));

/** Whatever a shortcut can stand for: services, channels and their direct children. */
export function getSelectableShortcuts(
  services: readonly ShortcutData[] | null | undefined,
  menu: readonly ShortcutData[] | null | undefined,
): ShortcutData[] {
  const topLevel = [...(services ?? []), ...(menu ?? [])];
  // Children are added one level deep, after all top-level items. A `Map` keeps the last of equal
  // keys, so in the lookups below a child wins over a top-level item with the same key.
  return [...topLevel, ...topLevel.flatMap(({ children }) => children ?? [])];
}

/**
 * The action is part of the key, so a zone and a category with the same number stay apart.
 */
const targetOf = ({ sourceData }: ShortcutData) => `${sourceData.linkAction}_${sourceData.linkId}`;

/** A default shortcut takes the id of the service or channel that it points at. */
export function mapDefaultShortcutResponse(
  entries: readonly ShortcutEntry[],
  services: readonly ShortcutData[],
  menu: readonly ShortcutData[] | null,
): ShortcutData[] {
  // Service 3 is filed under `SERVICES_3`, so a default shortcut with that action and link id
  // takes the id `service_3`. One without a match keeps its `notMappedDefaultList` id.
  const idByTarget = new Map(getSelectableShortcuts(services, menu).map((item) => [targetOf(item), item.id]));
  return entries.map((entry) => {
    const shortcut = mapEntry('notMappedDefaultList', entry);
    return { ...shortcut, id: idByTarget.get(targetOf(shortcut)) ?? shortcut.id };
  });
}

export const getShortcutIdMapping = (
  services: readonly ShortcutData[] | null | undefined,
  menu: readonly ShortcutData[] | null | undefined,
): Map<string, ShortcutData> =>
  new Map(getSelectableShortcuts(services, menu).map((item) => [item.id, item]));

/** Reads the entries under one key of a remote page. */
export const pathOrWithKey =
  <Entry = ShortcutEntry>(contentKey: string) =>
  (reply: unknown): Entry[] => {
    // A missing reply, key or item list gives an empty array instead of an error.
    const { data } = (reply ?? {}) as { data?: Record<string, { items?: Entry[] } | undefined> };
    return data?.[contentKey]?.items ?? [];
  };
