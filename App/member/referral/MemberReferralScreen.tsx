/*
 * Invites the member to share a referral link with friends. On entry it goes back if the feature
 * is off, and opens the login if there is no profile. A profile without referral data is updated
 * with no changes to obtain them, and the button shows loading until they arrive. A press shares
 * at once when the member has a phone; otherwise an alert offers to bind one or to go on without.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { Image, ScrollView, StyleSheet, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { APP_GTM_EVENT } from '../../analytics/gtmEvents';
import { screenNames } from '../../analytics/screenNames';
import { Tracker } from '../../analytics/Tracker';
import { getBuildConfig } from '../../Config/buildConfig';
import { memberReferralSelector } from '../../Config/configSelectors';
import { accessibilityLabels, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { openPopUpAlert } from '../../design/popUpAlert/popUpAlertState';
import { ShareButton } from '../../design/widgets/ShareButton';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { useUpdateProfileMutation } from '../../session/membershipApi';
import { accountIdSelector, profileSelector } from '../../session/sessionSelectors';
import { useAppDispatch, useAppSelector, useAppStore } from '../../shell/store/hooks';
import { formattedTextViewParser } from '../../utilities/formattedText';
import { share } from '../../utilities/shareSheet';
import { getReferralAlertPropsByType } from './referralPopUps';

const track = (action: string, payload: Record<string, unknown>) =>
  Tracker.trackEvent(EVT_CATEGORY.MEMBER_REFERRAL_SCREEN, action, payload);

/** Here a member invites friends. */
export function MemberReferralScreen() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const store = useAppStore();
  const { style } = useAppDesign(createStyle);
  const { bottom } = useSafeAreaInsets();
  const config = useAppSelector(memberReferralSelector);
  const profile = useAppSelector(profileSelector);
  const accountId = useAppSelector(accountIdSelector);
  const [updateProfile] = useUpdateProfileMutation();
  // Whether the feature is on; without a config it counts as off.
  const isEnabled = config?.isMemberReferralEnable ?? false;
  // Whether this member's referral data have arrived, unlike isEnabled above, which concerns the
  // feature.
  const enabled = Boolean(profile?.referral);

  // As an effect event it sees the current values without being a dependency, so the checks run on
  // mount and not again when the profile or config changes.
  const enter = useEffectEvent(() => {
    if (!isEnabled) {
      navigation.goBack();
    } else if (!profile) {
      // Handed to the login screen for when it unmounts. A reader who left without logging in
      // would otherwise return to a referral screen that has no profile to work with.
      const loginUnmountAction = () => {
        // Read from the store, because the profile of the enclosing render is still the missing
        // one from before the login.
        if (!profileSelector(store.getState())) navigation.goBack();
      };
      navigation.navigate('Auth', { screen: 'Login', params: { unmountCallback: loginUnmountAction } });
    }
  });
  useEffect(() => enter(), []);

  // The service tells a member's referral link in its answer to any change of the profile.
  const isLinkMissing = isEnabled && profile !== undefined && !enabled;
  // Depends on a boolean and not on the profile object: an answer that changes the profile but
  // brings no referral leaves it true, so the update is not sent in a loop.
  useEffect(() => {
    if (isLinkMissing) updateProfile({});
  }, [isLinkMissing, updateProfile]);

  const shareInvitation = () => {
    const message = t('referral.shareMessage');
    // An empty link is replaced as well as a missing one, so there is an address to share in
    // either case.
    const url = profile?.referral?.link || getBuildConfig('WEBVIEW_BASE_URL');
    // The success event waits for the outcome of the share sheet, while the two events below are
    // tracked whatever the outcome.
    share({ message, url }, ({ success }) => {
      // Can be false here, as the alert lets a member go on without a phone.
      const phoneBinding = Boolean(profile?.phone);
      if (success) track(EVT_ACTION.REFERRAL_SCREEN_REFER_SUCCESS, { accountId, phoneBinding });
    });
    track(EVT_ACTION.REFERRAL_SCREEN_TAP_REFER, { accountId });
    Tracker.trackGtmEvent(APP_GTM_EVENT.SHARE, {
      Content: message,
      ContentID: '',
      ContentType: screenNames.MEMBER_REFERRAL,
    });
  };
  const onPressInvite = () => {
    // shareInvitation goes along as the alert's way to continue, so both paths share and track
    // alike.
    if (profile?.phone) shareInvitation();
    else dispatch(openPopUpAlert(getReferralAlertPropsByType('BindPhoneNumber', shareInvitation)));
  };

  // The bottom padding adds the safe area to the ordinary padding: with a padding of 24 and an
  // inset of 34 it is 58. It comes last in the style array, so it overrides the general padding at
  // the bottom.
  return (
    <ScrollView
      {...testProps(accessibilityLabels.MEMBER_REFERRAL_SCREEN)}
      accessible={false}
      bounces={false}
      contentContainerStyle={[style.content, { paddingBottom: bottom + style.content.padding }]}
      style={style.screen}
    >
      <Image source={Images.invite} style={style.picture} />
      <Text allowFontScaling={false} style={style.title}>
        {t('referral.inviteTitle')}
      </Text>
      <Text allowFontScaling={false} style={style.description}>
        {formattedTextViewParser(
          t('referral.inviteDescription', {
            beingReferPoint: config?.beingReferPointAmount,
            referUserPoint: config?.referUserPointAmount,
          }),
        )}
      </Text>
      <ShareButton
        enabled={enabled}
        isFetching={!enabled}
        label={t('inviteImmediately')}
        labelStyle={style.buttonText}
        loadingColor={style.buttonText.color}
        style={[style.button, !enabled && style.disabledButton]}
        testPropsId={accessibilityLabels.MEMBER_REFERRAL_SHARE}
        url=""
        onPress={onPressInvite}
      />
    </ScrollView>
  );
}

const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.background.L1 },
    content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: spacing.l },
    picture: { width: 276, height: 200, resizeMode: 'contain' },
    title: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.title.H2,
      marginTop: spacing.l,
      textAlign: 'center',
      color: colors.typographyAndIcon.P1,
    },
    description: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B2,
      marginTop: spacing.s,
      marginBottom: spacing.xl,
      textAlign: 'center',
      color: colors.typographyAndIcon.S1,
    },
    button: {
      width: 168,
      height: 40,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 20,
      backgroundColor: colors.button.P1,
    },
    disabledButton: { backgroundColor: colors.stroke.P1 },
    buttonText: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.body.B2,
      color: colors.static.white,
    },
  });
