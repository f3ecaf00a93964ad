import { configureStore } from '@reduxjs/toolkit';
import { setupListeners } from '@reduxjs/toolkit/query';
import createSagaMiddleware from 'redux-saga';
import { AppState } from '../../../platform/appState';
import { addNetworkListener } from '../../../platform/netInfo';
import { storage } from '../../../platform/storage';
import { networkReturned } from '../../network/networkState';
import { drawingWatch } from '../persistence/drawingWatch';
import { persistConfig } from '../persistence/persistConfig';
import { createPersistor, persistReducer } from '../persistence/persistor';
import { apiMiddleware } from './apiMiddleware';
import { listenerMiddleware } from './listenerMiddleware';
import { rootReducer } from './rootReducer';
import { root } from './rootSaga';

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
    let last = { isOnline: true, isProven: true };
    const removeNetworkListener = addNetworkListener(({ isConnected, isProven }) => {
      const isOnline = isConnected !== false;
      const { isOnline: wasOnline, isProven: wasProven } = last;
      last = { isOnline, isProven };
      if (isOnline && (!wasOnline || (isProven && !wasProven))) {
        dispatch(onOnline());
        dispatch(networkReturned());
      } else if (wasOnline && !isOnline) {
        dispatch(onOffline());
      }
    });
    return () => {
      appState.remove();
      removeNetworkListener();
    };
  });
  return { persistor, store };
}
