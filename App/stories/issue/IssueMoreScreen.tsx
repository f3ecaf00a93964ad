/*
 * Shows the articles of one block by handing the route's params to the common list screen. It
 * keeps no state and fetches nothing itself: the list type, the issue id and the block's index and
 * id tell the list what to show. Its own part is the frame around the list, the action sheet and
 * toasts, and the view event.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { SafeAreaView } from 'react-native-safe-area-context';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { ToastrBar } from '../../design/toast/ToastrBar';
import { useThemedActionSheet } from '../../design/widgets/useThemedActionSheet';
import { CommonListScreen } from '../../lists/commonListScreen/CommonListScreen';
import { ListType } from '../../lists/listTypes';
import type { RouteParams } from '../../shell/navigation/routeParams';

/** Every article of one block of an issue. */
export function IssueMoreScreen() {
  const navigation = useNavigation();
  const route = useRoute<RouteProp<Pick<RouteParams, 'IssueMore'>, 'IssueMore'>>();
  const { showThemedActionSheetWithOptions } = useThemedActionSheet();
  const { style } = useAppDesign(createStyle);
  // The block is named by its place in the issue as well as by its id, since a block can come
  // without an id.
  const { issueId, blockIndex, blockId, blockAd } = route.params;
  const tracking = { issue_id: issueId, list_type: 'all' };

  useEffect(() => {
    // The fields are written out here because tracking is a new object on each render; as a
    // dependency it would send the view again every time.
    Tracker.trackEvent(EVT_CATEGORY.ISSUE_PAGE, EVT_ACTION.VIEW, { issue_id: issueId, list_type: 'all' });
  }, [issueId]);

  return (
    <SafeAreaView edges={['bottom']} style={style.screen}>
      <CommonListScreen
        listType={ListType.ISSUE_MORE}
        issueId={issueId}
        blockIndex={blockIndex}
        blockId={blockId}
        blockAd={blockAd}
        routeName="IssueMore"
        navigation={navigation}
        route={route}
        trackingCategory={EVT_CATEGORY.ISSUE_PAGE}
        customTrackingParams={tracking}
        showActionSheetWithOptions={showThemedActionSheetWithOptions}
      />
      <ToastrBar />
    </SafeAreaView>
  );
}

const createStyle = ({ theme }: AppDesign) => ({
  screen: { flex: 1, backgroundColor: theme.colors.background.L0 },
});
