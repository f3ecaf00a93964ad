/*
 * Puts the design values into context for everything below it: fixed tokens, the window size and
 * the colours of the current scheme. The scheme comes from the stored setting or from the system;
 * a change of it or of the window size gives the consumers a new value.
 */
import { type ReactNode, useMemo } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSelector } from 'react-redux';
import { useSystemColorScheme } from '../../../platform/colorScheme';
import { isDarkModeFollowSystemSelector, isDarkModeSelector } from '../../Config/userSetting';
import { type AppDesign, AppDesignContext, isNativeSystemDarkMode, tokens } from './AppDesignContext';
import { darkColor, lightColor } from './palette';

export function AppDesignProvider({ children }: { children?: ReactNode }) {
  const isDarkMode = useSelector(isDarkModeSelector);
  const followsSystem = useSelector(isDarkModeFollowSystemSelector);
  const systemScheme = useSystemColorScheme();
  const { height, width } = useWindowDimensions();

  const chosenScheme = isDarkMode ? 'dark' : 'light';
  // The system counts only when both flags hold. Otherwise the stored choice decides, so a stored
  // dark mode stays 'dark' on a light system.
  const colorScheme = isNativeSystemDarkMode && followsSystem ? systemScheme : chosenScheme;

  // Memoised because a new object on each render would redraw every consumer of the context.
  const design = useMemo<AppDesign>(
    () => ({
      ...tokens,
      screenSize: { height, width },
      theme: { colorScheme, colors: colorScheme === 'dark' ? darkColor : lightColor },
    }),
    [height, width, colorScheme],
  );
  return <AppDesignContext.Provider value={design}>{children}</AppDesignContext.Provider>;
}
AppDesignProvider.displayName = 'AppDesignProvider';
