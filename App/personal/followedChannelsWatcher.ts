import type { SagaIterator, Task } from 'redux-saga';
import { all, fork, takeEvery } from 'redux-saga/effects';
import { silenceSaga } from '../network/callWrappers';
import { latest } from '../network/latest';
import { getChannelSubscriptions, toggleChannelSubscription } from './myContentSagas';
import { type MyContentActions, MyContentSubscriptonTypes } from './myContentState';
import { SiteGatewayApiClient } from './SiteGatewayApiClient';

type ToggleAction = ReturnType<typeof MyContentActions.toggleChannelSubscriptionRequest>;

/** Changes of different channels run side by side, those of one channel in turn. */
function createToggleRoutine(siteGateway: SiteGatewayApiClient) {
  const toggle = silenceSaga(toggleChannelSubscription);
  const newest = new Map<string, { task?: Task }>();
  return function* toggleChannel(action: ToggleAction): SagaIterator<void> {
    const channel = `${action.channelType.toLowerCase()}/${Number(action.channelId)}`;
    const former = newest.get(channel)?.task;
    const press: { task?: Task } = {};
    newest.set(channel, press);
    press.task = yield fork(toggle, siteGateway, action, former, () => newest.get(channel) !== press);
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
