import type { Reducer, UnknownAction } from '@reduxjs/toolkit';
import { uid2Api } from '../../ads/uid2Api';
import { trackApi } from '../../analytics/trackApi';
import { commentApi } from '../../comments/service/commentApi';
import { notificationCenterApi } from '../../engagement/notificationCenter/notificationCenterApi';
import { promptMessageApi } from '../../engagement/promptMessages/promptMessageApi';
import { homeMenuApi } from '../../home/homeMenu/homeMenuApi';
import { appRemoteConfigApi } from '../../home/services/appRemoteConfigApi';
import { shortcutApi } from '../../home/shortcut/shortcutApi';
import { weatherApi } from '../../home/weather/weatherApi';
import { getCardApi } from '../../Modules/ConnectAppWidget/getCardApi';
import { currencyApi } from '../../member/points/currencyApi';
import { memberZoneApi } from '../../member/zone/memberZoneApi';
import { bookmarkApi } from '../../personal/bookmarkApi';
import { newsFeedApi } from '../../search/newsFeedApi';
import { searchApi } from '../../search/searchApi';
import { accountsApi } from '../../session/accountsApi';
import { authApi } from '../../session/authApi';
import { membershipApi } from '../../session/membershipApi';
import { zendeskApi } from '../../settings/feedback/zendeskApi';
import { reactionApi } from '../../stories/reactionApi';

/** Every API object of the app: its state and its middleware follow from its place here. */
export const apiObjects = [
  trackApi,
  notificationCenterApi,
  zendeskApi,
  getCardApi,
  memberZoneApi,
  newsFeedApi,
  appRemoteConfigApi,
  bookmarkApi,
  promptMessageApi,
  searchApi,
  uid2Api,
  shortcutApi,
  homeMenuApi,
  reactionApi,
  currencyApi,
  membershipApi,
  commentApi,
  accountsApi,
  authApi,
  weatherApi,
];

type ApiObject = (typeof apiObjects)[number];
type ApiReducers = { [Api in ApiObject as Api['reducerPath']]: Api['reducer'] };

/** Begins the types of the actions that every API object hears: the app's return to the front or online. */
export const SHARED_PREFIX = '__rtkq/';

/** The reducers pass over what doesn't concern them too, but take far longer to find out. */
function skipForeignActions({ reducerPath, reducer }: ApiObject) {
  const reduce = reducer as Reducer;
  const ownPrefix = `${reducerPath}/`;
  return (state: unknown, action: UnknownAction) =>
    state && !action.type.startsWith(ownPrefix) && !action.type.startsWith(SHARED_PREFIX)
      ? state
      : reduce(state, action);
}

export const apiReducers = Object.fromEntries(
  apiObjects.map((api) => [api.reducerPath, skipForeignActions(api)]),
) as ApiReducers;
