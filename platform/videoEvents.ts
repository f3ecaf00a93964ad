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
  /**
   * "StartPlay", "Resume", "Pause", "Stop", "End", "Seek", "Error", "AdStart", "AllAdEnd", "AudioOption",
   * "FullScreenEnter", "FullScreenExit", "OverlayShow", "OverlayHide" (the player's own controls),
   * "ReceiveTracksInfo", "Quality", "QualityOption", "Subtitle" or "SubtitleOption".
   */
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
  /** With "End": no ad is left to play. */
  is_all_ads_completed?: boolean;
  /** With "AllAdEnd": the video itself had ended before. */
  is_video_ended?: boolean;
  adID?: string;
  adType?: string;
  /** With "AudioOption": "mute" when the sound has just been switched off. */
  button?: string;
  option?: string;
  errorMessage?: string | null;
}

/** Gives the function that ends the subscription. */
export function addVideoEventListener(listener: (event: VideoEvent) => void): () => void {
  const subscription = DeviceEventEmitter.addListener('onVideoEvent', listener);
  return () => subscription.remove();
}
