/*
 * Shows one row per event session and asks for more pages as the member scrolls. The screen only
 * dispatches requests: the sagas work out which page is next from the pages in the store, and the
 * selectors here turn those pages into rows and into the answer whether the list is complete.
 * First load, scrolling and retry therefore send the same action. Leaving the screen or changing
 * account resets the pages.
 */
import { useNavigation } from '@react-navigation/native';
import { createSelector } from '@reduxjs/toolkit';
import dayjs from 'dayjs';
import uniqBy from 'lodash/uniqBy';
import { useLayoutEffect, useState } from 'react';
import { FlatList, Image, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { RefreshControl } from '../../../platform/refreshControl';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { LoadNotice } from '../../design/widgets/LoadNotice';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { isInternetReachableSelector } from '../../network/networkSelectors';
import { accountIdSelector } from '../../session/sessionSelectors';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import type { RootState } from '../../shell/store/rootState';
import { findNextTickets } from './nextTickets';
import { OrderItem } from './OrderItem';
import { TicketsActions } from './ticketingState';

/**
 * Pages are joined in load order, and the first entry for a session wins: pages [a, b] and [b, c]
 * give a, b, c. This keeps the row keys unique. The result is memoised on the list of pages, so a
 * change of the fetching flag alone gives the same array.
 */
const ordersSelector = createSelector(
  ({ ticketing }: RootState) => ticketing.tickets.ticketsByUser,
  (pages) =>
    uniqBy(
      pages.toArray().flatMap(({ data }) => data),
      'sessionId',
    ),
);

/** Only then is it known that a member has no tickets. */
const isCompleteSelector = createSelector(
  ({ ticketing }: RootState) => ticketing.tickets.ticketsByUser,
  (pages) => findNextTickets(pages.toArray()) === undefined,
);

function NoTickets() {
  const { style } = useAppDesign(createStyle);
  return (
    <View style={style.empty}>
      <Image source={Images.iconTicketBlank} style={style.picture} />
      <Text maxFontSizeMultiplier={1.5} style={style.text}>
        {t('noTicket')}
      </Text>
    </View>
  );
}

/** The event sessions that the member has tickets for, those to come first. */
export function MyTicketOrdersScreen({ pageSize = 10 }: { pageSize?: number }) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const { style } = useAppDesign(createStyle);
  const accountId = useAppSelector(accountIdSelector);
  const items = useAppSelector(ordersSelector);
  const isComplete = useAppSelector(isCompleteSelector);
  const isFetching = useAppSelector(({ ticketing }) => ticketing.tickets.fetchingTicketsByUser);
  // Only an explicit `false` counts as offline; while reachability is unknown, the screen behaves
  // as if online.
  const isOffline = useAppSelector(isInternetReachableSelector) === false;
  // Fixed for as long as the screen is mounted, so every page is cut at the same moment. If it
  // were worked out anew after midnight, sessions would change sides and the counts to skip would
  // no longer fit.
  const [startOfToday] = useState(() => dayjs().startOf('day').toISOString());

  const fetchContent = () => dispatch(TicketsActions.ticketsByUserRequest(startOfToday, pageSize));

  // A layout effect runs before the first paint, so the fetching flag is already set and the empty
  // view doesn't flash up. The cleanup also runs before the effect runs again, so another account
  // or page size starts from an empty list.
  useLayoutEffect(() => {
    if (accountId) dispatch(TicketsActions.ticketsByUserRequest(startOfToday, pageSize));
    return () => {
      dispatch(TicketsActions.resetTicketsByUser());
    };
  }, [accountId, dispatch, pageSize, startOfToday]);

  // The reset has to come first: with the old pages still in the store, the request would load the
  // page after them instead of the first one.
  const onRefresh = () => {
    dispatch(TicketsActions.resetTicketsByUser());
    fetchContent();
  };
  // One instant serves all rows of a render. A session without an end gives NaN, for which the
  // comparison is false, so it isn't shown as expired.
  const now = Date.now();
  // The empty view is hidden while an online load runs, so an incomplete list that reaches it
  // means that a load failed. Without an account nothing is requested, and that doesn't count as a
  // failure.
  const hasFailed = accountId !== undefined && !isComplete;
  const emptyView =
    isOffline || hasFailed ? <LoadNotice isOffline={isOffline} onRetry={fetchContent} /> : <NoTickets />;
  return (
    <FlatList
      contentContainerStyle={[style.content, { paddingBottom: bottom }]}
      data={items}
      keyExtractor={({ sessionId }) => sessionId}
      ListEmptyComponent={isFetching && !isOffline ? null : emptyView}
      onEndReached={() => {
        // A new request would take the place of the one under way.
        if (items.length > 0 && !isFetching) fetchContent();
      }}
      onEndReachedThreshold={0.5}
      refreshControl={
        <RefreshControl
          colors={[style.refresh.color]}
          progressBackgroundColor={style.refresh.backgroundColor}
          refreshing={isFetching && !isOffline}
          onRefresh={onRefresh}
        />
      }
      renderItem={({ item, index }) => (
        <OrderItem
          item={item}
          isExpired={now > dayjs(item.end ?? Number.NaN).valueOf()}
          isLastItem={index === items.length - 1}
          onPressItem={({ sessionId }) => navigation.navigate('MyTicketsScreen', { sessionId })}
        />
      )}
      style={style.screen}
    />
  );
}

/**
 * `refresh` is no view style: its two colours are read as props of the refresh control. `flexGrow`
 * in `content` lets the empty view fill the screen, so that it can centre itself.
 */
const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.background.L0 },
    content: { flexGrow: 1 },
    refresh: { color: colors.typographyAndIcon.F1, backgroundColor: colors.background.L2 },
    empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.m, padding: spacing.l },
    picture: { width: 160, height: 160 },
    text: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B2,
      textAlign: 'center',
      color: colors.typographyAndIcon.S1,
    },
  });
