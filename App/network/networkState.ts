import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { DisplayState, updateNetworkToastState } from '../design/toast/toastrState';
import { startAppListening } from '../shell/store/listenerMiddleware';

export interface NetworkState {
  /** Kind of connection as the network-information service names it. */
  connectionType: string;
  /** null while not yet known. */
  isInternetReachable: boolean | null;
}

export const initialState: NetworkState = {
  connectionType: 'unknown',
  isInternetReachable: null,
};

export const networkSlice = createSlice({
  name: 'network',
  initialState,
  reducers: {
    updateConnectionType(state, action: PayloadAction<string>) {
      state.connectionType = action.payload;
    },
    updateIsInternetReachable(state, action: PayloadAction<boolean | null>) {
      state.isInternetReachable = action.payload;
    },
  },
});

/** The phone is connected again or another way, or its connection works only now: what failed is worth another try. */
export const networkReturned = createAction('network/returned');

export const { updateConnectionType, updateIsInternetReachable } = networkSlice.actions;
export const { reducer } = networkSlice;

startAppListening({
  actionCreator: updateIsInternetReachable,
  effect: ({ payload }, { dispatch, getState }) => {
    const toast = getState().toastr.networkToastState;
    const isShown = toast === DisplayState.In || toast === DisplayState.Show;
    if (payload === true && isShown) {
      dispatch(updateNetworkToastState(DisplayState.Out));
    } else if (payload === false && !isShown) {
      dispatch(updateNetworkToastState(DisplayState.In));
    }
  },
});
