/** The member's own notifications. */
export const DEFAULT_FEED = 'userfeed';
/** The key of the actor's name among a notification's values. */
export const ACTOR_NAME = 'ActorName';
export const NOTIFICATION_LIMIT = 100;
export const CHECK_UNSEEN_INTERVAL_MS = 300_000;
/** Taps that follow each other faster count as one: on a row or button, and on a tab. */
export const TRIGGER_RESTORE_ITEM_CLICK_MS = 1000;
export const TRIGGER_RESTORE_TAB_CLICK_MS = 250;
/** The keys of the sections, which are also those of their headings' texts. */
export const SECTION_KEY_LATEST = 'notificationLatest';
export const SECTION_KEY_EARLIER = 'notificationOneWeekEarlier';
export const LATEST_NOTIFICATION_DAYS = 7;
