import type { EventCardItem } from './memberEvents';
import { MEMBER_ZONE_CARD_LIST, type MemberCardItem, type PointCardItem } from './memberZone';

export type MemberZoneItem = MemberCardItem | PointCardItem | EventCardItem;

const isEvent = (item: MemberZoneItem): item is EventCardItem =>
  item.cardType === MEMBER_ZONE_CARD_LIST.EVENT_CARD;

/** An offer without an id is told from others by what it says. */
export const getItemKey = (item: MemberZoneItem): string =>
  isEvent(item) ? item.articleId : String(item.id || JSON.stringify(item));

/** As events name it. */
export const getItemId = (item: MemberZoneItem): number | string =>
  isEvent(item) ? Number(item.articleId) : item.id;

export const getItemLink = (item: MemberZoneItem): string | undefined =>
  isEvent(item) ? item.comment?.url : item.link_url;
