/*
 * Plays a video in a given element, with an ad before it if one is found, and turns what the
 * element does into the events of a player. The constructor starts open, which fetches video and
 * ad together and goes on to the ad or straight to startVideo; an ad that ends, fails or doesn't
 * start leads there through endAd. Media events then drive the phase and the flags that tell a
 * first start from a resumption. Sessions share one current player, and claiming that place stops
 * the one before. Closing aborts a signal that ends listeners, requests and events alike.
 */
import { emitVideoEvent, type VideoEvent } from '../videoEvents.web';
import type { VideoPlayerParams } from '../videoPlayer';
import { fetchVideoAd } from './videoAd';
import { fetchVideoInfo, type VideoInfo } from './videoInfo';

/**
 * Runs from loading, through ad if there is one, to video and ended; a seek or a replay leads from
 * ended back to video.
 */
export type VideoPhase = 'loading' | 'ad' | 'video' | 'ended';

interface SessionListener {
  onEvent(event: VideoEvent): void;
  onPhase(phase: VideoPhase): void;
}

/**
 * These skip the device-wide listeners, and those of the next list skip the view. A type in
 * neither list, such as Pause, goes to both.
 */
const ONLY_TO_VIEW = ['AllAdEnd', 'Error', 'OverlayHide', 'OverlayShow', 'ReceiveTracksInfo'];
const ONLY_DEVICE_WIDE = ['Quality', 'QualityOption', 'Seek', 'Subtitle', 'SubtitleOption'];

/** An ad that hasn't started by then is left out. */
const AD_START_MS = 5000;

/**
 * Keeps the ids of sessions apart when they begin in the same millisecond.
 */
let sessionCount = 0;

/** The player that started last: one plays at a time, and it gets the commands. */
let current: VideoSession | undefined;
export const getCurrentSession = () => current;

/** One video in one `<video>` element, with the events that the host's player sends on a phone. */
export class VideoSession {
  info?: VideoInfo;
  phase: VideoPhase = 'loading';
  private readonly id: string;
  private readonly startedAt = Date.now();
  private readonly life = new AbortController();
  /**
   * Speaks of the video itself; an ad doesn't set it.
   */
  private hasStarted = false;
  /** Paused or over: the next start is a resumption. */
  private isHalted = false;

  constructor(
    readonly video: HTMLVideoElement,
    private readonly params: VideoPlayerParams,
    private readonly listener: SessionListener,
  ) {
    sessionCount += 1;
    this.id = `${this.startedAt}-${sessionCount}`;
    const { signal } = this.life;
    // Muted unless told otherwise, as browsers let silent videos start without a press.
    video.muted = params.defaultMute ?? true;
    video.addEventListener('playing', () => this.onPlaying(), { signal });
    video.addEventListener('pause', () => this.onPause(), { signal });
    video.addEventListener('ended', () => this.onEnded(), { signal });
    video.addEventListener('error', () => this.onError(), { signal });
    document.addEventListener('visibilitychange', () => document.hidden && video.pause(), { signal });
    // If closing has cancelled the requests, emit is already silent and no error is reported.
    this.open().catch(() => this.emit('Error'));
  }

  /** The position in the video itself, whatever plays before it. */
  get time(): number {
    const isInVideo = this.phase === 'video' || this.phase === 'ended';
    return isInVideo ? this.video.currentTime : (this.params.startTime ?? 0);
  }

  emit(eventType: string, fields: Partial<VideoEvent> = {}): void {
    if (this.life.signal.aborted) return;
    const event = this.describe(eventType, fields);
    if (!ONLY_TO_VIEW.includes(eventType)) emitVideoEvent(event);
    if (!ONLY_DEVICE_WIDE.includes(eventType)) this.listener.onEvent(event);
  }

  async play(): Promise<void> {
    try {
      await this.video.play();
    } catch (error) {
      // A browser starts no sound before the first press on the page.
      if ((error as Error).name !== 'NotAllowedError' || this.video.muted) return;
      // Muted, the video may start after all. Other failures, such as a pause that interrupts the
      // start, are let go.
      this.video.muted = true;
      await this.video.play().catch(() => undefined);
    }
  }

  seek(seconds: number): void {
    // Read before the position changes, or both times in the event would be the same.
    const from = this.time;
    this.video.currentTime = seconds;
    this.emit('Seek', {
      is_paused: this.video.paused,
      video_from_time: Math.trunc(from),
      video_to_time: Math.trunc(seconds),
    });
    // isHalted stays set, so the next start after the end counts as a resumption.
    if (this.phase === 'ended') this.setPhase('video');
  }

  setMuted(isMuted: boolean): void {
    this.video.muted = isMuted;
    this.emit('AudioOption', { button: isMuted ? 'mute' : 'unmute' });
  }

  async setVideoTrack(id: string | number): Promise<void> {
    const url = this.info?.videoTracks.find((track) => track.id === id)?.url;
    if (!url || this.phase === 'loading' || this.phase === 'ad' || this.video.src === url) return;
    // The video plays on until the other file has begun to arrive.
    await fetch(url, { headers: { range: 'bytes=0-1' }, signal: this.life.signal }).catch(() => undefined);
    if (this.life.signal.aborted) return;
    // Read after the wait, during which the video has played on or been paused. A new src puts the
    // element back to the beginning and to paused, so both are restored below.
    const { currentTime, paused } = this.video;
    this.video.src = url;
    this.video.currentTime = currentTime;
    if (!paused) this.play();
  }

