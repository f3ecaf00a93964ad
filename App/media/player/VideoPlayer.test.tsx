/*
 * Drives the video player from both of its sides: the tests press what the reader sees and send
 * the events of the native view. They then look at the players drawn, the calls to the native
 * modules and the store. The player is rendered inside the app's shell, so settings and saved
 * positions pass through a store that the tests can dispatch to and read.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Alert, NativeModules } from 'react-native';
import type { VideoPlayerParams } from '../../../platform/videoPlayer';
import { Tracker } from '../../analytics/Tracker';
import { updateConnectionType } from '../../network/networkState';
import { renderShell } from '../../shell/root/shellTestSupport';
import type { VideoPanelParams } from '../routeParams';
import { getVideoTimeCacheInfoSelector, toggleAutoPlayAndCellular } from '../videoSettingState';
import { VideoPlayer, type VideoPlayerProps } from './VideoPlayer';

const mockNavigate = jest.fn();
jest.mock('../../shell/navigation/navigation', () => ({
  // Wrapped in a function so that `mockNavigate` is read only at a call; the factory may run
  // during the imports, before that constant has its value.
  navigate: (...target: unknown[]) => mockNavigate(...target),
}));

/**
 * Outlives a single test, so a test that changes it has to set it back.
 */
let mockIsFocused = true;
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => mockIsFocused,
}));

const native = NativeModules.RNZeloVideoViewManager;
/**
 * Searches the tree anew at each call, by the name of the native view; a player taken from an
 * earlier call may be gone by now.
 */
const players = () =>
  screen.UNSAFE_root.findAll((node: { type: unknown }) => String(node.type) === 'RNZeloVideoView');
const paramsOf = (index = 0): VideoPlayerParams => players()[index].props.params;
/**
 * Reaches the first player only. `fields` come last, so a test can replace the session values as
 * well.
 */
const report = (eventType: string, fields: object = {}) =>
  act(async () =>
    players()[0].props.onVideoEvent({
      nativeEvent: { eventType, session_id: 's', session_ts: 1, ...fields },
    }),
  );
/**
 * Throws when no cover is drawn, so finding it is a check in itself.
 */
const cover = () => screen.getByRole('button', { name: /^播放影片/ });
/**
 * Answers at once with a fixed position; the test of the hand-over puts a slower answer in its
 * place.
 */
const playerAt = (seconds: number) =>
  native.getCurrentTime.mockImplementation((callback: (time: number) => void) => callback(seconds));

const video = (props: VideoPlayerProps = {}) => <VideoPlayer videoId="v1" duration={120} {...props} />;

// Takes back a position such as 41.7 that an earlier test has left on the shared mock.
beforeEach(() => playerAt(0));

it('asks once whether videos may start by themselves, and follows the answer', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  const candidate = video({ isAutoPlayComponent: true });
  const { redraw, store } = await renderShell(candidate, ({ dispatch }) => {
    dispatch(updateConnectionType('wifi'));
  });
  // Nothing starts before the question is answered, even on wifi.
  expect(players()).toHaveLength(0);
  expect(alert).toHaveBeenCalledTimes(1);

  const [onlyWifi] = alert.mock.calls[0][2]!;
  await act(async () => onlyWifi.onPress?.());
  expect(players()).toHaveLength(1);

  await act(async () => store.dispatch(updateConnectionType('cellular')));
  // A change to the cellular network doesn't take away the video that has started.
  expect(players()).toHaveLength(1);

  await redraw(
    <>
      {candidate}
      {video({ videoId: 'v2', isAutoPlayComponent: true })}
    </>,
  );
  // A second candidate on the cellular network adds no player and doesn't bring the question back.
  expect(players()).toHaveLength(1);
  expect(alert).toHaveBeenCalledTimes(1);
});

it('starts a video where the reader left it, and no other there', async () => {
  const { redraw, store } = await renderShell(video());
  const positionOf = (id: string) => getVideoTimeCacheInfoSelector(store.getState())(id).currentTime;
  fireEvent.press(cover());
  await report('StartPlay');

  playerAt(30);
  await report('Pause', { video_time: 30.4 });
  expect(positionOf('v1')).toBe(30);
  // The saved 30 doesn't alter the parameters of the player that is already there; a saved
  // position counts at the next start.
  expect(paramsOf().startTime).toBe(0);

  await report('Resume');
  playerAt(41.7);
  // The video is exchanged while it plays, with no pause before it. The position must still be
  // saved under `v1`, cut from 41.7 to 41, and not under the new id.
  await redraw(video({ videoId: 'v2' }));
  await waitFor(() => expect(positionOf('v1')).toBe(41));
  expect(positionOf('v2')).toBe(0);

  await redraw(video());
  fireEvent.press(cover());
  expect(paramsOf().startTime).toBe(41);

  await report('StartPlay');
  // Stopped at 118 of 120 seconds, the video loses its saved position and shows its cover again.
  await report('Stop', { video_time: 118 });
  expect(positionOf('v1')).toBe(0);
  expect(cover()).toBeTruthy();
});

it('gives way to a player that starts where the screen before has left the video', async () => {
  const playing = (isVideoCanPlay: boolean) => video({ isAutoPlayComponent: true, isVideoCanPlay });
  const { redraw } = await renderShell(<>{playing(true)}</>, ({ dispatch }) => {
    dispatch(toggleAutoPlayAndCellular({ enableAutoPlay: true, enableCellular: true }));
  });
  await report('StartPlay');

  // Keeps the native module's callback, so that the test decides when the position arrives.
  let answer: (seconds: number) => void = () => undefined;
  native.getCurrentTime.mockImplementation((callback: typeof answer) => {
    answer = callback;
  });
  await redraw(
    <>
      {playing(false)}
      {playing(true)}
    </>,
  );
  const [tooEarly] = players();
  await act(async () => answer(41));
  await waitFor(() => expect(players()).toHaveLength(1));
  expect(paramsOf().startTime).toBe(41);
  // What was drawn before the answer doesn't stay: the player left at the end is another one,
  // built with 41 as its start.
  expect(players()[0] === tooEarly).toBe(false);
});

