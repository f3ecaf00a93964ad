import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Image, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { AppState } from '../../../platform/appState';
import type { TextTrack, VideoEvent, VideoTrack } from '../../../platform/videoEvents';
import type { VideoCover } from '../../../platform/videoPlayer';
import { configureAdVastUrl } from '../../ads/videoAdUrl';
import { bucketIdSelector } from '../../Config/appSelectors';
import { darkColor, spacing } from '../../design/kit';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { useAppContext } from '../../shell/context/AppContext';
import { navigate } from '../../shell/navigation/navigation';
import { useAppStore } from '../../shell/store/hooks';
import { videoQualitySelector, videoSubtitleSelector } from '../videoSettingState';
import {
  filterUnknowLanguageTextTrack,
  getPreferredTextTrack,
  mapTextTrackToItem,
  setPreferredVideoQuality,
} from './trackPreferences';
import { useLiveHeartbeat } from './useLiveHeartbeat';
import { ZeloVideoView } from './ZeloVideoView';
import { ZeloVideoViewManager } from './ZeloVideoViewManager';

/** Keeps the position of the video; without a time it asks the player for it. */
export type UpdateVideoCacheTime = (
  sessionId: string | undefined,
  sessionTs: number | undefined,
  requestUpdate?: boolean,
  time?: number,
) => Promise<void>;

export interface ZeloVideoPlayerProps {
  videoId: string;
  autoplay?: boolean;
  /** Whole seconds. */
  currentTime?: number;
  defaultMute?: boolean;
  customParams?: Record<string, unknown>;
  enableDeviceAutoPlay?: boolean;
  showAdvertisement?: boolean;
  showVideoTitle?: boolean;
  isFromListing?: boolean;
  inPhotoStory?: boolean;
  zeloPlayerCoverConfig?: VideoCover;
  width?: number;
  height?: number;
  originalWidth?: number;
  originalHeight?: number;
  updateVideoCacheTime?: UpdateVideoCacheTime;
  onVideoStopped?: () => void;
  onVideoEnd?: () => void;
  onFullScreen?: (isFullScreen: boolean) => void;
  onMuteChanged?: (isMuted: boolean) => void;
  onVideoSettingOpen?: () => void;
  onVideoSettingClose?: () => void;
  onOverlayShow?: () => void;
  onOverlayHide?: () => void;
}

const ENDINGS = ['Stop', 'End', 'AllAdEnd'];

/** The player that the commands without a name reach. */
let lastStartedPlayer: object | undefined;

const wholeSeconds = (time: number | string | undefined) => Math.trunc(Number(time ?? 0)) || 0;

