import type { AppDesign } from '../../design/kit';
import { memberZoneFrames } from '../../design/skeletons/memberZoneFrames';
import { useThemeStyle } from '../../design/theme/useThemeStyle';

/** The frames that the cards share with their placeholders. */
export const useCardFrames = () => useThemeStyle(memberZoneFrames);

/** What the cards of the member zone have in common. */
export const createCardStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  ({
    title: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.body.B2,
      color: colors.typographyAndIcon.P1,
    },
    description: {
      ...typography.font.regular,
      fontSize: 13,
      lineHeight: 20,
      color: colors.typographyAndIcon.S1,
    },
    bottom: {
      height: 32,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.xxs,
      margin: spacing.xs,
    },
  }) as const;