it('stays in place under its settings panel, whose choices act on it', async () => {
  const { redraw } = await renderShell(video());
  fireEvent.press(cover());
  await report('ReceiveTracksInfo', {
    video_tracks: [{ id: 'a' }, { id: 'b' }],
    text_tracks: [
      { id: 1, trackName: 'zh-hk' },
      { id: 2, trackName: 'xx' },
    ],
  });
  // As soon as the tracks are known, the player chooses the first of each list.
  expect(native.changeVideoTrack).toHaveBeenLastCalledWith('a');
  expect(native.changeTextTrack).toHaveBeenLastCalledWith(1);
  await report('StartPlay');
  const [player] = players();

  fireEvent.press(screen.getByRole('button', { name: '影片設定' }));
  const [route, panel] = mockNavigate.mock.lastCall as [string, VideoPanelParams];
  expect(route).toBe('VideoSetting');
  // The track named `xx` is left out of the choices offered in the panel.
  expect(panel.videoSubtitleList).toEqual([{ id: 1, trackName: 'zh-hk' }]);
  // The screen may lose its right to play before the panel reports that it is open; the player has
  // to outlast that moment and is only paused.
  await redraw(video({ isVideoCanPlay: false }));
  await act(async () => panel.onVideoSettingOpen());
  expect(native.pause).toHaveBeenCalledTimes(1);

  await act(async () => panel.onVideoSettingClose());
  await redraw(video());
  expect(native.play).toHaveBeenCalledTimes(1);
  expect(players()).toEqual([player]);

  // With the panel closed, the same prop does remove the player.
  await redraw(video({ isVideoCanPlay: false }));
  expect(players()).toHaveLength(0);
});

it('plays only while its screen is in front', async () => {
  const { redraw } = await renderShell(video());
  fireEvent.press(cover());
  expect(players()).toHaveLength(1);
  mockIsFocused = false;
  await redraw(video());
  // Set back before the check, so that a failure here doesn't leave later tests out of focus.
  mockIsFocused = true;
  expect(players()).toHaveLength(0);
});

it('pauses what is read aloud as soon as it is heard', async () => {
  const { pauseAudio } = NativeModules.RNTts;
  await renderShell(video());
  fireEvent.press(cover());
  await report('StartPlay');
  await report('Pause');
  await report('AudioOption', { button: 'unmute' });
  // A video is heard only when it plays and isn't muted. So far it has played before being
  // unmuted, and was unmuted while paused.
  expect(pauseAudio).not.toHaveBeenCalled();
  await report('Resume');
  expect(pauseAudio).toHaveBeenCalledTimes(1);
  await report('AudioOption', { button: 'mute' });
  await report('AudioOption', { button: 'unmute' });
  // Unmuting during play counts as being heard anew, hence the second call.
  expect(pauseAudio).toHaveBeenCalledTimes(2);
});

it('tells the end after the last ad, and starts anew after a failure', async () => {
  const onVideoEnd = jest.fn();
  await renderShell(video({ onVideoEnd }));
  fireEvent.press(cover());
  // Ads are still to come after the video itself, so `onVideoEnd` has to wait for `AllAdEnd`.
  await report('End', { is_all_ads_completed: false });
  expect(onVideoEnd).not.toHaveBeenCalled();
  await report('AllAdEnd', { is_video_ended: true });
  expect(onVideoEnd).toHaveBeenCalledTimes(1);

  await report('Error');
  expect(players()).toHaveLength(0);
  // The message stands where the player was, and a press on it draws a new player.
  fireEvent.press(screen.getByText('影片無法播放，請稍後再試'));
  expect(players()).toHaveLength(1);
});

it('counts the viewing of a live stream while it plays', async () => {
  const track = jest.spyOn(Tracker, 'trackEvent');
  await renderShell(video({ duration: 0, videoType: 'live' }));
  // Switched on after the shell is drawn but before play begins, so that the clock moved below
  // also drives the heartbeats.
  jest.useFakeTimers();
  fireEvent.press(cover());
  await report('StartPlay', { is_live: true });
  jest.advanceTimersByTime(60_000);
  await report('Pause');
  jest.advanceTimersByTime(60_000);
  jest.useRealTimers();
  const heartbeats = track.mock.calls.filter(([, action]) => action === 'heartbeat');
  // Two for the whole 120 seconds, of which the video played 60; a timer that ran on through the
  // pause would give more.
  expect(heartbeats).toHaveLength(2);
  expect(heartbeats[0][2]).toMatchObject({ is_live: true, session_id: 's', video_id: 'v1' });
});

it('leaves videos of other sources to the reader', async () => {
  await renderShell(video({ type: 'youtube', isAutoPlayComponent: true }), ({ dispatch }) => {
    dispatch(toggleAutoPlayAndCellular({ enableAutoPlay: true, enableCellular: true }));
  });
  // The cover is still there although the settings let videos start by themselves on any network;
  // only this press brings up the web view.
  fireEvent.press(cover());
  expect(screen.getByTestId('web-view').props.source.html).toContain('youtube.com/embed/v1?');
});
