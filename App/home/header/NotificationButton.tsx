/*
 * Ties the header's image button to the number of unread notifications in the store, so that the
 * badge follows the store without help from the parent.
 */
import { accessibilityLabels } from '../../design/accessibility/testProps';
import { unreadNotificationCountSelector } from '../../engagement/notificationCenter/notificationCenterSelectors';
import { t } from '../../localisation/i18n';
import { useAppSelector } from '../../shell/store/hooks';
import { ImageButtonWithCountBadge, type ImageButtonWithCountBadgeProps } from './ImageButtonWithCountBadge';

type NotificationButtonProps = Pick<
  ImageButtonWithCountBadgeProps,
  | 'buttonContainerStyle'
  | 'countBadgeContainerStyle'
  | 'countBadgeTextStyle'
  | 'onLongPress'
  | 'onPress'
  | 'source'
>;

/**
 * The caller's props are spread first, so the count, badge flag, test id and spoken name set here
 * win. At a count of 0 the badge goes away.
 */
export function NotificationButton(props: NotificationButtonProps) {
  const count = useAppSelector(unreadNotificationCountSelector);
  return (
    <ImageButtonWithCountBadge
      {...props}
      count={count}
      showCountBadge={count > 0}
      testPropsId={accessibilityLabels.HEADER.NOTIFICATION}
      spokenName={t('notifications')}
    />
  );
}
