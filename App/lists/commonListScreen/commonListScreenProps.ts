import type { ParamListBase, RouteProp } from '@react-navigation/native';
import type { ReactElement, ReactNode } from 'react';
import type { RefreshControlProps, StyleProp, ViewStyle, ViewToken } from 'react-native';
import type { ShowActionSheet } from '../../design/widgets/actionSheetTypes';
import type { ChannelRouteParams } from '../../home/shortcut/channelParams';
import type { ScreenNavigation } from '../../shell/navigation/navigation';
import type { ListError } from '../commonListState';
import type { ListId, ListRow, ListType } from '../listTypes';

/** The host's header that slides away as the list scrolls. */
interface ListHeaderDriver {
  /** How much of the list's top the header covers. */
  contentPaddingTop: number;
  onScroll(event: { contentOffset: { y: number } }): void;
  onScrollEndDrag(): void;
  /** Present while the header follows the list. */
  scrollY?: unknown;
}

export type ViewableRow = Pick<ViewToken<ListRow>, 'item' | 'key' | 'index' | 'isViewable'>;

export interface ListErrorHandler {
  shouldShowErrorScreen(state: {
    error: ListError;
    listType: ListType;
    /** A request runs that began while the error screen showed. */
    fetchingFromErrorScreen: boolean;
  }): boolean;
  /** Draws the error screen, which can be pulled to refresh with the control it is given. */
  renderErrorScreen(renderRefreshControl: () => ReactElement<RefreshControlProps>): ReactNode;
}

export interface CommonListScreenProps {
  listType?: ListType;
  categoryId?: ListId;
  zoneId?: ListId;
  tagId?: ListId;
  issueId?: ListId;
  blockId?: ListId;
  blockIndex?: ListId;
  /** The tab's name, as events and ads carry it. */
  categoryName?: string;
  /** The route the list lives on; "ChannelDetail" keeps a copy of the list of its own. */
  routeName?: string;
  route?: RouteProp<ParamListBase>;
  navigation: ScreenNavigation;
  tabLabel?: string;
  /** Drawn above the rows while the list is active. */
  header?: ReactNode;
  style?: StyleProp<ViewStyle>;
  collapsibleAnimation?: ListHeaderDriver;
  /** Category of all list events. */
  trackingCategory?: string;
  /** Merged into list events. */
  customTrackingParams?: Readonly<Record<string, unknown>>;
  /** Without it the list doesn't offer what needs a choice. */
  showActionSheetWithOptions?: ShowActionSheet;
  /** Inside a channel screen: goes to another channel. */
  handleNavigateChannelDetail?: (params: ChannelRouteParams) => void;
  /** While true no page is requested; call `regenerateList` afterwards. */
  shouldDelayApiLoad?: boolean;
  /** Called with the rows on screen whenever they change. */
  shouldAnchorBannerAdRender?: (viewableRows: readonly ViewableRow[]) => void;
  /** Scroll to the next video when one ends. */
  enableAutoPlayNext?: boolean;
  errorHandler?: ListErrorHandler;
  /** Draw no ads. */
  blockAd?: boolean;
}

/** What a host does with its list, through the component's `ref`. */
export interface CommonListScreenHandle {
  /** The reader leaves the list's tab. */
  clearList(): void;
  /** The list's tab becomes active, or held-back requests may go. */
  regenerateList(): void;
  /** The reader presses the active tab again. */
  scrollToTopAndRefresh(): void;
  scrollToTop(animated?: boolean): void;
  scrollToOffset(offset: number, animated?: boolean): void;
}
