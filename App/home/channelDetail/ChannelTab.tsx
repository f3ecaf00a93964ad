/*
 * Chooses the page of a tab by the action type of its menu item: a web page, an issue summary or,
 * for the other types, a feed. Only the feed takes feedRef, so the owner of the ref holds no
 * handle for a web or issue tab.
 */
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Metrics } from '../../design/styles/Metrics';
import {
  CommonListScreen,
  type CommonListScreenHandle,
  type CommonListScreenProps,
} from '../../lists/commonListScreen/CommonListScreen';
import type { ListInfo } from '../../lists/listTypes';
import { IssueSummary } from '../../stories/issue/IssueSummary';
import { MenuActionType, type MenuItem } from '../homeMenu/menuMapping';
import { DefaultWebView } from '../homeScreen/DefaultWebView';
import { getFeedParams } from './channelTabs';

interface ChannelTabProps {
  item: MenuItem;
  channel?: ListInfo | null;
  /**
   * What the feeds of a channel have in common; the tab adds the params that identify its own
   * list.
   */
  feed: CommonListScreenProps;
  feedRef: Ref<CommonListScreenHandle>;
  isCurrentScreen: boolean;
  onIssueSummaryPress: (issue: { issueId: number }) => void;
  handlePressWebview: (url: string) => void;
}

/** The page under one tab of a channel. */
export function ChannelTab(props: ChannelTabProps) {
  const { item, channel, feed, feedRef, isCurrentScreen, onIssueSummaryPress, handlePressWebview } = props;
  const { actionLink, actionType, name } = item;
  switch (actionType) {
    case MenuActionType.CUSTOM_URL:
      return (
        <View style={style.webPage}>
          <DefaultWebView name={name} onPress={() => handlePressWebview(actionLink)} />
        </View>
      );
    // The link of an issue item holds its id as text, so '123' becomes 123.
    case MenuActionType.ISSUE:
      return (
        <IssueSummary
          containerStyle={style.issue}
          issueId={Number.parseInt(actionLink, 10)}
          isCurrentScreen={isCurrentScreen}
          onPress={onIssueSummaryPress}
        />
      );
    // Order matters in the props: the list params come after the shared feed props and win where
    // both set the same one.
    default:
      return (
        <CommonListScreen
          {...feed}
          {...getFeedParams(item, channel)}
          ref={feedRef}
          tabLabel={name}
          categoryName={name}
        />
      );
  }
}

/**
 * Moves the web and issue pages down by the header's full height.
 */
const marginTop = Metrics.channelDetail.headerFullHeight;

const style = StyleSheet.create({
  webPage: { flex: 1, marginTop },
  issue: { marginTop, marginHorizontal: Metrics.xxsmallSpace },
});
