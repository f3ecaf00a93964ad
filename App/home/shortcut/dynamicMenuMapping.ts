/*
 * Turns home menu entries into channel shortcuts. `mapDynamicMenuResponse` maps a list through
 * `mapEntry`, which calls it again for the entry's children, so the result keeps the nesting of
 * the menu.
 */
import { getBuildConfig } from '../../Config/buildConfig';
import { LinkActionType, type MenuEntry } from '../homeMenu/menuMapping';
import { type ShortcutData, ShortcutDataTypeOptions } from './shortcutState';

/** The link that opens a channel shortcut; empty when its kind has none. */
export function getChannelLink(actionType: string | undefined, linkId: string | undefined): string {
  const scheme = getBuildConfig('URL_SCHEME_PROTOCOL_STARTS_WITH');
  // A zone with id '9' gets a link that ends in `zoneId=9`. For a custom URL the id is itself the
  // whole link. `??` steps in only for a missing id, so an empty one stays empty.
  switch (actionType) {
    case LinkActionType.ZONE:
      return `${scheme}://feed?zoneId=${linkId ?? '0'}`;
    case LinkActionType.CATEGORY:
      return `${scheme}://feed?channelId=${linkId ?? '0'}`;
    case LinkActionType.CUSTOM_URL:
      return linkId ?? '0';
    default:
      return '';
  }
}

/**
 * The entry's `actionLink` is pulled out because it holds the channel's id, not a finished link.
 */
const mapEntry = ({ actionLink, ...entry }: MenuEntry): ShortcutData => ({
  id: `dynamicMenu_${entry.id ?? -1}`,
  title: entry.publishName ?? entry.name ?? '',
  imagePath: entry.channelIcon ?? '',
  actionLink: getChannelLink(entry.actionType, actionLink?.toString()),
  sourceData: { linkAction: entry.actionType ?? '', linkId: String(actionLink ?? '') },
  type: ShortcutDataTypeOptions.DYNAMIC_MENU,
  children: mapDynamicMenuResponse(entry.children),
});

/**
 * The overloads spare a caller with a certain array the null check.
 */
export function mapDynamicMenuResponse(entries: MenuEntry[]): ShortcutData[];
export function mapDynamicMenuResponse(entries: MenuEntry[] | undefined): ShortcutData[] | null;
export function mapDynamicMenuResponse(entries: MenuEntry[] | undefined): ShortcutData[] | null {
  // Nobody can choose a channel without a name.
  return Array.isArray(entries) ? entries.map(mapEntry).filter(({ title }) => title) : null;
}
