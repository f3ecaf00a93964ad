import type { SagaIterator } from 'redux-saga';
import { call, put, select } from 'redux-saga/effects';
import { addToast } from '../design/toast/toastrState';
import { t } from '../localisation/i18n';
import type { ApiResult } from '../network/httpClient';
import { createLocalChanges } from '../network/localChanges';
import { isOwnerPresent, requestOwnerSelector } from '../session/sessionSelectors';
import { MyContentActions, myContentSubscriptionByChannelTypeSelector } from './myContentState';
import type { SiteGatewayApiClient } from './SiteGatewayApiClient';

const showRetryToast = () => put(addToast({ title: t('errorHappenRetry'), toastrType: 'ERROR' }));

const follows = createLocalChanges();
/** Whether the service last held a channel as followed, by the channel, while changes of it are on their way. */
const held = new Map<string, boolean>();

export type ToggleAction = ReturnType<typeof MyContentActions.toggleChannelSubscriptionRequest>;

const channelKey = ({ channelType, channelId }: ToggleAction) =>
  `${channelType.toLowerCase()}/${Number(channelId)}`;

/**
 * Tells the service what the press has already changed here, or adds the channel after a login. It waits for the
 * answer to the channel's former press, so that the service keeps the newest; of one that is overtaken nobody hears.
 */
export function* toggleChannelSubscription(
  client: SiteGatewayApiClient,
  action: ToggleAction,
): SagaIterator<void> {
  const turn = follows.takeTurn([channelKey(action)]);
  try {
    yield call(sendToggle, client, action, turn);
  } finally {
    turn.end();
  }
}

function* sendToggle(
  client: SiteGatewayApiClient,
  action: ToggleAction,
  { comes, isOvertaken, isWaiting: overtakesAnother }: ReturnType<typeof follows.takeTurn>,
): SagaIterator<void> {
  const { channelType, shouldAddAfterLogin } = action;
  const id = Number(action.channelId);
  const key = channelKey(action);
  const owner: string | undefined = yield select(requestOwnerSelector);
  const followedIds: number[] = yield select(
    myContentSubscriptionByChannelTypeSelector({ channelType: channelType.toLowerCase() }),
  );
  const isAdding = shouldAddAfterLogin || followedIds.includes(id);
  if (overtakesAnother) {
    yield call(comes);
    if (isOvertaken() || !(yield select(isOwnerPresent, owner))) return;
  } else {
    held.set(key, !isAdding);
  }
  const operation = isAdding ? client.addChannelSubscription : client.removeChannelSubscription;
  const { ok }: ApiResult = yield call(operation, channelType, id);
  // A logout has emptied the list meanwhile.
  if (!(yield select(isOwnerPresent, owner))) return;
  if (ok) held.set(key, isAdding);
  if (isOvertaken()) return;
  if (!ok) {
    // After a login nothing was changed before the service agreed.
    if (!shouldAddAfterLogin) {
      yield put(
        MyContentActions.toggleChannelSubscriptionFailure(channelType, id, held.get(key) ?? !isAdding),
      );
    }
    // The service may have taken a change whose answer was lost: only it knows.
    if (overtakesAnother) yield put(MyContentActions.getChannelSubscriptionListRequest());
    yield showRetryToast();
  } else if (isAdding) {
    yield put(addToast({ title: t('myContent.success'), toastrType: 'SUCCESS' }));
    yield put(MyContentActions.addChannelSubscriptionSuccess(channelType, id, shouldAddAfterLogin));
  } else {
    yield put(MyContentActions.removeChannelSubscriptionSuccess(channelType, id));
  }
}

export function* getChannelSubscriptions(client: SiteGatewayApiClient): SagaIterator<void> {
  const owner: string | undefined = yield select(requestOwnerSelector);
  let isCurrent: () => boolean;
  let reply: ApiResult<Record<string, number[]>>;
  do {
    yield call(follows.settled);
    isCurrent = follows.watch();
    reply = yield call(client.getChannelSubscriptions);
    // A logout has emptied the list meanwhile.
    if (!(yield select(isOwnerPresent, owner))) return;
  } while (!isCurrent());
  if (reply.ok) {
    yield put(MyContentActions.getChannelSubscriptionListSuccess(reply.data ?? {}));
  } else {
    yield put(MyContentActions.getChannelSubscriptionListFailure());
    yield showRetryToast();
  }
}
