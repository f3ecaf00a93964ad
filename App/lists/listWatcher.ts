/*
 * Connects the request actions for lists with the sagas that serve them. Two API clients are
 * created once, when the saga starts running, and shared by its watchers. Each worker receives the
 * client it needs with the action. Category and my-content requests go through the same worker, so
 * a change in getCategoryArticles touches both.
 */
import type { SagaIterator } from 'redux-saga';
import { all } from 'redux-saga/effects';
import { latest } from '../network/latest';
import { CommonListTypes } from './commonListActions';
import {
  getCategoryArticles,
  getIssueRelatedBlockItems,
  getOttVideo,
  getTagArticles,
  getTagInfo,
  getZoneArticles,
} from './listSagas';
import { NewsfeedApiClient } from './NewsfeedApiClient';
import { OttApiClient } from './OttApiClient';

export function* listWatcher(): SagaIterator<void> {
  const newsfeed = NewsfeedApiClient.create();
  const ott = OttApiClient.create();
  // all starts the watchers side by side. Yielded one by one, a watcher that blocks would keep the
  // later ones from starting.
  yield all([
    latest(CommonListTypes.CATEGORY_ARTICLE_LIST_REQUEST, (action) => getCategoryArticles(newsfeed, action)),
    latest(CommonListTypes.MY_CONTENT_ARTICLE_LIST_REQUEST, (action) =>
      getCategoryArticles(newsfeed, action),
    ),
    latest(CommonListTypes.ZONE_ARTICLE_LIST_REQUEST, (action) => getZoneArticles(newsfeed, action)),
    latest(CommonListTypes.TAG_LIST_REQUEST, (action) => getTagArticles(newsfeed, action)),
    latest(CommonListTypes.TAG_INFO_REQUEST, (action) => getTagInfo(newsfeed, action)),
    latest(CommonListTypes.ISSUE_RELATED_BLOCK_ITEMS_REQUEST, (action) =>
      getIssueRelatedBlockItems(newsfeed, action),
    ),
    latest(CommonListTypes.OTT_VIDEO_LIST_REQUEST, (action) => getOttVideo(ott, action)),
  ]);
}
