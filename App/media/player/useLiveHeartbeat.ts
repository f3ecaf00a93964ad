/*
 * Sends an analytics event every 30 seconds for a live stream, between the caller's start and
 * stop. Each tick asks the caller's function for the video anew.
 */
import { useEffect, useMemo, useRef } from 'react';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { getAppVersion } from '../../Config/deviceIdentity';

const HEARTBEAT_INTERVAL_MS = 30_000;

interface LiveVideo {
  videoId: string;
  sessionId?: string;
  isLive: boolean;
  isSticky: unknown;
}

/** Tells the analytics that a live stream is being watched. */
export function useLiveHeartbeat(getVideo: () => LiveVideo) {
  const latest = useRef(getVideo);
  // The heartbeat is made once and would otherwise keep calling the function of the first render,
  // with its old values.
  latest.current = getVideo;

  const heartbeat = useMemo(() => {
    let timer: ReturnType<typeof setInterval> | undefined;
    const stop = () => clearInterval(timer);
    const send = () => {
      const { isLive, isSticky, sessionId, videoId } = latest.current();
      // A tick without a session id is skipped, but the timer runs on, so sending begins once the
      // id is there.
      if (!isLive || !sessionId) return;
      Tracker.trackEvent(
        EVT_CATEGORY.PLAYER,
        EVT_ACTION.VIDEO_PLAYING_LIVE,
        {
          appVer: getAppVersion(),
          is_live: isLive,
          ...(isSticky === undefined ? undefined : { is_sticky_video: isSticky }),
          session_id: sessionId,
          video_id: videoId,
        },
        { withTs: true },
      );
      Tracker.dispatchEvents();
    };
    return {
      stop,
      start() {
        // Keeps a repeated start from leaving two timers running. The first event follows after 30
        // seconds, not at once.
        stop();
        if (latest.current().isLive) timer = setInterval(send, HEARTBEAT_INTERVAL_MS);
      },
    };
  }, []);

  // Returns stop as the cleanup, so unmounting ends the timer.
  useEffect(() => heartbeat.stop, [heartbeat]);
  return heartbeat;
}
