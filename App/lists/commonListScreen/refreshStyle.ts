import { StyleFactory } from '../../design/theme/StyleFactory';

/** The colours of the refresh spinner, as a style set so that they follow the theme. */
export const refreshStyle = StyleFactory.createStyle(({ colors }) => ({
  spinner: { color: colors.highlight, backgroundColor: colors.foreground },
}));
