/** The tabs of the member zone. */
export const MemberZoneTabList = {
  recommend: 'recommend',
  reward: 'reward',
  point: 'point',
  event: 'event',
} as const;
export type MemberZoneTab = keyof typeof MemberZoneTabList;

export const MEMBER_ZONE_TAB_LIST: readonly MemberZoneTab[] = ['recommend', 'reward', 'point', 'event'];

export const isMemberZoneTab = (name: unknown): name is MemberZoneTab =>
  MEMBER_ZONE_TAB_LIST.includes(name as MemberZoneTab);

/** How the member zone service calls the lists. */
export const MEMBER_ZONE_PORT_KEY_LIST = {
  RECOMMEND: 'shopping_mall_activity',
  REWARD: 'shopping_reward_activity',
  POINT: 'member_points_earn',
} as const;

export const MEMBER_ZONE_CARD_LIST = {
  MEMBER_CARD: 'memberCard',
  POINT_CARD: 'pointCard',
  EVENT_CARD: 'eventCard',
} as const;

/** An offer of the member shop, or a reward. */
export interface MemberCardItem {
  cardType: typeof MEMBER_ZONE_CARD_LIST.MEMBER_CARD;
  id: number | string;
  title?: string;
  description?: string;
  poster_display_url?: string;
  link_url?: string;
  /** 1 points, 2 cash, 3 points and cash. */
  exchange_type?: number;
  points?: number | string;
  cash?: number | string;
  button_text?: string;
}

/** A task that earns points. */
export interface PointCardItem
  extends Pick<MemberCardItem, 'id' | 'title' | 'description' | 'poster_display_url' | 'link_url'> {
  cardType: typeof MEMBER_ZONE_CARD_LIST.POINT_CARD;
  extend_info?: { button_description?: string } | null;
}
