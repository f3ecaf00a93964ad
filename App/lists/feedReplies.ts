import { menuTabs } from '../home/homeMenu/menuReply';
import { needed } from '../utilities/keepShape';

/** The items stay as they came: each kind is read in its own way, and their number tells the end of a list. */
export const feedReply = {
  items: ['any'],
  nextOffset: 'value',
  category: { id: 'value', categoryId: 'value', publishName: 'text', icon: 'text' },
  menu: menuTabs,
} as const;

export const tagReply = { tagName: needed('name') };
