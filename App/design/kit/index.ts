export { ThemeImages } from '../../Images/themeImages';
export { type AppDesign, AppDesignContext, isNativeSystemDarkMode, tokens } from './AppDesignContext';
export { AppDesignProvider } from './AppDesignProvider';
export { darkColor, lightColor } from './palette';
export { ThemedImage } from './ThemedImage';
export { ThemedSwitch } from './ThemedSwitch';
export { shadow, spacing, typography } from './tokens';
export { useAppDesign } from './useAppDesign';
export { type AppDesignProps, withAppDesign } from './withAppDesign';
