import { useCallback, useRef } from 'react';
import { useAppSelector, useAppStore } from '../../shell/store/hooks';
import {
  enableVideoTimeCacheSelector,
  getVideoTimeCacheInfoSelector,
  MAX_VIDEO_REMAINING_SECOND,
  requestUpdateVideoCacheTime,
  updateVideoCacheTime,
} from '../videoSettingState';
import type { UpdateVideoCacheTime } from './usePlayback';
import { ZeloVideoViewManager } from './ZeloVideoViewManager';

/** Where the reader left a video, and the way to keep a new position. */
export function useResumeTime(videoId: string, duration: number, isPlayerShown: boolean) {
  const { dispatch, getState } = useAppStore();
  const resume = useAppSelector(getVideoTimeCacheInfoSelector)(videoId);
  const startTime = useRef(0);
  // A position kept while the video plays on must not move it back.
  const followsCache = useRef(true);
  if (!isPlayerShown) followsCache.current = true;
  else if (followsCache.current) startTime.current = resume.currentTime;

  const keepTime = useCallback<UpdateVideoCacheTime>(
    async (sessionId, sessionTs, requestUpdate = true, time) => {
      if (!enableVideoTimeCacheSelector(getState())) return;
      followsCache.current = requestUpdate;
      const currentTime = time ?? Math.trunc(Number(await ZeloVideoViewManager.getCurrentTime()));
      const cached = getVideoTimeCacheInfoSelector(getState())(videoId).currentTime;
      if (!(currentTime > 0) || currentTime === cached) return;
      if (requestUpdate) {
        dispatch(requestUpdateVideoCacheTime(videoId));
        // A player that the next screen already has is taken away now, so that another starts at the new
        // position. Both writes in one go would give a single drawing.
        await new Promise((resolve) => setTimeout(resolve));
      }
      dispatch(
        updateVideoCacheTime({
          currentTime,
          isFinish: currentTime > duration - MAX_VIDEO_REMAINING_SECOND,
          sessionId: sessionId ?? '',
          sessionTs: sessionTs ?? 0,
          videoId,
        }),
      );
    },
    [dispatch, duration, getState, videoId],
  );

  return { resume, startTime: startTime.current, updateVideoCacheTime: keepTime };
}
