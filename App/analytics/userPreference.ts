/*
 * Gathers the reader's settings into one analytics event when trackUserPreference is dispatched.
 * Importing the module registers the listener as a side effect. The effect takes the store state
 * first, then waits for the device facts one after the other, and sends a single event once all
 * are there.
 */
import { createAction } from '@reduxjs/toolkit';
import groupBy from 'lodash/groupBy';
import mapValues from 'lodash/mapValues';
import { crashReporter } from '../../platform/crashReporter';
import { getSystemFontScale, getUserAgent, hasGms, hasHms } from '../Config/deviceIdentity';
import { fontScaleSelector, isPushEnabledSelector } from '../Config/userSetting';
import { getNotificationSettings } from '../engagement/notificationSettings';
import { type ShortcutData, userListSelector } from '../home/shortcut/shortcutState';
import { getTtsLanguageSelector } from '../media/ttsSettingState';
import { enableAutoPlaySelector } from '../media/videoSettingState';
import { myContentSubscriptionByChannelTypeSelector } from '../personal/myContentState';
import { startAppListening } from '../shell/store/listenerMiddleware';
import { EVT_ACTION, EVT_CATEGORY } from './events';
import { getConnection } from './getConnection';
import { Tracker } from './Tracker';

/** Reports the reader's settings, channels and shortcuts once per start. */
export const trackUserPreference = createAction('trackUserPreference');

const followedZonesSelector = myContentSubscriptionByChannelTypeSelector({ channelType: 'zone' });
const followedCategoriesSelector = myContentSubscriptionByChannelTypeSelector({ channelType: 'category' });

async function readConnectionType(): Promise<string> {
  try {
    // The await has to stand inside the try, or a rejected read would pass the catch by.
    return (await getConnection()).type;
  } catch (error) {
    // Anything can be thrown in JavaScript, so a value that isn't an Error is wrapped before it is
    // recorded.
    crashReporter.recordError(error instanceof Error ? error : new Error(String(error)));
    console.log('trackUserPreference error', error);
    return 'unknown';
  }
}

/** The ids of the reader's own shortcuts by kind of link. */
function describeShortcuts(shortcuts: ShortcutData[] | null) {
  // Lower case merges spellings: Zone 5, CATEGORY 2 and zone 6 become zone [5, 6] and category
  // [2]. A null list counts as empty.
  const byLinkAction = groupBy(shortcuts ?? [], ({ sourceData }) => sourceData.linkAction.toLowerCase());
  const userList = mapValues(byLinkAction, (group) =>
    group.map(({ sourceData }) => Number(sourceData.linkId)),
  );
  // One group is enough to count as customised; null and an empty list both give false.
  return { isCustomized: Object.keys(userList).length > 0, userList };
}

startAppListening({
  actionCreator: trackUserPreference,
  effect: async (_action, { getState }) => {
    // Taken once before the waits, so the selectors below all see the same moment, even if a
    // setting changes meanwhile.
    const state = getState();
    const notificationSettings = await getNotificationSettings();
    const systemFontScale = await getSystemFontScale();
    const userAgent = await getUserAgent();
    const hasGoogleServices = await hasGms();
    const hasHuaweiServices = await hasHms();
    const connectionType = await readConnectionType();
    // The notification settings are spread last, so a key of the same name there replaces the one
    // above it.
    Tracker.trackEvent(EVT_CATEGORY.SESSION, EVT_ACTION.USER_PREFERENCE, {
      allowPushNotification: isPushEnabledSelector(state),
      connectionType,
      fontScale: fontScaleSelector(state),
      hasGms: hasGoogleServices,
      hasHms: hasHuaweiServices,
      isVideoAutoPlay: enableAutoPlaySelector(state),
      myContent: { categories: followedCategoriesSelector(state), zones: followedZonesSelector(state) },
      shortcut: describeShortcuts(userListSelector(state)),
      systemFontScale,
      ttsLanguage: getTtsLanguageSelector(state),
      userAgent,
      ...notificationSettings,
    });
  },
});
