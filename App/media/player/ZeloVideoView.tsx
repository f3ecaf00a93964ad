/*
 * Hosts the native player and puts a message in its place once it reports an error. The error text
 * is the switch: setting it unmounts the player, and a press that empties it mounts a new one.
 * Parameters come in two layers, the props filled up with defaults and the options on top.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import type { VideoEvent } from '../../../platform/videoEvents';
import { type VideoPlayerParams, VideoPlayerView } from '../../../platform/videoPlayer';
import { darkColor, typography } from '../../design/kit';
import { t } from '../../localisation/i18n';

/**
 * The three omitted parameters can't be given as props; they reach the player by way of options.
 */
interface ZeloVideoViewProps
  extends Omit<VideoPlayerParams, 'extra' | 'inPhotoStory' | 'zeloPlayerCoverConfig'> {
  /** Goes over the parameters of the same name. */
  options?: VideoPlayerParams;
  onVideoEvent?: (event: { nativeEvent: VideoEvent }) => void;
  style?: StyleProp<ViewStyle>;
  /** Drawn above the video. */
  children?: ReactNode;
}

/** The native player; after a failure, its message, which starts a new player when pressed. */
export function ZeloVideoView({ options, onVideoEvent, style, children, ...given }: ZeloVideoViewProps) {
  // Empty as long as the player is to be shown.
  const [error, setError] = useState('');

  const handleEvent = (event: { nativeEvent: VideoEvent }) => {
    const { errorMessage, eventType } = event.nativeEvent;
    // The translated text serves when the event brings no message. The event goes on to the caller
    // in either case, so errors are heard there too.
    if (eventType === 'Error') setError(errorMessage ?? t('videoPlayer.error'));
    onVideoEvent?.(event);
  };

  return (
    <View onStartShouldSetResponder={claimTouch} style={[styles.container, style]}>
      {error ? (
        <Pressable accessibilityRole="button" style={styles.error} onPress={() => setError('')}>
          <Text style={styles.errorText}>{error}</Text>
        </Pressable>
      ) : (
        <VideoPlayerView
          params={{ ...withDefaults(given), ...options }}
          style={styles.player}
          onVideoEvent={handleEvent}
        >
          {children}
        </VideoPlayerView>
      )}
    </View>
  );
}

/** A press on the player is none on the card around it. */
const claimTouch = () => true;

/**
 * Defaults in the destructuring also replace a prop that is present but undefined, as happens when
 * a caller hands on an optional value. Spreading the props over an object of defaults would let
 * that undefined win. The options are merged after this step, so an undefined in them does
 * overwrite a default.
 */
const withDefaults = ({
  autoLandscape = false,
  autoplay = true,
  defaultMute = true,
  exitFullscreenOnStop = true,
  followVideoRatio = false,
  shouldBackToBegining = false,
  titleDisplay = true,
  ...others
}: VideoPlayerParams): VideoPlayerParams => ({
  ...others,
  autoLandscape,
  autoplay,
  defaultMute,
  exitFullscreenOnStop,
  followVideoRatio,
  shouldBackToBegining,
  titleDisplay,
});

const styles = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center' },
  player: { width: '100%', height: '100%' },
  error: {
    width: '100%',
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    padding: 16,
    backgroundColor: darkColor.static.black,
  },
  errorText: {
    ...typography.font.regular,
    fontSize: typography.size.m,
    lineHeight: typography.lineHeight.m,
    textAlign: 'center',
    color: darkColor.static.white,
  },
});
