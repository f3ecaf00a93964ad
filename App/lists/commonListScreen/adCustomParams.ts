/*
 * Chooses the ad parameters by list type: a zone sends its zone, a tag its id and name, a category
 * article list both zone and channel, and other lists the channel alone.
 */
import { DEFAULT_ARTICLE_CATEGORY_ID } from '../../Config/constants';
import { type ListId, ListType } from '../listTypes';

/** The ad targeting of a feed. */
export function getAdCustomParams(
  listType?: ListType,
  categoryId?: ListId,
  categoryName?: string,
  zoneId?: ListId,
) {
  // Compared as text, so a numeric id matches as well; the default category counts as no channel.
  const channelId = String(categoryId) === DEFAULT_ARTICLE_CATEGORY_ID ? null : categoryId;
  switch (listType) {
    case ListType.ZONE:
      return { zoneId };
    case ListType.TAG:
      return { tags: [{ tagId: categoryId, tagName: categoryName }] };
    case ListType.CATEGORY_ARTICLE:
      return { zoneId, channelId };
    default:
      return { channelId };
  }
}
