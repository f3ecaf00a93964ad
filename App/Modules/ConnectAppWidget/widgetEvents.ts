/*
 * Builds the tracking events for service cards, joining an action with a payload made from the
 * card, its place and its source.
 */
import type { ServiceCard } from './getCardApi';

const EVT_CATEGORY = { SERVICE_CONNECT: 'service_connect' } as const;
export const EVT_ACTION = { CLICK_SERVICE: 'click_service', REACH_SERVICE: 'reach_service' } as const;

type WidgetAction = (typeof EVT_ACTION)[keyof typeof EVT_ACTION];

/**
 * item_type takes the card's own service name, source_item_type the one passed in. The order is
 * sent as text, so the first card, at index 0, gives '0'.
 */
export const constructPayload = (
  card: ServiceCard,
  order: number,
  sourceId: string | number,
  serviceName: string,
) => ({
  item_id: card.id,
  item_order: String(order),
  item_title: card.title,
  item_type: card.serviceName,
  item_url: card.url,
  source_item_id: sourceId,
  source_item_type: serviceName,
  ts: String(Date.now()),
});

export interface WidgetEvent {
  action: WidgetAction;
  category: string;
  payload: ReturnType<typeof constructPayload>;
}

export const createWidgetEvent = (
  action: WidgetAction,
  ...card: Parameters<typeof constructPayload>
): WidgetEvent => ({
  action,
  category: EVT_CATEGORY.SERVICE_CONNECT,
  payload: constructPayload(...card),
});
