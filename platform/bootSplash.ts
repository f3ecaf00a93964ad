import BootSplash from 'react-native-bootsplash';

/** Takes away what the platform shows while the app starts. */
export const hideBootSplash = (): Promise<void> => BootSplash.hide({ fade: true });
