/*
 * Lets the reader browse the channels of the menu, expand sections, follow or leave a channel and
 * open it. Rows for both tabs are computed on each render from the menu sections, the followed
 * channels in the store and the expand choices held here. Presses come back from the rows through
 * one set of callbacks, which track the click and then change local state, dispatch to the store
 * or leave the screen. A first visit also shows a banner and is marked as over when the screen
 * goes away.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { FlatList, Image, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { screenNames } from '../../analytics/screenNames';
import { Tracker } from '../../analytics/Tracker';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { ToastrBar } from '../../design/toast/ToastrBar';
import { type ActionSheetProps, connectActionSheet } from '../../design/widgets/connectActionSheet';
import { ListNotice } from '../../design/widgets/ListNotice';
import {
  type ChannelSection,
  channelSectionsSelector,
  type ExpandStatus,
  getIsExpand,
} from '../../home/shortcut/channelMenuSelectors';
import { Images } from '../../Images/images';
import { ThemeImages } from '../../Images/themeImages';
import { t } from '../../localisation/i18n';
import { updateInternalDeepLink } from '../../shell/deepLink/deepLinkState';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import { leaveForShortcut } from '../leaveForShortcut';
import {
  categorySubscriptionsSelector,
  isMyContentFirstVisitPopupOpen,
  MyContentActions,
  zoneSubscriptionsSelector,
} from '../myContentState';
import { type ChannelCallbacks, ChannelRowView } from './ChannelRowView';
import { type ChannelTabName, ChannelTabs } from './ChannelTabs';
import { type ChannelRow, getChannelRows } from './channelRows';

/**
 * The place of the remove option in the action sheet; it has to match the order of the options
 * there.
 */
const REMOVE = 0;

