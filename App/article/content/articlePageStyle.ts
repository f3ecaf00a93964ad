/*
 * Holds the themed styles shared by the page and its rows. relatedHeaderUnderComments only
 * replaces a margin, so it must come after relatedHeader in a style array: the later 40 then wins
 * over 10.
 */
import { StyleFactory } from '../../design/theme/StyleFactory';

const FOOTER_HEIGHT = 109;

export const articlePageStyle = StyleFactory.createStyle(({ colors, name, style }) => ({
  screen: { flex: 1, backgroundColor: colors.foreground },
  fill: { flexGrow: 1 },
  centred: { flexGrow: 1, justifyContent: 'center' },
  footer: { height: FOOTER_HEIGHT },
  videoBlock: { marginBottom: 30 },
  relatedHeader: { marginTop: 10, paddingLeft: 12 },
  relatedHeaderUnderComments: { marginTop: 40 },
  relatedHeaderText: style.p1,
  serviceCard: {
    marginBottom: 28,
    borderWidth: 1,
    borderColor: colors.myContentChannelMessageBorderColor,
    backgroundColor: name === 'dark' ? '#242424' : colors.foreground,
  },
  serviceCardTitle: { color: colors.primaryText },
  serviceCardDescription: { color: colors.secondaryText },
}));
