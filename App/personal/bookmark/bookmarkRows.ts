import type { ListItem } from '../../lists/listTypes';
import type { BookmarkItem } from '../bookmarkState';

const ARTICLE = 'zelopgc_article';

/** The type under which a listed item is bookmarked: the list tells some articles by kinds of their own. */
const getBookmarkType = ({ typeId }: Pick<ListItem, 'typeId'>): string =>
  typeof typeId === 'string' && typeId.startsWith('zelopgc_') ? ARTICLE : (typeId as string);

export const toBookmark = (item: ListItem): BookmarkItem => ({ id: item.id, type: getBookmarkType(item) });

/** Names a row among all bookmarks. */
export const bookmarkKey = (item: ListItem): string => `${getBookmarkType(item)}/${item.id}`;
