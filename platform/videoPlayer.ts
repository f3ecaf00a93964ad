import type { ReactNode } from 'react';
import { NativeModules, requireNativeComponent, type StyleProp, type ViewStyle } from 'react-native';
import type { VideoEvent } from './videoEvents';

export interface VideoPlayerParams {
  /** Address of the ads before the video; empty for none. */
  adVastUrl?: string;
  autoLandscape?: boolean;
  autoplay?: boolean;
  defaultMute?: boolean;
  exitFullscreenOnStop?: boolean;
  /** Comes back with every event. */
  extra?: Record<string, unknown>;
  followVideoRatio?: boolean;
  height?: number;
  inPhotoStory?: boolean;
  /** The native player knows it under this spelling. */
  shouldBackToBegining?: boolean;
  /** Whole seconds. */
  startTime?: number;
  themeColor?: string;
  titleDisplay?: boolean;
  videoId?: string;
  width?: number;
  zeloPlayerCoverConfig?: VideoCover;
}

/** What the player shows until the video's first picture is there. */
export interface VideoCover {
  coverPlayViewBackgroundColor: string;
  coverPlayViewCornerRadius: number;
  imageUrl?: string | null;
  placeholderBackgroundColor: string;
}

export interface VideoPlayerViewProps {
  params: VideoPlayerParams;
  onVideoEvent: (event: { nativeEvent: VideoEvent }) => void;
  style?: StyleProp<ViewStyle>;
  /** Drawn above the video. */
  children?: ReactNode;
}

/** The host application's player for in-house videos. */
export const VideoPlayerView = requireNativeComponent<VideoPlayerViewProps>('RNZeloVideoView');

interface VideoCommands {
  play(): void;
  pause(): void;
  getCurrentTime(callback: (seconds: number) => void): void;
  changeTextTrack(id: string | number): void;
  changeVideoTrack(id: string | number): void;
  debug(): void;
  setUserGuid(guid: string): void;
}

const commands = () => NativeModules.RNZeloVideoViewManager as VideoCommands;

/** They act on the player that started last. */
export const videoCommands: VideoCommands = {
  play: () => commands().play(),
  pause: () => commands().pause(),
  getCurrentTime: (callback) => commands().getCurrentTime(callback),
  changeTextTrack: (id) => commands().changeTextTrack(id),
  changeVideoTrack: (id) => commands().changeVideoTrack(id),
  debug: () => commands().debug(),
  setUserGuid: (guid) => commands().setUserGuid(guid),
};
