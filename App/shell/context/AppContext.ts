/*
 * Holds the app and ad configuration in one React context. A component without a provider above it
 * gets the built-in defaults, so the value is never missing.
 */
import { createContext, useContext } from 'react';
import { type AdConfig, defaultAdConfig } from '../../ads/adConfig';
import { type AppConfig, defaultAppConfig } from '../../Config/defaultAppConfig';

export interface AppContextValue {
  adConfig: AdConfig;
  appConfig: AppConfig;
}

export const AppContext = createContext<AppContextValue>({
  adConfig: defaultAdConfig,
  appConfig: defaultAppConfig,
});

export const useAppContext = (): AppContextValue => useContext(AppContext);
