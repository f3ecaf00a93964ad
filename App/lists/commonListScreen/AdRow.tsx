/*
 * Draws an ad row, with its targeting taken from the list's context and its height remembered
 * there.
 */
import { memo } from 'react';
import { Advertisement } from '../../ads/Advertisement';
import type { AdListRow } from '../listTypes';
import { getAdCustomParams } from './adCustomParams';
import { useListContext } from './ListContext';

/** An ad between the items. */
export const AdRow = memo(function AdRow({ index, slot }: { index: number; slot: AdListRow['data'] }) {
  // `adHeights` is changed in place, so storing a height redraws nothing, and a row mounted again
  // at the same index starts from the height last reported.
  const { adHeights, host } = useListContext();
  return (
    <Advertisement
      {...slot}
      {...getAdCustomParams(host.listType, host.categoryId, host.categoryName, host.zoneId)}
      isOnScreenCenter={false}
      channelName={host.categoryName}
      tpChannel={host.categoryId}
      expectedHeight={adHeights.get(index)}
      onHeightChange={(height) => adHeights.set(index, height)}
    />
  );
});
