/*
 * Keeps the state of the toasts and the clock that ends them. A toast goes from Hide through In,
 * Show and Out back to Hide: an action starts it, the components report the end of each animation,
 * and a listener turns Show into Out after a wait. Messages share one place and queue for it,
 * while the network and quit toasts each have a state of their own. Importing the module registers
 * the listeners.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { startAppListening } from '../../shell/store/listenerMiddleware';
import type { RootState } from '../../shell/store/rootState';

export const DisplayState = { Hide: 'HIDE', In: 'IN', Show: 'SHOW', Out: 'OUT' } as const;
export type DisplayStateValue = (typeof DisplayState)[keyof typeof DisplayState];

export const ToastrStyleOption = { NORMAL: 'NORMAL', HIGHLIGHT: 'HIGHLIGHT' } as const;

export type ToastCta = { buttonText: string; callback: () => void };
type ToastMessage = {
  id: string;
  title: string;
  toastrType: 'SUCCESS' | 'ERROR';
  /** Seconds the toast stays fully visible. */
  duration: number;
  cta?: ToastCta;
};
type CurrentToast = { displayState: DisplayStateValue; message: ToastMessage };
/**
 * `currentMessage` is not part of `messages`: a toast leaves the queue when its turn comes.
 */
export type ToastrState = {
  currentMessage: CurrentToast;
  /** Waiting toasts, oldest first. */
  messages: ToastMessage[];
  networkToastState: DisplayStateValue;
  quitAppToastState: DisplayStateValue;
};

const DURATION_S = 3;
const DURATION_WITH_CTA_S = 6;
const QUIT_APP_TOAST_MS = 2000;

export const initialState: ToastrState = {
  currentMessage: {
    displayState: DisplayState.Hide,
    message: { duration: 0, id: '', title: '', toastrType: 'SUCCESS' },
  },
  messages: [],
  networkToastState: DisplayState.Hide,
  quitAppToastState: DisplayState.Hide,
};

const randomUuid = () =>
  'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, (place) => {
    const digit = Math.floor(Math.random() * 16);
    // A `y` becomes 8, 9, a or b, as a version 4 UUID requires: for 13, 13 & 3 is 1 and 1 | 8 is
    // 9. The 4 in the pattern is not replaced.
    return (place === 'x' ? digit : (digit & 3) | 8).toString(16);
  });

const toastrSlice = createSlice({
  name: 'toastr',
  initialState,
  reducers: {
    addToast: {
      // The random id is made here because a reducer has to be pure. It tells apart two toasts
      // with the same text.
      prepare: ({ title, toastrType, cta }: Pick<ToastMessage, 'title' | 'toastrType' | 'cta'>) => ({
        payload: {
          id: randomUuid(),
          title,
          toastrType,
          duration: cta ? DURATION_WITH_CTA_S : DURATION_S,
          cta,
        },
      }),
      reducer: (state, { payload }: PayloadAction<ToastMessage>) => {
        // A new toast is shown at once only if the place is free and nobody is waiting; otherwise
        // it joins the end of the queue.
        if (state.currentMessage.displayState !== DisplayState.Hide || state.messages.length > 0) {
          state.messages.push(payload);
        } else {
          state.currentMessage = { displayState: DisplayState.In, message: payload };
        }
      },
    },
    updateCurrentMessage: (state, { payload }: PayloadAction<CurrentToast>) => {
      const { displayState, message } = state.currentMessage;
      // Every mounted bar reports the same animation end. The first report changes the state; a
      // repeat then has the same display state or, if the next toast has already moved in, another
      // id. Without this check, one toast's exit could take two messages from the queue.
      if (payload.message.id !== message.id || payload.displayState === displayState) return;
      // When a toast has gone, the oldest waiting one starts with In in the same update. With an
      // empty queue the payload is stored, so the old message remains with the state Hide.
      const next = payload.displayState === DisplayState.Hide ? state.messages.shift() : undefined;
      state.currentMessage = next ? { displayState: DisplayState.In, message: next } : payload;
    },
    updateNetworkToastState: (state, { payload }: PayloadAction<DisplayStateValue>) => {
      state.networkToastState = payload;
    },
    updateQuitAppToastState: (state, { payload }: PayloadAction<DisplayStateValue>) => {
      state.quitAppToastState = payload;
    },
  },
});

export const { addToast, updateCurrentMessage, updateNetworkToastState, updateQuitAppToastState } =
  toastrSlice.actions;
export const { reducer } = toastrSlice;
export default reducer;

startAppListening({
  actionCreator: updateCurrentMessage,
  effect: async ({ payload }, { dispatch, delay }) => {
    if (payload.displayState !== DisplayState.Show) return;
    // The duration is in seconds and `delay` takes milliseconds: 6 becomes 6000. The payload keeps
    // its id, so the Out that follows cannot affect a later toast.
    await delay(payload.message.duration * 1000);
    dispatch(updateCurrentMessage({ ...payload, displayState: DisplayState.Out }));
  },
});

startAppListening({
  actionCreator: updateQuitAppToastState,
  effect: async ({ payload }, { cancelActiveListeners, dispatch, delay }) => {
    // Stops earlier runs of this listener that are still waiting, but not this one. It comes
    // before the check so that a new In also ends an old wait, which would otherwise take the
    // toast away too early.
    cancelActiveListeners();
    if (payload !== DisplayState.Show) return;
    await delay(QUIT_APP_TOAST_MS);
    dispatch(updateQuitAppToastState(DisplayState.Out));
  },
});

export const currentMessageSelector = (state: RootState) => state.toastr.currentMessage;
export const messagesSelector = (state: RootState) => state.toastr.messages;
export const networkToastStateSelector = (state: RootState) => state.toastr.networkToastState;
export const quitAppToastStateSelector = (state: RootState) => state.toastr.quitAppToastState;
