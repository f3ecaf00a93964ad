/*
 * Draws the About menu as sections for SettingsList. A fixed table of pages is cut down to those
 * that the app configuration enables, and each remaining page becomes a row that opens a WebView
 * and records an event. Below them is the app version, whose row counts taps and at the seventh
 * adds a debug section. That section is built anew in every drawing from the state flag, the build
 * environment and the known phone number.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { getBuildConfig } from '../../Config/buildConfig';
import { appLinksSelector } from '../../Config/configSelectors';
import type { AppLinkName } from '../../Config/defaultAppConfig';
import { getAppVersion } from '../../Config/deviceIdentity';
import { accessibilityLabels } from '../../design/accessibility/testProps';
import { t } from '../../localisation/i18n';
import { membershipApi } from '../../session/membershipApi';
import { NonSocialMethod } from '../../session/sessionState';
import { phoneSelector } from '../../shell/deepLink/deepLinkSelectors';
import { withCommonParams } from '../../shell/deepLink/webLink';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import { SettingsList, type SettingsRow, type SettingsSection } from './SettingsList';

const TAPS_TO_DEBUG = 7;

/**
 * The order here is the order on screen. `link` is the name looked up in the configured app links,
 * while `key` only identifies the row, so the two may differ, as with 'tnc' and 'terms'.
 */
const PAGES: {
  key: string;
  link: AppLinkName;
  labelKey: string;
  category: string;
  action: string;
}[] = [
  {
    key: 'aboutUs',
    link: 'about',
    labelKey: 'about',
    category: EVT_CATEGORY.ME_SCREEN,
    action: EVT_ACTION.TAP_ABOUTUS,
  },
  {
    key: 'ZeloCareer',
    link: 'career',
    labelKey: 'recruitZelo',
    category: EVT_CATEGORY.ABOUT_US,
    action: EVT_ACTION.TAP_RECRUIT,
  },
  {
    key: 'faq',
    link: 'faq',
    labelKey: 'faq',
    category: EVT_CATEGORY.ABOUT_US,
    action: EVT_ACTION.TAP_FAQ,
  },
  {
    key: 'contactUs',
    link: 'contactUs',
    labelKey: 'contactUs',
    category: EVT_CATEGORY.ABOUT_US,
    action: EVT_ACTION.TAP_CONTACTUS,
  },
  {
    key: 'privacy',
    link: 'privacy',
    labelKey: 'privacy',
    category: EVT_CATEGORY.ABOUT_US,
    action: EVT_ACTION.TAP_PRIVACYTERMS,
  },
  {
    key: 'tnc',
    link: 'terms',
    labelKey: 'tnc',
    category: EVT_CATEGORY.ABOUT_US,
    action: EVT_ACTION.TAP_TNC,
  },
];

export function AboutScreen() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const appLinks = useAppSelector(appLinksSelector);
  const phone = useAppSelector(phoneSelector);
  // Nothing sets this back to false, so once shown the debug section stays until the screen is
  // unmounted.
  const [hasDebugSection, setHasDebugSection] = useState(false);
  // Starts anew at every redraw, as it lives in the drawing's own handler.
  let tapCount = 0;

  // A page without an entry in the configuration is dropped just like a disabled one, and while
  // there are no links at all the list is empty. The map keeps the order of the table.
  const pages = PAGES.filter(({ link }) => appLinks?.[link]?.isEnabled).map(
    ({ key, link, labelKey, category, action }): SettingsRow => ({
      key,
      label: t(labelKey),
      onPressRow: () => {
        navigation.navigate('WebView', {
          title: t(labelKey),
          url: withCommonParams(appLinks?.[link]?.link ?? ''),
        });
        Tracker.trackEvent(category, action);
      },
    }),
  );

  const sections: SettingsSection[] = [
    { key: 'aboutUs', data: pages, line: 'below' },
    {
      key: 'appVersion',
      data: [
        {
          key: 'appVersion',
          label: t('appVersion'),
          rightComponent: 'label',
          rightLabel: getAppVersion(),
          selectable: true,
          // Taps 1 to 6 only raise the count, and the 7th matches and sets the state. If the
          // screen is redrawn after, say, 4 taps, the row gets a new handler that counts from 0,
          // so all seven must fall within one drawing.
          onPressRow: () => {
            tapCount += 1;
            if (tapCount === TAPS_TO_DEBUG) setHasDebugSection(true);
          },
        },
      ],
      line: 'below',
    },
  ];
  if (hasDebugSection) {
    const data: SettingsRow[] = [
      {
        key: 'debugMode',
        label: t('debug.debugMode'),
        rightComponent: 'arrow',
        onPressRow: () => navigation.navigate('DebugMode'),
      },
    ];
    // Both conditions must hold: any environment other than 'production', and a phone to show.
    // Otherwise the debug section has its one row.
    if (getBuildConfig('ENV') !== 'production' && phone) {
      data.push({
        key: 'unbindPhone',
        label: `User Phone: ${phone.nationalNumber}`,
        rightComponent: 'label',
        rightLabel: 'Unbind',
        selectable: true,
        onPressRow: () =>
          dispatch(membershipApi.endpoints.unbindLogin.initiate({ method: NonSocialMethod.phone })),
      });
    }
    // Pushed after the fixed sections, so the debug options come last.
    sections.push({ key: 'debugOptions', data, line: 'below' });
  }
  return (
    <SettingsList
      accessibilityLabel={accessibilityLabels.ABOUT_US_SCREEN}
      rowAccessibilityLabel={accessibilityLabels.ABOUT_US_ROW}
      sections={sections}
    />
  );
}
