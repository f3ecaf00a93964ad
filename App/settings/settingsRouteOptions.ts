/*
 * A function and not a constant, so the title is translated at each call, not on import.
 */
import { screenNames } from '../analytics/screenNames';
import { t } from '../localisation/i18n';
import type { RouteOptions } from '../shell/navigation/routeOptions';

export const notificationSettingsNavigationOptions = (): RouteOptions => ({
  screenName: screenNames.NOTIFICATION_SETTING,
  title: t('pushSetting'),
});
