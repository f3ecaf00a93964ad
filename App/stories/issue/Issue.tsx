/*
 * Draws an issue as one list of rows and keeps the menu's marked tab in step with the blocks in
 * view. The issue and the ad settings give the rows, and the tabs point at rows through their menu
 * index. Control runs both ways: pressing a tab or opening with a target scrolls the list, and the
 * list's viewability reports move the mark. The `jump` ref ties the two together, so that the
 * reports set off by a press don't take the mark away from the pressed tab.
 */
import { useRoute } from '@react-navigation/native';
import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AdConfig } from '../../ads/adConfigTypes';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import type { AllSegments } from '../../Config/appSelectors';
import { StyleFactory } from '../../design/theme/StyleFactory';
import { useThemeStyle } from '../../design/theme/useThemeStyle';
import { ContentBoundary } from '../../design/widgets/ContentBoundary';
import { TRIGGER_RESTORE_TAB_CLICK_MS } from '../../engagement/notificationCenter/notificationCenterConstants';
import type { ScreenNavigation } from '../../shell/navigation/navigation';
import { PreventMultiClickFunc } from '../../utilities/preventMultiClick';
import type { IssueRecord } from '../issueRecord';
import { IssueArticles } from './IssueArticles';
import { IssueCover } from './IssueCover';
import { IssueDetailAdvertisement } from './IssueDetailAdvertisement';
import { IssueCode, IssueGallery, IssueImage, IssueVideo } from './IssueMediaBlocks';
import { ISSUE_MENU_HEIGHT, IssueMenu } from './IssueMenu';
import { issueIdText, trackIssueClick } from './issueEvents';
import { getIssueRows, getMenuTabs, type IssueRow, type MenuTab } from './issueRows';

interface IssueProps {
  issue: IssueRecord;
  navigation: ScreenNavigation;
  adConfig: AdConfig;
  adSegments?: AllSegments;
  bucketId?: string;
  webViewBaseUrl: string;
  updateInternalDeepLink: (link: string) => void;
  isCurrentScreen: boolean;
  /** The block to open at. */
  needScrollToMenuId?: string;
  /** The reader pressed the issue's zone. */
  onNavigateToDetailCallback: () => void;
}

/** Lets the last blocks come up to the menu. */
const END_SPACE = 250;
const MAX_SCROLL_ATTEMPTS = 4;
const VIEWABILITY = { itemVisiblePercentThreshold: 50, minimumViewTime: 0 };

const rowKey = ({ key }: IssueRow) => key;
const menuIndexOf = (row: IssueRow) => ('menuIndex' in row ? row.menuIndex : -1);

