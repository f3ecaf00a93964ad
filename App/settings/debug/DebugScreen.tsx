/*
 * Builds the debug menu as two sections of rows, one of feature switches and test screens, one of
 * device and session facts. Each section comes from a hook that reads the store while rendering,
 * so a dispatched change comes back through the selectors and redraws the row. Switches keep no
 * state of their own: they show the store's value and dispatch the new one. Rows that reset or
 * crash the app go through a confirm sheet first. Facts too long for a label open
 * CommonInfoScreen, which gets its title and text as route params.
 */
import { useNavigation } from '@react-navigation/native';
import { crashReporter } from '../../../platform/crashReporter';
import { maskSecret } from '../../../platform/maskSecret';
import { isOptimisedEngine } from '../../../platform/scriptEngine';
import { Tracker } from '../../analytics/Tracker';
import { bucketIdSelector } from '../../Config/appSelectors';
import { AppActions } from '../../Config/appState';
import { getBuildConfig } from '../../Config/buildConfig';
import { isCrashButtonVisibleSelector, popUpReviewConfigSelector } from '../../Config/configSelectors';
import { getBuildNumber, getDeviceBrand, getDeviceId } from '../../Config/deviceIdentity';
import { accessibilityLabels } from '../../design/accessibility/testProps';
import { useThemedActionSheet } from '../../design/widgets/useThemedActionSheet';
import {
  setRemainingReviewShownDurationType,
  totalOpenAppDaysSelector,
} from '../../engagement/review/reviewState';
import { resetUserShortcutList } from '../../home/shortcut/shortcutState';
import { t } from '../../localisation/i18n';
import { getLoginTokensFromKeyChain } from '../../session/loginTokenKeychain';
import {
  accountIdSelector,
  refreshTokenSelector,
  userIdSelector,
  userJwtSelector,
} from '../../session/sessionSelectors';
import { uid2AdvertisingTokenSelector } from '../../session/tokens/tokenSelectors';
import { openURL } from '../../shell/navigation/navigation';
import { useAppDispatch, useAppSelector, useAppStore } from '../../shell/store/hooks';
import {
  setDataDebugDialog,
  setShowAdVastUrlToggle,
  setShowApiLogger,
  showAdVastToggleSelector,
  showApiLoggerSelector,
  showDebugDialogSelector,
} from '../debugState';
import { SettingsList, type SettingsRow } from '../menu/SettingsList';
import { getNextBucketId } from './bucketCycle';
import { useDeviceFacts } from './useDeviceFacts';

/**
 * Returns a function that asks before it acts. The caller's onConfirm runs from the sheet's
 * callback, after the user has chosen, and not when the sheet opens.
 */
function useConfirmSheet() {
  const { showThemedActionSheetWithOptions } = useThemedActionSheet();
  return (title: string, onConfirm: () => void) =>
    showThemedActionSheetWithOptions(
      { title, options: [t('confirm'), t('cancel')], destructiveButtonIndex: 0, cancelButtonIndex: 1 },
      (choice) => {
        // The choice is an index into options: 0 is confirm, 1 is cancel. Reordering the options
        // means changing this test and both button indexes with them.
        if (choice === 0) onConfirm();
      },
    );
}

/**
 * Calls its selectors partly inside the array literal and the final condition, so each of them has
 * to run on every render and in the same order. A row that is shown conditionally must still have
 * its hook called unconditionally.
 */
