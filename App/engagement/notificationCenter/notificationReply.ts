/*
 * Describes the reply that readNotifications hands to the feed's get, built up from activity to
 * group to the whole. The fields match those of NotificationActivityGroup, and '*' stands where
 * keys vary.
 */
import { needed } from '../../utilities/keepShape';

const localizedText = { '*': 'text' } as const;

const activity = {
  version: 'text',
  contents: localizedText,
  titles: localizedText,
  data: { '*': { '*': 'value' } },
  icon: 'text',
  images: [{ isVideo: 'flag', url: 'text' }],
  style: 'number',
  url: 'text',
  actionCode: 'number',
  actorName: 'text',
  parentContent: 'text',
  title: 'text',
  clapCount: 'number',
  objectUrl: 'text',
  objectImgUrl: 'text',
  deepLink: 'text',
} as const;

/**
 * Only the id and the activities are wrapped in needed here, as results is below.
 */
const group = {
  id: needed('id'),
  activities: needed([activity]),
  actor_count: 'number',
  is_read: 'value',
  is_seen: 'value',
  updated_at: 'text',
} as const;

export const notificationsReply = { results: needed([group]) };
