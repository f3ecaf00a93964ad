/*
 * Builds two caption styles that share font, margins and justified setting and differ only in the
 * theme colour of their text, so a change to the shared part reaches both.
 */
import { StyleSheet } from 'react-native';
import type { AppDesign } from '../../design/kit';

/** Captions under maps, videos and embeds. */
export const createMediaCaptionStyle = ({ spacing, theme: { colors }, typography }: AppDesign) => {
  const caption = {
    ...typography.font.regular,
    marginTop: spacing.xs,
    marginHorizontal: spacing.m,
    letterSpacing: 1.07,
    textAlign: 'justify',
  } as const;
  return StyleSheet.create({
    onStroke: { ...caption, color: colors.stroke.P1 },
    onText: { ...caption, color: colors.typographyAndIcon.S1 },
  });
};
