/*
 * Turns the events of a native video player into a record of the playback and calls to its owner.
 * An event enters through onVideoEvent, which stores session and time, runs the matching notice or
 * handler, and last decides whether speech must pause. The record is made once per player and
 * changed in place, so a change to it draws nothing; only hasSettingButton does. Positions go out
 * through savePosition on a pause, a stop, an end, on leaving the app and on unmounting. A
 * module-wide variable remembers which player started last, because that decides who can be asked
 * for the time.
 */
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { AppState } from '../../../platform/appState';
import type { TextTrack, VideoEvent, VideoTrack } from '../../../platform/videoEvents';
import { useAppStore } from '../../shell/store/hooks';
import type { RootState } from '../../shell/store/rootState';
import { TTSPlayer } from '../speech/TTSPlayer';
import { muteStatusSelector, videoQualitySelector, videoSubtitleSelector } from '../videoSettingState';
import {
  filterUnknowLanguageTextTrack,
  getPreferredTextTrack,
  mapTextTrackToItem,
  setPreferredVideoQuality,
} from './trackPreferences';
import { useLiveHeartbeat } from './useLiveHeartbeat';
import { ZeloVideoViewManager } from './ZeloVideoViewManager';

/** Keeps the position of the video; without a time it asks the player for it. */
export type UpdateVideoCacheTime = (
  sessionId: string | undefined,
  sessionTs: number | undefined,
  requestUpdate?: boolean,
  time?: number,
) => Promise<void>;

/** What the owner of a player hears of it. */
export interface PlaybackNotices {
  updateVideoCacheTime?: UpdateVideoCacheTime;
  onVideoStopped?: () => void;
  onVideoEnd?: () => void;
  onFullScreen?: (isFullScreen: boolean) => void;
  onMuteChanged?: (isMuted: boolean) => void;
  onOverlayShow?: () => void;
  onOverlayHide?: () => void;
}

interface PlaybackProps extends PlaybackNotices {
  videoId: string;
  customParams?: Record<string, unknown>;
}

/**
 * With one of these as the last event and a save made, unmounting has nothing left to keep.
 */
const ENDINGS = ['Stop', 'End', 'AllAdEnd'];
/**
 * AdStart counts as a start here because an ad has sound too, although it stops the heartbeat.
 */
const STARTS = ['StartPlay', 'Resume', 'AdStart'];

/** The player that the commands without a name reach. */
let lastStartedPlayer: object | undefined;

/**
 * '12.7' gives 12; a missing time, or text that isn't a number, gives 0.
 */
const wholeSeconds = (time: number | string | undefined) => Math.trunc(Number(time ?? 0)) || 0;

/** What is known of a playback; the player draws none of it. */
const createPlayback = (state: RootState) => ({
  isLive: false,
  isMuted: muteStatusSelector(state),
  isSaved: false,
  lastEvent: undefined as string | undefined,
  lastTime: 0,
  sessionId: undefined as string | undefined,
  sessionTs: undefined as number | undefined,
  quality: videoQualitySelector(state) as string,
  subtitle: videoSubtitleSelector(state) as string,
  videoTracks: undefined as VideoTrack[] | undefined,
  textTracks: [] as TextTrack[],
});

export type Playback = ReturnType<typeof createPlayback>;

