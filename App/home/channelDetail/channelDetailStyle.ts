/*
 * Makes the channel page fill its space in the theme's background colour.
 */
import { StyleFactory } from '../../design/theme/StyleFactory';

export const channelDetailStyle = StyleFactory.createStyle(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.background },
}));
