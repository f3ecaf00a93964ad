/*
 * Shows a video either as a picture that waits for a press or as a running player, chosen by the
 * source type. The display hook decides between the two, the resume hook supplies the start
 * position and session data, and the in-house or the web player takes over from there. The
 * in-house player reports back through callbacks: mute changes go to the store, while stopping and
 * the settings panel change the display state. The hooks run before the first return, so picture
 * and player share one state.
 */
import { useIsFocused } from '@react-navigation/native';
import omitBy from 'lodash/omitBy';
import { Text } from 'react-native';
import { VideoSourceType } from '../../article/renderObjects/media';
import { darkColor } from '../../design/kit';
import { getHeight16To9 } from '../../design/styles/Metrics';
import { useContentSize } from '../../design/styles/useContentSize';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import {
  enableAutoPlayInListSelector,
  enableAutoPlaySelector,
  isUpdateVideoTimeCacheSelector,
  muteStatusSelector,
  updateMuteStatus,
} from '../videoSettingState';
import { useDisplay } from './useDisplay';
import { useFirstUseQuestion } from './useFirstUseQuestion';
import { useResumeTime } from './useResumeTime';
import { VideoPlaceholderForCardLayout } from './VideoPlaceholderForCardLayout';
import { ZeloVideoPlayer } from './ZeloVideoPlayer';

export interface VideoPlayerProps {
  /** Empty for an item whose source isn't known. */
  type?: VideoSourceType | '';
  videoId?: string | number | null;
  /** The player that the service would choose; the app has one for each source. */
  playerId?: string | number | null;
  thumbnailUrl?: string | null;
  /** Seconds; 0 for a live stream. */
  duration?: number;
  /** "live" for a live stream. */
  videoType?: string | null;
  title?: string;
  showVideoTitle?: boolean;
  /** The caller names this player as the one that may start by itself. */
  isAutoPlayComponent?: boolean;
  isFromListing?: boolean;
  /** The caller allows it to play while its screen is in front. */
  isVideoCanPlay?: boolean;
  showAdvertisement?: boolean;
  /** The caller's analytics and ad parameters, by wire key. */
  customParams?: object;
  height?: number;
  width?: number;
  /**
   * The original size goes into the native player's parameters, while height and width set the
   * size of the view.
   */
  originalHeight?: number;
  originalWidth?: number;
  inPhotoStory?: boolean;
  onPressThumbnail?: () => void;
  onFullScreen?: (isFullScreen: boolean) => void;
  /** The video and the ads after it have ended. */
  onVideoEnd?: () => void;
  onVideoStopped?: () => void;
}

/** A video of any source: its picture, or the player. */
export function VideoPlayer(props: VideoPlayerProps) {
  // The default covers only a missing type. An empty one stays empty, shows the picture, and after
  // a press ends in the default case of the switch.
  const { type = VideoSourceType.ZELOVIDEO } = props;
  // Numbers and strings become one form, so 12 and "12" give the same key, and a missing id
  // becomes an empty string.
  const videoId = String(props.videoId ?? '');
  // A row that a list uses again for another video starts afresh.
  return <OneVideo key={`${type} ${videoId}`} {...props} type={type} videoId={videoId} />;
}

interface OneVideoProps extends VideoPlayerProps {
  type: VideoSourceType | '';
  videoId: string;
}

/**
 * Type and id can't change during the life of one instance, because the key above is made of them.
 * The state in the hooks therefore belongs to one video.
 */
