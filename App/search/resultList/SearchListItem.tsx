/*
 * Chooses the component that draws a result item and ties its presses to the row. Recommended
 * articles are singled out first, then coupons, and what remains is drawn as an article.
 */
import { memo } from 'react';
import { type ListTypeOption, SearchListItemEnum } from '../searchConstants';
import { ArticleSearchListItem } from './ArticleSearchListItem';
import { CouponSearchListItem } from './CouponSearchListItem';
import { RecommendListItem } from './RecommendListItem';
import type {
  PressedArea,
  RecommendedArticle,
  ResultPressHandler,
  SearchHit,
  SearchListItemProps,
} from './resultSections';

interface Props {
  item: SearchListItemProps;
  index: number;
  type: Extract<ListTypeOption, 'vertical' | 'grid'>;
  onItemPressHandler: ResultPressHandler;
}

const isRecommended = (data: SearchHit | RecommendedArticle): data is RecommendedArticle =>
  data.type === SearchListItemEnum.Recommend;

/**
 * Being memoised, an item renders again only when a prop changes identity, so the caller should
 * keep the row objects and the handler stable.
 */
export const SearchListItem = memo(({ item, index, type, onItemPressHandler }: Props) => {
  const { data } = item;
  if (!data) return null;
  // The item components know only which area was pressed; the row and its position are added here.
  const onItemPress = (area: PressedArea) => onItemPressHandler(item, area, index);
  if (isRecommended(data)) return <RecommendListItem data={data} listType={type} onItemPress={onItemPress} />;
  const HitItem = data.type === SearchListItemEnum.Coupon ? CouponSearchListItem : ArticleSearchListItem;
  return <HitItem data={data} listType={type} onItemPress={onItemPress} />;
});
SearchListItem.displayName = 'SearchListItem';
