type Localized<T> = Record<string, T>;
type NotificationData = Record<string, unknown>;

/** A notification as the service sends it; older ones tell what happened by a code, without texts. */
export interface NotificationActivity {
  version?: string;
  contents?: Localized<string>;
  titles?: Localized<string>;
  data?: Localized<NotificationData>;
  icon?: string;
  images?: NotificationImage[];
  style?: number;
  url?: string;

  actionCode?: number;
  actorName?: string;
  parentContent?: string;
  title?: string;
  clapCount?: number;
  objectUrl?: string;
  objectImgUrl?: string;
  deepLink?: string;
}

/** What happened several times, as one notification. */
export interface NotificationActivityGroup {
  id: string;
  activities: NotificationActivity[];
  actor_count: number;
  is_read: boolean;
  is_seen: boolean;
  updated_at?: string;
}

export interface NotificationImage {
  isVideo: boolean;
  url: string;
}

/** A notification as the list shows it. */
export interface NotificationEntry {
  articleId?: string;
  /** Values for the places in the message, and extras of some styles. */
  data?: NotificationData;
  /** Names an icon of ours, or a picture's address. */
  icon: string;
  id: string;
  images?: NotificationImage[];
  isRead: boolean;
  isSeen: boolean;
  message?: string;
  style?: number;
  title?: string;
  /** With its time zone. */
  updatedAt: string;
  url: string;
}
