import { loginSuccess } from '../session/sessionState';
import { fakeServices, loginReply } from '../session/sessionTestSupport';
import { createAppStore } from '../shell/store/createAppStore';
import type { RootState } from '../shell/store/rootState';

const stores: ReturnType<typeof createAppStore>['store'][] = [];

// Ends the timers that keep unused replies.
afterEach(() => {
  for (const { dispatch, getState } of stores.splice(0)) {
    const apis = Object.keys(getState()).filter((key) => key.endsWith('Api'));
    for (const api of apis) dispatch({ type: `${api}/resetApiState` });
  }
});

/** The whole store with a member logged in, and services that answer as told. */
export async function createMemberStore(answers: Parameters<typeof fakeServices>[0]) {
  const services = fakeServices(answers);
  const { persistor, store } = createAppStore();
  stores.push(store);
  await persistor.whenRestored;
  store.dispatch(loginSuccess(loginReply(7)));
  return { ...services, dispatch: store.dispatch, getState: (): RootState => store.getState() };
}
