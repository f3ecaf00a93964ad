import { either, needed, type Shape } from '../../utilities/keepShape';

const menuEntry = {
  id: 'value',
  publishName: 'text',
  name: 'text',
  actionType: 'text',
  actionLink: 'value',
  channelIcon: 'text',
  desc: 'text',
  get children(): Shape {
    return [menuEntry];
  },
} as const satisfies Shape;

/** Nobody can choose a tab without a name. */
export const menuTabs = [{ ...menuEntry, publishName: needed('name') }] as const satisfies Shape;

/** The items of a menu come with or without a record round them. */
const menuOf = (entries: readonly [Shape]) =>
  either({ data: needed({ items: needed(entries) }) }, { items: needed(entries) });

export const homeMenuReply = menuOf(menuTabs);
export const dynamicMenuReply = menuOf([menuEntry]);
