import { loginSuccess } from '../session/sessionState';
import { fakeServices, loginReply } from '../session/sessionTestSupport';
import { createTestStore } from '../shell/root/shellTestSupport';
import type { RootState } from '../shell/store/rootState';

/** The whole store with a member logged in, and services that answer as told. */
export async function createMemberStore(answers: Parameters<typeof fakeServices>[0]) {
  const services = fakeServices(answers);
  const store = await createTestStore();
  store.dispatch(loginSuccess(loginReply(7)));
  return { ...services, store, dispatch: store.dispatch, getState: (): RootState => store.getState() };
}
