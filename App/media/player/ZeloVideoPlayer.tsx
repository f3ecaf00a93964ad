/*
 * Prepares the native player for one in-house video and lays the settings button over it. The ad
 * address and the native options are worked out once, on the first render, while size, start time
 * and mute default follow the props. The playback hook receives the props with the caller's
 * notices and gives back the event handler, the playback object and the flag for the button.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import type { VideoCover } from '../../../platform/videoPlayer';
import { configureAdVastUrl } from '../../ads/videoAdUrl';
import { bucketIdSelector } from '../../Config/appSelectors';
import { darkColor } from '../../design/kit';
import { useAppContext } from '../../shell/context/AppContext';
import { useAppStore } from '../../shell/store/hooks';
import { type PlaybackNotices, usePlayback } from './usePlayback';
import { VideoSettingButton } from './VideoSettingButton';
import { ZeloVideoView } from './ZeloVideoView';

interface ZeloVideoPlayerProps extends PlaybackNotices {
  videoId: string;
  autoplay?: boolean;
  /** Whole seconds. */
  currentTime?: number;
  defaultMute?: boolean;
  customParams?: Record<string, unknown>;
  enableDeviceAutoPlay?: boolean;
  /**
   * A missing value counts as off here, while VideoPlayer passes true unless told otherwise.
   */
  showAdvertisement?: boolean;
  showVideoTitle?: boolean;
  isFromListing?: boolean;
  inPhotoStory?: boolean;
  zeloPlayerCoverConfig?: VideoCover;
  width?: number;
  height?: number;
  /**
   * Each original side falls back by itself to the side of the view when it isn't given.
   */
  originalWidth?: number;
  originalHeight?: number;
  onVideoSettingOpen?: () => void;
  onVideoSettingClose?: () => void;
}

/** Plays one in-house video. */
export function ZeloVideoPlayer(props: ZeloVideoPlayerProps) {
  const { autoplay = true, customParams = {}, defaultMute = true, isFromListing = false, videoId } = props;
  const window = useWindowDimensions();
  const { getState } = useAppStore();
  const { adConfig } = useAppContext();
  // State without a setter keeps these values for the life of the component, though VideoPlayer
  // passes a new customParams object on each render. Later changes of these props have no effect,
  // so another video needs a new instance, which the key in VideoPlayer brings about. The values
  // written after customParams win over entries of the same name. The bucket id is read once from
  // the store, without a subscription.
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
  const { hasSettingButton, onVideoEvent, playback } = usePlayback(props);

  // Both sides must be given and not be 0; otherwise neither is used, and the video takes the full
  // window width at 16:9. A window 360 wide gives 360 by 202.5.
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
        <VideoSettingButton
          playback={playback}
          panel={{
            adVastUrl: native.adVastUrl,
            articleId: customParams.article_id as string | number | undefined,
            issueId: customParams.issue_id as string | number | undefined,
            isFromListing,
          }}
          onOpen={props.onVideoSettingOpen}
          onClose={props.onVideoSettingClose}
        />
      )}
    </ZeloVideoView>
  );
}

const styles = StyleSheet.create({
  player: { alignSelf: 'center', backgroundColor: darkColor.static.white },
});
