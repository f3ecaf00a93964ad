/*
 * Shows YouTube's player in an iframe and tells the owner when that frame enters or leaves full
 * screen, as the document's own events report it.
 */
import { useEffect, useRef } from 'react';
import { buildConfig } from './buildConfig';
import type { YouTubeViewProps } from './youTubeView';

/** The player's page, which the local back end stands in for. */
export function YouTubeView({ videoId, width, height, isPlaying, onFullScreenChange }: YouTubeViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  // The listener is added once, on mount, and would otherwise keep calling the first render's
  // callback.
  const latestChange = useRef(onFullScreenChange);
  latestChange.current = onFullScreenChange;

  useEffect(() => {
    let isFull = false;
    const report = () => {
      const isNowFull = document.fullscreenElement === frame.current;
      // Other elements can fill the screen too, so only a change of this frame's own state is
      // passed on.
      if (isNowFull !== isFull) latestChange.current(isNowFull);
      isFull = isNowFull;
    };
    document.addEventListener('fullscreenchange', report);
    return () => document.removeEventListener('fullscreenchange', report);
  }, []);

  const query = isPlaying ? '?autoplay=1' : '';
  return (
    <iframe
      ref={frame}
      title="YouTube"
      src={`${buildConfig.YOUTUBE_EMBED_BASE_URL}/${encodeURIComponent(videoId)}${query}`}
      allow="autoplay; fullscreen"
      allowFullScreen
      style={{ width, height, border: 0 }}
    />
  );
}
