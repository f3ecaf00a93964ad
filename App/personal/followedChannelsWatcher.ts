import type { SagaIterator, Task } from 'redux-saga';
import { all, cancel, fork, takeEvery } from 'redux-saga/effects';
import { silenceSaga } from '../network/callWrappers';
import { latest } from '../network/latest';
import { getChannelSubscriptions, toggleChannelSubscription } from './myContentSagas';
import { type MyContentActions, MyContentSubscriptonTypes } from './myContentState';
import { SiteGatewayApiClient } from './SiteGatewayApiClient';

type ToggleAction = ReturnType<typeof MyContentActions.toggleChannelSubscriptionRequest>;

/** Changes of different channels run side by side; a newer one of the same channel replaces the older. */
function createToggleRoutine(siteGateway: SiteGatewayApiClient) {
  const toggle = silenceSaga(toggleChannelSubscription);
  const running = new Map<string, Task>();
  return function* toggleChannel(action: ToggleAction): SagaIterator<void> {
    const channel = `${action.channelType.toLowerCase()}/${Number(action.channelId)}`;
    const older = running.get(channel);
    const overtakesAnother = older?.isRunning() ?? false;
    if (older) yield cancel(older);
    running.set(channel, yield fork(toggle, siteGateway, action, overtakesAnother));
  };
}

export function* followedChannelsWatcher(): SagaIterator<void> {
  const siteGateway = SiteGatewayApiClient.create();
  yield all([
    takeEvery(
      MyContentSubscriptonTypes.TOGGLE_CHANNEL_SUBSCRIPTION_REQUEST,
      createToggleRoutine(siteGateway),
    ),
    latest(MyContentSubscriptonTypes.GET_CHANNEL_SUBSCRIPTION_LIST_REQUEST, () =>
      getChannelSubscriptions(siteGateway),
    ),
  ]);
}
