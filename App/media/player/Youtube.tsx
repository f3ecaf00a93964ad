/*
 * Plays a YouTube video in a web view of the given size, on a page whose site comes from the
 * configuration or else from the app's own host name. Starting by itself pauses the speech player.
 * Changes of full screen go to the caller and then steer the orientation lock and the status bar.
 */
import { useEffect } from 'react';
import { StatusBar, View } from 'react-native';
import { orientation } from '../../../platform/orientation';
import { YouTubeView } from '../../../platform/youTubeView';
import { getBuildConfig } from '../../Config/buildConfig';
import { appConfigSelector } from '../../Config/configSelectors';
import { darkColor } from '../../design/kit';
import { isHttpProtocol, isInDomainList } from '../../shell/deepLink/webLink';
import { useAppSelector } from '../../shell/store/hooks';
import { TTSPlayer } from '../speech/TTSPlayer';

interface YoutubeProps {
  autoplay?: boolean;
  videoId: string;
  width: number;
  height: number;
  onFullScreen?: (isFullScreen: boolean) => void;
}

/**
 * A configured origin on one of these domains is replaced by the app's own site, and so is one
 * that isn't an HTTP address.
 */
const YOUTUBE_DOMAINS = ['youtube.com', 'youtube-nocookie.com'];

/** The player refuses a page without a site, and one that claims to be of its own. */
const getSite = (configured: string) =>
  isHttpProtocol(configured) && !isInDomainList(YOUTUBE_DOMAINS, configured)
    ? configured
    : `https://www.${getBuildConfig('WEB_HOSTNAME')}`;

export function Youtube({ autoplay = false, videoId, width, height, onFullScreen }: YoutubeProps) {
  const { youtubeOrigin } = useAppSelector(appConfigSelector);
  // It starts with sound, and tells nothing of it.
  useEffect(() => {
    // Runs after mounting and when autoplay changes, not on each render, so speech that the reader
    // starts later isn't paused by a mere redraw.
    if (autoplay) TTSPlayer.pause();
  }, [autoplay]);
  const changeFullScreen = (isFullScreen: boolean) => {
    onFullScreen?.(isFullScreen);
    if (isFullScreen) {
      orientation.unlock();
    } else {
      // Takes back the unlocking done on entering full screen. The status bar is shown again here
      // although this component never hides it.
      orientation.lockToPortrait();
      StatusBar.setHidden(false);
    }
  };
  return (
    <View style={{ width, height, backgroundColor: darkColor.static.black }}>
      <YouTubeView
        videoId={videoId}
        width={width}
        height={height}
        isPlaying={autoplay}
        origin={getSite(youtubeOrigin)}
        onFullScreenChange={changeFullScreen}
      />
    </View>
  );
}
