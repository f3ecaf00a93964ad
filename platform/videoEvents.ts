import { DeviceEventEmitter } from 'react-native';

/** What the in-house player's native module reports; the type says which fields it brings. */
export interface VideoEvent {
  eventType: string;
  extra?: Record<string, unknown> | null;
  is_live?: boolean;
  session_id?: string;
  video_id?: string | number;
  video_time?: number;
  video_from_time?: number;
  video_to_time?: number;
  video_length?: number;
  is_paused?: boolean;
  is_muted?: boolean;
  adID?: string;
  adType?: string;
  button?: string;
  option?: string;
}

/** Gives the function that ends the subscription. */
export function addVideoEventListener(listener: (event: VideoEvent) => void): () => void {
  const subscription = DeviceEventEmitter.addListener('onVideoEvent', listener);
  return () => subscription.remove();
}
