import { needed } from '../utilities/keepShape';

/** The items are read as those of a feed. */
export const bookmarkPageReply = { items: needed(['any']), nextOffset: 'value' } as const;
export const simpleBookmarksReply = { items: needed([{ id: needed('value'), type: needed('name') }]) };

/** Ids by channel type. */
export const followedChannelsReply = { '*': ['value'] } as const;
