/*
 * Builds the fields of a list entry for notifications that tell what happened by a code. The first
 * activity of the group gives the code, the picture and the link, while the names are gathered
 * from all activities. An empty message is the sign to leave the notification out, and
 * readNotifications filters by it.
 */
import { t } from '../../localisation/i18n';
import type { NotificationActivity, NotificationActivityGroup } from './notificationGroup';

const LONGEST_TITLE = 10;

/**
 * Code 5 has no icon of its own and ends as 'general', like a missing or unknown code.
 */
const ICONS: Record<number, string> = {
  1: 'reply',
  2: 'reply',
  3: 'reply',
  4: 'like',
  6: 'clap',
  7: 'reply',
};

/**
 * A title of 10 characters stays whole; one of 12 keeps its first 10 and gains three dots.
 */
const getLimitedTitle = (title = ''): string =>
  title.length > LONGEST_TITLE ? `${title.slice(0, LONGEST_TITLE)}...` : title;

function getActivityAggregrateNames(activities: NotificationActivity[]): string {
  // The Set counts each name once and keeps the order: Ann, Bob, Ann spells out Ann and counts 1
  // other.
  const [first = '', ...others] = new Set(activities.map(({ actorName }) => actorName));
  return others.length > 0 ? `${first}${t('andAnother')}${others.length}${t('person')}` : first;
}

/** Empty for what isn't worth a notification. */
function getMessage(activities: NotificationActivity[]): string {
  const { actionCode, clapCount = 0, parentContent = '', title = '' } = activities[0];
  const name = getActivityAggregrateNames(activities);
  const shortTitle = getLimitedTitle(title);
  switch (actionCode) {
    case 1:
      return `${name}${t('notificationUserCommentGotReply')}：${parentContent}`;
    case 2:
      return `${name}${t('notificationUserConversationGetReply')}：${parentContent}`;
    case 3:
      return `${name}${t('notificationUserConversationGetComment')}：${title}`;
    case 4:
      return `${name}${t('notificationUserCommentGotLike')}：${parentContent}`;
    // Without a name a placeholder text stands in, and without a title the colon goes too.
    case 5: {
      const news = `${name || t('ugcNotificationItemNamePlaceholder')} ${t('ugcNotificationItem')}`;
      return title ? `${news}：${title}` : news;
    }
    // With no title or a count of 0 the message is empty, which drops the notification.
    case 6: {
      const key = activities.length === 1 ? 'ugcNotiSingleUserClapMessage' : 'ugcNotiMultiUserClapMessage';
      return title && clapCount ? t(key, { name, title: shortTitle, clapCount }) : '';
    }
    case 7:
      return title ? t('ugcNotiReplyCommentMessage', { name, title: shortTitle }) : '';
    default:
      return '';
  }
}

/** The fields of a notification that has no texts of its own. */
export function parseLegacyActivities({ activities }: NotificationActivityGroup) {
  // Needs at least one activity: destructuring undefined throws for an empty group.
  const { actionCode = 0, deepLink = '', objectImgUrl, objectUrl } = activities[0];
  // The article's id is the last part of the object's address, so 'news/article/123' gives '123'.
  // Style 2 puts the picture beside the message.
  return {
    articleId: objectUrl?.split('/').at(-1),
    icon: ICONS[actionCode] ?? 'general',
    images: objectImgUrl ? [{ isVideo: false, url: objectImgUrl }] : [],
    message: getMessage(activities),
    style: 2,
    url: deepLink,
  };
}
