import { type ReactNode, useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { gradientBackground } from '../gradient.web';
import { touchArea } from '../touchArea.web';
import type { VideoPhase, VideoSession } from './videoSession';

const ICONS = {
  play: 'M8 5v14l11-7z',
  pause: 'M6 5h4v14H6zM14 5h4v14h-4z',
  replay: 'M12 5V1L7 6l5 5V7a6 6 0 1 1-6 6H4a8 8 0 1 0 8-8z',
  sound: 'M3 9v6h4l5 5V4L7 9zM16 8.5v7a4 4 0 0 0 0-7zM14.5 4v2a6.5 6.5 0 0 1 0 12v2a8.5 8.5 0 0 0 0-16z',
  mute: 'M3 9v6h4l5 5V4L7 9zM15 9.4 16.4 8l2.3 2.3L21 8l1.4 1.4-2.3 2.3 2.3 2.3-1.4 1.4-2.3-2.3-2.3 2.3L15 14l2.3-2.3z',
  full: 'M4 14h2v4h4v2H4zM4 4h6v2H6v4H4zM14 4h6v6h-2V6h-4zM18 14h2v6h-6v-2h4z',
  inline: 'M4 14h6v6H8v-4H4zM8 4h2v6H4V8h4zM14 4h2v4h4v2h-6zM14 14h6v2h-4v4h-2z',
};

interface IconButtonProps {
  icon: keyof typeof ICONS;
  label: string;
  size?: number;
  onPress: () => void;
}

const IconButton = ({ icon, label, size = 24, onPress }: IconButtonProps) => (
  <Pressable accessibilityLabel={label} accessibilityRole="button" style={styles.button} onPress={onPress}>
    <svg width={size} height={size} viewBox="0 0 24 24" fill="white" aria-hidden="true">
      <path d={ICONS[icon]} />
    </svg>
  </Pressable>
);

const twoDigits = (value: number) => String(Math.trunc(value)).padStart(2, '0');
const clock = (seconds: number) => `${twoDigits(seconds / 60)}:${twoDigits(seconds % 60)}`;

const MEDIA_EVENTS = ['timeupdate', 'play', 'pause', 'volumechange', 'durationchange', 'seeked'];

/** Redraws with what the video does. */
function useVideoState({ video }: VideoSession) {
  const read = () => ({
    duration: Number.isFinite(video.duration) ? video.duration : 0,
    isMuted: video.muted,
    isPaused: video.paused,
    time: video.currentTime,
  });
  const [state, setState] = useState(read);
  // biome-ignore lint/correctness/useExhaustiveDependencies: reading is always the same for one video
  useEffect(() => {
    const listeners = new AbortController();
    const update = () => setState(read());
    for (const event of MEDIA_EVENTS) video.addEventListener(event, update, { signal: listeners.signal });
    update();
    return () => listeners.abort();
  }, [video]);
  return state;
}

interface VideoControlsProps {
  session: VideoSession;
  phase: VideoPhase;
  isFull: boolean;
  isShown: boolean;
  onToggleFull: () => void;
  onUse: () => void;
}

export function VideoControls({ session, phase, isFull, isShown, onToggleFull, onUse }: VideoControlsProps) {
  const { duration, isMuted, isPaused, time } = useVideoState(session);
  const isEnded = phase === 'ended';
  const using = (action: () => void) => () => {
    onUse();
    action();
  };
  const muteButton = (
    <IconButton
      icon={isMuted ? 'mute' : 'sound'}
      label={isMuted ? '開啟聲音' : '靜音'}
      onPress={using(() => session.setMuted(!isMuted))}
    />
  );

  const playButton = (
    <View style={styles.middle}>
      <View style={styles.disc}>
        <IconButton
          icon={isEnded ? 'replay' : isPaused ? 'play' : 'pause'}
          label={isEnded ? '重播' : isPaused ? '播放' : '暫停'}
          size={36}
          onPress={using(() => (isPaused ? session.play() : session.video.pause()))}
        />
      </View>
    </View>
  );

  if (phase === 'ad') {
    return (
      <>
        {isPaused && playButton}
        <Bar>
          <Text allowFontScaling={false} style={styles.text}>
            廣告 · {Math.max(0, Math.ceil(duration - time))} 秒後播放影片
          </Text>
          <View style={styles.space} />
          {muteButton}
        </Bar>
      </>
    );
  }
  if (!isShown && !isPaused) {
    return isMuted ? <View style={styles.corner}>{muteButton}</View> : null;
  }
  return (
    <>
      {playButton}
      <Bar>
        {session.info?.isLive ? (
          <Text allowFontScaling={false} style={[styles.text, styles.live]}>
            直播
          </Text>
        ) : (
          <>
            <Text allowFontScaling={false} style={styles.text}>
              {clock(time)}
            </Text>
            <input
              type="range"
              aria-label="播放位置"
              min={0}
              max={duration}
              step={0.1}
              value={time}
              style={{
                flex: 1,
                minWidth: 0,
                height: 24,
                margin: 0,
                accentColor: 'white',
                ...(isFull && touchArea),
              }}
              onChange={({ currentTarget }) => {
                onUse();
                session.seek(Number(currentTarget.value));
              }}
              onPointerMove={({ currentTarget, nativeEvent: { offsetX, pointerType } }) => {
                // On an upright phone the bar runs down the screen, where the browser's own follows no finger.
                const { height, width } = currentTarget.getBoundingClientRect();
                if (pointerType !== 'touch' || height < width) return;
                onUse();
                session.seek(duration * Math.min(Math.max(offsetX / currentTarget.offsetWidth, 0), 1));
              }}
            />
            <Text allowFontScaling={false} style={styles.text}>
              {clock(duration)}
            </Text>
          </>
        )}
        {session.info?.isLive && <View style={styles.space} />}
        {muteButton}
        <IconButton
          icon={isFull ? 'inline' : 'full'}
          label={isFull ? '離開全螢幕' : '全螢幕'}
          onPress={using(onToggleFull)}
        />
      </Bar>
    </>
  );
}

/** The browser puts subtitles at the bottom of the video, where the bar lies: they make way for it. */
const RAISED_SUBTITLES = 'video::-webkit-media-text-track-container { transform: translateY(-44px) }';

const Bar = ({ children }: { children: ReactNode }) => (
  <View style={styles.bar}>
    <style>{RAISED_SUBTITLES}</style>
    {children}
  </View>
);

const styles = StyleSheet.create({
  button: { padding: 8 },
  bar: {
    ...gradientBackground('linear-gradient(transparent, rgba(0, 0, 0, 0.7))'),
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 12,
    paddingTop: 16,
  } as ViewStyle,
  corner: {
    position: 'absolute',
    right: 8,
    bottom: 8,
    borderRadius: 20,
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
  },
  middle: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  disc: { borderRadius: 32, backgroundColor: 'rgba(0, 0, 0, 0.45)' },
  space: { flex: 1 },
  text: { fontSize: 12, lineHeight: 16, fontVariant: ['tabular-nums'], color: 'white' },
  live: { paddingHorizontal: 8, borderRadius: 4, backgroundColor: '#CE2B37' },
});
