/*
 * Checks the order in which prompt cards appear and that a toast answers only once. The first test
 * mounts the presenter, sends it cards through the shared handle and moves fake time forward; the
 * second presses a toast's button directly.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { PromptMessage } from './PromptMessage';
import { promptMessageHandle } from './promptMessageHandle';
import { Toast } from './Toast';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('one card at a time: the latest of those that came meanwhile follows when it closes', async () => {
  const shown: string[] = [];
  const showing = jest.fn();
  await render(<PromptMessage ref={promptMessageHandle.setRef} />);
  promptMessageHandle.setPromptMessageDismissCallBack(showing);
  const show = (name: string) =>
    act(async () =>
      promptMessageHandle.show({
        autoDismiss: true,
        autoDismissDuration: 1000,
        element: <Text>{name}</Text>,
        messageId: promptMessageHandle.getMessageId(),
        slideDuration: 200,
        // Records the cards that really came up, not those that were merely handed in.
        onShow: () => shown.push(name),
      }),
    );
  await show('first');
  // Never appears: there is one waiting place, and 'waiting' takes it over.
  await show('replaced');
  await show('waiting');
  expect(shown).toEqual(['first']);
  // Time moves in separate steps so that React can render in between and the next card can start
  // its own timers.
  for (let second = 0; second < 5; second += 1) await act(async () => jest.advanceTimersByTime(1000));
  expect(shown).toEqual(['first', 'waiting']);
  // One true for each card and a single false at the end, as no false is sent between two cards
  // that follow each other.
  expect(showing.mock.calls.flat()).toEqual([true, true, false]);
  await show('newest');
  expect(shown).toEqual(['first', 'waiting', 'newest']);
});

test('a card takes one answer, however quickly its button is pressed again', async () => {
  const onPressLink = jest.fn();
  const texts = { icon: '', linkButtonText: '前往', message: '三號強風', url: 'zelo://setting' };
  await render(<Toast {...texts} slideDuration={200} onPressClose={jest.fn()} onPressLink={onPressLink} />);
  for (let press = 0; press < 2; press += 1) await fireEvent.press(screen.getByText('前往'));
  expect(onPressLink).toHaveBeenCalledTimes(1);
});
