import type { Action } from 'redux';
import type { SagaIterator } from 'redux-saga';
import { all, fork, takeLatest } from 'redux-saga/effects';
import { Tracker } from '../../analytics/Tracker';
import { TrackingSagas } from '../../analytics/trackingSagas';
import { ArticleTypes } from '../../article/articleState';
import { AppTypes } from '../../Config/appState';
import { loadAllRemoteConfig } from '../../Config/remoteConfig/remoteConfigSagas';
import { AspApiClient } from '../../Config/remoteContent/AspApiClient';
import { RemoteConfigApiClient } from '../../Config/remoteContent/RemoteConfigApiClient';
import { getAspSegmentIds, getFeatureIntro } from '../../Config/remoteContent/remoteContentSagas';
import { CommonListTypes } from '../../lists/commonListActions';
import {
  cleanUpArticle,
  getCategoryArticles,
  getIssueRelatedBlockItems,
  getOttVideo,
  getTagArticles,
  getTagInfo,
  getZoneArticles,
} from '../../lists/listSagas';
import { NewsfeedApiClient } from '../../lists/NewsfeedApiClient';
import { OttApiClient } from '../../lists/OttApiClient';
import { silenceSaga } from '../../network/callWrappers';
import { getChannelSubscriptions, toggleChannelSubscription } from '../../personal/myContentSagas';
import { MyContentSubscriptonTypes } from '../../personal/myContentState';
import { SiteGatewayApiClient } from '../../personal/SiteGatewayApiClient';
import { AuthApiClient } from '../../session/tokens/AuthApiClient';
import { tokenSagas } from '../../session/tokens/tokenSagas';

/**
 * Runs the routine for the latest action of the type. An error that the routine doesn't handle ends that run
 * and not the watching.
 */
export const latest = (type: string, routine: (action: never) => SagaIterator<unknown>) =>
  takeLatest(type, silenceSaga(routine) as (action: Action) => SagaIterator<void>);

/** Starts every watcher of the app. It never finishes. */
export function* root(): SagaIterator<void> {
  const newsfeed = NewsfeedApiClient.create();
  const siteGateway = SiteGatewayApiClient.create();
  const ott = OttApiClient.create();
  const remoteContent = RemoteConfigApiClient.create();
  const asp = AspApiClient.create();

  yield all([
    fork(tokenSagas, AuthApiClient.create()),
    latest(CommonListTypes.CATEGORY_ARTICLE_LIST_REQUEST, (action) => getCategoryArticles(newsfeed, action)),
    latest(AppTypes.LOAD_ALL_REMOTE_CONFIG, loadAllRemoteConfig),
    latest(ArticleTypes.ARTICLE_SUCCESS, cleanUpArticle),
    latest(CommonListTypes.ISSUE_RELATED_BLOCK_ITEMS_REQUEST, (action) =>
      getIssueRelatedBlockItems(newsfeed, action),
    ),
    latest(CommonListTypes.TAG_INFO_REQUEST, (action) => getTagInfo(newsfeed, action)),
    latest(CommonListTypes.TAG_LIST_REQUEST, (action) => getTagArticles(newsfeed, action)),
    latest(CommonListTypes.OTT_VIDEO_LIST_REQUEST, (action) => getOttVideo(ott, action)),
    latest(CommonListTypes.MY_CONTENT_ARTICLE_LIST_REQUEST, (action) =>
      getCategoryArticles(newsfeed, action),
    ),
    fork(TrackingSagas, Tracker),
    latest(AppTypes.GET_FEATURE_INTRO, () => getFeatureIntro(remoteContent)),
    latest(AppTypes.GET_ASP_SEGMENT_IDS, (action) => getAspSegmentIds(asp, action)),
    latest(MyContentSubscriptonTypes.TOGGLE_CHANNEL_SUBSCRIPTION_REQUEST, (action) =>
      toggleChannelSubscription(siteGateway, action),
    ),
    latest(MyContentSubscriptonTypes.GET_CHANNEL_SUBSCRIPTION_LIST_REQUEST, () =>
      getChannelSubscriptions(siteGateway),
    ),
    latest(CommonListTypes.ZONE_ARTICLE_LIST_REQUEST, (action) => getZoneArticles(newsfeed, action)),
  ]);
}