function OneVideo({
  type,
  videoId,
  thumbnailUrl,
  duration = 0,
  videoType,
  title,
  showVideoTitle,
  isAutoPlayComponent = false,
  isFromListing = false,
  isVideoCanPlay: isAllowed = true,
  showAdvertisement = true,
  customParams,
  height: givenHeight,
  width: givenWidth,
  originalHeight,
  originalWidth,
  inPhotoStory = false,
  onPressThumbnail,
  onFullScreen,
  onVideoEnd,
  onVideoStopped,
}: OneVideoProps) {
  const dispatch = useAppDispatch();
  const content = useContentSize();
  const width = givenWidth ?? content.width;
  const height = givenHeight ?? getHeight16To9(content.width);
  // A screen below another one stays mounted: its videos must be silent.
  const isVideoCanPlay = useIsFocused() && isAllowed;
  const isInHouse = type === VideoSourceType.ZELOVIDEO;
  const isBeingSaved = useAppSelector(isUpdateVideoTimeCacheSelector)(videoId);
  const isMuted = useAppSelector(muteStatusSelector);
  const enableAutoPlay = useAppSelector(enableAutoPlaySelector);
  const enableAutoPlayInList = useAppSelector(enableAutoPlayInListSelector);
  const display = useDisplay({ isAutoPlayComponent, isFromListing, isInHouse, isVideoCanPlay });
  // While the store's flag for this id is set, the picture stands in for the player. The display
  // state isn't touched by that, so the player comes back without a press once the flag clears.
  const isPlayerShown = display.isPlayerShown && !isBeingSaved;
  const { resume, startTime, updateVideoCacheTime } = useResumeTime(videoId, duration, isPlayerShown);
  useFirstUseQuestion(isInHouse && isAutoPlayComponent);

  if (!isPlayerShown) {
    return (
      <VideoPlaceholderForCardLayout
        height={height}
        thumbnail={thumbnailUrl}
        title={title}
        showVideoTitle={showVideoTitle}
        videoType={videoType}
        onPressThumbnail={() => {
          // Marks the video as started by the reader, so is_auto_play becomes false. If the caller
          // doesn't allow playing yet, the picture stays and the start takes effect when it does.
          display.start();
          onPressThumbnail?.();
        }}
      />
    );
  }
  switch (type) {
    case VideoSourceType.ZELOVIDEO:
      // The caller's customParams are spread last and win over the values set here. Missing values
      // are dropped after that merge, so an undefined from the caller removes a key instead of
      // falling back to the value here. A duration of 0, which is also the default, sends is_live
      // as true. The autoplay answer is compared with true because it is null before the reader
      // has chosen.
      return (
        <ZeloVideoPlayer
          autoplay
          currentTime={startTime}
          customParams={withoutMissing({
            cached_first_session_id: resume.sessionId,
            cached_first_session_ts: resume.sessionTs,
            is_auto_play: display.isAutoPlay,
            is_device_auto_play: enableAutoPlay,
            is_live: duration === 0,
            resume_from_time: resume.currentTime,
            ...customParams,
          })}
          defaultMute={isMuted}
          enableDeviceAutoPlay={
            isAutoPlayComponent && enableAutoPlay === true && (!isFromListing || enableAutoPlayInList)
          }
          zeloPlayerCoverConfig={{
            coverPlayViewBackgroundColor: '#00000000',
            coverPlayViewCornerRadius: 0,
            imageUrl: thumbnailUrl,
            placeholderBackgroundColor: darkColor.static.black,
          }}
          showAdvertisement={showAdvertisement}
          showVideoTitle={showVideoTitle}
          inPhotoStory={inPhotoStory}
          isFromListing={isFromListing}
          videoId={videoId}
          width={width}
          height={height}
          originalWidth={originalWidth}
          originalHeight={originalHeight}
          updateVideoCacheTime={updateVideoCacheTime}
          onMuteChanged={(muted) => dispatch(updateMuteStatus(muted))}
          onVideoSettingOpen={display.openPanel}
          onVideoSettingClose={display.closePanel}
          onVideoStopped={() => {
            // Puts the picture back before the caller hears of the stop.
            display.stop();
            onVideoStopped?.();
          }}
          onFullScreen={onFullScreen}
          onVideoEnd={onVideoEnd}
        />
      );
    case VideoSourceType.YOUTUBE:
    // Reached only after a press, since useDisplay lets no other source than the in-house one
    // start by itself; that is why autoplay is set outright. Full screen is the only notice that
    // this player passes on, so onVideoEnd and onVideoStopped stay silent here.
    case VideoSourceType.VIDEO: {
      // Brings a web view, which few starts need.
      const { Youtube } = require('./Youtube') as typeof import('./Youtube');
      return <Youtube autoplay videoId={videoId} width={width} height={height} onFullScreen={onFullScreen} />;
    }
    default:
      return <Text allowFontScaling={false}>BLOCK TYPE: {type}</Text>;
  }
}

/**
 * Only null and undefined go; 0, false and empty strings are kept. For example { a: 0, b: null }
 * becomes { a: 0 }.
 */
const withoutMissing = (params: object) =>
  omitBy(params, (value) => value === null || value === undefined) as Record<string, unknown>;
