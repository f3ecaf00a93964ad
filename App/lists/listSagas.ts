/*
 * Carries out the list requests: each exported get saga takes an API client and a request action,
 * calls the service, and puts the outcome into the list state. The category, issue, tag and zone
 * feeds share loadPage, which hands a good reply to handleArticleListResultV2 and stores a failure
 * otherwise. The OTT feed has its own path because its server errors also switch on a maintenance
 * page. The parameters put with an outcome must lead to the same list key as those of the request,
 * or the waiting list never gets its answer.
 */
import type { SagaIterator } from 'redux-saga';
import { call, put, select } from 'redux-saga/effects';
import { getReactionList, handleFeedItems } from '../article/renderObjects/feedItems';
import { addToast } from '../design/toast/toastrState';
import { mappingMenuItems } from '../home/homeMenu/menuMapping';
import { t } from '../localisation/i18n';
import type { ApiResult } from '../network/httpClient';
import type { RootState } from '../shell/store/rootState';
import { updateBatchReactionTotalCount } from '../stories/reactionsState';
import { CommonListActions, type ListOffset } from './commonListActions';
import type { FeedReply } from './feedClient';
import { getListInfoFromNewsFeedApi } from './listAddressing';
import { type ListItem, type ListParams, ListType } from './listTypes';
import type { NewsfeedApiClient, TagReply } from './NewsfeedApiClient';
import type { OttApiClient } from './OttApiClient';
import { OttVideoListActions } from './ottListState';

type ActionOf<Name extends keyof typeof CommonListActions> = ReturnType<(typeof CommonListActions)[Name]>;
type FeedResult = ApiResult<FeedReply>;

const storedBucketId = (state: RootState): string => state.app.bucketId ?? '';

/**
 * Puts nothing when no row carries reactions, which spares the store an empty update.
 */
function* updateReactionTotals(rows: readonly ListItem[]): SagaIterator<void> {
  const totals = getReactionList(rows);
  if (totals.length > 0) yield put(updateBatchReactionTotalCount(totals));
}

/** Stores a page that came from a feed with all that came along. */
export function* handleArticleListResultV2(
  listParams: ListParams,
  reply: FeedReply | null | undefined,
  offset: ListOffset,
  isChannelDetail = false,
): SagaIterator<void> {
  // A reply may be empty or lack any of its parts, hence the optional reads down to the menu.
  const rows = handleFeedItems(reply?.items);
  const listInfo = getListInfoFromNewsFeedApi(reply?.category);
  const menuItems = mappingMenuItems(reply?.menu);
  // Takes both offsets: the one this page was asked with, and the one to ask for the next page
  // with.
  yield put(
    CommonListActions.categoryListSuccess(
      listParams,
      rows,
      reply?.nextOffset,
      offset,
      listInfo,
      menuItems,
      isChannelDetail,
    ),
  );
  yield call(updateReactionTotals, rows);
}

/** Every request ends in a stored page or a stored failure, so that no list waits for good. */
function* loadPage(
  listParams: ListParams,
  offset: ListOffset,
  isChannelDetail: boolean,
  request: () => SagaIterator<FeedResult>,
): SagaIterator<void> {
  // Cancelling this saga enters neither the else branch nor the catch, so a request that was given
  // up stores no failure from here.
  try {
    // The request is itself an iterator, and call runs it to its end. Building it inside the try
    // means that an error thrown while the address is put together is stored as a failure too.
    const result: FeedResult = yield call(request);
    if (result.ok) {
      yield call(handleArticleListResultV2, listParams, result.data, offset, isChannelDetail);
    } else {
      yield put(
        CommonListActions.commonListFailure(listParams, result.problem ?? 'UNKNOWN_ERROR', isChannelDetail),
      );
    }
  } catch (error) {
    console.error(error);
    yield put(CommonListActions.commonListFailure(listParams, 'UNKNOWN_ERROR', isChannelDetail));
  }
}

