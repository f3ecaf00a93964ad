/*
 * Tests the phone's WebView with fake timers and a page that exists only as an element with the id
 * web-view. The tests fire the native events that the view would send, let time pass, and look at
 * the props that the page gets next. One test follows a page through repeated ends of its process,
 * the other tells which phone links get through to the system.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { AccessibilityInfo, Linking, Text } from 'react-native';
import { WebView, type WebViewHandle } from './webView';

const page = () => screen.queryByTestId('web-view');
/**
 * The async act also lets promises settle and React render, not just the timers run.
 */
const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
const endProcess = () => act(async () => fireEvent(page()!, 'renderProcessGone', { nativeEvent: {} }));
const open = (url: string) => fireEvent(page()!, 'loadStart', { nativeEvent: { url } });

it('draws a page anew when the system has ended its process, until it ends again and again', async () => {
  jest.useFakeTimers();
  const ref = createRef<WebViewHandle>();
  const source = { uri: 'https://a.example/', headers: { 'X-UT': 'token' } };
  const onNavigationStateChange = jest.fn();
  await render(
    <WebView
      ref={ref}
      source={source}
      renderError={() => <Text>重試</Text>}
      onNavigationStateChange={onNavigationStateChange}
    />,
  );
  // The view compares this address with its source when the process ends. As they are equal, the
  // whole source comes back, headers included.
  open(source.uri);
  // The wait grows with each end in a row. Looking one millisecond early and then on time pins
  // each wait exactly.
  for (const pauseMs of [500, 2000, 8000]) {
    await endProcess();
    await pass(pauseMs - 1);
    expect(page()).toBeNull();
    await pass(1);
    expect(page()?.props.source).toEqual(source);
  }
  // The fourth end is one too many: even an hour brings no page back, and the error view stays.
  await endProcess();
  await pass(3_600_000);
  expect(page()).toBeNull();
  expect(screen.getByText('重試')).toBeTruthy();
  // Going back has to leave a page that has no history any more.
  expect(onNavigationStateChange).toHaveBeenLastCalledWith(expect.objectContaining({ canGoBack: false }));

  // There is no native view to reload by now, so this call has to begin the page anew.
  await act(async () => ref.current?.reload());
  open('https://b.example/');
  await pass(3_600_000);
  // After an hour of calm the shortest wait of 500 ms is enough again.
  await endProcess();
  await pass(500);
  // Only the first page gets the member's token.
  expect(page()?.props.source).toEqual({ uri: 'https://b.example/' });
});

it('lets a page call or write only when its reader has just touched it, once for each touch', async () => {
  jest.useFakeTimers();
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  const decide = jest.fn(() => true);
  const openPage = (isOpenedByReader?: boolean) =>
    render(
      <WebView
        source={{ uri: 'https://a.example/' }}
        isOpenedByReader={isOpenedByReader}
        onShouldStartLoadWithRequest={decide}
      />,
    );
  await openPage();
  const touch = () => act(async () => fireEvent(page()!, 'touchStart'));
  const ask = async (url: string) => {
    // The answer for a phone link is always false, since the view needs it at once while the touch
    // is looked up asynchronously. Whether the link was opened shows only later, in the calls of
    // openURL.
    expect(page()!.props.onShouldStartLoadWithRequest({ loading: true, url })).toBe(false);
    await pass(5000);
  };

  await ask('tel:untouched');
  await touch();
  await pass(5000);
  await ask('sms:touched');
  await ask('tel:again');
  await touch();
  await pass(60_000);
  await ask('mailto:late');
  // With an accessibility service on, a link passes without a touch; the answer holds for one
  // question only.
  jest.spyOn(AccessibilityInfo, 'isAccessibilityServiceEnabled').mockResolvedValueOnce(true);
  await ask('tel:screen-reader');
  // The press that opens a page counts as well.
  await screen.unmount();
  await openPage(true);
  await ask('tel:opened');
  await ask('tel:opened-again');
  // Five seconds after a touch is still in time, sixty is too late, and a second link on the same
  // touch is refused.
  expect(openURL.mock.calls.flat()).toEqual(['sms:touched', 'tel:screen-reader', 'tel:opened']);
  // Owners of a page may open its links themselves.
  expect(decide).toHaveBeenCalledTimes(3);
});
