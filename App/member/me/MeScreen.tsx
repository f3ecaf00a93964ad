/*
 * Assembles the member page from four sections in one scroll view, with a small header that
 * unfolds over it as the large one scrolls away. The store supplies login state, profile,
 * configured tiles and services, while useMeActions supplies the callbacks for the sections. The
 * header reports its layout back here, and those measurements together with the scroll offset
 * drive the small header's height and opacity. Points are requested for a logged-in member,
 * requested again on return to the page after an error, and reset when the page unmounts.
 */
import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { isPointSystemEnableSelector } from '../../Config/appSelectors';
import { accessibilityLabels, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { ToastrBar } from '../../design/toast/ToastrBar';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { accountIdSelector, isLoggedInSelector, profileSelector } from '../../session/sessionSelectors';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import { useLazyGetMyMembershipPointQuery } from '../points/currencyApi';
import { myPointStateSelector, resetMyMembershipPoint } from '../points/myMembershipPointState';
import type { MemberLayout } from './AuthorHeader';
import { AuthorSmallHeader } from './AuthorSmallHeader';
import { MeGeneralItem } from './MeGeneralItem';
import { MeHeader } from './MeHeader';
import { MeOperationItem } from './MeOperationItem';
import { MeServiceItem } from './MeServiceItem';
import { trackView } from './meEvents';
import {
  GENERAL_ITEMS,
  ME_SCREEN_FLAT_LIST_ITEMS,
  MeScreenItems,
  meOperationItemsSelector,
  meServiceItemsSelector,
  OPERATION_ITEMS_MAP,
  SERVICE_MATERIALS_MAP,
} from './meItems';
import { useMeActions } from './useMeActions';

/** The reader's own page. */
export function MeScreen() {
  const dispatch = useAppDispatch();
  const { style, theme } = useAppDesign(createStyle);
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const profile = useAppSelector(profileSelector);
  const accountId = useAppSelector(accountIdSelector);
  const isPointSystemEnable = useAppSelector(isPointSystemEnableSelector);
  const operationItems = useAppSelector(meOperationItemsSelector);
  const serviceItems = useAppSelector(meServiceItemsSelector);
  // Read only when the page gains focus, to decide on another attempt.
  const { hasError: hasPointError } = useAppSelector(myPointStateSelector);
  // One bundle feeds both headers and the lists. The small header gets openProfile as its
  // navigateToEditProfile; that prop stands after the spread and so replaces the one in the
  // bundle.
  const actions = useMeActions();
  const [getMyMembershipPoint] = useLazyGetMyMembershipPointQuery();

  // The initialiser runs once, so the same animated value lives as long as the page. A new value
  // on each render would lose the scroll offset.
  const [scrollY] = useState(() => new Animated.Value(0));
  // Writes the vertical offset straight into scrollY without rendering the page again. The native
  // driver is off because it can't animate height, which the small header needs.
  const [onScroll] = useState(() =>
    Animated.event([{ nativeEvent: { contentOffset: { y: scrollY } } }], { useNativeDriver: false }),
  );
  // Height of the measured header container; 0 until the first layout.
  const [imageHeaderHeight, setImageHeaderHeight] = useState(0);
  // Undefined until the nickname has been measured, which keeps the small header out of the tree
  // until then.
  const [nicknamePositionY, setNicknamePositionY] = useState<number>();

  // The view is tracked on mount, not on each focus. The cleanup likewise runs on unmount, so
  // moving to another screen while this one stays mounted keeps the points.
  useEffect(() => {
    trackView();
    return () => {
      dispatch(resetMyMembershipPoint());
    };
  }, [dispatch]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another member has other points
  useEffect(() => {
    // Guests send no request, nor does anyone while the point system is disabled. Logging in or
    // enabling the system later runs the effect again and sends it then.
    if (isLoggedIn && isPointSystemEnable) getMyMembershipPoint();
  }, [accountId, getMyMembershipPoint, isLoggedIn, isPointSystemEnable]);

  const isFocused = useIsFocused();
  // An effect event sees the latest error and login state without making them dependencies. As
  // dependencies they would run the effect on every new error, and a request that keeps failing
  // would be repeated while the page stays open.
  const retryPoints = useEffectEvent(() => {
    if (hasPointError && isLoggedIn && isPointSystemEnable) getMyMembershipPoint();
  });
  // Runs on mount and whenever focus changes, but acts only when the page has focus. A failed
  // request is thus tried once per visit.
  useEffect(() => {
    if (isFocused) retryPoints();
  }, [isFocused]);

  // Takes the container's height from the layout event and then measures the nickname, whose
  // result arrives later through a callback. With a container of 160 and a nickname of 24, the two
  // stored values are 160 and 184. Without a nickname the second value keeps what it had.
  const handleOnLayout = ({ container, nickname }: MemberLayout) => {
    const { height } = container.nativeEvent.layout;
    setImageHeaderHeight(height);
    nickname?.measure((_x, _y, _width, nameHeight = 0) => setNicknamePositionY(height + nameHeight));
  };

  // The type demands an entry for each listed section, so a new section can't be forgotten here.
  // The order on the page comes from ME_SCREEN_FLAT_LIST_ITEMS, not from this object. For guests
  // the operations entry is false, which leaves an empty view. A service without a banner of its
  // own gets the default one.
  const sections: Record<(typeof ME_SCREEN_FLAT_LIST_ITEMS)[number], ReactNode> = {
    [MeScreenItems.Header]: <MeHeader {...actions} handleOnLayout={handleOnLayout} />,
    [MeScreenItems.Operations]: isLoggedIn && (
      <View style={style.operations}>
        {operationItems.map((item, index) => (
          <MeOperationItem
            key={item.title}
            index={index}
            isDarkMode={theme.colorScheme === 'dark'}
            isLastItem={index === operationItems.length - 1}
            item={item}
            material={OPERATION_ITEMS_MAP[item.key]}
            onPressCallback={actions.onPressOperationItem}
          />
        ))}
      </View>
    ),
    [MeScreenItems.Services]: (
      <View style={style.services}>
        <Text maxFontSizeMultiplier={1.5} style={style.sectionTitle}>
          {t('otherServices')}
        </Text>
        {serviceItems.map((item) => (
          <MeServiceItem
            key={item.key}
            backgroundImage={SERVICE_MATERIALS_MAP[item.key] ?? Images.serviceBanner.default}
            item={item}
            onPressCallback={actions.onPressServiceItem}
          />
        ))}
      </View>
    ),
    [MeScreenItems.General]: GENERAL_ITEMS.map((item) => (
      <MeGeneralItem
        key={item.key}
        item={item}
        onPressCallback={actions.onPressGeneralItem}
        styles={style.generalItem}
      />
    )),
  };

  // With 160 and 184 measured, an offset of 172 is halfway, so the small header is 80 high with an
  // opacity of 0.5. Clamping holds it at 0 before 160 and at full size after 184; otherwise the
  // height would turn negative near the top. The fallback 0 never reaches interpolate, because the
  // header is rendered only with a nonzero position.
  const range = { inputRange: [imageHeaderHeight, nicknamePositionY ?? 0], extrapolate: 'clamp' as const };
  return (
    <SafeAreaView edges={['top']} style={style.screen}>
      <View style={style.page}>
        <Animated.ScrollView
          {...testProps(accessibilityLabels.ME_SCREEN.SCREEN)}
          accessible={false}
          contentContainerStyle={style.content}
          scrollEventThrottle={16}
          onScroll={onScroll}
        >
          {ME_SCREEN_FLAT_LIST_ITEMS.map((section) => (
            <View key={section}>{sections[section]}</View>
          ))}
        </Animated.ScrollView>
        {Boolean(nicknamePositionY) && isLoggedIn && profile && (
          <Animated.View
            style={[
              style.smallHeader,
              {
                height: scrollY.interpolate({ ...range, outputRange: [0, imageHeaderHeight] }),
                opacity: scrollY.interpolate({ ...range, outputRange: [0, 1] }),
              },
            ]}
          >
            <AuthorSmallHeader {...actions} author={profile} navigateToEditProfile={actions.openProfile} />
          </Animated.View>
        )}
      </View>
      <ToastrBar containerStyle={style.toast} />
    </SafeAreaView>
  );
}

/**
 * The small header lies over the scroll view, so its changing height doesn't move the content.
 * Hidden overflow clips its row while the height is still growing.
 */
const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.background.L2 },
    page: { flex: 1, backgroundColor: colors.background.L0 },
    content: { paddingBottom: spacing.l },
    operations: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      marginTop: spacing.l,
      marginHorizontal: spacing.m,
    },
    services: { marginTop: spacing.l, marginHorizontal: spacing.m, marginBottom: spacing.s },
    sectionTitle: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.title.H4,
      marginBottom: spacing.s,
      color: colors.typographyAndIcon.P1,
    },
    generalItem: { marginHorizontal: spacing.m },
    smallHeader: {
      position: 'absolute',
      top: 0,
      left: 0,
      right: 0,
      overflow: 'hidden',
      backgroundColor: colors.background.L2,
    },
    toast: { bottom: 0 },
  });
