/*
 * Chooses between the light and the dark theme from two user settings and the system's scheme, and
 * passes the choice down through ThemeProvider. The same settings also decide which scheme the
 * platform is told to use.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { useAppState } from '../../../platform/appState';
import { setAppColorScheme, useSystemColorScheme } from '../../../platform/colorScheme';
import { isDarkModeFollowSystemSelector, isDarkModeSelector } from '../../Config/userSetting';
import { isNativeSystemDarkMode } from '../kit/AppDesignContext';
import { ThemeProvider } from './ThemeContext';
import { themes } from './themes';

/** The system's scheme as it was when the app was last active. */
function useSampledColorScheme() {
  const appState = useAppState();
  const systemScheme = useSystemColorScheme();
  const [sample, setSample] = useState(systemScheme);
  // A system change while the app is not active is skipped; the effect runs again when `appState`
  // becomes 'active' and takes the scheme of that moment.
  useEffect(() => {
    if (appState === 'active') {
      setSample(systemScheme);
    }
  }, [appState, systemScheme]);
  return sample;
}

export function AppearanceThemeProvider({ children }: { children?: ReactNode }) {
  const isDarkMode = useSelector(isDarkModeSelector);
  const followsSystem = useSelector(isDarkModeFollowSystemSelector);
  const sampledScheme = useSampledColorScheme();

  const ownScheme = isDarkMode ? 'dark' : 'light';
  // While the app follows the system, `undefined` withdraws its own choice of scheme.
  useEffect(() => setAppColorScheme(followsSystem ? undefined : ownScheme), [followsSystem, ownScheme]);

  // Following a system without a dark mode gives the light theme, even if `isDarkMode` is true.
  const isDark = followsSystem ? isNativeSystemDarkMode && sampledScheme === 'dark' : isDarkMode;
  return <ThemeProvider value={isDark ? themes.dark : themes.light}>{children}</ThemeProvider>;
}