export function* getCategoryArticles(
  client: NewsfeedApiClient,
  { listType, categoryId, offset, isChannelDetail }: ActionOf<'categoryArticleListRequest'>,
): SagaIterator<void> {
  // Only the recommended feed is asked with a bucket id; the others send undefined, and the state
  // is not read for them.
  const bucketId: string | undefined =
    listType === ListType.RECOMMEND ? yield select(storedBucketId) : undefined;
  // The action carries null for "no category", but ListParams knows only an absent id. A
  // categoryId of 0 is kept.
  const category = categoryId ?? undefined;
  yield* loadPage({ listType, categoryId: category }, offset, isChannelDetail, () =>
    client.getCategoryArticles(listType, category, offset, bucketId),
  );
}

export function* getIssueRelatedBlockItems(
  client: NewsfeedApiClient,
  { listType, issueId, blockId, offset }: ActionOf<'issueRelatedBlockItemsRequest'>,
): SagaIterator<void> {
  // Rebuilds the parameters for the key: issue 3 with block 'b' is stored under 'issueMore-3-b'.
  const listParams = { listType, issueId: issueId ?? undefined, blockId: blockId ?? undefined };
  yield* loadPage(listParams, offset, false, () =>
    client.getIssueRelatedBlockItems(issueId ?? '', blockId ?? '', offset),
  );
}

export function* getTagArticles(
  client: NewsfeedApiClient,
  { tagId, offset, isChannelDetail }: ActionOf<'tagListRequest'>,
): SagaIterator<void> {
  yield* loadPage({ listType: ListType.TAG, tagId }, offset, isChannelDetail, () =>
    client.getTagArticles(tagId, offset),
  );
}

export function* getZoneArticles(
  client: NewsfeedApiClient,
  { zoneId, offset, isChannelDetail }: ActionOf<'zoneArticleListRequest'>,
): SagaIterator<void> {
  yield* loadPage({ listType: ListType.ZONE, zoneId }, offset, isChannelDetail, () =>
    client.getZoneArticles(zoneId, offset),
  );
}

export function* getTagInfo(
  client: NewsfeedApiClient,
  { tagId }: ActionOf<'tagInfoRequest'>,
): SagaIterator<void> {
  // The method is passed without its object, so it must work without `this`; the same goes for
  // getOttVideo below.
  const { ok, data }: ApiResult<TagReply> = yield call(client.getTagInfo, tagId);
  // A failure leaves the state as it was, with no error stored: the tag just stays without this
  // description.
  if (!ok) return;
  yield put(
    CommonListActions.tagInfoSuccess({
      listType: 'tag',
      listId: tagId,
      listName: data?.tagName,
      listIcon: '',
      data,
    }),
  );
}

/**
 * The category of the request is left out, since the OTT list has the one key 'ottVideos' whatever
 * the category.
 */
const OTT_LIST: ListParams = { listType: ListType.OTT_VIDEO };

export function* getOttVideo(
  client: OttApiClient,
  { categoryId, offset }: ActionOf<'ottVideoListRequest'>,
): SagaIterator<void> {
  try {
    const result: FeedResult = yield call(client.getOttVideo, offset);
    // The status picks the kind of failure: 503 is stored as the number 503, whereas 404 goes to
    // the last branch and is stored by its problem name. A call that got no status at all also
    // ends there.
    const { status, problem, data } = result;
    if (result.ok) {
      const rows = handleFeedItems(data?.items);
      yield call(updateReactionTotals, rows);
      // No channel or menu is passed on, and a missing nextOffset is stored as null.
      yield put(CommonListActions.categoryListSuccess(OTT_LIST, rows, data?.nextOffset ?? null, offset));
    } else if (status && status >= 500 && status <= 599) {
      // The video tab shows its maintenance page for these.
      yield put(CommonListActions.commonListFailure(OTT_LIST, status));
      yield put(OttVideoListActions.getOttVideoListMaintenance({ categoryId }));
    } else {
      yield put(CommonListActions.commonListFailure(OTT_LIST, problem ?? 'UNKNOWN_ERROR'));
      yield put(addToast({ toastrType: 'ERROR', title: t('errorHappenRetry') }));
    }
  } catch (error) {
    // Reached when the call or the reading of its rows throws; the list is released with an error,
    // but no toast is shown.
    console.error(error);
    yield put(CommonListActions.commonListFailure(OTT_LIST, 'UNKNOWN_ERROR'));
  }
}
