/*
 * Shows a channel as one feed or, once its menu has at least two items, as a pager of tabs.
 * activeTab is the class's own record of the tab in front; changing it causes no render. The
 * reader's taps and swipes arrive in onTabChange, while code calls goToTab, which records the tab
 * and then navigates. Both go through resetCommonLists, which uses the kept list handles to empty
 * the old list and reload a revisited one. New route parameters reach the tabs through
 * componentDidUpdate.
 */
import isEqual from 'lodash/isEqual';
import { Component, type ReactNode } from 'react';
import { View } from 'react-native';
import type { EdgeInsets } from 'react-native-safe-area-context';
import { EVT_CATEGORY } from '../../analytics/events';
import { HomeButton } from '../../article/headerButtons/HomeButton';
import { ChannelListType } from '../../article/renderObjects/articleRenderObject';
import type { ThemeProps } from '../../design/theme/withTheme';
import { ToastrBar } from '../../design/toast/ToastrBar';
import type { ActionSheetProps } from '../../design/widgets/connectActionSheet';
import { ChannelHeader } from '../../lists/channelHeader/ChannelHeader';
import { getChannelHeaderLeftContainerStyle } from '../../lists/channelHeader/headerContainerStyles';
import {
  CommonListScreen,
  type CommonListScreenHandle,
  type CommonListScreenProps,
} from '../../lists/commonListScreen/CommonListScreen';
import type { ListId, ListInfo, ListParams } from '../../lists/listTypes';
import type { AppContextValue } from '../../shell/context/AppContext';
import type { RouteOptions } from '../../shell/navigation/routeOptions';
import type { RouteParams } from '../../shell/navigation/routeParams';
import { navigateChannelDetail } from '../channelNavigation';
import { MenuActionType, type MenuItem } from '../homeMenu/menuMapping';
import { AnchoredBanner } from '../homeScreen/AnchoredBanner';
import { getTabRouteName } from '../homeScreen/homeTabs';
import type { ChannelRouteParams } from '../shortcut/channelParams';
import { ChannelPager } from './ChannelPager';
import { ChannelTab } from './ChannelTab';
import type { channelDetailStyle } from './channelDetailStyle';
import { trackChannelClick, trackTabView, trackViewEventForTag } from './channelEvents';
import { findTab, getAdCustomParams } from './channelTabs';

export interface ChannelDetailProps {
  navigation: CommonListScreenProps['navigation'] & {
    goBack(): void;
    setOptions(options: RouteOptions & { headerLeftContainerStyle: object }): void;
  };
  route: NonNullable<CommonListScreenProps['route']> & { params: RouteParams['ChannelDetail'] };
  /** The channel, as far as it is known. */
  listInfo?: ListInfo | null;
  /**
   * A channel inside this one that should be in front; it takes precedence over listInfo when the
   * tab is chosen.
   */
  childListInfo?: ListInfo | null;
  listParams: ListParams;
  /** The channels inside it, once the first page has come. */
  menuItems: readonly MenuItem[];
  isCurrentScreen: boolean;
  insets: EdgeInsets;
  getTagInfo: (tagId: ListId) => void;
  clearList: (listParams: ListParams) => void;
}

type AllProps = ChannelDetailProps &
  AppContextValue &
  ActionSheetProps &
  ThemeProps<ReturnType<typeof channelDetailStyle.getStyle>>;

const ROUTE_NAME = 'ChannelDetail';
const ANCHORED_BANNER_HEIGHT = 50;

export class ChannelDetailView extends Component<AllProps, { isAnchoredAdFetched: boolean }> {
  state = { isAnchoredAdFetched: false };

  /**
   * Handles of the mounted feeds by tab index, filled by keepList. Web and issue tabs have no
   * entry, so calls through the map are optional.
   */
  private readonly commonListViews = new Map<number, CommonListScreenHandle>();
  private readonly visitedTabs = new Set<number>();
  private activeTab = 0;
  private isOnTabPress = false;
  /**
   * The last route parameters acted on, compared by identity, so that one set of parameters moves
   * the tabs once.
   */
  private followedParams = this.props.route.params;

  componentDidMount() {
    const { getTagInfo, listInfo, listParams } = this.props;
    if (listParams.listType === 'tag') getTagInfo(listParams.tagId ?? '0');
    this.updateHeader(listInfo);
    // With no menu yet this gives 0, the key under which the single feed is kept.
    this.activeTab = this.getTargetTab();
    if (this.hasTabs) this.visitedTabs.add(this.activeTab);
  }

