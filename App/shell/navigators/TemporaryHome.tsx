/*
 * Shows the recommended list as plain rows of picture and title. Mounting dispatches the request
 * for the list, and the rows come back through the store, so the component itself waits for
 * nothing. Until fresh rows are there, the cached ones fill the list.
 */
import { useEffect } from 'react';
import { FlatList, Image, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { screenNames } from '../../analytics/screenNames';
import type { Media } from '../../article/renderObjects/articleRenderObject';
import { getMediaImageUrl } from '../../article/renderObjects/mediaImages';
import { CommonListActions } from '../../lists/commonListActions';
import { cacheDataSelector, getListFromState } from '../../lists/commonListSelectors';
import { type ListItem, ListType } from '../../lists/listTypes';
import { useAppDispatch, useAppSelector } from '../store/hooks';

export const homeScreenNavigationOptions = { headerShown: false, screenName: screenNames.HOME_SCREEN };

/** The recommended feed in plain rows, until the home screen stands. */
export function HomeScreen() {
  const dispatch = useAppDispatch();
  // The header is hidden, so the list pads itself by the top inset to keep its first row clear of
  // the status bar.
  const { top } = useSafeAreaInsets();
  const fresh = useAppSelector((state) => getListFromState(state, { listType: ListType.RECOMMEND }));
  const cached = useAppSelector((state) => cacheDataSelector(state, ListType.RECOMMEND));
  // dispatch keeps its identity, so the request goes out once per mount.
  useEffect(() => {
    dispatch(CommonListActions.categoryArticleListRequest(ListType.RECOMMEND, null));
  }, [dispatch]);
  // With no fresh rows and ten cached ones, the ten are shown; with neither, the list is empty.
  const rows = fresh.listItemInfos.length > 0 ? fresh.listItemInfos : (cached ?? []);
  return (
    <FlatList
      contentContainerStyle={{ paddingTop: top }}
      data={rows as ListItem[]}
      keyExtractor={({ type, id }) => `${type}-${id}`}
      renderItem={({ item: { data } }) => {
        const { title, thumbnails } = data as { title?: string; thumbnails?: Media[] };
        // Only the first thumbnail counts. Without a picture the title takes the whole width.
        const picture = getMediaImageUrl(thumbnails?.[0]);
        return (
          <View style={{ flexDirection: 'row', gap: 12, padding: 12 }}>
            {picture && (
              <Image source={{ uri: picture }} style={{ width: 108, height: 81, borderRadius: 8 }} />
            )}
            <Text style={{ flex: 1, fontSize: 16, lineHeight: 24 }}>{title}</Text>
          </View>
        );
      }}
    />
  );
}
