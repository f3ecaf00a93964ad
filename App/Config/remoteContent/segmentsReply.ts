import { needed } from '../../utilities/keepShape';

export const segmentsReply = {
  data: needed({
    segmentIds: needed(['value']),
    syncedSegmentIds: ['value'],
    syncedSegmentWhitelist: ['value'],
    refreshTime: 'value',
  }),
} as const;
