import type { ViewStyle } from 'react-native';
import { type AppDesign, darkColor, lightColor } from '../../design/kit';

/** The tray that hangs from the header bar, in the bar's colour. */
export const getTrayStyle = ({ shadow, theme }: AppDesign): ViewStyle => ({
  ...shadow.m,
  borderBottomLeftRadius: 20,
  borderBottomRightRadius: 20,
  backgroundColor: theme.colorScheme === 'dark' ? darkColor.background.L3 : lightColor.background.L1,
});
