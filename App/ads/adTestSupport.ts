/*
 * Lets ad tests play the native side, move the fake clock and set the ad controls.
 */
import { act } from '@testing-library/react-native';
import { emitAdEvent } from '../../platform/adTestSupport';
import { AppActions } from '../Config/appState';
import { type AppConfig, defaultAppConfig } from '../Config/defaultAppConfig';
import type { AppTestStore } from '../shell/root/shellTestSupport';

/** An event of the host application's ad modules. */
export const reportAd = (event: string, id: string, fields = {}) =>
  act(async () => emitAdEvent(event, { id, ...fields }));

export const passTime = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

/**
 * A control given here replaces the default one whole: settings it leaves out are undefined in the
 * dispatched configuration.
 */
export const configureAds =
  (config: { [Name in 'splashAdControl' | 'appOpenAdControl']?: Partial<AppConfig[Name]> }) =>
  (store: AppTestStore) =>
    store.dispatch(AppActions.loadAppConfigSuccess({ ...defaultAppConfig, ...(config as AppConfig) }));
