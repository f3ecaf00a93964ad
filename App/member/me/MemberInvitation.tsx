/*
 * Shows a picture, a message and a login button for guests; only the button reacts to a press. It
 * returns a fragment without a container, so the background, width and outer corners come from the
 * card in MeHeader.
 */
import { Image, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { accessibilityLabels, spokenText, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';

/** In the place of the member's card while nobody is logged in. */
export function MemberInvitation({ onPressLogin }: { onPressLogin: () => void }) {
  // Message and button each carry a test label and a spoken text, and the spoken text uses the
  // same translation as the visible one.
  const { style } = useAppDesign(createStyle);
  return (
    <>
      <Image source={Images.memberRecruitment} style={style.picture} />
      <View style={style.invitation}>
        <Text
          {...testProps(accessibilityLabels.ME_SCREEN.LOGIN_MESSAGE)}
          {...spokenText(t('meScreenLoginMessage'))}
          maxFontSizeMultiplier={getMultiplier(style.message)}
          style={style.message}
        >
          {t('meScreenLoginMessage')}
        </Text>
        <TouchableOpacity
          {...testProps(accessibilityLabels.ME_SCREEN.LOGIN_BUTTON)}
          {...spokenText(t('meScrrenLoginButtonText'))}
          accessibilityRole="button"
          hitSlop={8}
          style={style.button}
          onPress={onPressLogin}
        >
          <Text maxFontSizeMultiplier={1.25} style={style.buttonText}>
            {t('meScrrenLoginButtonText')}
          </Text>
        </TouchableOpacity>
      </View>
    </>
  );
}

/**
 * The picture's height follows from its width, so 343 wide gives 128 high. Only its upper corners
 * are rounded, with the same radius as the surrounding card, because the message continues below
 * it. The button is fixed at 32 high, which is why its text may grow by no more than 1.25 times;
 * hitSlop adds 8 on each side and makes the touch area 48 high. A radius of 24 exceeds half the
 * height, so the ends are fully round.
 */
const createStyle = ({ cornerRadius, spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    picture: {
      width: '100%',
      height: undefined,
      aspectRatio: 343 / 128,
      borderTopLeftRadius: cornerRadius.m,
      borderTopRightRadius: cornerRadius.m,
    },
    invitation: { alignItems: 'center', gap: spacing.m, padding: spacing.m, paddingBottom: spacing.l },
    message: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.title.H5,
      textAlign: 'center',
      color: colors.typographyAndIcon.P1,
    },
    button: {
      height: 32,
      justifyContent: 'center',
      paddingHorizontal: spacing.l,
      borderRadius: 24,
      backgroundColor: colors.button.P1,
    },
    buttonText: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.body.B3,
      color: colors.static.white,
    },
  });
