/*
 * Shows the services as a grid under a random banner, and opens the one pressed. The query's own
 * result holds just the banners; the grid items arrive through the store, where the same request
 * puts them. While the store is empty a notice or a skeleton is shown, and failed requests are
 * repeated with growing pauses as long as the tab is in focus. A route parameter can also name a
 * service to open directly.
 */
import { useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useAppState } from '../../../platform/appState';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { ServiceSkeleton } from '../../design/skeletons';
import { ToastrBar } from '../../design/toast/ToastrBar';
import { LoadNotice } from '../../design/widgets/LoadNotice';
import { UpperShadow } from '../../design/widgets/UpperShadow';
import { useThrottle } from '../../design/widgets/useThrottle';
import { isInternetReachableSelector } from '../../network/networkSelectors';
import { updateInternalDeepLink } from '../../shell/deepLink/deepLinkState';
import { openURL } from '../../shell/navigation/navigation';
import type { RouteParams } from '../../shell/navigation/routeParams';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import { Header } from '../header/Header';
import { searchPlaceholderSelector } from '../homeMenu/homeMenuState';
import { useGetServiceMenuQuery } from './appRemoteConfigApi';
import { ServiceBanner } from './ServiceBanner';
import { ITEM_WIDTH, ServiceMenuItem } from './ServiceMenuItem';
import { type ServiceItem, serviceMenuItemSelector } from './serviceMenuV2State';

/**
 * Feeds both the spacing sums and numColumns. It is the list's key as well, since a FlatList can't
 * change its number of columns without being mounted anew.
 */
const COLUMNS = 4;
const GAP = 18;
const PRESS_PERIOD_MS = 2000;
const FIRST_PAUSE_MS = 5000;
const LONGEST_PAUSE_MS = 60_000;

/** The bottom tab of the service's own offerings. */
export function Services() {
  const navigation = useNavigation();
  const params = useRoute().params as RouteParams['Services'];
  const dispatch = useAppDispatch();
  const { screenSize, style } = useAppDesign(createStyle);
  const menuItems = useAppSelector(serviceMenuItemSelector);
  // Compared with false on purpose: while reachability is still unknown, the skeleton is shown
  // instead of the offline notice.
  const isOffline = useAppSelector(isInternetReachableSelector) === false;
  const searchPlaceholder = useAppSelector(searchPlaceholderSelector);
  const { data: banners, isError, isSuccess, refetch } = useGetServiceMenuQuery();
  // On a screen 390 wide, room is 390 - 288 = 102, the gap stays 18 and each margin is (102 - 54)
  // / 2 = 24. At 360, room is 72, the gap shrinks to 72 / 5 = 14.4 and the margin comes out as
  // 14.4 too.
  const room = screenSize.width - ITEM_WIDTH * COLUMNS;
  // On the narrowest phones all spaces are alike.
  const gap = Math.min(GAP, room / (COLUMNS + 1));
  const horizontalMargin = (room - gap * (COLUMNS - 1)) / 2;

  // A first request that failed would leave the placeholder for good: it is made again, also on a return.
  const isMissing = isError && menuItems.length === 0;
  const isInUse = useAppState() !== 'background';
  // A ref, because the pause must outlive the effect's reruns without causing a render.
  const pauseMs = useRef(FIRST_PAUSE_MS);
  useFocusEffect(
    useCallback(() => {
      // No timer runs in the background or once items are there. When the app becomes active
      // again, isInUse changes and the effect starts a new timer.
      if (!isMissing || !isInUse) return undefined;
      const timer = setTimeout(() => {
        // The pauses run 5, 10, 20, 40 and then 60 seconds. While the repeated request is under
        // way isError is false, which ends this effect; another failure sets it again and starts
        // the next timer with the longer pause.
        pauseMs.current = Math.min(2 * pauseMs.current, LONGEST_PAUSE_MS);
        refetch();
      }, pauseMs.current);
      // Also runs when the tab loses focus, so a hidden tab sends no requests.
      return () => clearTimeout(timer);
    }, [isInUse, isMissing, refetch]),
  );
  // Coming back to the tab asks at once instead of waiting for the timer. addListener returns its
  // own remover, which serves as the effect's cleanup.
  useEffect(
    () =>
      navigation.addListener('focus', () => {
        if (isMissing) refetch();
      }),
    [isMissing, navigation, refetch],
  );

  const targetTitle = params?.targetServiceItem;
  // Depends on menuItems, so a title that arrives before the menu waits here until an item with
  // exactly that title is stored. An unknown title does nothing.
  useEffect(() => {
    const target = targetTitle && menuItems.find(({ title }) => title === targetTitle);
    if (!target) return;
    // The parameter is cleared before leaving; otherwise the next change of menuItems would open
    // the same page again.
    navigation.setParams({ targetServiceItem: undefined } as never);
    navigation.navigate('WebView', { url: target.url });
  }, [menuItems, navigation, targetTitle]);

  // The banner and the grid cells share this one throttled handler. A press is tracked first and
  // then routed: pop-up items go to openURL, the rest are dispatched as an internal deep link.
  const onServiceMenuItemPressed = useThrottle(({ isPopUp, remarks, title, url = '' }: ServiceItem) => {
    Tracker.trackEvent(EVT_CATEGORY.SERVICE_PAGE, EVT_ACTION.TAP_SERVICE_BTN, {
      destination: url,
      item_remark: remarks,
      item_title: title,
    });
    if (isPopUp) openURL(url);
    else dispatch(updateInternalDeepLink(url));
  }, PRESS_PERIOD_MS);

  // Stored items take precedence: once there are any, the grid is shown even when offline or after
  // a failed request, and only the banner waits for isSuccess.
  return (
    <SafeAreaView edges={['top']} style={style.screen}>
      <Header
        navigation={navigation}
        screenName={EVT_CATEGORY.SERVICE_PAGE}
        searchPlaceholder={searchPlaceholder}
        showSearchInput
      />
      <UpperShadow containerStyle={style.content}>
        {menuItems.length === 0 && isOffline && <LoadNotice isOffline />}
        {menuItems.length === 0 && !isOffline && <ServiceSkeleton horizontalMargin={horizontalMargin} />}
        {menuItems.length > 0 && (
          <FlatList
            key={String(COLUMNS)}
            data={menuItems}
            keyExtractor={({ id }) => String(id)}
            numColumns={COLUMNS}
            columnWrapperStyle={{ gap, marginHorizontal: horizontalMargin }}
            contentContainerStyle={style.grid}
            ListHeaderComponent={
              isSuccess ? (
                <ServiceBanner banners={banners} onServiceMenuItemPressed={onServiceMenuItemPressed} />
              ) : (
                <View style={style.noBanner} />
              )
            }
            renderItem={({ item }) => (
              <ServiceMenuItem item={item} onServiceMenuItemPressed={onServiceMenuItemPressed} />
            )}
          />
        )}
      </UpperShadow>
      <ToastrBar containerStyle={style.toast} />
    </SafeAreaView>
  );
}

const createStyle = ({ spacing, theme: { colors, colorScheme } }: AppDesign) =>
  StyleSheet.create({
    screen: {
      flex: 1,
      backgroundColor: colorScheme === 'dark' ? colors.background.L3 : colors.background.L1,
    },
    content: { flex: 1, backgroundColor: colors.background.L0 },
    grid: { rowGap: spacing.m, paddingBottom: spacing.l },
    noBanner: { height: spacing.m },
    toast: { bottom: 0 },
  });