/** Every channel of the menu, to follow, to leave and to open. */
export const SubscriptionManagementScreen = connectActionSheet(function SubscriptionManagement({
  showActionSheetWithOptions,
}: ActionSheetProps) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const { style, theme } = useAppDesign(createStyle);
  const { bottom } = useSafeAreaInsets();
  const sections = useAppSelector(channelSectionsSelector);
  // Both selectors run on every render in the same order, as hooks must, even though they sit in
  // an object.
  const followed = {
    zone: useAppSelector(zoneSubscriptionsSelector),
    category: useAppSelector(categorySubscriptionsSelector),
  };
  // The stored flag is set once the first visit is over, so it is negated here.
  const isFirstVisit = !useAppSelector(isMyContentFirstVisitPopupOpen);
  // Holds only what the reader has toggled, the newest choice in front.
  const [expandStatuses, setExpandStatuses] = useState<readonly ExpandStatus[]>([]);
  // A ref, because only tracking reads it: switching tabs need not redraw the screen, and a click
  // still reports the tab open at that moment.
  const filter = useRef<ChannelTabName>('all');
  const mode = isFirstVisit ? 'is_first_time' : 'self_edit';
  // The button_id is left out altogether when there is none, as for 'expand_zone'.
  const trackClick = (button: string, button_id?: string) =>
    Tracker.trackEvent(EVT_CATEGORY.MY_CONTENT, EVT_ACTION.CLICK, {
      button,
      ...(button_id !== undefined && { button_id }),
      filter: filter.current,
      mode,
    });

  // The focused route is always one of the tabs, which have no name of their own.
  useFocusEffect(useCallback(() => Tracker.trackScreenView(screenNames.MY_CONTENT_MANAGEMENT), []));

  // Keeps the mode of the first render, since a ref ignores later initial values. If the flag
  // changes while the screen is open, the landing event is not sent again and the cleanup still
  // goes by how the visit began.
  const firstMode = useRef(mode);
  useEffect(() => {
    Tracker.trackEvent(EVT_CATEGORY.MY_CONTENT, EVT_ACTION.MY_CONTENT_LANDING, { mode: firstMode.current });
    if (firstMode.current === 'self_edit') return undefined;
    // Waits until the screen unmounts; setting the flag at once would take the banner away during
    // the visit it is meant for.
    return () => {
      dispatch(MyContentActions.setIsFirstVisitPopupOpen());
    };
  }, [dispatch]);

  // Flips the state that getIsExpand reports now, which also covers a section not yet toggled. The
  // choice goes in front and earlier ones stay behind it: expanding and then collapsing a section
  // leaves false before true.
  function toggleSection(section: ChannelSection) {
    const isExpand = !getIsExpand(section, expandStatuses);
    setExpandStatuses([{ sourceData: section.sourceData, isExpand }, ...expandStatuses]);
  }

  // Following takes effect at once, while leaving a channel asks first.
  function toggleFollowing({ channel, isFollowed }: ChannelRow) {
    const { sourceData, title } = channel;
    // The action is sent in lower case, so "Zone" goes out as "zone".
    const toggle = () =>
      dispatch(
        MyContentActions.toggleChannelSubscriptionRequest(
          sourceData.linkAction.toLowerCase(),
          sourceData.linkId,
        ),
      );
    if (!isFollowed) {
      trackClick('subscribe', title);
      toggle();
      return;
    }
    // Tracked when the question is asked; the confirmation is a separate event, so a cancelled
    // removal leaves only this one.
    trackClick('unsubscribe', title);
    showActionSheetWithOptions(
      {
        title: t('myContent.removeSubscribeQuestion', { channelName: title }),
        options: [t('removeChannel'), t('cancel')],
        destructiveButtonIndex: REMOVE,
        cancelButtonIndex: 1,
      },
      (choice) => {
        // Cancel arrives as 1 and ends here, with the channel still followed.
        if (choice !== REMOVE) return;
        trackClick('confirm_unsubscribe', title);
        toggle();
      },
    );
  }

  // Built anew on each render, so that toggleSection adds to the current expand choices and not to
  // an older list.
  const callbacks: ChannelCallbacks = {
    onExpand: ({ section }) => {
      toggleSection(section);
      trackClick('expand_zone');
    },
    // The click is tracked before the screen is left.
    onOpen: ({ channel }) => {
      trackClick('channel_page', channel.title);
      leaveForShortcut(navigation, channel, (link) => dispatch(updateInternalDeepLink(link)));
    },
    onFollow: toggleFollowing,
  };

  // Both tabs get the same sections and expand choices, and differ only in the last argument of
  // getChannelRows and in the notice for an empty list. The bottom inset is added to the list's
  // own padding, so an inset of 34 gives spacing.m plus 34.
  return (
    <View style={style.screen}>
      {isFirstVisit && (
        <View style={style.banner}>
          <Image source={Images.icoAnnouncement} style={style.bannerIcon} />
          <Text maxFontSizeMultiplier={getMultiplier(style.bannerText)} style={style.bannerText}>
            {t('myContent.callForSubscribeMessage')}
          </Text>
        </View>
      )}
      <ChannelTabs
        onTabChange={(name) => {
          // Changes no state, so nothing is drawn again; the next tracked click picks it up.
          filter.current = name;
        }}
        renderTab={(name) => (
          <FlatList
            data={getChannelRows(sections, followed, expandStatuses, name === 'subscribed')}
            keyExtractor={({ key }) => key}
            renderItem={({ item }) => <ChannelRowView row={item} {...callbacks} />}
            contentContainerStyle={[style.list, { paddingBottom: bottom + style.list.paddingBottom }]}
            ListEmptyComponent={
              name === 'subscribed' ? (
                <ListNotice
                  illustration={ThemeImages.emptyStateNews[theme.colorScheme === 'dark' ? 'dark' : 'light']}
                  text={t('myContent.emptyMessage')}
                />
              ) : null
            }
          />
        )}
      />
      <ToastrBar />
    </View>
  );
});

/**
 * The list's paddingBottom is also read as a number and added to above, so it cannot become a
 * percentage. The banner text may shrink, which makes a long message wrap beside the icon.
 */
const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.background.L0 },
    list: { paddingBottom: spacing.m },
    banner: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.xs,
      paddingHorizontal: spacing.m,
      paddingVertical: spacing.xs,
      backgroundColor: colors.background.L6,
    },
    bannerIcon: { width: 24, height: 24, tintColor: colors.button.P1 },
    bannerText: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      flexShrink: 1,
      color: colors.typographyAndIcon.P2,
    },
  });
