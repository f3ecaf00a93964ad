/*
 * Tests the countdown across a time away from the app, and the links in the terms text. The
 * countdown is moved on by setting the clock and reporting a change of app state, without running
 * a timer, so the seconds shown must come from the clock.
 */
import { act, fireEventAsync, renderAsync, screen } from '@testing-library/react-native';
import { AppState } from '../../../platform/appState';
import { Countdown } from './Countdown';
import { TAndCContent } from './TAndCContent';

describe('the countdown', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  // Of 60 seconds, 25 away leave 35 to show; 90 away pass the end, so no text is left and
  // `onFinish` has run once.
  it.each([
    [25, '35秒後可重新發送驗證碼', 0],
    [90, undefined, 1],
  ])('counts %i seconds that the app was away', async (secondsAway, text, finished) => {
    const listen = jest.spyOn(AppState, 'addEventListener');
    const onFinish = jest.fn();
    await renderAsync(
      <Countdown count={60} message="resendVerificationCodeCountdownMessage" onFinish={onFinish} />,
    );
    // The platform holds back timers meanwhile.
    jest.setSystemTime(Date.now() + secondsAway * 1000);
    // The handler that the countdown gave to `addEventListener`, called here in place of the
    // platform.
    await act(async () => listen.mock.calls[0][1]('active'));
    expect(screen.queryByText(text ?? /秒後/) !== null).toBe(text !== undefined);
    expect(onFinish).toHaveBeenCalledTimes(finished);
  });
});

it('links every document that it knows, each time it is named', async () => {
  const [openTerms, openPrivacy] = [jest.fn(), jest.fn()];
  await renderAsync(
    <TAndCContent
      content="《條款及細則》、《收集個人資料聲明》、《直接促銷》及《條款及細則》"
      handleTapTNC={openTerms}
      handleTapPrivacyTerms={openPrivacy}
    />,
  );
  const links = screen.getAllByRole('link');
  for (const link of links) await fireEventAsync.press(link);
  // Four names stand in the text, but only three become links: the terms twice and one that opens
  // the privacy page. The name left over stays plain text.
  expect(links).toHaveLength(3);
  expect(openTerms).toHaveBeenCalledTimes(2);
  expect(openPrivacy).toHaveBeenCalledTimes(1);
});