  setTextTrack(id: string | number): void {
    this.video.querySelectorAll('track').forEach((element) => {
      // An id that fits no track turns the subtitles off.
      element.track.mode = element.id === String(id) ? 'showing' : 'disabled';
    });
  }

  /** Gives way to another player. */
  stop(): void {
    // Taken before the pause below, so the event tells how the player was when it had to give way.
    const isPaused = this.video.paused;
    this.emit('Stop', { is_paused: isPaused });
    this.video.pause();
  }

  /** Frees what the browser holds for the video. */
  close(): void {
    // The view is gone: only those who follow every player still hear of it.
    if (this.hasStarted && this.phase !== 'ended') {
      emitVideoEvent(this.describe('Stop', { is_paused: this.video.paused }));
    }
    // Comes before the source is removed, so that nothing the element does while it is emptied is
    // reported.
    this.life.abort();
    this.video.removeAttribute('src');
    // Removing the attribute alone doesn't let go of the file; load makes the element drop it.
    this.video.load();
    if (current === this) current = undefined;
  }

  private describe(eventType: string, fields: Partial<VideoEvent>): VideoEvent {
    return {
      eventType,
      session_id: this.id,
      session_ts: this.startedAt,
      video_id: this.params.videoId,
      is_live: this.info?.isLive ?? false,
      extra: this.params.extra,
      video_time: this.time,
      ...fields,
    };
  }

  private setPhase(phase: VideoPhase): void {
    this.phase = phase;
    this.listener.onPhase(phase);
  }

  private claim(): void {
    if (current === this) return;
    // The former player still sends its Stop before the place changes hands.
    current?.stop();
    current = this;
  }

  private async open(): Promise<void> {
    const { signal } = this.life;
    // Claimed before the requests, so another player falls silent at once and not only when this
    // one is ready.
    this.claim();
    // Only the video's own request can fail here; a missing or failed ad comes back as undefined.
    const [info, ad] = await Promise.all([
      fetchVideoInfo(this.params.videoId ?? '', signal),
      fetchVideoAd(this.params.adVastUrl, signal),
    ]);
    if (signal.aborted) return;
    this.info = info;
    if (ad) {
      this.setPhase('ad');
      this.video.src = ad.url;
      this.video.addEventListener('playing', () => this.emit('AdStart', { adID: ad.id, adType: 'preroll' }), {
        once: true,
        signal,
      });
      this.play();
      // An ad that stands at 0 by then is given up; one that has got to 0.3 seconds stays, even
      // when paused.
      setTimeout(() => this.phase === 'ad' && !this.video.currentTime && this.endAd(), AD_START_MS);
    } else {
      this.startVideo(info);
    }
  }

  private startVideo({ textTracks, videoTracks }: VideoInfo): void {
    const { autoplay = true, startTime = 0 } = this.params;
    this.setPhase('video');
    for (const { id, trackName, url } of textTracks) {
      // A track without a file gets no element but is still listed in ReceiveTracksInfo.
      if (!url) continue;
      const element = document.createElement('track');
      Object.assign(element, { id, kind: 'subtitles', srclang: trackName, src: url });
      this.video.append(element);
    }
    const tellTracks = () => {
      this.emit('ReceiveTracksInfo', {
        text_tracks: textTracks.map(({ id, trackName }) => ({ id, trackName })),
        video_tracks: videoTracks.map(({ id }) => ({ id })),
      });
    };
    // Has to listen before src is set below, which starts the loading.
    this.video.addEventListener('loadedmetadata', tellTracks, { once: true, signal: this.life.signal });
    // A looping element fires no ended event, so a live video doesn't reach the ended phase.
    this.video.loop = this.info?.isLive ?? false;
    this.video.src = videoTracks[0].url;
    this.video.currentTime = startTime;
    if (autoplay) this.play();
  }

  private onPlaying(): void {
    if (this.phase === 'ad') return;
    // A paused player that is started again takes the place back from the one that played
    // meanwhile.
    this.claim();
    if (!this.hasStarted) {
      this.hasStarted = true;
      const { duration, muted } = this.video;
      this.emit('StartPlay', { is_muted: muted, video_length: Math.round(duration) });
    } else if (this.isHalted) {
      if (this.phase === 'ended') this.setPhase('video');
      this.emit('Resume');
    }
    // The element also fires playing after a stall; with the flag down, that isn't reported as a
    // resumption.
    this.isHalted = false;
  }

  private onPause(): void {
    // At its end the element fires pause before ended; that one is skipped, so the app hears End
    // without a Pause.
    if (this.phase !== 'video' || this.video.ended || !this.hasStarted) return;
    this.isHalted = true;
    this.emit('Pause');
  }

  private onError(): void {
    if (this.phase === 'ad') this.endAd();
    else this.emit('Error');
  }

  private endAd(): void {
    // The timer in open isn't cancelled by closing and may still call this.
    if (this.life.signal.aborted) return;
    this.emit('AllAdEnd', { is_video_ended: false });
    // open stores info before it enters the ad phase, so it is there.
    this.startVideo(this.info!);
  }

  private onEnded(): void {
    if (this.phase === 'ad') {
      this.endAd();
      return;
    }
    this.isHalted = true;
    this.setPhase('ended');
    this.emit('End', { is_all_ads_completed: true });
  }
}
