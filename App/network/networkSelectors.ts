import type { RootState } from '../shell/store/rootState';

/** Undefined until the platform has said. */
export const isInternetReachableSelector = (state: RootState) => state.network.isInternetReachable;

export const connectionTypeSelector = (state: RootState) => state.network.connectionType;
