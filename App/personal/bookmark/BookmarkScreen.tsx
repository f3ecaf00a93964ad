/*
 * Shows a member's bookmarks with ads between them, and lets the reader open, select and delete
 * them. `useBookmarkPages` holds the articles; their keys feed the selection, and ads are mixed in
 * only for drawing. Each time the screen gains focus the list is loaded again, and scrolling to
 * its end asks for the next page. A deletion goes to the service first, and rows leave the list
 * only once it has succeeded.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { FlashList, type ViewToken } from '@shopify/flash-list';
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { RefreshControl } from '../../../platform/refreshControl';
import { Advertisement } from '../../ads/Advertisement';
import { TRACKING_LIST_CONFIG } from '../../analytics/events';
import { bucketIdSelector } from '../../Config/appSelectors';
import { accessibilityLabels } from '../../design/accessibility/accessibilityLabels';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { EDIT_MODE_FOOTER_HEIGHT } from '../../design/rows/EditModeFooter';
import { ToastrBar } from '../../design/toast/ToastrBar';
import { prepareAdConfig, prepareListItems } from '../../lists/adRows';
import type { TapItemType } from '../../lists/cards/normalItem/NormalImageItem';
import { ListFooter } from '../../lists/commonListScreen/ListFooter';
import {
  type AdListRow,
  type ArticleListItem,
  type ListItem,
  ListItemType,
  ListType,
} from '../../lists/listTypes';
import { isInternetReachableSelector } from '../../network/networkSelectors';
import { accountIdSelector, isLoggedInSelector } from '../../session/sessionSelectors';
import { useAppContext } from '../../shell/context/AppContext';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import { bookmarkApi } from '../bookmarkApi';
import { SelectionFooter } from '../selection/SelectionFooter';
import { useEditButton } from '../selection/useEditButton';
import { useRowSelection } from '../selection/useRowSelection';
import { BookmarkPlaceholder } from './BookmarkPlaceholder';
import { BookmarkRow } from './BookmarkRow';
import { trackLoadMore, trackReach, trackTap } from './bookmarkEvents';
import { getBookmarkOutlook } from './bookmarkOutlook';
import { bookmarkKey, toBookmark } from './bookmarkRows';
import { useBookmarkPages } from './useBookmarkPages';

type Row = ListItem | AdListRow;

const { removeAllBookmark, removeBookmark } = bookmarkApi.endpoints;
const REACH_VIEW = {
  minimumViewTime: TRACKING_LIST_CONFIG.MINIMUM_VIEW_TIME,
  itemVisiblePercentThreshold: TRACKING_LIST_CONFIG.ITEM_VISIBLE_PERCENT_THRESHOLD,
};

const rowType = ({ type }: Row) => type;
/**
 * An ad is named by its place, while an article keeps its key when rows above it come or go. The
 * prefix `ad/` marks the keys of ads.
 */
const rowKey = (row: Row, index: number) => (row.type === ListItemType.AD ? `ad/${index}` : bookmarkKey(row));

/** The list begins anew for another member, and after a login that had to be renewed. */
export function BookmarkScreen() {
  const accountId = useAppSelector(accountIdSelector);
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  // A changed key makes React discard the old list with its pages, selection and edit mode.
  // Without an account id nothing is requested, and the notice for an empty list shows.
  return accountId ? (
    <BookmarkList key={`${accountId}/${isLoggedIn}`} />
  ) : (
    <BookmarkPlaceholder outlook="end" />
  );
}