  componentDidUpdate(previous: AllProps) {
    const { isCurrentScreen, listInfo, route } = this.props;
    if (listInfo && !isEqual(listInfo, previous.listInfo)) {
      this.updateHeader(listInfo);
      if (listInfo.listType === ChannelListType.TAG) trackViewEventForTag(listInfo);
    }
    if (!this.hasTabs) return;
    // The menu has just grown to two or more items, so the pager has replaced the single feed. The
    // tab it starts on is recorded and its view tracked here.
    if (previous.menuItems.length < 2) {
      this.activeTab = this.getTargetTab();
      this.visitedTabs.add(this.activeTab);
      this.trackViewEvent(this.activeTab);
      return;
    }
    // While another screen is in front, new parameters stay unfollowed; the update that brings
    // this screen back picks them up.
    if (!isCurrentScreen || this.followedParams === route.params) return;
    this.followedParams = route.params;
    // The screen's own changes of tab come with the tab's name.
    if (route.params.screen) return;
    const target = this.getTargetTab();
    if (target === this.activeTab) this.trackViewEvent(target);
    else this.goToTab(target);
  }

  /**
   * React runs this before it clears the refs of the children, so the map still holds the mounted
   * feeds.
   */
  componentWillUnmount() {
    for (const list of this.commonListViews.values()) list.clearList();
    this.props.clearList(this.props.listParams);
  }

  private get hasTabs() {
    return this.props.menuItems.length > 1;
  }

  private getTargetTab(): number {
    const { childListInfo, listInfo, menuItems } = this.props;
    // findTab gives -1 for a channel that is not in the menu, and Math.max(0, -1) falls back to
    // the first tab.
    return Math.max(0, findTab(menuItems, childListInfo ?? listInfo));
  }

  private getChannelName = (index: number): string => this.props.menuItems[index]?.name ?? '';

  /**
   * The left header closes over the listInfo passed in, so the options must be set again when the
   * info changes.
   */
  private updateHeader(listInfo: ListInfo | null | undefined) {
    const { navigation } = this.props;
    navigation.setOptions({
      headerLeftContainerStyle: getChannelHeaderLeftContainerStyle(),
      headerLeft: () => (
        <ChannelHeader
          listInfo={listInfo}
          onPressBackButton={() => navigation.goBack()}
          onPressChannelIconTitle={this.onPressChannelIconTitle}
        />
      ),
      headerRight: () => <HomeButton onPress={() => this.trackClickEvent('home')} />,
    });
  }

  private trackViewEvent = (index: number) => trackTabView(this.props.listInfo, this.props.menuItems[index]);

  /**
   * Names the tab in front at the moment of the click: onTabPress thus reports the old tab here
   * and the pressed one in button_id.
   */
  private trackClickEvent = (button: string, details?: object) =>
    trackChannelClick(this.props.listInfo, this.getChannelName(this.activeTab), button, details);

  /** Selects a tab from code. */
  private goToTab(index: number) {
    const { listInfo, menuItems, navigation } = this.props;
    // Must run before activeTab changes, because it reads the old value to find the list to empty.
    this.resetCommonLists(index);
    // Recorded before navigating, or onTabChange would see a new index and reset the lists and
    // track the view again.
    this.activeTab = index;
    navigation.navigate(ROUTE_NAME, { listInfo, screen: getTabRouteName(menuItems[index], index) });
    this.trackViewEvent(index);
  }

  private jumpToTabbar(index: number) {
    if (index !== this.activeTab) this.goToTab(index);
  }

  /** The list left behind is emptied, unless it is the channel's own: that one holds the menu. */
  private resetCommonLists(newIndex: number) {
    const { listInfo, menuItems } = this.props;
    // With the channel's own tab at 0, going from 1 to 2 empties list 1, while going from 0 to 2
    // empties nothing. A channel without a tab gives -1, so the old list is emptied.
    if (this.activeTab !== findTab(menuItems, listInfo)) {
      this.commonListViews.get(this.activeTab)?.clearList();
    }
    // A list that is new loads by itself.
    if (this.visitedTabs.has(newIndex)) this.commonListViews.get(newIndex)?.regenerateList();
    this.visitedTabs.add(newIndex);
  }

  private onTabPress = (index: number) => {
    this.isOnTabPress = true;
    if (index === this.activeTab) this.commonListViews.get(index)?.scrollToTopAndRefresh();
    this.trackClickEvent('tab', { button_id: this.getChannelName(index), button_position: String(index) });
  };

