import { Appearance, Platform, useColorScheme } from 'react-native';

const FIRST_API_LEVEL_WITH_DARK_MODE = 29;

export type SystemColorScheme = 'light' | 'dark';

export const hasSystemDarkMode = Number(Platform.Version) >= FIRST_API_LEVEL_WITH_DARK_MODE;

/** The scheme the system reports now, undefined while it reports none. With a scheme of its own the app gets that. */
export function useSystemColorScheme(): SystemColorScheme | undefined {
  const scheme = useColorScheme();
  return scheme === 'light' || scheme === 'dark' ? scheme : undefined;
}

/** Draws what the system draws for the app, such as alerts, in the app's own scheme; undefined follows the system. */
export const setAppColorScheme = (scheme: SystemColorScheme | undefined): void =>
  Appearance.setColorScheme(scheme ?? 'unspecified');
