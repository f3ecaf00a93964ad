/*
 * Checks when the widget asks for cards and what it tells its host about a press. The query hook
 * and the navigation are mocked, so each draw decides the reply and whether the screen is in view.
 */
import { useNavigation } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useLazyGetCardsQuery } from './getCardApi';
import { ServiceConnectWidget } from './ServiceConnectWidget';

// With useIsFocused false no row is watched, so the tracker can only hear of presses here.
jest.mock('@react-navigation/native', () => ({ useNavigation: jest.fn(), useIsFocused: () => false }));
jest.mock('./getCardApi', () => ({ useLazyGetCardsQuery: jest.fn() }));

const card = { id: 7, title: 'Card', serviceName: 'Tickets', url: 'https://a' };
const getCards = jest.fn();
const [onWidgetPressed, onTrackerEvent] = [jest.fn(), jest.fn()];

async function draw(data: object, isFocused = true) {
  jest.mocked(useNavigation).mockReturnValue({ isFocused: () => isFocused } as never);
  jest.mocked(useLazyGetCardsQuery).mockReturnValue([getCards, { data }] as never);
  const callbacks = { onWidgetPressed, onTrackerEvent };
  await render(<ServiceConnectWidget sourceId="123" sourceType={4} {...callbacks} />);
}

test('loads the cards of a screen in view, and of no other', async () => {
  await draw({}, false);
  expect(getCards).not.toHaveBeenCalled();
  await draw({});
  // Two draws but a single call: the draw out of view added none.
  expect(getCards.mock.calls).toEqual([[{ key: '123', type: 4 }]]);
});

test('a press opens the card; only the cards of a named service are reported', async () => {
  // The card has a serviceName of its own, but the set has none, and only the latter lets an event
  // through.
  await draw({ destinations: [card] });
  await fireEvent.press(screen.getByText('Card'));
  expect(onWidgetPressed).toHaveBeenCalledWith(card);
  expect(onTrackerEvent).not.toHaveBeenCalled();

  await draw({ destinations: [card], serviceName: 'editor' });
  await fireEvent.press(screen.getByText('Card'));
  expect(onTrackerEvent).toHaveBeenCalledWith({
    action: 'click_service',
    category: 'service_connect',
    payload: expect.objectContaining({ item_id: 7, item_order: '0', source_item_type: 'editor' }),
  });
});