/** The content of an issue: its cover, then its blocks under a menu that stays in view. */
export function Issue(props: IssueProps) {
  const { adConfig, issue, isCurrentScreen, navigation, needScrollToMenuId } = props;
  const pageStyle = useThemeStyle(themeStyles);
  const rows = useMemo(() => getIssueRows(issue, adConfig.ISSUE_DETAIL), [issue, adConfig.ISSUE_DETAIL]);
  const tabs = useMemo(() => getMenuTabs(issue), [issue]);
  const menuRowIndex = rows.findIndex(({ type }) => type === 'menu');
  const list = useRef<FlashListRef<IssueRow>>(null);
  const [currentTabIndex, setCurrentTabIndex] = useState(0);

  // Scrolls until the block's top lies just under the menu, trying again when newly measured rows
  // have shifted it. Does nothing for an unknown tab or an issue without a menu row.
  const scrollToBlock = async (menuTabId: string, animated: boolean) => {
    const menuIndex = tabs.findIndex((tab) => tab.menuTabId === menuTabId);
    // Without the check for menuIndex >= 0, an unknown tab's -1 would match the first row that has
    // no menu index.
    const index = rows.findIndex((row) => menuIndex >= 0 && menuIndexOf(row) === menuIndex);
    if (index < 0 || menuRowIndex < 0) return;
    // Rows on the way are only measured when they are reached: they may move the block once more.
    for (let attempt = 0; attempt < MAX_SCROLL_ATTEMPTS; attempt += 1) {
      await list.current?.scrollToIndex({
        index,
        animated: animated && attempt === 0,
        viewOffset: -ISSUE_MENU_HEIGHT,
      });
      const top = list.current?.getLayout(index)?.y ?? 0;
      const offset = list.current?.getAbsoluteLastScrollOffset() ?? 0;
      // The wanted offset is the block's top less the menu height: with a menu of 50 and a top of
      // 900 that is 850, so a list resting at 849 is close enough, while one at 840 scrolls again,
      // this time without animation.
      if (Math.abs(top - ISSUE_MENU_HEIGHT - offset) < 2) return;
    }
  };

  const hasLoaded = useRef(false);
  // Reads the target as it is at the moment of the call, so the effect below can depend on the
  // parameters alone. Before the first load it does nothing: onLoad makes that first scroll.
  const openAtTarget = useEffectEvent(() => {
    if (hasLoaded.current && needScrollToMenuId) scrollToBlock(needScrollToMenuId, true);
  });
  // A link to another block of the issue comes to this same page.
  const { params } = useRoute();
  // biome-ignore lint/correctness/useExhaustiveDependencies: each opening has its own parameters
  useEffect(() => openAtTarget(), [params]);
  const onLoad = () => {
    if (hasLoaded.current) return;
    hasLoaded.current = true;
    if (needScrollToMenuId) scrollToBlock(needScrollToMenuId, true);
  };

  // The last blocks may not come up to the menu: the pressed tab stays marked until the list moves on.
  const jump = useRef<{ to: number; firstInView?: number } | null>(null);
  // The jump is noted before the scroll, since the reports that the scroll causes read it. The
  // scroll isn't animated: a report on the way without the pressed block in it would drop the
  // jump.
  const pressTab = ({ menuTabId }: MenuTab, index: number) => {
    if (index === currentTabIndex) return;
    jump.current = { to: index };
    setCurrentTabIndex(index);
    scrollToBlock(menuTabId, false);
    trackIssueClick(issueIdText(issue), { block_id: menuTabId, button: 'sub_menu_tab' });
  };
  const latestPressTab = useRef(pressTab);
  useEffect(() => {
    latestPressTab.current = pressTab;
  });
  // Made once, so the multi-click guard is the same function across redraws; the ref leads it to
  // the latest pressTab, whose currentTabIndex is up to date.
  const [onPressTab] = useState(() =>
    PreventMultiClickFunc(
      (tab: MenuTab, index: number) => latestPressTab.current(tab, index),
      TRIGGER_RESTORE_TAB_CLICK_MS,
    ),
  );

  // The pairs stay the same for the life of the component, which works because the callback takes
  // nothing from a render but a ref and a state setter.
  const [viewability] = useState<FlashListProps<IssueRow>['viewabilityConfigCallbackPairs']>(() => [
    {
      viewabilityConfig: VIEWABILITY,
      onViewableItemsChanged: ({ viewableItems }) => {
        const inView = viewableItems.map(({ item }) => menuIndexOf(item)).filter((index) => index >= 0);
        if (inView.length === 0) return;
        // Say tab 4 is pressed near the end and the blocks in view are 3 and 4. The first report
        // stores 3 as firstInView and keeps 4 marked. Once the reader scrolls up to 2, 3 and 4,
        // the first one differs, the jump is dropped and tab 2 is marked. Without a jump, `to` is
        // -1 and never in view, so the first block in view wins.
        const { to = -1, firstInView = inView[0] } = jump.current ?? {};
        const isAtJump = inView.includes(to) && firstInView === inView[0];
        jump.current = isAtJump ? { to, firstInView } : null;
        setCurrentTabIndex(isAtJump ? to : inView[0]);
      },
    },
  ]);

  // The list redraws its rows when this array changes identity; the current tab and the screen's
  // state aren't part of the row data.
  const drawnState = useMemo(() => [currentTabIndex, isCurrentScreen], [currentTabIndex, isCurrentScreen]);

  const { issueId } = issue;
  // Only the cleanup tracks: the event goes out when the page unmounts or gets another issue, with
  // the id of the issue being left.
  useEffect(
    () => () =>
      Tracker.trackEvent(EVT_CATEGORY.ISSUE_PAGE, EVT_ACTION.TAP_BACK, {
        issue_id: issueIdText({ issueId }),
        list_type: 'home',
      }),
    [issueId],
  );

  const drawRow = ({ item: row }: { item: IssueRow }) => {
    switch (row.type) {
      case 'cover':
        return (
          <IssueCover
            issue={issue}
            isTextExpandable
            onNavigateToDetailCallback={props.onNavigateToDetailCallback}
            onReadMorePressed={() =>
              trackIssueClick(issueIdText(issue), { click_position: 'readmore', button: 'readmore' })
            }
          />
        );
      case 'menu':
        return (
          <IssueMenu issue={issue} tabs={tabs} currentTabIndex={currentTabIndex} onPressTab={onPressTab} />
        );
      case 'articles':
        return (
          <IssueArticles
            issue={issue}
            navigation={navigation}
            block={row.block}
            blockIndex={row.blockIndex}
            firstArticleNumber={row.firstArticleNumber}
          />
        );
      case 'image':
        return <IssueImage {...{ issue, navigation }} block={row.block} blockIndex={row.blockIndex} />;
      case 'gallery':
        return (
          <IssueGallery
            {...{ issue, navigation }}
            block={row.block}
            blockIndex={row.blockIndex}
            bucketId={props.bucketId}
          />
        );
      case 'video':
        return (
          <IssueVideo
            issue={issue}
            block={row.block}
            blockIndex={row.blockIndex}
            isCurrentScreen={isCurrentScreen}
          />
        );
      case 'code':
        return (
          <IssueCode
            block={row.block}
            blockIndex={row.blockIndex}
            updateInternalDeepLink={props.updateInternalDeepLink}
            webViewBaseUrl={props.webViewBaseUrl}
          />
        );
      case 'ad':
        return row.slot ? (
          <IssueDetailAdvertisement
            adTag={row.slot.adTag}
            sizes={row.slot.sizes}
            issueId={issueId}
            adSegments={props.adSegments}
          />
        ) : null;
      case 'end':
        return <View style={style.end} />;
    }
  };

  return (
    <FlashList
      ref={list}
      style={pageStyle.page}
      data={rows}
      extraData={drawnState}
      renderItem={(info) => <ContentBoundary content={info.item}>{drawRow(info)}</ContentBoundary>}
      keyExtractor={rowKey}
      // Blocks are few and hold players and pages of their own: none takes over another's view.
      getItemType={rowKey}
      stickyHeaderIndices={menuRowIndex < 0 ? undefined : [menuRowIndex]}
      viewabilityConfigCallbackPairs={viewability}
      onLoad={onLoad}
    />
  );
}

const style = StyleSheet.create({ end: { height: END_SPACE } });
const themeStyles = StyleFactory.createStyle(({ colors }) => ({
  page: { backgroundColor: colors.foreground },
}));
