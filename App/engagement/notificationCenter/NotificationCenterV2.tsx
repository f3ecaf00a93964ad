/*
 * The notification screen: it fetches the feed, puts a button that marks everything as read into
 * the navigation header, and shows the list or, to a signed-out reader, the login prompt. The
 * unread count from the store decides whether the button is enabled, and the fetched entries go
 * down to the list with the means to fetch them again.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useLayoutEffect } from 'react';
import { View } from 'react-native';
import { accessibilityLabels } from '../../design/accessibility/accessibilityLabels';
import { HeaderTextButton } from '../../design/header/HeaderTextButton';
import { useTakesTaps } from '../../design/widgets/useTakesTaps';
import { t } from '../../localisation/i18n';
import { isLoggedInSelector } from '../../session/sessionSelectors';
import type { RouteParams } from '../../shell/navigation/routeParams';
import { useAppSelector } from '../../shell/store/hooks';
import { LoginView } from './LoginView';
import { NotificationCenterList } from './NotificationCenterList';
import {
  useGetGetStreamNotificationsQuery,
  useMarkAllNotificationAsReadMutation,
} from './notificationCenterApi';
import { DEFAULT_FEED } from './notificationCenterConstants';
import { trackMarkAllAsRead, trackView } from './notificationCenterEvents';
import { unreadNotificationCountSelector } from './notificationCenterSelectors';

export function NotificationCenterV2() {
  const { params } = useRoute<RouteProp<Pick<RouteParams, 'NotificationCenter'>, 'NotificationCenter'>>();
  const navigation = useNavigation();
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const unreadCount = useAppSelector(unreadNotificationCountSelector);
  const [markAllAsRead] = useMarkAllNotificationAsReadMutation();
  // Hooks must run in the same order at each render, so they all stand before the early return for
  // signed-out readers.
  const takesTaps = useTakesTaps();
  const { data, isFetching, refetch } = useGetGetStreamNotificationsQuery(
    { feed: DEFAULT_FEED },
    { refetchOnMountOrArgChange: true },
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: reported once, with the count of the first look
  useEffect(() => {
    trackView(params?.fromScreen ?? '', unreadCount);
  }, []);

  // The header keeps the element it was last given, so the button is set again whenever the count
  // or `takesTaps` changes.
  useLayoutEffect(() => {
    const isDisabled = unreadCount === 0;
    navigation.setOptions({
      headerRight: () => (
        <View pointerEvents={takesTaps ? 'auto' : 'none'}>
          <HeaderTextButton
            disabled={isDisabled}
            handlePressed={() => {
              trackMarkAllAsRead();
              markAllAsRead({ feeds: [DEFAULT_FEED] });
            }}
            nickNameIsEmpty={isDisabled}
            testPropsId={accessibilityLabels.NOTIFICATION_CENTER.MARK_ALL_AS_READ}
            text={t('markAllAsRead')}
            textStyle={{ paddingBottom: 0 }}
          />
        </View>
      ),
    });
  }, [markAllAsRead, navigation, takesTaps, unreadCount]);

  if (!isLoggedIn) return <LoginView />;
  // `data` is undefined until the first answer, and the list needs an array.
  return <NotificationCenterList notifications={data ?? []} isFetching={isFetching} onRefresh={refetch} />;
}
