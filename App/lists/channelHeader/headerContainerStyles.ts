import type { ViewStyle } from 'react-native';

/** Headers whose left side holds a channel: the title gives up its room to it. */
export const getEmptyHeaderTitleContainerStyle = (): ViewStyle => ({ width: 0 });
export const getChannelHeaderLeftContainerStyle = (): ViewStyle => ({ flex: 1 });
