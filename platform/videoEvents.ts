import { DeviceEventEmitter } from 'react-native';

export interface VideoTrack {
  id: string | number;
}
export interface TextTrack {
  id?: string | number;
  /** A language code, or "off" for no subtitles. */
  trackName: string;
}

/** What the in-house player's native module reports; the type says which fields it brings. */
export interface VideoEvent {
  eventType: string;
  /** What the player was given to tell its events apart. */
  extra?: Record<string, unknown> | null;
  is_live?: boolean;
  session_id?: string;
  session_ts?: number;
  video_id?: string | number;
  /** Seconds. */
  video_time?: number | string;
  video_from_time?: number;
  video_to_time?: number;
  video_length?: number;
  /** The first stands for the automatic choice; then from the lowest quality to the highest. */
  video_tracks?: VideoTrack[] | null;
  text_tracks?: TextTrack[] | null;
  is_paused?: boolean;
  is_muted?: boolean;
  is_all_ads_completed?: boolean;
  is_video_ended?: boolean;
  adID?: string;
  adType?: string;
  button?: string;
  option?: string;
  errorMessage?: string | null;
}

/** Gives the function that ends the subscription. */
export function addVideoEventListener(listener: (event: VideoEvent) => void): () => void {
  const subscription = DeviceEventEmitter.addListener('onVideoEvent', listener);
  return () => subscription.remove();
}
