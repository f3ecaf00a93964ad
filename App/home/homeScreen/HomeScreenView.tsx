/*
 * Runs the home pager: it keeps track of the active tab and tells feeds and web pages when to
 * load, empty, hide or come back. Taps and swipes arrive from HomePager through onTabPress and
 * onTabChange, links and the home button through route params seen in componentDidUpdate; a change
 * of tab by either way goes through changeTab, which leaves the old tab and enters the new one.
 * Feeds and web pages are reached by handles kept per tab index. While an outside link is being
 * followed, the feeds are drawn but hold back their loading until releaseHeldBackLoads lets them
 * go.
 */
import { Component } from 'react';
import { View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { InterstitialAdTypeOptions, requestAdWithType, showAd } from '../../ads/interstitials';
import { EVT_CAMPAIGN, EVT_CATEGORY } from '../../analytics/events';
import { defaultAppConfig } from '../../Config/defaultAppConfig';
import { testProps } from '../../design/accessibility/testProps';
import { ToastrBar } from '../../design/toast/ToastrBar';
import {
  type CommonListScreenHandle,
  type CommonListScreenProps,
  getAdCustomParams,
} from '../../lists/commonListScreen/CommonListScreen';
import { OverlayBoundary } from '../../shell/boundaries/OverlayBoundary';
import { DeepLinkSourceOption } from '../../shell/deepLink/deepLinkState';
import { navigateToLoginHandler, type ScreenNavigation } from '../../shell/navigation/navigation';
import { bottomTabRoutes } from '../../shell/navigation/tabRoutes';
import type { ConnectedWebViewHandle } from '../../webview/connectedWebView/ConnectedWebView';
import { Header } from '../header/Header';
import { MenuActionType } from '../homeMenu/menuMapping';
import { ShortcutBar } from '../shortcut/ShortcutBar';
import { AnchoredBanner } from './AnchoredBanner';
import { HomePager } from './HomePager';
import { HomeTab, type HomeTabActions } from './HomeTab';
import { trackHomeClick, trackTabView } from './homeEvents';
import type { HomeScreenProps } from './homeScreenProps';
import { getTabRouteName, getTabScene, type HomeTabScene } from './homeTabs';
import { followTab, leadsToSame } from './keepTabs';

interface HomeScreenState {
  activeTab: number;
  /** The menu that the active tab belongs to. */
  shownMenu: HomeScreenProps['menuItems'];
  /** An outside link is being followed: the feeds behind it load nothing yet. */
  shouldDelayCommonListApiLoad: boolean;
  /**
   * Both banner flags only ever go from false to true: the first draws the banner, the second
   * lifts the toast bar above it once the ad has been fetched.
   */
  isEnabledAnchoredAd: boolean;
  isAnchoredAdFetched: boolean;
}

const ANCHORED_BANNER_HEIGHT = 50;
/** Lets the tab change that runs finish first. */
const TAB_SELECTION_DELAY_MS = 10;

const { MainPage } = InterstitialAdTypeOptions;

export class HomeScreenView extends Component<HomeScreenProps, HomeScreenState> {
  static trackingCategory = EVT_CATEGORY.HOME_FEED;

  /**
   * The link is looked at once, when the screen is built. One that arrives later doesn't bring the
   * delay back.
   */
  state: HomeScreenState = {
    activeTab: 0,
    shownMenu: this.props.menuItems,
    shouldDelayCommonListApiLoad: isOutsideLink(this.props.deeplinkForStore),
    isEnabledAnchoredAd: false,
    isAnchoredAdFetched: false,
  };

  /**
   * Keyed by tab index. A tab that hasn't been drawn, or that shows something else than a feed,
   * has no entry, so each lookup must allow for undefined.
   */
  private readonly commonListViews = new Map<number, CommonListScreenHandle>();
  private readonly webViews = new Map<number, ConnectedWebViewHandle>();
  /** Emptied when the reader left them. A feed that is new loads by itself. */
  private readonly leftFeeds = new WeakSet<CommonListScreenHandle>();
  private feedTargeting: ReturnType<typeof getAdCustomParams> = { channelId: null };
  /**
   * Raised by onTabPress and lowered by changeTab, which opens an issue only while it is up. This
   * is how a tap is told from a swipe.
   */
  private isOnTabPress = false;
  private removeFocusListener?: () => void;

  /** A new menu leaves the reader on the tab that leads to the same place. */
  static getDerivedStateFromProps({ menuItems }: HomeScreenProps, { activeTab, shownMenu }: HomeScreenState) {
    if (menuItems === shownMenu) return null;
    // Menu and index change in the same draw, so activeTab doesn't point into the wrong menu in
    // between. If the reader's entry moves from index 3 to 4, activeTab becomes 4 and his feed is
    // left alone.
    return { shownMenu: menuItems, activeTab: followTab(shownMenu[activeTab], menuItems) };
  }

  componentDidMount() {
    // Kept as it was at mount: a screen that opened with an outside link doesn't track views on
    // focus, even after its feeds were released. enterTab still tracks the tabs entered.
    const startedWithLoads = !this.state.shouldDelayCommonListApiLoad;
    this.removeFocusListener = this.props.navigation.addListener('focus', () => {
      if (startedWithLoads && this.getItem(this.activeTab)?.name) this.trackTabView(this.activeTab);
    });
  }

  /**
   * Runs after every update, so each step must compare with the previous props or state, or it
   * would act again and again; followLinkToTab sets state and would loop. State set by one step
   * isn't visible to those after it: they still see the old activeTab until the next update.
   */
  componentDidUpdate(previousProps: HomeScreenProps, previousState: HomeScreenState) {
    this.replaceLostTab(previousProps, previousState);
    this.refreshForHomeButton(previousProps);
    this.refreshOnReturnToHome(previousProps);
    this.followLinkToTab(previousProps);
    this.introduceChannelManagement(previousProps, previousState);
    this.refreshBookmarks(previousProps);
    this.releaseHeldBackLoads(previousProps);
  }

  componentWillUnmount() {
    this.removeFocusListener?.();
  }

  private get activeTab() {
    return this.state.activeTab;
  }

  private getItem = (index: number) => this.props.menuItems[index];

  private isRecommend = (index: number) => this.getItem(index)?.actionType === MenuActionType.RECOMMEND;

  /**
   * The scene depends on props as well as on the entry, so the same tab can turn from one kind
   * into another without a new menu. An index outside the menu gives "nothing".
   */
  private getScene(index: number): HomeTabScene {
    const item = this.getItem(index);
    return item ? getTabScene(item, this.props) : { kind: 'nothing' };
  }

  /** A new menu without the reader's tab has put another in its place, whose feed may have been emptied. */
  private replaceLostTab({ menuItems: previousItems }: HomeScreenProps, { activeTab }: HomeScreenState) {
    if (this.props.menuItems === previousItems) return;
    // If the entry at index 3 is dropped and the reader falls back to index 0, the feed there may
    // have been emptied earlier and nobody pressed a tab to refill it. enterTab does that, and
    // tracks the view.
    if (!leadsToSame(previousItems[activeTab], this.getItem(this.activeTab))) this.enterTab(this.activeTab);
  }

  private refreshForHomeButton({ route: previousRoute }: HomeScreenProps) {
    const { collapsibleAnimation, isCurrentScreen, navigation, route } = this.props;
    const shouldRefresh = route.params?.shouldRefreshList;
    // Acts only when the param turns true while the screen is in view. It is set back to false
    // below, so that the next press of the home button counts as a change again.
    if (!isCurrentScreen || !shouldRefresh || previousRoute.params?.shouldRefreshList === shouldRefresh)
      return;
    collapsibleAnimation.resetHeaderPosition();
    this.commonListViews.get(this.activeTab)?.scrollToTopAndRefresh();
    navigation.setParams({ shouldRefreshList: false });
  }

  private refreshOnReturnToHome({ currentTabName: previousTabName }: HomeScreenProps) {
    const { collapsibleAnimation, currentTabName } = this.props;
    const { home } = bottomTabRoutes;
    // Without a previous name this is the first report, not a return, and the feed is already
    // loading by itself.
    if (!previousTabName || previousTabName === home || currentTabName !== home) return;
    collapsibleAnimation.resetHeaderPosition();
    this.commonListViews.get(this.activeTab)?.regenerateList();
  }

  private followLinkToTab({ route: previousRoute }: HomeScreenProps) {
    const { targetTab, timestamp = 0 } = this.props.route.params ?? {};
    if (targetTab === undefined || !this.getItem(targetTab)) return;
    const previous = previousRoute.params ?? {};
    // The same tab is followed again only with a newer timestamp: 3 at time 1000 and then 3 at
    // 2000 is a new link, while 3 at 1000 again is not. A missing timestamp counts as 0. Index 0
    // is a valid target, hence the comparison with undefined above.
    if (targetTab === previous.targetTab && timestamp <= (previous.timestamp ?? 0)) return;
    // activeTab changes here, before the navigator moves. When the navigator then reports the tab,
    // onTabChange finds it already active and returns, so the channel's page has to be opened
    // below. A link to the tab already in view empties and reloads its feed.
    this.changeTab(targetTab);
    setTimeout(() => {
      // Closes what lies over the tabs, so the page of a channel comes after it.
      this.goToTab(targetTab);
      this.openChannelPage(targetTab);
    }, TAB_SELECTION_DELAY_MS);
  }

  private introduceChannelManagement(previousProps: HomeScreenProps, previousState: HomeScreenState) {
    const { isLoggedIn, isMyContentFirstVisitPopupOpen, menuItems } = this.props;
    const { MY_CONTENT } = MenuActionType;
    const isOnTab = menuItems[this.activeTab]?.actionType === MY_CONTENT;
    // Each index is looked up in the menu it belongs to. Only entering the tab counts, so logging
    // in while already on it doesn't open the channel management.
    const wasOnTab = previousProps.menuItems[previousState.activeTab]?.actionType === MY_CONTENT;
    if (isOnTab && !wasOnTab && isLoggedIn && !isMyContentFirstVisitPopupOpen) this.manageChannels();
  }

  private refreshBookmarks({ isCurrentScreen: wasCurrentScreen }: HomeScreenProps) {
    const { accountId, getBookmarkArticleIds, isCurrentScreen } = this.props;
    // Asks only when the screen comes back into view with an account at hand, not on each update
    // while it stays there.
    if (accountId && isCurrentScreen && !wasCurrentScreen) getBookmarkArticleIds();
  }

  /**
   * Three events end the delay: the reader was sent to another tab than the recommendations, he
   * came back to the screen, or the link changed while he stayed on the recommendations. The load
   * is asked for in the callback of setState, because by then the feeds have been drawn without
   * the delay; asked earlier, they would still hold back. A tab without a mounted feed is skipped
   * and its feed loads when it mounts.
   */
  private releaseHeldBackLoads(previousProps: HomeScreenProps) {
    if (!this.state.shouldDelayCommonListApiLoad) return;
    const { deeplinkForStore, isCurrentScreen, route } = this.props;
    const isOnRecommend = this.isRecommend(this.activeTab);
    const isSentToTab = !isOnRecommend && previousProps.route.params !== route.params;
    const isBack = isCurrentScreen && !previousProps.isCurrentScreen;
    const isLinkHandled =
      isCurrentScreen && isOnRecommend && previousProps.deeplinkForStore !== deeplinkForStore;
    if (!isSentToTab && !isBack && !isLinkHandled) return;
    // A feed that was drawn meanwhile has asked for nothing yet.
    this.setState({ shouldDelayCommonListApiLoad: false }, () =>
      this.commonListViews.get(this.activeTab)?.regenerateList(),
    );
  }

  /**
   * activeTab is still the tab being left here. The interstitial is requested by changeTab when
   * the reader leaves the recommendations and shown when he taps his way back; a swipe back
   * doesn't show it.
   */
  private onTabPress = (index: number) => {
    const { activeTab } = this;
    if (!this.isRecommend(activeTab) && this.isRecommend(index)) showAd(MainPage);
    this.isOnTabPress = true;
    if (index === activeTab) this.commonListViews.get(index)?.scrollToTopAndRefresh();
    this.trackClick('tab', { button_id: this.getItem(index)?.name, button_position: String(index) });
  };

  private onTabChange = (index: number) => {
    // Also catches the report that follows a link, for which followLinkToTab has already changed
    // the tab.
    if (index === this.activeTab) return;
    this.changeTab(index);
    this.openChannelPage(index);
  };

  /**
   * The old feed is emptied and marked before enterTab runs. That order matters when previous and
   * index are the same: enterTab then finds the mark and loads the feed again.
   */
  private changeTab(index: number) {
    const { activeTab: previous } = this;
    if (this.isRecommend(previous) && !this.isRecommend(index)) requestAdWithType(MainPage);
    const feed = this.commonListViews.get(previous);
    if (feed) {
      feed.clearList();
      // The mark is never taken off, which does no harm here because changeTab empties the feed
      // anew each time it is left.
      this.leftFeeds.add(feed);
    }
    // A web page is left as it is when its own tab is selected again.
    if (previous !== index) this.webViews.get(previous)?.cleanWebview();
    this.enterTab(index);
    // Waits for the running tab change to end before another screen is pushed over it.
    if (this.isOnTabPress && this.getScene(index).kind === 'issue')
      setTimeout(() => this.openIssue(index), 0);
    this.isOnTabPress = false;
    this.setState({ activeTab: index });
  }

  /**
   * May run before activeTab is updated, so it works with the index it is given. A feed without a
   * mark is new and loads as it mounts; telling it to load as well would load it twice.
   */
  private enterTab(index: number) {
    this.props.collapsibleAnimation.resetHeaderPosition();
    const feed = this.commonListViews.get(index);
    if (feed && this.leftFeeds.has(feed)) feed.regenerateList();
    const webView = this.webViews.get(index);
    if (webView?.getHiddenState()) webView.restoreWebview();
    this.trackTabView(index);
  }

  /** Selects a tab from code. */
  private goToTab(index: number) {
    const item = this.getItem(index);
    if (!item) return;
    // The name must be built from the same entry and index as in HomePager, or the navigator has
    // no such tab. The navigator then reports the change, and onTabChange does the rest.
    this.props.navigation.navigate(bottomTabRoutes.home, { screen: getTabRouteName(item, index) });
  }

  private openChannelPage(index: number) {
    const scene = this.getScene(index);
    // Other kinds of tab pass through without effect, so callers needn't check first.
    if (scene.kind !== 'webViewChannel') return;
    this.props.navigation.navigate('WebView', { url: scene.channel.url, title: this.getItem(index)?.name });
  }

  private openIssue(index: number) {
    const issueId = Number.parseInt(this.getItem(index)?.actionLink ?? '', 10);
    this.props.navigation.navigate('IssueDetail', { issueId });
  }

  private manageChannels = () => this.props.navigation.navigate('MyContentSubscriptionManagement');

  private trackClick = (button: string, details?: object) =>
    trackHomeClick(this.getItem(this.activeTab)?.name, button, details);

  private trackTabView(index: number) {
    const item = this.getItem(index);
    if (!item) return;
    // This is the imported function, not the method around it.
    trackTabView(item, this.props.subscribedChannelName);
    this.props.navigation.setOptions({ screenName: item.name });
  }

  private getTabActions(index: number): HomeTabActions {
    const { isLoggedIn, navigation } = this.props;
    return {
      openChannelPage: () => this.openChannelPage(index),
      openIssueFromCard: (issueId) => {
        this.trackClick('card_content');
        navigation.navigate('IssueDetail', { issueId });
      },
      login: () => {
        this.trackClick('login');
        const origin = { service: EVT_CATEGORY.HOME_FEED, campaign: EVT_CAMPAIGN.MY_CONTENT };
        navigateToLoginHandler(navigation, isLoggedIn, undefined, origin);
      },
      manageChannels: () => {
        this.trackClick('subscribed_channel');
        this.manageChannels();
      },
      backToRecommendation: () => {
        this.trackClick('back');
        // The first tab is taken to be the recommendations. No tab press is involved, so
        // onTabPress doesn't run and no interstitial is shown.
        this.goToTab(0);
      },
    };
  }

  private shouldAnchorBannerAdRender: CommonListScreenProps['shouldAnchorBannerAdRender'] = (rows) => {
    // The feed may report its rows many times; once the banner is on there is nothing left to
    // decide.
    if (this.state.isEnabledAnchoredAd) return;
    const last = rows.at(-1)?.item;
    const threshold =
      this.props.appConfig.rFeedAnchorAdIndexThreshold ?? defaultAppConfig.rFeedAnchorAdIndexThreshold;
    // Only the last of the reported rows counts. With a threshold of 10, a last row with itemIndex
    // 10 turns the banner on and one with 9 doesn't. A row without an index counts as -1.
    if (last && 'itemIndex' in last && (last.itemIndex ?? -1) >= threshold) {
      this.setState({ isEnabledAnchoredAd: true });
    }
  };

  /** The banner stays aimed at the last feed while a tab without one is in view. */
  private getBannerTargeting() {
    const item = this.getItem(this.activeTab);
    const scene = this.getScene(this.activeTab);
    // The field is written while drawing: moving from a feed to a login page keeps the feed's
    // targeting, and the next feed replaces it.
    if (item && scene.kind === 'feed') {
      this.feedTargeting = getAdCustomParams(scene.listType, item.actionLink, item.name, item.actionLink);
    }
    return this.feedTargeting;
  }

  /**
   * The height equals the headerScrollRange that HomePager gives the tab bar, so the header slides
   * away by exactly its own height. Changing one without the other would leave a gap or a strip.
   */
  private renderHeader = (navigation: ScreenNavigation) => {
    const { enableGriefMode, searchPlaceholder } = this.props;
    return (
      <View style={{ height: this.props.collapsibleAnimation.animationDistance }}>
        <OverlayBoundary>
          <Header
            navigation={navigation}
            screenName={EVT_CATEGORY.HOME_FEED}
            searchPlaceholder={searchPlaceholder}
            showSearchInput
          />
          <ShortcutBar
            navigation={navigation}
            tab={this.getItem(this.activeTab)?.name ?? ''}
            enableGriefMode={enableGriefMode}
          />
        </OverlayBoundary>
      </View>
    );
  };

  /**
   * Called for each tab the pager draws, not just the active one, so everything here must go by
   * index. The delay goes to all feeds alike.
   */
  private renderTab = (index: number) => {
    const item = this.getItem(index);
    if (!item) return null;
    const { collapsibleAnimation, isCurrentScreen, navigation, route, showActionSheetWithOptions } =
      this.props;
    return (
      <HomeTab
        item={item}
        scene={this.getScene(index)}
        actions={this.getTabActions(index)}
        isCurrentScreen={isCurrentScreen}
        feedRef={keepIn(this.commonListViews, index)}
        webPageRef={keepIn(this.webViews, index)}
        feed={{
          collapsibleAnimation,
          navigation,
          route,
          routeName: bottomTabRoutes.home,
          trackingCategory: HomeScreenView.trackingCategory,
          shouldDelayApiLoad: this.state.shouldDelayCommonListApiLoad,
          shouldAnchorBannerAdRender: this.shouldAnchorBannerAdRender,
          showActionSheetWithOptions,
        }}
      />
    );
  };

  render() {
    const { adConfig, collapsibleAnimation, enableGriefMode, menuItems, themeStyle } = this.props;
    const { isAnchoredAdFetched, isEnabledAnchoredAd } = this.state;
    return (
      <SafeAreaView {...testProps('homeScreen')} accessible={false} edges={['top']} style={themeStyle.screen}>
        <View style={themeStyle.content}>
          <HomePager
            menuItems={menuItems}
            collapsibleAnimation={collapsibleAnimation}
            enableGriefMode={enableGriefMode}
            renderHeader={this.renderHeader}
            renderTab={this.renderTab}
            onTabPress={this.onTabPress}
            onTabChange={this.onTabChange}
          />
          {isEnabledAnchoredAd && (
            <AnchoredBanner
              slot={adConfig.HOME_MENU_OVERLAYER_AD}
              targeting={this.getBannerTargeting()}
              onFetched={() => this.setState({ isAnchoredAdFetched: true })}
            />
          )}
          <ToastrBar containerStyle={{ bottom: isAnchoredAdFetched ? ANCHORED_BANNER_HEIGHT : 0 }} />
        </View>
      </SafeAreaView>
    );
  }
}

/** A notification may come without an address: then there is nothing to follow. */
const isOutsideLink = (deeplink: HomeScreenProps['deeplinkForStore']): boolean =>
  Boolean(deeplink?.link) && deeplink?.source !== DeepLinkSourceOption.Internal;

/** A reference that stands in the map while its component does. */
const keepIn =
  <Handle,>(handles: Map<number, Handle>, index: number) =>
  (handle: Handle | null) => {
    // Each draw makes a new reference, so React calls the old one with null and the new one with
    // the handle: the entry is deleted, then set again. When a menu moves a feed from index 3 to
    // 4, this also moves its entry, while the handle keeps its place in leftFeeds.
    if (handle) handles.set(index, handle);
    else handles.delete(index);
  };
