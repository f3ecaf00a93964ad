import Config from 'react-native-config';

/** The named text values fixed when the app was built. */
export const buildConfig: Readonly<Record<string, string | undefined>> = Config;