function useFeatureRows(): SettingsRow[] {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const confirm = useConfirmSheet();
  const bucketId = useAppSelector(bucketIdSelector);
  // Without a review config the threshold falls to 0, so a day count of 0 already counts as due.
  const { firstShowDuration = 0 } = useAppSelector(popUpReviewConfigSelector) ?? {};
  // With a threshold of 5 and 3 days of use, 3 >= 5 is false: the switch is off and can be
  // pressed. From 5 days on it is on and disabled.
  const isReviewDue = useAppSelector(totalOpenAppDaysSelector) >= firstShowDuration;

  const rows: SettingsRow[] = [
    {
      key: 'bucket',
      label: 'Bucket',
      rightComponent: 'label',
      rightLabel: bucketId,
      // Each press moves one step round the cycle: "default" gives "00000", and "00004" gives
      // "default" again. The second argument is true for each bucket but "default".
      onPressRow: () => {
        const next = getNextBucketId(bucketId);
        dispatch(AppActions.setBucketId(next, next !== 'default'));
      },
    },
    {
      key: 'review pop up',
      label: 'Review pop up',
      rightComponent: 'switch',
      switchValue: isReviewDue,
      isDisabled: isReviewDue,
      // Works in one direction only. Switching on dispatches the threshold itself as the day
      // count, with 5 as the threshold openAppDays is 5, which is the smallest count that meets
      // the test for isReviewDue.
      onSwitchValueChange: (isOn) => {
        if (!isOn) return;
        dispatch(
          setRemainingReviewShownDurationType({
            durationType: 'firstShowDuration',
            openAppDays: firstShowDuration,
          }),
        );
      },
    },
    {
      key: 'data_event_dialog',
      label: 'Data Events Dialog',
      rightComponent: 'switch',
      switchValue: useAppSelector(showDebugDialogSelector),
      onSwitchValueChange: (isOn) => dispatch(setDataDebugDialog(isOn)),
    },
    {
      key: 'deep_link_demo',
      label: 'DeepLink Demo',
      rightComponent: 'arrow',
      // The URL is looked up at the press, not when the rows are built. The fallback gives openURL
      // a string even if the build config has no such entry.
      onPressRow: () => openURL(getBuildConfig('DEBUG_DEEP_LINK_DEMO_URL') ?? ''),
    },
    {
      key: 'webview_test',
      label: 'WebView Test',
      rightComponent: 'arrow',
      onPressRow: () => navigation.navigate('WebviewTestScreen'),
    },
    {
      key: 'webview_demo',
      label: 'WebView Demo',
      rightComponent: 'arrow',
      onPressRow: () => navigation.navigate('WebView', { url: getBuildConfig('DEBUG_WEB_VIEW_DEMO_URL') }),
    },
    {
      key: 'prompt_message_test',
      label: 'Prompt Message Test',
      rightComponent: 'arrow',
      onPressRow: () => navigation.navigate('PromptMessageTest'),
    },
    {
      key: 'toastr_bar_test',
      label: 'Toast Bar Test',
      rightComponent: 'arrow',
      onPressRow: () => navigation.navigate('ToastrBarTest'),
    },
    {
      key: 'reset_short_cut',
      label: 'Reset Short Cut',
      // The reset is dispatched inside the callback, so cancelling leaves the shortcut list
      // untouched.
      onPressRow: () => confirm('Confirm to reset?', () => dispatch(resetUserShortcutList())),
    },
    {
      key: 'api_logger',
      label: 'Api Logger',
      rightComponent: 'switch',
      switchValue: useAppSelector(showApiLoggerSelector),
      onSwitchValueChange: (isOn) => dispatch(setShowApiLogger(isOn)),
    },
    {
      key: 'adVastUrlDebug',
      label: 'Show AD Vast Url Toggle',
      rightComponent: 'switch',
      switchValue: useAppSelector(showAdVastToggleSelector),
      onSwitchValueChange: (isOn) => dispatch(setShowAdVastUrlToggle(isOn)),
    },
    {
      key: 'splashAdTag',
      label: 'Set Splash AD Tag',
      rightComponent: 'arrow',
      onPressRow: () => navigation.navigate('InputSplashAdTagTest'),
    },
  ];
  // The selector is called in the condition itself and thus on every render; only the push depends
  // on its result. Moving the call into the block would change the number of hooks between
  // renders.
  if (useAppSelector(isCrashButtonVisibleSelector)) {
    rows.push({
      key: 'crashApp',
      label: 'Crash app for crashlytics test',
      onPressRow: () => confirm('Confirm to crash app?', crashReporter.crash),
    });
  }
  return rows;
}

/**
 * Mixes three kinds of rows: info rows open their value on a screen of its own, fact rows show it
 * in the list, and the rest run a test or go to a debug screen.
 */
