/*
 * Loads an issue and brings it into the app's shape. A request action leads to one call of the
 * service; its blocks are converted and stored with the issue, and then long article blocks also
 * fill the list of their own page. A failed call ends in a failure action, and an issue that the
 * service no longer has is taken out of the browsing history too.
 */
import type { SagaIterator } from 'redux-saga';
import { all, call, put } from 'redux-saga/effects';
import {
  convertNewsfeedMediaResp,
  type FeedArticle,
  getRenderArticleFromNewsfeedApiResp,
} from '../article/renderObjects/articleRenderObject';
import type { Media } from '../article/renderObjects/media';
import { readWholeIssue } from '../article/renderObjects/readReply';
import { CommonListActions } from '../lists/commonListActions';
import { type ArticleListItem, ListItemType, ListType } from '../lists/listTypes';
import { NewsfeedApiClient } from '../lists/NewsfeedApiClient';
import type { ApiResult } from '../network/httpClient';
import { latest } from '../network/latest';
import { removeTargetHistory } from '../personal/browsingHistoryState';
import { type ArticlesBlock, type IssueBlock, IssueBlockType, type IssueRecord } from './issueRecord';
import { IssueActions, IssueTypes } from './issueState';

/** An issue as the feed sends it: articles and media are still in the feed's own shape. */
interface FeedIssue extends Omit<IssueRecord, 'blocks'> {
  blocks?: FeedIssueBlock[] | null;
}
interface FeedIssueBlock {
  blockType?: string;
  articles?: { id: number | string; data: FeedArticle }[] | null;
  image?: Media | null;
  images?: Media[] | null;
  /**
   * Lets fields not named here, such as a title, pass through the conversion.
   */
  [field: string]: unknown;
}

/** How many articles of a block its issue shows; the others have a page of their own. */
export const MAX_SHOWN_ARTICLES = 5;

const HTTP_NOT_FOUND = 404;

const { FEATURED, GALLERY, IMAGE, RELATED } = IssueBlockType;

const isArticlesBlock = (block: IssueBlock): block is ArticlesBlock =>
  block.blockType === FEATURED.type || block.blockType === RELATED.type;

/**
 * Lays the converted fields over the block as it came, so the rest of it is kept and a block of an
 * unknown type passes unchanged.
 */
function convertBlock(block: FeedIssueBlock): IssueBlock {
  const convert = (): Partial<FeedIssueBlock> | { articles: ArticleListItem[] } => {
    // Missing lists become empty ones. Articles are numbered after the filter, so the indexes have
    // no gaps: if the second of three lacks an id, the others get 0 and 1.
    switch (block.blockType) {
      case FEATURED.type:
      case RELATED.type:
        return {
          articles: (block.articles ?? [])
            // Without an id there is nothing to open.
            .filter(({ data }) => data?.articleId)
            .map(({ id, data }, itemIndex) => ({
              id: String(id),
              type: ListItemType.ARTICLE,
              data: getRenderArticleFromNewsfeedApiResp(data),
              itemIndex,
            })),
        };
      case IMAGE.type:
        return { image: convertNewsfeedMediaResp(block.image) };
      case GALLERY.type:
        return { images: (block.images ?? []).map(convertNewsfeedMediaResp) };
      default:
        return {};
    }
  };
  return { ...block, ...convert() } as unknown as IssueBlock;
}

/** A block without an id can't be asked for on its own: its page shows what came with the issue. */
const storeBlockPage = (issueId: number, blockIndex: number, { articles }: ArticlesBlock) =>
  CommonListActions.commonListSuccess({ listType: ListType.ISSUE_MORE, issueId, blockIndex }, articles, 1, 1);

export function* getIssue(
  client: NewsfeedApiClient,
  { issueId, retrieveDetail }: ReturnType<typeof IssueActions.issueRequest>,
): SagaIterator<void> {
  const { ok, status, data }: ApiResult<FeedIssue> = yield call(client.getIssue, issueId, retrieveDetail);
  const issue = ok ? readWholeIssue(data) : undefined;
  // A reply that is ok but has no usable issue id is handled as a failure as well.
  if (issue?.issueId) {
    const blocks = (issue.blocks ?? []).map(convertBlock);
    yield put(IssueActions.issueSuccess({ ...issue, blocks }));
    // The index counts blocks of all types, as blockIndex does in the issue's rows, so both name
    // the same block. The length is taken after the filter: of 7 articles with 2 dropped, 5 remain
    // and no page is stored.
    for (const [index, block] of blocks.entries()) {
      if (isArticlesBlock(block) && block.articles.length > MAX_SHOWN_ARTICLES) {
        yield put(storeBlockPage(issue.issueId, index, block));
      }
    }
    return;
  }
  // Other failures may pass, so they leave the history alone and the issue can be asked for again.
  const isGone = status === HTTP_NOT_FOUND;
  yield put(IssueActions.issueFailure(isGone));
  if (isGone) {
    yield put(removeTargetHistory({ itemType: 'issue', itemId: String(issueId) }));
  }
}

export function* issueWatcher(): SagaIterator<void> {
  // Created once when the watcher starts and shared by its requests.
  const newsfeed = NewsfeedApiClient.create();
  yield all([latest(IssueTypes.ISSUE_REQUEST, (action) => getIssue(newsfeed, action))]);
}
