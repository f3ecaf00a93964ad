/*
 * Builds the card looks that several placeholders share: a base frame, a news variant on top of
 * it, and a ready themed style with margins.
 */
import type { ViewStyle } from 'react-native';
import { StyleFactory } from '../theme/StyleFactory';
import type { Theme } from '../theme/themes';

export const CARD_VIEW_PADDING_HORIZONTAL = 8;

/** A rounded card that floats on a light page and lies flat on a dark one. */
export function cardFrame({ colors, name }: Theme): ViewStyle {
  const shadow: ViewStyle = {
    elevation: 4,
    shadowColor: '#000000',
    shadowOffset: { width: 0, height: 0 },
    shadowOpacity: 0.1,
    shadowRadius: 4,
  };
  // Spreading false adds nothing, so a theme not named light gets no shadow keys.
  return { backgroundColor: colors.foreground, borderRadius: 10, ...(name === 'light' && shadow) };
}

/**
 * A dark card has no shadow to set it off, so it gets a thin border instead.
 */
export function newsCardFrame(theme: Theme): ViewStyle {
  const border: ViewStyle = { borderWidth: 1, borderColor: theme.colors.divider };
  return { ...cardFrame(theme), ...(theme.name === 'dark' && border) };
}

export const cardViewStyle = StyleFactory.createStyle((theme) => ({
  container: {
    ...newsCardFrame(theme),
    marginHorizontal: CARD_VIEW_PADDING_HORIZONTAL,
    marginVertical: 4,
  },
  notInterestedTitle: { fontSize: 14, color: theme.colors.primaryText },
}));
