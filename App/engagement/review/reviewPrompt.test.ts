/*
 * Checks when the review question comes up and what a chain of answers sets off. The alert is
 * replaced by a mock, and the tests press its buttons by looking them up by their visible text.
 */
import type { AlertButton } from '../../../platform/alert';
import { showAlert } from '../../../platform/alert';
import { checkShowPopUpReview } from './reviewPrompt';

// Jest lifts this above the imports, so `reviewPrompt` gets the mock as well.
jest.mock('../../../platform/alert', () => ({ showAlert: jest.fn() }));

const config = {
  enable: true,
  firstShowDuration: 5,
  afterDismissDuration: 30,
  afterLikeDuration: 365,
  afterDislikeDuration: 90,
};

// Each row gives the configuration, the days counted and the number of alerts expected; with a
// wait of 5, day 4 stays quiet and day 5 asks.
test.each([
  ['the day before it is due', config, 4, 0],
  ['on its day', config, 5, 1],
  ['while switched off', { ...config, enable: false }, 5, 0],
  ['without a configuration', undefined, 5, 0],
])('%s', (_case, given, days, count) => {
  checkShowPopUpReview(given, days, 'firstShowDuration', jest.fn(), jest.fn(), { trackEvent: jest.fn() });
  expect(showAlert).toHaveBeenCalledTimes(count);
});

// Each row gives the two answers, then the waits set, the events tracked and the calls for
// feedback.
test.each([
  [
    '不滿意',
    '我有意見',
    ['afterDismissDuration', 'afterDislikeDuration'],
    ['TapNotSatisfy', 'TapComment'],
    1,
  ],
  ['滿意', '稍後再說', ['afterDismissDuration', 'afterLikeDuration'], ['TapSatisfy', 'TapLaterSatisfy'], 0],
])('answered with %s and %s', (first, second, waits, events, feedbackCount) => {
  const setDurationType = jest.fn();
  const onFeedback = jest.fn();
  const trackEvent = jest.fn();
  const answer = (text: string) => {
    // Read afresh for each answer, because the first one opens a second dialog with other buttons.
    const buttons = jest.mocked(showAlert).mock.lastCall?.[2] as AlertButton[];
    buttons.find((button) => button.text === text)?.onPress?.();
  };
  checkShowPopUpReview(config, 9, 'firstShowDuration', setDurationType, onFeedback, { trackEvent });
  answer(first);
  answer(second);
  // The first wait is set as the first dialog opens, the second as the follow-up opens; the last
  // answer adds none.
  expect(setDurationType.mock.calls.flat()).toEqual(waits);
  expect(trackEvent.mock.calls.map(([, action]) => action)).toEqual(events);
  expect(onFeedback).toHaveBeenCalledTimes(feedbackCount);
});
