/*
 * Turns the route parameters of a channel into the props of ChannelDetailView. List params, given
 * by the route or derived from its listInfo, are the key under which the stored list info and the
 * menu are looked up. The view gets the menu without the items that canShowInChannel rejects, and
 * two callbacks that dispatch its requests to the store.
 */
import { useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useMemo } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { withTheme } from '../../design/theme/withTheme';
import { connectActionSheet } from '../../design/widgets/connectActionSheet';
import { CommonListActions } from '../../lists/commonListActions';
import { getMenuItemsSelector, listInfoSelector } from '../../lists/commonListSelectors';
import { getListParamsFromWrappedListInfo } from '../../lists/listAddressing';
import { withAppConfig } from '../../shell/context/withAppConfig';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import { isFullListInfo } from '../homeScreen/webViewChannels';
import { type ChannelDetailProps, ChannelDetailView } from './ChannelDetailView';
import { channelDetailStyle } from './channelDetailStyle';
import { canShowInChannel } from './channelTabs';

/**
 * Wrapped once at module level: a wrapper made during render would be a new component type each
 * time, and React would remount the page.
 */
const ThemedView = connectActionSheet(withAppConfig(withTheme(channelDetailStyle)(ChannelDetailView)));

/** The page of one channel: its feed, or tabs where it holds further channels. */
export function ChannelDetailScreen() {
  const navigation = useNavigation() as ChannelDetailProps['navigation'];
  const route = useRoute() as ChannelDetailProps['route'];
  const dispatch = useAppDispatch();
  const { childListInfo, listInfo, listParams: givenParams } = route.params;
  // An absent listInfo leaves both undefined. As separate values they keep the memo below stable
  // when a new object describes the same channel.
  const { listId, listType } = listInfo ?? {};
  // The route names one channel for life; how its parameters describe it may change.
  const listParams = useMemo(
    () => givenParams ?? getListParamsFromWrappedListInfo({ listId, listType }) ?? {},
    [givenParams, listId, listType],
  );
  const storedListInfo = useAppSelector((state) => listInfoSelector(state, listParams, true));
  const allMenuItems = useAppSelector((state) => getMenuItemsSelector(state, listParams, true));
  // filter builds a new array on each call, so the memo keeps menuItems the same object until the
  // stored menu changes.
  const menuItems = useMemo(() => allMenuItems.filter(canShowInChannel), [allMenuItems]);
  // Full info from the route wins; partial or absent info gives way to the stored one.
  return (
    <ThemedView
      navigation={navigation}
      route={route}
      listInfo={listInfo && isFullListInfo(listInfo) ? listInfo : storedListInfo}
      childListInfo={childListInfo}
      listParams={listParams}
      menuItems={menuItems}
      isCurrentScreen={useIsFocused()}
      insets={useSafeAreaInsets()}
      getTagInfo={(tagId) => dispatch(CommonListActions.tagInfoRequest(tagId))}
      clearList={(list) => dispatch(CommonListActions.clearList(list, true))}
    />
  );
}
