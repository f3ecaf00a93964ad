/*
 * Gathers the types of everything the home screen receives: the navigator's props, the values from
 * the store, and what the wrappers for header animation, screen state, app context, action sheet
 * and theme add. HomeScreenProps joins them into one interface, so a field added to any part
 * becomes a prop of the screen.
 */
import type { ParamListBase, RouteProp } from '@react-navigation/native';
import type { ThemeProps } from '../../design/theme/withTheme';
import type { ActionSheetProps } from '../../design/widgets/connectActionSheet';
import type { AppContextValue } from '../../shell/context/AppContext';
import type { ScreenState } from '../../shell/context/withScreenState';
import type { PendingDeepLink } from '../../shell/deepLink/deepLinkState';
import type { ScreenNavigation } from '../../shell/navigation/navigation';
import type { CollapsibleAnimationProps } from '../header/withCollapsibleHeader';
import type { MenuItem } from '../homeMenu/menuMapping';
import type { homeScreenStyle } from './homeScreenStyle';
import type { HomeReader } from './homeTabs';

export interface HomeRouteParams {
  /** The tab that a link leads to, with the time in ms at which it did. */
  targetTab?: number;
  timestamp?: number;
  /** Set by the home button of content screens. */
  shouldRefreshList?: boolean;
}

/**
 * Narrows the navigation object to the calls the home screen needs on top of ScreenNavigation. The
 * function that addListener returns takes the listener off again, so it must be called on cleanup.
 */
export interface HomeNavigation extends ScreenNavigation {
  addListener(type: 'focus', callback: () => void): () => void;
  setOptions(options: { screenName: string }): void;
  setParams(params: HomeRouteParams): void;
}

/** What the navigator gives the screen. */
interface HomeRouteProps {
  navigation: HomeNavigation;
  /**
   * The params are absent when the screen is opened without any, so each read has to allow for
   * undefined.
   */
  route: RouteProp<ParamListBase> & { params?: HomeRouteParams };
}

/**
 * Extends HomeReader, so the screen's props can be passed straight to getTabScene as its reader
 * argument.
 */
export interface HomeStoreProps extends HomeReader {
  menuItems: readonly MenuItem[];
  searchPlaceholder?: string;
  accountId?: string;
  subscribedChannelName: readonly string[];
  isMyContentFirstVisitPopupOpen: boolean;
  enableGriefMode: boolean;
  /**
   * Null when no link is waiting to be handled.
   */
  deeplinkForStore: PendingDeepLink | null;
  getBookmarkArticleIds: () => void;
}

export interface HomeScreenProps
  extends HomeRouteProps,
    HomeStoreProps,
    CollapsibleAnimationProps,
    ScreenState,
    AppContextValue,
    ActionSheetProps,
    ThemeProps<ReturnType<typeof homeScreenStyle.getStyle>> {}
