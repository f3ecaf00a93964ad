/*
 * Draws the top settings menu in two sections, one for the account and one for everything else,
 * with some rows depending on the configuration. Rows lead to other screens or, through the
 * helpers in openAppLink, to web pages. The same helpers serve links that open this screen with an
 * action: the screen then goes back and opens the page instead. Those helpers take the whole store
 * state, so it is read at the moment of use and not followed while drawing.
 */
import { type StaticScreenProps, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { appConfigSelector } from '../../Config/configSelectors';
import { accessibilityLabels } from '../../design/accessibility/testProps';
import { useAppDesign } from '../../design/kit';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { accountIdSelector } from '../../session/sessionSelectors';
import { useAppSelector, useAppStore } from '../../shell/store/hooks';
import { openAdEnquiry, openHotline } from './openAppLink';
import { SettingsList, type SettingsRow } from './SettingsList';

type Props = StaticScreenProps<{ action?: string } | undefined>;

/** A link to one of the web pages opens the page in this screen's place. */
function useLinkedPage(action: string | undefined) {
  const navigation = useNavigation();
  const store = useAppStore();
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the link that opened the screen counts
  useEffect(() => {
    // Turns the action into a function: 'adEnquiry' gives openAdEnquiry, while a missing or
    // unlisted action gives undefined, and the screen stays as an ordinary menu.
    const open = { adEnquiry: openAdEnquiry, newsHotline: openHotline }[action ?? ''];
    if (!open) return;
    // Must come before the page is opened. The other way round, going back would act on the page
    // just pushed.
    navigation.goBack();
    open(store.getState());
  }, []);
}

export function SettingsScreen({ route }: Props) {
  const navigation = useNavigation();
  // Gives access to the state without subscribing, so the handlers below see the state at the tap
  // and cause no redraws.
  const store = useAppStore();
  // Only the theme is wanted here, so the style factory makes nothing.
  const { theme } = useAppDesign(() => undefined);
  const { appLinks, memberReferral } = useAppSelector(appConfigSelector);
  const accountId = useAppSelector(accountIdSelector);
  useLinkedPage(route.params?.action);

  // Binds the event category for the rows of this screen. Spreading a missing payload gives {}, so
  // the tracker gets an object either way.
  const track = (action: string, payload?: object) =>
    Tracker.trackEvent(EVT_CATEGORY.ME_SCREEN, action, { ...payload });
  const leftIconTint = theme.colors.typographyAndIcon.P2;

  const accountRows: SettingsRow[] = [
    {
      key: 'settings',
      label: t('accountSettingsScreen'),
      leftIcon: Images.icoSetting,
      leftIconTint,
      onPressRow: () => {
        track(EVT_ACTION.TAP_SETTING);
        navigation.navigate('AccountSettings');
      },
    },
  ];
  // A missing referral configuration hides the row, like a disabled one.
  if (memberReferral?.isMemberReferralEnable) {
    accountRows.push({
      key: 'inviteFriends',
      label: t('inviteFriends'),
      leftIcon: Images.icoFriends,
      leftIconTint,
      onPressRow: () => {
        // The one event here with a payload. The id comes from the selector above and is sent as
        // it is, even when there is none.
        track(EVT_ACTION.ME_SCREEN_TAP_REFERRAL, { accountId });
        navigation.navigate('MemberReferral');
      },
    });
  }

  const otherRows: SettingsRow[] = [
    {
      key: 'about',
      label: t('about'),
      leftIcon: Images.icoAboutUs,
      leftIconTint,
      onPressRow: () => {
        track(EVT_ACTION.TAP_ABOUTUS);
        navigation.navigate('About');
      },
    },
  ];
  if (appLinks?.advertise?.isEnabled) {
    otherRows.push({
      key: 'adInfo',
      label: t('advertising'),
      leftIcon: Images.icoAdInfo,
      leftIconTint,
      // No tracking here, since openAdEnquiry records its own event.
      onPressRow: () => openAdEnquiry(store.getState()),
    });
  }
  // These two rows don't depend on the configuration. The feedback icon gets no tint; its version
  // is picked by the colour scheme instead.
  otherRows.push(
    {
      key: 'hotline',
      label: t('hotline'),
      leftIcon: Images.icoTipOff,
      leftIconTint,
      onPressRow: () => openHotline(store.getState()),
    },
    {
      key: 'feedback',
      label: t('feedback.feedback'),
      leftIcon: theme.colorScheme === 'dark' ? Images.icoFeedbackDark : Images.icoFeedback,
      // Feedback is a navigator of its own, so the form is named as the screen inside it and its
      // params are nested one level deeper.
      onPressRow: () =>
        navigation.navigate('Feedback', { screen: 'FeedbackForm', params: { entrance: 'Me' } }),
    },
  );

  return (
    <SettingsList
      accessibilityLabel={accessibilityLabels.SETTING_SCREEN}
      rowAccessibilityLabel={accessibilityLabels.SETTING_MENU_ROW}
      sections={[
        {
          key: 'accountRelated',
          title: t('memberCenterSections.accountRelated'),
          data: accountRows,
          line: 'below',
        },
        { key: 'others', title: t('memberCenterSections.others'), data: otherRows },
      ]}
    />
  );
}
