import { StyleFactory } from '../../design/theme/StyleFactory';

export const homeScreenStyle = StyleFactory.createStyle(({ colors, name }) => ({
  // The strip behind the system's status bar continues the header.
  screen: { flex: 1, backgroundColor: name === 'dark' ? '#2C2C2C' : colors.foreground },
  // What slides up ends at the status bar.
  content: { flex: 1, overflow: 'hidden', backgroundColor: colors.background },
}));
