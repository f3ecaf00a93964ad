import { useEffect } from 'react';
import { StatusBar, View } from 'react-native';
import { orientation } from '../../../platform/orientation';
import { YouTubeView } from '../../../platform/youTubeView';
import { appConfigSelector } from '../../Config/configSelectors';
import { darkColor } from '../../design/kit';
import { useAppSelector } from '../../shell/store/hooks';
import { TTSPlayer } from '../speech/TTSPlayer';

interface YoutubeProps {
  autoplay?: boolean;
  videoId: string;
  width: number;
  height: number;
  onFullScreen?: (isFullScreen: boolean) => void;
}

export function Youtube({ autoplay = false, videoId, width, height, onFullScreen }: YoutubeProps) {
  const origin = useAppSelector(appConfigSelector).youtubeOrigin;
  // It starts with sound, and tells nothing of it.
  useEffect(() => {
    if (autoplay) TTSPlayer.pause();
  }, [autoplay]);
  const changeFullScreen = (isFullScreen: boolean) => {
    onFullScreen?.(isFullScreen);
    if (isFullScreen) {
      orientation.unlock();
    } else {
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
        origin={origin || undefined}
        onFullScreenChange={changeFullScreen}
      />
    </View>
  );
}
