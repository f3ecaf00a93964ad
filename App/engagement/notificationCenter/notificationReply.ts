import { needed } from '../../utilities/keepShape';

const localizedText = { '*': 'text' } as const;

const activity = {
  version: 'text',
  contents: localizedText,
  titles: localizedText,
  data: { '*': { '*': 'value' } },
  icon: 'text',
  images: [{ isVideo: 'flag', url: 'text' }],
  style: 'value',
  url: 'text',
  actionCode: 'value',
  actorName: 'text',
  parentContent: 'text',
  title: 'text',
  clapCount: 'value',
  objectUrl: 'text',
  objectImgUrl: 'text',
  deepLink: 'text',
} as const;

const group = {
  id: needed('id'),
  activities: needed([activity]),
  actor_count: 'value',
  is_read: 'value',
  is_seen: 'value',
  updated_at: 'text',
} as const;

export const notificationsReply = { results: needed([group]) };
