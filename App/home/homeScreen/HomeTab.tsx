/*
 * Turns the scene chosen for a menu item into the page that fills its tab. The scene's kind picks
 * the branch, and the item's actionLink supplies the feed id, the issue number or the page
 * address, depending on that kind. Presses go back to the owner through the actions object, so the
 * branches decide nothing about navigation themselves. The two refs reach a component only while a
 * feed or a web page is drawn; for the other kinds they stay unattached.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Metrics } from '../../design/styles/Metrics';
import {
  CommonListScreen,
  type CommonListScreenHandle,
  type CommonListScreenProps,
} from '../../lists/commonListScreen/CommonListScreen';
import { IssueSummary } from '../../stories/issue/IssueSummary';
import type { ConnectedWebViewHandle } from '../../webview/connectedWebView/ConnectedWebView';
import type { PageOwnerNavigation } from '../../webview/connectedWebView/pageRequests';
import type { MenuItem } from '../homeMenu/menuMapping';
import { EmptySubscription, Guest } from './FollowedChannelsStates';
import type { HomeTabScene } from './homeTabs';
import { WebViewChannelPlaceholder } from './WebViewChannelPlaceholder';

export interface HomeTabActions {
  openChannelPage(): void;
  openIssueFromCard(issueId: number): void;
  login(): void;
  manageChannels(): void;
  backToRecommendation(): void;
}

type FeedProps = Pick<
  CommonListScreenProps,
  | 'collapsibleAnimation'
  | 'navigation'
  | 'route'
  | 'routeName'
  | 'shouldAnchorBannerAdRender'
  | 'shouldDelayApiLoad'
  | 'showActionSheetWithOptions'
  | 'trackingCategory'
>;

interface HomeTabProps {
  item: MenuItem;
  scene: HomeTabScene;
  actions: HomeTabActions;
  feed: FeedProps;
  feedRef: Ref<CommonListScreenHandle>;
  webPageRef: Ref<ConnectedWebViewHandle>;
  isCurrentScreen: boolean;
}

/** The page under one tab of the home screen. */
export function HomeTab({
  item,
  scene,
  actions,
  feed,
  feedRef,
  webPageRef,
  isCurrentScreen,
}: HomeTabProps): ReactNode {
  const { actionLink, name } = item;
  switch (scene.kind) {
    // A menu item has a single link, so the same value is handed over as category, tag and zone
    // id; listType tells the list what kind of id it is. The feed props are spread first, so the
    // values set here win over any of the same name.
    case 'feed':
      return (
        <CommonListScreen
          {...feed}
          ref={feedRef}
          tabLabel={name}
          categoryName={name}
          categoryId={actionLink}
          tagId={actionLink}
          zoneId={actionLink}
          listType={scene.listType}
        />
      );
    case 'guest':
      return <Guest onPressLogin={actions.login} />;
    case 'emptySubscription':
      return (
        <EmptySubscription
          onPressOpenSubscriptionManagement={actions.manageChannels}
          onPressBackToRecommendation={actions.backToRecommendation}
        />
      );
    case 'webViewChannel':
      return (
        <WebViewChannelPlaceholder
          imageUrl={scene.channel.placeholderUrl}
          onPress={actions.openChannelPage}
        />
      );
    // The link is text while the summary takes a number: '42' becomes 42, and text that doesn't
    // start with digits becomes NaN, which is passed on unchecked. The id given to
    // openIssueFromCard comes from the press event, not from this parsed link.
    case 'issue':
      return (
        <IssueSummary
          containerStyle={style.issue}
          issueId={Number.parseInt(actionLink, 10)}
          isCurrentScreen={isCurrentScreen}
          onPress={({ issueId }) => actions.openIssueFromCard(issueId)}
        />
      );
    case 'webPage':
      return <WebPage ref={webPageRef} url={actionLink} />;
    // Covers the 'nothing' scene, which getTabScene returns for an action type without a feed: the
    // tab stays in the menu but its page is blank.
    default:
      return null;
  }
}

interface WebPageProps {
  ref: Ref<ConnectedWebViewHandle>;
  url: string;
}

/**
 * A component of its own, so that the navigation hook and the require below run only for tabs that
 * show a page. The import at the top of the file is type-only and disappears on build, so it
 * doesn't load the module early. The ref is an ordinary prop here and travels on with the spread.
 */
function WebPage(props: WebPageProps) {
  const navigation = useNavigation<PageOwnerNavigation>();
  // Loaded with the first tab that shows a page.
  const { ConnectedWebView } =
    require('../../webview/connectedWebView/ConnectedWebView') as typeof import('../../webview/connectedWebView/ConnectedWebView');
  return (
    <View style={style.webPage}>
      <ConnectedWebView {...props} navigation={navigation} showBackButton />
    </View>
  );
}

const style = StyleSheet.create({
  issue: { marginTop: Metrics.headerFullHeight, marginHorizontal: Metrics.xxsmallSpace },
  webPage: { flex: 1, marginTop: Metrics.headerFullHeight },
});
