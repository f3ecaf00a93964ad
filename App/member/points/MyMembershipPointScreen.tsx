/*
 * Shows the member's balance, the way to the manual and the latest transactions. On opening, a
 * layout effect resets the points state and the focus effect then starts the load, whose outcome
 * the screen reads from the store rather than from the query hook. Both effects depend on the
 * account id, so another login while the screen is open clears the old figures and loads new ones.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useLayoutEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { isPointSystemEnableSelector } from '../../Config/appSelectors';
import { accessibilityLabels, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { ToastrBar } from '../../design/toast/ToastrBar';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { accountIdSelector } from '../../session/sessionSelectors';
import { updateInternalDeepLink } from '../../shell/deepLink/deepLinkState';
import { withCommonParams } from '../../shell/deepLink/webLink';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import { BalancePanel } from './BalancePanel';
import { useLazyGetMyMembershipPointQuery } from './currencyApi';
import { LinkRow } from './LinkRow';
import { myPointStateSelector, resetMyMembershipPoint } from './myMembershipPointState';
import { PointBanner } from './PointBanner';
import { myPointBannerManualSelector, myPointInstructionManualSelector } from './pointConfig';
import { TransactionsArea } from './TransactionsArea';

const track = (action: string, accountId?: string) =>
  Tracker.trackEvent(EVT_CATEGORY.MY_POINT_BALANCE_VIEW, action, { accountId });

/** The member's points and what became of the last ones. */
export function MyMembershipPointScreen() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const { style } = useAppDesign(createStyle);
  const accountId = useAppSelector(accountIdSelector);
  const isPointSystemEnable = useAppSelector(isPointSystemEnableSelector);
  const banner = useAppSelector(myPointBannerManualSelector);
  const manual = useAppSelector(myPointInstructionManualSelector);
  const points = useAppSelector(myPointStateSelector);
  const [getMyMembershipPoint] = useLazyGetMyMembershipPointQuery();

  // Nothing of an earlier visit may show.
  useLayoutEffect(() => {
    // Layout effects run before ordinary effects, so the reset comes before the load that
    // useFocusEffect starts. In the other order it could wipe the state of a request already under
    // way.
    dispatch(resetMyMembershipPoint());
    // Runs on unmount, whichever way the screen is left, and also when the account id changes; it
    // reports the id that the effect started with.
    return () => track(EVT_ACTION.TAP_BACK, accountId);
  }, [accountId, dispatch]);

  // Must keep its identity between renders, because useFocusEffect runs again for each new
  // callback; an inline function would load after every render. The braces matter too: returning
  // the query's promise would hand the focus effect something that is not a cleanup function. The
  // same function serves as the retry of the transactions area.
  const load = useCallback(() => {
    if (isPointSystemEnable && accountId) getMyMembershipPoint();
  }, [accountId, getMyMembershipPoint, isPointSystemEnable]);
  useFocusEffect(load);

  const bindPhone = () => {
    track(EVT_ACTION.TAP_BINDPHONE, accountId);
    const params = {
      isAuthenticateAction: false,
      originateFromView: EVT_CATEGORY.MY_POINT_BIND_PHONE_VIEW,
    };
    navigation.navigate('Auth', { screen: 'LoginWithPhoneNumber', params });
  };
  // Opens the manual inside the app, whereas the banner's link goes through the deep link state.
  const openManual = () =>
    navigation.navigate('WebView', { title: t('pointUserManual'), url: withCommonParams(manual.link) });

  // Setting accessible to false after the testProps spread overrides any value from there, so that
  // the contents stay reachable one by one for screen readers. The bottom inset is padding inside
  // the scroll content, which lets the last row scroll clear of the screen edge.
  return (
    <View style={style.screen}>
      <ScrollView
        {...testProps(accessibilityLabels.POINT_BALANCE_SCREEN)}
        accessible={false}
        contentContainerStyle={{ paddingBottom: bottom }}
      >
        {banner.isEnabled && <PointBanner onPress={() => dispatch(updateInternalDeepLink(banner.link))} />}
        <BalancePanel {...points} />
        {manual.isEnabled && (
          <LinkRow icon={Images.articleScore} title={t('howToGetMorePoints')} onPress={openManual} />
        )}
        <TransactionsArea onBindPhone={bindPhone} onRetry={load} />
      </ScrollView>
      <ToastrBar />
    </View>
  );
}

const createStyle = ({ theme: { colors } }: AppDesign) =>
  StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.background.L0 } });
