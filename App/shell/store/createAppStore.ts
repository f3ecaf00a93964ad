import { configureStore } from '@reduxjs/toolkit';
import { setupListeners } from '@reduxjs/toolkit/query';
import createSagaMiddleware from 'redux-saga';
import { AppState } from '../../../platform/appState';
import { addNetworkListener, type NetworkReport } from '../../../platform/netInfo';
import { storage } from '../../../platform/storage';
import { networkReturned } from '../../network/networkState';
import { drawingWatch } from '../persistence/drawingWatch';
import { persistConfig } from '../persistence/persistConfig';
import { createPersistor, persistReducer } from '../persistence/persistor';
import { apiMiddleware } from './apiMiddleware';
import { listenerMiddleware } from './listenerMiddleware';
import { rootReducer } from './rootReducer';
import { root } from './rootSaga';

/** Whether the connection may do what the last one couldn't. */
function isReturn({ isConnected, isProven, type }: NetworkReport, last?: NetworkReport): boolean {
  if (!last || isConnected === false) return false;
  if (last.isConnected === false) return true;
  // Another one may take over without a moment offline. Many VPNs are never proven.
  const isOther = type !== last.type;
  return isProven ? isOther || !last.isProven : isOther && type === 'vpn';
}

/** Builds the store, starts reading its saved state and starts the effect routines. Called once for the process. */
export function createAppStore() {
  const sagaMiddleware = createSagaMiddleware();
  const store = configureStore({
    reducer: persistReducer(rootReducer),
    devTools: false,
    middleware: (getDefaultMiddleware) =>
      getDefaultMiddleware({
        immutableCheck: false,
        serializableCheck: false,
        actionCreatorCheck: false,
      }).concat(apiMiddleware, listenerMiddleware.middleware, sagaMiddleware),
    enhancers: (getDefaultEnhancers) => getDefaultEnhancers({ autoBatch: false }),
  });
  const persistor = createPersistor(store, persistConfig, storage, drawingWatch.takeRecovery());
  sagaMiddleware.run(root);

  // What the app refetches when it comes back to the front or online; the browser's own events don't exist here.
  setupListeners(store.dispatch, (dispatch, { onFocus, onFocusLost, onOffline, onOnline }) => {
    const appState = AppState.addEventListener('change', (state) => {
      dispatch(state === 'active' ? onFocus() : onFocusLost());
      if (state !== 'active') persistor.flush();
    });
    let last: NetworkReport | undefined;
    const removeNetworkListener = addNetworkListener((report) => {
      if (isReturn(report, last)) {
        dispatch(onOnline());
        dispatch(networkReturned());
      } else if (report.isConnected === false && last?.isConnected !== false) {
        dispatch(onOffline());
      }
      last = report;
    });
    return () => {
      appState.remove();
      removeNetworkListener();
    };
  });
  return { persistor, store };
}
