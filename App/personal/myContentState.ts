/*
 * Holds which channels the reader follows, with the actions that change the list and the selectors
 * that read it. A press changes the list at once in the reducer, while the saga that takes the
 * same action tells the service; its success or failure action then confirms the change or sets
 * the channel to what the service holds. A list loaded from the service replaces the whole map.
 * Channel types are lower-cased when single channels change, and ids are compared as numbers.
 */
import { Map as ImmutableMap, Record as ImmutableRecord, type RecordOf } from 'immutable';
import pickBy from 'lodash/pickBy';
import type { UnknownAction } from 'redux';
import type { RootState } from '../shell/store/rootState';

/** Ids of the followed channels by channel type in lower case, "zone" or "category". */
type SubscriptionList = ImmutableMap<string, number[]>;

type MyContentFields = {
  subscriptionList: SubscriptionList;
  /** The management screen has been left once. */
  isFirstVisitPopupOpen: boolean;
  /** The list was loaded from the service since the last logout. */
  isSubscriptionListFetched: boolean;
};
export type MyContentState = RecordOf<MyContentFields>;

/**
 * A record gives `reset` and the loaded list a shallow `merge`: fields that aren't named keep
 * their values, and a named one is replaced as a whole.
 */
export const StateRecord = ImmutableRecord<MyContentFields>(
  { subscriptionList: ImmutableMap(), isFirstVisitPopupOpen: false, isSubscriptionListFetched: false },
  'MyContentRecord',
);
export const INITIAL_STATE: MyContentState = StateRecord();

export const MyContentSubscriptonTypes = {
  TOGGLE_CHANNEL_SUBSCRIPTION_REQUEST: 'TOGGLE_CHANNEL_SUBSCRIPTION_REQUEST',
  ADD_CHANNEL_SUBSCRIPTION_SUCCESS: 'ADD_CHANNEL_SUBSCRIPTION_SUCCESS',
  REMOVE_CHANNEL_SUBSCRIPTION_SUCCESS: 'REMOVE_CHANNEL_SUBSCRIPTION_SUCCESS',
  TOGGLE_CHANNEL_SUBSCRIPTION_FAILURE: 'TOGGLE_CHANNEL_SUBSCRIPTION_FAILURE',
  GET_CHANNEL_SUBSCRIPTION_LIST_REQUEST: 'GET_CHANNEL_SUBSCRIPTION_LIST_REQUEST',
  GET_CHANNEL_SUBSCRIPTION_LIST_SUCCESS: 'GET_CHANNEL_SUBSCRIPTION_LIST_SUCCESS',
  GET_CHANNEL_SUBSCRIPTION_LIST_FAILURE: 'GET_CHANNEL_SUBSCRIPTION_LIST_FAILURE',
  SET_IS_FIRST_VISIT_POPUP_OPEN: 'SET_IS_FIRST_VISIT_POPUP_OPEN',
  RESET: 'RESET',
} as const;

export const MyContentActions = {
  // The id may come as text or as a number; the reducer and the saga both convert it, so '3' and 3
  // mean the same channel. With `shouldAddAfterLogin` the action always means following, never
  // leaving.
  toggleChannelSubscriptionRequest: (
    channelType: string,
    channelId: string | number,
    shouldAddAfterLogin = false,
  ) => ({
    type: MyContentSubscriptonTypes.TOGGLE_CHANNEL_SUBSCRIPTION_REQUEST,
    channelType,
    channelId,
    shouldAddAfterLogin,
  }),
  addChannelSubscriptionSuccess: (channelType: string, channelId: number, shouldAddAfterLogin = false) => ({
    type: MyContentSubscriptonTypes.ADD_CHANNEL_SUBSCRIPTION_SUCCESS,
    channelType,
    channelId,
    shouldAddAfterLogin,
  }),
  removeChannelSubscriptionSuccess: (channelType: string, channelId: number) => ({
    type: MyContentSubscriptonTypes.REMOVE_CHANNEL_SUBSCRIPTION_SUCCESS,
    channelType,
    channelId,
  }),
  /** Brings back what a refused change had changed. */
  toggleChannelSubscriptionFailure: (channelType: string, channelId: number, isFollowed: boolean) => ({
    type: MyContentSubscriptonTypes.TOGGLE_CHANNEL_SUBSCRIPTION_FAILURE,
    channelType,
    channelId,
    isFollowed,
  }),
  getChannelSubscriptionListRequest: () => ({
    type: MyContentSubscriptonTypes.GET_CHANNEL_SUBSCRIPTION_LIST_REQUEST,
  }),
  getChannelSubscriptionListSuccess: (result: Record<string, number[]>) => ({
    type: MyContentSubscriptonTypes.GET_CHANNEL_SUBSCRIPTION_LIST_SUCCESS,
    result,
  }),
  // The reducer has no case for it, so the ids already held stay, and so does the flag that tells
  // whether a list was loaded.
  getChannelSubscriptionListFailure: () => ({
    type: MyContentSubscriptonTypes.GET_CHANNEL_SUBSCRIPTION_LIST_FAILURE,
  }),
  setIsFirstVisitPopupOpen: () => ({ type: MyContentSubscriptonTypes.SET_IS_FIRST_VISIT_POPUP_OPEN }),
  reset: () => ({ type: MyContentSubscriptonTypes.RESET }),
};
type MyContentAction = ReturnType<(typeof MyContentActions)[keyof typeof MyContentActions]>;

