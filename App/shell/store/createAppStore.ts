import { configureStore } from '@reduxjs/toolkit';
import { setupListeners } from '@reduxjs/toolkit/query';
import createSagaMiddleware from 'redux-saga';
import { AppState } from '../../../platform/appState';
import { addNetworkListener } from '../../../platform/netInfo';
import { storage } from '../../../platform/storage';
import { uid2Api } from '../../ads/uid2Api';
import { trackApi } from '../../analytics/trackApi';
import { getCardApi } from '../../article/getCardApi';
import { commentApi } from '../../comments/commentApi';
import { notificationCenterApi } from '../../engagement/notificationCenterApi';
import { promptMessageApi } from '../../engagement/promptMessageApi';
import { homeMenuApi } from '../../home/homeMenu/homeMenuApi';
import { appRemoteConfigApi } from '../../home/services/appRemoteConfigApi';
import { shortcutApi } from '../../home/shortcut/shortcutApi';
import { weatherApi } from '../../home/weather/weatherApi';
import { currencyApi } from '../../member/currencyApi';
import { memberZoneApi } from '../../member/memberZoneApi';
import { bookmarkApi } from '../../personal/bookmarkApi';
import { newsFeedApi } from '../../search/newsFeedApi';
import { searchApi } from '../../search/searchApi';
import { accountsApi } from '../../session/accountsApi';
import { authApi } from '../../session/authApi';
import { membershipApi } from '../../session/membershipApi';
import { zendeskApi } from '../../settings/zendeskApi';
import { reactionApi } from '../../stories/reactionApi';
import { persistConfig } from '../persistence/persistConfig';
import { createPersistor, persistReducer } from '../persistence/persistor';
import { listenerMiddleware } from './listenerMiddleware';
import { rootReducer } from './rootReducer';
import { root } from './rootSaga';

const apiMiddlewares = [
  trackApi,
  notificationCenterApi,
  zendeskApi,
  getCardApi,
  memberZoneApi,
  newsFeedApi,
  appRemoteConfigApi,
  bookmarkApi,
  promptMessageApi,
  searchApi,
  uid2Api,
  shortcutApi,
  homeMenuApi,
  reactionApi,
  currencyApi,
  membershipApi,
  commentApi,
  accountsApi,
  authApi,
  weatherApi,
].map(({ middleware }) => middleware);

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
      }).concat(...apiMiddlewares, listenerMiddleware.middleware, sagaMiddleware),
    enhancers: (getDefaultEnhancers) => getDefaultEnhancers({ autoBatch: false }),
  });
  const persistor = createPersistor(store, persistConfig, storage);
  sagaMiddleware.run(root);

  // What the app refetches when it comes back to the front or online; the browser's own events don't exist here.
  setupListeners(store.dispatch, (dispatch, { onFocus, onFocusLost, onOffline, onOnline }) => {
    const appState = AppState.addEventListener('change', (state) => {
      dispatch(state === 'active' ? onFocus() : onFocusLost());
      if (state !== 'active') persistor.flush();
    });
    const removeNetworkListener = addNetworkListener(({ isConnected }) => {
      dispatch(isConnected === false ? onOffline() : onOnline());
    });
    return () => {
      appState.remove();
      removeNetworkListener();
    };
  });
  return { persistor, store };
}
