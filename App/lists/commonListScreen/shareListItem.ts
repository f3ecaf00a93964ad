/*
 * Builds what the share sheet gets for a list item and opens it. The item's type decides where
 * link and text come from; issues and articles get the tracking parameter added to their link.
 */
import { UTM_TRACK_SHARE_PARAM } from '../../analytics/events';
import { getArticleShareInfo } from '../../article/renderObjects/articleDerivedRecords';
import { getIssueUrlById } from '../../article/renderObjects/feedItems';
import { appendParams } from '../../shell/deepLink/webLink';
import { type ShareRequest, share } from '../../utilities/shareSheet';
import { type ListItem, ListItemType } from '../listTypes';

function getSharePayload(item: ListItem): ShareRequest {
  switch (item.type) {
    case ListItemType.ISSUE:
      return {
        url: appendParams(getIssueUrlById(item.data.issueId ?? 0), UTM_TRACK_SHARE_PARAM),
        message: item.data.title ?? '',
        messageSeparator: ' ',
      };
    case ListItemType.BU_CARD:
      return { url: item.data?.actionLink ?? '', message: item.data?.title ?? '', messageSeparator: ' ' };
    // A promotion is shared as text alone, without a link.
    case ListItemType.PROMOTION_ITEM:
      return { message: item.data.title ?? '' };
    // All remaining types are treated as articles, so a new type whose data `getArticleShareInfo`
    // can't read needs a case of its own.
    default: {
      const { url, message, footer } = getArticleShareInfo(item.data);
      return { url: appendParams(url, UTM_TRACK_SHARE_PARAM), message, footer, messageSeparator: '\n' };
    }
  }
}

/** Opens the share sheet; `onShared` runs only when the reader shared. */
export const shareListItem = (item: ListItem, onShared: () => void) => share(getSharePayload(item), onShared);
