import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Metrics } from '../../design/styles/Metrics';
import {
  CommonListScreen,
  type CommonListScreenHandle,
  type CommonListScreenProps,
} from '../../lists/commonListScreen/CommonListScreen';
import { IssueSummary } from '../../stories/issue/IssueSummary';
import type { MenuItem } from '../homeMenu/menuMapping';
import { DefaultWebView } from './DefaultWebView';
import { EmptySubscription, Guest } from './FollowedChannelsStates';
import { homeSlots, type WebPageHandle } from './homeSlots';
import type { HomeTabScene } from './homeTabs';
import { WebViewChannelPlaceholder } from './WebViewChannelPlaceholder';

export interface HomeTabActions {
  openChannelPage(): void;
  openIssueFromCard(issueId: number): void;
  openWebPage(): void;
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
  webPageRef: Ref<WebPageHandle>;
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
  const { ConnectedWebView } = homeSlots;
  switch (scene.kind) {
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
      if (!ConnectedWebView) return <WayIn name={name} onPress={actions.openWebPage} />;
      return (
        <View style={style.webPage}>
          <ConnectedWebView ref={webPageRef} url={actionLink} navigation={feed.navigation} showBackButton />
        </View>
      );
    default:
      return null;
  }
}

/** Leads to the screen that shows what the tab can't show yet. */
const WayIn = (props: { name: string; onPress: () => void }) => (
  <View style={style.wayIn}>
    <DefaultWebView {...props} />
  </View>
);

const style = StyleSheet.create({
  issue: { marginTop: Metrics.headerFullHeight, marginHorizontal: Metrics.xxsmallSpace },
  wayIn: { flex: 1, paddingTop: Metrics.headerFullHeight / 2 },
  webPage: { flex: 1, marginTop: Metrics.headerFullHeight },
});
