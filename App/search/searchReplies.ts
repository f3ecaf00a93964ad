import { needed } from '../utilities/keepShape';

export const hotTagsReply = { items: [{ tagName: 'text' }] } as const;

/** Items and cards are read as those of a feed. */
export const predictionReply = { items: ['any'], buCards: ['any'] } as const;

/** One result of the hosted search service. */
export const searchHit = {
  objectID: 'value',
  id: 'value',
  title: needed('name'),
  type: 'text',
  url: 'text',
  main_image: 'text',
  video_length: 'value',
  is_featured: 'value',
  is_sponsor: 'value',
  main_category: 'text',
  zone_name: 'text',
  channel_id: 'value',
  publish_start_at_ts: 'value',
  is_free_redeem: 'value',
  is_popular: 'value',
} as const;
