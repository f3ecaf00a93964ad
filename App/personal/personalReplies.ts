import { needed } from '../utilities/keepShape';

/** The items are read as those of a feed. */
export const bookmarkPageReply = { items: ['any'], nextOffset: 'value' } as const;
export const simpleBookmarksReply = { items: [{ id: needed('value'), type: needed('name') }] } as const;

/** Ids by channel type. */
export const followedChannelsReply = { '*': ['number'] } as const;