function useDeviceRows(): SettingsRow[] {
  const navigation = useNavigation();
  const store = useAppStore();
  const facts = useDeviceFacts();

  // A missing value becomes an empty string, since CommonInfoScreen hands displayData straight to
  // a CopyBox, which takes a string. The title travels along because
  // setCommonInfoScreenNavigationOptions reads it from the route params.
  const openInfo = (title: string, value: string | null | undefined) =>
    navigation.navigate('CommonInfoScreen', { title, displayData: value ?? '' });
  // The value is captured at render, so a press opens what the last render saw. An id that arrives
  // later reaches the row with the next render.
  const info = (
    key: string,
    label: string,
    title: string,
    value: string | null | undefined,
  ): SettingsRow => ({
    key,
    label,
    rightComponent: 'arrow',
    onPressRow: () => openInfo(title, value),
  });
  // Has no press handler; the text can be selected in the row instead.
  const fact = (key: string, label: string, value: string): SettingsRow => ({
    key,
    label,
    rightComponent: 'label',
    rightLabel: value,
    selectable: true,
  });

  // Compares the stored login tokens with those of the session and shows only the verdict, so no
  // token reaches the route params.
  async function checkKeychain() {
    const kept = await getLoginTokensFromKeyChain();
    // Read after the keychain has answered, through the store and not a selector, so that the
    // comparison uses the session as it is then and not as it was at the last render.
    const state = store.getState();
    // Both tokens have to be strictly equal; one that differs is enough for "different".
    const isSame =
      kept.userJwt === userJwtSelector(state) && kept.refreshToken === refreshTokenSelector(state);
    // Speaks of the keychain alone. Two missing tokens there give "empty", whatever the session
    // holds, and one token is enough for "not empty".
    const isEmpty = !kept.userJwt && !kept.refreshToken;
    openInfo(
      'Keychain',
      `The tokens of keychain and session are ${isSame ? 'the same' : 'different'}\n${isEmpty ? 'empty' : 'not empty'}`,
    );
  }

  // The selectors called among these rows are hooks too, so no row with one may be made
  // conditional. The UID 2.0 token is masked before it enters its row, and the info screen
  // therefore shows and copies just the masked text.
  return [
    info('deivce id', 'Device ID', 'Device Id', getDeviceId()),
    info('user id', 'User ID', 'User Id', useAppSelector(userIdSelector)),
    info('account id', 'Account ID', 'Account Id', useAppSelector(accountIdSelector)),
    info('oneSignal id', 'OneSignal Player ID', 'OneSignal Id', facts.subscriptionId),
    info('advertising id', 'Advertising ID', 'Advertising ID', facts.advertisingId),
    info(
      'uid2 advertising token',
      'UID 2.0 Advertising Token',
      'UID 2.0 Advertising Token',
      maskSecret(useAppSelector(uid2AdvertisingTokenSelector)),
    ),
    info('Google ADS SDK version', 'Google ADS SDK version', 'Google ADS SDK version', facts.adsSdkVersion),
    {
      key: 'Comment Related token',
      label: 'Comment Related token',
      rightComponent: 'arrow',
      onPressRow: () => navigation.navigate('DebugCommentTokenScreen'),
    },
    fact('build', 'Build number', getBuildNumber()),
    fact('device brand', 'Device Brand', getDeviceBrand()),
    fact('script engine', 'Hermes engine', isOptimisedEngine() ? 'Used' : 'Unused'),
    fact('GMS availability', 'GMS availability', String(facts.isGmsPresent)),
    fact('HMS availability', 'HMS availability', String(facts.isHmsPresent)),
    {
      key: 'syncedSegment',
      label: 'Synced Segment',
      rightComponent: 'arrowWithLabel',
      rightLabel: '',
      onPressRow: () => navigation.navigate('DebugModeSegment'),
    },
    {
      key: 'trackScreenWithParameter',
      label: 'Test track screen with parameter',
      // Sends a screen view named "test" with a campaign parameter and stays on the menu; the
      // outcome is to be looked for where the tracker reports.
      onPressRow: () => Tracker.trackScreenView('test', { itm_campaign: 'test_campaign' }),
    },
    {
      key: 'weChat Test',
      label: 'WeChat Test',
      onPressRow: () => navigation.navigate('DebugModeWeChat'),
    },
    {
      key: 'debugDomainCookie',
      label: 'Test Domain Cookie manipulation',
      onPressRow: () => navigation.navigate('DebugCookieScreen'),
    },
    { key: 'keychain ', label: 'keychain store tokens', onPressRow: checkKeychain },
  ];
}

/** The hidden menu of test switches and device facts. */
export function DebugScreen() {
  // Both row hooks run while the sections prop is built, the feature rows first. They belong to
  // this component's hook order, so neither may be put behind a condition.
  return (
    <SettingsList
      rowAccessibilityLabel={accessibilityLabels.DEBUG_MODE_MENU_ROW}
      sections={[
        { key: 'FeatureConfig', data: useFeatureRows(), line: 'below' },
        { key: 'DeviceInfo', data: useDeviceRows(), line: 'below' },
      ]}
    />
  );
}
