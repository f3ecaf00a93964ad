/*
 * Lists the opened items by day and lets the reader open them again or delete them. The selector's
 * map of days becomes the sections of the list, and the same sections give the flat list of entry
 * keys that the row selection works on. An entry key joins day and history key just as
 * batchRemoveSelectedHistory expects, so the ticked keys can go to the store unchanged. The stored
 * history is cut down to the configured limit whenever the screen gains focus.
 */
import { type RouteProp, useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import dayjs from 'dayjs';
import { useCallback, useEffect, useMemo } from 'react';
import { SectionList, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { browsingHistoryLimitSelector } from '../../Config/configSelectors';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { CHECK_BOX_CELL_WIDTH } from '../../design/rows/Checkable';
import { EDIT_MODE_FOOTER_HEIGHT } from '../../design/rows/EditModeFooter';
import { ToastrBar } from '../../design/toast/ToastrBar';
import { addToast } from '../../design/toast/toastrState';
import { ListNotice } from '../../design/widgets/ListNotice';
import { ThemeImages } from '../../Images/themeImages';
import { t } from '../../localisation/i18n';
import { pushAction } from '../../shell/navigation/navigation';
import type { RouteParams } from '../../shell/navigation/routeParams';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import {
  batchRemoveSelectedHistory,
  browsingHistoryListSelector,
  cleanUpBrowsingHistory,
  dayKey,
  type HistoryRecord,
  historyKey,
  removeAllHistory,
} from '../browsingHistoryState';
import { SelectionFooter } from '../selection/SelectionFooter';
import { useEditButton } from '../selection/useEditButton';
import { useRowSelection } from '../selection/useRowSelection';
import { HistoryRow } from './HistoryRow';
import { useToday } from './useToday';

/** Names one entry of one day. */
const entryKey = (day: string, { type, itemId }: HistoryRecord) => `${day}|${historyKey(type, itemId)}`;

/**
 * Works from the day passed in and not from the clock, so that both titles change together with
 * it. With today "2026-03-01" the day "2026-02-28" is yesterday, and older days show their key.
 */
function getDayTitle(day: string, today: string): string {
  if (day === today) return t('browsingHistory.today');
  return day === dayKey(dayjs(today).subtract(1, 'day')) ? t('browsingHistory.yesterday') : day;
}

export function BrowsingHistoryScreen() {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<Pick<RouteParams, 'BrowsingHistory'>, 'BrowsingHistory'>>();
  const dispatch = useAppDispatch();
  const { style, theme } = useAppDesign(createStyle);
  const limit = useAppSelector(browsingHistoryLimitSelector);
  const recordsByDay = useAppSelector(browsingHistoryListSelector);
  const today = useToday();
  const source = params?.fromScreen ?? '';

  // SectionList wants an array, so the map is spread into pairs. The memo keeps the same array
  // until the store's list changes, which in turn keeps the keys below.
  const sections = useMemo(
    () => [...recordsByDay].map(([day, records]) => ({ day, data: records })),
    [recordsByDay],
  );
  // Follows the order of the rows on screen. An item opened on two days gives two keys.
  const keys = useMemo(
    () => sections.flatMap(({ day, data }) => data.map((record) => entryKey(day, record))),
    [sections],
  );
  const selection = useRowSelection(keys);
  const { isEditing, selected } = selection;
  useEditButton(selection, sections.length > 0);

  // Runs once for the visit, and again only if the source changes.
  useEffect(() => {
    Tracker.trackEvent(EVT_CATEGORY.BROWSING_HISTORY, EVT_ACTION.VIEW, { source });
  }, [source]);
  useFocusEffect(
    useCallback(() => {
      // Needs the memoised callback, as a new function on each render would run the effect each
      // time. With a limit of 100 and 103 entries the three oldest go; a null limit keeps them
      // all.
      dispatch(cleanUpBrowsingHistory(limit));
    }, [dispatch, limit]),
  );

  // Issues are opened by number, so "12" becomes 12, while articles keep their id as text. The
  // position counts within the day and starts again at 0 under each heading.
  function openRecord({ itemId, type }: HistoryRecord, position: number) {
    if (type === 'issue') navigation.navigate('IssueDetail', { issueId: Number.parseInt(itemId, 10) });
    else navigation.dispatch(pushAction('ArticleDetail', { articleId: itemId }));
    Tracker.trackEvent(EVT_CATEGORY.BROWSING_HISTORY, EVT_ACTION.CLICK, {
      item_id: itemId,
      item_position: position,
      item_source: 'media_cms',
      item_type: type,
    });
  }

  // Deleting everything resets the whole history. Otherwise the set becomes an array, since the
  // action takes a list and Redux payloads should be serialisable.
  function deleteSelected(deleted: ReadonlySet<string>, isAll: boolean) {
    dispatch(isAll ? removeAllHistory() : batchRemoveSelectedHistory([...deleted]));
    dispatch(addToast({ title: t('browsingHistory.remove'), toastrType: 'SUCCESS' }));
  }

  // In edit mode the footer takes up the bottom of the screen, so the toast bar is raised by the
  // footer's height.
  return (
    <SafeAreaView edges={['bottom']} style={style.screen}>
      <SectionList
        sections={sections}
        extraData={selection}
        stickySectionHeadersEnabled={false}
        contentContainerStyle={style.content}
        keyExtractor={({ itemId, type }) => historyKey(type, itemId)}
        renderSectionHeader={({ section: { day } }) => (
          <Text accessibilityRole="header" style={[style.day, isEditing && style.shiftedDay]}>
            {getDayTitle(day, today)}
          </Text>
        )}
        renderItem={({ item, index, section: { day } }) => {
          // With the day in the key, an article listed under both "2026-01-01" and "2026-01-02"
          // can be ticked and deleted for one day alone.
          const key = entryKey(day, item);
          return (
            <HistoryRow
              record={item}
              index={index}
              isEditing={isEditing}
              isSelected={selected.has(key)}
              onToggle={() => selection.toggle(key)}
              onOpen={() => openRecord(item, index)}
            />
          );
        }}
        ListEmptyComponent={
          <View style={style.empty}>
            <ListNotice
              illustration={ThemeImages.emptyStateNews[theme.colorScheme === 'dark' ? 'dark' : 'light']}
              text={t('browsingHistory.noRecord')}
            />
          </View>
        }
      />
      {isEditing && <SelectionFooter selection={selection} onDelete={deleteSelected} />}
      <ToastrBar containerStyle={isEditing && style.toastOverFooter} />
    </SafeAreaView>
  );
}

/**
 * The heading moves right by the width of a tick box while editing; its paddingLeft wins over the
 * paddingHorizontal of the plain style. The flexGrow of both content and empty lets the notice sit
 * in the middle of the screen.
 */
const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    // A row that makes room for its tick box reaches over the edge.
    screen: { flex: 1, overflow: 'hidden', backgroundColor: colors.background.L0 },
    content: { flexGrow: 1 },
    day: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.title.H5,
      paddingHorizontal: spacing.s,
      paddingTop: spacing.m,
      paddingBottom: spacing.xs,
      color: colors.typographyAndIcon.P2,
    },
    shiftedDay: { paddingLeft: CHECK_BOX_CELL_WIDTH + spacing.s },
    empty: { flexGrow: 1, justifyContent: 'center' },
    toastOverFooter: { marginBottom: EDIT_MODE_FOOTER_HEIGHT },
  });
