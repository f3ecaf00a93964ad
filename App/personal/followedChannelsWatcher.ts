import type { SagaIterator } from 'redux-saga';
import { all } from 'redux-saga/effects';
import { latest } from '../network/latest';
import { getChannelSubscriptions, toggleChannelSubscription } from './myContentSagas';
import { MyContentSubscriptonTypes } from './myContentState';
import { SiteGatewayApiClient } from './SiteGatewayApiClient';

export function* followedChannelsWatcher(): SagaIterator<void> {
  const siteGateway = SiteGatewayApiClient.create();
  yield all([
    latest(MyContentSubscriptonTypes.TOGGLE_CHANNEL_SUBSCRIPTION_REQUEST, (action) =>
      toggleChannelSubscription(siteGateway, action),
    ),
    latest(MyContentSubscriptonTypes.GET_CHANNEL_SUBSCRIPTION_LIST_REQUEST, () =>
      getChannelSubscriptions(siteGateway),
    ),
  ]);
}
