import { renderAsync } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { storage } from '../../../platform/storage';
import { fakeServices } from '../../session/sessionTestSupport';
import { createAppStore } from '../store/createAppStore';

const stores: AppTestStore[] = [];

// A store writes a second after its last change, by then perhaps into the next test.
storage.setItems = async () => undefined;

/** Ends the timers that keep unused replies. */
function dropReplies() {
  for (const { dispatch, getState } of stores) {
    const apis = Object.keys(getState()).filter((key) => key.endsWith('Api'));
    for (const api of apis) dispatch({ type: `${api}/resetApiState` });
  }
}
afterEach(dropReplies);
// What a test closes after that leaves its replies unused once more.
afterAll(dropReplies);

/** The whole store of the app, with nothing saved before it. */
export async function createTestStore() {
  const { persistor, store } = createAppStore();
  stores.push(store);
  await persistor.whenRestored;
  return store;
}

/** Draws a piece of the shell over a store of its own, with nothing but silence from the network. */
export async function renderShell(element: ReactElement, prepare?: (store: AppTestStore) => void) {
  const services = fakeServices({});
  const store = await createTestStore();
  prepare?.(store);
  const withStore = (child: ReactElement) => <Provider store={store}>{child}</Provider>;
  const { rerenderAsync } = await renderAsync(withStore(element));
  return { services, store, redraw: (child: ReactElement) => rerenderAsync(withStore(child)) };
}
export type AppTestStore = ReturnType<typeof createAppStore>['store'];
