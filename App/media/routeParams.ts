import type { TextTrack, VideoTrack } from '../../platform/videoEvents';
import type { VideoQuality } from './videoSettingState';

/** The settings of the video that plays, over its player. */
export interface VideoPanelParams {
  mode: 'panel';
  currentQuality: string;
  currentSubtitle: string;
  /** What the player offers; none when it hasn't said. */
  videoQualityList?: readonly VideoTrack[];
  videoSubtitleList?: readonly TextTrack[];
  isFromListing: boolean;
  adVastUrl: string;
  articleId?: string | number;
  issueId?: string | number;
  onSelectVideoQuality: (key: VideoQuality) => void;
  onSelectVideoSubtitle: (key: string) => void;
  onVideoSettingOpen: () => void;
  onVideoSettingClose: () => void;
}

declare module '../shell/navigation/routeParams' {
  interface RouteParams {
    TTSSetting: undefined;
    /** The reader's stored preferences, or those of one player. */
    VideoSetting: { mode: 'page' } | VideoPanelParams;
  }
}
