import { memo } from 'react';
import type { AdListRow } from '../listTypes';
import { getAdCustomParams } from './adCustomParams';
import { useListContext } from './ListContext';
import { listSlots } from './listSlots';

/** An ad between the items. */
export const AdRow = memo(function AdRow({ slot }: { slot: AdListRow['data'] }) {
  const { host, adSegments } = useListContext();
  const { Advertisement } = listSlots;
  if (!Advertisement) return null;
  return (
    <Advertisement
      {...slot}
      {...getAdCustomParams(host.listType, host.categoryId, host.categoryName, host.zoneId)}
      navigation={host.navigation}
      isOnScreenCenter={false}
      channelName={host.categoryName}
      adSegments={adSegments}
      tpChannel={host.categoryId}
    />
  );
});
