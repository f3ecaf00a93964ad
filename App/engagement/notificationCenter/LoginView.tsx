/*
 * Shows a signed-out reader a prompt to log in, with the empty notification picture below it. A
 * press on the button goes through the throttle to `logIn`, which reports the press and then opens
 * the login. Nothing here waits for the result: `NotificationCenterV2` swaps this view for the
 * list once the store says that the reader is logged in.
 */
import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type AppDesign, ThemedImage, useAppDesign } from '../../design/kit';
import { RoundedButton } from '../../design/widgets/RoundedButton';
import { useThrottle } from '../../design/widgets/useThrottle';
import { ThemeImages } from '../../Images/themeImages';
import { t } from '../../localisation/i18n';
import { navigateToLoginWithPromise } from '../../session/loginGate';
import { NoNotificationView } from './NoNotificationView';
import { TRIGGER_RESTORE_ITEM_CLICK_MS } from './notificationCenterConstants';
import { trackLogin } from './notificationCenterEvents';

/**
 * Takes any rejection of the login promise, whatever its reason. Without a handler it would
 * surface as an unhandled rejection.
 */
const ignoreReturnWithoutLogin = () => undefined;

export function LoginView() {
  const { style } = useAppDesign(createStyle);
  const { bottom } = useSafeAreaInsets();
  const navigation = useNavigation();
  const logIn = useCallback(() => {
    trackLogin();
    navigateToLoginWithPromise(navigation).catch(ignoreReturnWithoutLogin);
  }, [navigation]);
  // Tracking sits inside the throttled function, so a press dropped within the period is neither
  // reported nor opens a second login.
  const onPress = useThrottle(logIn, TRIGGER_RESTORE_ITEM_CLICK_MS);

  return (
    <ScrollView contentContainerStyle={{ paddingBottom: bottom }} style={style.screen}>
      <View style={style.prompt}>
        <ThemedImage source={ThemeImages.notificationCenterLoginPromptBackground} style={style.background} />
        <Text maxFontSizeMultiplier={1.25} style={style.text}>
          {t('notiCenterLoginPrompt')}
        </Text>
        <RoundedButton
          style={style.button}
          textStyle={style.buttonText}
          title={t('notiCenterLoginButtonText')}
          onPress={onPress}
        />
      </View>
      <NoNotificationView />
    </ScrollView>
  );
}

/**
 * The background lies outside the flow and comes first among the prompt's children, so text and
 * button are centred as if it were absent and are drawn over it.
 */
const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.background.L0 },
    prompt: {
      height: 96,
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.xs,
      margin: spacing.s,
    },
    background: { ...StyleSheet.absoluteFill, width: '100%', height: '100%', resizeMode: 'contain' },
    text: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.body.B3,
      color: colors.typographyAndIcon.P1,
    },
    button: { width: 123, height: 32, paddingHorizontal: 0 },
    buttonText: typography.sizeAndSpacing.body.B3,
  });
