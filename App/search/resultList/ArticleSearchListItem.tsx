/*
 * Maps the raw fields of a search hit to the shared image card. The category falls back to
 * zone_name when main_category is absent, and the list index is the leading number of the id:
 * '123abc' gives 123, a missing id 0.
 */
import { NormalImageItem } from '../../lists/cards/normalItem/NormalImageItem';
import { ListItemType } from '../../lists/listTypes';
import { t } from '../../localisation/i18n';
import { ImageLabel } from './ImageLabel';
import type { PressedArea, SearchHit } from './resultSections';

/**
 * The coupon item takes these props too, which lets SearchListItem pick either component and
 * render it the same way.
 */
export interface HitItemProps {
  data: SearchHit;
  listType?: 'vertical' | 'grid';
  onItemPress: (area: PressedArea) => void;
}

/** A found article or issue. */
export const ArticleSearchListItem = ({ data, listType, onItemPress }: HitItemProps) => (
  <NormalImageItem
    displayMode={listType}
    title={data.title}
    imageUri={data.main_image}
    customImageOverlay={data.type === ListItemType.ISSUE && <ImageLabel text={t('issues')} />}
    duration={data.video_length}
    showFooter
    isFeatured={data.is_featured}
    isSponsored={data.is_sponsor}
    mainCategory={data.main_category ?? data.zone_name}
    mainCategoryId={data.channel_id}
    publishTime={data.publish_start_at_ts}
    listIndex={Number.parseInt(String(data.id), 10) || 0}
    testIdScreenName="universal-search-list-related"
    onPressItem={(position) => onItemPress(position === 'Image' ? 'image' : 'text')}
  />
);
