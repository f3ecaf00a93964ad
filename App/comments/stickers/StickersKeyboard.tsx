import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type CommentTracker, CommentTrackingAction } from '../commentTracker';
import type { Sticker, StickerSet } from '../commentTypes';
import { StickerCategoryBar } from './StickerCategoryBar';
import { StickerList } from './StickerList';
import { type PagerHandle, ZeloViewPager } from './ZeloViewPager';

interface StickersKeyboardProps {
  stickers: StickerSet[];
  onPressSticker: (sticker: Sticker, stickerSet: StickerSet) => void;
  tracker: CommentTracker;
}

/** All stickers, a page for each set, in the place of the keyboard. */
export function StickersKeyboard({ stickers, onPressSticker, tracker }: StickersKeyboardProps) {
  const [selectedCategoryIndex, setSelectedCategoryIndex] = useState(0);
  const pager = useRef<PagerHandle>(null);
  if (stickers.length === 0) return null;
  return (
    <View>
      <StickerCategoryBar
        stickers={stickers}
        selectedCategoryIndex={selectedCategoryIndex}
        onPressCategoryTab={(page) => {
          setSelectedCategoryIndex(page);
          pager.current?.gotoPage(page);
          tracker.trackEvent({ action: CommentTrackingAction.STICKER_KEYBOARD_SELECT_PAGE, page });
        }}
      />
      <ZeloViewPager
        ref={pager}
        items={stickers}
        renderItem={(set) => <StickerList stickerPack={set} onPressSticker={onPressSticker} />}
        style={style.pages}
        onChangePage={(page) => {
          setSelectedCategoryIndex(page);
          tracker.trackEvent({ action: CommentTrackingAction.STICKER_KEYBOARD_SWIPE_TO_PAGE, page });
        }}
      />
    </View>
  );
}

const style = StyleSheet.create({ pages: { height: 247 } });
