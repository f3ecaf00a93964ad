/** The member's own notifications. */
export const DEFAULT_FEED = 'userfeed';
export const NOTIFICATION_LIMIT = 100;
export const CHECK_UNSEEN_INTERVAL_MS = 300_000;
export const TRIGGER_RESTORE_ITEM_CLICK_MS = 1000;
export const LATEST_NOTIFICATION_DAYS = 7;
