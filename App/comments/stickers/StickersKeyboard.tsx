/*
 * Keeps the strip of tabs and the pages of stickers in step. The selected index is the only state,
 * and the strip draws its line from it; the scroll positions are moved through the two refs
 * instead. A pressed tab moves the pages, a changed page moves the strip, and each way sends its
 * own tracking action.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { type CommentTracker, CommentTrackingAction } from '../commentTracker';
import type { Sticker, StickerSet } from '../commentTypes';
import { StickerCategoryBar } from './StickerCategoryBar';
import { StickerListViewPager } from './StickerListViewPager';
import type { PagerHandle } from './ZeloViewPager';

interface StickersKeyboardProps {
  stickers: StickerSet[];
  onPressSticker: (sticker: Sticker, stickerSet: StickerSet) => void;
  tracker: CommentTracker;
}

/** All stickers, a page for each set, in the place of the keyboard. */
export function StickersKeyboard({ stickers, onPressSticker, tracker }: StickersKeyboardProps) {
  const [selectedCategoryIndex, setSelectedCategoryIndex] = useState(0);
  const bar = useRef<PagerHandle>(null);
  const pager = useRef<PagerHandle>(null);
  return (
    <View>
      <StickerCategoryBar
        ref={bar}
        stickers={stickers}
        selectedCategoryIndex={selectedCategoryIndex}
        onPressCategoryTab={(page) => {
          // Set at once, so that the line doesn't wait for the pages to arrive.
          setSelectedCategoryIndex(page);
          pager.current?.gotoPage(page);
          tracker.trackEvent({ action: CommentTrackingAction.STICKER_KEYBOARD_SELECT_PAGE, page });
        }}
      />
      <StickerListViewPager
        ref={pager}
        stickers={stickers}
        onPressSticker={onPressSticker}
        onChangePage={(page) => {
          // `ZeloViewPager` drops positions outside the sets and the page it already has, so this
          // is a valid index that differs from its former page.
          setSelectedCategoryIndex(page);
          bar.current?.gotoPage(page);
          tracker.trackEvent({ action: CommentTrackingAction.STICKER_KEYBOARD_SWIPE_TO_PAGE, page });
        }}
      />
    </View>
  );
}
