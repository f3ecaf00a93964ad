/*
 * Shows the address a mail was sent to, two tips and a button to finish. It keeps no state and
 * sends nothing itself: both the resend link and the button hand over to callbacks from the
 * parent, which decides what follows.
 */
import { Text, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { t } from '../../localisation/i18n';
import { SubmitButton } from '../widgets/SubmitButton';

interface SentMessageProps {
  email: string;
  /**
   * Called from the link inside the second tip.
   */
  handleResetEmailPress: () => void;
  /**
   * Called from the button at the bottom.
   */
  handleReturnAfterEmailSent: () => void;
}

/** Tells where the mail with the link went. */
export function SentMessage({ email, handleResetEmailPress, handleReturnAfterEmailSent }: SentMessageProps) {
  const { style, typography } = useAppDesign(createStyle);
  // Worked out once because both tips share the B3 size; the title has its own limit, taken from
  // B2. The address doesn't scale with the system font at all.
  const maxFontSizeMultiplier = getMultiplier(typography.sizeAndSpacing.body.B3, 4);
  // The resend link is a Text nested in the tip, so it flows and wraps with the sentence, and the
  // tip's text ends in a space to keep the two apart.
  return (
    <View>
      <Text maxFontSizeMultiplier={getMultiplier(typography.sizeAndSpacing.body.B2, 6)} style={style.title}>
        {t('verificationEmailSentMessage')}
      </Text>
      <Text allowFontScaling={false} style={style.email}>
        {email}
      </Text>
      <View style={style.separator} />
      <Text maxFontSizeMultiplier={maxFontSizeMultiplier} style={style.tip}>
        {t('verificationEmailTip2')}
      </Text>
      <Text maxFontSizeMultiplier={maxFontSizeMultiplier} style={style.tip}>
        {`${t('verificationEmailTip3')} `}
        <Text accessibilityRole="link" style={style.link} onPress={handleResetEmailPress}>
          {t('resendVerificationEmail')}
        </Text>
      </Text>
      <SubmitButton style={style.finish} text={t('finish')} onPress={handleReturnAfterEmailSent} />
    </View>
  );
}

/**
 * Sizes and gaps come from the design, apart from the one-point separator and the button's fixed
 * width, which is centred on its own.
 */
const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  ({
    title: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B2,
      color: colors.typographyAndIcon.S1,
    },
    email: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.title.H4,
      marginTop: spacing.xxs,
      color: colors.typographyAndIcon.P1,
    },
    separator: { height: 1, marginVertical: spacing.m, backgroundColor: colors.stroke.S1 },
    tip: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      marginBottom: spacing.s,
      color: colors.typographyAndIcon.S1,
    },
    link: { color: colors.typographyAndIcon.F1 },
    finish: { width: 183, alignSelf: 'center', marginTop: spacing.l },
  }) as const;
