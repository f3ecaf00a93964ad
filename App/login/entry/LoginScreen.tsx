/*
 * Offers the ways to log in: Apple, phone, Facebook, Google and email. Outside accounts go through
 * useSocialLogin, while phone and email push the next step onto the stack with what it needs to
 * carry on. Opening the screen sets up Google sign-in, counts the visit and finds out whether the
 * Google button can be shown; closing it runs the caller's callback, if there is one. Taps are
 * counted with the payload from the route, and useLoginReports counts the logins themselves.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useCallback, useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { getLoginViewPayload } from '../../analytics/payloads';
import { Tracker } from '../../analytics/Tracker';
import { googleSigninScopesSelector } from '../../Config/appSelectors';
import { hasGms } from '../../Config/deviceIdentity';
import { accessibilityLabels, testProps } from '../../design/accessibility/testProps';
import { HeaderLeft } from '../../design/header/HeaderLeft';
import { type AppDesign, ThemedImage, ThemeImages, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { ToastrBar } from '../../design/toast/ToastrBar';
import { useAndroidBackHandler } from '../../design/widgets/useAndroidBackHandler';
import { useTakesTaps } from '../../design/widgets/useTakesTaps';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import {
  isLoggedInSelector,
  isNewMemberSelector,
  lastLoginMediumSelector,
} from '../../session/sessionSelectors';
import { SocialMethod } from '../../session/sessionState';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import { isInFront, redirectLoggedInUser } from '../loginStack/redirectLoggedInUser';
import type { AuthScreens } from '../routeParams';
import { setupGoogleSignIn } from '../socialSignIn/socialSignIn';
import { TAndCContent } from '../widgets/TAndCContent';
import { useTermsPages } from '../widgets/useTermsPages';
import { RoundSignInButton, SignInButton } from './SignInButtons';
import { useLoginReports } from './useLoginReports';
import { useSocialLogin } from './useSocialLogin';

type LoginScreenProps = NativeStackScreenProps<AuthScreens, 'Login'>;

/** A reader who has logged in with an outside account meanwhile has nothing to do here. */
function useRedirectOnOpening({ navigation, route }: LoginScreenProps) {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const isNewMember = useAppSelector(isNewMemberSelector);
  const lastLoginMedium = useAppSelector(lastLoginMediumSelector);
  // An effect event sees the current session values though the effect has no dependencies, so a
  // login that completes later doesn't set this redirect off.
  const onOpen = useEffectEvent(() => {
    // Typed as unknown so that includes accepts whatever the last medium is, even one that is no
    // social method or is missing.
    const isSocialLogin = Object.values<unknown>(SocialMethod).includes(lastLoginMedium);
    // All three must hold: logged in, by a social method, and with this route in front. A phone or
    // email login is therefore left alone here.
    if (isLoggedIn && isSocialLogin && isInFront(navigation, route)) {
      redirectLoggedInUser(navigation, route, isNewMember, dispatch);
    }
  });
  useEffect(() => onOpen(), []);
}

