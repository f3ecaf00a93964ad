/*
 * Holds style sheets shared across screens, built from the fixed colours and the layout metrics.
 * They are created once when the module loads, so they follow neither a theme change nor a later
 * change of the window; `menuRowStyle` is the exception, as it takes the theme as an argument.
 */
import { StyleSheet } from 'react-native';
import type { Theme } from '../theme/themes';
import { Colors } from './Colors';
import { Metrics } from './Metrics';

/**
 * Shared by the static and the themed separator, so both keep the same height.
 */
const separator = { height: Metrics.dividerHeight, backgroundColor: Colors.grey600 };

export const ApplicationStyles = {
  screen: StyleSheet.create({ mainContainer: { flex: 1, backgroundColor: Colors.light } }),
  image: StyleSheet.create({
    fullWidth16To9: { width: Metrics.screenWidth, height: Metrics.ratioHeight16To9 },
  }),
  listItem: StyleSheet.create({
    container: {
      width: Metrics.screenWidth,
      borderBottomWidth: 2,
      borderBottomColor: Colors.grey600,
      paddingVertical: Metrics.listItem.containerVerticalMargin,
      backgroundColor: Colors.light,
    },
  }),
  commonButton: StyleSheet.create({
    commonButtonContainer: {
      borderRadius: 5,
      borderColor: Colors.blue500,
      borderWidth: StyleSheet.hairlineWidth,
      height: 50,
      marginHorizontal: 15,
      marginTop: 30,
      alignItems: 'center',
      justifyContent: 'center',
    },
  }),
  menuRow: StyleSheet.create({ separator }),
  block: StyleSheet.create({ marginBottom: { marginBottom: 30 } }),
  header: {
    normal: {
      headerStyle: { backgroundColor: Colors.light },
      headerTitleStyle: { color: Colors.grey100 },
      headerTintColor: Colors.grey100,
      headerBackButtonDisplayMode: 'minimal',
    },
  },
  buttonOpacity: { opacity: 0.6 },
} as const;

/**
 * The theme's divider colour comes after the spread and so replaces the fixed grey. A new sheet is
 * made on each call.
 */
export const menuRowStyle = (theme: Theme) =>
  StyleSheet.create({ separator: { ...separator, backgroundColor: theme.colors.divider } });
