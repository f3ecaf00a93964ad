import { i18n, t } from '../../localisation/i18n';
import { parseLegacyActivities } from './legacyNotification';
import { ACTOR_NAME } from './notificationCenterConstants';
import type { NotificationActivity, NotificationActivityGroup, NotificationEntry } from './notificationGroup';

/** Of texts that came in no other language. */
const FALLBACK_LOCALE = 'en';

export function localizedContent<T>(map: Record<string, T> | undefined): T | undefined {
  return map?.[i18n.locale] ?? map?.[FALLBACK_LOCALE];
}

/** Names so many of them and counts the others; two are always both named. */
export function aggregateNames(names: readonly string[], shown = 2): string {
  if (names.length <= 2) return names.join(t('and'));
  return `${names.slice(0, shown).join('、')}${t('andAnother')}${names.length - shown}${t('person')}`;
}

/** The first activity's values, with everybody's name in the place of its own actor's. */
export function dataWithAggregatedActorName(
  actorCount: number,
  activities: readonly NotificationActivity[],
  shown: number,
): NotificationEntry['data'] {
  const data = localizedContent(activities[0].data);
  if (!data || !(ACTOR_NAME in data) || actorCount <= 1) return data;
  const names = new Set(activities.map((activity) => localizedContent(activity.data)?.[ACTOR_NAME]));
  const texts = [...names].filter((name) => typeof name === 'string');
  return { ...data, [ACTOR_NAME]: aggregateNames(texts, shown) };
}

function parseActivities({ activities, actor_count }: NotificationActivityGroup) {
  const { contents, icon = '', images, style, titles, url = '' } = activities[0];
  return {
    data: dataWithAggregatedActorName(actor_count, activities, 2),
    icon,
    images,
    message: contents ? localizedContent(contents) : '',
    style,
    title: localizedContent(titles),
    url,
  };
}

/** The service means UTC where it names no time zone, and counts finer than every date parser reads. */
function toDateText(text = ''): string {
  const inMilliseconds = text.replace(/(\.\d{3})\d+/, '$1');
  return /(Z|[+-]\d\d:?\d\d)$/i.test(inMilliseconds) ? inMilliseconds : `${inMilliseconds}Z`;
}

const isYes = (value: unknown) => ['true', '1'].includes(String(value));

export function parseNotificationActivityData(group: NotificationActivityGroup): NotificationEntry {
  const isLegacy = group.activities[0].version !== '2.0';
  return {
    ...(isLegacy ? parseLegacyActivities(group) : parseActivities(group)),
    id: group.id,
    isRead: isYes(group.is_read),
    isSeen: isYes(group.is_seen),
    updatedAt: toDateText(group.updated_at),
  };
}
