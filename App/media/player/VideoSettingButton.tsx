/*
 * Lays a settings button over a video and opens the settings screen with the tracks and choices of
 * the moment. That screen gets callbacks which write a new choice into the shared playback object,
 * pause the video on opening and resume it on closing. The owner of the player is told of both, so
 * that it can keep the player mounted meanwhile.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { spacing } from '../../design/kit';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { navigate } from '../../shell/navigation/navigation';
import type { VideoPanelParams } from '../routeParams';
import type { Playback } from './usePlayback';
import { ZeloVideoViewManager } from './ZeloVideoViewManager';

interface VideoSettingButtonProps {
  playback: Playback;
  panel: Pick<VideoPanelParams, 'adVastUrl' | 'articleId' | 'issueId' | 'isFromListing'>;
  onOpen?: () => void;
  onClose?: () => void;
}

/** Opens the settings of the video over which it lies; the video waits meanwhile. */
export function VideoSettingButton({ playback, panel, onOpen, onClose }: VideoSettingButtonProps) {
  // A function and not a value, because lastEvent can change while the settings are open. Without
  // this check, closing them would send a play command to a video that has already ended.
  const isOver = () => playback.lastEvent === 'End' || playback.lastEvent === 'AllAdEnd';
  const openSettings = () => {
    // Before the screen below loses its focus, which would take the player away.
    onOpen?.();
    // Qualities, subtitles and track lists are read at the moment of the press; later changes of
    // playback don't reach these parameters.
    navigate('VideoSetting', {
      ...panel,
      mode: 'panel',
      currentQuality: playback.quality,
      currentSubtitle: playback.subtitle,
      videoQualityList: playback.videoTracks,
      videoSubtitleList: playback.textTracks,
      onSelectVideoQuality: (key: string) => {
        // Changes the shared object in place, which draws nothing anew. The next press on the
        // button reads the value again as currentQuality.
        playback.quality = key;
      },
      onSelectVideoSubtitle: (key: string) => {
        playback.subtitle = key;
      },
      onVideoSettingOpen: () => {
        // Runs a second time after the call in openSettings, so onOpen must bear being repeated;
        // the display state's openPanel just sets the same values again.
        onOpen?.();
        if (!isOver()) ZeloVideoViewManager.pause();
      },
      onVideoSettingClose: () => {
        onClose?.();
        if (!isOver()) ZeloVideoViewManager.play();
      },
    });
  };
  return (
    <View style={styles.layer}>
      <Pressable
        accessibilityLabel={t('videoPlayer.settings')}
        accessibilityRole="button"
        hitSlop={spacing.xs}
        style={styles.button}
        onPress={openSettings}
      >
        <Image source={Images.videoSetting.setting} style={styles.icon} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'flex-end',
    padding: spacing.xs,
    pointerEvents: 'box-none',
  },
  // Light pictures would swallow the white icon.
  button: { padding: spacing.xs, borderRadius: 20, backgroundColor: 'rgba(0, 0, 0, 0.35)' },
  icon: { width: 24, height: 24 },
});
