/*
 * Supplies analytics names and titles for the member routes. The options are functions so that t
 * runs when they are asked for, not when the module loads.
 */
import { screenNames } from '../analytics/screenNames';
import { t } from '../localisation/i18n';
import type { RouteOptions } from '../shell/navigation/routeOptions';

export const myMembershipPointNavigationOptions = (): RouteOptions => ({
  screenName: screenNames.MY_MEMBERSHIP_POINT,
  title: t('myMembershipPoint'),
});

export const transcationListNavigationOptions = (): RouteOptions => ({
  screenName: screenNames.TRANSACTION_RECORD,
  title: t('transactionRecord'),
});

/**
 * Turns the swipe-back gesture off as well, unlike the other routes here.
 */
export const myTickerOrderNavigationOptions = (): RouteOptions => ({
  gestureEnabled: false,
  headerBackTitle: '',
  screenName: screenNames.MY_TICKET,
  title: t('myTicket'),
});
export const myTickerNavigationOptions = myTickerOrderNavigationOptions;
