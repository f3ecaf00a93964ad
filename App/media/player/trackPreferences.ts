/*
 * Translates between the reader's choices of subtitle and quality and the tracks that a video
 * offers. Subtitle keys and track names are matched through one table in both directions, and
 * whatever it lacks becomes the unknown key. The subtitle functions only compute, while the
 * quality function sends a command to the player.
 */
import type { TextTrack, VideoTrack } from '../../../platform/videoEvents';
import { t } from '../../localisation/i18n';
import type { VideoQuality, VideoSubtitle } from '../videoSettingState';
import { ZeloVideoViewManager } from './ZeloVideoViewManager';

const UNKNOWN = 'unknown';

/** Names of the players' text tracks by the reader's choice. */
const TRACK_NAMES: Record<VideoSubtitle, string> = { tc: 'zh-hk', sc: 'zh-cn', en: 'en', off: 'off' };
const SUBTITLES = Object.keys(TRACK_NAMES) as VideoSubtitle[];

interface SubtitleItem {
  key: VideoSubtitle | typeof UNKNOWN;
  label: string;
}

export const createSubtitleItem = (key: SubtitleItem['key'], label: string): SubtitleItem => ({ key, label });

export const mapPreferenceToTextTrack = (key: string): string => TRACK_NAMES[key as VideoSubtitle] ?? UNKNOWN;

/**
 * The given name is lowered before comparing, so "zh-HK" gives tc. This needs the names in the
 * table to stay in lower case.
 */
export const mapTextTrackToPreference = (trackName: string): SubtitleItem['key'] =>
  SUBTITLES.find((key) => TRACK_NAMES[key] === trackName.toLowerCase()) ?? UNKNOWN;

export function mapTextTrackToItem(trackName: string): SubtitleItem {
  const key = mapTextTrackToPreference(trackName);
  return createSubtitleItem(key, key === UNKNOWN ? '' : t(`videoSetting.commonSetting.videoSubtitle.${key}`));
}

/** The reader's choice, or else Traditional Chinese, or else none. */
export function getPreferredTextTrack(key: string, tracks: readonly TextTrack[]): TextTrack | undefined {
  // Tried in this order: the choice en with the tracks zh-hk and off gives zh-hk. If none of the
  // three is there, the result is undefined.
  const wanted = [mapPreferenceToTextTrack(key), TRACK_NAMES.tc, TRACK_NAMES.off];
  return wanted
    .map((name) => tracks.find(({ trackName }) => trackName === name))
    .find((track) => track !== undefined);
}

/**
 * A track named off is in the table and therefore stays in the list.
 */
export const filterUnknowLanguageTextTrack = (tracks: readonly TextTrack[]): TextTrack[] =>
  tracks.filter(({ trackName }) => mapTextTrackToPreference(trackName) !== UNKNOWN);

/**
 * Takes the last track for high, the second for low and the first for any other choice: with four
 * tracks 3, 1 and 0. With a single track each choice gives 0.
 */
const qualityIndex = (key: VideoQuality, count: number) => {
  if (key === 'high') return Math.max(count - 1, 0);
  return key === 'low' && count > 1 ? 1 : 0;
};

/** Switches the playing video to the track that the choice stands for. */
export function setPreferredVideoQuality(key: VideoQuality, tracks: readonly VideoTrack[] = []): void {
  // An empty list has no track at index 0, so no command is sent.
  const track = tracks[qualityIndex(key, tracks.length)];
  if (track) ZeloVideoViewManager.changeVideoTrack(track.id);
}