/** Plays one in-house video. */
export function ZeloVideoPlayer(props: ZeloVideoPlayerProps) {
  const { autoplay = true, customParams = {}, defaultMute = true, isFromListing = false, videoId } = props;
  const window = useWindowDimensions();
  const { getState } = useAppStore();
  const [hasSettingButton, setHasSettingButton] = useState(false);
  const { adConfig } = useAppContext();
  const [native] = useState(() => ({
    adVastUrl: props.showAdvertisement
      ? configureAdVastUrl(adConfig, {
          ...customParams,
          bucketId: bucketIdSelector(getState()),
          defaultMute,
          enableDeviceAutoPlay: props.enableDeviceAutoPlay ?? false,
        })
      : '',
    options: {
      extra: { ...customParams },
      zeloPlayerCoverConfig: props.zeloPlayerCoverConfig,
      inPhotoStory: props.inPhotoStory ?? false,
    },
  }));
  const playback = useRef({
    isLive: false,
    isSaved: false,
    lastEvent: undefined as string | undefined,
    lastTime: 0,
    sessionId: undefined as string | undefined,
    sessionTs: undefined as number | undefined,
    quality: videoQualitySelector(getState()) as string,
    subtitle: videoSubtitleSelector(getState()) as string,
    videoTracks: undefined as VideoTrack[] | undefined,
    textTracks: [] as TextTrack[],
  }).current;

  const heartbeat = useLiveHeartbeat(() => ({
    videoId,
    sessionId: playback.sessionId,
    isLive: playback.isLive,
    isSticky: customParams.is_sticky_video,
  }));

  const savePosition = (time?: number, requestUpdate = false) => {
    // Another player answers by now; this one's last word is its own event.
    const known = lastStartedPlayer === playback ? time : (time ?? playback.lastTime);
    props.updateVideoCacheTime?.(playback.sessionId, playback.sessionTs, requestUpdate, known);
  };

  const applyTracks = ({ text_tracks, video_tracks }: VideoEvent) => {
    const state = getState();
    playback.videoTracks = video_tracks ?? undefined;
    if (video_tracks) {
      const quality = videoQualitySelector(state);
      setPreferredVideoQuality(quality, video_tracks);
      playback.quality = quality;
    }
    const tracks = text_tracks ?? [];
    const preferred = getPreferredTextTrack(videoSubtitleSelector(state), tracks);
    playback.textTracks = filterUnknowLanguageTextTrack(tracks);
    if (preferred) {
      playback.subtitle = mapTextTrackToItem(preferred.trackName).key;
      if (preferred.id !== undefined) ZeloVideoViewManager.changeTextTrack(preferred.id);
    }
  };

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
      if (playback.lastEvent !== 'Stop' && wholeSeconds(video_time) > 0) {
        savePosition();
        playback.isSaved = true;
      }
    },
    Stop({ video_time }) {
      heartbeat.stop();
      props.onVideoStopped?.();
      savePosition(wholeSeconds(video_time));
      playback.isSaved = true;
    },
    End({ is_all_ads_completed }) {
      heartbeat.stop();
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
  const notices: Record<string, (event: VideoEvent) => void> = {
    AudioOption: ({ button }) => props.onMuteChanged?.(button === 'mute'),
    FullScreenEnter: () => props.onFullScreen?.(true),
    FullScreenExit: () => props.onFullScreen?.(false),
    OverlayShow: () => props.onOverlayShow?.(),
    OverlayHide: () => props.onOverlayHide?.(),
    ReceiveTracksInfo: applyTracks,
  };

  const onVideoEvent = ({ nativeEvent: event }: { nativeEvent: VideoEvent }) => {
    const { eventType } = event;
    playback.sessionId ||= event.session_id;
    playback.sessionTs ||= event.session_ts;
    if (event.video_time !== undefined) playback.lastTime = wholeSeconds(event.video_time);
    notices[eventType]?.(event);
    if (handlers[eventType]) {
      handlers[eventType](event);
      playback.lastEvent = eventType;
    }
  };

  const saveOnLeavingApp = useEffectEvent(() => savePosition());
  useEffect(() => {
    let current = AppState.currentState;
    const subscription = AppState.addEventListener('change', (next) => {
      if (current === 'active' && (next === 'background' || next === 'inactive')) saveOnLeavingApp();
      current = next;
    });
    return () => subscription.remove();
  }, []);

  const latestSave = useRef(savePosition);
  latestSave.current = savePosition;
  // A layout effect ends while the native player is still there to answer.
  useLayoutEffect(
    () => () => {
      const { isSaved, lastEvent } = playback;
      if (lastEvent && !(isSaved && ENDINGS.includes(lastEvent))) latestSave.current(undefined, true);
    },
    [playback],
  );

  const isOver = () => playback.lastEvent === 'End' || playback.lastEvent === 'AllAdEnd';
  const openSettings = () => {
    // Before the screen below loses its focus, which would take the player away.
    props.onVideoSettingOpen?.();
    navigate('VideoSetting', {
      mode: 'panel',
      adVastUrl: native.adVastUrl,
      articleId: customParams.article_id as string | number | undefined,
      issueId: customParams.issue_id as string | number | undefined,
      isFromListing,
      currentQuality: playback.quality,
      currentSubtitle: playback.subtitle,
      videoQualityList: playback.videoTracks,
      videoSubtitleList: playback.textTracks,
      onSelectVideoQuality: (key: string) => {
        playback.quality = key;
      },
      onSelectVideoSubtitle: (key: string) => {
        playback.subtitle = key;
      },
      onVideoSettingOpen: () => {
        props.onVideoSettingOpen?.();
        if (!isOver()) ZeloVideoViewManager.pause();
      },
      onVideoSettingClose: () => {
        props.onVideoSettingClose?.();
        if (!isOver()) ZeloVideoViewManager.play();
      },
    });
  };

  const size =
    props.width && props.height
      ? { width: props.width, height: props.height }
      : { width: window.width, height: (window.width * 9) / 16 };
  return (
    <ZeloVideoView
      adVastUrl={native.adVastUrl}
      autoplay={autoplay}
      defaultMute={defaultMute}
      startTime={props.currentTime}
      titleDisplay={props.showVideoTitle ?? true}
      videoId={videoId}
      width={props.originalWidth ?? props.width}
      height={props.originalHeight ?? props.height}
      options={native.options}
      style={[styles.player, size]}
      onVideoEvent={onVideoEvent}
    >
      {hasSettingButton && (
        <View style={styles.layer}>
          <Pressable
            accessibilityLabel={t('videoPlayer.settings')}
            accessibilityRole="button"
            hitSlop={spacing.s}
            onPress={openSettings}
          >
            <Image source={Images.videoSetting.setting} style={styles.settingIcon} />
          </Pressable>
        </View>
      )}
    </ZeloVideoView>
  );
}

const styles = StyleSheet.create({
  player: { alignSelf: 'center', backgroundColor: darkColor.static.white },
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'flex-end',
    padding: spacing.s,
    pointerEvents: 'box-none',
  },
  settingIcon: { width: 24, height: 24 },
});
