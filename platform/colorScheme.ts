import { Platform, useColorScheme } from 'react-native';

const FIRST_API_LEVEL_WITH_DARK_MODE = 29;

export type SystemColorScheme = 'light' | 'dark';

export const hasSystemDarkMode = Number(Platform.Version) >= FIRST_API_LEVEL_WITH_DARK_MODE;

/** The scheme the system reports now, undefined while it reports none. */
export function useSystemColorScheme(): SystemColorScheme | undefined {
  const scheme = useColorScheme();
  return scheme === 'light' || scheme === 'dark' ? scheme : undefined;
}
