/*
 * Lists the notifications in titled sections and sends back what the reader does with them. A row
 * that comes into view is marked as seen, a pressed one as read, and its address goes to the store
 * as a deep link. The entries come from the parent, which also does the refreshing; this component
 * changes none of them itself.
 */
import { useCallback, useRef } from 'react';
import { SectionList, StyleSheet, Text, View, type ViewToken } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { RefreshControl } from '../../../platform/refreshControl';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { ToastrBar } from '../../design/toast/ToastrBar';
import { ContentBoundary } from '../../design/widgets/ContentBoundary';
import { useThrottle } from '../../design/widgets/useThrottle';
import { t } from '../../localisation/i18n';
import { updateInternalDeepLink } from '../../shell/deepLink/deepLinkState';
import { useAppDispatch } from '../../shell/store/hooks';
import { NoNotificationView } from './NoNotificationView';
import { NotificationItem } from './NotificationItem';
import {
  useMarkNotificationAsReadMutation,
  useMarkNotificationAsSeenMutation,
} from './notificationCenterApi';
import { DEFAULT_FEED, TRIGGER_RESTORE_ITEM_CLICK_MS } from './notificationCenterConstants';
import { trackItemClick } from './notificationCenterEvents';
import type { NotificationEntry } from './notificationGroup';
import { getNotificationSections } from './notificationSections';

interface NotificationCenterListProps {
  notifications: NotificationEntry[];
  /**
   * Drives the refresh spinner, so it turns for each fetch the parent reports, not just for a pull
   * by the reader.
   */
  isFetching: boolean;
  onRefresh: () => void;
}

export function NotificationCenterList({
  notifications,
  isFetching,
  onRefresh,
}: NotificationCenterListProps) {
  const { style, theme } = useAppDesign(createStyle);
  const { bottom } = useSafeAreaInsets();
  const dispatch = useAppDispatch();
  const [markAsRead] = useMarkNotificationAsReadMutation();
  const [markAsSeen] = useMarkNotificationAsSeenMutation();
  // Ids that have come into view since the list was mounted. A ref serves here because adding an
  // id need not draw anything again, and the set must outlive each render.
  const handledKeys = useRef(new Set<string>());

  const open = useCallback(
    (notification: NotificationEntry) => {
      const { id, isRead, url } = notification;
      // An entry that is already read needs no request, yet its link still opens and the press is
      // still tracked.
      if (!isRead) markAsRead({ feed: DEFAULT_FEED, id });
      if (url) dispatch(updateInternalDeepLink(url));
      trackItemClick(notification);
    },
    [dispatch, markAsRead],
  );
  // One throttle serves all rows: after a press on one row, a press on another within the period
  // is dropped too, so two links are not opened in a row.
  const onPressItem = useThrottle(open, TRIGGER_RESTORE_ITEM_CLICK_MS);

  // `changed` holds the rows that came into view as well as those that left it. An unseen row
  // scrolled in, out and in again turns up three times and is marked once.
  const onViewableItemsChanged = useCallback(
    ({ changed }: { changed: ViewToken<NotificationEntry>[] }) => {
      for (const { index, isViewable, item } of changed) {
        // A section's header has no index.
        if (!isViewable || index === null || handledKeys.current.has(item.id)) continue;
        // Noted before the request is sent, and also for rows already seen, so the answer to a
        // request has no part in what is sent later.
        handledKeys.current.add(item.id);
        if (!item.isSeen) markAsSeen({ feed: DEFAULT_FEED, id: item.id });
      }
    },
    [markAsSeen],
  );

  return (
    <View style={style.screen}>
      <SectionList
        contentContainerStyle={{ paddingBottom: bottom }}
        sections={getNotificationSections(notifications)}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <ContentBoundary content={item}>
            <NotificationItem notification={item} onPress={onPressItem} />
          </ContentBoundary>
        )}
        renderSectionHeader={({ section }) => (
          <Text
            accessibilityRole="header"
            maxFontSizeMultiplier={getMultiplier(style.header, 6)}
            style={style.header}
          >
            {t(section.key)}
          </Text>
        )}
        stickySectionHeadersEnabled={false}
        ListEmptyComponent={NoNotificationView}
        onViewableItemsChanged={onViewableItemsChanged}
        refreshControl={
          <RefreshControl
            colors={[theme.colors.typographyAndIcon.F1]}
            progressBackgroundColor={theme.colors.background.L2}
            refreshing={isFetching}
            onRefresh={onRefresh}
          />
        }
      />
      <ToastrBar />
    </View>
  );
}

/**
 * The header's side padding equals the padding of a row in `NotificationItem`, which puts the
 * titles in line with the icons.
 */
const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.background.L0 },
    header: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.title.H5,
      paddingHorizontal: spacing.m,
      paddingTop: spacing.m,
      paddingBottom: spacing.xs,
      color: colors.typographyAndIcon.P1,
    },
  });
