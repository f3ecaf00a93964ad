/**
 * Describes the segment reply: three lists beside one refresh time.
 */
export const segmentsReply = {
  data: {
    segmentIds: ['value'],
    syncedSegmentIds: ['value'],
    syncedSegmentWhitelist: ['value'],
    refreshTime: 'value',
  },
} as const;
