/*
 * Connects the actions for followed channels to the sagas that talk to the service, with one
 * gateway client for both. Toggles go through takeEvery, so that a press never cancels a former
 * one still waiting for its answer; requests for the list go through `latest`.
 */
import type { SagaIterator } from 'redux-saga';
import { all, takeEvery } from 'redux-saga/effects';
import { silenceSaga } from '../network/callWrappers';
import { latest } from '../network/latest';
import { getChannelSubscriptions, type ToggleAction, toggleChannelSubscription } from './myContentSagas';
import { MyContentSubscriptonTypes } from './myContentState';
import { SiteGatewayApiClient } from './SiteGatewayApiClient';

export function* followedChannelsWatcher(): SagaIterator<void> {
  const siteGateway = SiteGatewayApiClient.create();
  yield all([
    takeEvery(
      MyContentSubscriptonTypes.TOGGLE_CHANNEL_SUBSCRIPTION_REQUEST,
      silenceSaga((action: ToggleAction) => toggleChannelSubscription(siteGateway, action)),
    ),
    latest(MyContentSubscriptonTypes.GET_CHANNEL_SUBSCRIPTION_LIST_REQUEST, () =>
      getChannelSubscriptions(siteGateway),
    ),
  ]);
}