  /**
   * Follows each change of the pager's state, whether it came from a tap, a swipe or goToTab.
   */
  private onTabChange = (index: number) => {
    const { menuItems, navigation } = this.props;
    const { actionLink, actionType } = menuItems[index] ?? {};
    const wasPressed = this.isOnTabPress;
    this.isOnTabPress = false;
    if (index !== this.activeTab) {
      this.resetCommonLists(index);
      this.trackViewEvent(index);
      this.activeTab = index;
    }
    // A web tab opens its page however it was reached; an issue opens its own screen only when a
    // press was recorded before the change.
    if (actionType === MenuActionType.CUSTOM_URL && actionLink) this.handlePressWebview(actionLink);
    if (actionType === MenuActionType.ISSUE && actionLink && wasPressed) {
      const issueId = Number.parseInt(actionLink, 10);
      // The delay of 0 lets the current tab event finish before another navigation starts.
      setTimeout(() => navigation.navigate('IssueDetail', { issueId }), 0);
    }
  };

  private onPressChannelIconTitle = () => {
    // Without a menu, or when the channel has no tab in it, this is -1 and the list in front is
    // scrolled up and refreshed instead.
    const ownTab = findTab(this.props.menuItems, this.props.listInfo);
    if (ownTab >= 0 && ownTab !== this.activeTab) this.goToTab(ownTab);
    else this.commonListViews.get(this.activeTab)?.scrollToTopAndRefresh();
  };

  private handleNavigateChannelDetail = (params: ChannelRouteParams) => {
    const { listInfo: channel, menuItems, navigation, route } = this.props;
    const { childListInfo, listInfo } = params;
    const index = findTab(menuItems, childListInfo ?? listInfo);
    // Ids are compared as text because they may be numbers or strings: 5 and '5' are the same
    // channel.
    const isThisChannel =
      channel?.listType === listInfo?.listType && String(channel?.listId) === String(listInfo?.listId);
    // The check on channel matters: with both channels unknown, the comparison above sets
    // undefined against undefined and comes out true.
    if (index >= 0 && channel && isThisChannel) this.jumpToTabbar(index);
    else navigateChannelDetail(navigation, route, params);
  };

  private onIssueSummaryPress = ({ issueId }: { issueId: number }) => {
    this.trackClickEvent('card_content');
    this.props.navigation.navigate('IssueDetail', { issueId });
  };

  private handlePressWebview = (url: string) => this.props.navigation.navigate('WebView', { url });

  /**
   * Makes the ref callback for one index. A new callback on each render makes React pass null to
   * the old one and the handle to the new one, which leaves the entry in place.
   */
  private keepList = (index: number) => (list: CommonListScreenHandle | null) => {
    if (list) this.commonListViews.set(index, list);
    else this.commonListViews.delete(index);
  };

  private getFeedProps(): CommonListScreenProps {
    const { listInfo, navigation, showActionSheetWithOptions } = this.props;
    return {
      navigation,
      routeName: ROUTE_NAME,
      trackingCategory: EVT_CATEGORY.CHANNEL_PAGE,
      customTrackingParams: { list_type: listInfo?.listType ?? '', list_name: listInfo?.listName ?? '' },
      showActionSheetWithOptions,
      handleNavigateChannelDetail: this.handleNavigateChannelDetail,
    };
  }

  private renderTab = (index: number) => {
    const { isCurrentScreen, listInfo, menuItems } = this.props;
    const item = menuItems[index];
    return item ? (
      <ChannelTab
        item={item}
        channel={listInfo}
        feed={this.getFeedProps()}
        feedRef={this.keepList(index)}
        isCurrentScreen={isCurrentScreen}
        onIssueSummaryPress={this.onIssueSummaryPress}
        handlePressWebview={this.handlePressWebview}
      />
    ) : null;
  };

  /**
   * When a second menu item arrives, the element type changes here: React unmounts the single feed
   * and the pager mounts its own.
   */
  private renderFeeds(): ReactNode {
    const { listParams, menuItems } = this.props;
    return this.hasTabs ? (
      <ChannelPager
        menuItems={menuItems}
        initialTab={this.getTargetTab()}
        renderTab={this.renderTab}
        onTabPress={this.onTabPress}
        onTabChange={this.onTabChange}
      />
    ) : (
      <CommonListScreen {...this.getFeedProps()} {...listParams} ref={this.keepList(0)} />
    );
  }

  render() {
    const { adConfig, insets, listInfo, themeStyle } = this.props;
    const { isAnchoredAdFetched } = this.state;
    // With a bottom inset of 34 the toast sits at 34, and at 84 once the banner has been fetched.
    const toastBottom = insets.bottom + (isAnchoredAdFetched ? ANCHORED_BANNER_HEIGHT : 0);
    return (
      <View style={[themeStyle.screen, { paddingBottom: insets.bottom }]}>
        {this.renderFeeds()}
        <AnchoredBanner
          slot={adConfig.CHANNEL_OVERLAYER_AD}
          targeting={getAdCustomParams(listInfo)}
          onFetched={() => this.setState({ isAnchoredAdFetched: true })}
        />
        <ToastrBar containerStyle={{ bottom: toastBottom }} />
      </View>
    );
  }
}
