/*
 * Hands the user's id and properties, events and screen views to Firebase Analytics; callers get
 * nothing back to wait for.
 */
import * as analytics from '@react-native-firebase/analytics';

export type AnalyticsParams = Record<string, unknown>;

/**
 * Given to `catch`, so a rejected call ends as a warning and not as an unhandled rejection.
 */
const reportFailure = (error: unknown) => console.warn('Analytics call failed', error);

export const firebaseAnalytics = {
  setUserId(id: string): void {
    analytics.setUserId(analytics.getAnalytics(), id).catch(reportFailure);
  },
  setUserProperty(name: string, value: string): void {
    analytics.setUserProperty(analytics.getAnalytics(), name, value).catch(reportFailure);
  },
  logEvent(name: string, params: AnalyticsParams): void {
    analytics.logEvent(analytics.getAnalytics(), name, params);
  },
  logScreenView(params: { screen_name: string }): void {
    analytics.logScreenView(analytics.getAnalytics(), params).catch(reportFailure);
  },
};
