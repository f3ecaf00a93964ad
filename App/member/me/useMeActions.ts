/*
 * Gathers the press handlers of the Me tab into one hook, where most handlers pair a move with
 * click tracking. The store values are read during render, so a handler works with the login
 * state, account id and FAQ link of that render. Some presses go straight to a named screen;
 * shortcuts without a screen of their own, and service items, put their url into the deep link
 * state instead.
 */
import { useNavigation } from '@react-navigation/native';
import { screenNames } from '../../analytics/screenNames';
import { appLinkSelector } from '../../Config/appSelectors';
import type { MeItemConfig } from '../../Config/defaultAppConfig';
import { t } from '../../localisation/i18n';
import { accountIdSelector, isLoggedInSelector } from '../../session/sessionSelectors';
import { updateInternalDeepLink } from '../../shell/deepLink/deepLinkState';
import { withCommonParams } from '../../shell/deepLink/webLink';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import { trackOnClickEvent, trackOpenedLink } from './meEvents';
import {
  GENERAL_OPERATIONS,
  type GeneralItem,
  MEMBER_OPERATIONS,
  meAccountIdPlaceholderSelector,
  trackButtonLabels,
} from './meItems';

const { MY_ACCOUNT } = screenNames;

/** Where everything on the Me tab leads. */
export function useMeActions() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const accountId = useAppSelector(accountIdSelector);
  const accountIdPlaceholder = useAppSelector(meAccountIdPlaceholderSelector);
  const faqLink = useAppSelector(appLinkSelector('faq'));

  // Without a login this goes nowhere, so callers need no check of their own.
  const openProfile = () => {
    if (isLoggedIn) navigation.navigate('Profile');
  };

  return {
    openProfile,
    navigateToEditProfile() {
      openProfile();
      trackOnClickEvent({ button: 'edit_profile', ui_label: 'profile_card' });
    },
    onPressMemberPoint() {
      navigation.navigate('MyMembershipPoint');
      trackOnClickEvent({ button: 'points', ui_label: 'profile_card' });
    },
    onPressLogin() {
      navigation.navigate('Auth', { screen: 'Login', params: {} });
      trackOnClickEvent({ button: 'login', ui_label: 'welcome_card' });
    },
    onPressSearch() {
      navigation.navigate('UniversalSearch', { screenName: MY_ACCOUNT });
      trackOnClickEvent({ button: 'search' });
    },
    onPressNotification() {
      navigation.navigate('NotificationCenter', { fromScreen: MY_ACCOUNT });
      trackOnClickEvent({ button: 'notification_centre' });
    },

    onPressOperationItem({ key = '', url = '' }: Partial<MeItemConfig>) {
      // The account id is passed through a function because a plain replacement string would have
      // its $ patterns interpreted. With placeholder 'ID' and account '7', 'a?m=ID' becomes
      // 'a?m=7'; without an account the placeholder becomes empty text. An empty placeholder is
      // skipped, since replacing '' would put the id at the front of the url.
      const link = accountIdPlaceholder ? url.replace(accountIdPlaceholder, () => accountId ?? '') : url;
      // Comes before the switch so that an item leading nowhere still counts as a click. A key
      // without a tracking label is reported as itself.
      trackOnClickEvent({
        button: trackButtonLabels[key] ?? key,
        destination: link,
        ui_label: 'shortcut',
      });
      switch (key) {
        case MEMBER_OPERATIONS.BOOK_MARK:
          navigation.navigate('Bookmark');
          break;
        case MEMBER_OPERATIONS.COUPON:
          trackOpenedLink(url);
          navigation.navigate('CouponV2', { goToMyCoupon: url });
          break;
        case MEMBER_OPERATIONS.WALLET:
          navigation.navigate('WalletV2', {});
          break;
        default:
          // An item with neither a screen of its own nor a url ends here, so no empty link is
          // dispatched.
          if (!link) return;
          trackOpenedLink(link);
          dispatch(updateInternalDeepLink(link));
      }
    },

    onPressServiceItem({ key, url = '' }: Partial<MeItemConfig> & Pick<MeItemConfig, 'key'>) {
      trackOnClickEvent({ button: key, destination: url, ui_label: 'service_card' });
      trackOpenedLink(url);
      dispatch(updateInternalDeepLink(url));
    },

    onPressGeneralItem({ key }: GeneralItem) {
      if (key === GENERAL_OPERATIONS.SETTINGS) {
        navigation.navigate('Settings');
        trackOnClickEvent({ button: 'setting' });
      } else if (faqLink) {
        // Whatever is not the settings item is taken for the FAQ. Without a configured link the
        // press does nothing and is not tracked.
        navigation.navigate('WebView', { title: t('faq'), url: withCommonParams(faqLink) });
        trackOnClickEvent({ button: 'faq' });
      }
    },
  };
}
