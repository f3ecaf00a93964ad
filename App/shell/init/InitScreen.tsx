import { useEffect } from 'react';
import { FlatList, Image, Text, View } from 'react-native';
import { getMediaImageUrl } from '../../article/renderObjects/mediaImages';
import { CommonListActions } from '../../lists/commonListActions';
import { cacheDataSelector } from '../../lists/commonListSelectors';
import { ListType } from '../../lists/listTypes';
import type { PendingDeepLink } from '../deepLink/deepLinkState';
import { useAppDispatch, useAppSelector } from '../store/hooks';

/** For now the first page of the recommended feed, plainly; the saved one while there is no other. */
export function InitScreen(_props: { deeplink: PendingDeepLink | null }) {
  const dispatch = useAppDispatch();
  const items = useAppSelector((state) => cacheDataSelector(state, ListType.RECOMMEND));

  useEffect(() => {
    dispatch(CommonListActions.categoryArticleListRequest(ListType.RECOMMEND, null));
  }, [dispatch]);

  return (
    <FlatList
      data={items}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => {
        const { title, mainImage } = item.data as { title?: string; mainImage?: { cdnUrl: string } };
        return (
          <View style={{ flexDirection: 'row', padding: 12, gap: 12 }}>
            <Image source={{ uri: getMediaImageUrl(mainImage) }} style={{ width: 96, height: 72 }} />
            <Text style={{ flex: 1, fontSize: 17 }}>{title}</Text>
          </View>
        );
      }}
    />
  );
}
