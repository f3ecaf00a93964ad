import { withOneOf } from '../utilities/keepShape';

export const hotTagsReply = { items: [{ tagName: 'text' }] } as const;

/** Items and cards are read as those of a feed. */
export const predictionReply = { items: ['any'], buCards: ['any'] } as const;

const hit = {
  objectID: 'value',
  id: 'value',
  title: 'text',
  type: 'text',
  url: 'text',
  main_image: 'text',
  video_length: 'value',
  is_featured: 'value',
  is_sponsor: 'value',
  main_category: 'text',
  zone_name: 'text',
  channel_id: 'value',
  publish_start_at_ts: 'number',
  is_free_redeem: 'value',
  is_popular: 'value',
} as const;

/** One result of the hosted search service. */
export const searchHit = withOneOf(hit, 'title', 'main_image');
