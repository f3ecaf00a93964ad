/*
 * Connects three actions to the sagas that answer them: loading the remote configuration, the
 * feature intro and the audience segments. The two API clients are created once, when the watcher
 * starts, and are reused for each later action.
 */
import type { SagaIterator } from 'redux-saga';
import { all } from 'redux-saga/effects';
import { latest } from '../network/latest';
import { AppTypes } from './appState';
import { loadAllRemoteConfig } from './remoteConfig/remoteConfigSagas';
import { AspApiClient } from './remoteContent/AspApiClient';
import { RemoteConfigApiClient } from './remoteContent/RemoteConfigApiClient';
import { getAspSegmentIds, getFeatureIntro } from './remoteContent/remoteContentSagas';

export function* configWatcher(): SagaIterator<void> {
  const remoteContent = RemoteConfigApiClient.create();
  const asp = AspApiClient.create();
  yield all([
    latest(AppTypes.LOAD_ALL_REMOTE_CONFIG, loadAllRemoteConfig),
    latest(AppTypes.GET_FEATURE_INTRO, () => getFeatureIntro(remoteContent)),
    latest(AppTypes.GET_ASP_SEGMENT_IDS, (action) => getAspSegmentIds(asp, action)),
  ]);
}
