/*
 * Draws a loading list whose rows differ in kind: the type of an entry picks a placeholder
 * component from a table, and the order of the entries is kept.
 */
import type { ComponentType } from 'react';
import { ScrollView, type StyleProp, type ViewStyle } from 'react-native';
import { ListItemType } from '../../lists/listTypes';
import { ListSkeleton } from './ListSkeleton';
import { OttListSkeleton } from './OttListSkeleton';
import { Skeleton } from './Skeleton';
import { VideoSkeleton } from './VideoSkeleton';

const skeletons: { [type: string]: ComponentType | undefined } = {
  [ListItemType.SKELETON_ARTICLE]: ListSkeleton,
  [ListItemType.SKELETON_CARD]: Skeleton,
  [ListItemType.SKELETON_OTT_VIDEO]: OttListSkeleton,
  [ListItemType.SKELETON_VIDEO]: VideoSkeleton,
};

type ArticleVideoListSkeletonProps = {
  contentContainerStyle?: StyleProp<ViewStyle>;
  /**
   * `data` serves as the React key, so it has to be unique within one list.
   */
  itemData: readonly { type: string; data: number }[];
};

export function ArticleVideoListSkeleton({ contentContainerStyle, itemData }: ArticleVideoListSkeletonProps) {
  return (
    <ScrollView contentContainerStyle={contentContainerStyle}>
      {itemData.map(({ type, data }) => {
        // A type without a table entry yields undefined and draws nothing, while its neighbours
        // still appear.
        const ItemSkeleton = skeletons[type];
        return ItemSkeleton ? <ItemSkeleton key={data} /> : null;
      })}
    </ScrollView>
  );
}
