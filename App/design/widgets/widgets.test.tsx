/*
 * Checks small widgets and hooks where timing or reuse matters: a recycled picture, a switch with
 * a value of its own, a share button driven through its ref, and two guards against repeated taps.
 * The timed tests run on fake timers and go back to real ones at their end.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Image, Switch } from 'react-native';
import { openShareSheet } from '../../../platform/share';
import { Tracker } from '../../analytics/Tracker';
import { MenuRow } from '../rows/MenuRow';
import { ActionSheet } from './ActionSheet';
import { FastImage } from './FastImage';
import { ShareButton, type ShareButtonRef } from './ShareButton';
import { DOUBLE_TAP_MS } from './useTakesTaps';
import { useThrottle } from './useThrottle';

// Sharing succeeds at once without opening the phone's sheet, and the mock keeps the messages for
// the test to read.
jest.mock('../../../platform/share', () => ({ openShareSheet: jest.fn(async () => ({ success: true })) }));

test('one broken picture does not hide the next one in a recycled row', async () => {
  const shown = () => screen.UNSAFE_getByType(Image).props.source;
  const tree = (uri: string) => <FastImage defaultSource={7} source={{ uri }} />;
  // An empty address counts as no picture, so the default source 7 is shown.
  const { rerender } = await render(tree(''));
  expect(shown()).toBe(7);
  await rerender(tree('broken'));
  await fireEvent(screen.UNSAFE_getByType(Image), 'error');
  expect(shown()).toBe(7);
  // The failure belongs to the address 'broken', so the same mounted view must try 'fine'.
  await rerender(tree('fine'));
  expect(shown()).toEqual({ uri: 'fine' });
});

test('a switch row follows the reader until its caller changes the value', async () => {
  const isOn = () => screen.UNSAFE_getByType(Switch).props.value;
  const onChange = jest.fn();
  const tree = (value: boolean) => (
    <MenuRow label="row" rightComponent="switch" switchValue={value} onSwitchValueChange={onChange} />
  );
  const { rerender } = await render(tree(true));
  await fireEvent(screen.UNSAFE_getByType(Switch), 'valueChange', false);
  expect(onChange).toHaveBeenCalledWith(false);
  // The caller repeats true, which is no change, so the reader's false stays. Going to false and
  // back to true below is a change, and the row follows it.
  await rerender(tree(true));
  expect(isOn()).toBe(false);
  await rerender(tree(false));
  await rerender(tree(true));
  expect(isOn()).toBe(true);
});

test('a shared link tells how it was shared', async () => {
  const trackEvent = jest.spyOn(Tracker, 'trackEvent').mockImplementation(() => undefined);
  const ref = createRef<ShareButtonRef>();
  await render(
    <ShareButton
      ref={ref}
      gaCategory="category"
      needAddUtmTracking
      title="title"
      url="https://zelo.test/a"
    />,
  );
  await act(async () => {
    // The first call shares the link as it is, the second with a captured picture; they differ in
    // `utm_source`.
    ref.current?.shareContent();
    ref.current?.shareContent('file:///capture.png');
  });
  expect(jest.mocked(openShareSheet).mock.calls.map(([{ message }]) => message)).toEqual([
    'title\nhttps://zelo.test/a?utm_medium=referral&utm_source=Zeloappshare',
    'title\nhttps://zelo.test/a?utm_medium=referral&utm_source=Zeloappscreencap',
  ]);
  expect(trackEvent).not.toHaveBeenCalled();
});

test('a throttled function drops the calls of its period', async () => {
  jest.useFakeTimers();
  const fn = jest.fn();
  const { result, unmount } = await renderHook(() => useThrottle(fn));
  result.current('first');
  // At 2999 ms the default period of 3000 still runs and the call is lost; one more millisecond
  // ends it.
  jest.advanceTimersByTime(2999);
  result.current('dropped');
  jest.advanceTimersByTime(1);
  result.current('second');
  expect(fn.mock.calls).toEqual([['first'], ['second']]);
  await unmount();
  // The call with 'second' had started another period, so unmounting must clear that timer.
  expect(jest.getTimerCount()).toBe(0);
  jest.useRealTimers();
});

test('an action sheet takes no answer from the double tap that opened it', async () => {
  jest.useFakeTimers();
  const onClosed = jest.fn();
  await render(<ActionSheet options={['cancel', 'delete']} onClosed={onClosed} />);
  const press = async () => {
    // The press falls at 0 ms and the clock stops at 399, one short of `DOUBLE_TAP_MS`. After the
    // next millisecond the same press counts, and gives 1, the index of 'delete'.
    await fireEvent.press(screen.getByText('delete'));
    await act(async () => jest.advanceTimersByTime(DOUBLE_TAP_MS - 1));
  };
  await press();
  expect(onClosed).not.toHaveBeenCalled();
  await act(async () => jest.advanceTimersByTime(1));
  await press();
  expect(onClosed).toHaveBeenCalledWith(1);
  jest.useRealTimers();
});
