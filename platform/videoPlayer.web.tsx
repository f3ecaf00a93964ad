/*
 * Plays a video in the browser's video element and takes the same props and commands as the
 * phone's player. Once mounted, the view opens a session on the element; the session's events go
 * to the app, and its phase goes to the controls. A press on the picture shows or hides the
 * controls, which a timer also hides. Full screen changes only the style and the layer of the same
 * frame, so the video element stays in place. The commands at the end don't go through the view:
 * they ask for the current session each time.
 */
import { type DOMAttributes, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import {
  ActivityIndicator,
  Image,
  Pressable,
  StyleSheet,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { BackHandler } from './backHandler.web';
import { VideoControls } from './browser/videoControls';
import { getCurrentSession, type VideoPhase, VideoSession } from './browser/videoSession';
import { orientation } from './orientation.web';
import type {
  videoCommands as AndroidCommands,
  VideoCover,
  VideoPlayerParams,
  VideoPlayerViewProps,
} from './videoPlayer';

export type { VideoCover, VideoPlayerParams, VideoPlayerViewProps };

const CONTROLS_MS = 3000;
/** A start time this close to where the video is doesn't move it. */
const SAME_TIME_SECONDS = 1.5;

/** The browser's own video element under controls like those of the host's player. */
export function VideoPlayerView({ params, onVideoEvent, style, children }: VideoPlayerViewProps) {
  const frame = useRef<View>(null);
  const video = useRef<HTMLVideoElement>(null);
  const [session, setSession] = useState<VideoSession>();
  const [phase, setPhase] = useState<VideoPhase>('loading');
  const [isFull, setIsFull] = useState(false);
  const [hasPicture, setHasPicture] = useState(false);
  const [isWaiting, setIsWaiting] = useState(true);
  const controls = useControls(session);

  // The session lives longer than one render, so it calls the handler through this and reaches the
  // newest one.
  const tellApp = useEffectEvent(onVideoEvent);
  const open = useEffectEvent(
    () =>
      new VideoSession(video.current!, params, {
        onEvent: (nativeEvent) => tellApp({ nativeEvent }),
        onPhase: setPhase,
      }),
  );
  // The element exists only after mounting, so the session can't be made during rendering. It
  // opens once: a new `videoId` in the params doesn't replace it, which takes a new mount.
  useEffect(() => {
    const opened = open();
    setSession(opened);
    return () => opened.close();
  }, []);

  const { startTime = 0 } = params;
  useEffect(() => {
    // At 30 seconds, a new start time of 31 changes nothing and one of 40 moves the video. While
    // the session is loading, nothing is moved here.
    if (session && session.phase !== 'loading' && Math.abs(session.time - startTime) > SAME_TIME_SECONDS) {
      session.video.currentTime = startTime;
    }
    // Only a new start time moves the video.
  }, [session, startTime]);

  // The button and the back key both come through here, so the state and its event change
  // together. `isFull` still holds the old value when the event is chosen.
  const toggleFull = () => {
    setIsFull(!isFull);
    session?.emit(isFull ? 'FullScreenExit' : 'FullScreenEnter', { button: 'fullscreen' });
  };
  useFullScreen(frame, isFull, toggleFull);

  // With neither size given, 16 to 9 makes the video a wide one. Only a wide video in an upright
  // window is turned.
  const isWide = (params.width ?? 16) >= (params.height ?? 9);
  // Later children lie over earlier ones: the press layer covers the video, and the controls cover
  // the press layer to get their own presses.
  return (
    <View
      ref={frame}
      style={[styles.frame, style, isFull && (isWide && isUpright() ? styles.turned : styles.full)]}
      {...keepsPresses}
    >
      {/* biome-ignore lint/a11y/useMediaCaption: the session adds the tracks that the video has */}
      <video
        ref={video}
        playsInline
        crossOrigin="anonymous"
        onLoadedData={() => setHasPicture(true)}
        onWaiting={() => setIsWaiting(true)}
        onCanPlay={() => setIsWaiting(false)}
        style={{
          position: 'absolute',
          width: '100%',
          height: '100%',
          objectFit: 'contain',
          // Frames are whole pixels high, which leaves a hairline beside the picture.
          transform: isFull ? undefined : 'scale(1.01)',
        }}
      />
      <Pressable accessible={false} style={StyleSheet.absoluteFill} onPress={controls.toggle} />
      {!hasPicture && <Cover {...params.zeloPlayerCoverConfig} />}
      {isWaiting && <ActivityIndicator color="white" size="large" />}
      {session && hasPicture && (
        <VideoControls
          session={session}
          phase={phase}
          isFull={isFull}
          isShown={controls.isShown}
          onToggleFull={toggleFull}
          onUse={controls.show}
        />
      )}
      {!isFull && children}
    </View>
  );
}

const Cover = ({ imageUrl }: Partial<VideoCover>) =>
  imageUrl ? <Image source={{ uri: imageUrl }} resizeMode="contain" style={styles.cover} /> : null;

/** A press on the player is none on the card around it. */
const keepsPresses: ViewProps & DOMAttributes<HTMLElement> = {
  // React Native's touch system and the browser's clicks are separate ways for a press to reach
  // the card, so both are stopped. Views inside the player are asked first and still work.
  onStartShouldSetResponder: () => true,
  onClick: (event) => event.stopPropagation(),
};

const isUpright = () => window.innerHeight > window.innerWidth;

/** Controls go by themselves some seconds after their last use. */
function useControls(session: VideoSession | undefined) {
  // The time of the last use, where 0 means hidden.
  const [usedAt, setUsedAt] = useState(0);
  const isShown = usedAt > 0;
  const tell = useEffectEvent((eventType: string) => session?.emit(eventType));
  // Depends on `isShown` and not on `usedAt`, so further use of visible controls doesn't report
  // "OverlayShow" again.
  useEffect(() => {
    if (!isShown) return;
    tell('OverlayShow');
    return () => tell('OverlayHide');
  }, [isShown]);
  // Each use starts the wait anew: after uses at 5000 and 7000 ms, the controls go at 10000.
  useEffect(() => {
    if (!usedAt) return;
    const timer = setTimeout(() => setUsedAt(0), CONTROLS_MS);
    return () => clearTimeout(timer);
  }, [usedAt]);
  const show = () => setUsedAt(performance.now());
  return { isShown, show, toggle: () => (isShown ? setUsedAt(0) : show()) };
}

/** Puts the player over everything else on the page, until the back key or its button. */
function useFullScreen(frame: React.RefObject<View | null>, isFull: boolean, leave: () => void) {
  const onBack = useEffectEvent(() => {
    leave();
    return true;
  });
  // Runs before the browser paints, so the frame isn't seen in its full-screen style under other
  // parts of the page.
  useLayoutEffect(() => {
    if (!isFull) return;
    const element = frame.current as unknown as HTMLElement;
    // `showPopover` throws on an element without this attribute. "manual" keeps presses outside
    // and the Escape key from closing it behind the back of `isFull`.
    element.popover = 'manual';
    element.showPopover();
    // As the host's player does by itself.
    orientation.unlock();
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => onBack());
    return () => {
      subscription.remove();
      orientation.lockToPortrait();
      // Taking the attribute away also closes the popover, which puts the frame back into the
      // page's normal layers.
      element.popover = null;
    };
  }, [frame, isFull]);
}

/** They act on the player that started last. */
export const videoCommands: typeof AndroidCommands = {
  play: () => void getCurrentSession()?.play(),
  pause: () => getCurrentSession()?.video.pause(),
  // Calls back before it returns, with 0 when there is no session.
  getCurrentTime: (callback) => callback(getCurrentSession()?.time ?? 0),
  changeTextTrack: (id) => getCurrentSession()?.setTextTrack(id),
  changeVideoTrack: (id) => getCurrentSession()?.setVideoTrack(id),
  debug: () => undefined,
  setUserGuid: () => undefined,
};

/**
 * Clears the margin, padding and border that browsers give a popover.
 */
const overPage = { position: 'fixed', margin: 0, padding: 0, borderWidth: 0 };
/**
 * `turned` swaps the window's sides: in a window of 390 by 844 the frame is 844 wide and 390 high,
 * and the quarter turn about its centre makes it fill the window.
 */
const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, transform: [{ scale: 1.01 }] },
  frame: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', backgroundColor: 'black' },
  full: { ...overPage, inset: 0, width: '100%', height: '100%' } as unknown as ViewStyle,
  turned: {
    ...overPage,
    top: '50%',
    left: '50%',
    width: '100vh',
    height: '100vw',
    transform: 'translate(-50%, -50%) rotate(90deg)',
  } as unknown as ViewStyle,
});
