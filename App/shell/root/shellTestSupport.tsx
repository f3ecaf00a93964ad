import { act, renderAsync } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { fakeServices } from '../../session/sessionTestSupport';
import { createAppStore } from '../store/createAppStore';

/** Draws a piece of the shell over a store of its own, with nothing but silence from the network. */
export async function renderShell(element: ReactElement, prepare?: (store: AppTestStore) => void) {
  const services = fakeServices({});
  const { persistor, store } = createAppStore();
  await persistor.whenRestored;
  prepare?.(store);
  await renderAsync(<Provider store={store}>{element}</Provider>);
  return { services, store };
}
export type AppTestStore = ReturnType<typeof createAppStore>['store'];

export const settle = () => act(async () => undefined);
