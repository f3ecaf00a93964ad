/** What the device's reader reports. */
export const TTSState = {
  Init: 'INIT',
  Preparing: 'PREPARING',
  Prepared: 'PREPARED',
  Playing: 'PLAYING',
  Paused: 'PAUSED',
  Finish: 'FINISH',
  Cancel: 'CANCEL',
  Error: 'ERROR',
  NotEnoughSpace: 'NOT_ENOUGH_SPACE',
} as const;
export type TTSState = (typeof TTSState)[keyof typeof TTSState];

/** The controls go while the device can't read. */
export const shouldShowTtsComponent = (state?: TTSState): boolean =>
  state !== TTSState.Error && state !== TTSState.NotEnoughSpace;
