/*
 * Builds the client for articles, tags, zones, issues, menus and search. Most requests go through
 * one getter bound to the newsfeed address, while the personal feeds take a gateway call that
 * carries the reader's login. The operations are handed to wrapOperations together with the feed
 * wrappers, and callers get what that returns.
 */
import type { SagaIterator } from 'redux-saga';
import { call } from 'redux-saga/effects';
import type { FeedArticle } from '../article/renderObjects/articleRenderObject';
import { getBuildConfig } from '../Config/buildConfig';
import { getDeviceId } from '../Config/deviceIdentity';
import { homeMenuReply } from '../home/homeMenu/menuReply';
import { newsfeedApiPaths } from '../network/apiPaths';
import { apiGenerator, callApiWithRenewToken, wrapOperations } from '../network/callWrappers';
import type { ApiResult, HttpClient } from '../network/httpClient';
import { mergeCommonParamsForNewApi } from '../network/httpConventions';
import { isTokenExpired } from '../session/jwt';
import { userJwtSelector } from '../session/sessionSelectors';
import { encodeText } from '../utilities/encodeText';
import type { ListOffset } from './commonListActions';
import { createFeedGetter, type FeedReply, feedCallWrappers } from './feedClient';
import { feedReply, tagReply } from './feedReplies';
import { type ListId, ListType } from './listTypes';

const MENU_NAME = 'app_1_10_0';

const paths = newsfeedApiPaths;

/** A description of a tag; the whole of it is kept. */
export interface TagReply {
  tagName?: string;
}

/**
 * The default address is read when create runs, not when the module loads, and a caller can pass
 * another one.
 */
function create(baseURL = getBuildConfig('NEWSFEED_API_BASE_URL') ?? '') {
  const get = createFeedGetter(baseURL);

  /** The personal feeds come from the site gateway, which knows the reader by the login of the moment. */
  const withLogin = apiGenerator({
    authTokenSelector: userJwtSelector,
    baseURL: getBuildConfig('ZELO_SITE_GATEWAY_API_BASE_URL') ?? '',
  });
  // withLogin supplies the `gateway` argument, so the calls below pass just a path and its
  // parameters. The renewal wrapper goes around the outside, with isTokenExpired as its test for
  // the token.
  const getPersonalFeed = callApiWithRenewToken(isTokenExpired)(
    withLogin((gateway: HttpClient, path: string, params: object) =>
      gateway.get<FeedReply>(path, mergeCommonParamsForNewApi(params), { reply: feedReply }),
    ),
  );

  // A generator, because each branch yields a call effect and returns its result. List types
  // without a case of their own are treated as categories, and that branch alone reads categoryId.
  function* getCategoryArticles(
    listType: ListType,
    categoryId: ListId = '',
    offset: ListOffset = 0,
    bucketId?: string,
  ): SagaIterator<ApiResult<FeedReply>> {
    switch (listType) {
      case ListType.RECOMMEND:
        // Only this feed sends the bucket and the device id; a bucketId passed for another list
        // type is ignored.
        return yield call(getPersonalFeed, paths.recommendFeedV2, {
          offset,
          bucketId,
          deviceId: getDeviceId(),
        });
      case ListType.MY_CONTENT:
        return yield call(getPersonalFeed, 'v2/pgcCustomFeed', { offset });
      case ListType.HOT_ARTICLE:
        return yield call(get, paths.hotArticleList, { offset });
      case ListType.ISSUE:
        return yield call(get, paths.issueFeed, { offset });
      default:
        return yield call(get, paths.categoryArticleList + encodeText(categoryId), { offset });
    }
  }

  // Serves both getMenu and getHomeMenu, so the two send the same parameters and expect the same
  // shape of reply.
  const getMenu = (menuId: ListId, referral = '') =>
    get<unknown>(`${paths.menuBar}/${encodeText(menuId)}`, { referral, name: MENU_NAME }, homeMenuReply);

  return wrapOperations(
    {
      getCategoryArticles,
      // Nests two ids in the path, the issue first and then the block, and encodes each on its own
      // so that the slashes between them stay separators.
      getIssueRelatedBlockItems: (issueId: ListId, blockId: ListId, offset: ListOffset = 0) => {
        const issuePath = `${paths.issueDetail}/${encodeText(issueId)}`;
        return get<FeedReply>(`${issuePath}/relatedBlock/${encodeText(blockId)}`, { offset });
      },
      // The offset has no default here or in getZoneArticles, so the caller must say where the
      // page begins.
      getTagArticles: (tagId: ListId, offset: ListOffset) =>
        get<FeedReply>(paths.tagArticles + encodeText(tagId), { offset }),
      getZoneArticles: (zoneId: ListId, offset: ListOffset) =>
        get<FeedReply>(paths.zoneArticles + encodeText(zoneId), { offset }),
      getTagInfo: (tagId: ListId) => get<TagReply>(paths.tagInfo + encodeText(tagId), undefined, tagReply),
      // The flag travels as a number: the default true sends 1 and false sends 0. The result is
      // typed unknown, so a caller has to narrow it before reading a field.
      getIssue: (issueId: ListId, retrieveDetail = true) =>
        get<unknown>(
          `${paths.issueDetail}/${encodeText(issueId)}`,
          {
            retrieveDetail: retrieveDetail ? 1 : 0,
          },
          'any',
        ),
      getArticle: (articleId: ListId) =>
        get<FeedArticle>(paths.articles + encodeText(articleId), undefined, 'any'),
      // The id stands between two path pieces, the articles prefix and the relatedArticles suffix.
      // The type offers `items` alone, so callers can't rely on the other fields of a feed reply.
      getRelatedArticles: (articleId: ListId) =>
        get<Pick<FeedReply, 'items'>>(paths.articles + encodeText(articleId) + paths.relatedArticles, {
          deviceId: getDeviceId(),
        }),
      getMenu,
      // An omitted referral reaches getMenu as undefined and takes the default there.
      getHomeMenu: (referral?: string) => getMenu(getBuildConfig('MENU_ID_V2') ?? '', referral),
      // The offset starts at 1 here, while getCategoryArticles and getIssueRelatedBlockItems start
      // at 0, so a starting value can't be shared between them.
      getSearchResult: (query: string, sort?: string, offset: ListOffset = 1) =>
        get<unknown>(paths.search, { query, sort, offset }, 'any'),
    },
    ...feedCallWrappers(),
  );
}

export const NewsfeedApiClient = { create };
/**
 * Derived from create, so an operation added there appears in the type without a second
 * declaration.
 */
export type NewsfeedApiClient = ReturnType<typeof create>;
