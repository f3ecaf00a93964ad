/*
 * Renders the orders screen over a real member store with a scripted gateway, and walks it from
 * total failure to a complete, empty list. The message that there are no tickets may appear only
 * at the last stage.
 */
import { act, fireEvent, renderAsync, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { flushReplies } from '../../session/sessionTestSupport';
import { createMemberStore } from '../memberTestSupport';
import { MyTicketOrdersScreen } from './MyTicketOrdersScreen';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ navigate: jest.fn() }),
}));

test('a member reads that there are no tickets only once that is known', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  // 'all' refuses every request, 'past' refuses only those without `afterDate`, and 'none' answers
  // both kinds with an empty list.
  let failing: 'all' | 'past' | 'none' = 'all';
  const { store } = await createMemberStore({
    'GET /event-gateway/member/tickets': ({ query }) =>
      failing === 'all' || (failing === 'past' && !query.afterDate)
        ? { status: 400 }
        : { body: { data: [] } },
  });
  await renderAsync(
    <Provider store={store}>
      <MyTicketOrdersScreen />
    </Provider>,
  );
  await act(flushReplies);

  // The first retry loads an empty page of sessions to come while its top-up fails, so past
  // sessions are still unknown. The second retry loads those and completes the list.
  for (const next of ['past', 'none'] as const) {
    expect(screen.queryByText(/沒有電子票/)).toBeNull();
    failing = next;
    fireEvent.press(screen.getByText('重試'));
    await act(flushReplies);
  }
  expect(screen.getByText(/沒有電子票/)).toBeTruthy();
});
