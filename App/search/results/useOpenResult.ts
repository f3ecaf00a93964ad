/*
 * Turns a press on a search result into navigation, choosing the target by the type of the hit.
 * Issues and articles open a screen through `navigate`, while a coupon puts its link into the
 * store as an internal deep link. The handler keeps its identity until `dispatch` or the bucket id
 * changes.
 */
import { useCallback } from 'react';
import { bucketIdSelector } from '../../Config/appSelectors';
import { ListItemType } from '../../lists/listTypes';
import { updateInternalDeepLink } from '../../shell/deepLink/deepLinkState';
import { navigate } from '../../shell/navigation/navigation';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import type { SearchResultRow } from '../resultList/resultSections';
import { HIT_TYPE_COUPON } from '../searchConstants';

/** Opens what a result stands for. */
export function useOpenResult() {
  const dispatch = useAppDispatch();
  const bucketId = useAppSelector(bucketIdSelector);
  return useCallback(
    (row: SearchResultRow) => {
      if (row.type !== 'item') {
        console.warn('Unable to handle click action, item should be SearchListItemProps');
        return;
      }
      // Without a `navigationParam` the empty object leaves `type` undefined, so no case matches
      // and the press does nothing.
      const { id, type, url } = row.navigationParam ?? {};
      switch (type) {
        case ListItemType.ISSUE:
          navigate('IssueDetail', { issueId: Number.parseInt(id, 10), bucketId, issueUrl: url });
          break;
        case ListItemType.ARTICLE:
        case ListItemType.VIDEO_STORY:
          navigate('ArticleDetail', { articleId: id });
          break;
        case HIT_TYPE_COUPON:
          if (url) dispatch(updateInternalDeepLink(url));
          break;
      }
    },
    [dispatch, bucketId],
  );
}