/** Follows the native player: keeps the position, applies the reader's tracks, tells the owner. */
export function usePlayback(props: PlaybackProps) {
  const { getState } = useAppStore();
  const [hasSettingButton, setHasSettingButton] = useState(false);
  // The stored settings are read once, as starting values; later changes in the store don't reach
  // this record by themselves.
  const [playback] = useState(() => createPlayback(getState()));

  const heartbeat = useLiveHeartbeat(() => ({
    videoId: props.videoId,
    sessionId: playback.sessionId,
    isLive: playback.isLive,
    isSticky: props.customParams?.is_sticky_video,
  }));

  const savePosition = (time?: number, requestUpdate = false) => {
    // Another player answers by now; this one's last word is its own event.
    const known = lastStartedPlayer === playback ? time : (time ?? playback.lastTime);
    // An undefined time leaves the receiver to ask the player, which is right only for the one
    // that started last. A time of 0 is passed on as it is.
    props.updateVideoCacheTime?.(playback.sessionId, playback.sessionTs, requestUpdate, known);
  };

  const applyTracks = ({ text_tracks, video_tracks }: VideoEvent) => {
    const state = getState();
    playback.videoTracks = video_tracks ?? undefined;
    // Without video tracks the quality stays as it was, since there is nothing to choose from.
    if (video_tracks) {
      const quality = videoQualitySelector(state);
      setPreferredVideoQuality(quality, video_tracks);
      playback.quality = quality;
    }
    const tracks = text_tracks ?? [];
    // The preference is matched against all tracks, while the record keeps only the filtered ones.
    const preferred = getPreferredTextTrack(videoSubtitleSelector(state), tracks);
    playback.textTracks = filterUnknowLanguageTextTrack(tracks);
    if (preferred) {
      playback.subtitle = mapTextTrackToItem(preferred.trackName).key;
      // Compared with undefined so that a track with id 0 can still be chosen.
      if (preferred.id !== undefined) ZeloVideoViewManager.changeTextTrack(preferred.id);
    }
  };

  // Only these events become lastEvent, and only after their handler has run, so a handler still
  // sees the event before its own.
  const handlers: Record<string, (event: VideoEvent) => void> = {
    StartPlay({ is_live }) {
      playback.isLive = is_live ?? false;
      lastStartedPlayer = playback;
      setHasSettingButton(true);
      heartbeat.start();
    },
    Resume() {
      lastStartedPlayer = playback;
      heartbeat.start();
    },
    Pause({ video_time }) {
      heartbeat.stop();
      // A pause that follows a stop would save a second time, and one at 0.8 seconds counts as 0
      // and has nothing to keep.
      if (playback.lastEvent !== 'Stop' && wholeSeconds(video_time) > 0) {
        savePosition();
        playback.isSaved = true;
      }
    },
    Stop({ video_time }) {
      heartbeat.stop();
      props.onVideoStopped?.();
      // The event brings its own time, so this save holds even when another player has started
      // meanwhile.
      savePosition(wholeSeconds(video_time));
      playback.isSaved = true;
    },
    End({ is_all_ads_completed }) {
      heartbeat.stop();
      // With ads still to come the owner isn't told yet; AllAdEnd does it later, when it reports
      // that the video has ended.
      if (is_all_ads_completed) props.onVideoEnd?.();
      savePosition();
      playback.isSaved = true;
    },
    AllAdEnd({ is_video_ended }) {
      if (is_video_ended) props.onVideoEnd?.();
      setHasSettingButton(true);
    },
    AdStart() {
      heartbeat.stop();
      setHasSettingButton(false);
    },
  };
  // These leave lastEvent alone, so muting or an overlay in the middle of playing doesn't hide
  // that the video plays.
  const notices: Record<string, (event: VideoEvent) => void> = {
    AudioOption({ button }) {
      playback.isMuted = button === 'mute';
      props.onMuteChanged?.(playback.isMuted);
    },
    FullScreenEnter: () => props.onFullScreen?.(true),
    FullScreenExit: () => props.onFullScreen?.(false),
    OverlayShow: () => props.onOverlayShow?.(),
    OverlayHide: () => props.onOverlayHide?.(),
    ReceiveTracksInfo: applyTracks,
  };

  /** Two voices at once can't be followed. */
  const silenceSpeech = ({ eventType, is_muted }: VideoEvent) => {
    const isStart = STARTS.includes(eventType);
    if (isStart) playback.isMuted = is_muted ?? playback.isMuted;
    // lastEvent is already the current event when that is a start. Unmuting a paused video finds
    // 'Pause' here and lets the speech go on.
    const isPlaying = STARTS.includes(playback.lastEvent ?? '');
    if (!playback.isMuted && isPlaying && (isStart || eventType === 'AudioOption')) TTSPlayer.pause();
  };

  const onVideoEvent = ({ nativeEvent: event }: { nativeEvent: VideoEvent }) => {
    const { eventType } = event;
    // The first session that arrives stays for the life of the player; later events can't replace
    // it.
    playback.sessionId ||= event.session_id;
    playback.sessionTs ||= event.session_ts;
    if (event.video_time !== undefined) playback.lastTime = wholeSeconds(event.video_time);
    notices[eventType]?.(event);
    if (handlers[eventType]) {
      handlers[eventType](event);
      playback.lastEvent = eventType;
    }
    silenceSpeech(event);
  };

  // The listener is added once, yet this reads the props of the latest drawing.
  const saveOnLeavingApp = useEffectEvent(() => savePosition());
  useEffect(() => {
    let current = AppState.currentState;
    const subscription = AppState.addEventListener('change', (next) => {
      // Going from active to inactive and then to background saves once, because the second step
      // no longer starts from active.
      if (current === 'active' && (next === 'background' || next === 'inactive')) saveOnLeavingApp();
      current = next;
    });
    return () => subscription.remove();
  }, []);

  // The cleanup below runs at unmount and would otherwise hold the savePosition of the first
  // drawing, with its old props.
  const latestSave = useRef(savePosition);
  latestSave.current = savePosition;
  // A layout effect ends while the native player is still there to answer.
  useLayoutEffect(
    () => () => {
      const { isSaved, lastEvent } = playback;
      // Without a lastEvent nothing was played. isSaved alone isn't enough: after a pause and a
      // resume it is still true, but the position has moved on.
      if (lastEvent && !(isSaved && ENDINGS.includes(lastEvent))) latestSave.current(undefined, true);
    },
    [playback],
  );

  return { hasSettingButton, onVideoEvent, playback };
}
