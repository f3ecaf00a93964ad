import { useState } from 'react';
import { WebView } from 'react-native-webview';
import { usePageProcess } from './usePageProcess';

export interface YouTubeViewProps {
  videoId: string;
  width: number;
  height: number;
  isPlaying: boolean;
  /** The site on whose behalf the video is shown. */
  origin: string;
  onFullScreenChange: (isFullScreen: boolean) => void;
}

/** YouTube's own player, in a page around it that tells when it fills the screen. */
export function YouTubeView({
  videoId,
  width,
  height,
  isPlaying,
  origin,
  onFullScreenChange,
}: YouTubeViewProps) {
  const { end, isGone } = usePageProcess();
  const [hasEnded, setHasEnded] = useState(false);
  const query = new URLSearchParams({
    rel: '0',
    playsinline: '1',
    // One that comes back may have been paused, and its reader be elsewhere: it waits for a press.
    autoplay: isPlaying && !hasEnded ? '1' : '0',
    origin,
  });
  const address = `https://www.youtube.com/embed/${encodeURIComponent(videoId)}?${query}`;
  if (isGone) return null;
  return (
    <WebView
      style={{ width, height }}
      source={{ html: playerPage(address), baseUrl: origin }}
      allowsFullscreenVideo
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={false}
      scrollEnabled={false}
      onRenderProcessGone={() => {
        setHasEnded(true);
        end();
      }}
      onMessage={({ nativeEvent }) => onFullScreenChange(nativeEvent.data === 'full')}
    />
  );
}

const playerPage = (address: string) => `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>body { margin: 0; background: black } iframe { position: fixed; width: 100%; height: 100%; border: 0 }</style>
<iframe src="${address.replaceAll('&', '&amp;')}" allow="autoplay; fullscreen" allowfullscreen></iframe>
<script>
  document.addEventListener('fullscreenchange', () =>
    window.ReactNativeWebView.postMessage(document.fullscreenElement ? 'full' : 'inline'));
</script>`;
