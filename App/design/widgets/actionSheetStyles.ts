import type { AppDesign } from '../kit';
import type { ActionSheetOptions } from './actionSheetTypes';

/** The look of every action sheet; a style function for `useAppDesign`. */
export const actionSheetStyles = ({ cornerRadius, stroke, theme: { colors }, typography }: AppDesign) => {
  const { P1, P2 } = colors.typographyAndIcon;
  const { body, title } = typography.sizeAndSpacing;
  return {
    containerStyle: {
      backgroundColor: colors.background.L0,
      paddingBottom: 0,
      // On a dark page nothing else tells where the sheet begins.
      borderTopWidth: stroke.s,
      borderTopColor: colors.stroke.S1,
      borderTopLeftRadius: cornerRadius.l,
      borderTopRightRadius: cornerRadius.l,
      overflow: 'hidden',
    },
    destructiveTextStyle: { color: colors.button.D1 },
    messageTextStyle: { ...typography.font.regular, ...body.B3, color: P2 },
    textStyle: { ...typography.font.regular, ...body.B2, color: P1 },
    titleTextStyle: { ...typography.font.medium, ...title.H5, color: P1 },
  } satisfies Partial<ActionSheetOptions>;
};
