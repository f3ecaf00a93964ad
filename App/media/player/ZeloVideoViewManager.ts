import { addVideoEventListener, type VideoEvent } from '../../../platform/videoEvents';
import { videoCommands } from '../../../platform/videoPlayer';

type Listener = (event: VideoEvent) => void;

const subscriptions = new Map<Listener, () => void>();

/** Commands to the in-house player that started last, and the events of every one. */
export const ZeloVideoViewManager = {
  ...videoCommands,
  /** Seconds. */
  getCurrentTime: () => new Promise<number>((resolve) => videoCommands.getCurrentTime(resolve)),
  addVideoEventListener(listener: Listener): void {
    if (!subscriptions.has(listener)) subscriptions.set(listener, addVideoEventListener(listener));
  },
  removeVideoEventListener(listener: Listener): void {
    subscriptions.get(listener)?.();
    subscriptions.delete(listener);
  },
  /** Android has no volume bar, audio session or peak rate to set. */
  enableVolumeBar: (_isEnabled: boolean): void => undefined,
  initAudioSessionCategoryWithMuteStatus: (_isMuted: boolean): void => undefined,
  setPreferredPeakBitRate: async (_rate: number): Promise<never> => {
    throw new Error('"setPreferredPeakBitRate" cannot be used on Android');
  },
};
