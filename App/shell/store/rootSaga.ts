/*
 * Forks the app's long-running watchers from a single root saga, which createAppStore runs once
 * the persistor exists. The token sagas get an API client and the tracking sagas the Tracker as
 * arguments.
 */
import type { SagaIterator } from 'redux-saga';
import { all, fork } from 'redux-saga/effects';
import { Tracker } from '../../analytics/Tracker';
import { TrackingSagas } from '../../analytics/trackingSagas';
import { articleWatcher } from '../../article/articleSagas';
import { configWatcher } from '../../Config/configWatcher';
import { listWatcher } from '../../lists/listWatcher';
import { memberWatcher } from '../../member/memberWatcher';
import { followedChannelsWatcher } from '../../personal/followedChannelsWatcher';
import { AuthApiClient } from '../../session/tokens/AuthApiClient';
import { tokenSagas } from '../../session/tokens/tokenSagas';
import { issueWatcher } from '../../stories/issueSagas';

/** Starts every watcher of the app. It never finishes. */
export function* root(): SagaIterator<void> {
  // These forks are attached: an uncaught error in one aborts the root and cancels the others, so
  // each watcher has to handle its own failures.
  yield all([
    fork(tokenSagas, AuthApiClient.create()),
    fork(TrackingSagas, Tracker),
    fork(configWatcher),
    fork(listWatcher),
    fork(articleWatcher),
    fork(issueWatcher),
    fork(followedChannelsWatcher),
    fork(memberWatcher),
  ]);
}