function BookmarkList() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const { adConfig } = useAppContext();
  const { style, theme } = useAppDesign(createStyle);
  const bucketId = useAppSelector(bucketIdSelector);
  // Only a plain `false` counts as offline. While reachability is still unknown the list is
  // requested as usual.
  const isOffline = useAppSelector(isInternetReachableSelector) === false;
  // Kept apart from `status`, which is also 'loading' for further pages and for the reload on
  // focus; those mustn't show the spinner of a pull.
  const [isRefreshing, setIsRefreshing] = useState(false);
  const { items, status, isEndOfList, reload, loadMore, dropAll, dropItems } = useBookmarkPages();

  // Made from the articles alone, so ads can't be selected and don't count when all are. The
  // selection uses the same keys by which deleted rows are found below.
  const keys = useMemo(() => items.map(bookmarkKey), [items]);
  const selection = useRowSelection(keys);
  const { isEditing, selected } = selection;
  useEditButton(selection, items.length > 0, accessibilityLabels.BOOKMARK.EDIT);

  // `itemIndex` counts articles only and is set before the ads come in. With one ad above it, the
  // article in row 5 has the `itemIndex` 4. Tracking uses the row, navigation the `itemIndex`.
  const rows = useMemo(() => {
    const slots = prepareAdConfig(adConfig?.BANNER?.listing?.default);
    return prepareListItems(
      slots,
      items.map((item, itemIndex) => ({ ...item, itemIndex })),
    );
  }, [adConfig, items]);

  const reach = useCallback(
    ({ viewableItems }: { viewableItems: ViewToken<Row>[] }) =>
      trackReach(
        bucketId,
        viewableItems.map(({ item, index }) => ({ row: item, position: index ?? 0 })),
      ),
    [bucketId],
  );

  // The callback changes with `isOffline`, and a changed callback runs again while the screen has
  // focus. So a list opened offline loads by itself once the network is back.
  useFocusEffect(
    useCallback(() => {
      if (!isOffline) reload();
    }, [isOffline, reload]),
  );

  // `reload` also resolves when the request has failed, because the error comes back as a value;
  // the spinner therefore stops in both cases.
  async function refresh() {
    setIsRefreshing(true);
    await reload();
    setIsRefreshing(false);
  }

  // Reached only outside edit mode, since `BookmarkRow` turns taps into toggles while editing.
  function openRow(item: ArticleListItem, index: number, area: 'Text' | 'Image', kind: TapItemType) {
    const { data, itemIndex } = item;
    trackTap(bucketId, item, index, area, kind);
    const listParams = { listType: ListType.BOOKMARK_ARTICLE };
    navigation.navigate('ArticleDetail', { articleId: data.articleId, itemIndex, listParams });
  }

  function loadNextPage() {
    // Reaching the end can be reported again while a page is on its way; a second request would
    // overtake the first and be tracked twice. After a failure the way is open, so scrolling to
    // the end tries again.
    if (isEndOfList || status === 'loading') return;
    trackLoadMore(bucketId);
    loadMore();
  }

  // Both branches look at `error` instead of catching, as a dispatched mutation resolves either
  // way. On failure the list stays as it was, and `sendChange` has told the reader.
  async function deleteSelected(deleted: ReadonlySet<string>, isAll: boolean) {
    if (isAll) {
      // With `track: false` the store keeps no record of the mutation's result, which is needed
      // only here.
      const { error } = await dispatch(removeAllBookmark.initiate(undefined, { track: false }));
      if (!error) dropAll();
    } else {
      // The service needs ids and types, not keys, so the bookmarks are looked up among the
      // articles of this render.
      const bookmarks = items.filter((item) => deleted.has(bookmarkKey(item))).map(toBookmark);
      const { error } = await dispatch(removeBookmark.initiate(bookmarks, { track: false }));
      // Runs after the wait and works on the newest pages, so articles that were loaded meanwhile
      // stay unless their keys were among the deleted.
      if (!error) dropItems((item) => deleted.has(bookmarkKey(item)));
    }
  }

  // The index counts all rows, so it fits the tracked positions and the test ids, but not the
  // place among the articles.
  const drawRow = ({ item, index }: { item: Row; index: number }) => {
    if (item.type === ListItemType.AD) {
      return <Advertisement key={index} {...item.data} />;
    }
    // Only articles can be opened from here; photo stories are among them.
    if (item.type !== ListItemType.ARTICLE) return null;
    return (
      <BookmarkRow
        item={item}
        index={index}
        isEditing={isEditing}
        isSelected={selected.has(bookmarkKey(item))}
        onToggle={() => selection.toggle(bookmarkKey(item))}
        onOpen={openRow}
      />
    );
  };

  const refreshControl = (
    <RefreshControl
      refreshing={isRefreshing}
      onRefresh={refresh}
      colors={[theme.colors.button.P1]}
      progressBackgroundColor={theme.colors.background.L1}
    />
  );
  // A loaded list that has further pages gives 'loading' when online, so its footer already stands
  // for the next page before that is requested.
  const outlook = getBookmarkOutlook(status, isEndOfList, isOffline);

  // `extraData` makes the list draw its rows again when the selection changes, since `data` stays
  // the same array then. Without it a tick could fail to show.
  return (
    <SafeAreaView edges={['bottom']} style={style.screen}>
      {rows.length > 0 ? (
        <FlashList
          data={rows}
          extraData={selection}
          renderItem={drawRow}
          getItemType={rowType}
          keyExtractor={rowKey}
          onEndReached={loadNextPage}
          onEndReachedThreshold={1}
          refreshControl={refreshControl}
          viewabilityConfig={REACH_VIEW}
          onViewableItemsChanged={reach}
          ListFooterComponent={outlook === 'end' ? null : <ListFooter outlook={outlook} onRetry={loadMore} />}
        />
      ) : (
        <BookmarkPlaceholder outlook={outlook} refreshControl={refreshControl} onRetry={reload} />
      )}
      {isEditing && <SelectionFooter selection={selection} onDelete={deleteSelected} />}
      <ToastrBar containerStyle={isEditing && style.toastOverFooter} />
    </SafeAreaView>
  );
}

const createStyle = ({ theme: { colors } }: AppDesign) =>
  StyleSheet.create({
    // A row that makes room for its tick box reaches over the edge.
    screen: { flex: 1, overflow: 'hidden', backgroundColor: colors.background.L0 },
    toastOverFooter: { marginBottom: EDIT_MODE_FOOTER_HEIGHT },
  });
