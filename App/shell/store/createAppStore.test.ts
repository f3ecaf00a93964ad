/*
 * Builds the app's store, waits until the saved state is restored, then prints the number and
 * names of the state's slices with the app's version number.
 */
import { getAppVersionNumber } from '../../Config/deviceIdentity';
import { createAppStore } from './createAppStore';

it('x', async () => {
  const { store, persistor } = createAppStore();
  await persistor.whenRestored;
  console.log(Object.keys(store.getState()).length, getAppVersionNumber(), Object.keys(store.getState()));
});
