/*
 * Draws the account settings as one list whose rows depend on the login state and the app
 * configuration, with a logout section for members. Logging out takes two steps: the confirmed
 * choice notes the account id and dispatches the request, and an effect finishes the work when the
 * store says that the member is no longer logged in. A link with the action 'osSetting' makes the
 * screen close at once and hand over to goToSetting.
 */
import { type StaticScreenProps, useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { appConfigSelector } from '../../Config/configSelectors';
import { goToSetting, isInTtsWhitelist } from '../../Config/deviceIdentity';
import { accessibilityLabels } from '../../design/accessibility/testProps';
import { useThemedActionSheet } from '../../design/widgets/useThemedActionSheet';
import { t } from '../../localisation/i18n';
import { authApi } from '../../session/authApi';
import { accountIdSelector, isLoggedInSelector } from '../../session/sessionSelectors';
import { navigateToLoginHandler } from '../../shell/navigation/navigation';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import { SettingsList, type SettingsRow, type SettingsSection } from './SettingsList';

type Props = StaticScreenProps<{ action?: string } | undefined>;

/** Asks first. Once the member is logged out the screen closes. */
function useLogout() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const { showThemedActionSheetWithOptions } = useThemedActionSheet();
  const accountId = useAppSelector(accountIdSelector);
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  // Carries the account id from the confirmation to the effect below. It is a ref because setting
  // it needs no redraw; '' means that no logout is under way.
  const leavingAccountId = useRef('');

  // Runs on mounting and whenever the login state changes. For a reader who arrives logged out the
  // ref is still '', so nothing happens; the event and the closing need an id noted here first.
  useEffect(() => {
    const aid = leavingAccountId.current;
    if (isLoggedIn || !aid) return;
    // Emptied before the rest, so a later run of the effect can't record the same logout or go
    // back a second time.
    leavingAccountId.current = '';
    Tracker.trackEvent(EVT_CATEGORY.SESSION, EVT_ACTION.LOGOUT, { aid });
    navigation.goBack();
  }, [isLoggedIn, navigation]);

  return () => {
    showThemedActionSheetWithOptions(
      {
        title: t('logoutQuestion'),
        options: [t('confirm'), t('cancel')],
        destructiveButtonIndex: 0,
        cancelButtonIndex: 1,
      },
      (choice) => {
        // Index 0 is the confirm option in the list above. Cancel is 1, and any other value ends
        // here too.
        if (choice !== 0) return;
        // Must be noted before the dispatch: the effect runs only after the login state has
        // changed, when the selector may no longer give the id.
        leavingAccountId.current = accountId ?? '';
        dispatch(authApi.endpoints.logout.initiate());
      },
    );
    // Recorded when the question is put, whatever the answer; the event for an actual logout is
    // the one in the effect.
    Tracker.trackEvent(EVT_CATEGORY.SETTING, EVT_ACTION.TAP_LOGOUT);
  };
}

export function AccountSettingsScreen({ route }: Props) {
  const navigation = useNavigation();
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const { account, isTtsEnabled, ttsWhitelist } = useAppSelector(appConfigSelector);
  const logout = useLogout();

  // biome-ignore lint/correctness/useExhaustiveDependencies: only the link that opened the screen counts
  useEffect(() => {
    // Runs once, on mounting. Going back comes first, so this screen is already being left when
    // goToSetting takes over.
    if (route.params?.action !== 'osSetting') return;
    navigation.goBack();
    goToSetting();
  }, []);

  // The order of the steps below sets the order on screen. With everything turned on it is bound
  // accounts, push, video, TTS, dark mode, personal info, account removal.
  const rows: SettingsRow[] = [
    {
      key: 'pushSetting',
      label: t('pushSetting'),
      onPressRow: () => navigation.navigate('NotificationSetting'),
    },
    {
      key: 'videoSetting',
      label: t('videoSetting.page.title'),
      onPressRow: () => navigation.navigate('VideoSetting', { mode: 'page' }),
    },
  ];
  if (isLoggedIn) {
    rows.unshift({
      key: 'boundAccounts',
      label: t('boundAccounts'),
      onPressRow: () => {
        navigation.navigate('BoundAccounts');
        Tracker.trackEvent(EVT_CATEGORY.SETTING, EVT_ACTION.TAP_BIND);
      },
    });
  }
  // Needs both the switch and a match in the whitelist; a missing whitelist counts as an empty
  // one.
  if (isTtsEnabled && isInTtsWhitelist(ttsWhitelist ?? [])) {
    rows.push({
      key: 'ttsSetting',
      label: t('tts.settingTitle'),
      onPressRow: () => navigation.navigate('TTSSetting'),
    });
  }
  rows.push(
    {
      key: 'darkModeSetting',
      label: t('darkModeSetting.title'),
      onPressRow: () => navigation.navigate('DarkModeSetting'),
    },
    {
      key: 'personalInfoSetting',
      label: t('personalInfo'),
      // This row is shown to readers who are logged out as well, so the way to the profile goes
      // through the login handler, which gets the login state and the step to take.
      onPressRow: () => navigateToLoginHandler(navigation, isLoggedIn, () => navigation.navigate('Profile')),
    },
  );
  const { accountDeletionUrl, displayAccountDeletion } = account ?? {};
  if (displayAccountDeletion) {
    rows.push({
      key: 'accountRemoval',
      label: t('account.accountDeletionLabel'),
      // The flag alone decides whether the row is there. The address is checked at the tap, and
      // without one the tap does nothing.
      onPressRow: () => accountDeletionUrl && navigation.navigate('WebView', { url: accountDeletionUrl }),
    });
  }

  const sections: SettingsSection[] = [{ key: 'accountSettings', data: rows, line: 'above' }];
  if (isLoggedIn) {
    sections.push({
      key: 'logout',
      data: [{ key: 'logout', label: t('logout'), onPressRow: logout }],
      line: 'above',
    });
  }
  return (
    <SettingsList
      accessibilityLabel={accessibilityLabels.ACCOUNT_SETTING_SCREEN}
      rowAccessibilityLabel={accessibilityLabels.ACCOUNT_SETTING_ROW}
      sections={sections}
    />
  );
}
