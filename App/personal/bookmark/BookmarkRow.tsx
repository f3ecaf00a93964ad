/*
 * Draws one bookmarked article as a card inside a tick box. The row holds no state: the screen
 * passes in whether it is being edited and selected, and hears of each press through two
 * callbacks. Edit mode decides which of them a tap on the card reaches.
 */
import { memo } from 'react';
import { getMediaImageUrl, MediaSize } from '../../article/renderObjects/mediaImages';
import { accessibilityLabels } from '../../design/accessibility/accessibilityLabels';
import { Checkable } from '../../design/rows/Checkable';
import { NormalImageItem, type TapItemType } from '../../lists/cards/normalItem/NormalImageItem';
import type { ArticleListItem } from '../../lists/listTypes';

interface BookmarkRowProps {
  item: ArticleListItem;
  /** Among all rows, ads included. */
  index: number;
  /**
   * Enables the tick box, hides a video's duration and turns a tap on the card from opening into
   * selecting.
   */
  isEditing: boolean;
  isSelected: boolean;
  onToggle: (item: ArticleListItem) => void;
  onOpen: (item: ArticleListItem, index: number, area: 'Text' | 'Image', imageKind: TapItemType) => void;
}

const { ARTICLE_ITEM, SCREEN } = accessibilityLabels.BOOKMARK;

/**
 * `memo` compares the props by identity, so a changed article has to come as a new `item`; one
 * altered in place wouldn't be drawn again.
 */
export const BookmarkRow = memo(function BookmarkRow(props: BookmarkRowProps) {
  const { item, index, isEditing, isSelected, onToggle, onOpen } = props;
  const { data } = item;
  return (
    <Checkable
      checked={isSelected}
      disable={!isEditing}
      testPropsId={`${ARTICLE_ITEM}-${index}`}
      onToggle={() => onToggle(item)}
    >
      <NormalImageItem
        title={data.title}
        imageUri={getMediaImageUrl(data.originalImage ?? data.mainImage, MediaSize.W320)}
        duration={isEditing ? undefined : data.video?.duration}
        showFooter
        hasSeparator
        publishTime={data.publishTime}
        mainCategory={data.mainCategory}
        mainCategoryId={data.mainCategoryId}
        isSponsored={Boolean(data.isSponsored)}
        isFeatured={Boolean(data.isFeatured)}
        listIndex={index}
        testIdScreenName={SCREEN}
        onPressItem={(area, imageKind) => (isEditing ? onToggle(item) : onOpen(item, index, area, imageKind))}
      />
    </Checkable>
  );
});
