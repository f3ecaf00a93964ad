/*
 * Lists the member's phone and email in one section and the social logins in another. Contact rows
 * open screens of the Auth stack, while social rows carry switches that call the bind and unbind
 * mutations. What is shown comes from the session store, so the rows change when the store does
 * and not at the tap itself. The two row hooks build the data, and the screen only arranges it and
 * decides whether Google appears.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { showAlert } from '../../../platform/alert';
import { hasGms } from '../../Config/deviceIdentity';
import { accessibilityLabels } from '../../design/accessibility/testProps';
import { type AppDesign, ThemedSwitch, useAppDesign } from '../../design/kit';
import { useTakesTaps } from '../../design/widgets/useTakesTaps';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { googleSignOut, hasBound } from '../../session/memberRules';
import { useBindSocialLoginMutation, useUnbindLoginMutation } from '../../session/membershipApi';
import {
  accessTokenSelector,
  isLoggedInSelector,
  loggedInEmailSelector,
  loggedInPhoneSelector,
  loginsSelector,
} from '../../session/sessionSelectors';
import { SocialMethod } from '../../session/sessionState';
import { SettingsList, type SettingsRow } from '../../settings/menu/SettingsList';
import { useAppSelector } from '../../shell/store/hooks';
import { signInWithFacebook, signInWithGoogle } from '../socialSignIn/socialSignIn';

const { facebook, google } = SocialMethod;
const NONE = '-';

/** The ways in which the member can log in. */
export function BoundAccountsScreen() {
  // Starts as false, so the Google row stays hidden until the check has answered yes.
  const [hasGoogleServices, setHasGoogleServices] = useState(false);
  useEffect(() => {
    // The second handler swallows a failed check: the row then stays hidden and no unhandled
    // rejection is raised.
    hasGms().then(setHasGoogleServices, () => undefined);
  }, []);

  const contacts = useContactRows();
  // Both social rows are built on each render and the Google one is left out further down, because
  // a hook must not be called conditionally.
  const socials = useSocialRows();
  const takesTaps = useTakesTaps();
  return (
    <SettingsList
      accessibilityLabel={accessibilityLabels.ACCOUNT_SETTING.BOUND_ACCOUUNT_SCREEN}
      rowAccessibilityLabel="boundAccount"
      sections={[
        { key: 'bindedContacts', data: contacts, line: 'below' },
        {
          key: 'bindedSocials',
          data: hasGoogleServices ? [socials.facebook, socials.google] : [socials.facebook],
          line: 'below',
        },
      ]}
      takesTaps={takesTaps}
    />
  );
}

function useContactRows(): SettingsRow[] {
  const { style, theme } = useAppDesign(createStyle);
  const navigation = useNavigation();
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const email = useAppSelector(loggedInEmailSelector);
  const phone = useAppSelector(loggedInPhoneSelector);
  const leftIconTint = theme.colorScheme === 'dark' ? theme.colors.typographyAndIcon.P1 : undefined;

  // The value is repeated in the accessibility label so that it is part of the row's spoken name.
  // Cutting in the middle keeps both ends of a long address visible.
  const createRow = (label: string, value: string) => ({
    label,
    accessibilityLabel: `${label} ${value}`,
    leftIconTint,
    overrideLabelStyle: style.label,
    rightComponent: (
      <Text allowFontScaling={false} ellipsizeMode="middle" numberOfLines={1} style={style.value}>
        {value}
      </Text>
    ),
  });
  // Falsy when there is no phone, when it is unverified or when it has no number; the row then
  // shows the dash. Country code 852 with number 12345678 reads "852 12345678", and without a code
  // filter drops the gap as well.
  const number = phone?.isVerified && phone.nationalNumber;
  // Logged out, the rows get no press handler. changeBindEmail makes BindEmailScreen go back once
  // the new address is verified, and not run the redirect that follows a login.
  return [
    {
      ...createRow(
        t('bindedPhoneNumber'),
        number ? [phone.countryCode, number].filter(Boolean).join(' ') : NONE,
      ),
      key: 'phone',
      leftIcon: Images.icoMobile,
      onPressRow: isLoggedIn
        ? () => navigation.navigate('Auth', { screen: 'LoginWithPhoneNumber' })
        : undefined,
    },
    {
      ...createRow(t('bindedEmailAddress'), (email?.isVerified && email.address) || NONE),
      key: 'email',
      leftIcon: Images.icoEmail,
      onPressRow: isLoggedIn
        ? () => navigation.navigate('Auth', { screen: 'LoginWithEmail', params: { changeBindEmail: true } })
        : undefined,
    },
  ];
}

/** A switch turns only when the service has bound or unbound the account. */
function useSocialRows(): Record<'facebook' | 'google', SettingsRow> {
  // The switches depend on the token itself, whereas the contact rows depend on the login state.
  const hasAccessToken = Boolean(useAppSelector(accessTokenSelector));
  // Without a list of logins, both switches are worked out from an empty one.
  const logins = useAppSelector(loginsSelector) ?? [];
  const [bindSocialLogin] = useBindSocialLoginMutation();
  const [unbindLogin] = useUnbindLoginMutation();

  // The token that Facebook hands over goes straight into the binding request. A failed sign-in
  // ends in an alert that carries the error text.
  const bindFacebook = () =>
    signInWithFacebook((accessToken) => bindSocialLogin({ accessToken, method: facebook })).catch((error) =>
      showAlert(t('boundAccountSignInError', { error: String(error) })),
    );
  const bindGoogle = async () => {
    // An account that Google still remembers would be taken without asking.
    await googleSignOut();
    await signInWithGoogle((_user, accessToken) => bindSocialLogin({ accessToken, method: google }));
  };

  // The position is derived from the stored logins on each render, and no copy is kept here that
  // could drift away from them.
  const createSwitch = (label: string, method: SocialMethod, bind: () => void) => (
    <ThemedSwitch
      accessibilityLabel={label}
      disabled={!hasAccessToken}
      value={hasBound(logins, method)}
      onValueChange={(isOn) => {
        // Turning on first needs a sign-in with the provider, since binding sends its token.
        // Turning off needs only the method.
        if (isOn) bind();
        else unbindLogin({ method });
      }}
    />
  );
  // The property names serve the screen, which picks the rows by them; the row keys are the
  // SocialMethod values.
  return {
    facebook: {
      key: facebook,
      label: t('bindedFacebook'),
      leftIcon: Images.facebookIcon,
      rightComponent: createSwitch(t('bindedFacebook'), facebook, bindFacebook),
    },
    google: {
      key: google,
      label: t('bindedGoogle'),
      leftIcon: Images.googleIcon,
      rightComponent: createSwitch(t('bindedGoogle'), google, bindGoogle),
    },
  };
}

/**
 * The width is taken from the shorter side, so it is the same in portrait and landscape: a 360 by
 * 800 screen allows 162.
 */
const createStyle = ({ screenSize, spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    label: { marginRight: spacing.xs },
    value: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B2,
      maxWidth: Math.min(screenSize.width, screenSize.height) * 0.45,
      color: colors.typographyAndIcon.S1,
    },
  });
