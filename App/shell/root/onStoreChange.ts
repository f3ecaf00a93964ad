import {
  InterstitialAdTypeOptions,
  NavChannelSplashAdConfigOptions,
  requestAdWithType,
  setAdDismissCallBack,
} from '../../ads/interstitials';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { appConfigSelector } from '../../Config/configSelectors';
import { isPushEnabledSelector } from '../../Config/userSetting';
import { presentMultiplePromptMessages } from '../../engagement/promptMessages/createPromptMessage';
import { promptMessageApi } from '../../engagement/promptMessages/promptMessageApi';
import {
  clearInAppPromptMessages,
  filterTypePromptMessageSelector,
  markPromptMessagesAsRead,
} from '../../engagement/promptMessages/promptMessageState';
import { isInternetReachableSelector } from '../../network/networkSelectors';
import { accountsApi } from '../../session/accountsApi';
import { authApi } from '../../session/authApi';
import { accountIdSelector, isLoggedInSelector } from '../../session/sessionSelectors';
import { navigationRef } from '../navigation/navigation';
import type { AppStore } from '../store/hooks';

const startMessagesSelector = filterTypePromptMessageSelector('app_start');

/** Logs out a member whose account is flagged; both the question and the logout come once in a login. */
function createForcedLogout({ dispatch, getState }: AppStore) {
  let member: string | undefined;
  let hasAsked = false;
  let hasLoggedOut = false;
  return () => {
    const state = getState();
    const accountId = accountIdSelector(state);
    if (accountId !== member) {
      member = accountId;
      hasAsked = false;
      hasLoggedOut = false;
    }
    if (!appConfigSelector(state).forceLogout || !isLoggedInSelector(state)) return;
    if (state.session.accountStatus.forceLogout && !hasLoggedOut) {
      hasLoggedOut = true;
      dispatch(authApi.endpoints.logout.initiate());
    } else if (!hasAsked) {
      hasAsked = true;
      const { getAccountStatus } = accountsApi.endpoints;
      // Not in the midst of a login, which drops the requests made for whoever was there before.
      queueMicrotask(() => dispatch(getAccountStatus.initiate(undefined, { subscribe: false })));
    }
  };
}

/** Fetches the messages for the start of the app once, and shows one of them: a saved one only if that fails. */
function createStartMessages({ dispatch, getState }: AppStore) {
  let hasAsked = false;
  let isAnswered = false;
  let hasShown = false;
  const show = () => {
    if (!appConfigSelector(getState()).promptMessage?.isInAppPromptEnabled) return;
    if (!hasAsked) {
      hasAsked = true;
      const { getInAppPromptMessages } = promptMessageApi.endpoints;
      dispatch(getInAppPromptMessages.initiate(undefined, { subscribe: false })).finally(() => {
        isAnswered = true;
        show();
      });
    }
    const messages = startMessagesSelector(getState());
    if (!isAnswered || messages.length === 0 || hasShown) return;
    hasShown = true;
    presentMultiplePromptMessages(messages, false, (ids) => {
      dispatch(markPromptMessagesAsRead(ids));
      dispatch(clearInAppPromptMessages(ids));
    });
  };
  return show;
}

/** Keeps an interstitial ready for the next channel that the reader opens. */
function createChannelAdPreload() {
  const { Dismiss, First, Requested } = NavChannelSplashAdConfigOptions;
  const { NavChannelDetail } = InterstitialAdTypeOptions;
  let request: (typeof NavChannelSplashAdConfigOptions)[keyof typeof NavChannelSplashAdConfigOptions] = First;
  const onDismiss = (type: string) => {
    if (type === NavChannelDetail) request = Dismiss;
  };
  return () => {
    // The ad of the start comes first: it is asked for when the navigation is ready.
    if (request !== Requested && navigationRef.isReady()) {
      const isFirst = request === First;
      request = Requested;
      requestAdWithType(NavChannelDetail, undefined, isFirst);
    }
    setAdDismissCallBack(onDismiss);
  };
}

/** What the app looks after at every change of the store. */
export function createStoreChangeHandler(
  store: AppStore,
  { checkForUnseenNotification, checkForUpdate }: Record<string, () => void>,
) {
  const forceLogout = createForcedLogout(store);
  const showStartMessages = createStartMessages(store);
  const preloadChannelAd = createChannelAdPreload();
  // The network's first report may have come before this runs: then its first run is the return.
  let wasReachable = false;
  let wasPushEnabled = isPushEnabledSelector(store.getState());

  return () => {
    const isReachable = isInternetReachableSelector(store.getState()) === true;
    const isBack = isReachable && !wasReachable;
    wasReachable = isReachable;
    if (isBack) checkForUnseenNotification();

    forceLogout();
    showStartMessages();
    checkForUpdate();

    const isPushEnabled = isPushEnabledSelector(store.getState());
    if (isPushEnabled !== wasPushEnabled) {
      wasPushEnabled = isPushEnabled;
      Tracker.trackEvent(EVT_CATEGORY.PUSH_NOTIFICATION, EVT_ACTION.NOTIFICATION_SUBSCRIPTION_CHANGED, {
        subscribed: isPushEnabled,
      });
    }
    preloadChannelAd();
  };
}
