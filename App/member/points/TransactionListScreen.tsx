/*
 * Shows the transaction history as a list with a section per month, loaded in pages of 20. Gaining
 * focus or pulling down asks for page 1, and nearing the end asks for the page the store names as
 * next. The query hook only starts requests; rows, paging, fetching and error state come back
 * through selectors. If the point system is off, the screen resets the navigation to the main tab
 * instead of loading.
 */
import { CommonActions, useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { SectionList, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { RefreshControl } from '../../../platform/refreshControl';
import { isPointSystemEnableSelector } from '../../Config/appSelectors';
import { ActivityIndicatorWithText } from '../../design/activityIndicator/ActivityIndicatorWithText';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { ToastrBar } from '../../design/toast/ToastrBar';
import { ListNotice } from '../../design/widgets/ListNotice';
import { t } from '../../localisation/i18n';
import { accountIdSelector } from '../../session/sessionSelectors';
import { useAppSelector } from '../../shell/store/hooks';
import { useLazyGetTransactionListQuery } from './currencyApi';
import { getMonthTitle } from './monthTitle';
import { TransactionRow } from './TransactionRow';
import {
  transactionListErrorMessageSelector,
  transactionListFetchingSelector,
  transactionListHasErrorSelector,
  transactionListHasNextSelector,
  transactionListNextPageSelector,
  transactionListTransactionsSelector,
} from './transactionListState';

const PAGE_LENGTH = 20;
/**
 * How long the pull spinner stays, whether the reply takes more or less time.
 */
const REFRESH_SPINNER_MS = 1000;

function MonthHeader({ monthKey }: { monthKey: string }) {
  const { style } = useAppDesign(createStyle);
  const title = getMonthTitle(monthKey);
  // A key that yields no title loses only its header; the rows of that section are still drawn.
  if (!title) return null;
  return (
    <View style={style.header}>
      <Text maxFontSizeMultiplier={1.5} style={style.month}>
        {title.month}
      </Text>
      {title.year && (
        <Text maxFontSizeMultiplier={1.5} style={style.year}>
          {title.year}
        </Text>
      )}
    </View>
  );
}

/** Everything that the member has earned and spent, by month. */
export function TransactionListScreen() {
  const navigation = useNavigation();
  const { name } = useRoute();
  const { bottom } = useSafeAreaInsets();
  const { style } = useAppDesign(createStyle);
  const accountId = useAppSelector(accountIdSelector);
  const isPointSystemEnable = useAppSelector(isPointSystemEnableSelector);
  const errorMessage = useAppSelector(transactionListErrorMessageSelector);
  const fetching = useAppSelector(transactionListFetchingSelector);
  const hasError = useAppSelector(transactionListHasErrorSelector);
  const hasNext = useAppSelector(transactionListHasNextSelector);
  const nextPage = useAppSelector(transactionListNextPageSelector);
  const transactions = useAppSelector(transactionListTransactionsSelector);
  const [getTransactionList] = useLazyGetTransactionListQuery();
  const [refreshing, setRefreshing] = useState(false);

  // Called without an argument it asks for the first page. It is memoised because the focus effect
  // depends on it and would otherwise load again on every render.
  const fetchPage = useCallback(
    (page = 1) => getTransactionList({ limit: PAGE_LENGTH, page }),
    [getTransactionList],
  );

  useFocusEffect(
    useCallback(() => {
      // With points on but no account id nothing happens yet; the callback changes once an id
      // arrives, and a focused screen then loads. The braces keep the request's promise from being
      // returned as a cleanup.
      if (isPointSystemEnable && accountId) fetchPage();
      else if (!isPointSystemEnable)
        navigation.dispatch(CommonActions.reset({ routes: [{ name: 'MainTab' }] }));
    }, [accountId, fetchPage, isPointSystemEnable, navigation]),
  );

  const pullToRefresh = () => {
    fetchPage();
    setRefreshing(true);
  };
  useEffect(() => {
    if (!refreshing) return undefined;
    // Kept in an effect so that unmounting clears the timer. A pull while refreshing is already
    // true changes no state and so does not restart the second.
    const timer = setTimeout(() => setRefreshing(false), REFRESH_SPINNER_MS);
    return () => clearTimeout(timer);
  }, [refreshing]);

  const onScrollListToEnd = () => {
    // The list can report its end more than once. Checking fetching keeps the same page from being
    // asked for twice, and hasNext stops the requests after the last page.
    if (!fetching && hasNext) fetchPage(nextPage);
  };

  // Sections follow the key order of the stored object. Text keys such as '2024-05' stay in the
  // order they were added, but keys that are whole numbers, such as '202405', would be sorted
  // ascending by JavaScript.
  const sections = useMemo(
    () => Object.entries(transactions).map(([key, data]) => ({ key, data })),
    [transactions],
  );
  const spinner = (
    <View style={style.loading}>
      <ActivityIndicatorWithText color={style.spinner.color} />
    </View>
  );

  // An error takes the place of the whole list, loaded pages included, and its retry starts again
  // at page 1; the arrow function there keeps the arguments of onRetry from becoming the page
  // number. Row keys add the index to the id, so a repeated or missing id still gives distinct
  // keys within a month: id 7 in first place is '7-0', no id is '-0'. The empty-list spinner is
  // held back during a pull, which has its own. A threshold of 1 calls for more rows one list
  // height before the end.
  return (
    <View style={style.screen}>
      {hasError ? (
        <View style={style.error}>
          <ListNotice text={errorMessage || t('errorHappenRetry')} onRetry={() => fetchPage()} />
        </View>
      ) : (
        <SectionList
          contentContainerStyle={{ paddingBottom: bottom }}
          keyExtractor={({ id }, index) => `${id ?? ''}-${index}`}
          ListEmptyComponent={fetching && !refreshing ? spinner : null}
          ListFooterComponent={hasNext && sections.length > 0 ? spinner : null}
          onEndReached={onScrollListToEnd}
          onEndReachedThreshold={1}
          refreshControl={
            <RefreshControl
              key={name}
              colors={[style.refresh.color]}
              progressBackgroundColor={style.refresh.backgroundColor}
              refreshing={refreshing}
              onRefresh={pullToRefresh}
            />
          }
          renderItem={({ item }) => <TransactionRow item={item} />}
          renderSectionHeader={({ section }) => <MonthHeader monthKey={section.key} />}
          sections={sections}
          stickySectionHeadersEnabled
        />
      )}
      <ToastrBar />
    </View>
  );
}

/**
 * The header needs its own background because it sticks to the top while rows pass beneath it. The
 * spinner and refresh entries are not put on a view; they only carry theme colours to props.
 */
const createStyle = ({ screenSize, spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.background.L0 },
    error: { height: screenSize.height - 200, justifyContent: 'center' },
    loading: { alignItems: 'center', paddingVertical: spacing.l },
    spinner: { color: colors.typographyAndIcon.S1 },
    refresh: { color: colors.typographyAndIcon.F1, backgroundColor: colors.background.L2 },
    header: {
      flexDirection: 'row',
      alignItems: 'baseline',
      gap: spacing.xxs,
      paddingHorizontal: spacing.m,
      paddingTop: spacing.m,
      paddingBottom: spacing.xs,
      backgroundColor: colors.background.L0,
    },
    month: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.title.H5,
      color: colors.typographyAndIcon.P1,
    },
    year: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B4,
      color: colors.typographyAndIcon.S1,
    },
  });
