/*
 * Asks the video service for the title, tracks and live state of a video. A failed request
 * rejects, and the answer is passed on without a check of its shape.
 */
import { buildConfig } from '../buildConfig';
import type { TextTrack, VideoTrack } from '../videoEvents';

/** What the video service says about a video. */
export interface VideoInfo {
  title: string;
  isLive: boolean;
  /**
   * startVideo plays the first one.
   */
  videoTracks: (VideoTrack & { url: string })[];
  textTracks: (TextTrack & { id: string; url?: string })[];
}

export async function fetchVideoInfo(videoId: string, signal: AbortSignal): Promise<VideoInfo> {
  const address = `${buildConfig.VIDEO_SERVICE_BASE_URL}/${encodeURIComponent(videoId)}`;
  const response = await fetch(address, { signal });
  // fetch itself doesn't reject on a status such as 404.
  if (!response.ok) throw new Error(`The video service answers ${response.status}`);
  return response.json();
}
