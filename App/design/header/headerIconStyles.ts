import { StyleSheet } from 'react-native';
import type { AppDesign } from '../kit';

/** What the icon buttons of headers share; a style function for `useAppDesign`. */
export const headerIconStyles = ({ sizing, spacing, theme }: AppDesign) => {
  const icon = { width: sizing.s, height: sizing.s, tintColor: theme.colors.typographyAndIcon.P1 };
  return StyleSheet.create({
    homeContainer: { marginRight: spacing.m },
    homeIcon: icon,
    leftIcon: icon,
    rightIcon: icon,
    leftWrapper: { paddingLeft: spacing.m, paddingRight: spacing.xs },
    rightWrapper: { paddingHorizontal: spacing.s },
    rightPlaceholder: { width: 12 },
  });
};
