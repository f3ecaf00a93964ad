/*
 * Draws the notification settings: a row for the system's push permission and a switch for sales
 * offers. The first changes nothing in the app itself but leads to the system settings or the
 * permission request. The second writes the reader's wish to the store and to the push service as
 * a tag. Both rows are drawn from the store, so they change when the stored values do.
 */
import { openNotificationSetting } from '../../../platform/hostApp';
import { pushService } from '../../../platform/pushService';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { getDeviceBrand, getOSVersion } from '../../Config/deviceIdentity';
import {
  isPushEnabledSelector,
  isReceiveSalesOffersSelector,
  updateSalesOffersReceiveEnabled,
} from '../../Config/userSetting';
import { accessibilityLabels } from '../../design/accessibility/testProps';
import { t } from '../../localisation/i18n';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import { SettingsList } from '../menu/SettingsList';

const SALES_OFFER_TAG = 'notification_receiveSalesOffer';
/** From this system version on, notifications need the reader's permission. */
const FIRST_VERSION_WITH_PERMISSION = 13;
/** Phones of these makers end apps in the background unless the reader forbids it. */
const BRANDS_WITH_NOTE = /xiaomi|redmi/i;

export function NotificationSettingScreen() {
  const dispatch = useAppDispatch();
  const isPushEnabled = useAppSelector(isPushEnabledSelector);
  const isReceiveSalesOffers = useAppSelector(isReceiveSalesOffersSelector);

  // Asking is of use only while push is off and the system knows the permission; in the other
  // cases the settings page is opened. With push off, version '12' opens the settings and '13'
  // asks. With push on, '14' opens the settings, where it can be turned off.
  const changePush = () => {
    Tracker.trackEvent(EVT_CATEGORY.NOTIFICATION_SETTING, EVT_ACTION.TAP_NOTIFICATION);
    // parseInt keeps the leading whole number, so '13.1' counts as 13 and is not below the limit.
    if (isPushEnabled || Number.parseInt(getOSVersion(), 10) < FIRST_VERSION_WITH_PERMISSION) {
      openNotificationSetting();
    } else {
      pushService.requestPermission(true);
    }
  };

  // The store and the push tag must carry the same wish, so both are written at each change. The
  // tag's value is text, 'true' or 'false'.
  const changeSalesOffers = (isWanted: boolean) => {
    dispatch(updateSalesOffersReceiveEnabled(isWanted));
    pushService.addTag(SALES_OFFER_TAG, String(isWanted));
    Tracker.trackEvent(EVT_CATEGORY.NOTIFICATION_SETTING, EVT_ACTION.TAP_SALES);
  };

  // The sales switch shows the wish and the permission together: with a stored wish of true but
  // push off, it is drawn off and disabled. The wish itself stays in the store, so the switch is
  // on again once push is allowed. The maker's note matches anywhere in the brand name and in any
  // case, so 'Redmi' gets it as well.
  return (
    <SettingsList
      accessibilityLabel={accessibilityLabels.NOTIFICATION_SETTING_SCREEN}
      sections={[
        {
          key: 'notification',
          line: 'below',
          data: [
            {
              key: 'notification switch',
              label: t('pushSetting'),
              description: BRANDS_WITH_NOTE.test(getDeviceBrand()) ? t('pushSettingNote') : undefined,
              rightComponent: 'arrowWithLabel',
              rightLabel: t(isPushEnabled ? 'open' : 'close'),
              onPressRow: changePush,
            },
          ],
        },
        {
          key: 'sales offer',
          data: [
            {
              key: 'sales offer switch',
              label: t('salesOfferPushSetting'),
              isDisabled: !isPushEnabled,
              rightComponent: 'switch',
              switchValue: isReceiveSalesOffers && isPushEnabled,
              onSwitchValueChange: changeSalesOffers,
            },
          ],
        },
      ]}
    />
  );
}