/**
 * Starts from an empty array when the type has no entry yet, so the first followed channel of a
 * type needs no special case. `change` must return a new array and leave the given one as it is,
 * since the state before shares it.
 */
const withChannel = (state: MyContentState, channelType: string, change: (ids: number[]) => number[]) =>
  state.update('subscriptionList', (list) => list.update(channelType.toLowerCase(), [], change));

/**
 * Sets a channel to a given state rather than switching it, so applying the same answer twice is
 * harmless. The id must already be a number: `includes` would not find '3' among numbers.
 */
function setFollowed(
  state: MyContentState,
  { channelType, channelId }: { channelType: string; channelId: number },
  isFollowed: boolean,
): MyContentState {
  const wasFollowed = state.subscriptionList.get(channelType.toLowerCase())?.includes(channelId) ?? false;
  // A press has usually made the change already; without this check the success action would
  // append the id a second time. Returning the same state also spares its readers an update.
  if (wasFollowed === isFollowed) return state;
  return withChannel(state, channelType, (ids) =>
    isFollowed ? [...ids, channelId] : ids.filter((id) => id !== channelId),
  );
}

export function reducer(
  state: MyContentState = INITIAL_STATE,
  untypedAction: UnknownAction | MyContentAction,
): MyContentState {
  // The cast only serves the types: actions of other parts of the store come here as well and end
  // in the default case.
  const action = untypedAction as MyContentAction;
  switch (action.type) {
    case MyContentSubscriptonTypes.TOGGLE_CHANNEL_SUBSCRIPTION_REQUEST: {
      // Before the login it isn't known whether the channel is followed already, and switching
      // could drop it. It is added once the service has agreed.
      if (action.shouldAddAfterLogin) return state;
      const id = Number(action.channelId);
      // With 1, 2 in the list, a press on 2 gives 1 and a press on 3 gives 1, 2, 3. The saga reads
      // the list after this step and takes from it whether to add or to remove.
      return withChannel(state, action.channelType, (ids) =>
        ids.includes(id) ? ids.filter((followed) => followed !== id) : [...ids, id],
      );
    }
    // What the service has accepted holds, also over a list that was asked for before.
    case MyContentSubscriptonTypes.ADD_CHANNEL_SUBSCRIPTION_SUCCESS:
      return setFollowed(state, action, true);
    case MyContentSubscriptonTypes.REMOVE_CHANNEL_SUBSCRIPTION_SUCCESS:
      return setFollowed(state, action, false);
    case MyContentSubscriptonTypes.TOGGLE_CHANNEL_SUBSCRIPTION_FAILURE:
      return setFollowed(state, action, action.isFollowed);
    // Types that the reply leaves out are dropped, not kept from before: { zone: [1], category:
    // null } leaves just the zones.
    case MyContentSubscriptonTypes.GET_CHANNEL_SUBSCRIPTION_LIST_SUCCESS:
      return state.merge({
        // A type without channels may come as null.
        subscriptionList: ImmutableMap(pickBy(action.result, Array.isArray)),
        isSubscriptionListFetched: true,
      });
    case MyContentSubscriptonTypes.SET_IS_FIRST_VISIT_POPUP_OPEN:
      return state.set('isFirstVisitPopupOpen', true);
    // The flag of the first visit isn't named here, so it outlasts the reset.
    case MyContentSubscriptonTypes.RESET:
      return state.merge({ subscriptionList: ImmutableMap(), isSubscriptionListFetched: false });
    default:
      return state;
  }
}

/**
 * One shared array for all types without an entry: a new one at each call would look like a change
 * to whoever compares by reference. It must never be written to.
 */
const NO_IDS: number[] = [];

export const isSubscriptionListFetched = (state: RootState) => state.myContent.isSubscriptionListFetched;
export const isMyContentFirstVisitPopupOpen = (state: RootState) => state.myContent.isFirstVisitPopupOpen;
/**
 * Looks the type up as given, so the caller has to pass it in lower case; 'Zone' would find
 * nothing and yield the empty array.
 */
export const myContentSubscriptionByChannelTypeSelector =
  ({ channelType }: { channelType: string }) =>
  (state: RootState) =>
    state.myContent.subscriptionList.get(channelType, NO_IDS);
export const zoneSubscriptionsSelector = myContentSubscriptionByChannelTypeSelector({ channelType: 'zone' });
export const categorySubscriptionsSelector = myContentSubscriptionByChannelTypeSelector({
  channelType: 'category',
});
