/*
 * Puts each sticker set on a page of its own and passes presses and page changes up to the parent.
 * The parent moves the pages through `gotoPage` on the ref.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { Sticker, StickerSet } from '../commentTypes';
import { StickerList } from './StickerList';
import { type PagerHandle, ZeloViewPager } from './ZeloViewPager';

interface StickerListViewPagerProps {
  ref?: Ref<PagerHandle>;
  stickers: StickerSet[];
  onChangePage: (position: number) => void;
  onPressSticker: (sticker: Sticker, stickerSet: StickerSet) => void;
}

/** A page of stickers for each set. */
export function StickerListViewPager(props: StickerListViewPagerProps) {
  const { onChangePage, onPressSticker, ref, stickers } = props;
  const pager = useRef<PagerHandle>(null);
  useImperativeHandle(ref, () => ({
    gotoPage(page) {
      // Limits the page to the last set; without sets it is -1 and nothing moves. `ZeloViewPager`
      // takes on the new page only when the native pager reports it.
      const index = Math.min(page, stickers.length - 1);
      if (index >= 0) pager.current?.gotoPage(index);
    },
  }));
  if (stickers.length === 0) return null;
  return (
    <ZeloViewPager
      ref={pager}
      items={stickers}
      renderItem={(set) => <StickerList stickerPack={set} onPressSticker={onPressSticker} />}
      style={style.pages}
      onChangePage={onChangePage}
    />
  );
}

/**
 * The fixed height bounds a page, so a longer grid scrolls inside it.
 */
const style = StyleSheet.create({ pages: { height: 247 } });
