/*
 * Loads the service cards for a piece of content, lists them, and tells the host which are pressed
 * or stay in view. Loading happens on mount, on a change of source and on request through the ref.
 * The index of a card in the reply links its row, its visibility and its reported order. The host
 * has to call onMoved after scrolling, since the widget can't notice that itself.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { type Ref, useCallback, useEffect, useImperativeHandle } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppState } from '../../../platform/appState';
import { spacing } from '../../design/kit';
import { type ServiceCard, useLazyGetCardsQuery } from './getCardApi';
import { ServiceItem, type ServiceItemStyles } from './ServiceItem';
import { useRowReach } from './useRowReach';
import { createWidgetEvent, EVT_ACTION, type WidgetEvent } from './widgetEvents';

export type { ServiceCard } from './getCardApi';
export type { WidgetEvent } from './widgetEvents';

export interface ServiceConnectWidgetHandle {
  /** Loads the cards again, if the screen is in view. */
  updateWidget(key?: string | number, type?: number): void;
  /** The host has scrolled or laid out anew what the cards stand in. */
  onMoved(): void;
}

interface ServiceConnectWidgetProps {
  ref?: Ref<ServiceConnectWidgetHandle>;
  /** The content that the cards belong to, and its kind. */
  sourceId: string | number;
  sourceType: number;
  customStyle?: ServiceItemStyles;
  onWidgetPressed: (card: ServiceCard) => void;
  onTrackerEvent: (event: WidgetEvent) => void;
}

/** Cards that lead from a piece of content to services chosen for it. */
export function ServiceConnectWidget({
  ref,
  sourceId,
  sourceType,
  customStyle,
  onWidgetPressed,
  onTrackerEvent,
}: ServiceConnectWidgetProps) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const appState = useAppState();
  const [getCards, { data }] = useLazyGetCardsQuery();
  const cards = data?.destinations ?? [];

  const updateWidget = useCallback(
    (key = sourceId, type = sourceType) => {
      // Focus is asked for at the time of the call. Were the isFocused value from the hook used
      // instead, it would belong in the dependencies, and each change of focus would run the
      // effect below again.
      if (navigation.isFocused()) getCards({ key, type });
    },
    [getCards, navigation, sourceId, sourceType],
  );
  useEffect(() => updateWidget(), [updateWidget]);

  const report = (action: WidgetEvent['action'], index: number) => {
    const card = cards[index];
    // The name is that of the whole set, not of the card. Without it nothing is reported, though a
    // press still reaches onWidgetPressed.
    if (!card || !data?.serviceName) return;
    onTrackerEvent(createWidgetEvent(action, card, index, sourceId, data.serviceName));
  };
  // Turning this false drops the viewing times gathered so far; rows already told stay told.
  const isWatching = isFocused && appState !== 'background';
  const { watchRow, onMoved } = useRowReach(cards.length, isWatching, (index) =>
    report(EVT_ACTION.REACH_SERVICE, index),
  );
  // The handle is renewed with updateWidget, so a call without arguments loads the current source.
  useImperativeHandle(ref, () => ({ updateWidget, onMoved }), [updateWidget, onMoved]);

  return (
    <View style={style.list}>
      {cards.map((card, index) => (
        <ServiceItem
          key={String(card.id)}
          ref={watchRow(index)}
          card={card}
          customStyle={customStyle}
          onPress={() => {
            onWidgetPressed(card);
            report(EVT_ACTION.CLICK_SERVICE, index);
          }}
        />
      ))}
    </View>
  );
}

const style = StyleSheet.create({ list: { paddingHorizontal: spacing.m } });
