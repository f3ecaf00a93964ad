import { createListenerMiddleware, type ThunkDispatch, type UnknownAction } from '@reduxjs/toolkit';
import type { RootState } from './rootState';

/** The one listener middleware of the process: it lets one slice react to another's actions. */
export const listenerMiddleware = createListenerMiddleware();

export const startAppListening = listenerMiddleware.startListening.withTypes<
  RootState,
  ThunkDispatch<RootState, unknown, UnknownAction>
>();