export function LoginScreen({ navigation, route }: LoginScreenProps) {
  const { style, typography } = useAppDesign(createStyle);
  // Added to a fixed 16 under the content, so an inset of 34 leaves 50 points free at the bottom
  // and an inset of 0 still leaves 16.
  const { bottom } = useSafeAreaInsets();
  const scopes = useAppSelector(googleSigninScopesSelector);
  // Starts false, so the Google button stays away until the check has answered yes.
  const [isGooglePresent, setIsGooglePresent] = useState(false);
  // Each function's result decides whether the tap is counted: a falsy answer leaves the tracking
  // call out.
  const { openPrivacy, openTerms } = useTermsPages();
  const { logInWithApple, logInWithFacebook, logInWithGoogle } = useSocialLogin(navigation);
  const takesTaps = useTakesTaps();
  // The screen can be opened without params, hence the empty object; payload is then undefined.
  const { payload } = route.params ?? {};

  const track = useCallback(
    (action: string) => Tracker.trackEvent(EVT_CATEGORY.LOGIN_VIEW, action, getLoginViewPayload(payload)),
    [payload],
  );
  // Shared by the header button and Android's back button, so both ways out are counted alike.
  // Returning true follows React Native's rule for back handlers: the press has been dealt with
  // and the default action must not follow.
  const close = useCallback(() => {
    navigation.goBack();
    track(EVT_ACTION.LOGIN_VIEW_TAP_CLOSE);
    return true;
  }, [navigation, track]);

  useAndroidBackHandler(close);
  // A layout effect puts the close button in place before the screen is painted. It runs again
  // when close changes, which happens with a new payload, so the header doesn't keep an old
  // handler.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => <HeaderLeft iconSource={Images.icoCloseBar} onPress={close} />,
    });
  }, [close, navigation]);

  useLoginReports(payload);
  useRedirectOnOpening({ navigation, route });

  // Reads the scopes and payload of the current render, yet is called just once, from the effect
  // below.
  const onOpen = useEffectEvent(() => {
    setupGoogleSignIn(scopes);
    track(EVT_ACTION.LOGIN_VIEW_LANDING);
    hasGms().then(setIsGooglePresent);
  });
  // As an effect event it finds the callback in the latest params, not in those the screen was
  // first opened with.
  const onClose = useEffectEvent(() => route.params?.unmountCallback?.());
  // The empty list ties this to mounting and unmounting: covering the screen with a pushed step
  // doesn't run onClose, because the screen stays mounted beneath it.
  useEffect(() => {
    onOpen();
    return () => onClose();
  }, []);

  // The next step gets this route's key, so it can tell which screen it was started from, and the
  // successAction, so that it outlives the change of screen.
  const startLoginFlow = (screen: 'LoginWithEmail' | 'LoginWithPhoneNumber', title: string) =>
    navigation.push(screen, {
      backScreenKey: route.key,
      isAuthenticateAction: true,
      successAction: route.params?.successAction,
      title,
    });

  const labels = accessibilityLabels.LOGIN_SCREEN;
  const { signInIcon } = Images;
  // Builds a press handler that counts the tap first and then acts, so the tap is counted even if
  // the sign-in is given up later.
  const press = (action: string, effect: () => void) => () => {
    track(action);
    effect();
  };

  return (
    <View {...testProps(labels.NAME)} accessible={false} style={style.screen}>
      <ScrollView
        contentContainerStyle={[style.content, { paddingBottom: bottom + 16 }]}
        pointerEvents={takesTaps ? 'auto' : 'none'}
      >
        <View style={style.ways}>
          <ThemedImage resizeMode="contain" source={ThemeImages.zeloLogo} style={style.logo} />
          <Text
            maxFontSizeMultiplier={getMultiplier(typography.sizeAndSpacing.body.B2)}
            style={style.message}
          >
            {t('loginMessage')}
          </Text>
          <SignInButton
            icon={signInIcon.appleSignIn}
            isInverse
            text={t('appleLogin')}
            onPress={press(EVT_ACTION.LOGIN_VIEW_TAP_APPLE, logInWithApple)}
          />
          <SignInButton
            icon={signInIcon.phoneSignIn}
            label={labels.PHONE_LOGIN}
            text={t('phoneLogin')}
            onPress={press(EVT_ACTION.LOGIN_VIEW_TAP_MOBILE, () =>
              startLoginFlow('LoginWithPhoneNumber', t('phoneLogin')),
            )}
          />
          <View style={style.divider}>
            <View style={style.line} />
            <Text allowFontScaling={false} style={style.or}>
              {t('or')}
            </Text>
            <View style={style.line} />
          </View>
          <View style={style.round}>
            <RoundSignInButton
              icon={signInIcon.facebookSignIn}
              label={labels.FACEBOOK_LOGIN}
              text={t('facebookLogin')}
              onPress={press(EVT_ACTION.LOGIN_VIEW_TAP_FACEBOOK, logInWithFacebook)}
            />
            {isGooglePresent && (
              <RoundSignInButton
                icon={signInIcon.googleSignIn}
                label={labels.GOOGLE_LOGIN}
                text={t('googleLogin')}
                onPress={press(EVT_ACTION.LOGIN_VIEW_TAP_GOOGLE, logInWithGoogle)}
              />
            )}
            <RoundSignInButton
              icon={signInIcon.emailSignIn}
              label={labels.EMAIL_LOGIN}
              text={t('emailLogin')}
              onPress={press(EVT_ACTION.LOGIN_VIEW_TAP_EMAIL, () =>
                startLoginFlow('LoginWithEmail', t('emailLogin')),
              )}
            />
          </View>
        </View>
        <TAndCContent
          isAlignCenter
          handleTapTNC={() => openTerms() && track(EVT_ACTION.LOGIN_VIEW_TAP_TNC)}
          handleTapPrivacyTerms={() => openPrivacy() && track(EVT_ACTION.LOGIN_VIEW_TAP_TERMS)}
        />
      </ScrollView>
      <ToastrBar />
    </View>
  );
}

/**
 * The screen height at which the sizes below apply unscaled.
 */
const DESIGN_HEIGHT = 667;

const createStyle = ({ screenSize, spacing, theme: { colors }, typography }: AppDesign) => {
  // Heights, not widths, set the scale. At 667 the logo is 157 by 95; at 1334 the scale is 2 and
  // it becomes 314 by 190, with 32 above it in place of 16. Fonts, side padding and the thin lines
  // don't follow it.
  const scale = screenSize.height / DESIGN_HEIGHT;
  return {
    screen: { flex: 1, backgroundColor: colors.background.L1 },
    content: { flexGrow: 1, alignItems: 'center', paddingHorizontal: spacing.l },
    ways: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', width: '100%' },
    logo: { width: 157 * scale, height: 95 * scale, marginTop: 16 * scale },
    message: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B2,
      marginTop: 8 * scale,
      marginBottom: 24 * scale,
      textAlign: 'center',
      color: colors.typographyAndIcon.P2,
    },
    divider: { flexDirection: 'row', alignItems: 'center', marginTop: 12 * scale, marginBottom: 20 * scale },
    line: { width: 56, height: 1, backgroundColor: colors.stroke.S1 },
    or: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      marginHorizontal: spacing.s,
      color: colors.typographyAndIcon.S1,
    },
    round: { flexDirection: 'row', gap: 24 * scale, marginBottom: 24 * scale },
  } as const;
};
