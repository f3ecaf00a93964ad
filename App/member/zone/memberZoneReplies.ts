import { needed, withOneOf } from '../../utilities/keepShape';

// The items stay as they came, since their number tells the end of a list.
export const offersReply = { data: needed({ list: ['any'], count: 'value' }) } as const;
export const tasksReply = { data: ['any'] } as const;

const item = {
  id: 'value',
  title: 'text',
  description: 'text',
  poster_display_url: 'text',
  link_url: 'text',
  exchange_type: 'value',
  points: 'value',
  cash: 'value',
  button_text: 'text',
  extend_info: { button_description: 'text' },
} as const;

/** An offer may say what it is in its picture alone. */
export const zoneItem = withOneOf(item, 'title', 'description', 'poster_display_url');
